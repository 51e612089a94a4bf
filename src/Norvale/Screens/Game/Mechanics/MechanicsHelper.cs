using System.Globalization;
using Norvale.Data;
using Norvale.Services;
using Quenmark.DataServices;
using QuenMark.Utils;

namespace Norvale.Screens;

/// <summary>What is remembered of a mechanic from one opening of its level to the next, for each language.</summary>
public static class MechanicsHelper
{
    public const int NeverCreated = -1;

    /// <summary>In place of a tutorial level: the player knows it.</summary>
    public const int Passed = -2;

    public static bool IsNearestMechanicsChecked
    {
        get => Storage.GetBool(LocalPrefsKeys.NearestMechanicsWasChecked, false);
        set => Storage.SetBool(LocalPrefsKeys.NearestMechanicsWasChecked, value);
    }

    private static IDataService Storage => DataServices.Local;

    extension(BaseCrosswordMechanics mechanics)
    {
        /// <summary>The level on which it was last placed.</summary>
        public int MechanicsCreationLevel => Storage.GetInt(mechanics.CreationKey, NeverCreated);

        public bool IsMechanicsCreatedOnLevel => mechanics.MechanicsCreationLevel == mechanics.Level.LevelId;

        /// <summary>The level that explains it.</summary>
        public int TutorialLevel => Storage.GetInt(mechanics.TutorialKey, NeverCreated);

        public bool IsTutorialLevel => mechanics.TutorialLevel == mechanics.Level.LevelId;

        public bool IsPotentiallyTutorialLevel =>
            mechanics.TutorialLevel == NeverCreated ? mechanics.IsAvailable : mechanics.IsTutorialLevel;

        private LevelInfo Level => mechanics.CrosswordController.LevelInfo;

        private string CreationKey => LocalPrefsKeys.MechanicsCreatedOnLevel(mechanics.Level.Type, mechanics.CrosswordMechanics);

        private string TutorialKey => LocalPrefsKeys.MechanicsTutorialLevelId(mechanics.Level.Type, mechanics.CrosswordMechanics);

        private string PositionsKey => LocalPrefsKeys.MechanicsPositions(mechanics.Level.Type, mechanics.CrosswordMechanics);

        private string DataKey => LocalPrefsKeys.MechanicsData(mechanics.Level.Type, mechanics.CrosswordMechanics);

        public void MechanicsOnLevelCreated() => Storage.SetInt(mechanics.CreationKey, mechanics.Level.LevelId);

        public void ResetMechanicsCreationLevel() => Storage.SetInt(mechanics.CreationKey, NeverCreated);

        /// <param name="level">0 is the open one.</param>
        public void ActivateTutorialOnLevel(int level) => Storage.SetInt(mechanics.TutorialKey, level == 0 ? mechanics.Level.LevelId : level);

        public void ResetTutorialLevel() => Storage.SetInt(mechanics.TutorialKey, NeverCreated);

        /// <param name="positions">Places in the board's list of cells.</param>
        public void SaveMechanicsPositions(int[] positions) => Storage.SetString(mechanics.PositionsKey, string.Join(Consts.Separator, positions));

        /// <summary>Empty when there are none, and when they cannot be read: the level must open all the same.</summary>
        public int[] LoadMechanicsPositions()
        {
            string[] parts = Storage.GetString(mechanics.PositionsKey).Split(Consts.Separator, StringSplitOptions.RemoveEmptyEntries);
            int[] positions = new int[parts.Length];
            for (int i = 0; i < parts.Length; i++)
            {
                if (!int.TryParse(parts[i], NumberStyles.None, CultureInfo.InvariantCulture, out positions[i]))
                {
                    return [];
                }
            }
            return positions;
        }

        public void ResetMechanicsPositions() => Storage.SetString(mechanics.PositionsKey, "");

        public void SaveMechanicsData<T>(T data) => Storage.SetObject(mechanics.DataKey, data);

        public T? LoadMechanicsData<T>() => Storage.GetObject<T>(mechanics.DataKey);

        public void ResetMechanicsData() => Storage.SetString(mechanics.DataKey, "");

        /// <summary>The word found last runs through the cell.</summary>
        public bool LastWordContainsMechanics(CrosswordCharacterController cell)
        {
            CrosswordController crossword = mechanics.CrosswordController;
            return crossword.AlreadyFoundWords.Count > 0
                && crossword.GetWordInfoBySelectedWord(crossword.AlreadyFoundWords[^1]) is { } word
                && crossword.GetWordCharacterControllers(word).Contains(cell);
        }
    }
}
