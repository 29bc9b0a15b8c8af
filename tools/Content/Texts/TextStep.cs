/*
 * Gathers texts from BreedingIds and the text files into one dictionary, then writes the same
 * bytes both as a shipped file and as a built-in asset. The .rc2 and name list files are copied
 * unchanged. Keys are kept in ordinal order, so the table does not depend on the order in which
 * files are read.
 */
using System.Text;

namespace Fernreach.Content.Texts;

/// <summary>Merges the features' text files into the localisation table, and ships the long plain texts beside it.</summary>
public sealed class TextStep : IContentStep
{
    private const string Folder = "content/text";
    private const string BreedingSource = "src/Tables/Creatures/BreedingIds.cs";
    private const string DataFolder = "/Xml/RC2/";

    public IEnumerable<string> Inputs => [Folder, BreedingSource];

    public void Build(ContentBuild build)
    {
        var texts = new SortedDictionary<string, (string Text, string Place)>(StringComparer.Ordinal);
        // These go in first, so a text file that gives one of these keys a different text is the
        // one reported.
        foreach (var (key, text) in BreedingIds.Texts)
            texts[key] = (text, BreedingSource);
        foreach (var file in build.Files(Folder, "*.txt"))
        foreach (var (index, line) in file.ReadLines().Index())
        {
            if (string.IsNullOrWhiteSpace(line) || line.TrimStart().StartsWith("//"))
                continue;
            // Only the first "=" separates: "A = b = c" gives the key A and the text "b = c". An
            // empty key or text is an error.
            if (line.Split('=', 2, StringSplitOptions.TrimEntries) is not [{ Length: > 0 } key, { Length: > 0 } text])
                build.Report(file.Error(index + 1, "a line is KEY = text, or a // comment"));
            else if (!texts.TryAdd(key, (text, $"{file.RelativePath}:{index + 1}")) && texts[key].Text != text)
                build.Report(file.Error(index + 1, $"{key} already reads \"{texts[key].Text}\" at {texts[key].Place}"));
        }

        byte[] table = Encoding.UTF8.GetBytes(
            string.Concat(texts.Select(entry => $"{entry.Key} = {entry.Value.Text}\n"))
        );
        build.WriteFile($"{DataFolder}{WidgetAssets.DefaultLanguage}.rc2", table);
        build.WriteBuiltIn(new(WidgetAssets.BuiltInTexts, AssetKinds.Bytes, table));
        foreach (var file in build.Files(Folder, "*.rc2"))
            build.WriteFile($"{DataFolder}{file.Name}.rc2", File.ReadAllBytes(file.FullPath));
        foreach (var file in build.Files(Folder, "random_name*.csv"))
            build.WriteFile($"/Xml/RandomName/{file.Name}.csv", File.ReadAllBytes(file.FullPath));
    }
}
