namespace Quenmark.TimeService;

/// <summary>What stands behind a number of days, hours, minutes or seconds.</summary>
public interface IProviderTextTime
{
    string TextMeasure(KeyTimeMeasures keyTimeMeasures);
}
