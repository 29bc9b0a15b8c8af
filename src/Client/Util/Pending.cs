using System.Runtime.CompilerServices;

namespace Fernreach.Client.Util;

/// <summary>
/// Marks an operation that is declared but not yet built. Each is logged the first time it is reached; after that the
/// mark costs next to nothing, since some are reached in every frame.
/// </summary>
public static class Pending
{
    private static readonly HashSet<(string File, string Member)> Reached = [];

    public static void Feature([CallerFilePath] string file = "", [CallerMemberName] string member = "")
    {
        if (Reached.Add((file, member)))
            Log.Info($"Not built yet: {Path.GetFileName(file).Split('.')[0]}.{member}");
    }

    // A neutral value that is a text must not be taken for the file.
    [OverloadResolutionPriority(1)]
    public static T Feature<T>(T neutralValue, [CallerFilePath] string file = "", [CallerMemberName] string member = "")
    {
        Feature(file: file, member: member);
        return neutralValue;
    }
}
