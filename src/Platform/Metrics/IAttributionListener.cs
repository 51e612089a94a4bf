namespace Platform.Metrics;

/// <summary>Receives what the attribution service finds out. The texts are JSON, or say what went wrong.</summary>
public interface IAttributionListener
{
    void onConversionDataSuccess(string conversionData);

    void onConversionDataFail(string error);

    void onAppOpenAttribution(string attributionData);

    void onAppOpenAttributionFailure(string error);
}
