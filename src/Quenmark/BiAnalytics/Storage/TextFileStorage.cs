using System.Text;
using Quenmark.BiAnalytics.Logging;

namespace Quenmark.BiAnalytics.Storage;

/// <summary>
/// Changes a copy and then puts that in the file's place, so that a change is there whole or not at all; the file before it
/// is kept as a backup.
/// </summary>
public sealed class TextFileStorage(string pathFile, string pathTemp, string pathBackup, IInternalLogger logger) : ITextFileStorage
{
    private static readonly UTF8Encoding Encoding = new(encoderShouldEmitUTF8Identifier: false);

    private readonly Lock _root = new();

    public IReadOnlyList<string> StreamReadLines(int readFromLine, int possibleByteSizeToReadLines, out bool isAllDataRead) =>
        Read(pathFile, readFromLine, possibleByteSizeToReadLines, out isAllDataRead);

    public IReadOnlyList<string> StreamReadLinesBackup(int readFromLine, int possibleByteSizeToReadLines, out bool isAllDataRead) =>
        Read(pathBackup, readFromLine, possibleByteSizeToReadLines, out isAllDataRead);

    public bool StreamAddLineAndSave(string lineToAdd) => TryChange(() =>
    {
        Copy();
        File.AppendAllText(pathTemp, lineToAdd + "\n", Encoding);
    });

    public void StreamDeleteLines(int linesCount, out bool isFileEmpty)
    {
        bool isEmpty = false;
        // If deleting fails, report that nothing is left: otherwise the same lines would come back for ever.
        isFileEmpty = !TryChange(() => isEmpty = CopyLinesAfter(linesCount) == 0) || isEmpty;
    }

    private IReadOnlyList<string> Read(string path, int readFromLine, int possibleByteSizeToReadLines, out bool isAllDataRead)
    {
        lock (_root)
        {
            try
            {
                using StreamReader reader = new(path, Encoding);
                Skip(reader, readFromLine);
                List<string> lines = [];
                string? line = null;
                for (int size = 0; size <= possibleByteSizeToReadLines && (line = reader.ReadLine()) is not null; size += line.GetSizeInBytes())
                {
                    lines.Add(line);
                }
                isAllDataRead = reader.EndOfStream;
                return lines;
            }
            catch (Exception failure) when (failure is not (FileNotFoundException or DirectoryNotFoundException))
            {
                logger.LogException(failure);
                throw;
            }
        }
    }

    private bool TryChange(Action changeCopy)
    {
        lock (_root)
        {
            try
            {
                File.Delete(pathBackup);
                changeCopy();
                if (!File.Exists(pathFile))
                {
                    File.WriteAllText(pathFile, "", Encoding);
                }
                File.Replace(pathTemp, pathFile, pathBackup);
                return true;
            }
            catch (Exception failure)
            {
                logger.LogException(failure);
                return false;
            }
        }
    }

    private void Copy()
    {
        if (File.Exists(pathFile))
        {
            File.Copy(pathFile, pathTemp, overwrite: true);
        }
        else
        {
            File.WriteAllText(pathTemp, "", Encoding);
        }
    }

    /// <returns>How many lines are left.</returns>
    private int CopyLinesAfter(int linesCount)
    {
        using StreamWriter writer = new(pathTemp, append: false, Encoding) { NewLine = "\n" };
        int left = 0;
        if (!File.Exists(pathFile))
        {
            return left;
        }
        using StreamReader reader = new(pathFile, Encoding);
        Skip(reader, linesCount);
        for (; reader.ReadLine() is { } line; left++)
        {
            writer.WriteLine(line);
        }
        return left;
    }

    private static void Skip(StreamReader reader, int linesCount)
    {
        while (linesCount-- > 0 && reader.ReadLine() is not null)
        {
        }
    }
}
