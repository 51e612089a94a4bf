/*
 * Pairs a pool of dialogs with settings whose filter accepts only dialog controllers; the pooling
 * itself is inherited.
 */
using Norvale.Dialogs;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

/// <summary>Lends dialogs by their <see cref="DialogType"/>.</summary>
public sealed class DialogPool : BaseEntityPool<DialogPool, BaseDialogController, DialogPoolSettings>;

public sealed class DialogPoolSettings : BasePoolSettings
{
    public override bool AssetFilter(BasePoolItem asset) => asset is BaseDialogController;
}
