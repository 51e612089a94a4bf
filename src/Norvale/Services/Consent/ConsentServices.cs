using Kiln;
using Platform.Consent;

namespace Norvale.Services.Consent;

/// <summary>The service that asks players for their consent. A test may set another one before the game starts.</summary>
public static class ConsentServices
{
    private static readonly HostLocal<IConsentService> One = new(static () => new LocalConsentService(ConsentForm.Show));

    public static IConsentService Current
    {
        get => One.Value;
        set => One.Value = value;
    }
}
