using Kiln;

namespace Extensions.Localization;

/// <summary>Writes the text into a label: the node that it sits on, unless another one is given.</summary>
public abstract class LocalizedRunes : LocalizedField, ILocalizedComponent
{
    /// <summary>Shows nothing while it is off, and nothing old when it comes on.</summary>
    public bool ClearOnEnableDisable { get; init; }

    public Label Label
    {
        get => field ?? (Label)Node;
        init;
    }

    public void Set(string text) => Label.Text = Value = text;

    public void SetKey(string key)
    {
        Key = key;
        OnValueChange();
    }

    protected override void OnEnabled()
    {
        Clear();
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }

    protected override void OnValueChange()
    {
        base.OnValueChange();
        Label.Text = Value;
    }

    private void Clear()
    {
        if (ClearOnEnableDisable)
        {
            Label.Text = "";
        }
    }
}
