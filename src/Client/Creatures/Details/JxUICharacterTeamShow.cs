/*
 * Shows the team's slots, or a single slot in train mode, beside one of three views of the chosen
 * creature. F_Update is the central path: it switches the view, fills the slots, settles which
 * creature is shown, and then refreshes what depends on that choice. Clicks on slots and view
 * buttons lead back to it, directly or through the window. The info and skill panels are plain
 * objects built in OnCreate, so this page passes its enable and disable events on to them. The
 * window may be absent, so calls to it are conditional.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>The creature window's first page: the adventure team, and the chosen member's stats, moves, talents or effort.</summary>
public class JxUICharacterTeamShow : JxUICharacterWindowBase
{
    public enum SwitchType
    {
        E_ABILITY = 0,
        E_INDIVIDUA = 1,
        E_HARDVALUE = 2,
    }

    [Bound]
    public Grid m_Grid = null!;

    [Bound]
    public SceneObject m_abilityBtn = null!;

    [Bound]
    public SceneObject m_individuaBtn = null!;

    [Bound]
    public SceneObject m_hardValueBtn = null!;

    [Bound]
    public JxUICharacterDrawAblityLine m_drawAbility = null!;

    [Bound]
    public List<Label> m_abilityLabelList = [];

    [Bound]
    public SceneObject m_abilityNode = null!;

    [Bound]
    public JxUIHardValuePanel m_hardValuePanel = null!;

    private readonly List<JxUITeamPetIcon> m_CardSlotList = [];
    private JxUITeamPetIcon m_trainCardSlot = null!;
    private JxUICharacterTeamShow_Info m_InfoPanel = null!;
    private JxUICharacterTeamShow_Skill m_SkillPanel = null!;
    /// <summary>
    /// Starts at zero, which is E_ABILITY, and is kept while the page is hidden, so the page comes
    /// back in the view last chosen.
    /// </summary>
    private SwitchType m_currSwitchType;

    private static JxCharacterWindow? Window => JxCharacterWindow.GetInstance();
    private static JxTeamsData Teams => JxTeamsData.SharedInstance;

    /// <summary>
    /// False only in the effort view, where the info panel is hidden as well.
    /// </summary>
    public bool ShowsExperience => m_currSwitchType != SwitchType.E_HARDVALUE;

    /// <summary>Three of the window's tabs are views of this page.</summary>
    public void TakeOverTabs()
    {
        m_abilityBtn.OnClick(AbilityBtnListen);
        m_individuaBtn.OnClick(IndividuaBtnListen);
        m_hardValueBtn.OnClick(HardValueBtnListen);
    }

    public void AbilityBtnListen() => OpenView(SwitchType.E_ABILITY);

    public void IndividuaBtnListen() => OpenView(SwitchType.E_INDIVIDUA);

    public void HardValueBtnListen() => OpenView(SwitchType.E_HARDVALUE);

    public override void F_Update(Card card)
    {
        // Comes first because InitSelfValueGroup draws the chart only if this call has made
        // m_abilityNode active.
        SwitchPanel(m_currSwitchType);
        var isTraining = Window?.IsTrainMode() == true;
        m_trainCardSlot.F_GetSelf().SetActive(isTraining);
        m_Grid.Object.SetActive(!isTraining);
        if (isTraining)
            CreateTrainCard(card);
        else
            CreateTeamCardList(Teams.GetPveTeamCardList(), card);
        // Sends m_ShowCard and not the parameter: filling the team list may have settled on
        // another creature. The tab list uses this message to set its Mega icon.
        Messenger.Broadcast(JxMacro.UpTeamInterface, m_ShowCard);
        InitSelfValueGroup();
        if (m_currSwitchType == SwitchType.E_HARDVALUE)
            m_hardValuePanel.Show(m_ShowCard);
    }

    public void SwitchPanel(SwitchType view)
    {
        // Must be set before the rest, since ShowsExperience is computed from it.
        m_currSwitchType = view;
        m_InfoPanel.m_Self.SetActive(ShowsExperience);
        m_SkillPanel.m_SelfTrans.SetActive(view == SwitchType.E_ABILITY);
        m_abilityNode.SetActive(view == SwitchType.E_INDIVIDUA);
        m_hardValuePanel.Object.SetActive(view == SwitchType.E_HARDVALUE);
        Window?.m_BtnListControl.Highlight(
            view switch
            {
                SwitchType.E_ABILITY => m_abilityBtn,
                SwitchType.E_INDIVIDUA => m_individuaBtn,
                _ => m_hardValueBtn,
            }
        );
        Window?.ShowExperience();
    }

    public static void SetUpgradeQualityRedPoint(Card card) =>
        Window?.SetToggleRedDot(
            enCharacterWindowsType.Upgrade,
            JxCharacterRedPointDataMgr.GetInstance().CheckUpgradeQualityRedPoint(card)
        );

    protected override void OnCreate()
    {
        m_InfoPanel = new JxUICharacterTeamShow_Info(Object.Child("PetInfo"), this);
        m_SkillPanel = new JxUICharacterTeamShow_Skill(Object.Child("SkillInfo"));
        var hang = Object.Child("TreamIcon/DragHang");
        // Each child of the grid becomes a slot, so the scene decides how many there are. Only
        // these slots get the rearranging callback; the training slot gets null.
        m_CardSlotList.AddRange(
            m_Grid.Object.Children.Select(place => new JxUITeamPetIcon(place, hang, UpdateTeamDate))
        );
        m_trainCardSlot = new JxUITeamPetIcon(Object.Child("TreamIcon/UITeamPet_Train"), hang, null);
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.Add(JxMacro.CST_CHARACTER_UPDATE_RED_POINT, ShowDots);
        m_InfoPanel.F_OnEnable();
        m_SkillPanel.F_OnEnable();
    }

    protected override void OnDisable()
    {
        m_InfoPanel.F_OnDisable();
        m_SkillPanel.F_OnDisable();
    }

    private void OpenView(SwitchType view)
    {
        // Stored before the branch, so that if the page is hidden, the F_Update that runs when the
        // window shows it already opens the requested view.
        m_currSwitchType = view;
        if (Object.IsActive)
            F_Update(m_ShowCard);
        else
            Window?.OnClickTypeBtn(enCharacterWindowsType.Team);
    }

    private void CreateTeamCardList(List<Card> team, Card wanted)
    {
        // Prefers the wanted creature, then the first team member, and takes the wanted one from
        // outside only if the team is empty. With a team of ids 11 and 12, a request for 30 shows
        // 11. The choice has to precede the loop, which compares each slot with m_ShowCard.
        SetShowPet(team.Find(card => card.id == wanted.id) ?? team.FirstOrDefault() ?? wanted);
        foreach (var (index, place) in m_CardSlotList.Index())
        {
            if (team.ElementAtOrDefault(index) is { } member)
                place.F_SetMode(member, OnClickPetIcon, isTrainPet: false);
            else
                place.F_SetNull();
            place.F_SetSelectState(place.F_GetCardId() == m_ShowCard.id);
        }
        TeamRow.SetSlotName(m_Grid, m_CardSlotList.Select(place => place.F_GetSelf()));
    }

    private void CreateTrainCard(Card card)
    {
        SetShowPet(card);
        m_trainCardSlot.F_SetMode(card, null, isTrainPet: true);
        m_trainCardSlot.F_SetSelectState(true);
    }

    /// <summary>
    /// Runs both on the red point message and whenever another creature is chosen. The dots on the
    /// tabs concern the shown creature alone, while each slot refreshes its own.
    /// </summary>
    private void ShowDots()
    {
        Window?.SetToggleRedDot(enCharacterWindowsType.Evolution, DotTable.IsLit(Dot.Evolution, m_ShowCard));
        Window?.SetToggleRedDot(enCharacterWindowsType.Mega, DotTable.IsLit(Dot.ApexForm, m_ShowCard));
        // The button for new moves is on the first view.
        Window?.SetToggleRedDot(
            enCharacterWindowsType.Team,
            m_currSwitchType != SwitchType.E_ABILITY && DotTable.IsLit(Dot.NewMove, m_ShowCard)
        );
        m_SkillPanel.ShowDot();
        m_CardSlotList.ForEach(place => place.ShowDot());
        m_trainCardSlot.ShowDot();
    }

    private void SetShowPet(Card card)
    {
        // Set before ShowDots, which reads it to decide the tabs' dots.
        m_ShowCard = card;
        m_InfoPanel.F_SetModel(card);
        m_SkillPanel.F_SetModel(card);
        ShowDots();
        SetUpgradeQualityRedPoint(card);
        Messenger.Broadcast(JxMacro.E_SHOW_SELECT_PET, JxUICharacterBaseItem.F_CreateBaseItem(card));
    }

    /// <summary>
    /// The card is taken as present because this handler is handed to a slot only together with a
    /// member.
    /// </summary>
    private void OnClickPetIcon(JxUICharacterBaseSlot icon) => F_Update(icon.GetCardInfo()!);

    private void InitSelfValueGroup()
    {
        // The position in the label list selects the stat: label 0 shows E_HP, label 2 shows E_HP
        // + 2. The labels must therefore be bound in the order of PBCardAblityType.
        List<int> values =
        [
            .. m_abilityLabelList.Select(
                (_, index) =>
                    JxCharacterDataMgr.SharedInstance.GetPbCardAblity(m_ShowCard, PBCardAblityType.E_HP + index)
            ),
        ];
        foreach (var (label, value) in m_abilityLabelList.Zip(values))
            label.Text = $"{value}";
        if (m_abilityNode.IsActive)
            m_drawAbility.SetAbilityPoint(values);
    }

    /// <summary>
    /// Reads the new team order from where the slots now stand on screen, not from their order in
    /// the list, and hands over the card ids in that order.
    /// </summary>
    private void UpdateTeamDate() =>
        Teams.Rearrange(
            Teams.GetPveTeamInfo(),
            m_CardSlotList.OrderBy(place => place.F_GetObjPos()).Select(place => place.F_GetCardId())
        );

    private void RecoverBtnListen() => JxCityMainUICtrl.RecoverCharacter();
}
