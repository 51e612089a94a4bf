/*
 * Tests LoggerManager by what reaches the host's log. The constructor finishes the setup before it
 * listens, so lines written during the setup are not counted. A text is built with CreateLog and
 * Append, handed over by ShowToLog, and written only when the host takes a step.
 */
using Norvale.Services.Logger;
using static Norvale.Services.Logger.LoggerPlacements;

namespace Norvale.Tests;

public sealed class LoggerManagerTests : IDisposable
{
    private readonly ConfiguredGame _game = new();
    private readonly LoggerManager _logger = new();
    private readonly List<string> _lines = [];

    public LoggerManagerTests()
    {
        _game.Host.StepUntil(_logger.Setup());
        _game.Host.Log.Written += entry => _lines.Add(entry.Text);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void FollowsTheSettings()
    {
        Assert.Null(_logger.CreateLog(PlacementType.Default));
        _game.Settings.LoggerSettings.Enabled = true;
        ConfiguredGame.Keep(_game.Settings.LoggerSettings);
        // Keeping the settings is not enough: the logger follows them only after Update has run.
        Assert.Null(_logger.CreateLog(PlacementType.Default));
        _game.Host.StepUntil(_game.Settings.Update());
        Assert.NotNull(_logger.CreateLog(PlacementType.Default));
        Assert.Null(_logger.CreateLog((PlacementType)99));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(789, 1)]
    [InlineData(790, 4)]
    public void LongTextsComeInParts(int length, int lines)
    {
        // One line holds up to 789 letters here. With 790, one letter is left for a second part,
        // and the two parts stand between an opening and a closing rule, which makes four lines.
        // An empty text writes none.
        _logger.SetActivityLog(true);
        _logger.CreateLog(PlacementType.Default)!.Append(new string('x', length)).ShowToLog("Tag");
        Assert.Empty(_lines);
        _game.Host.Step();
        Assert.Equal(lines, _lines.Count);
        if (lines == 1)
        {
            Assert.StartsWith("[Tag]:x", _lines[0]);
        }
        if (lines > 1)
        {
            Assert.Equal([new string('=', 49) + ">", "[Tag] Part 2/2: x", "<" + new string('=', 49)], [_lines[0], _lines[2], _lines[3]]);
        }
    }

    [Theory]
    [InlineData(PlacementType.Default, false, 1)]
    [InlineData(PlacementType.Sounds, null, 0)]
    [InlineData(PlacementType.Sounds, true, 1)]
    [InlineData(PlacementType.Events, false, 0)]
    public void EachAreaHasItsSwitch(PlacementType placement, bool? stored, int lines)
    {
        _logger.SetActivityLog(true);
        if (stored is { } isOn)
        {
            // With null the area keeps its initial switch, which is off for Sounds. Default writes
            // even when its switch is off.
            SettingsPlacementsMap[placement].IsActivity = isOn;
        }
        _logger.CreateLog(placement)!.Append(1).Append(" of ").Append(true).ShowToLog("Tag");
        _game.Host.Step();
        Assert.Equal(lines, _lines.Count);
    }
}
