/*
 * Keeps a step's fingerprint and outputs as JSON between runs: Write stores the record, and Read
 * returns it, or null while the path has no file.
 */
using System.Text.Json;

namespace Fernreach.Content.Pipeline;

/// <summary>What a step last produced, and from which inputs.</summary>
internal sealed record StepRecord(
    string Fingerprint,
    List<string> Files,
    Dictionary<string, string[]> Listed,
    List<string> Unpacked
)
{
    public static StepRecord? Read(string path) =>
        File.Exists(path) ? JsonSerializer.Deserialize<StepRecord>(File.ReadAllBytes(path)) : null;

    public void Write(string path) => OutputFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(this));
}
