using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Localization;
using QuenMark.Utils;

namespace Norvale.Scenes;

/// <summary>Tells the player in plain words why the game cannot begin. The log has the rest.</summary>
public sealed class StartFailureCard : DialogCard
{
    public StartFailureCard(Exception failure) : base(Find("IntroScene.Failed.Title", "Norvale"))
    {
        Guide = "guide-sad";
        Position = new Vector2(0, -110); // clear of the game's name
        PushButton quit = Buttons.Wide(Find(LocalizationKeys.DialogExitQuitKey, "Quit"));
        quit.Clicked += ApplicationHelper.Quit;
        Add(
            new Label(Texts.Body, Find(Explain(failure.GetBaseException()), failure.Message)) { MaxWidth = Theme.ContentWidth },
            new Label(Texts.Caption, failure.Message) { MaxWidth = Theme.ContentWidth },
            quit);
    }

    private static string Explain(Exception cause) => cause switch
    {
        FileNotFoundException or DirectoryNotFoundException or InvalidDataException or Newtonsoft.Json.JsonException => "IntroScene.Failed.Files",
        IOException or UnauthorizedAccessException => "IntroScene.Failed.Storage",
        _ => "IntroScene.Failed.Unknown",
    };

    /// <summary>The texts themselves may be what is missing.</summary>
    private static string Find(string key, string otherwise) =>
        Localization.Instance.Controller is { } texts && texts.Has(key) ? texts.Get(key) : otherwise;
}
