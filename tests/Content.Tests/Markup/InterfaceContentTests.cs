/*
 * Runs the art, template and text steps over a few small files and checks what they package and
 * how they complain. Compile writes the files under content and returns the errors of all three
 * steps, so a case may mix folders freely. Package then opens a result from the packaged folder,
 * which holds something only after Compile has run.
 */
namespace Fernreach.Content.Tests.Markup;

public sealed class InterfaceContentTests : CompilerTest
{
    [Fact]
    public void Sheets_of_several_folders_feed_one_atlas_and_may_use_shared_drawings()
    {
        // The first sheet only lends its drawing "dot" to the second. There, "each" and "as"
        // repeat one symbol with n and c filled in, giving a red n1 and a blue n2. The third has
        // no symbols and becomes one picture named after its file.
        Assert.Empty(
            Compile(
                (
                    "art/kit/a.svg",
                    """<svg><symbol id="dot" viewBox="0 0 2 2"><rect width="2" height="2" fill="currentColor"/></symbol></svg>"""
                ),
                (
                    "art/one/b.svg",
                    """<svg atlas="Icons"><symbol id="n{n}" each="1 #f00, 2 #00f" as="n c" viewBox="0 0 8 8" slice="2"><use href="#dot" width="8" height="8" color="{c}"/></symbol></svg>"""
                ),
                (
                    "art/two/c.svg",
                    """<svg atlas="Icons" viewBox="0 0 4 6" bleed="1"><rect width="4" height="6"/></svg>"""
                )
            )
        );

        var atlas = Package(AtlasFile.PackageOf("Icons")).LoadMain<Atlas>()!;
        var blue = atlas.Find("n2")!;
        // A pixel takes four bytes, so the index of the pixel at the centre is multiplied by 4.
        int middle = 4 * ((int)blue.Pixels.Center.Y * blue.Texture.Width + (int)blue.Pixels.Center.X);
        Assert.Equal([0, 0, 255, 255], blue.Texture.Pixels[middle..(middle + 4)]);
        Assert.Equal((new Vector2(8, 8), new Edges(2)), (blue.NativeSize, blue.Border));
        // The size is that of the viewBox; the bleed of 1 does not add to it.
        Assert.Equal(new(4, 6), atlas.Find("c")!.NativeSize);
    }

    [Fact]
    public void Templates_ship_under_their_paths_and_keep_their_source_lines()
    {
        Assert.Empty(
            Compile(("templates/shop/all.xml", "<Templates>\n<Node path=\"Mall/Buy, Other\" />\n</Templates>"))
        );

        // One node with two paths ships as two packages. Package names are in lower case, while
        // the template inside is asked for by its path as written.
        var template = Package(ContentBuild.ListedFolder + "mall/buy").Load<Template>("Mall/Buy")!;
        Assert.Equal(new("content/templates/shop/all.xml", 2), template.Markup.Source);
        Assert.NotNull(Package(ContentBuild.ListedFolder + "other").Load<Template>("Other"));
    }

    [Theory]
    [InlineData("text/a/x.txt", "HELLO = Hello", "text/b/x.txt", "HELLO = Hello\nHELLO = Hi")]
    [InlineData("text/a/x.txt", "", "text/b/x.txt", "// Fine.\nno key")]
    [InlineData("templates/a/Same.xml", "<Node/>", "templates/b/same.xml", "\n<Node/>")]
    [InlineData("templates/a/x.xml", "<Node/>", "templates/b/y.xml", "<Node>\n</Row>")]
    [InlineData(
        "art/a/x.svg",
        "<svg viewBox='0 0 1 1'/>",
        "art/b/y.svg",
        "<svg>\n<symbol id='x' viewBox='0 0 1 1'/></svg>"
    )]
    [InlineData(
        "art/a/x.svg",
        "<svg viewBox='0 0 1 1'/>",
        "art/b/y.svg",
        "<svg>\n<symbol id='y' viewBox='0 0 1 1'><use href='#z'/></symbol></svg>"
    )]
    public void A_clash_or_mistake_names_its_line(string sound, string soundText, string faulty, string faultyText) =>
        Assert.StartsWith($"content/{faulty}(2)", Assert.Single(Compile((sound, soundText), (faulty, faultyText))));

    private AssetPackage Package(string name) => AssetPackage.Open(Packaged + name)!;

    private List<string> Compile(params (string Path, string Text)[] files)
    {
        foreach (var (path, text) in files)
            Write($"content/{path}", text);
        return Run(new ArtStep(), new TemplateStep(), new TextStep());
    }
}
