namespace QuenMark.Utils;

/// <summary>A service. There is one of each kind, set up once by its scene and kept until the game quits.</summary>
public interface ISystem
{
    /// <summary>Completes when the service is ready.</summary>
    Task Setup();
}
