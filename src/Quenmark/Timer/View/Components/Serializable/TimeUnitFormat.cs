using Quenmark.Timer.View.Utils;

namespace Quenmark.Timer.View.Components.Serializable;

/// <summary>How a timer shows one of its units.</summary>
/// <param name="Format">With {0} for the value, as in "{0:00}:".</param>
/// <param name="IsShowIfZero">Also where only zeros stand before it.</param>
public sealed record TimeUnitFormat(TimeUnitType TimeUnit, string Format, bool IsShowIfZero = false);
