using System.IO.Pipes;

/// <summary>Loaded by the runtime into a <see cref="GameProcess"/>, which needs it to be in no namespace.</summary>
internal static class StartupHook
{
    public static void Initialize() => new Thread(Serve) { IsBackground = true }.Start();

    private static void Serve()
    {
        using var pipe = new NamedPipeClientStream(Environment.GetEnvironmentVariable(GameProcess.PipeVariable)!);
        pipe.Connect();
        try
        {
            while (true)
                RemoteCall.Answer(pipe);
        }
        catch (IOException)
        {
            // Whoever played has gone, and nobody else would close this window.
            App.Quit();
        }
    }
}
