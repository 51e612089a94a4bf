using Kiln;

namespace QuenMark.Utils;

/// <summary>A service that is a node of a scene, ready one frame after its setup began.</summary>
public abstract class BaseMonoSerializedSystem<T> : Node, ISystem where T : class
{
    private static readonly HostLocal<T?> Published = new();

    /// <summary>Null until the service is set up; ask <see cref="IsNull"/> where that may be so.</summary>
    public static T Instance => Published.Value!;

    public static bool IsNull => Published.Value is null;

    public virtual Task Setup()
    {
        Published.Value = (T)(object)this;
        return Wait.Frame();
    }
}
