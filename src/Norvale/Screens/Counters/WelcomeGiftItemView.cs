namespace Norvale.Screens;

/// <summary>An item of the gift for new players.</summary>
public sealed class WelcomeGiftItemView : PlayerItemView;
