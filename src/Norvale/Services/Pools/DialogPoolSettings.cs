/*
 * Limits the assets of the dialog pool to dialog controllers, subclasses included.
 */
using Norvale.Dialogs;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

public sealed class DialogPoolSettings : BasePoolSettings
{
    public override bool AssetFilter(BasePoolItem asset) => asset is BaseDialogController;
}
