namespace Quenmark.BiAnalytics.Sessions;

/// <summary>Sends an event of the client's own when it is due.</summary>
internal interface IHandler
{
    bool Can { get; }

    void Fire();
}
