/*
 * Keeps the generated tables and the conversion of rewards in step with the classes they describe.
 * One test compares the generated source files with what the generators would write now; the
 * others walk the setting types by reflection and compare the result with the maps that conversion
 * relies on. A new component, converter or reward field that was not registered makes one of them
 * fail.
 */
using System.Reflection;
using Kiln;
using Norvale.Content;
using Norvale.Content.Tables;
using Norvale.Generated.Settings;
using Norvale.RemoteConfig;
using QuenMark.Utils;

namespace Norvale.Tests;

public sealed class TablesTests
{
    /// <summary>If this fails, run <c>Content tables</c>.</summary>
    [Fact]
    public void TablesHoldEveryComponentAndConverter()
    {
        using HeadlessHost host = new();
        // The files are read from the source tree, found from the assets folder, and must match to
        // the character, line ends included.
        Assert.All(
            new Dictionary<string, string>
            {
                [nameof(SettingsComponentTypesStaticMap)] = SettingsComponentMapGenerator.GetActualSettingsComponentMap(),
                [nameof(ItemConvertersMap)] = ItemConvertersMapGenerator.GetActualItemConvertersMap(),
                [nameof(ItemAdditionalInfoConvertersMap)] = ItemConvertersMapGenerator.GetActualItemAdditionalInfoConvertersMap(),
            },
            static table => Assert.Equal(table.Value, File.ReadAllText(Path.Combine(AssetsFolder.Path, $"../src/Norvale/Generated/Settings/{table.Key}.cs"))));
    }

    /// <summary>Else a player would win hints of a kind that is switched off.</summary>
    [Fact]
    public void AllSettingsThatHoldRewardsConvertThem()
    {
        using HeadlessHost host = new();
        // Both sides are sorted by name because their own order means nothing. A type missing on
        // either side fails.
        Assert.Equal(
            new GameSettings().SettingsList.Select(static settings => settings.GetType()).Where(HoldsRewards).OrderBy(static type => type.Name),
            ConfigConvertersMap.NameTypeMap.Keys.OrderBy(static type => type.Name));

        static bool HoldsRewards(Type settings)
        {
            List<List<FieldInfo>> chains = [];
            ClassChainsHelper.TryIterateFields(settings, null, [], chains, typeof(NotConvertableInfoAttribute));
            // A reward anywhere along a chain counts, so a StoreContainer deep inside nested
            // classes is found too.
            return chains.Any(static chain => chain.Any(static field => ClassChainsHelper.GetAllTypes(field.FieldType).Contains(typeof(StoreContainer))));
        }
    }

    [Fact]
    public void SomeSettingsConvertMoreThanOthers()
    {
        Dictionary<Type, List<Type>> common = [];
        Dictionary<Type, Dictionary<Type, List<Type>>> unique = [];
        List<Type> items = [];
        // Fills all three collections, which start out empty.
        ConvertibleItemsTypeMapHelper.FillTypeMaps(common, unique, items);
        Assert.Equal([typeof(StoreContainer)], items);
        Assert.Contains(typeof(RewardIconInfo), InfosOf<WheelOfFortuneSettings>());
        // Equal fixes the whole list and its order here, while the wheel above has to contain just
        // the one type.
        Assert.Equal([typeof(SettingsComponentMapGeneric<IRewardAmountBoosterComponent>), typeof(RewardAnalyticsInfo)], InfosOf<OffersSettings>());

        // Joins what is common to all settings with what is registered for T alone.
        List<Type> InfosOf<T>() => ConvertibleItemsTypeMapHelper.CombineTypeMaps(typeof(T), common, unique)[typeof(StoreContainer)];
    }
}
