using Norvale.Dialogs;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

/// <summary>Lends dialogs by their <see cref="DialogType"/>.</summary>
public sealed class DialogPool : BaseEntityPool<DialogPool, BaseDialogController, DialogPoolSettings>;
