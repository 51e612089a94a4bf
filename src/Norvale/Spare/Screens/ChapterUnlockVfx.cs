using Norvale.Modules;

namespace Norvale.Screens;

/// <summary>Shows over a chapter that has just opened.</summary>
public sealed class ChapterUnlockVfx() : SimpleVfx(VfxType.None);
