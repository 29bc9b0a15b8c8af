namespace Fernreach.Client.Data.Files;

/// <summary>The one way to the local data files.</summary>
public static class JxFileUtils
{
    /// <summary>The downloaded copy of a file or, if asked for and there is none, the packaged one.</summary>
    public static string GetFilePath(string fileName, bool checkInnerPath)
    {
        var downloaded = JxAppManager.GetDataPath() + fileName;
        return !checkInnerPath || File.Exists(downloaded)
            ? downloaded
            : $"{JxAppManager.GetInnerDataPath()}!assets{fileName}";
    }

    public static string ReadXmlFile(string fileName) => Pending.Feature("");

    public static Texture? CreateTextureFromFile(string fileName, bool isMultyLang) => Pending.Feature<Texture?>(null);

    public static Texture? CreateInnerTextureFromFile(string fileName, bool isOuterFirst) =>
        Pending.Feature<Texture?>(null);
}
