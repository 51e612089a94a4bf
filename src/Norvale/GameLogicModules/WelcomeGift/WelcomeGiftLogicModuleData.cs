/*
 * Keeps the shown flag in local storage, reading and writing it there on each access without a
 * cached copy.
 */
using Norvale.Services;

namespace Norvale.GameLogicModules;

public sealed class WelcomeGiftLogicModuleData
{
    private const string ShownKey = "_IsWelcomeGiftShownProperty";

    public bool IsWelcomeGiftShown
    {
        get => DataServices.Local.GetBool(ShownKey);
        set => DataServices.Local.SetBool(ShownKey, value);
    }
}
