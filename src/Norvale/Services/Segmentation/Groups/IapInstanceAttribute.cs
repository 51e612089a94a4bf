namespace Norvale.Services.Segmentation.Groups;

/// <summary>The purchases of one shop bundle.</summary>
public sealed class IapInstanceAttribute(string key) : PurchasesAttribute(key, fillEmpty: false);
