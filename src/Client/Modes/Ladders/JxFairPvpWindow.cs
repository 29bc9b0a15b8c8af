/*
 * Adds a scrolling ranking and an introduction panel to the common ladder lobby. OnEnable requests
 * the ranking; NetworkProc lets the base handle the standing, then passes the entries to InitRank,
 * which fills the recycled rows. A found match runs Introduce, which opens the panel with both
 * players, and Launch later closes that panel and enters the battle.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Ladders;

/// <summary>The lobby of the fair duels, with their ranking in place of an opponent.</summary>
public sealed class JxFairPvpWindow() : LadderLobby(LadderMatch.Fair, PvpRewardType.FairPvp, E_FAIR_PVP_GET_INFO_1931)
{
    private const int Ranking = (int)RankingPanelEnum.FairBattle;

    [Bound]
    private RecyclingContent RankWrapCont = null!;

    [Bound]
    private SceneObject EmptyTisp = null!;

    private CommonLoopMgr? mRankLoopMgr;
    /// <summary>
    /// Read by HandleUpdateItem whenever a row is reused, so it has to match the ranking on show.
    /// </summary>
    private LoopDataListBase<RankingsItem> mRankDataList = new();
    /// <summary>
    /// Kept from Introduce to Launch, so that the panel can be closed before the battle starts.
    /// </summary>
    private JxRealPvpTimeFightSetoutPanel? _introduction;

    protected override JxTeamsData.TeamInfo Team => Teams.GetFairPvpTeamInfo();
    protected override List<JxLocalRealPvpDataInfo> Grades => JxPersonalityDataMgr.SharedInstance.GetFairArenaLvList();
    protected override IReadOnlyList<string> OpeningTimes => Season.GetFairPvpConfigTimeDay();
    protected override string RulesKey => "FAIR_PVP_RULE";

    public static SceneObject? Create(List<Card>? ourCardList) =>
        Open(JxWindowID.E_WINDOW_ID_FAIR_WINDOW, "FairPvpWindow", ourCardList);

    public void OpenChangeFormationWindow() => JxFormationChangeWindow.CreateFormationChangeFairPvp(OnChangeFormation);

    /// <summary>
    /// The text is not used: the team is read again from the team data.
    /// </summary>
    public void OnChangeFormation(string teamStr) => UpdateSlotsList(Team.GetCardList());

    /// <summary>
    /// Overriding here brings the cards to the fair level on every path that shows them, from Show
    /// to the formation broadcast. The search still receives the cards from Team as they are.
    /// </summary>
    protected override void UpdateSlotsList(List<Card> team) => base.UpdateSlotsList(FormationBoard.AtFairLevel(team));

    protected override void OnCreate()
    {
        // The base has to add its handlers first: the next line takes the existing Matched
        // handlers and puts Introduce behind them, so the start button is hidden before the panel
        // opens.
        base.OnCreate();
        (m_flow.Matched, m_flow.Launch) = (m_flow.Matched + Introduce, Launch);
    }

    /// <summary>Also after a battle, which has changed the ranking.</summary>
    protected override void OnEnable() =>
        HttpMgr.HttpCmdRequest(E_RECHARGE_ARENAS_MSG_1607, new GetRankingsCS { type = Ranking });

    protected override void NetworkProc(RspMsgCntx msg)
    {
        base.NetworkProc(msg);
        // Replies are heard as long as the window lives. While it is hidden the base still takes
        // in the standing, but no ranking is drawn and no profile pops up over another window.
        if (!Object.IsActive)
            return;
        switch (msg.msgType)
        {
            // One reply can hold several rankings, so the fair one is picked by type. Its first
            // item is left out of the rows: three items give two rows, and a single item gives the
            // empty notice.
            case E_RECHARGE_ARENAS_MSG_1607
                when msg.Accept(out RankingsSC rankings)
                    && rankings.typeItems.Find(list => list.type == Ranking) is { } fair:
                InitRank([.. fair.rankingItems.Skip(1)]);
                break;
            case E_PLAYER_INFO_8100 when msg.Accept(out HPSeeOtherPlayerInfoSC profile):
                JxPlayerInfoPopup.Open(profile);
                break;
        }
    }

    /// <summary>Where other lobbies present the opponent, this one has its ranking.</summary>
    private void Introduce(PVPGetBattleSC battle) =>
        _introduction = WindowPopupBase.F_Create<JxRealPvpTimeFightSetoutPanel>(
            new WP_RealTimeFightData { v_cmdData = battle }
        );

    private void Launch(PVPGetBattleSC battle)
    {
        // The panel closes itself after a few seconds and may be gone by now, hence the null
        // check.
        _introduction.OrNull()?.F_Close();
        JxInstanceItem.GoBattle(battle, isPrivatePvp: false, isFairBattle: true);
    }

    private void InitRank(List<RankingsItem> entries)
    {
        EmptyTisp.SetActive(entries.Count == 0);
        // The new list has to be in place before the refill below. The loop manager is created
        // once and then reused for later rankings.
        mRankDataList = new(entries, 1);
        mRankLoopMgr ??= new("FairPvpRankItem", RankWrapCont, HandleUpdateItem, 8, 1, 100);
        mRankLoopMgr.RefillRows<JxFairPvpRankItem, RankingsItem>(mRankDataList, isMin: true, ShowEntry);
    }

    /// <summary>
    /// The sign of realIndex is turned to get the position in the list: -3 asks for entry 3.
    /// </summary>
    private void HandleUpdateItem(SceneObject row, int wrapIndex, int realIndex) =>
        row.Require<LoopItem>()
            .Fill<JxFairPvpRankItem, RankingsItem>(mRankDataList.GetPetDataList(-realIndex), ShowEntry);

    private static void ShowEntry(JxFairPvpRankItem row, RankingsItem entry) => row.Init(entry);
}
