using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Fernreach.Desktop.Sounds;

/// <summary>Streams the engine's mix to the sound device. With no device the game goes on silently.</summary>
internal sealed unsafe partial class SoundOutput : IDisposable
{
    private const int BitsPerSample = 32;

    private readonly AudioStream _stream;

    private SoundOutput()
    {
        _stream = Raylib.LoadAudioStream(SoundMixer.SampleRate, BitsPerSample, SoundMixer.Channels);
        Raylib.SetAudioStreamCallback(_stream, &Fill);
        Raylib.PlayAudioStream(_stream);
    }

    public static SoundOutput? Open()
    {
        if (MayHaveDevice())
        {
            AskForPatience();
            Raylib.InitAudioDevice();
        }
        if (Raylib.IsAudioDeviceReady())
            return new SoundOutput();
        Log.Info("There is no sound device.");
        return null;
    }

    public void Dispose()
    {
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
    }

    // Asked for a card that is not there, the system's sound library fills the terminal with complaints.
    private static bool MayHaveDevice() =>
        !OperatingSystem.IsLinux()
        || Directory.Exists("/dev/snd")
        || Environment.GetEnvironmentVariable("PULSE_SERVER") is not null
        || Directory.Exists($"{Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR")}/pulse");

    // The library asks for 25 ms, which a busy machine cannot always keep filled: it crackles. Only a variable of the C
    // library reaches it, not one of .NET.
    private static void AskForPatience()
    {
        if (OperatingSystem.IsLinux())
            setenv("PULSE_LATENCY_MSEC", "60", overwrite: 0);
    }

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int setenv(string name, string value, int overwrite);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* samples, uint count) =>
        SoundMixer.Mix(new Span<float>(samples, (int)count * SoundMixer.Channels));
}
