/*
 * Turns one number from 0 to 1 into settings for a particle system. The public SetState picks two
 * neighbouring states and their weights, and the private one mixes them module by module and
 * replaces the particle's settings in one assignment. The static methods do the mixing and keep
 * nothing, so they also work alone. The weights they take are expected to add up to 1.
 */
using Kiln;
using SkiaSharp;

namespace QuenMark.Utils;

/// <summary>
/// Leads a particle system through its states, from the first at 0 to the last at 1. Numbers and colors are mixed; the
/// nearer state decides about the rest.
/// </summary>
public sealed class ParticleSystemStatesController(Particles particle, IReadOnlyList<ParticleSystemStateInfo> states)
{
    /// <summary>
    /// Read once at construction, because SetState writes BurstCount itself: after a state with no
    /// burst it would read 0 and bursts would never return.
    /// </summary>
    private readonly bool _hasBurst = particle.Settings.BurstCount > 0;

    public void SetState(float percent)
    {
        // With fewer than two states there is no pair to mix, so the particle keeps its settings.
        if (states.Count < 2)
        {
            return;
        }
        // With three states, 0.75 gives position 1.5: index 1, and weights of 0.5 for both the
        // second and the third state.
        float position = (states.Count - 1) * Math.Clamp(percent, 0, 1);
        // The limit matters at 1: three states give position 2, but index stays 1, so that index +
        // 1 exists and the last state gets the full weight.
        int index = Math.Min((int)position, states.Count - 2);
        SetState(states[index], states[index + 1], index + 1 - position, position - index);
    }

    /// <summary>A constant is mixed, a curve never. Without both, or between two modes, all comes from the one with priority.</summary>
    public static ParticleValue GetMinMaxCurveBetweenStates(
        bool firstHasPriority, bool bothEnabled, ParticleValue first, ParticleValue second, float firstWeight, float secondWeight)
    {
        // The multiplier is mixed in every case, even where the modes differ or one side is off.
        ParticleValue value = (firstHasPriority ? first : second) with { CurveMultiplier = Mix(first.CurveMultiplier, second.CurveMultiplier) };
        return !bothEnabled || first.Mode != second.Mode ? value : value with { Min = Mix(first.Min, second.Min), Max = Mix(first.Max, second.Max) };

        float Mix(float a, float b) => GetFloatBetweenStates(a, b, firstWeight, secondWeight);
    }

    /// <summary>The same for colors and gradients.</summary>
    public static ParticleColor GetMinMaxGradientBetweenStates(
        bool firstHasPriority, bool bothEnabled, ParticleColor first, ParticleColor second, float firstWeight, float secondWeight)
    {
        ParticleColor color = firstHasPriority ? first : second;
        return !bothEnabled || first.Mode != second.Mode ? color : color with { Min = Mix(first.Min, second.Min), Max = Mix(first.Max, second.Max) };

        SKColor Mix(SKColor a, SKColor b) => GetColorBetweenStates(a, b, firstWeight, secondWeight);
    }

    /// <summary>
    /// The cast cuts the fraction off: 10 and 15 at equal weights give 12.5, hence 12.
    /// </summary>
    public static int GetIntBetweenStates(int first, int second, float firstWeight, float secondWeight) =>
        (int)GetFloatBetweenStates(first, second, firstWeight, secondWeight);

    public static float GetFloatBetweenStates(float first, float second, float firstWeight, float secondWeight) =>
        secondWeight * second + firstWeight * first;

    /// <summary>
    /// Each channel is mixed by itself, alpha included.
    /// </summary>
    public static SKColor GetColorBetweenStates(SKColor first, SKColor second, float firstWeight, float secondWeight)
    {
        return new SKColor(Mix(first.Red, second.Red), Mix(first.Green, second.Green), Mix(first.Blue, second.Blue), Mix(first.Alpha, second.Alpha));

        // Rounded, not cut: 0 and 255 at equal weights give 127.5, hence 128. The clamp keeps
        // weights that do not add up to 1 from overflowing the byte.
        byte Mix(byte a, byte b) => (byte)MathF.Round(Math.Clamp(GetFloatBetweenStates(a, b, firstWeight, secondWeight), 0, 255));
    }

    private void SetState(ParticleSystemStateInfo first, ParticleSystemStateInfo second, float firstWeight, float secondWeight)
    {
        // At equal weights the second state has priority.
        bool firstHasPriority = firstWeight > secondWeight;
        (ParticleMainModuleStateInfo main, ParticleMainModuleStateInfo nextMain) = (first.MainModule, second.MainModule);
        (ParticleEmissionModuleStateInfo emission, ParticleEmissionModuleStateInfo nextEmission) = (first.EmissionModule, second.EmissionModule);
        var (color, nextColor) = (first.ColorOverLifetimeModule, second.ColorOverLifetimeModule);
        var (size, nextSize) = (first.SizeOverLifetimeModule, second.SizeOverLifetimeModule);
        var (rotation, nextRotation) = (first.RotationOverLifetimeModule, second.RotationOverLifetimeModule);
        // The copy keeps the settings that are not named here.
        particle.Settings = particle.Settings with
        {
            Lifetime = Value(true, true, main.StartLifetime, nextMain.StartLifetime)!,
            Size = Value(true, true, main.StartSize, nextMain.StartSize)!,
            Color = Color(true, true, main.StartColor, nextMain.StartColor)!,
            MaxParticles = GetIntBetweenStates(main.MaxParticles, nextMain.MaxParticles, firstWeight, secondWeight),
            Rate = Value(emission.Enabled, nextEmission.Enabled, emission.RateOverTime, nextEmission.RateOverTime),
            BurstCount = _hasBurst ? (int)(Value(emission.Enabled, nextEmission.Enabled, emission.BurstCount, nextEmission.BurstCount)?.Max ?? 0) : 0,
            ColorOverLifetime = Color(color.Enabled, nextColor.Enabled, color.ColorOverLifetime, nextColor.ColorOverLifetime),
            SizeOverLifetime = Value(size.Enabled, nextSize.Enabled, size.SizeOverLifetime, nextSize.SizeOverLifetime),
            RotationOverLifetime =
                Value(rotation.Enabled, nextRotation.Enabled, rotation.RotationOverLifetime, nextRotation.RotationOverLifetime),
        };

        // The nearer state alone decides whether a module is on; null means off. With a constant
        // rate of 10 in the first state and emission off in the second, weights of 0.6 and 0.4
        // keep Min and Max unmixed, and 0.5 and 0.5 already give null.
        ParticleValue? Value(bool isOn, bool nextIsOn, ParticleValue a, ParticleValue b) => (firstHasPriority ? isOn : nextIsOn)
            ? GetMinMaxCurveBetweenStates(firstHasPriority, isOn && nextIsOn, a, b, firstWeight, secondWeight)
            : null;

        ParticleColor? Color(bool isOn, bool nextIsOn, ParticleColor a, ParticleColor b) => (firstHasPriority ? isOn : nextIsOn)
            ? GetMinMaxGradientBetweenStates(firstHasPriority, isOn && nextIsOn, a, b, firstWeight, secondWeight)
            : null;
    }
}
