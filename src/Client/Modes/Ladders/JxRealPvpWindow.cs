/*
 * Supplies the ranked ladder's values to the lobby code it inherits: the saved team, the grades,
 * the opening times, the rules and the reply that carries the standing. The static Create methods
 * open the window through Open, which also shows the team. Beyond that it adds only its own reward
 * and score panels.
 */
namespace Fernreach.Client.Modes.Ladders;

/// <summary>The lobby of the ranked duels.</summary>
public sealed class JxRealPvpWindow()
    : VersusLobby(LadderMatch.Ranked, PvpRewardType.RealPvp, ProtocolId.E_REAL_PVP_GET_INFO_1911)
{
    private static JxRealPvpWindow? m_Instance;

    protected override JxTeamsData.TeamInfo Team => Teams.GetRealPvpTeamInfo();
    protected override List<JxLocalRealPvpDataInfo> Grades => Season.GetLocalPvpInfoList();
    /// <summary>
    /// The times come as one text with commas, while the base expects a list: "a,b" becomes two
    /// entries, one for each of its time labels.
    /// </summary>
    protected override IReadOnlyList<string> OpeningTimes => Season.GetPvpConfigTimeDay().Split(',');
    protected override string RulesKey => "PVP_RULE";
    protected override RankingPanelEnum Ranking => RankingPanelEnum.WorldServerLeague;
    protected override (Formationtype, JxMacro) Editor => (Formationtype.FORMATION_PVP2, JxMacro.CAST_GOGAME_FORMATION);

    [Unused]
    public static JxRealPvpWindow? GetRealPvpWindow() => m_Instance.OrNull();

    public static void Create()
    {
        // This entry opens nothing while resources still have to be downloaded. The overload that
        // takes a team does not make that check.
        if (!JxExternalResDownloadDataMgr.SharedInstance.CheckIfNeedDownload())
            Create(Teams.GetRealPvpTeamCardList());
    }

    public static SceneObject? Create(List<Card> ourCardList) =>
        Open(JxWindowID.E_WINDOW_ID_REAL_PVP, "RealPvpWindow", ourCardList);

    public void RewardListen() => JxRealPvpRewardWindow.Create();

    [Unused]
    public void OnClickRulePanel() => JxCommonRulePanel.Show(RulesKey, "NG_VIRTUALPVP_BATTALE_RULE");

    protected override void OnCreate()
    {
        // Set before the base runs, so that the instance can be found during the rest of the
        // setup.
        m_Instance = this;
        base.OnCreate();
    }

    /// <summary>Says at which score each grade begins.</summary>
    private static void ScoresListen() => ResourceMgr.CreateUiPrefab<JxRealPveRulePanel>("RealPveRulePanel").Show();
}
