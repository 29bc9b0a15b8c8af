using System.IO.Pipes;

/// <summary>Loaded by the runtime into a <see cref="PublishedGame"/>, which needs it to be in no namespace.</summary>
internal static class StartupHook
{
    public static void Initialize() => new Thread(Serve) { IsBackground = true }.Start();

    private static void Serve()
    {
        using var pipe = new NamedPipeClientStream(Environment.GetEnvironmentVariable(PublishedGame.PipeVariable)!);
        pipe.Connect();
        var (questions, answers) = (new BinaryReader(pipe), new BinaryWriter(pipe));
        while (true)
        {
            var (target, answer) = (questions.ReadString(), new TaskCompletionSource<string>());
            GameLoop.Post(() => answer.SetResult(Answer(target)));
            answers.Write(answer.Task.Result);
        }
    }

    private static string Answer(string target) =>
        target == "" ? ScreenReader.Dump()
        : ScreenReader.TapPoint(target, 0) is { } point ? $"{(int)point.X} {Screen.Height - (int)point.Y}"
        : "";
}
