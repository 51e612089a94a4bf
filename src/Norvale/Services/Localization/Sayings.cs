using Extensions.Localization;
using Kiln;
using Norvale.Looks;

namespace Norvale.Services.Localization;

/// <summary>Texts that change with the player's language, also while they are shown.</summary>
public static class Sayings
{
    public static Label Saying(this Label label, string key)
    {
        label.Traits.Add(new LocalizedComponent { Key = key });
        return label;
    }

    public static PushButton Saying(this PushButton button, string key)
    {
        button.Caption!.Saying(key);
        return button;
    }
}
