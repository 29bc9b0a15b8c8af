/*
 * Tests the build itself with NoteStep, a minimal step that turns each note into a package or
 * fails on an empty one. Source writes a note, Compile runs the same step object again and returns
 * the errors, and Output gives the path of a package. Several calls of Compile within a test stand
 * for successive builds, and the step's count of runs tells whether a build had work to do.
 */
using System.Text;

namespace Fernreach.Content.Tests.Pipeline;

public sealed class ContentCompilerTests : CompilerTest
{
    private readonly NoteStep _step = new();

    [Fact]
    public void Only_changed_inputs_are_compiled_again_and_stale_output_is_removed()
    {
        Source("a", "first");
        Source("b", "second");
        Compile();
        Compile();
        Assert.Equal(1, _step.Runs);

        Source("a", "changed");
        File.Delete($"{Root}/content/notes/b.txt");
        Compile();
        // The note is called "a" and asked for as "A": names are found whatever their case.
        Assert.Equal("changed", AssetPackage.Open(Output("A"))!.Load<string>("A"));
        // Open gives null for a package that does not exist, so this shows that the output of the
        // deleted note is gone.
        Assert.Null(AssetPackage.Open(Output("b")));
        Assert.Equal(
            ["shared"],
            AssetPackage.Open(Output("AllABS"))!.LoadMain<PackageManifest>()!.GetAllDependencies("A")
        );
    }

    [Fact]
    public void Every_mistake_names_its_file_and_line_until_it_is_mended()
    {
        Source("a", "");
        Source("b", "");
        // The errors of this first build are passed over. The second must report them again though
        // no file has changed, so a failed build may not count as up to date.
        Compile();
        Assert.Equal(
            ["content/notes/a.txt(1): error CONTENT: empty", "content/notes/b.txt(1): error CONTENT: empty"],
            Compile()
        );
    }

    [Fact]
    public void A_cut_or_altered_package_is_refused_by_name()
    {
        Source("a", "first");
        Compile();
        var whole = File.ReadAllBytes(Output("a"));
        // Empty, cut short, one byte short, and of full length with another last byte; a check of
        // the length alone would miss the last.
        foreach (var damaged in new byte[][] { [], whole[..10], whole[..^1], [.. whole[..^1], 0] })
        {
            File.WriteAllBytes(Output("a"), damaged);
            Assert.Contains("is damaged", Assert.Throws<AssetException>(() => AssetPackage.Open(Output("a"))).Message);
        }
    }

    private void Source(string name, string text) => Write($"content/notes/{name}.txt", text);

    private string Output(string package) => Packaged + ContentBuild.ListedFolder + package;

    private List<string> Compile() => Run(_step);

    private sealed class NoteStep : IContentStep
    {
        public int Runs { get; private set; }
        public IEnumerable<string> Inputs => ["content/notes"];

        public void Build(ContentBuild build)
        {
            Runs++;
            build.ForEach(build.Files("content/notes"), file =>
            {
                // The error is thrown inside ForEach, which still goes on to the next file, so two
                // empty notes give two errors.
                var text = file.ReadText() is { Length: > 0 } read ? read : throw file.Error(1, "empty");
                build.WriteListedPackage(
                    file.Name,
                    [new(file.Name, AssetKinds.Text, Encoding.UTF8.GetBytes(text))],
                    "Shared"
                );
            });
        }
    }
}
