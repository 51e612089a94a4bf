/*
 * Builds the names of packaged data by joining the data folder and a name with a slash: "Shop"
 * gives "GameData/Shop".
 */
namespace Norvale.Data;

/// <summary>Where packaged data lies.</summary>
public static class GameDataExplorer
{
    public static class Resources
    {
        public static class Folders
        {
            public const string GameDataName = "GameData";
        }

        public static class Paths
        {
            public static string GetGameDataConfigPath(string name) => $"{Folders.GameDataName}/{name}";
        }
    }
}
