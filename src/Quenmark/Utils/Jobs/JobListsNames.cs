/*
 * Names lists for JobManager, which runs differently named ones side by side.
 */
namespace QuenMark.Utils;

public static class JobListsNames
{
    public const string Default = "DefaultList";
    public const string WebFileLoads = "WebFileLoads";
    public const string LoadingGameScene = "LoadingGameScene";
}
