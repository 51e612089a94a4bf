using Kiln;
using Quenmark.Timer.View.Components;

namespace Norvale.Services.Time;

/// <summary>A countdown that tells when its text is new.</summary>
public sealed class CombineTimerView(TextStyle style) : TimerView(style)
{
    public event Action? OnTextChanged;

    public override void UpdateTimer(TimeSpan totalTime)
    {
        base.UpdateTimer(totalTime);
        OnTextChanged?.Invoke();
    }

    public string GetConvertedString(TimeSpan time) => ConvertTimeToString(time);
}
