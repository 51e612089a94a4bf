using Kiln;
using Platform.OnlineServices;

namespace QuenMark.Utils;

/// <summary>Starts the online services. It is ready whether they start or not; the purchase store waits for that.</summary>
public sealed class KilnServicesManager(IOnlineServices services) : BaseSystem<KilnServicesManager>
{
    private const string Environment = "production";

    public override async Task Setup()
    {
        try
        {
            await services.Initialize(Environment);
            SimpleLog.Log("Kiln Gaming Services has been successfully initialized.");
        }
        catch (Exception failure)
        {
            SimpleLog.Log($"Kiln Gaming Services failed to initialize with error: {failure.Message}.", LogKind.Error);
        }
        await base.Setup();
    }
}
