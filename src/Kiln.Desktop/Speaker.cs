using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;

namespace Kiln.Desktop;

/// <summary>The sound device. It asks the mixer for samples on a thread of its own.</summary>
internal sealed unsafe class Speaker
{
    private const int ChunkLength = 4096;

    /// <summary>In milliseconds.</summary>
    private const int LongestFade = 100, LongestClosing = 1000;

    private readonly Mixer _mixer;
    private readonly float[] _samples = new float[ChunkLength];
    private GCHandle _self;
    private SDL_AudioStream* _stream;

    private Speaker(Mixer mixer) => _mixer = mixer;

    /// <summary>Whether the system has any. A speaker moves to another one by itself.</summary>
    public static bool HasDevice()
    {
        using SDLArray<SDL_AudioDeviceID>? devices = SDL3.SDL_GetAudioPlaybackDevices();
        return devices?.Count > 0;
    }

    /// <summary>Null with the reason when nothing can be heard here.</summary>
    public static Speaker? TryOpen(Mixer mixer, out string problem)
    {
        problem = "";
        Speaker speaker = new(mixer);
        speaker._self = GCHandle.Alloc(speaker);
        SDL_AudioSpec spec = new() { format = SDL3.SDL_AUDIO_F32, channels = 2, freq = Clip.SampleRate };
        if (SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            speaker._stream = SDL3.SDL_OpenAudioDeviceStream(
                SDL3.SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &spec, &Fill, GCHandle.ToIntPtr(speaker._self));
        }
        if (speaker._stream is null)
        {
            problem = SDL3.SDL_GetError() ?? "no sound device";
            speaker._self.Free();
            return null;
        }
        SDL3.SDL_ResumeAudioStreamDevice(speaker._stream);
        return speaker;
    }

    /// <summary>
    /// Lets the sounds fade first. False for a device that sleeps: the library waits until it asks for more, and then only the end
    /// of the program ends it.
    /// </summary>
    public bool TryClose()
    {
        _mixer.IsHeard = false;
        for (int waited = 0; waited < LongestFade && !_mixer.IsStill; waited++)
        {
            SDL3.SDL_Delay(1);
        }
        return Task.Run(Close).Wait(LongestClosing);
    }

    private void Close()
    {
        SDL3.SDL_DestroyAudioStream(_stream); // ends its thread first, so nobody reads the handle any more
        _self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(IntPtr self, SDL_AudioStream* stream, int wantedBytes, int totalBytes)
    {
        Speaker speaker = (Speaker)GCHandle.FromIntPtr(self).Target!;
        for (int left = (wantedBytes + 7) / 8 * 2; left > 0; left -= ChunkLength)
        {
            Span<float> samples = speaker._samples.AsSpan(0, Math.Min(left, ChunkLength));
            speaker._mixer.Fill(samples);
            fixed (float* data = samples)
            {
                SDL3.SDL_PutAudioStreamData(stream, (IntPtr)data, samples.Length * sizeof(float));
            }
        }
    }
}
