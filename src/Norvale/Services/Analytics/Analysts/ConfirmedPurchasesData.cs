namespace Norvale.Services.Analytics;

/// <summary>Orders that the store has confirmed, but whose contents are not known yet.</summary>
public sealed class ConfirmedPurchasesData
{
    public HashSet<string> OrderIds = [];
}
