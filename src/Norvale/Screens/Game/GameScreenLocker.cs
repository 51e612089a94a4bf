/*
 * Covers the game screen with a dimmed panel and raises chosen nodes above it, so that only those
 * and the cancel card can be used. LockScreen notes each node's layer in _lifted, and UnlockScreen
 * puts the layers back once the panel has faded out. OnCancel is the player's own way out and ends
 * in the same unlock. Between the start and the end of the fade the screen still counts as locked,
 * and _isUnlocking tells the two states apart.
 */
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Localization;
using Norvale.Tutorials;

namespace Norvale.Screens;

/// <summary>Dims the game screen and takes its input, but for what the player shall touch now.</summary>
public sealed class GameScreenLocker : Node
{
    private const float FadeTime = 0.3f;

    /// <summary>From the middle of the wheel.</summary>
    private static readonly Vector2 CardBottom = new(0, -114);

    private readonly TouchArea _lockPanel = new() { Anchor = Anchor.Fill, Active = false, Layer = Layers.GameScreenLock };
    private readonly Label _tip = new(Texts.Speech) { MaxWidth = 520 };
    private readonly PushButton _cancelButton = Buttons.Refusal("");
    /// <summary>
    /// Each raised node with the layer it had before. Null is a layer setting too and is restored
    /// like any other.
    /// </summary>
    private readonly List<(Node Node, int? Layer)> _lifted = [];
    private readonly Column _card;
    private readonly Node _wheel;
    /// <summary>
    /// True from the start of an unlock until the next lock. The end of the fade does not clear it.
    /// </summary>
    private bool _isUnlocking;

    /// <param name="wheel">The card with the way back stands before it.</param>
    /// <param name="fingerUsingTutorial">Shows a beginner what the finger can open.</param>
    public GameScreenLocker(Node wheel, FingerUsingTutorial fingerUsingTutorial)
    {
        (_wheel, FingerUsingTutorial) = (wheel, fingerUsingTutorial);
        Anchor = Anchor.Fill;
        _cancelButton.Clicked += OnCancel;
        _lockPanel.Add(new Scrim(), _card = new Column
        {
            Anchor = Anchor.Bottom,
            Pivot = new Vector2(0.5f, 0),
            Spacing = 30,
            Padding = new Insets(40, 36),
            Children = { new Picture(Plates.Dialog) { Anchor = Anchor.Fill }, _tip, _cancelButton },
        });
        Add(_lockPanel);
        _lockPanel.Traits.Add(fingerUsingTutorial);
    }

    /// <summary>The player changed their mind. Forgotten at every unlock.</summary>
    public event Action? Cancel;

    public event Action? Lock;

    public event Action? Unlock;

    public FingerUsingTutorial FingerUsingTutorial { get; }

    public bool IsScreenLocked => _lockPanel.Active;

    /// <param name="usable">They lie above the panel, in their order.</param>
    public void LockScreen(Action? onLockComplete, IEnumerable<Node?> usable)
    {
        var texts = Localization.Instance.Controller;
        _tip.Text = texts.Get(LocalizationKeys.GameScreenWandHintTipKey);
        _cancelButton.Caption!.Text = texts.Get(LocalizationKeys.GameScreenHintFingerCancelButtonKey);
        (_lockPanel.Alpha, _lockPanel.Active, _isUnlocking) = (0, true, false);
        // Null entries are dropped here, so callers may pass nodes that do not exist at the
        // moment.
        foreach (Node node in usable.OfType<Node>())
        {
            _lifted.Add((node, node.Layer));
            // The node is already in the list when it is counted, so the first lands one layer
            // above the panel and the second two above.
            node.Layer = Layers.GameScreenLock + _lifted.Count;
        }
        _lockPanel.FadeTo(1, FadeTime).Completed = onLockComplete;
        Lock?.Invoke();
    }

    public void UnlockScreen(Action? onUnlockComplete, bool animated)
    {
        // On an unlocked screen nothing happens at all: neither onUnlockComplete nor Unlock is
        // called.
        if (!IsScreenLocked)
        {
            return;
        }
        _isUnlocking = true;
        // Stops a fade-in that may still be running, which would otherwise pull the alpha against
        // the fade-out.
        _lockPanel.KillTweens();
        // Layers and panel are restored only when the fade is over, so the raised nodes do not
        // drop behind a panel that is still visible.
        _lockPanel.FadeTo(0, animated ? FadeTime : 0).Completed = () =>
        {
            _lifted.ForEach(static lifted => lifted.Node.Layer = lifted.Layer);
            _lifted.Clear();
            _lockPanel.Active = false;
            onUnlockComplete?.Invoke();
        };
        Unlock?.Invoke();
        Cancel = null;
    }

    public void OnCancel()
    {
        if (_isUnlocking)
        {
            return; // each further press would begin it anew
        }
        // Must come before UnlockScreen, which empties Cancel.
        Cancel?.Invoke();
        FingerUsingTutorial.Hide();
        UnlockScreen(null, animated: true);
    }

    /// <summary>
    /// The card hangs on the panel and not on the wheel, so its place is worked out anew each frame
    /// and follows the wheel when the layout moves it.
    /// </summary>
    protected override void OnLateFrame(float seconds) => _card.WorldPosition = _wheel.ToWorld(CardBottom);
}
