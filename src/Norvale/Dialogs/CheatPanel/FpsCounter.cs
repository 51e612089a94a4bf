/*
 * Counts frames against the real-time clock and rewrites its label once at least half a second has
 * passed, then starts counting anew.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Dialogs;

/// <summary>Frames per second, measured over the last half second.</summary>
public sealed class FpsCounter : Picture
{
    private const double Interval = 0.5;

    private readonly Label _text = new(Texts.Chip);
    private double _countsSince;
    private int _frames;

    public FpsCounter() : base(Plates.Glass)
    {
        (Size, Anchor, Position, Layer) = (new Vector2(108, 40), Anchor.BottomLeft, new Vector2(66, 32), Layers.Console);
        Add(_text);
    }

    /// <summary>
    /// Starts afresh, so that time spent disabled does not lower the first reading.
    /// </summary>
    protected override void OnEnabled() => (_countsSince, _frames) = (Host.Current.Clock.RealTime, 0);

    protected override void OnFrame(float seconds)
    {
        _frames++;
        double passed = Host.Current.Clock.RealTime - _countsSince;
        if (passed >= Interval)
        {
            // Dividing by the time really passed allows for a late frame: 30 frames in 0.6 seconds
            // give 50, not 60.
            _text.Text = $"{_frames / passed:0} FPS";
            (_countsSince, _frames) = (Host.Current.Clock.RealTime, 0);
        }
    }
}
