/*
 * Checks the list of licences against made-up packages in a temporary folder. That folder serves
 * both as the store of licence texts and as the place of the packages, which Package lays out with
 * a nuspec file and any texts of their own. The test framework makes a new instance per test, so
 * each gets a fresh folder, and Dispose deletes it.
 */
namespace Fernreach.Content.Tests.Pipeline;

public sealed class LicenseListTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("fernreach-licenses").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Each_shipped_package_is_named_with_its_own_text_or_with_that_of_the_licence_it_names()
    {
        // Named after a licence, this text serves packages that bring none; the next, named after
        // a package, is added to that package's entry.
        File.WriteAllText(Path.Combine(_folder, "Zlib.txt"), "As it is.");
        File.WriteAllText(Path.Combine(_folder, "Sounds.txt"), "It contains a drum.");
        string[] parts = [Package("Drawing", "MIT", "LICENSE.txt"), Package("Sounds", "Zlib")];

        var list = LicenseList.Write(parts, _folder);
        Assert.Contains("Drawing 1.0", list);
        Assert.Contains("The text of LICENSE.txt", list);
        // The authors are written as "&amp;" in the nuspec and must come out as a plain "&".
        Assert.Contains("Copyright (c) Sounds & Sons\n\nAs it is.", list);
        Assert.Contains("It contains a drum.", list);
        // This package has no text of its own, and the folder has none called Other, so the list
        // cannot be completed.
        Assert.Throws<InvalidDataException>(() => LicenseList.Write([Package("Maps", "Other")], _folder));
    }

    /// <returns>A library inside the package.</returns>
    private string Package(string name, string license, params string[] files)
    {
        var folder = Path.Combine(_folder, name);
        Directory.CreateDirectory(Path.Combine(folder, "lib"));
        File.WriteAllText(
            Path.Combine(folder, $"{name}.nuspec"),
            $"<package><metadata><id>{name}</id><version>1.0</version><authors>{name} &amp; Sons</authors>"
                + $"<license type=\"expression\">{license}</license></metadata></package>"
        );
        foreach (var file in files)
            File.WriteAllText(Path.Combine(folder, file), $"The text of {file}");
        // No library is written at this path, so the list has to work from the path alone.
        return Path.Combine(folder, "lib", $"{name}.dll");
    }
}
