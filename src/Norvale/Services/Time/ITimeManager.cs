namespace Norvale.Services.Time;

public interface ITimeManager
{
    /// <summary>Asks the time server once.</summary>
    void Sync();

    /// <summary>The server has answered.</summary>
    bool IsSync { get; }

    /// <param name="local">Always the device's clock.</param>
    /// <param name="utc">UTC, else the player's time zone.</param>
    DateTime Time(bool local, bool utc);
}
