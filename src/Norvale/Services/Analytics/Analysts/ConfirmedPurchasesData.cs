namespace Norvale.Services.Analytics;

/// <summary>Orders that the store has confirmed before anybody told what they were.</summary>
public sealed class ConfirmedPurchasesData
{
    public HashSet<string> OrderIds = [];
}
