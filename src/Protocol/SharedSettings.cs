using System.Text.Json;

namespace Fernreach.Protocol;

/// <summary>
/// Values on which the client, the servers and the content compiler must agree. They are read from a file beside the
/// program, or in its content folder, so that the game can be pointed at other servers or other data without a rebuild.
/// </summary>
public static class SharedSettings
{
    private const string FileName = "shared-settings.json";

    private static readonly Dictionary<string, string> Values = JsonSerializer.Deserialize<Dictionary<string, string>>(
        File.ReadAllBytes(Locate())
    ) ?? [];

    /// <summary>Six lower-case letters: mixed into the key of a session, and itself the key of the fight link.</summary>
    public static string ScrambleMask => Get(nameof(ScrambleMask));

    /// <summary>Thirteen characters that end the text hashed into <see cref="RegisterDeviceWCS.md5"/>.</summary>
    public static string RegistrationSalt => Get(nameof(RegistrationSalt));

    public static string Get(string name) =>
        Values.GetValueOrDefault(name) is { Length: > 0 } value
            ? value
            : throw new InvalidDataException($"{FileName} gives no value for {name}.");

    private static string Locate()
    {
        var beside = Path.Combine(AppContext.BaseDirectory, FileName);
        return File.Exists(beside) ? beside : Path.Combine(AppContext.BaseDirectory, "content", FileName);
    }
}
