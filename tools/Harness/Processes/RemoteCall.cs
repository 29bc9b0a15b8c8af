using System.Reflection;
using System.Text.Json;

namespace Fernreach.Harness.Processes;

/// <summary>
/// Carries a static method, or a lambda with the texts and numbers that it captures, into another process. It goes by
/// name, because the other process may run another build of the game.
/// </summary>
internal static class RemoteCall
{
    private const BindingFlags AnyMethod =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance;

    private static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    public static T Ask<T>(Stream pipe, Func<T> code)
    {
        // First, as it fails for what cannot be carried, and half a question would spoil all later ones.
        var captured = JsonSerializer.Serialize(code.Target, WithFields);
        var question = new BinaryWriter(pipe);
        question.Write(code.Method.DeclaringType!.AssemblyQualifiedName!);
        question.Write(code.Method.Name);
        question.Write(captured);
        var answer = new BinaryReader(pipe);
        return answer.ReadBoolean()
            ? JsonSerializer.Deserialize<T>(answer.ReadString(), WithFields)!
            : throw new JourneyException($"Looking into the game failed: {answer.ReadString()}");
    }

    /// <summary>Waits for one question, and answers it between two frames.</summary>
    public static void Answer(Stream pipe)
    {
        var question = new BinaryReader(pipe);
        var type = Type.GetType(question.ReadString(), throwOnError: true)!;
        var method = type.GetMethod(question.ReadString(), AnyMethod, [])!;
        var captured = question.ReadString();
        var target = method.IsStatic ? null : JsonSerializer.Deserialize(captured, type, WithFields);

        var work = new Task<string>(() => JsonSerializer.Serialize(method.Invoke(target, null), WithFields));
        GameLoop.Post(work.RunSynchronously);
        ((IAsyncResult)work).AsyncWaitHandle.WaitOne();
        var answer = new BinaryWriter(pipe);
        answer.Write(work.IsCompletedSuccessfully);
        answer.Write(work.IsCompletedSuccessfully ? work.Result : $"{work.Exception!.GetBaseException()}");
    }
}
