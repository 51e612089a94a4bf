/*
 * Asks the statistics service for a number each time the view is enabled, and fades the text in
 * when the number arrives. The text is hidden first and stays so if there is no service or the
 * number is negative.
 */
using System.Globalization;
using Extensions.Localization;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Firestore;

namespace Norvale.Screens;

/// <summary>How many players have passed the level. Without a service that counts them it stays hidden.</summary>
public sealed class LevelStatisticsView : Node
{
    private const float FadeTime = 0.3f;
    private const int MostPlainDigits = 9;

    private readonly Label _statisticsText = new(Texts.Caption) { Active = false };

    public LevelStatisticsView() => Add(_statisticsText);

    /// <param name="value">-1 when nobody knows.</param>
    public void SetView(int value)
    {
        if (value < 0)
        {
            return;
        }
        // The grouping format has two places for digits and would write 7 as "07", so values up to
        // 9 take the plain one. 12 gives "12" and 12345 gives "12,345".
        string format = value > MostPlainDigits ? "0,0" : "0";
        _statisticsText.Text = Localization.Instance.Controller.GetFormatted(
            "LocalizationKeys.GameScreenStatisticKey", value.ToString(format, CultureInfo.InvariantCulture));
        (_statisticsText.Active, _statisticsText.Alpha) = (true, 0);
        _statisticsText.FadeTo(1, FadeTime);
    }

    protected override void OnEnabled()
    {
        _statisticsText.Active = false;
        Read().Forget();
    }

    private async Task Read()
    {
        if (!FirestoreManager.IsNull && FirestoreManager.Instance.Statistic is { } statistic)
        {
            SetView(await statistic.GetLevelStat());
        }
    }
}
