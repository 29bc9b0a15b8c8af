namespace Fernreach.Client.Modes.Ladders;

/// <summary>The lobby of the ranked duels.</summary>
public sealed class JxRealPvpWindow()
    : VersusLobby(LadderMatch.Ranked, PvpRewardType.RealPvp, ProtocolId.E_REAL_PVP_GET_INFO_1911)
{
    protected override JxTeamsData.TeamInfo Team => Teams.GetRealPvpTeamInfo();
    protected override List<JxLocalRealPvpDataInfo> Grades => Season.GetLocalPvpInfoList();
    protected override IReadOnlyList<string> OpeningTimes => Season.GetPvpConfigTimeDay().Split(',');
    protected override string RulesKey => "PVP_RULE";
    protected override RankingPanelEnum Ranking => RankingPanelEnum.WorldServerLeague;
    protected override (Formationtype, JxMacro) Editor => (Formationtype.FORMATION_PVP2, JxMacro.CAST_GOGAME_FORMATION);

    public static void Create()
    {
        if (!JxExternalResDownloadDataMgr.SharedInstance.CheckIfNeedDownload())
            Create(Teams.GetRealPvpTeamCardList());
    }

    public static SceneObject? Create(List<Card> ourCardList) =>
        Open(JxWindowID.E_WINDOW_ID_REAL_PVP, "RealPvpWindow", ourCardList);

    /// <summary>Beside the rules it says at which score each grade begins.</summary>
    public override void RuleListen() => ResourceMgr.CreateUiPrefab<JxRealPveRulePanel>("RealPveRulePanel").Show();

    public void RewardListen() => JxRealPvpRewardWindow.Create();
}
