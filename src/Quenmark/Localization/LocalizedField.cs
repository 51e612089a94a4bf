/*
 * Ties a key to the controller's text. OnCreated must fetch the controller before OnEnabled
 * subscribes to it and refreshes; OnDisabled unsubscribes. New arguments and language changes meet
 * in OnValueChange, which a subclass extends to show Value.
 */
using Kiln;

namespace Extensions.Localization;

/// <summary>Keeps the text of a key in the player's language, for as long as it is live.</summary>
public abstract class LocalizedField : Trait
{
    private ILocalizationController? _localizationController;
    /// <summary>
    /// Kept so that a language change can format the new text with the same arguments.
    /// </summary>
    private string[]? _params;

    public string Key { get; set; } = "";

    protected string Value { get; set; } = "";

    public void SetKeyFormat(string key, params string[] args)
    {
        Key = key;
        SetFormat(args);
    }

    public void SetFormat(params string[] args)
    {
        _params = args;
        OnValueChange();
    }

    protected abstract ILocalizationController? GetController();

    protected override void OnCreated() => _localizationController = GetController();

    protected override void OnEnabled()
    {
        _localizationController?.OnLanguageChange += OnLanguageChange;
        // The language may have changed while nothing was subscribed, so the text is fetched anew.
        OnLanguageChange();
    }

    protected override void OnDisabled()
    {
        Value = "";
        _localizationController?.OnLanguageChange -= OnLanguageChange;
    }

    protected virtual void OnLanguageChange() => OnValueChange();

    protected virtual void OnValueChange()
    {
        // Without a key or controller Value stays as it is, which preserves a text set by hand.
        if (Key.Length > 0 && _localizationController is { } controller)
        {
            Value = controller.GetFormatted(Key, _params ?? []);
        }
    }
}
