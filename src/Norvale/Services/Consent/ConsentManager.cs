using Quenmark.ConsentPolicy.Core.Types;
using QuenMark.Utils;

namespace Norvale.Services.Consent;

/// <summary>Knows how the player stands to the use of personal data.</summary>
public sealed class ConsentManager : BaseSystem<ConsentManager>
{
    /// <summary>May come on any thread.</summary>
    public event Action? OnConsentStatusChangedEvent;

    public TypeConsentStatus ConsentStatus
    {
        get;
        set
        {
            field = value;
            OnConsentStatusChangedEvent?.Invoke();
        }
    }
}
