using Newtonsoft.Json;
using Norvale.RemoteConfig;
using Norvale.Services.Json;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.GameLogicModules;

/// <summary>The slots as the wins of this cycle have left them, and as they were when it began.</summary>
public sealed class WheelOfFortuneSlotsData
{
    [HasWebFiles] public List<WheelOfFortuneSlotInfo> Slots = [];

    [HasWebFiles] public List<WheelOfFortuneSlotInfo> SlotsInitialState = [];

    [JsonIgnore] public WebFilesContainer? WebFilesContainer;

    [JsonConstructor]
    private WheelOfFortuneSlotsData()
    {
    }

    public WheelOfFortuneSlotsData(List<WheelOfFortuneSlotInfo> slots) => (Slots, SlotsInitialState) = (slots, JsonTools.JsonDeepCopy(slots));
}
