/*
 * Keeps string pairs in memory and mirrors them as one JSON file in the data folder. Reads and
 * changes go through Values, which loads the file on first use and again when App.DataFolder
 * differs from the folder last loaded. Changes only raise a flag; Save, hooked to the end of the
 * frame, writes the whole set if it is up.
 */
using System.Globalization;
using System.Text.Json;

namespace Fernreach.Engine.Devices;

/// <summary>Small values kept between runs, in the data folder. Changes are written when the frame ends.</summary>
public static class Preferences
{
    public const string FileName = "preferences.json";

    private static Dictionary<string, string> _values = [];
    private static string? _folder;
    private static bool _changed;

    static Preferences()
    {
        GameLoop.Add(FramePhase.EndOfFrame, Save);
        // Forgetting the folder makes the next access read the file again; lowering the flag drops
        // changes not yet saved.
        GameLoop.Resetting += () => (_folder, _changed) = (null, false);
    }

    private static Dictionary<string, string> Values
    {
        get
        {
            if (_folder == App.DataFolder)
                return _values;
            // Must run before _folder changes, so that pending changes go to the folder they were
            // made in.
            Save();
            _folder = App.DataFolder;
            return _values = Read(Path.Combine(_folder, FileName));
        }
    }

    public static bool Has(string key) => Values.ContainsKey(key);

    public static string GetString(string key, string fallback = "") => Values.GetValueOrDefault(key) ?? fallback;

    /// <summary>
    /// Text that is not a whole number in range, such as 12.5, gives the fallback.
    /// </summary>
    public static int GetInt(string key, int fallback = 0) =>
        int.TryParse(GetString(key), CultureInfo.InvariantCulture, out int value) ? value : fallback;

    public static float GetFloat(string key, float fallback = 0f) =>
        float.TryParse(GetString(key), CultureInfo.InvariantCulture, out float value) ? value : fallback;

    public static void SetString(string key, string value)
    {
        // An equal value leaves the flag down, so setting the same thing every frame causes no
        // write.
        if (Values.GetValueOrDefault(key) == value)
            return;
        Values[key] = value;
        _changed = true;
    }

    public static void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public static void SetFloat(string key, float value) =>
        SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Delete(string key)
    {
        if (Values.Remove(key))
            _changed = true;
    }

    public static void DeleteAll()
    {
        Values.Clear();
        _changed = true;
    }

    /// <summary>Writes now.</summary>
    public static void Save()
    {
        if (!_changed || _folder is null)
            return;
        // Lowered before the write, so a folder that refuses it is logged once and not every
        // frame. The next change raises it again, and the whole set is written then.
        _changed = false;
        try
        {
            Directory.CreateDirectory(_folder);
            WholeFile.Write(Path.Combine(_folder, FileName), JsonSerializer.SerializeToUtf8Bytes(_values));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The preferences could not be saved: {exception.Message}");
        }
    }

    private static Dictionary<string, string> Read(string path)
    {
        try
        {
            // A missing file gives an empty set without a warning, as does one that holds only a
            // JSON null.
            return File.Exists(path)
                ? JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(path)) ?? []
                : [];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"{path} cannot be read, so the defaults are used: {exception.Message}");
            return [];
        }
    }
}
