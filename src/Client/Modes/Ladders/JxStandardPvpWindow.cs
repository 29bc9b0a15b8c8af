/*
 * Supplies the standard ladder's team, grades, opening times and rules to the lobby code it
 * inherits, and adds a button for the list of banned species. The constructor arguments tie the
 * match type, the rewards and the standing reply to this ladder, so they have to change together.
 */
namespace Fernreach.Client.Modes.Ladders;

/// <summary>The lobby of the standard duels, from which some species are banned.</summary>
public sealed class JxStandardPvpWindow()
    : VersusLobby(LadderMatch.Standard, PvpRewardType.StandardPvp, ProtocolId.E_STABDARD_PVP_GET_INFO_1941)
{
    protected override JxTeamsData.TeamInfo Team => Teams.GetStandardPvpTeamInfo();
    protected override List<JxLocalRealPvpDataInfo> Grades =>
        JxPersonalityDataMgr.SharedInstance.GetStandardArenaLvList();
    protected override IReadOnlyList<string> OpeningTimes => Season.GetStandardPvpConfigTimeDay();
    protected override string RulesKey => "STANDARD_PVP_RULE";
    protected override RankingPanelEnum Ranking => RankingPanelEnum.StandardBattle;
    protected override (Formationtype, JxMacro) Editor =>
        (Formationtype.FORMATION_STANDARD_PVP, JxMacro.CAST_GOGAME_STANDATD_FORMATION);

    /// <summary>
    /// A null list is allowed: Show then takes the saved standard team.
    /// </summary>
    public static SceneObject? Create(List<Card>? ourCardList) =>
        Open(JxWindowID.E_WINDOW_ID_STAND_WINDOW, "JxStandardPvpWindow", ourCardList);

    public void BanListListen() => JxBanListWindow.Creat();
}
