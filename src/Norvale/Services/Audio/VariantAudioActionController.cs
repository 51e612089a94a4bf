/*
 * Plays one of several clips, each on a sound source of its own, so that quick repeats overlap
 * instead of cutting each other off. The public Play turns the index into a clip and hands it to
 * the private one, which borrows a source, waits for the clip's length and gives the source back.
 * The pool grows to the largest number of sounds that have overlapped. The inherited source only
 * lends its group.
 */
using Kiln;

namespace Norvale.Services.Audio;

/// <summary>A kind of sound with several clips, which may sound together.</summary>
public sealed class VariantAudioActionController : BaseAudioActionController
{
    /// <summary>How much softer a touch may be than the firmest: two decibels.</summary>
    private const float Softness = 0.2f;

    private readonly IReadOnlyList<Clip> _audioClipVariants;
    private readonly OutsideArrayClipSelectionStrategy _outsideArrayClipSelectionStrategy;
    /// <summary>
    /// Holds idle sources only: one is taken out before it plays and put back after it has stopped.
    /// </summary>
    private readonly Stack<SoundSource> _audioSourcePool = [];
    /// <summary>
    /// The last variant drawn at random; one asked for by its index does not change it.
    /// </summary>
    private int _drawn;

    public VariantAudioActionController(
        AudioActionType audioActionType,
        SoundSource audioSource,
        IReadOnlyList<Clip> audioClipVariants,
        OutsideArrayClipSelectionStrategy outsideArrayClipSelectionStrategy,
        int initAudioSourcePoolSize = 1) : base(audioActionType, audioSource)
    {
        _audioClipVariants = audioClipVariants;
        _outsideArrayClipSelectionStrategy = outsideArrayClipSelectionStrategy;
        for (int i = 0; i < initAudioSourcePoolSize; i++)
        {
            _audioSourcePool.Push(CopySource());
        }
    }

    public override void Play(int index, int playFromPosition, bool withFade) => Play(_audioClipVariants[Choose(index)]).Forget();

    /// <summary>
    /// With three clips, index 4 gives 2 under SelectLastIndex and otherwise 4 % 3 = 1; a negative
    /// index draws at random.
    /// </summary>
    private int Choose(int index)
    {
        int count = _audioClipVariants.Count;
        return index < 0 ? Draw(count)
            : index < count ? index
            : _outsideArrayClipSelectionStrategy == OutsideArrayClipSelectionStrategy.SelectLastIndex ? count - 1
            : index % count;
    }

    /// <summary>Never the same twice in a row.</summary>
    private int Draw(int count) => _drawn = (_drawn + 1 + Host.Current.Random.Next(count - 1)) % count;

    private async Task Play(Clip clip)
    {
        // An empty pool is no limit: another source is made, and it joins the pool afterwards.
        SoundSource source = _audioSourcePool.TryPop(out SoundSource? idle) ? idle : CopySource();
        source.Clip = clip;
        source.Volume = 1 - Softness * Host.Current.Random.NextSingle(); // no touch is quite like the one before
        source.Play();
        // Real time, for the length of the clip; a source returned earlier could be given a new
        // clip while it still sounds.
        await Wait.RealSeconds(clip.Seconds);
        source.Stop();
        _audioSourcePool.Push(source);
    }

    /// <summary>
    /// In the same group, so that the player's sound switch also governs the copies.
    /// </summary>
    private SoundSource CopySource() => Host.Current.Mixer.CreateSource(AudioSource.Group);
}
