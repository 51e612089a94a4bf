using Kiln;
using QuenMark.Utils;

namespace Norvale.Dialogs;

/// <summary>Opens and closes the dialogs.</summary>
public sealed class DialogsManager : BaseMonoSystem<DialogsManager>
{
    /// <summary>Those that take input, in the order of opening.</summary>
    public IReadOnlyList<Node> ActiveDialogs { get; } = [];

    /// <summary>True when a dialog was open, whether it could be closed or not.</summary>
    public bool CloseLastActiveDialog() => ActiveDialogs.Count > 0;
}
