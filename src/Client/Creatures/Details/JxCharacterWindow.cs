/*
 * Shows one creature at a time on one of several pages, with its details beside them. The static
 * openers choose a creature and a page and end in Create(type, card), which makes the window if
 * needed, then calls ShowDetails and ShowPanel in that order. ShowPanel alone changes
 * m_CurrentWindowType; F_Update redraws the current page without leaving it. ShownCard asks that
 * page for its creature, and the handlers that depend on it do nothing when it is null.
 */
using static Fernreach.Client.Creatures.Details.enCharacterWindowsType;

namespace Fernreach.Client.Creatures.Details;

/// <summary>The window of the player's creatures: tabs, the chosen tab's page, and the creature itself.</summary>
public partial class JxCharacterWindow : JxUIWindow
{
    private const string StorageSprite = "nurturance_13";
    private const string LeaveStorageSprite = "break_com";
    private static readonly Vector3 DetailPlace = new(453, -17, 0);
    private static readonly Vector3 WalletPlace = new(538, 324, 0);
    /// <summary>
    /// Set in OnCreate. GetInstance passes it through OrNull, so that callers can rely on a plain
    /// null test.
    /// </summary>
    private static JxCharacterWindow? m_self;

    [Bound]
    public Sprite m_myComputerIcon = null!;

    [Bound]
    public Label m_myComputerLabel = null!;

    [Bound]
    public SceneObject m_leftTabsGroup = null!;

    [Bound]
    public SceneObject m_computerHatchRedPoint = null!;

    [Bound]
    public Grid m_recoverEffectNode = null!;

    [Bound]
    public Dictionary<enCharacterWindowsType, JxUICharacterWindowBase> m_AllPanel = [];

    /// <summary>
    /// Null until the first ShowDetails, whatever its type says. ShowPanel, ShowExperience and
    /// EnterEatExpPotionPanel use it unchecked, so they must run after that.
    /// </summary>
    public JxCharacterShowPanel m_characterShowPanel = null!;
    /// <summary>
    /// The creature last given to ShowPanel. F_Update(card) does not touch it, so it can differ
    /// from ShownCard, which reads the page itself.
    /// </summary>
    public Card? m_CurrentShowCard;
    public JxUICharacterBtnList m_BtnListControl = null!;

    private enCharacterWindowsType m_CurrentWindowType;
    /// <summary>
    /// Written at each switch to or from the storage. While it is true, CloseWindow returns to the
    /// storage instead of closing.
    /// </summary>
    private bool m_isTrainMode;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;
    private JxUICharacterTeamShow TeamPage => (JxUICharacterTeamShow)m_AllPanel[Team];
    private JxUICharacterMyComputerPanel StoragePage => (JxUICharacterMyComputerPanel)m_AllPanel[MyComputer];
    private Card? ShownCard => m_AllPanel.GetValueOrDefault(m_CurrentWindowType)?.F_GetShowCard();

    public static JxCharacterWindow? GetInstance() => m_self.OrNull();

    /// <summary>Opens on the leader of the adventure team; without a team nothing opens.</summary>
    public static JxCharacterWindow? Create() => CreateForLeader(Team);

    /// <summary>
    /// Reuses an active window and asks for a new one only if it is missing, doomed or inactive.
    /// GetInstance must come after CreateWindow, because OnCreate sets m_self. ShowDetails comes
    /// before ShowPanel because it makes the panel that ShowPanel uses; it also redraws the details
    /// when ShowPanel returns early.
    /// </summary>
    public static JxCharacterWindow? Create(enCharacterWindowsType type, Card card)
    {
        if (m_self == null || m_self.Object.IsDoomed || !m_self.Object.IsActive)
            JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_CHARACTER);
        var window = GetInstance();
        // The tab column marks the creature whichever page it opens on.
        Messenger.Broadcast(JxMacro.UpTeamInterface, card);
        window?.ShowDetails(card);
        window?.ShowPanel(type, card);
        return window;
    }

    /// <summary>
    /// Opens the leader's team page first and then acts like a press on the tab, so a type such as
    /// Upgrade appears as a popup over that page.
    /// </summary>
    public static void Create(enCharacterWindowsType type) => Create()?.OnClickTypeBtn(type);

    /// <summary>Opens on the team, or on the storage when that is where the creature is.</summary>
    public static void Create(long serId)
    {
        // A team member's id opens the leader's page, not that member's own. For a stored creature
        // the slot is picked only after the storage page is up. An id found in neither place opens
        // nothing.
        if (JxTeamsData.SharedInstance.IsInPveFormation(serId))
            Create();
        else if (Store.GetPbCharacter(serId) is { } card && Create(MyComputer, card) is { } window)
            window.StoragePage.RefreshSlotGoListAndClick(serId);
    }

    /// <summary>Opens on the player's best creature of a species, one of the team before others. Without any it opens on the leader, and says so.</summary>
    public static void CreateForSpecies(int speciesId)
    {
        var teams = JxTeamsData.SharedInstance;
        // Tuples compare their first item first, and false sorts below true, so a team member at
        // level 5 beats a stored creature at level 60. Level decides only within the same group.
        // An empty list gives null.
        var best = Store.GetCardsOfSpecies(speciesId).MaxBy(card => (teams.IsInPveFormation(card.id), card.level));
        if (best == null)
        {
            Create();
            JxPopupWindow.ShowText("ROSTER_NOT_OWNED", Store.GetLocalCharacter(speciesId)?.m_name);
        }
        else if (teams.IsInPveFormation(best.id))
            Create(Team, best);
        else
            Create(best.id);
    }

    public static void CreateForEatExp() => Create()?.EnterEatExpPotionPanel();

    public static void OpenHardValuePanel() => Create()?.TeamPage.HardValueBtnListen();

    /// <summary>
    /// Create leaves the window on the team page, so the toggle leads into the storage and not out
    /// of it.
    /// </summary>
    public static void CreateForComputer() => Create()?.OpenMyComputerPanel();

    public static void OpenAwakeUI() => CreateForLeader(Awake);

    public enCharacterWindowsType F_GetCurrentOpenType() => m_CurrentWindowType;

    public bool IsTrainMode() => m_isTrainMode;

    [Unused]
    public JxUICharacterWindowBase? F_GetWindowByType(enCharacterWindowsType type)
    {
        if (!m_AllPanel.TryGetValue(type, out var panel))
            Log.Error($"The creature window has no page for {type}.");
        return panel;
    }

    [Unused]
    public Card? GetShowCard() => F_GetWindowByType(m_CurrentWindowType)?.F_GetShowCard();

    public void ShowPanel(enCharacterWindowsType type, Card showCard)
    {
        // A type without a page is ignored, and so is a request for what is already shown; another
        // creature on the same page goes through. ShownCard depends on m_CurrentWindowType, so
        // this test must stay ahead of the assignment below.
        if (!m_AllPanel.TryGetValue(type, out var page) || (type == m_CurrentWindowType && showCard == ShownCard))
            return;
        (m_CurrentWindowType, m_CurrentShowCard) = (type, showCard);
        foreach (var other in m_AllPanel.Values.Where(other => other != page))
            other.F_SetPanelState(false, showCard);
        m_BtnListControl.Highlight(type);
        page.F_SetPanelState(true, showCard);

        var inStorage = type == MyComputer;
        m_leftTabsGroup.SetActive(!inStorage);
        SetMyComputerBtnSprite(inStorage ? LeaveStorageSprite : StorageSprite);
        m_myComputerLabel.Text = Localization.Get(inStorage ? "ROSTER_TEAM" : "ROSTER_STORAGE");
        m_characterShowPanel.F_SetHatchState(!inStorage);
        m_characterShowPanel.StandByTabs(!inStorage);
        ShowExperience();
    }

    /// <summary>Shows the creature's experience and the button for more, unless the page beside them does so itself.</summary>
    public void ShowExperience()
    {
        // ShowsExperience counts only while the team page is the current one. The storage page
        // passes true to both calls below, and other pages pass true and then false.
        var isOnPage = m_CurrentWindowType == Team && TeamPage.ShowsExperience;
        m_characterShowPanel.ShowExperience(!isOnPage);
        m_characterShowPanel.ActiveUpgradeExpBtn(isOnPage || m_CurrentWindowType == MyComputer);
    }

    /// <summary>
    /// The sprite name also serves as state: UpdateHatchRedPoint compares it with StorageSprite, so
    /// the name must be set before the refresh.
    /// </summary>
    public void SetMyComputerBtnSprite(string name)
    {
        m_myComputerIcon.SpriteName = name;
        UpdateHatchRedPoint();
    }

    [Unused]
    public void OnClickTypeBtn(enCharacterWindowsType type, Card showCard)
    {
        if (type != m_CurrentWindowType)
            ShowPanel(type, showCard);
    }

    public void OnClickTypeBtn(enCharacterWindowsType type)
    {
        // The storage toggles; Evolution, Mega and Upgrade open something on top and leave the
        // current page alone; the remaining types switch pages.
        if (ShownCard is not { } card)
            return;
        switch (type)
        {
            case MyComputer:
                OpenMyComputerPanel();
                break;
            case enCharacterWindowsType.Evolution:
                WindowPopupBase.F_Create<JxUIEvolutionPopup>(new WP_EvolutionData { v_ShowCard = card });
                break;
            // The guarded case must stay above the plain one, which catches species without a mega
            // form and only shows a tip.
            case Mega when Store.F_IsHaveMega(card.cardId):
                JxUIMegaEvoPanel.Create(card);
                break;
            case Mega:
                JxPopupWindow.ShowText("Mega_Tips");
                break;
            case Upgrade:
                WindowPopupBase.F_Create<JxUICharacterUpgradePanel>(new WP_UpgradeData { v_Card = card });
                break;
            default:
                ShowPanel(type, card);
                break;
        }
    }

    /// <summary>Goes to the storage, or from there back to the team.</summary>
    public void OpenMyComputerPanel() => ToggleStorage(ShownCard, isTraining: false);

    /// <summary>Leaves the storage to raise one creature, which need not be in the team.</summary>
    public void F_OpenTrainMode(Card card) => ToggleStorage(card, isTraining: true);

    public void F_Update()
    {
        if (ShownCard is { } card)
            F_Update(card);
    }

    /// <summary>
    /// The page is redrawn first, and the details then follow the creature it reports, which need
    /// not be the one passed in. The argument is used for the details only if the page reports
    /// none.
    /// </summary>
    public void F_Update(Card card)
    {
        m_AllPanel.GetValueOrDefault(m_CurrentWindowType)?.F_SetPanelState(true, card);
        ShowDetails(ShownCard ?? card);
    }

    /// <summary>The first of the team that has not reached its keeper's level.</summary>
    public static Card? OneToRaise()
    {
        // The lower of the two limits counts. With a player at level 40 and a maximum of 100, a
        // creature at 40 is passed over and one at 39 is found.
        int highest = Math.Min(JxPlayer.sharedInstance.GetLv(), Store.m_maxLv);
        return JxTeamsData.SharedInstance.GetPveTeamCardList().Find(card => card.level < highest);
    }

    public void ShowOneToRaise()
    {
        if (OneToRaise() is { } card)
            F_Update(card);
    }

    /// <summary>The one of the team that is ready for a new form, or has the fewest levels to go, if there is one.</summary>
    public static Card? OneToEvolve() =>
        JxTeamsData
            .SharedInstance.GetPveTeamCardList()
            .Where(card => !Store.IsNormalEvoTop(card.cardId))
            .MinBy(card => Math.Max(Store.GetEvolutionNeedLv(card.cardId) - card.level, 0));

    /// <summary>
    /// OneToEvolve cuts the missing levels off at 0. If level 16 is needed, creatures at 16 and 20
    /// both count as 0 and one at 14 as 2; on a tie the earlier one in the team wins. Without a
    /// candidate the window stays as it is.
    /// </summary>
    public void ShowOneToEvolve()
    {
        if (OneToEvolve() is { } card)
            F_Update(card);
    }

    /// <summary>The first of the team that has grown into a move and does not use it.</summary>
    public static Card? OneToTeach() =>
        JxTeamsData
            .SharedInstance.GetPveTeamCardList()
            .Find(card =>
                Store
                    .GetUnLockGrowSkillList(JxCharacterDataMgr.SpeciesOf(card)?.m_growSkillReference ?? 0, card.level)
                    .Exists(row => !card.skills.Exists(known => known.skillId == row.m_skillId && known.@using))
            );

    /// <summary>
    /// OneToTeach looks for an entry with the move's id that is also marked as in use, so a
    /// creature that knows a move but has it switched off is still picked.
    /// </summary>
    public void ShowOneToTeach()
    {
        if (OneToTeach() is { } card)
            F_Update(card);
    }

    public void SetToggleRedDot(enCharacterWindowsType type, bool show) => m_BtnListControl.SetToggleRedDot(type, show);

    public void EnterEatExpPotionPanel()
    {
        // The creature comes from the details panel, not from the page. At the maximum level the
        // method stops before it changes pages. Otherwise the team page has to be up before the
        // broadcast that opens the potions.
        var card = m_characterShowPanel.GetCurrCardInfo();
        if (card.level >= Store.m_maxLv)
        {
            JxPopupWindow.ShowText("CHARACTER_IS_TOP_LV");
            return;
        }
        // Only the team page offers potions.
        ShowPanel(Team, card);
        Messenger.Broadcast(JxMacro.E_Open_Eat_ExpPanel);
    }

    [Unused]
    public void UpgradeBreakSucc()
    {
        Messenger.Broadcast(JxMacro.CST_CHARACTER_UPDATE_RED_POINT);
        if (ShownCard is { } card)
            Messenger.Broadcast(JxMacro.CST_CHARACTER_CHANGE_SUCC, card.id);
        Messenger.Broadcast(JxMacro.CST_UPDATE_TEAM_FORMATION);
        F_Update();
    }

    public void UpdateHatchRedPoint()
    {
        var hasEgg = DotTable.IsLit(Dot.Eggs);
        // The button carries a dot only while it leads to the storage; the dot on the storage page
        // depends on the eggs alone.
        m_computerHatchRedPoint.SetActive(hasEgg && m_myComputerIcon.SpriteName == StorageSprite);
        StoragePage.m_hatchBtnRedPoint.SetActive(hasEgg);
    }

    public void CloseWindow()
    {
        // The first close in train mode goes back to the storage, and OpenMyComputerPanel clears
        // the flag on the way, so the next close really closes.
        if (m_isTrainMode)
        {
            OpenMyComputerPanel();
            return;
        }
        JxWaitingWindow.HideWaitingWindow();
        JxLockScreenWindow.Hide();
        JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_CHARACTER);
        Messenger.Broadcast(JxMacro.CLOSE_CHARACTER_WINDOW_UPDATE_CITY_FORMATION);
    }

    protected override void OnCreate()
    {
        // The button list must exist before OnEnable, which uses it. The egg message is followed
        // for the window's whole life, while server replies are taken only when it is enabled.
        m_self = this;
        m_BtnListControl = new JxUICharacterBtnList(m_leftTabsGroup, OnClickTypeBtn);
        TeamPage.TakeOverTabs();
        JxGoldComponent.Create(Object, WalletPlace, false);
        this.WhileAlive.Add(JxMacro.E_HATCH_COMPUTER_RED_POINT, UpdateHatchRedPoint);
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(NetworkProc);
        m_BtnListControl.F_OnEnable();
        UpdateHatchRedPoint();
    }

    protected override void OnDisable() => m_BtnListControl.F_OnDisable();

    /// <summary>
    /// The first in the team list is the leader. An empty team shows a text and gives null, at
    /// which the callers' null tests stop.
    /// </summary>
    private static JxCharacterWindow? CreateForLeader(enCharacterWindowsType type)
    {
        if (JxTeamsData.SharedInstance.GetPveTeamCardList() is [var leader, ..])
            return Create(type, leader);
        JxPopupWindow.ShowText("ROSTER_NO_CREATURE");
        return null;
    }

    private void OpenResetPopup()
    {
        if (ShownCard is { } card)
            WindowPopupBase.F_Create<JxUICharacterResetPanel>(new WP_ResetData { v_Card = card });
    }

    private void ToggleStorage(Card? card, bool isTraining)
    {
        // The flag is set even when there is no creature to show. From the storage the way leads
        // to the team page, and from any other page to the storage.
        m_isTrainMode = isTraining;
        if (card != null)
            ShowPanel(m_CurrentWindowType == MyComputer ? Team : MyComputer, card);
    }

    private void ShowDetails(Card card)
    {
        // Made on first use and kept for later creatures.
        if (m_characterShowPanel == null)
            m_characterShowPanel = JxCharacterShowPanel.Create(Object, DetailPlace);
        m_characterShowPanel.Show(JxUICharacterBaseItem.F_CreateBaseItem(card));
    }
}
