/*
 * Controls the draft window from buying an entry through matches to the reward. CreatWindow opens
 * it for a held run or asks to pay for one; OnStart then resumes the picks or shows the run.
 * Requests go out through Send, and their replies come back to OnNETWORKResp, which updates the
 * shared run data and redraws. SetJdlsData derives m_jdlsState from that data and the match
 * search, and this state decides which buttons and slots react. ShowView keeps one of the three
 * views active.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Balance;

/// <summary>The window of the draft cup: the picks, then the run with its matches, and a view of each creature.</summary>
public sealed partial class JxJdlsWindow : JxUIWindow
{
    [Bound]
    private SceneObject m_selectWindow = null!,
        m_jdlsWindow = null!,
        m_petShowWindow = null!,
        m_teamBar = null!,
        m_teamTitle = null!,
        m_getPlayer = null!,
        m_overBtn = null!,
        m_getReward = null!,
        m_getreWardBg = null!,
        m_rule = null!;

    [Bound]
    private List<SceneObject> m_selectPet = [],
        m_defenceTimes = [];

    [Bound]
    private Label m_winNums = null!,
        m_endTitle = null!,
        m_endHint = null!,
        m_teamHint = null!;

    [Bound]
    private Sprite m_myWinSprint = null!,
        m_endMark = null!;

    [Bound]
    private Grid m_prizeGrid = null!;

    [Bound]
    private JxJdlsPetLook m_petLook = null!;

    [Bound]
    private MatchFlow m_flow = null!;

    private JdlsState m_jdlsState;
    /// <summary>
    /// Taken once, before the title is first moved; read later, it could be the shifted position.
    /// </summary>
    private Vector3? _titlePlace;

    /// <summary>A battle was started here, and the window has not been shown since.</summary>
    private bool m_goGame;

    public enum JdlsState
    {
        JDLS_COME = 0,
        JDLS_RECORD = 1,
        JDLS_VS = 2,
        JDLS_REWARD = 3,
        MAX = 4,
    }

    public static JxJdlsData Rules => Data.m_JxPropertyInfo.m_JdlsDataDataList.FirstOrDefault() ?? new();

    public static DraftStage Stage => (DraftStage)Run.state;

    public static int EntriesLeft => Math.Max(Rules.m_maxBuyInDay - Run.buyNum, 0);

    private static JxUIDataMgr Data => JxUIDataMgr.Instance;

    private static BalanceBattleInfo Run => Data.m_jdlsData;

    /// <summary>Opens the run that the player holds, or offers an entry.</summary>
    public static void CreatWindow()
    {
        // Checked first, so a run already held opens even when no entries are left today.
        if (Stage != DraftStage.NoEntry)
            JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_JDLS);
        else if (EntriesLeft < 1)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_892");
        else if (Rules.EntryPrice(Run.buyNum) > 0)
            JxQueryWindow.AskToPay(
                "DUP_BTN_ENTER",
                () => Stage == DraftStage.NoEntry && EntriesLeft > 0 ? Rules.EntryPrice(Run.buyNum) : null,
                price => Localization.Format("ACTIVITY_TITLE_893", price, EntriesLeft),
                price =>
                {
                    // GoBuyJdls takes the price from this field, so it must be set before the
                    // call.
                    Data.m_jdlsConstNum = price;
                    GoBuyJdls();
                }
            );
    }

    public static void GoBuyJdls()
    {
        // The purchase is not sent when this check of the price returns false.
        if (!JxUISystem.Instance.OpenRechargeDiamond(Data.m_jdlsConstNum))
            return;
        Data.m_openJdlsWindow = true;
        Send(E_JDLS_PVP_251125);
    }

    protected override void OnCreate()
    {
        m_flow.Launch = StartBattle;
        // Once the flow ends, the state is worked out again from IsSearching and the run's counts.
        m_flow.Ended = SetJdlsData;
        this.WhileAlive.AddReplies(OnNETWORKResp).Add<bool>(JxMacro.CST_BACKPACK_REWARD_JDLS_CLOSE, CloseWind);
    }

    protected override void OnStart()
    {
        // The number of creatures already held gives the pick that is due, so a run left after two
        // picks resumes at the third.
        m_nowPetnum = Run.cards.Count + 1;
        bool isPicking = m_nowPetnum <= FormationText.Places && Stage != DraftStage.Over;
        ShowView(isPicking ? m_selectWindow : m_jdlsWindow);
        if (isPicking)
        {
            ShowRerollPrice();
            Send(E_JDLS_PVP_251126);
        }
        AskRanking();
        // Follows ShowView because the marks and slots it refreshes depend on which view is
        // active.
        SetJdlsData();
        SetHasPetUI();
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.Add<bool>(JxMacro.CST_EGG_SHOWPET_BACK, CloseSkillUI);
        // A return from battle comes first and redraws the run; otherwise a pick animation that
        // was cut off is finished, since CanPick stays false until then.
        if (m_goGame)
            UpJdlsData();
        else if (m_showEffect)
            EndPickAnimation();
    }

    protected override void OnDestroy()
    {
        // Withdraws a search that is still running, so it does not outlive the window.
        if (m_flow.IsSearching)
            HttpMgr.HttpCmdRequest(E_REAL_PVP_CANCEL_MATCH_1903);
    }

    private static void Send(ProtocolId id, object? request = null) =>
        HttpMgr.HttpCmdRequest(id, request, needNetWait: true);

    private static void KeepCards(List<Card> cards)
    {
        // Refills the existing list instead of replacing it. The argument must therefore not be
        // Run.cards itself, which would be emptied before it is copied.
        Run.cards.Clear();
        Run.cards.AddRange(cards);
    }

    private void OnNETWORKResp(RspMsgCntx msg)
    {
        // Replies that fail their Accept test match no case and change nothing, except 251127: its
        // refusal drops the pending re-roll. The new offers themselves are taken from 251126.
        switch (msg.msgType)
        {
            // After the claim the finished run stays on show behind its reward.
            case E_JDLS_PVP_251124 when Stage != DraftStage.NoEntry:
                SetJdlsData();
                break;
            case E_JDLS_PVP_251126 when msg.Accept(out GetRandomCardListInfoSC offers):
                TakeOffers(offers.randomCard);
                break;
            case E_JDLS_PVP_251127 when !msg.Accept():
                m_refresSuccedd = false;
                break;
            case E_JDLS_PVP_251128 when msg.Accept(out SelectCardSC picked):
                TakePick(picked.card);
                break;
            case E_JDLS_PVP_251129 when msg.Accept(out SelectCardSkillSC taught):
                KeepCards(taught.card);
                ShowUnsavedMarks();
                break;
            case E_JDLS_PVP_251131 when msg.Accept(out GetBalanceBattleRewardSC claimed):
                ShowReward(claimed.reward);
                break;
            case E_JDLS_PVP_251132:
                msg.Accept();
                break;
            case E_DOUBLE_BATTLE_251061 when msg.Accept(out RankInfoSC ranking):
                ShowRanking(ranking.typeItems?.rankingItems ?? []);
                break;
        }
    }

    private void ShowView(SceneObject view)
    {
        foreach (var other in new[] { m_selectWindow, m_jdlsWindow, m_petShowWindow })
            other.SetActive(other == view);
        m_teamBar.SetActive(view != m_petShowWindow);
        // Marks and slots read m_selectWindow.IsActive, so they are refreshed only after the views
        // have been switched.
        ShowUnsavedMarks();
        Messenger.Broadcast(JxMacro.CST_HIDE_CURRENCY_PANEL, view != m_selectWindow);
        SwitchSlots();
    }

    /// <summary>Between two matches a creature of the team can be looked at.</summary>
    private void SwitchSlots()
    {
        // The last condition also protects OnClickHasSelectPetButton, which uses the place as an
        // index into Run.cards.
        foreach (var (place, slot) in m_selectPet.Index())
            slot.Require<HitBox>().Enabled =
                m_jdlsState == JdlsState.JDLS_COME && !m_selectWindow.IsActive && place < Run.cards.Count;
    }

    private void SetJdlsData()
    {
        // Reaching the limit of wins or defeats ends the run here even if the stage does not say
        // so yet.
        bool isOver =
            Stage == DraftStage.Over || Run.winNum >= Rules.m_maxVictory || Run.defeatNum >= Rules.m_maxDefeat;
        // The end takes precedence over a running search. The state must be set before
        // ShowUnsavedMarks and SwitchSlots below, which both read it.
        m_jdlsState =
            isOver ? JdlsState.JDLS_REWARD
            : m_flow.IsSearching ? JdlsState.JDLS_RECORD
            : JdlsState.JDLS_COME;
        m_getReward.IsActive = m_getreWardBg.IsActive = isOver;
        m_getPlayer.IsActive = m_overBtn.IsActive = m_ranking.IsActive = !isOver;
        m_winNums.Text = $"{Run.winNum} / {Rules.m_maxVictory}";
        foreach (var (index, mark) in m_defenceTimes.Index())
            mark.SetActive(index < Run.defeatNum);
        // Takes the number at the index of the win count: with 1, 1, 2 in the table, two wins give
        // jdls_bg_02. Past the end of the list it falls back to 1.
        m_myWinSprint.SpriteName =
            $"jdls_bg_0{TableText.Numbers(Rules.m_rewardsIcon).Skip(Run.winNum).FirstOrDefault(1)}";
        m_prizeGrid.ShowDrop(JxJdlsData.RewardFor(Run.winNum));
        if (isOver)
            ShowEnd(hasWon: Run.winNum >= Rules.m_maxVictory);
        ShowUnsavedMarks();
        SwitchSlots();
    }

    private void ShowEnd(bool hasWon)
    {
        m_endMark.SpriteName = hasWon ? "icon_trophy" : "icon_flag";
        m_endTitle.Key = hasWon ? "DRAFT_WON" : "DRAFT_OVER";
        m_endHint.Key = hasWon ? "DRAFT_WON_HINT" : "DRAFT_OVER_HINT";
    }

    /// <summary>Marks those whose moves can still be set, and says how until none is left.</summary>
    private void ShowUnsavedMarks()
    {
        bool isOver = m_jdlsState == JdlsState.JDLS_REWARD;
        // Zip stops at the last creature held, so slots still empty are left as they are.
        foreach (var (slot, card) in m_selectPet.Zip(Run.cards))
            slot.Child("Tip").SetActive(!card.select && !isOver);
        // During the picks the hint is always shown; afterwards only while the run goes on and
        // some creature has unsaved moves.
        bool saysHow = m_selectWindow.IsActive || (!isOver && Run.cards.Exists(card => !card.select));
        m_teamHint.Object.SetActive(saysHow);
        m_teamHint.Key = m_selectWindow.IsActive ? "DRAFT_TEAM_HINT" : "DRAFT_MOVES_HINT";
        // Without a line below it the title stands in the middle of the bar.
        _titlePlace ??= m_teamTitle.LocalPosition;
        m_teamTitle.LocalPosition = saysHow ? _titlePlace.Value : _titlePlace.Value.WithY(0);
    }

    private void SetHasPetUI()
    {
        for (int place = 0; place < Run.cards.Count; place++)
            ShowInSlot(place);
    }

    private SceneObject ShowInSlot(int place)
    {
        var icon = JxUICharacterReviewSlot.CreateByCardInfo(
            Run.cards[place],
            hideName: true,
            m_selectPet[place].Child("Icon")
        );
        // The slot has its own hit box, which SwitchSlots turns on and off; the icon's must not
        // take the click instead.
        icon.Require<HitBox>().Enabled = false;
        return icon;
    }

    private void OnClickHasSelectPetButton(int place)
    {
        ShowView(m_petShowWindow);
        // The place travels on to the move editor, which sends it as the cardId when the moves are
        // saved.
        m_petLook.SetNewPet(Run.cards[place], place);
    }

    private void OnClickGetPlayerButton()
    {
        if (m_jdlsState != JdlsState.JDLS_COME)
            return;
        // Set by hand before the search starts, so a second click is turned away and the slots are
        // locked at once.
        m_jdlsState = JdlsState.JDLS_RECORD;
        SwitchSlots();
        var request = new BalanceBattleRequestMatchCS();
        request.fights.AddRange(JxGameEntityUtils.GetCharacterPowerList(Run.cards));
        m_flow.Search(E_JDLS_PVP_251130, request);
    }

    private void StartBattle(PVPGetBattleSC battleData)
    {
        // Makes the next OnEnable show the run again with its new counts.
        m_goGame = true;
        // Names the win being played for: with 3 wins so far the text gets 4.
        string prize = Localization.Format("DRAFT_WIN_COUNTED", Run.winNum + 1);
        JxInstanceItem.GoBattle(battleData, isPrivatePvp: true, isFairBattle: false, prize);
    }

    private void UpJdlsData()
    {
        m_goGame = false;
        ShowView(m_jdlsWindow);
        SetJdlsData();
    }

    private void OnClicOverButton()
    {
        // Giving up is possible only between matches, not during a search or after the end.
        if (m_jdlsState == JdlsState.JDLS_COME)
            JxQueryWindow.Ask("DRAFT_GIVE_UP", Localization.Get("ACTIVITY_TITLE_903"), OverJdls);
    }

    private static void OverJdls() => Send(E_JDLS_PVP_251132);

    private static void OnClickGetRewardButton() => Send(E_JDLS_PVP_251131, new GetBalanceBattleRewardCS());

    private void ShowReward(List<ItemMsg> reward)
    {
        // With items to show, the window stays until the reward box reports its closing through
        // CloseWind. An empty reward opens no box, so the window closes itself.
        if (reward.Count > 0)
        {
            JxShowBoxReward.CreatWindow(reward);
            return;
        }
        JxPopupWindow.ShowText("ACTIVITY_TITLE_894");
        CloseThisWindow();
    }

    private void CloseWind(bool _) => CloseThisWindow();

    private void OnClicCloseButton()
    {
        // The order matters: a creature's view leads back to the run, an unclaimed reward keeps
        // the window open, and a running search ignores the click. Once claimed, the stage is
        // NoEntry and the window can close.
        if (m_petShowWindow.IsActive)
            ShowView(m_jdlsWindow);
        else if (m_jdlsState == JdlsState.JDLS_REWARD && Stage != DraftStage.NoEntry)
            JxPopupWindow.ShowText("DRAFT_CLAIM_FIRST");
        else if (m_jdlsState != JdlsState.JDLS_RECORD)
            CloseThisWindow();
    }

    private void OnClicRuleButton() => m_rule.SetActive(true);

    private void OnClicRuleCloseButton() => m_rule.SetActive(false);
}
