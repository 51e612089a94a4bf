namespace Norvale.Dialogs;

/// <summary>What developers set up for the game to pick up.</summary>
public static class DebugData
{
    /// <summary>This offer opens the next time its placement is due.</summary>
    public sealed class OfferActivationInfo
    {
        public string Placement = "";

        public string OfferId = "";
    }
}
