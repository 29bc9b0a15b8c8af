namespace Fernreach.Client.Tests.Data;

/// <summary>Tests that put data files into the player's folder, where they hide the packaged ones.</summary>
public abstract class DataTest : EngineTest
{
    protected static void Download(string name, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Engine.Devices.App.DataFolder + name)!);
        File.WriteAllBytes(Engine.Devices.App.DataFolder + name, bytes);
    }

    protected static void Download<T>(TableFile<T> file, T root)
        where T : class, new() => Download(file.Path, DataScrambler.PackTable(root));
}
