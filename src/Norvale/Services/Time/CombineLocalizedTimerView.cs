using Kiln;
using Quenmark.Timer.View.Components;

namespace Norvale.Services.Time;

/// <summary>A localized countdown that tells when its text is new.</summary>
public sealed class CombineLocalizedTimerView(TextStyle style) : LocalizedTimer(style)
{
    public event Action<string, TimeSpan>? OnTextChanged;

    public override void UpdateTimer(TimeSpan totalTime)
    {
        base.UpdateTimer(totalTime);
        OnTextChanged?.Invoke(Text, totalTime);
    }

    public string GetConvertedString(TimeSpan time) => ConvertTimeToString(time);
}
