using System.IO.Compression;

namespace Norvale.RemoteConfig;

/// <summary>A downloaded level pack. Nothing is taken from it but the files that a pack has.</summary>
internal static class LevelPackArchive
{
    /// <summary>Far more than any pack needs: what claims to be larger is none.</summary>
    public const int MostBytes = 64 << 20;

    /// <summary>
    /// Puts the files of a pack into the folder, in whatever folder of the archive they lie. The old ones stay until the new ones
    /// were read, so a broken pack changes nothing.
    /// </summary>
    /// <returns>The names of those that were there.</returns>
    public static List<string> Unpack(string archivePath, string folder)
    {
        Directory.CreateDirectory(folder);
        using ZipArchive archive = ZipFile.OpenRead(archivePath);
        Dictionary<string, string> unpacked = [];
        try
        {
            foreach (ZipArchiveEntry entry in archive.Entries)
            {
                string name = entry.FullName[(entry.FullName.LastIndexOfAny(['/', '\\']) + 1)..];
                if (name is LocaleLevelsSettings.LevelsFileName or LocaleLevelsSettings.DictionaryFileName)
                {
                    unpacked[name] = Path.Combine(folder, name + ".new");
                    Extract(entry, unpacked[name]);
                }
            }
            if (unpacked.TryGetValue(LocaleLevelsSettings.LevelsFileName, out string? levels))
            {
                LevelPackReader.ReadLevels(File.ReadAllText(levels));
            }
            foreach ((string name, string path) in unpacked)
            {
                File.Move(path, Path.Combine(folder, name), overwrite: true);
            }
            return [.. unpacked.Keys];
        }
        catch
        {
            unpacked.Values.ToList().ForEach(File.Delete);
            throw;
        }
    }

    private static void Extract(ZipArchiveEntry entry, string path)
    {
        using Stream source = entry.Open();
        using FileStream file = File.Create(path);
        byte[] buffer = new byte[81920];
        uint crc = uint.MaxValue;
        for (int count; (count = source.Read(buffer)) > 0;)
        {
            file.Write(buffer, 0, count);
            crc = AddToCrc(crc, buffer.AsSpan(0, count));
            if (file.Length > MostBytes)
            {
                throw new InvalidDataException($"'{entry.FullName}' is longer than any pack.");
            }
        }
        // The archive reader unpacks damaged data without a word.
        if (~crc != entry.Crc32)
        {
            throw new InvalidDataException($"'{entry.FullName}' is damaged.");
        }
    }

    private static uint AddToCrc(uint crc, ReadOnlySpan<byte> bytes)
    {
        foreach (byte value in bytes)
        {
            crc ^= value;
            for (int bit = 0; bit < 8; bit++)
            {
                crc = (crc >> 1) ^ ((crc & 1) * 0xEDB88320);
            }
        }
        return crc;
    }
}
