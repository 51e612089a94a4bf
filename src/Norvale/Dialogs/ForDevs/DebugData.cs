namespace Norvale.Dialogs.ForDevs;

/// <summary>What developers leave behind for the game to find.</summary>
public static class DebugData
{
    /// <summary>The next time that the placement is due, this offer opens.</summary>
    public sealed class OfferActivationInfo
    {
        public string Placement = "";

        public string OfferId = "";
    }
}
