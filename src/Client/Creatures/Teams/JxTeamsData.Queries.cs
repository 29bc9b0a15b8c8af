using static Fernreach.Tables.Creatures.TeamType;

namespace Fernreach.Client.Creatures.Teams;

public partial class JxTeamsData
{
    private readonly List<Card> m_oldCardList = [];

    private static JxCharacterDataMgr Creatures => JxCharacterDataMgr.SharedInstance;

    public TeamInfo GetPveTeamInfo() => m_pveTeamInfo;

    [Unused]
    public TeamInfo GetDefenceTeamInfo() => m_defenceTeamInfo;

    [Unused]
    public TeamInfo GetPvpTeamInfo() => m_pvpTeamInfo;

    public TeamInfo GetRealPvpTeamInfo() => m_realPvpTeamInfo;

    public TeamInfo GetFairPvpTeamInfo() => m_fairPvpTeamInfo;

    public TeamInfo GetStandardPvpTeamInfo() => m_standardPvpTeamInfo;

    public TeamInfo GetRoadMuseumPvpTeamInfo() => m_roadMuseumPvpTeamInfo;

    public List<Card> GetPveTeamCardList() => m_pveTeamInfo.GetCardList();

    public List<Card> GetPVPTeamCaraList() => m_pvpTeamInfo.GetCardList();

    public List<Card> GetRealPvpTeamCardList() => m_realPvpTeamInfo.GetCardList();

    public List<Card> GetFairPvpTeamCardList() => m_fairPvpTeamInfo.GetCardList();

    [Unused]
    public List<Card> GetStandardPvpTeamCardList() => m_standardPvpTeamInfo.GetCardList();

    public List<Card> GetRoadMuseumPvpTeamCardList() => m_roadMuseumPvpTeamInfo.GetCardList();

    public List<Card> GetChampionCardList() => m_championTeamInfo.GetCardList();

    public string GetRealPvpTeamCardListString() => m_realPvpTeamInfo.ToText();

    public string GetFairPvpTeamCardListString() => m_fairPvpTeamInfo.ToText();

    public string GetStandardPvpTeamCardListString() => m_standardPvpTeamInfo.ToText();

    public int GetPveTeamHeroAmount() => m_pveTeamInfo.CountMembers();

    [Unused]
    public bool IsPveTeamsHeroExist() => GetPveTeamHeroAmount() > 0;

    public int GetPvpTeamHeroAmount() => m_pvpTeamInfo.CountMembers();

    public bool IsPvpTeamsHeroExist() => GetPvpTeamHeroAmount() > 0;

    public bool IsInPveFormation(long serId) => m_pveTeamInfo.Contains(serId);

    [Unused]
    public bool IsInPvpFormation(long serId) => m_pvpTeamInfo.Contains(serId);

    public bool IsInDefenceFormation(long serId) => m_defenceTeamInfo.Contains(serId);

    public bool IsInChampionFormation(long serId) => m_championTeamInfo.Contains(serId);

    public bool IsInRoadMuseumFormation(long serId) => m_roadMuseumPvpTeamInfo.Contains(serId);

    public bool IsInRealPvpTeam(long serId) => m_realPvpTeamInfo.Contains(serId);

    public bool IsInFairPvpTeam(long serId) => m_fairPvpTeamInfo.Contains(serId);

    public bool IsInStandardPvpTeam(long serId) => m_standardPvpTeamInfo.Contains(serId);

    public bool IsInFormationAnimat(long serId) => Hub.GetPetIsAnimat(serId);

    public bool IsInotaySDFormation(long serId) => Hub.IsInRoyalSD(serId);

    public bool IsInFormation(long serId) =>
        ServerTeams.Any(team => team.Contains(serId))
        || IsInDefenceFormation(serId)
        || IsInFormationAnimat(serId)
        || IsInotaySDFormation(serId);

    /// <summary>The first team that a creature is on, those that the hub keeps included.</summary>
    public TeamType? TeamOf(long serId) =>
        Array.Find(ServerTeams, team => team.Contains(serId))?.m_teamType
        ?? (
            Hub.F_GetRotayFormation().IsContain(serId) ? E_TYPE_RoYAL
            : Hub.IsInRoyalSD(serId) ? E_TYPE_RoYAL_SD
            : Hub.IsInTeamPvp(serId) ? E_TYPE_TEAM_PVP
            : Hub.IsInTeamPve(serId) ? E_TYPE_TEAM_PVE
            : null
        );

    [Unused]
    public bool IsInCurrSelectedFormation(long serId) => EditedTeam(m_currSelectedTeamType)?.Contains(serId) ?? false;

    [Unused]
    public static List<Card> GetCardList(TeamInfo teamInfo) => teamInfo.GetCardList();

    [Unused]
    public static List<Card> GetCardList(Formation formation) => OwnedAmong(FormationText.Read(formation.info));

    /// <summary>The creatures with these ids, as far as the player owns them.</summary>
    public static List<Card> OwnedAmong(IEnumerable<long> serIds) =>
        [.. serIds.Select(Creatures.GetPbCard).OfType<Card>()];

    public List<string> GetPveTeamModelNameList() =>
        [.. GetPveTeamCardList().Select(card => JxCharacterDataMgr.SpeciesOf(card)?.m_modelName).OfType<string>()];

    /// <summary>Copies of the adventure team, lowered to an opponent's level cap with the same share of their health.</summary>
    public List<Card> GetBalancePveTeamCardList(JxLocalNpc battleNpc)
    {
        var team = GetPveTeamCardList().ConvertAll(card => JxCharacterDataMgr.CloneCardInfo(card));
        foreach (var card in team.Where(card => battleNpc.m_maxLv > 0 && card.level > battleNpc.m_maxLv))
        {
            var share = JxCharacterDataMgr.GetCurrCardHpPercent(card, JxCharacterDataMgr.SpeciesOf(card));
            card.level = battleNpc.m_maxLv;
            card.hp = (int)
                MathF.Round(share * JxCharacterDataMgr.GetCharacterAbility(card).m_hp, MidpointRounding.AwayFromZero);
        }
        return team;
    }

    /// <summary>False when a member has more experience than its level can hold.</summary>
    [Unused]
    public bool IsPveFormationDataLegal() =>
        !GetPveTeamCardList()
            .Exists(card => Creatures.GetCurrLvNeedExp(card.level) is > 0 and var need && card.exp > need);

    /// <summary>Whether any member of the adventure team can still fight.</summary>
    public static bool IsPveFormationUsable() => SharedInstance.GetPveTeamCardList().Exists(card => card.hp > 0);

    /// <summary>False until the player has chosen their first creature. They may walk about before.</summary>
    public static bool HasPartner => SharedInstance.GetPveTeamCardList().Count > 0;

    /// <summary>A text about the health of the adventure team, or else where the player gets one.</summary>
    public static string RemarkOnHealth(string key) => Localization.Get(HasPartner ? key : "ROSTER_NO_CREATURE");

    /// <summary>Whether any member of the adventure team has lost half of its health.</summary>
    public static bool IsPveFormationHurt() =>
        SharedInstance
            .GetPveTeamCardList()
            .Exists(card => 2 * card.hp <= JxCharacterDataMgr.GetCharacterAbility(card).m_hp);

    public int GetTeamsCombatPower(TeamType teamType) =>
        EditedTeam(teamType) is { } team ? GetTeamsCombatPower(team) : 0;

    /// <summary>Counts the team as it is being arranged.</summary>
    public static int GetTeamsCombatPower(TeamInfo teamInfo) =>
        teamInfo.GetCachedCards().Sum(card => Creatures.GetPetPowerNum(card));

    /// <summary>Notes the levels of a team before a battle, so that the result can show what each creature gained.</summary>
    /// <param name="list">The creatures to note when the type is <see cref="E_MAX"/>.</param>
    public void SetOldTeamCardList(TeamType type, List<Card>? list = null)
    {
        var team = type switch
        {
            E_TYPE_PVE => GetPveTeamCardList(),
            E_TYPE_REAL_PVP => GetRealPvpTeamCardList(),
            E_TYPE_CHAMPION => GetChampionCardList(),
            E_MAX => list ?? [],
            _ => [],
        };
        ClearOldCardList();
        m_oldCardList.AddRange(
            team.Select(card => new Card
            {
                cardId = card.cardId,
                level = card.level,
                exp = card.exp,
            })
        );
    }

    public List<Card> GetOldCardList() => m_oldCardList;

    public void ClearOldCardList() => m_oldCardList.Clear();
}
