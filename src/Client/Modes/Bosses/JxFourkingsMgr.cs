/*
 * Holds the choice of king and tier, works out what a battle or sweep costs, and sends the request
 * once it is paid for. Init loads the kings, picks a starting choice and begins listening; Open
 * and Choose redraw the panel, and Close ends the listening. Challenge and Sweep check their own
 * conditions and then share Pay, which handles absence, free attempts and the question about the
 * price. The counts come from the DragonDate1 held by JxActivityMgr, the tier from JxUIDataMgr.
 */
namespace Fernreach.Client.Modes.Bosses;

/// <summary>Drives the challenge of the four kings: who is chosen, what a battle costs, and the requests.</summary>
public sealed class JxFourkingsMgr() : JxBaseUIMgr(JxGlobalConst.UI_NAME_FOURKINGS)
{
    private readonly BusListeners _listeners = new();
    private JxFourkingsRun? _panel;

    /// <summary>
    /// TierLevels reads the first king's row for all of them, so it needs Init to have run and the
    /// table to hold at least one king.
    /// </summary>
    public List<ActivityXml> Kings { get; private set; } = [];

    /// <summary>The chosen king, from 1.</summary>
    public int StageIndex { get; private set; }
    public static FourKingsLvStyle Tier => Hub.m_FourKingsLvStyle;
    public JxLocalNpc? Npc =>
        JxSceneDataMgr.SharedInstance.GetNpcInfo(Kings.ElementAtOrDefault(StageIndex - 1)?.NpcOf(Tier) ?? 0);

    /// <summary>
    /// remainingBattleNum counts battles already fought: 5 allowed and 2 fought leave 3.
    /// </summary>
    public static int BattlesLeft => Math.Max(Vip.m_fourKingsRaidTimes - Raids.remainingBattleNum, 0);

    /// <summary>
    /// Looks up the row of the coming battle, so after 2 battles it is the one for the third.
    /// Without such a row the price is 0.
    /// </summary>
    public static int BattlePrice =>
        JxVipLocalDataMgr
            .GetInstance()
            .m_vipTimeToPriceList.Find(row => row.m_actionTimes == Raids.remainingBattleNum + 1)
            ?.m_fourKingsRaidPrice
        ?? 0;

    /// <summary>With that of the battle which it stands for; null when there is nothing left to sweep with.</summary>
    public static int? SweepPrice =>
        BattlesLeft > 0 ? BattlePrice + Vip.KingSweepPrice(Raids.sweepNum, Raids.canBuySweepNum) : null;

    /// <summary>The player level that each tier needs.</summary>
    public List<int> TierLevels =>
        Kings[0]
            .Row.m_levelUnlockConditionList.ConvertAll(id =>
                Hub.m_ActivityunlockXml.Values.FirstOrDefault(row => row.XnlDate_1 == id)?.XnlDate_2 ?? 0
            );

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;
    private static JxUISystem Ui => JxUISystem.Instance;
    private static DragonDate1 Raids => Ui.m_JxActivityMgr.m_DragonDate1;

    private static JxLocalVipPrivilegeData Vip =>
        JxVipLocalDataMgr.GetInstance().GetVipPrivilegeInfo(JxPlayer.sharedInstance.GetVipLv()) ?? new();

    public static bool HoldsCourt(int stageIndex) => Raids.openingIds.Contains(stageIndex);

    public override void Init()
    {
        Kings = JxPersonalityDataMgr.SharedInstance.Data.m_localFourKingInfoList.ConvertAll(row => new ActivityXml(
            row
        ));
        // Starts with the first king who holds court. If none does, the search yields 0 and Max
        // turns it into king 1.
        StageIndex = Math.Max(Enumerable.Range(1, Kings.Count).FirstOrDefault(HoldsCourt), 1);
        Hub.m_FourKingsLvStyle = FourKingsLvStyle.FOURKINGS_ONE;
        _panel = Ui.WindowNamed(JxGlobalConst.UI_NAME_FOURKINGS)?.Get<JxFourkingsRun>();
        _listeners.AddReplies(NetworkProc);
    }

    public override void Open() => _panel?.Show(this);

    public override void Close()
    {
        _listeners.Clear();
        _panel = null;
    }

    public void Choose(int stageIndex, FourKingsLvStyle tier)
    {
        (StageIndex, Hub.m_FourKingsLvStyle) = (stageIndex, tier);
        Open();
    }

    public void Challenge()
    {
        // Read before the question, so the battle is against the NPC chosen at the click.
        var npc = Npc;
        if (BattlesLeft == 0)
            JxPopupWindow.ShowText("NO_CHALLENGE");
        else if (JxBattleManager.CheckTeam())
            Pay(
                "ARENA_TITLE_12",
                "KINGS_BATTLE_ASK",
                () => BattlesLeft > 0 ? BattlePrice : null,
                () => JxBattleManager.OnNpcBattle(npc)
            );
    }

    public void Sweep()
    {
        // The level reached must be strictly above the number of the chosen tier; a king without
        // an entry counts as not beaten.
        if (Raids.m_DragonDate2.GetValueOrDefault(StageIndex)?.difficultyLevel is not { } beaten || beaten <= (int)Tier)
            JxPopupWindow.ShowText("KINGS_SWEEP_FIRST");
        else if (Npc is { } npc && SweepPrice != null)
            Pay(
                "SWEEP",
                "KINGS_SWEEP_ASK",
                () => SweepPrice,
                () =>
                    HttpMgr.HttpCmdWaitingRequest(
                        ProtocolId.E_RECHARGE_ACTIVITY_MSG_1244,
                        new SweepBattleOfDragonRaidCS { levelId = npc.m_id }
                    )
            );
    }

    private void Pay(string deedKey, string questionKey, Func<int?> price, Callback go)
    {
        // Fixed for the whole question: the price function checks this king again and gives null
        // once he no longer holds court, whatever StageIndex has become.
        int king = StageIndex;
        if (!HoldsCourt(king))
            JxPopupWindow.ShowText("KINGS_AWAY_TIP");
        else if (price() == 0)
            go();
        else if (Ui.OpenRechargeDiamond(price() ?? 0))
            Ui.AskForCrystals(deedKey, () => HoldsCourt(king) ? price() : null, questionKey, go);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        if (!Ui.m_bResp)
            return;
        if (msg.msgType == ProtocolId.E_RECHARGE_ACTIVITY_MSG_1244 && msg.Accept(out SweepBattleOfDragonRaidSC sweep))
            JxShowBoxReward.CreatWindow(sweep.reward);
    }
}
