using System.Text;

namespace Fernreach.Client.Data.Files;

/// <summary>
/// The way to every local data file. Files go by relative names such as "/Xml/RC2/items.pb"; a downloaded copy in the
/// player's data folder is preferred to the packaged one.
/// </summary>
public static class JxFileUtils
{
    private const string NormalFolder = "RC2";
    private const string ReviewFolder = "RC3";
    private const string FakeModelFolder = "RC4";
    private const string TextureFolder = "/AssetBundles/Textures/";

    // The loading screen asks for its picture at every change of scene.
    private static readonly Dictionary<string, (byte[] File, Texture? Texture)> Decoded = [];

    /// <summary>Says which table could not be read, whatever its reader then makes of that. Any thread may raise it.</summary>
    public static event Action<string>? TableUnreadable;

    private static string PackagedRoot => $"{JxAppManager.GetInnerDataPath()}!assets";

    /// <summary>Never fails: with no copy at all it names the packaged one.</summary>
    /// <param name="checkInnerPath">False always gives the path in the data folder.</param>
    public static string GetFilePath(string fileName, bool checkInnerPath = true)
    {
        // The copy of the normal mode decides on the root, whichever mode is on.
        var downloaded = !checkInnerPath || File.Exists(JxAppManager.GetDataPath() + fileName);
        return (downloaded ? JxAppManager.GetDataPath() : PackagedRoot) + InMode(fileName);
    }

    public static string GetAbFilePath(string subPath, bool checkInnerPath = true) =>
        GetFilePath($"/AssetBundles/{subPath}", checkInnerPath);

    /// <summary>Reads a table into a new root record.</summary>
    /// <exception cref="IOException">The file cannot be read.</exception>
    /// <exception cref="InvalidDataException">It is damaged.</exception>
    public static T ReadPbFile<T>(TableFile<T> file)
        where T : class, new() => ReadPbFile(file.Path, new T());

    /// <summary>For a table that the game can do without: one that cannot be read is logged and counts as empty.</summary>
    public static T ReadPbFileOrEmpty<T>(TableFile<T> file)
        where T : class, new()
    {
        try
        {
            return ReadPbFile(file);
        }
        catch (Exception error) when (IsReadFailure(error))
        {
            Log.Warning($"{file.Path} cannot be read: {error.Message}");
            return new();
        }
    }

    /// <summary>Merges a table into <paramref name="instance"/>, whose lists grow.</summary>
    public static T ReadPbFile<T>(string fileName, T instance)
        where T : class => ReadTable(fileName, bytes => ReadPbFile(bytes, instance));

    /// <summary>Reads a scrambled XML table. One that cannot be read fails as a protocol-buffers table does.</summary>
    public static XmlTree ReadXmlTable(string fileName) =>
        ReadTable(fileName, bytes => new XmlTree(ReadXmlFile(bytes, needDecrypt: true)));

    /// <summary>Unscrambles the bytes in place.</summary>
    public static T ReadPbFile<T>(byte[] bytes, T instance)
        where T : class => DataScrambler.UnpackTable(bytes, instance);

    /// <summary>The bytes of a record, not scrambled.</summary>
    [Unused]
    public static byte[] PBSerialize(object protobuf) => LocalDataProtoSerializer.Write(protobuf);

    public static void DecryptTextData(byte[] data) => DataScrambler.Text.Apply(data);

    public static string ReadXmlFile(string fileName, bool needDecrypt = true) =>
        ReadXmlFile(ShippedFile.ReadAllBytes(GetFilePath(fileName)), needDecrypt);

    public static string ReadXmlFile(byte[] bytes, bool needDecrypt) =>
        needDecrypt ? DataScrambler.UnpackText(bytes) : Encoding.UTF8.GetString(bytes);

    /// <returns>Null on any failure.</returns>
    public static byte[]? ReadFileBytes(string fileName)
    {
        try
        {
            return ShippedFile.ReadAllBytes(GetFilePath(fileName));
        }
        catch (Exception error) when (IsReadFailure(error))
        {
            return null;
        }
    }

    /// <summary>Whether an error says that a file is missing, unreadable or damaged.</summary>
    public static bool IsReadFailure(Exception error) =>
        error is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException;

    public static bool ReadCSVFile(List<string[]> dataList, string fileName)
    {
        try
        {
            return ReadCSV(dataList, ShippedFile.ReadAllBytes(GetFilePath(fileName)));
        }
        catch (Exception error) when (IsReadFailure(error))
        {
            throw new IOException($"{fileName}, {error.Message}", error);
        }
    }

    /// <summary>Appends one row per line. Empty cells and empty rows are dropped; quotes mean nothing.</summary>
    public static bool ReadCSV(List<string[]> dataList, byte[] bytes)
    {
        using var reader = new StreamReader(new MemoryStream(bytes));
        while (reader.ReadLine() is { } line)
        {
            if (line.Split(',', StringSplitOptions.RemoveEmptyEntries) is [_, ..] cells)
                dataList.Add(cells);
        }
        return true;
    }

    /// <summary>Loads a picture, which is stored without its extension; null when there is none.</summary>
    /// <param name="isMultyLang">The picture holds text, and has a copy per language.</param>
    public static Texture? CreateTextureFromFile(string fileName, bool isMultyLang = false)
    {
        var language = isMultyLang ? $"_{JxPlatformDataMgr.SharedInstance.GetLanguageLocale()}" : "";
        return Decode(fileName, ReadFileBytes(TextureFolder + BaseName(fileName) + language));
    }

    /// <summary>Loads a picture from the application package itself.</summary>
    /// <param name="isOuterFirst">Prefers a picture of that name among the data files.</param>
    public static Texture? CreateInnerTextureFromFile(string fileName, bool isOuterFirst = false) =>
        (isOuterFirst ? CreateTextureFromFile(fileName) : null)
        ?? Decode(fileName, JxAndroidSdkMgr.SdkGetInnerAssetFile(BaseName(fileName)));

    /// <summary>Where a downloaded picture is kept.</summary>
    public static string GetTextureFilePath(string fileName) =>
        JxAppManager.GetDataPath() + TextureFolder + BaseName(fileName);

    public static bool IsTextureFileExist(string fileName) => File.Exists(GetTextureFilePath(fileName));

    public static AssetPackage? CreateAssetBundle(string fileName) => JxUtils.LoadAssetBundle(GetFilePath(fileName));

    private static T ReadTable<T>(string fileName, Func<byte[], T> parse)
    {
        var path = GetFilePath(fileName);
        try
        {
            var bytes = ShippedFile.ReadAllBytes(path);
            // A table without rows is an empty file, so the packaged copy tells whether this one has lost its rows.
            if (bytes.Length == 0 && HasBytes(PackagedRoot + InMode(fileName)))
                throw new InvalidDataException("The file is empty.");
            return parse(bytes);
        }
        catch (Exception error) when (error is InvalidDataException or XmlTreeException)
        {
            var damage = new InvalidDataException($"{path} is damaged.", error);
            TableUnreadable?.Invoke(damage.Message);
            throw damage;
        }
        catch (Exception error) when (IsReadFailure(error))
        {
            TableUnreadable?.Invoke(error.Message);
            throw;
        }
    }

    private static bool HasBytes(string path) => ShippedFile.Exists(path) && ShippedFile.ReadAllBytes(path).Length > 0;

    /// <summary>Each mode has tables in a folder of its own.</summary>
    private static string InMode(string fileName) =>
        fileName.Replace(
            NormalFolder,
            JxAppManager.IsApCheck() ? ReviewFolder
                : JxPlatformDataMgr.SharedInstance.IsFakeModel() ? FakeModelFolder
                : NormalFolder
        );

    private static string BaseName(string fileName) => fileName.Split('.')[0];

    private static Texture? Decode(string fileName, byte[]? bytes)
    {
        if (bytes == null)
            return null;
        if (Decoded.TryGetValue(fileName, out var known) && known.File.AsSpan().SequenceEqual(bytes))
            return known.Texture;
        var texture = Picture.Decode(bytes);
        texture?.Name = BaseName(fileName);
        Decoded[fileName] = (bytes, texture);
        return texture;
    }
}
