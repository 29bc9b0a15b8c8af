using System.Runtime.InteropServices;
using System.Runtime.Loader;

namespace Fernreach.Desktop.Launching;

/// <summary>
/// A published game keeps its native libraries with its content, so that whoever unpacks it finds a single program.
/// The runtime looks only beside that one.
/// </summary>
internal static class PackedLibraries
{
    public static void Offer() => AssemblyLoadContext.Default.ResolvingUnmanagedDll += (_, name) => Load(name);

    private static nint Load(string name) =>
        Directory.Exists(Installation.Root)
        && Directory.EnumerateFiles(Installation.Root, $"*{name}.*").FirstOrDefault() is { } file
            ? NativeLibrary.Load(file)
            : 0;
}
