/*
 * Bounds a level's size in words, for one entry of ElementLifecycle.
 */
using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

public sealed class SimpleEventsCatchElementsEventTaskLevelRestrictionsInfo
{
    [Required] public int MinWords;

    [Required] public int MaxWords;
}
