using Ads.Enums;

namespace Ads.Interfaces;

/// <summary>Hears what the ad service tells about one type, and passes it on inside a frame.</summary>
public interface IAdListener
{
    void Initialize(Action<AdStates> onState, Action<AdResults> onResult, Action<AdEvents> onEvent, Action<double> onRevenue);
}
