/*
 * Lets the player choose a team for the mode that the hub names, with a FormationBoard doing the
 * drawing and the taps. OnCreate reads the mode and writes the rule; OnStart gives the board its
 * list and its reasons for refusal, then shows the stored team or an empty one. Route ties each
 * mode to its stored text and to the event that returns the result. A defending window hands the
 * team back in CloseUI, while a challenge goes through OnClickGoGame, which sends the team itself.
 */
using static Fernreach.Client.Creatures.Teams.Formationtype;

namespace Fernreach.Client.Creatures.Teams;

/// <summary>Puts together the team of a game mode and hands it back to the feature that asked.</summary>
public class JxEnterGameUIWindow : JxUIWindow
{
    /// <summary>
    /// Used both by the list and by the notice about unlisted creatures, so the two agree.
    /// </summary>
    private const int LowestLevel = 10;
    private const int RoyalPlaces = 3;
    private const int PartyPlaces = 4;

    /// <summary>The element that each hall demands.</summary>
    private static readonly Dictionary<Formationtype, int> HallElements = new()
    {
        [FORMATION_PVP_FIRE] = 9,
        [FORMATION_PVP_WATER] = 10,
        [FORMATION_PVP_GRASS] = 11,
        [FORMATION_PVP_POISON] = 3,
        [FORMATION_PVP_INSECT] = 6,
        [FORMATION_PVP_ROCK] = 5,
    };

    [Bound]
    public FormationBoard m_board = null!;

    [Bound]
    public Label m_title = null!;

    [Bound]
    public Label m_RuleLabel = null!;

    [Bound]
    public SceneObject m_ChallengeBtn = null!;

    [Bound]
    private SceneObject _doneButton = null!;

    [Bound]
    private JxEnterGameUIRun _missionPanel = null!;

    /// <summary>
    /// Set once in OnCreate. The list, the route, the places and the rules all depend on it, so
    /// none of them may be read earlier.
    /// </summary>
    private Formationtype _mode;

    /// <summary>The team as the board showed it first.</summary>
    private string _shown = "";

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;
    private static JxTeamsData Teams => JxTeamsData.SharedInstance;
    /// <summary>
    /// Decides which duties keep a creature away, both for refusing a tap and for filtering the
    /// stored team.
    /// </summary>
    private CreatureUse Use => _mode == FORMATION_SEND_TASK ? CreatureUse.Mission : CreatureUse.Team;
    private static bool IsDefending => Hub.m_GoGameStyle == GoGameStyle.GOGAME_DEFEND;
    private bool IsMuseum => _mode == FORMATION_PVP_ROAD_MUSEUM;

    /// <summary>The player's creatures as they are in this mode.</summary>
    private List<Card> Owned =>
        _mode switch
        {
            FORMATION_PVP3 => Hub.m_GoGameCard,
            FORMATION_FAIR_PVP => FormationBoard.AtFairLevel(JxCharacterDataMgr.SharedInstance.GetPbCharacterList()),
            _ => JxCharacterDataMgr.SharedInstance.GetPbCharacterList(),
        };

    /// <summary>
    /// Modes without a lowest level. Dispatch takes creatures as they are, and fair battles give
    /// them all one level where one is configured.
    /// </summary>
    private bool AdmitsTheYoung => _mode is FORMATION_SEND_TASK or FORMATION_FAIR_PVP;

    /// <summary>
    /// True for the museum and the halls in HallElements. Their stored team is also filtered by
    /// IsAdmitted, and OnClickGoGame accepts them.
    /// </summary>
    private bool m_isTypeGame => IsMuseum || HallElements.ContainsKey(_mode);

    /// <summary>Where the mode's team comes from, and the event that hands it back.</summary>
    private (string Team, JxMacro? Returns) Route =>
        _mode switch
        {
            FORMATION_PVE => (Teams.GetPveTeamInfo().ToText(), null),
            FORMATION_PVP => (Hub.GetFormationPVP().m_FormationInfo, null),
            FORMATION_PVP2 => (Teams.GetRealPvpTeamCardListString(), JxMacro.CAST_GOGAME_FORMATION),
            FORMATION_PVP3 => (Hub.m_Pvp3Formation, JxMacro.CAST_GOGAME_VlANE_FORMATION),
            FORMATION_PVP_ANIMAT => (Hub.GetFormationAnimat().m_FormationInfo, JxMacro.CAST_GOGAME_ANIMAT_FORMATION),
            FORMATION_PVP_GULIDWAR => (
                Hub.GetFormationGulidWar().m_FormationInfo,
                JxMacro.CAST_GOGAME_GULIDWAR_FORMATION
            ),
            FORMATION_PVP_ROYAL => (Hub.F_GetRotayFormation().m_FormationInfo, JxMacro.CAST_GOGAME_ROYALSD_FORMATION),
            FORMATION_PVP_ROYAL_SD => (
                Hub.F_GetRotaySDFormation().m_FormationInfo,
                JxMacro.CAST_GOGAME_ROYALSD_FORMATION
            ),
            FORMATION_PVP_TEAM_PVP => (Hub.F_GetTeamPVP().m_FormationInfo, JxMacro.CAST_TEAM_PVP_FORMATION),
            FORMATION_PVP_TEAM_PVE => (Hub.F_GetTeamPVE().m_FormationInfo, JxMacro.CAST_TEAM_PVE_FORMATION),
            FORMATION_SEND_TASK => (Hub.m_Send_Task.m_FormationInfo, JxMacro.CAST_GOGAME_SEND_TASK),
            FORMATION_FAIR_PVP => (Teams.GetFairPvpTeamCardListString(), JxMacro.CAST_GOGAME_FAIR_FORMATION),
            FORMATION_STANDARD_PVP => (
                Teams.GetStandardPvpTeamCardListString(),
                JxMacro.CAST_GOGAME_STANDATD_FORMATION
            ),
            _ => (
                Hub.GetDaoGuanFormationPVP(FORMATION_PVP_ROAD_MUSEUM).m_FormationInfo,
                JxMacro.CAST_GOGAME_MUSEUM_FORMATION
            ),
        };

    /// <summary>
    /// The board hides places beyond this number and cuts the team to it: a stored royal team of
    /// five starts with its first three.
    /// </summary>
    private int m_OpenTotal =>
        _mode switch
        {
            FORMATION_PVP_ROYAL or FORMATION_PVP_ROYAL_SD => RoyalPlaces,
            FORMATION_PVP_TEAM_PVP or FORMATION_PVP_TEAM_PVE => PartyPlaces,
            _ => FormationText.Places,
        };

    public string GetTeam() => m_board.Text;

    public void CloseUI()
    {
        // A look changes nothing: the board may have closed gaps, or may have started out empty.
        var (isChanged, team) = (GetTeam() != _shown, GetTeam());
        // The stored text goes back as it was, including members whom the board left out because
        // they are busy or not admitted.
        if (!isChanged)
            team = Route.Team;
        JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_ENTERGAMEUI);
        // When not defending, closing hands nothing back, since OnClickGoGame sends the team
        // itself.
        if (!IsDefending)
            return;
        // The PVE and PVP modes have no event. PVP is sent to the server below instead.
        if (Route.Returns is { } returns)
            Messenger.Broadcast(returns, team);
        // The run or the room may have ended for a mate who was choosing, and nobody is left there to save it.
        if (_mode == FORMATION_PVP_TEAM_PVE && JxDupMgr.instance == null)
            JxTeamsData.SaveModeTeam(TeamType.E_TYPE_TEAM_PVE, team);
        else if (_mode == FORMATION_PVP_TEAM_PVP && JxUITeamPvpWindow.GetInstance() == null)
            JxTeamsData.SaveModeTeam(TeamType.E_TYPE_TEAM_PVP, team);
        // PVP2 keeps its team in the hub, whether changed or not. PVP sends a request, so it does
        // so only after a change.
        if (_mode == FORMATION_PVP2)
            Hub.m_FormationPVP2.m_FormationInfo = team;
        else if (_mode == FORMATION_PVP && isChanged)
            UpdatePvPFormation();
    }

    /// <summary>Saves the arena's defence team if it has changed.</summary>
    public void UpdatePvPFormation()
    {
        // Compares with the stored text, where CloseUI compares with the first one shown. A player
        // who rearranges the board back into the stored order causes no request.
        var team = GetTeam();
        if (team != Hub.GetFormationPVP().m_FormationInfo)
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_UPDATE_FORMATION_1502,
                new UpdateFormationCS
                {
                    formations =
                    {
                        new Formation { type = (int)TeamType.E_TYPE_PVP, info = team },
                    },
                }
            );
    }

    protected override void OnCreate()
    {
        _mode = Hub.m_GoGametype;
        m_title.Text = Hub.m_GoGameTitleName;
        // An element hall comes first: the fire hall has element 9, so the name under
        // ELEMENT_TYPE_EX_9 replaces the "&". Next comes the museum's own text if it has one, and
        // otherwise the dispatch rule or the general one.
        m_RuleLabel.Text =
            HallElements.TryGetValue(_mode, out var element)
                ? Localization.Get("ACTIVITY_TITLE_567").Replace("&", Localization.Get($"ELEMENT_TYPE_EX_{element}"))
            : IsMuseum && Hub.m_BattleStr != "" ? Hub.m_BattleStr
            : Localization.Get(_mode == FORMATION_SEND_TASK ? "DISPATCH_PICK_RULE" : "ACTIVITY_TITLE_167");
        // The pattern matches only if there is at least one reason, so the rule stays as it is
        // when nobody is missing.
        if (Unlisted().ToList() is [_, ..] unlisted)
            m_RuleLabel.Text += " " + Localization.Format("TEAM_UNLISTED", string.Join(", ", unlisted));
        m_ChallengeBtn.SetActive(!IsDefending);
        _doneButton.SetActive(IsDefending);
        if (_mode == FORMATION_SEND_TASK && jxSendTaskMain.SharedInstance?.OpenMissionId is { } sendId)
            CompareWithMission(sendId);
    }

    protected override void OnStart()
    {
        // The board calls this anew at every redraw, which lets the museum's list narrow or widen
        // with each creature placed or removed.
        m_board.Offer = () => IsMuseum ? UpdateBackCard(SetPanelAndGetList()) : SetPanelAndGetList();
        // Duties are checked before health, so a fainted creature that is also busy is refused for
        // its duty. Health counts only where the board shows it, which is in PVP3.
        m_board.Refusal = card =>
            CreatureDuties.WhyNot(card, Use)
            ?? (m_board.ShowsHealth && card.hp <= 0 ? Localization.Get("ACTIVITY_TITLE_307") : null);
        (m_board.KeepsOne, m_board.ShowsHealth) = (IsDefending && !IsMuseum, _mode == FORMATION_PVP3);
        // Both ways end in the board's Show, which draws with the list, refusal and flags set
        // above, so those have to come first.
        if (Hub.m_GoGameOpenStyle == GoGameOpenStyle.GOGAMEOPEN_YES)
            SetPetListYes();
        else
            SetPetListNo();
        // Taken after Show, because the board may have closed gaps or dropped members. Compared
        // with the stored text, such a team would look changed by the player.
        _shown = GetTeam();
    }

    /// <summary>Why the player may miss some of their creatures. What else keeps one away is told when it is clicked, or stands in the rule.</summary>
    private IEnumerable<string> Unlisted()
    {
        // Creatures that IsImprMat picks out are left out of the list without a notice. Each
        // condition below mirrors a filter of SetPanelAndGetList or IsAdmitted, so a change to one
        // needs the same change here.
        var owned = Owned.FindAll(card => !JxCharacterDataMgr.IsImprMat(card));
        if (!AdmitsTheYoung && owned.Exists(card => card.level < LowestLevel))
            yield return Localization.Format("TEAM_UNLISTED_YOUNG", LowestLevel);
        if (_mode != FORMATION_FAIR_PVP && owned.Exists(card => Hub.GetPetIsFetters(card.id)))
            yield return Localization.Get("TEAM_UNLISTED_GROUP");
        if (_mode == FORMATION_STANDARD_PVP && !owned.TrueForAll(IsAdmitted))
            yield return Localization.Get("TEAM_UNLISTED_BANNED");
    }

    /// <summary>
    /// A creature without a known species has no element, since null == true is false.
    /// </summary>
    private static bool Has(Card card, int element) => JxCharacterDataMgr.SpeciesOf(card)?.HasElement(element) == true;

    /// <summary>
    /// The cast keeps the fraction: 50 of 200 gives 0.25, where whole numbers would give 0.
    /// </summary>
    private static float HealthOf(Card card) => (float)card.hp / JxCharacterDataMgr.GetCharacterAbility(card).m_hp;

    /// <summary>The healthiest first; the fainted keep their order at the end.</summary>
    private static List<Card> SortCarsByBlood(IEnumerable<Card> cards) =>
        [.. cards.OrderByDescending(HealthOf).ThenByDescending(card => card.hp > 0 ? card.level : 0)];

    /// <summary>
    /// This filters as well as sorts: a quality below 1 or above the maximum drops the creature
    /// from the list. Equal qualities keep their incoming order.
    /// </summary>
    private static List<Card> SortCardByPJ(IEnumerable<Card> cards) =>
        [
            .. cards
                .Where(card => card.quality is >= 1 and <= JxCharacterDataMgr.CST_MAX_QUALITY_LV)
                .OrderByDescending(card => card.quality),
        ];

    /// <summary>Starts from the team as it is stored. A member may be too young to be listed; a hall has no place for others.</summary>
    private void SetPetListYes() =>
        m_board.Show(
            FormationText
                .Members(Route.Team)
                .SelectMany(id => Owned.Where(card => card.id == id))
                .Where(card => CreatureDuties.IsFree(card, Use) && (!m_isTypeGame || IsAdmitted(card))),
            m_OpenTotal
        );

    private void SetPetListNo() => m_board.Show([], m_OpenTotal);

    /// <summary>Keeps what a dispatch mission asks for beside the team that is being chosen for it.</summary>
    private void CompareWithMission(int sendId)
    {
        _missionPanel.Object.SetActive(true);
        // Subscribed in OnCreate, before OnStart shows the team, so that the first drawing fills
        // the panel too.
        m_board.Changed += () => _missionPanel.SetUIData(sendId, m_board.Placed);
    }

    private List<Card> SetPanelAndGetList()
    {
        // Fair battles list everybody and skip all filters below, including those for level and
        // group.
        if (_mode == FORMATION_FAIR_PVP)
            return Owned;
        var fit = Owned.Where(card =>
            (card.level >= LowestLevel || AdmitsTheYoung)
            && !JxCharacterDataMgr.IsImprMat(card)
            && !Hub.GetPetIsFetters(card.id)
        );
        // PVP3 sorts by health and checks neither IsAdmitted nor quality. The other modes drop
        // whoever is not admitted before sorting.
        return _mode == FORMATION_PVP3 ? SortCarsByBlood(fit) : SortCardByPJ(fit.Where(IsAdmitted));
    }

    /// <summary>
    /// Decides by mode who may be listed. The museum admits everybody if it names no element, and
    /// otherwise whoever has at least one of them. A mode without a case here and without an entry
    /// in HallElements admits everybody.
    /// </summary>
    private bool IsAdmitted(Card card) =>
        _mode switch
        {
            FORMATION_STANDARD_PVP => !JxPersonalityDataMgr
                .SharedInstance.GetBanListInfo()
                .Exists(ban => JxCharacterDataMgr.IsOf(card, ban.m_prohibitPetId)),
            FORMATION_SEND_TASK => CreatureDuties.HeldBy(card, CreatureUse.Mission) != CreatureDuty.Mission,
            FORMATION_PVP_ROAD_MUSEUM => Hub.m_gymTypeElement.Count == 0
                || Hub.m_gymTypeElement.Exists(element => Has(card, element)),
            _ => !HallElements.TryGetValue(_mode, out var element) || Has(card, element),
        };

    /// <summary>The museum wants a team of one element, so the list narrows to those that the placed creatures share.</summary>
    private List<Card> UpdateBackCard(List<Card> offered)
    {
        // With elements 3, 5 and 6, placing a creature of 3 and 5 leaves those two; adding one
        // that has only 5 leaves 5. An empty board shares all elements, because TrueForAll holds
        // for an empty list. If nothing is shared, the whole list stays.
        var shared = Hub.m_gymTypeElement.FindAll(element => m_board.Placed.TrueForAll(card => Has(card, element)));
        return shared.Count == 0 ? offered : offered.FindAll(card => shared.Exists(element => Has(card, element)));
    }

    private void OnClickGoGame()
    {
        var isRoyal = _mode is FORMATION_PVP_ROYAL or FORMATION_PVP_ROYAL_SD;
        // Only the royal modes, the museum, the halls and PVP3 start from here; in the others the
        // click does nothing.
        if (!isRoyal && !m_isTypeGame && _mode != FORMATION_PVP3)
            return;
        // The board's positions are a query that runs when read, so they are copied before the
        // window closes.
        List<PositionInfo> placed = [.. m_board.m_PositionLsit];
        if (placed.Count == 0)
        {
            JxPopupWindow.ShowText("ACTIVITY_TITLE_153");
            return;
        }
        // Sent before closing, while the board is still there to be read. The royal modes instead
        // send positions, gaps counted, once the window has closed.
        if (!isRoyal && Route.Returns is { } returns)
            Messenger.Broadcast(returns, GetTeam());
        CloseUI();
        if (isRoyal)
            Messenger.Broadcast(JxMacro.E_REAL_PVP_UP_TEAM, placed);
    }
}
