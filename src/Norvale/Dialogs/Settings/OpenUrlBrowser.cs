using Kiln;

namespace Norvale.Dialogs;

/// <summary>Makes a button open a page. Without an address, the button is out of reach.</summary>
public class OpenUrlBrowser : Trait
{
    public event Action? OnUrlClick;

    public required string Url { get; init; }

    /// <summary>Without a network, it says so instead of opening anything.</summary>
    public bool ShowNotify { get; init; } = true;

    public static void OpenUrl(string url)
    {
        if (!Host.Current.Device.OpenLink(url))
        {
            Host.Current.Log.Write($"Nothing could open {url.Split('?')[0]}", LogKind.Warning);
        }
    }

    protected override void OnCreated()
    {
        var button = (Button)Node;
        button.IsInteractable = Url.Length > 0;
        button.Clicked += OnClick;
    }

    protected virtual void OnClick()
    {
        OnUrlClick?.Invoke();
        if (!ShowNotify || DialogsHelper.CheckWeb())
        {
            OpenUrl(Url);
        }
    }
}
