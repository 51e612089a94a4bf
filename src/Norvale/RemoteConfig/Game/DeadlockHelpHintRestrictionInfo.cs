using System.ComponentModel.DataAnnotations;
using Norvale.Data;

namespace Norvale.RemoteConfig;

public sealed class DeadlockHelpHintRestrictionInfo
{
    [Required] public PlayerItem Hint;

    /// <summary>The hint is offered while at least this many words are missing.</summary>
    [Required] public int UnguessedWords;
}
