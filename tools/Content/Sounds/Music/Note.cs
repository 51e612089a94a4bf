namespace Norvale.Content.Sounds.Music;

/// <summary>A written note. Times are in eighths.</summary>
public readonly record struct Note(double At, double Length, int Pitch, double Strength = 1);
