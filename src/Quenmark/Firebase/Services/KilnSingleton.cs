namespace QuenMark.Firebase.Services;

/// <summary>Outlives its scene, unless told otherwise.</summary>
public abstract class KilnSingleton<T> : Utils.KilnSingleton<T> where T : KilnSingleton<T>, new()
{
    protected KilnSingleton() => DontDestroyOnLoad = true;
}
