/*
 * Copies the device's insets once, when it is made. SafeArea compares the kept Insets with the
 * current ones to decide whether to make another.
 */
using Kiln;

namespace QuenMark.Utils;

/// <summary>Takes the insets that the device reports.</summary>
public sealed class AndroidScreenHelper : BaseScreenHelper
{
    public AndroidScreenHelper() =>
        (OffsetTop, OffsetBottom, OffsetLeft, OffsetRight) = (Insets.Top, Insets.Bottom, Insets.Left, Insets.Right);

    public Insets Insets { get; } = Host.Current.Device.SafeInsets;
}
