namespace Quenmark.UserSegmentation.Attribution;

/// <summary>Tells lists when a new period begins.</summary>
public interface IAttributionTimeProvider
{
    DateTime Now { get; }
}
