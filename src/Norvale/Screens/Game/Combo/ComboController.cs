using Kiln;
using Norvale.RemoteConfig;
using Norvale.Services.Audio;

namespace Norvale.Screens;

/// <summary>How a run of words looks and sounds: a glow around the wheel, and words of praise above it.</summary>
public sealed class ComboController : Node
{
    /// <summary>The last one also serves longer runs.</summary>
    private static readonly AudioActionType[] ComboSounds = [AudioActionType.WordCombo1, AudioActionType.WordCombo2, AudioActionType.WordCombo3];

    private readonly EncouragingView _encouragingView = new();

    public ComboController() => Add(_encouragingView);

    /// <summary>Lies behind the wheel.</summary>
    public ComboView ComboView { get; } = new();

    /// <summary>Steps of the glow since the run began.</summary>
    public int VisualComboCount { get; set; }

    private static bool IsEnabled => GameSettings.Instance.ComboSettings.Enabled;

    public void ShowEncouragingWord(bool lastWord)
    {
        if (IsEnabled)
        {
            _encouragingView.Show(lastWord);
        }
    }

    public void ShowNextEffect()
    {
        if (IsEnabled)
        {
            ComboView.IncreaseEffect();
        }
    }

    public void ResetEffects(bool withAnimation) => ComboView.ResetEffect(withAnimation);

    public void HideEncouragingWord() => _encouragingView.Hide();

    /// <summary>False when there is no run to be heard.</summary>
    public bool TryPlayComboAudio()
    {
        if (!IsEnabled || VisualComboCount == 0)
        {
            return false;
        }
        AudioController.Instance.PlayAudioAction(ComboSounds[Math.Min(VisualComboCount, ComboSounds.Length) - 1]);
        return true;
    }
}
