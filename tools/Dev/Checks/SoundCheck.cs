/*
 * Gathers the names of interface clips and music tracks, then opens the package of each and
 * reports those that yield no sound clip.
 */
namespace Fernreach.Dev.Checks;

/// <summary>Every sound of the interface has its clip, as has every fixed track and area track of both music sets.</summary>
public sealed class SoundCheck : IContentCheck
{
    public void Run(CheckReport report)
    {
        var areas = GameTables.Load(Installation.PackagedFolder).Scene.m_RBAreaInfoList;
        // Except works on sets, so besides the empty names of areas it drops repeats, and a track
        // that several areas share is looked up once.
        var tracks = Enum.GetValues<BgMusicType>()
            .SelectMany(type =>
                new[] { SoundNames.Track(type, isNewSet: true), SoundNames.Track(type, isNewSet: false) }
            )
            .Concat(areas.SelectMany(area => new[] { area.m_bgmRes, area.m_newBgmRes }))
            .Except([""])
            .Select(SoundNames.PackagedTrack);
        // Sound types for which there is no clip name give null, which OfType leaves out.
        var clips = Enum.GetValues<UISoundEffectType>().Select(SoundNames.Clip).OfType<string>();
        foreach (var name in clips.Concat(tracks))
        {
            // A package that does not open and one without a main clip are reported alike.
            var package = Installation.PackagedFolder + JxSoundMgr.PackageOf(JxSoundMgr.UiSoundFolder + name);
            if (AssetPackage.Open(package)?.LoadMain<SoundClip>() is null)
                report.Faults.Add($"content/sound: there is no sound '{name}'");
        }
    }
}
