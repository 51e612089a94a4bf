using Kiln;

namespace Norvale.Content.Pictures;

/// <summary>Puts recordings in the place of all vector files of a published program.</summary>
public static class PicturesCommand
{
    public static void Run(string folder) =>
        Parallel.ForEach(Directory.GetFiles(folder, "*.svg", SearchOption.AllDirectories), SvgArt.Record);
}
