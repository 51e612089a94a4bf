using System.Text;

namespace Kiln;

/// <summary>
/// Writes a file beside its place and then puts it there. So it is always whole, the old one or the new one, whatever
/// happens to the program meanwhile; it does not wait for the disk. Folders are made on the way.
/// </summary>
public static class WholeFile
{
    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        string beside = Begin(path);
        try
        {
            File.WriteAllBytes(beside, bytes);
            File.Move(beside, path, overwrite: true);
        }
        catch
        {
            File.Delete(beside); // on a full disk, others need the room
            throw;
        }
    }

    /// <summary>For long content. If the writing fails, nothing has changed.</summary>
    public static async Task Write(string path, Func<Stream, Task> write)
    {
        string beside = Begin(path);
        try
        {
            await using (FileStream file = File.Create(beside))
            {
                await write(file).ConfigureAwait(false);
            }
            File.Move(beside, path, overwrite: true);
        }
        catch
        {
            File.Delete(beside);
            throw;
        }
    }

    private static string Begin(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        return path + ".part";
    }
}
