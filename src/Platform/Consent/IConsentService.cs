namespace Platform.Consent;

/// <summary>Knows where a player must be asked about personal data, asks, and remembers the answer.</summary>
public interface IConsentService
{
    ConsentState State { get; }

    /// <summary>The player must be able to change the answer.</summary>
    bool ArePrivacyOptionsRequired { get; }

    /// <summary>Finds out what applies to the player now. Null means no error. This and the next two may end on any thread.</summary>
    Task<ConsentError?> Update(bool isUnderAge);

    /// <summary>Ends when the player has answered, or at once where nothing has to be asked.</summary>
    Task<ConsentError?> ShowFormIfRequired();

    Task<ConsentError?> ShowPrivacyOptions();

    /// <summary>Forgets the answer.</summary>
    void Reset();
}
