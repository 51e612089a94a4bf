using Norvale.Content.Sounds.Effects;
using Norvale.Content.Sounds.Music;

namespace Norvale.Content.Sounds;

/// <summary>Plays all sounds and all music of the game, and writes them down.</summary>
public static class SoundsCommand
{
    /// <param name="names">"effects", or pieces of music: only those. Without any: all.</param>
    public static void Run(string[] names)
    {
        if (names is [] || names.Contains("effects"))
        {
            EffectFiles.Write(Path.Combine(AssetsFolder.Path, "Sounds"));
        }
        foreach (string name in MusicFiles.Names.Where(name => names is [] || names.Contains(name)))
        {
            MusicFiles.Write(Path.Combine(AssetsFolder.Path, "Music"), name);
        }
    }
}
