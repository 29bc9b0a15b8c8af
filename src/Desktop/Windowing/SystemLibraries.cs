using System.Runtime.InteropServices;

namespace Fernreach.Desktop.Windowing;

/// <summary>
/// The libraries that the game takes from a Linux system. Without them it would end with a riddle, or at once and without
/// a word in the log, so they are asked for before anything else begins.
/// </summary>
internal static class SystemLibraries
{
    /// <summary>All drawing of text leans on it.</summary>
    private const string FontConfiguration = "libfontconfig.so.1";

    /// <summary>The runtime does its hashing and encryption with one of these.</summary>
    private static readonly string[] _ssl = ["libssl.so.3", "libssl.so.1.1"];

    public static void Require()
    {
        if (!OperatingSystem.IsLinux())
            return;
        if (!NativeLibrary.TryLoad(FontConfiguration, out _))
            throw new DisplayException("The library that finds the system's fonts is missing: install libfontconfig1.");
        if (!_ssl.Any(name => NativeLibrary.TryLoad(name, out _)))
            throw new DisplayException("The library that encrypts is missing: install libssl3.");
    }
}
