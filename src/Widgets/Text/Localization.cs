using System.Text;

namespace Fernreach.Widgets.Text;

/// <summary>The table from text keys to display texts that every label and all game code read.</summary>
public static class Localization
{
    private const string LanguagePreference = "Language";

    private static Dictionary<string, string> _texts = [];

    /// <summary>Gives the text file of a language, or null when there is none.</summary>
    public static Func<string, byte[]?>? Loader { get; set; }

    public static string Language { get; private set; } = "";

    /// <summary>Counts the replacements of the table, by which labels notice them.</summary>
    public static int Version { get; private set; }

    /// <summary>Loads a language through <see cref="Loader"/>; without a file for it the table stays.</summary>
    public static void Select(string language)
    {
        if (Loader?.Invoke(language) is { } file)
            Install(language, Parse(file));
    }

    /// <summary>Replaces the whole table and makes every label that shows a key fetch its text again.</summary>
    public static void Install(string language, Dictionary<string, string> table)
    {
        (Language, _texts) = (language, table);
        Preferences.SetString(LanguagePreference, language);
        Version++;
    }

    public static bool Has(string key) => _texts.ContainsKey(key);

    /// <summary>The text of a key; a key that the table lacks shows as itself.</summary>
    public static string Get(string? key)
    {
        if (string.IsNullOrEmpty(key))
            return "";
        if (_texts.TryGetValue(key, out var text))
            return text;
        // Until a table is installed, as at the very start, no key can be expected in it.
        if (_texts.Count > 0)
            Log.Missing("text", key);
        return key;
    }

    /// <summary>For texts that may be a key or already readable: an unknown one is no fault.</summary>
    public static string Translate(string? text) => text is null ? "" : _texts.GetValueOrDefault(text, text);

    /// <summary>The text of a key with its numbered places filled in.</summary>
    public static string Format(string key, params ReadOnlySpan<object?> values) =>
        string.Format(System.Globalization.CultureInfo.InvariantCulture, Get(key), values);

    /// <summary>Reads UTF-8 lines of the form <c>key = value</c>; a later line replaces an earlier one.</summary>
    public static Dictionary<string, string> Parse(ReadOnlySpan<byte> file)
    {
        var table = new Dictionary<string, string>();
        foreach (var raw in Encoding.UTF8.GetString(file).TrimStart('\uFEFF').Split('\r', '\n'))
        {
            var line = raw.AsSpan(Math.Max(0, raw.AsSpan().IndexOfAnyExceptInRange('\0', '\x1F')));
            var split = line.IndexOf('=');
            if (line.StartsWith("//") || split <= 0 || split == line.Length - 1)
                continue;
            table[line[..split].Trim().ToString()] = line[(split + 1)..].Trim().ToString().Replace("\\n", "\n");
        }
        return table;
    }
}
