namespace Kiln;

/// <summary>
/// A sound that is loaded when somebody first asks for its length. Every source does so before it plays, so the device's thread
/// never waits for a disk. One that cannot be loaded is reported once, and silent.
/// </summary>
internal sealed class LazyClip(Func<Clip> load) : Clip
{
    private Clip? _clip;

    public override int Length => (_clip ??= Load()).Length;

    public override void Read(int position, Span<float> stereo) => _clip!.Read(position, stereo);

    private Clip Load()
    {
        Clip clip = new MemoryClip([]);
        Guard.Run(load, load => clip = load());
        return clip;
    }
}
