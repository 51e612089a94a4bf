using Kiln;
using QuenMark.Utils;

namespace Norvale.Dialogs;

/// <summary>Where the game's links lead. What is empty is not offered.</summary>
/// <param name="SupportAddress">Receives the players' questions.</param>
/// <param name="SupportPassPhrase">Locks the ids in a player's question; the support has the same one.</param>
public sealed record LinkSettings(string SupportAddress, string SupportPassPhrase, string TermsOfUse, string PrivacyPolicy)
{
    private const string Path = "GameData/LinkSettings";

    private static readonly HostLocal<LinkSettings> One = new(static () => Host.Current.Packaged.LoadJson<LinkSettings>(Path));

    public static LinkSettings Instance => One.Value;
}
