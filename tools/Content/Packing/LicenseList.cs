using System.Xml.Linq;

namespace Fernreach.Content.Packing;

/// <summary>The licences of everything by others that an archive of the game contains, in one text.</summary>
public static class LicenseList
{
    /// <param name="parts">A file or folder of each package that is shipped. More of one package do no harm.</param>
    /// <param name="texts">
    /// A folder with the text of each licence that packages only name, such as <c>MIT.txt</c>, and with the notices for what is compiled into a
    /// package's libraries, under the package's id.
    /// </param>
    public static string Write(IEnumerable<string> parts, string texts)
    {
        // Packages of one family share their texts, which are long.
        var notices = parts
            .Where(part => part.Length > 0)
            .Select(PackageAround)
            .Distinct()
            .SelectMany(package => NoticesIn(package, texts))
            .GroupBy(notice => notice.Text, notice => notice.Package)
            .Select(same =>
                (Packages: string.Join('\n', same.Distinct().Order(StringComparer.OrdinalIgnoreCase)), same.Key)
            )
            .OrderBy(notice => notice.Packages, StringComparer.OrdinalIgnoreCase);
        var line = new string('=', 80);
        return string.Join('\n', notices.Select(notice => $"{line}\n{notice.Packages}\n{line}\n\n{notice.Key}\n"));
    }

    /// <summary>The nearest folder with a package's description.</summary>
    private static string PackageAround(string part)
    {
        for (var folder = Path.GetFullPath(part); folder != null; folder = Path.GetDirectoryName(folder))
            if (Directory.Exists(folder) && Directory.GetFiles(folder, "*.nuspec") is [var description])
                return description;
        throw new InvalidDataException($"{part} belongs to no package, so its licence is not known.");
    }

    private static IEnumerable<(string Package, string Text)> NoticesIn(string description, string texts)
    {
        var about = XDocument.Load(description).Root!.Elements().First();
        string Value(string name) =>
            about.Elements().FirstOrDefault(value => value.Name.LocalName == name)?.Value ?? "";
        var package = $"{Value("id")} {Value("version")}";
        string[] own =
        [
            .. Directory
                .GetFiles(Path.GetDirectoryName(description)!)
                .Where(file =>
                    Path.GetFileName(file).ToUpperInvariant() is var name
                    && (name.StartsWith("LICENSE") || name.StartsWith("THIRD-PARTY"))
                )
                .Order(StringComparer.OrdinalIgnoreCase),
        ];
        foreach (var file in own)
            yield return (package, Clean(File.ReadAllText(file)));
        var compiledIn = Path.Combine(texts, $"{Value("id")}.txt");
        if (File.Exists(compiledIn))
            yield return (package, Clean(File.ReadAllText(compiledIn)));
        if (own.Length > 0)
            yield break;

        var named = Path.Combine(texts, $"{Value("license")}.txt");
        if (!File.Exists(named))
            throw new InvalidDataException(
                $"{package} is under \"{Value("license")}\", whose text is missing: {named}."
            );
        var owner = Value("copyright") is { Length: > 0 } copyright ? copyright : $"Copyright (c) {Value("authors")}";
        yield return (package, $"{owner}\n\n{Clean(File.ReadAllText(named))}");
    }

    private static string Clean(string text) => text.ReplaceLineEndings("\n").Trim('\uFEFF', '\n', ' ');
}
