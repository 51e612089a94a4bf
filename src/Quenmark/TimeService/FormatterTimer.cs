namespace Quenmark.TimeService;

/// <summary>Several measures side by side, like "2h 05m": all of the first one, and two digits of each that follows.</summary>
public abstract class FormatterTimer(IProviderTextTime providerTextTime) : ITimeFormatter
{
    private readonly TimeSpanValueFormatter _textValueTimeSpan = new(providerTextTime);

    public abstract string FormatTime(TimeSpan timeSpan);

    protected string Join(TimeSpan timeSpan, KeyTimeMeasures first, params ReadOnlySpan<KeyTimeMeasures> others)
    {
        string text = _textValueTimeSpan.GetTextValueTime(timeSpan, first, true).ToString();
        foreach (KeyTimeMeasures other in others)
        {
            TextValueTime part = _textValueTimeSpan.GetTextValueTime(timeSpan, other, false);
            text += $" {part.Value:00}{part.TimeSuffix}";
        }
        return text;
    }
}
