using Norvale.Screens;
using QuenMark.Utils;

namespace Norvale.Services.Saves;

/// <summary>The cloud copy of the player's progress. It is switched off: nothing is read from a cloud or written to one.</summary>
public sealed class SaveManager : BaseSystem<SaveManager>
{
    /// <summary>True when a cloud copy was read.</summary>
    public Task<bool> ReadProgress() => Task.FromResult(false);

    /// <summary>True when the progress was written.</summary>
    public Task<bool> SaveProgress(bool force) => Task.FromResult(false);

    public void OnSceneChange(AppScreenType screen)
    {
    }
}
