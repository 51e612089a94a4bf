using Norvale.Tutorials;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

/// <summary>Lends the parts of tutorials by their <see cref="CombineType"/>.</summary>
public sealed class TutorialPool : BaseEntityPool<TutorialPool, CombineView, TutorialPoolSettings>;
