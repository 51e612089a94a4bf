namespace Quenmark.BiAnalytics.Storage;

/// <summary>A text file of lines, the oldest first.</summary>
public interface ITextFileStorage
{
    /// <param name="readFromLine">How many lines are skipped.</param>
    /// <param name="possibleByteSizeToReadLines">The line that passes this size is the last.</param>
    /// <param name="isAllDataRead">The end was reached.</param>
    IReadOnlyList<string> StreamReadLines(int readFromLine, int possibleByteSizeToReadLines, out bool isAllDataRead);

    /// <summary>The same from the file as it was before its last change.</summary>
    IReadOnlyList<string> StreamReadLinesBackup(int readFromLine, int possibleByteSizeToReadLines, out bool isAllDataRead);

    /// <param name="lineToAdd">Or several, with line feeds between them.</param>
    /// <returns>False when it could not be written; then the file is as it was.</returns>
    bool StreamAddLineAndSave(string lineToAdd);

    /// <summary>Deletes the first lines.</summary>
    void StreamDeleteLines(int linesCount, out bool isFileEmpty);
}
