/*
 * Compares the battle tables with the client's sources and the shipped assets. Run loads the
 * tables once and works through them: RequireRows searches the sources for enumeration members
 * without a row, RequireUnique looks for shared names, and then effects, sounds and model clips
 * are looked up. Effects and Sounds gather what one move names and may yield null where it names
 * nothing, which Run passes over.
 */
using System.Text.RegularExpressions;

namespace Fernreach.Dev.Checks;

/// <summary>What the battle code names has its row, and what a move names is there to be shown and heard.</summary>
public sealed partial class MoveCheck : IContentCheck
{
    private const string Folder = "content/tables/battle/profiles";
    private const string SoundPackage = "base";
    private const int FirstWeather = 900100001;
    private const int WeatherCount = 8;

    public void Run(CheckReport report)
    {
        var tables = GameTables.Load(Installation.PackagedFolder);
        var moves = tables.Skills.m_activeSkillList;
        var characteristics = tables.Property.m_RbAbilityList;
        RequireRows<SkillId>(report, moves.Select(row => row.m_id));
        RequireRows<Characteristic>(report, characteristics.Select(row => row.m_rbAbilityId));
        RequireUnique(report, moves.Select(row => row.m_name));
        RequireUnique(report, characteristics.Select(row => row.m_rbAbilityName));

        var profiles = tables.CommonProfile.m_skillInfoList;
        var weathers = Enumerable.Range(FirstWeather, WeatherCount);
        // The weathers' effects are named by number, 900100001 to 900100008, and are required even
        // if no move names them.
        foreach (var effect in profiles.SelectMany(Effects).Concat(weathers.Select(id => $"{id}")).Distinct())
        {
            if (!string.IsNullOrEmpty(effect) && Templates.Find(effect) == null)
                report.Faults.Add($"content/templates/effects: there is no effect '{effect}'");
        }

        var sounds = AssetPackage.Open(Installation.PackagedFolder + ResourceMgr.mAssetBundlePath + SoundPackage);
        // If the package does not open, sounds is null and each named sound is reported.
        foreach (var sound in profiles.SelectMany(Sounds).Select(sound => sound?.m_path).OfType<string>().Distinct())
        {
            if (sounds?.Load<SoundClip>(sound) == null)
                report.Faults.Add($"content/sound: there is no sound '{sound}'");
        }

        var clips = moves.SelectMany(move => new[] { move.m_animName, move.m_preAnimName }).Except([""]).ToList();
        // Every model needs every clip that any move names, not only those of its own moves. A
        // model that is not found lacks them all.
        foreach (var model in tables.Pets.m_characterList.Select(row => row.m_modelName).Distinct())
        foreach (var clip in clips.Except(ModelAsset.Find(model)?.Clips.Select(clip => clip.Name) ?? []))
            report.Faults.Add($"content/models: {model} has no clip '{clip}'");
    }

    /// <summary>A file names a member through its enumeration, or bare after importing all of them.</summary>
    private static void RequireRows<T>(CheckReport report, IEnumerable<int> ids)
        where T : struct, Enum
    {
        var kind = typeof(T).Name;
        // What is left has no row. An id without a member gives null here, which takes nothing
        // away; NONE and MAX are exempt.
        var rowless = Enum.GetNames<T>()
            .Except([.. ids.Select(id => Enum.GetName(typeof(T), id)), "NONE", "MAX"])
            .ToHashSet();
        foreach (var file in report.Sources.Files("src/Client", "*.cs"))
        {
            var code = file.ReadText();
            var isImported = code.Contains($"using static {typeof(T).FullName};");
            // A comment matches as a whole with both groups empty, so names in it are passed over.
            // In Battle.SkillId.Foo the owner is SkillId and the member Foo, as a name before a
            // dot is not taken for a member.
            foreach (var name in Name().Matches(code).Select(match => match.Groups))
            {
                var owner = name["owner"].Value;
                // A bare name counts only where the file has the using static line, as it could
                // belong to anything otherwise.
                if ((owner == kind || (isImported && owner == "")) && rowless.Contains(name["member"].Value))
                    report.Faults.Add($"{file.RelativePath}: {kind}.{name["member"].Value} has no row in {Folder}");
            }
        }
    }

    private static void RequireUnique(CheckReport report, IEnumerable<string> names)
    {
        foreach (var (name, _) in names.CountBy(name => name).Where(uses => uses.Value > 1))
            report.Faults.Add($"{Folder}: two rows are called '{name}'");
    }

    private static IEnumerable<string?> Effects(JxCharacterProfSkillInfo move)
    {
        // Statuses come from two places, the move itself and each of its hits.
        var statuses = move.m_bulletList.SelectMany(hit => hit.m_buffInfoList).Concat(move.m_buffInfoList);
        return
        [
            move.m_healing?.m_effectPath,
            .. move.m_effectInfoList.Select(effect => effect.m_path),
            .. move.m_bulletList.SelectMany(hit => new[] { hit.m_prefabPath, hit.m_hitEffPath }),
            .. statuses
                .SelectMany(status => status.m_effectInList.Append(status.m_effectStart))
                .Select(effect => effect?.m_path),
        ];
    }

    private static IEnumerable<JxCharacterProfSoundInfo?> Sounds(JxCharacterProfSkillInfo move) =>
        [move.m_preActionSoundInfo, move.m_inActionSoundInfo, .. move.m_bulletList.Select(hit => hit.m_hitSoundInfo)];

    /// <summary>Skips comments, and matches a name that is not being called.</summary>
    [GeneratedRegex(@"//.*|(?:(?<owner>\w+)\.)?(?<![\w""])(?<member>[A-Z]\w*)\b(?![(.])")]
    private static partial Regex Name();
}
