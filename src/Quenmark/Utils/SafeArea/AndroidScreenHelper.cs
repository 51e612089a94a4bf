using Kiln;

namespace QuenMark.Utils;

/// <summary>Takes the insets that the device reports, once.</summary>
public sealed class AndroidScreenHelper : BaseScreenHelper
{
    public AndroidScreenHelper()
    {
        Insets insets = Host.Current.Device.SafeInsets;
        (OffsetTop, OffsetBottom, OffsetLeft, OffsetRight) = (insets.Top, insets.Bottom, insets.Left, insets.Right);
    }
}
