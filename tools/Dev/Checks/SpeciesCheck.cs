/*
 * Compares the creature tables with the code, the drop lists and the packaged assets. Run first
 * looks for species that are missing or cannot be obtained, then for cries, and last for the
 * clips, portraits and colour variants of each distinct model.
 */
namespace Fernreach.Dev.Checks;

/// <summary>The species that the code names by id exist, and every species' model has what battles ask of it.</summary>
public sealed class SpeciesCheck : IContentCheck
{
    /// <summary>
    /// An id that the code starts to use must be added here by hand, since nothing gathers them.
    /// </summary>
    private static readonly int[] NamedInCode =
    [
        170100002,
        170100006,
        170100013,
        170100057,
        170100058,
        170100131,
        170100150,
    ];

    /// <summary>Among the ways to obtain a species.</summary>
    private const string ByEvolving = "0";

    private static readonly string[] NeededClips = ["idle", "walk", "run", "move", "attack", "hurt", "dead", "speact"];

    private static readonly string[] PortraitAtlases = ["CharacterPortrait_01_Atlas", "CharacterFlashPortraitAtlas_01"];

    public void Run(CheckReport report)
    {
        var tables = GameTables.Load(Installation.PackagedFolder);
        foreach (var id in NamedInCode.Where(id => tables.Species(id) is null))
            report.Faults.Add($"content/tables/creatures: there is no species {id}");
        // The species that some dropped item stands for. Items that are unknown count as 0.
        var given = tables
            .Items.m_dropList.SelectMany(drop => drop.m_dropInfoList)
            .Select(entry => tables.Item(entry.m_itemId)?.m_characterId ?? 0)
            .ToHashSet();
        // A species is reported only if all four tests hold: it is the row its own m_cid points
        // to, has no grass, does not list evolving first, and is given by no drop. Only the first
        // entry of m_activityGetWay counts, so '0,3' passes as evolving and '3,0' does not.
        foreach (
            var row in tables.Pets.m_characterList.Where(row =>
                row.m_cid == row.m_id
                && row.m_belongGrassId == 0
                && row.m_activityGetWay.Split(',')[0] != ByEvolving
                && !given.Contains(row.m_id)
            )
        )
            report.Faults.Add($"content/tables/creatures: nobody can meet, win or grow {row.m_name}");
        // Cries are named by at least three digits, so voice 7 is '007'. If the package does not
        // open, every species is reported.
        var cries = AssetPackage.Open(Installation.PackagedFolder + ResourceMgr.mAssetBundlePath + "shout");
        foreach (
            var row in tables.Pets.m_characterList.Where(row => cries?.Load<SoundClip>($"{row.m_petVoice:d3}") is null)
        )
            report.Faults.Add($"content/sound: {row.m_name} has no cry");
        var portraits = PortraitAtlases.ToDictionary(
            name => name,
            name => AssetPackage.Open(Installation.PackagedFolder + AtlasFile.PackageOf(name))?.LoadMain<Atlas>()
        );
        // Several species may share a model, so each model name is checked once.
        foreach (var name in tables.Pets.m_characterList.Select(row => row.m_modelName).Distinct())
        {
            var model = ModelAsset.Find(name);
            // Without a model the list of clips is empty, and all of the needed clips are reported
            // as missing.
            foreach (var clip in NeededClips.Except(model?.Clips.Select(clip => clip.Name) ?? []))
                report.Faults.Add($"content/models: {name} has no clip '{clip}'");
            foreach (var (atlas, _) in portraits.Where(entry => entry.Value?.Find(name) is null))
                report.Faults.Add($"content/models: {name} has no portrait in {atlas}");
            // A missing model gives null here, which is not 1, so it is not reported a second time
            // for its colours.
            if (model?.Parts[0].Variants.Length == 1)
                report.Faults.Add($"content/models: {name} has no flash colours");
        }
    }
}
