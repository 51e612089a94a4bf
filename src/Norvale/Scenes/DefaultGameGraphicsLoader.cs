/*
 * Checks at setup that each default reward picture named in the settings is found locally, and
 * stops with an exception naming the first that is not.
 */
using Norvale.Data;
using QuenMark.Utils;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.Scenes;

/// <summary>Makes sure that every reward has a picture, also without a network.</summary>
public sealed class DefaultGameGraphicsLoader : ISystem
{
    public Task Setup()
    {
        string? missing = Array.Find(
            GameSettingsService.Get.RewardsViewsInfo.DefaultRewardsGraphicsName,
            static name => WebFileLoader.Instance.TryGetLocalSprite(name).Sprite is null);
        // The method is not async, so this throws at the call itself, not through the returned
        // task.
        return missing is null ? Task.CompletedTask : throw new FileNotFoundException(BuiltInGraphicsExceptionMessage(missing));
    }

    public static string BuiltInGraphicsExceptionMessage(string name) =>
        $"[DefaultGameGraphicsLoader] Default graphics with name '{name}' not exist in resource cache.";
}
