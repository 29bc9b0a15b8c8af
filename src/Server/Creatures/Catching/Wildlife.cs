namespace Fernreach.Server.Creatures.Catching;

/// <summary>Which wild creature steps out of a patch of grass, by the hour and the weather.</summary>
public sealed class Wildlife : Feature
{
    /// <summary>The weight of a creature without an appearance profile.</summary>
    private const int UsualWeight = 100;

    /// <summary>A weather draws more of those who are about at that hour, and no others.</summary>
    public static int WeightOf(JxLocalWeatherAppearWeight? profile, int hour, int weatherId) =>
        profile == null ? UsualWeight
        : profile.WeightAt(hour) is > 0 and var weight && weatherId != Skies.Clear && weatherId == profile.m_weatherType
            ? weight + profile.m_weatherWeightAddition
        : profile.WeightAt(hour);

    /// <summary>A patch of the player's area; refuses any other.</summary>
    public JxLocalRbGrassInfo PatchHere(int grassId)
    {
        var patch = Tables.Scene.m_GrassInfoList.Find(row => row.m_grassId == grassId);
        Require(patch != null && patch.m_belongCheckPoint == Get<Whereabouts>().AreaId, "There is no such grass here.");
        Require(Get<BranchMaps>().Admits(patch.m_belongCheckPoint), "Your entry to this place has ended.");
        return patch;
    }

    public JxLocalWeatherAppearWeight? ProfileOf(JxLocalAppearPet wild) =>
        Tables.Scene.m_WeatherAppearWeight.Find(row => row.m_appearWeightId == wild.m_appearWeight);

    /// <summary>Those who are about at this time, with their weights.</summary>
    public List<(JxLocalAppearPet Wild, int Weight)> Odds(JxLocalRbGrassInfo patch)
    {
        var (skies, areaId) = (Get<Skies>(), patch.m_belongCheckPoint);
        var groupId = Get<BranchMaps>().GroupAt(areaId);
        return
        [
            .. from wild in Tables.Scene.m_AppearPetList
            where wild.m_grassId.Contains(patch.m_grassId) && (wild.m_groupingId == 0 || wild.m_groupingId == groupId)
            let weight = WeightOf(ProfileOf(wild), skies.Hour, skies.WeatherAt(areaId))
            where weight > 0
            select (wild, weight),
        ];
    }

    /// <returns>An enemy id; null when nothing is about at this time.</returns>
    public int? Draw(JxLocalRbGrassInfo patch)
    {
        var odds = Odds(patch);
        var lot = Random.Next(odds.Sum(entry => entry.Weight));
        foreach (var (wild, weight) in odds)
            if ((lot -= weight) < 0)
                return wild.m_id;
        return null;
    }

    [Handles(ProtocolId.E_APPEAR_PET_2007)]
    private EnemyAppearedSC Meet(EnemyAppearedCS request)
    {
        var patch = PatchHere(request.grassId);
        Require(Get<Formations>().Members().Exists(card => card.hp > 0), "None of your creatures can fight.");
        var enemyId =
            request.grassCardId != 0
                ? Get<GrassCreatures>().Take(patch.m_grassId, request.grassCardId).enemyId
                : Draw(patch) ?? throw new Refusal("The grass rustles, but nothing comes out at this hour.");
        var battles = Get<WildBattles>();
        return battles.Open([battles.Roll(enemyId)], patch.m_grassId);
    }
}
