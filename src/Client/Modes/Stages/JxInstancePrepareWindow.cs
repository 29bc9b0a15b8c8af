namespace Fernreach.Client.Modes.Stages;

/// <summary>Lists the stages of a chapter and shows one of them, to be challenged or swept.</summary>
public sealed partial class JxInstancePrepareWindow : JxUIWindow
{
    private const float ModelScale = 200;

    private static readonly (Color Text, Color Outline) BonusOn = (new(0.6f, 1, 0.7f), new(0.03f, 0.39f, 0.11f));
    private static readonly (Color Text, Color Outline) BonusOff = (new(0.79f, 0.79f, 0.79f), new(0.37f, 0.37f, 0.37f));

    private static JxInstancePrepareWindow? m_self;

    [Bound]
    private SceneObject m_enemySlot = null!,
        m_ModePos = null!,
        m_details = null!;

    [Bound]
    private Grid m_npcItemNode = null!,
        m_dropNode = null!;

    [Bound]
    private Label m_titleLabel = null!,
        m_npcNameLabel = null!,
        m_expendApLabel = null!,
        m_countDownLabel = null!,
        m_additionLabel = null!,
        m_sweepMoreLabel = null!,
        _strongest = null!;

    [Bound]
    private Button m_challengeNpcBtn = null!,
        m_sweepBtn = null!,
        m_sweepMoreBtn = null!;

    [Bound]
    private List<Sprite> m_npcStarList = [];

    private List<JxPveEnemySlot> m_npcItemList = [];
    private JxLocalNpc? m_challengelocalNpc;
    private int checkpointId;

    public enum PASSTYPE
    {
        PASSED,
        UNPASS,

        /// <summary>Not in the progress list: the trainer has to be met in the world.</summary>
        LOCKED,
    }

    private static JxInstanceDataMgr Progress => JxInstanceDataMgr.SharedInstance;

    private int m_challengeNpcId => m_challengelocalNpc?.m_id ?? 0;

    private PASSTYPE m_PassType =>
        Progress.GetPbLevelInfo(m_challengeNpcId) switch
        {
            null => PASSTYPE.LOCKED,
            { passed: true } => PASSTYPE.PASSED,
            _ => PASSTYPE.UNPASS,
        };

    private bool IsLocked => m_PassType == PASSTYPE.LOCKED;

    public static JxInstancePrepareWindow? GetInstance() => m_self.OrNull();

    /// <param name="localNpc">The stage to select; null for the first.</param>
    public static void Create(JxLocalRBAreaInfo areaInfo, JxLocalNpc? localNpc)
    {
        JxUIWindowMgr
            .CreateWindow(JxWindowID.E_WINDOW_ID_PVE_CHALLENGE)
            ?.Require<JxInstancePrepareWindow>()
            .Show(areaInfo, localNpc);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_GET_CHAPTERS_1201);
    }

    public void Show(JxLocalRBAreaInfo areaInfo, JxLocalNpc? localNpc)
    {
        (checkpointId, m_titleLabel.Text) = (areaInfo.m_id, areaInfo.m_areaName);
        m_npcItemNode.Object.DestroyChildren();
        m_npcItemList = JxSceneDataMgr
            .SharedInstance.GetChapterNpcList(areaInfo.m_id)
            .ConvertAll(npc =>
            {
                var row = m_npcItemNode.AddRow(m_enemySlot, $"{npc.m_id}").Require<JxPveEnemySlot>();
                row.Create(npc);
                return row;
            });
        m_details.IsActive = m_npcItemList.Count > 0;
        (m_npcItemList.Find(row => row.m_localNpc.m_id == localNpc?.m_id) ?? m_npcItemList.FirstOrDefault())?.OnClick();
        (m_additionLabel.Color, m_additionLabel.EffectColor) = Has(MonthCardPerk.GoldGetAddition) ? BonusOn : BonusOff;
        m_additionLabel.SetActive(
            JxMonthCardDataMgr
                .Instance.GetAllMonthCardInfo()
                .Exists(card => card.m_monthCardFunction == (int)MonthCardPerk.GoldGetAddition)
        );
    }

    public void SetNpcData(JxLocalNpc npc)
    {
        if (npc == m_challengelocalNpc)
            return;
        m_challengelocalNpc = npc;
        (m_npcNameLabel.Text, m_expendApLabel.Text) = (npc.m_name, $"{npc.m_apCost}");
        var levels = JxSceneDataMgr
            .SharedInstance.GetWholeTeam(npc.m_id)
            .Select(id => JxCharacterDataMgr.SharedInstance.GetLocalEnemyInfo(id)?.m_lv ?? 0);
        _strongest.Text = $"Lv.{levels.DefaultIfEmpty().Max()}";
        m_ModePos.ShowPerson(npc.m_NpcResName, ModelScale);
        UpdataCurNpc();
    }

    protected override void OnCreate() => m_self = this;

    protected override void OnStart()
    {
        m_lastAccountLv = JxPlayer.sharedInstance.GetLv();
        this.Follow(() => ReadyInChapter.Sum(npc => npc.m_apCost), ShowChapterEnergy);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_GET_SWEEP_MSG_1212);
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(NetworkProc).Add(JxMacro.InstancePrepareUpdateNpc, UpdataCurNpc);
        UpdataCurNpc();
    }

    private static bool Has(MonthCardPerk perk) => JxMonthCardDataMgr.Instance.MonthCardFunctionIsOpen(perk);

    /// <summary>Draws everything that follows the player's progress.</summary>
    private void UpdataCurNpc()
    {
        if (m_challengelocalNpc is not { } npc)
            return;
        m_npcItemList.ForEach(row => row.ShowProgress());
        JxPveEnemySlot.ShowStars(m_npcStarList, Progress.GetLevelStarNum(npc.m_id));
        var drops = StoryChapters.ShowDrop(m_dropNode, npc.m_dropListId);
        drops.ForEach(slot => slot.ShowFirstTag(m_PassType != PASSTYPE.PASSED));
        CancelCall(CountTime);
        CallRepeating(CountTime, 1, 1);
        this.DrawFromStores(SetSweepMoreNum);
    }

    private void CountTime()
    {
        int seconds = m_PassType == PASSTYPE.PASSED ? Progress.GetlevelChallengTime(m_challengeNpcId) : 0;
        string rests = seconds > 0 ? "STAGE_RESTS" : "";
        m_challengeNpcBtn.AllowUnless(rests);
        m_sweepMoreBtn.AllowUnless(rests);
        m_sweepBtn.AllowUnless(IsSpent ? "STAGE_SPENT" : rests);
        m_countDownLabel.Text =
            seconds > 0 ? Countdown.Format(seconds)
            : IsSpent ? Localization.Get("WAITING_TOMORROW")
            : Localization.Get("Can_Challenge");
        if (seconds == 0)
            CancelCall(CountTime);
    }

    private void ChallengeListen()
    {
        if (!IsSpent && HurtTeam.Stops(m_challengeNpcId))
            return;
        if (IsLocked)
            JxQueryWindow.Ask("DO_WALK_THERE", Localization.Get("SEEK_NPC"), SeekNpc);
        else if (IsSpent)
            OfferAttempts();
        else if (Has(MonthCardPerk.RemoteChallenge))
            JxBattleManager.OnNpcBattle(m_challengelocalNpc);
        else
            SeekNpc();
    }

    private void SeekNpc()
    {
        if (!JxMainPlayerController.MayGo())
            return;
        CloseThisWindow();
        JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_PVE_PREPARE);
        JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_PVP_PVE);
        JxMainPlayerController.SharedInstance?.SeekNpc(m_challengeNpcId);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_BUY_NPC_TIMES_1204 when msg.Accept():
                Progress.BuyChallengeTimes(m_challengeNpcId);
                break;
            case ProtocolId.E_GET_SWEEP_MSG_1212 when msg.Accept(out WipeInfoSC info):
                CountSweeps(info);
                break;
            case ProtocolId.E_START_SWEEP_MSG_1213 when msg.Accept(out StartWipeSC sweep):
                ShowSweep(sweep);
                break;
        }
    }
}
