/*
 * Kinds of network connection; None is zero, thus the default value.
 */
namespace Kiln;

public enum Reachability
{
    None,
    MobileNetwork,
    LocalNetwork,
}
