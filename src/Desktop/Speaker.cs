using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zund.Desktop;

/// <summary>The default audio device. It pulls samples on its own thread, so a slow frame does not stutter.</summary>
internal sealed unsafe class Speaker : IAudioOutput, IDisposable
{
    private const uint BitsPerSample = 32;

    private static readonly TimeSpan LongestClosing = TimeSpan.FromSeconds(1);

    private static Action<Span<float>>? _fill;
    private AudioStream _stream;

    /// <summary>Null on a machine without sound, where the game is silent.</summary>
    public static Speaker? Open()
    {
        HushAlsa();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Information("There is no audio device");
            return null;
        }
        var speaker = new Speaker();
        Audio.Open(speaker);
        return speaker;
    }

    public void Start(Action<Span<float>> fill)
    {
        _fill = fill;
        _stream = Raylib.LoadAudioStream(Audio.SampleRate, BitsPerSample, channels: 1);
        Raylib.SetAudioStreamCallback(_stream, &Fill);
        Raylib.PlayAudioStream(_stream);
    }

    /// <summary>A sound server that has ended never answers the device's closing, which must not keep the game alive.</summary>
    public void Dispose()
    {
        var closing = new Thread(Close) { IsBackground = true, Name = "Speaker" };
        closing.Start();
        if (!closing.Join(LongestClosing))
            Log.Warning("The audio device could not be closed");
    }

    private void Close()
    {
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>ALSA prints dozens of errors for every device that it tries in vain.</summary>
    private static void HushAlsa()
    {
        if (
            NativeLibrary.TryLoad("libasound.so.2", out var alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var setHandler)
        )
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore() { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames) => _fill?.Invoke(new Span<float>(buffer, (int)frames));
}
