namespace Norvale.Dialogs;

/// <summary>What received items come out of.</summary>
public enum ReceiveItemsDialogType
{
    /// <summary>A wrapped gift.</summary>
    None = 0,

    /// <summary>A plain suitcase.</summary>
    Empty = 1,
}
