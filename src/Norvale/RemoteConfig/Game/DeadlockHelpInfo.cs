using System.ComponentModel.DataAnnotations;
using Norvale.Data;

namespace Norvale.RemoteConfig;

/// <summary>When a player who is stuck is offered a hint.</summary>
public sealed class DeadlockHelpInfo
{
    [Required] public bool Enabled;

    /// <summary>How long the player must have been idle.</summary>
    [Required] public TimeSpan TimeToHelpSec;

    /// <summary>Alternatively, after this many wrong words.</summary>
    [Required] public int MistakesToHelp;

    [Required] public List<DeadlockHelpHintRestrictionInfo> HintsRestrictions = [];

    /// <summary>A later record for the same hint counts.</summary>
    public Dictionary<PlayerItem, DeadlockHelpHintRestrictionInfo> GetHintsRestrictionsDictionary()
    {
        Dictionary<PlayerItem, DeadlockHelpHintRestrictionInfo> restrictions = [];
        foreach (DeadlockHelpHintRestrictionInfo restriction in HintsRestrictions)
        {
            if (restriction.Hint != PlayerItem.None)
            {
                restrictions[restriction.Hint] = restriction;
            }
        }
        return restrictions;
    }
}
