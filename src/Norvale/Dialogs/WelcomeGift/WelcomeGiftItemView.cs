using Norvale.Screens;

namespace Norvale.Dialogs;

/// <summary>An item of the gift for new players.</summary>
public sealed class WelcomeGiftItemView : PlayerItemView;
