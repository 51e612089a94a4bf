/*
 * Keeps a yes-or-no fact about the player in the data service; a flag that was never stored reads
 * as false.
 */
using Quenmark.DataServices;

namespace Norvale.Data;

public sealed class FlagsData(IDataService dataService) : BaseDataStorage(dataService)
{
    private const string AccountLinkGiftKey = "_isAccountLinkGiftReceived";

    public bool IsAccountLinkGiftReceived
    {
        get => dataService.GetBool(AccountLinkGiftKey, false);
        set => dataService.SetBool(AccountLinkGiftKey, value);
    }
}
