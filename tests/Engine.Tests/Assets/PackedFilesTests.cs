/*
 * Packs a folder into one file with PackedFiles.Write and checks that reads through ShippedFile
 * and AssetPackage give the same bytes as before. Each test works in a temporary folder of its
 * own. The first test also points the static Installation.Root at that folder, and Dispose puts
 * the earlier value back.
 */
namespace Fernreach.Engine.Tests.Assets;

public sealed class PackedFilesTests : EngineTest
{
    private readonly string _earlierRoot = Installation.Root;
    private readonly string _root = Directory.CreateTempSubdirectory("fernreach-packed").FullName;

    public override void Dispose()
    {
        Installation.Root = _earlierRoot;
        Directory.Delete(_root, recursive: true);
        base.Dispose();
    }

    [Fact]
    public void A_packed_installation_reads_as_its_folders_did_and_other_files_are_read_from_theirs()
    {
        var package = PackageFormat.Write(new AssetData("Sparkle", "unknown", [1, 2, 3]));
        // Two names share the same contents and one file is empty, so equal bytes and a length of
        // zero must both survive packing.
        var files = new Dictionary<string, byte[]>
        {
            ["/Xml/RC2/items.pb"] = [7, 8],
            ["/Xml/RC3/items.pb"] = [7, 8],
            ["/Xml/RC2/empty.pb"] = [],
            ["/Effects/sparkle.ab"] = package,
        };
        foreach (var (name, bytes) in files)
        {
            var path = _root + "/game!assets" + name;
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, bytes);
        }
        PackedFiles.Write(_root + "/files", _root + "/game!assets");
        // With the folder gone, the bytes read below can only come from the pack.
        Directory.Delete(_root + "/game!assets", recursive: true);
        File.WriteAllBytes(_root + "/loose", [9]);

        Installation.Root = _root;
        foreach (var (name, bytes) in files)
            Assert.Equal(bytes, ShippedFile.ReadAllBytes(Installation.PackagedFolder + name));
        Assert.Equal([9], ShippedFile.ReadAllBytes(_root + "/loose"));
        // The doubled slash and the different letter case must still lead to /Effects/sparkle.ab.
        Assert.NotNull(AssetPackage.Open(Installation.PackagedFolder + "//effects/Sparkle.ab"));
        Assert.Null(AssetPackage.Open(Installation.PackagedFolder + "/Effects/none.ab"));
        Assert.False(ShippedFile.Exists(Installation.PackagedFolder + "/Xml/none.pb"));
    }

    [Fact]
    public void A_pack_that_was_not_copied_to_its_end_is_refused()
    {
        Directory.CreateDirectory(_root + "/folder");
        File.WriteAllBytes(_root + "/folder/one", new byte[100]);
        PackedFiles.Write(_root + "/files", _root + "/folder");
        // Keeps the first 50 bytes, fewer than the packed file's own 100. The constructor must
        // notice this, before a file is asked for.
        File.WriteAllBytes(_root + "/files", File.ReadAllBytes(_root + "/files")[..50]);
        Assert.Throws<InvalidDataException>(() => new PackedFiles(_root + "/files"));
    }
}
