namespace Norvale.Services.Purchases;

public static class Money
{
    /// <summary>So that three times 0.99 are 2.97, and not 2.9699999999999998.</summary>
    public static double ToCents(this double dollars) => Math.Round(dollars, 2);
}
