/*
 * Turns a click into a mail to the support. OnClick checks the network, WriteBody collects the
 * facts about device and progress, and SendEmail escapes title and body and opens the link. Here
 * the inherited Url holds a mail address, and the base class still disables the button when it is
 * empty.
 */
using System.Globalization;
using Encrypting.Runtime;
using Kiln;
using Norvale.Data;
using Norvale.Services.Analytics;

namespace Norvale.Dialogs;

/// <summary>Makes a button begin a mail to the support, with everything that the support will ask about.</summary>
public sealed class OpenEmail : OpenUrlBrowser
{
    private const string Subject = "Norvale: Crosswords";

    /// <summary>
    /// Eight line breaks at the top of the letter, so the player writes above the dashed line.
    /// </summary>
    private static readonly string RoomForTheQuestion = new('\n', 8);

    /// <summary>Locks the ids.</summary>
    public required string PassPhrase { get; init; }

    /// <summary>
    /// Both ids become one text of two lines, which is encrypted as a whole with PassPhrase.
    /// </summary>
    public string GetDeviceUIDS()
    {
        UserIdProvider ids = AnalyticsController.Instance.UserIdProvider;
        return DataEncrypt.Encrypt($"Appmetrica: {ids.AppmetricaID.Value}\nAppsflyer: {ids.AppsflyerID.Value}", PassPhrase)!;
    }

    /// <summary>Opens the player's own mail program with a letter that can still be changed.</summary>
    public static void SendEmail(string recipient, string title, string body) =>
        OpenUrl($"mailto:{recipient}?subject={Uri.EscapeDataString(title)}&body={Uri.EscapeDataString(body)}");

    /// <summary>
    /// Replaces the click of the base class entirely: OnUrlClick is not raised, and the network is
    /// checked whatever ShowNotify says.
    /// </summary>
    protected override void OnClick()
    {
        if (DialogsHelper.CheckWeb())
        {
            SendEmail(Url, Subject, WriteBody());
        }
    }

    private string WriteBody()
    {
        (Device device, LocalPlayerData player) = (Host.Current.Device, PlayerInventory.Instance.LocalPlayerData);
        GameLevelData levels = GameLevelData.Current;
        // The level ids count from 0 and the letter from 1, so id 41 is written as 42. The
        // invariant culture keeps the numbers alike on all devices.
        return string.Create(CultureInfo.InvariantCulture, $"""
            {RoomForTheQuestion}---------------------------------
            Do not delete the important information below.
            Platform Version: {device.OperatingSystem}
            Model: {device.Model}
            Device: {AnalyticsController.Instance.UserIdProvider.AppmetricaID.Value}
            Screen: {Host.Current.Pixels.X:0}x{Host.Current.Pixels.Y:0}
            Level Language: {player.Settings.OriginalLocaleName}
            ChapterLevel: {levels.ChaptersUnlockedLevelId + 1}
            TotalLevel: {levels.TotalUnlockedLevelId + 1}
            App Version: {device.AppVersion}
            Meta:
            {GetDeviceUIDS()}

            """);
    }
}
