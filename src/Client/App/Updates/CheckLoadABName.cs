namespace Fernreach.Client.App.Updates;

/// <summary>
/// A development aid. It notes which asset packages are loaded, from run to run, and on quitting copies the maps,
/// characters and shared packages among them to a folder of needed packages.
/// </summary>
public sealed class CheckLoadABName : Component
{
    private static readonly string[] CopiedFolders =
    [
        "/AssetBundles/Maps/",
        "/AssetBundles/Characters/",
        "/AssetBundles/AllABS/",
    ];
    private static CheckLoadABName? m_Instance;

    private readonly SortedSet<string> m_ContentList = new(StringComparer.Ordinal);

    private static string m_LogPath => JxAppManager.GetDataPath() + "/加载的AB包路径.txt";

    [Unused]
    public static CheckLoadABName? GetInstance() => m_Instance;

    [Unused]
    public void F_SetLog(string content) => m_ContentList.Add(content);

    protected override void OnCreate()
    {
        m_Instance = this;
        Object.KeepAcrossScenes();
        if (File.Exists(m_LogPath))
            m_ContentList.UnionWith(File.ReadAllLines(m_LogPath));
    }

    protected override void OnAppQuit()
    {
        File.WriteAllText(m_LogPath, string.Concat(m_ContentList.Select(path => path + "\n")));
        foreach (var path in m_ContentList.Where(path => CopiedFolders.Any(path.Contains) && File.Exists(path)))
        {
            var copy = path.Replace("/Assets/AssetBundles/", "/Assets/AssetBundles_Need/");
            if (copy == path)
                continue;
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(path, copy, overwrite: true);
        }
    }
}
