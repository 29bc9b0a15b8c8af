namespace Fernreach.Content.Fonts;

/// <summary>Ships the weights of the game's typeface, so that text looks and measures the same on every system.</summary>
public sealed class FontStep : IContentStep
{
    public IEnumerable<string> Inputs => ["tools/Content/Content.csproj", "src/Widgets/Text/Font.cs"];

    public void Build(ContentBuild build)
    {
        foreach (var weight in Font.ShippedWeights)
            build.WriteBuiltIn(new(Font.AssetOf(weight), AssetKinds.Bytes, Typeface.Read(weight)));
    }
}
