using QuenMark.Utils.Pool;

namespace Norvale.Tutorials;

/// <summary>A part of a tutorial's view. Its key is a <see cref="CombineType"/>.</summary>
public abstract class CombineView : BasePoolItem;
