namespace Fernreach.Content.Sounds;

/// <summary>Synthesises every sound. Interface sounds and music get a package each; battle sounds and cries share one.</summary>
public sealed class SoundStep : IContentStep
{
    private const string Folder = "content/sound";
    private const string StandAloneGroup = "ui";

    /// <summary>The game plays these only from the data folder, and another track in their place otherwise.</summary>
    private static readonly string[] UnpackedTracks =
    [
        "field_victory",
        "RB_Music_Wild_01",
        "RB_Music_Wild_02",
        "RB_Music_Dojo",
    ];

    public IEnumerable<string> Inputs => [Folder, "src/Engine/Audio/SoundClip.cs"];

    public void Build(ContentBuild build)
    {
        var scores = build.Files(Folder, "*.sound").SelectMany(ScoreReader.Read).ToList();
        var clips = scores.AsParallel().AsOrdered().SelectMany(Render).ToLookup(clip => clip.Group, clip => clip.Asset);
        foreach (var asset in clips[StandAloneGroup])
            build.WriteFile(
                $"/AssetBundles/Sounds/SoundEffect/UI/{asset.Name}.assetbundle",
                PackageFormat.Write(asset),
                unpack: UnpackedTracks.Contains(asset.Name)
            );
        foreach (var group in clips.Where(group => group.Key != StandAloneGroup))
            build.WriteListedPackage(group.Key, [.. group]);
    }

    private static IEnumerable<(string Group, AssetData Asset)> Render(Score score)
    {
        var samples = Synthesiser.Render(score);
        return score.Names.Select(name =>
            (score.Group, new SoundClip(name, Synthesiser.SampleRate, samples).ToAsset())
        );
    }
}
