/*
 * Shows a creature's base stats and lets the player spend points on them. Show fills the rows from
 * the card; a click on a row comes back as E_LEGEND_ADD_TASK, Raise sends the request, and the
 * reply goes through Replace, which updates the card and calls Show again. The static CanAllotNum
 * is shared with the rows, which read it to decide whether a click may spend a point.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>The six base stats of a creature or species as bars, with their total.</summary>
public class JxCharacterShowAbilityWindow : ListeningPopup
{
    /// <summary>The points that the creature on show may still add to its base stats.</summary>
    public static int CanAllotNum;

    [Bound]
    public Label m_powerLabel = null!;

    /// <summary>In the order of <see cref="PBCardAblityType"/>.</summary>
    [Bound]
    public List<JxAttrNode> m_rows = [];

    [Bound]
    private SceneObject _points = null!;

    [Bound]
    private Label _pointsLeft = null!;

    [Bound]
    private Button _reset = null!;

    /// <summary>
    /// Show sets this, and the handlers for replies and buttons rely on it.
    /// </summary>
    private Card m_card = null!;

    /// <summary>The adventure team's power before the last point.</summary>
    private int oldPvePower;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    public static void Create(Card card, bool isCanOperate) =>
        ResourceMgr.CreateUiPrefab<JxCharacterShowAbilityWindow>("AbilitWindow_UIRoot").Show(card, isCanOperate);

    /// <summary>For a creature of the player's own, which can be given the points that it has left.</summary>
    public static void OpenToRaise(Card card) =>
        F_Create<JxCharacterShowAbilityWindow>(new WP_AbilityData { v_Card = card })
            .Show(card, card.remainAbilityNum > 0);

    /// <summary>
    /// Opened through popup data alone, the sheet is read-only; OpenToRaise makes its own call to
    /// Show to offer the buttons.
    /// </summary>
    public override void SetData(WindowPopupModeBase data) => Show(((WP_AbilityData)data).v_Card, false);

    public void Show(Card card, bool isCanOperate)
    {
        m_card = card;
        // Older values stand in for an empty stat list. They are written into the card itself, so
        // later checks of ability.Count see them too.
        if (card.ability.Count == 0 && Store.GetOldLocalAbility(card.cardId) is { } old)
        {
            int[] values =
            [
                old.m_hp,
                old.m_physicalDamage,
                old.m_physicalDefence,
                old.m_specialDamage,
                old.m_specialDefence,
                old.m_speed,
            ];
            // Types count from 1, so the first value, m_hp, gets type 1 and m_speed type 6. The
            // array above must keep this order.
            card.ability.AddRange(values.Select((value, index) => new Ability { type = index + 1, value = value }));
        }
        CanAllotNum = card.remainAbilityNum;
        var species = JxCharacterDataMgr.SpeciesOf(card)?.m_abilityInfo ?? new();
        // With no stats on the card, the species' own are shown. A type without a row is skipped,
        // while the caps come from the species in either case.
        foreach (var ability in card.ability.Count > 0 ? card.ability : species.ToList())
            m_rows
                .ElementAtOrDefault(ability.type - 1)
                ?.Init(ability.value, isCanOperate, species.CapOf((PBCardAblityType)ability.type), ability.type);
        m_powerLabel.Text = Localization.Format("TOTAL_ABILITY", Store.GetLocalAbilityTotal(card));
        ShowPoints();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        this.WhileEnabled.Add<int>(JxMacro.E_LEGEND_ADD_TASK, Raise);
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_CHARACTER_LIST_1401 when msg.Accept():
                // The reply may list other creatures, so this one is looked up by id. The spread
                // passes Replace a separate list, since it clears the card's list before adding.
                if (msg.Read<GetCardsSC>().cards.Find(card => card.id == m_card.id) is { } sent)
                    Replace([.. sent.ability], sent.remainAbilityNum);
                break;
            case ProtocolId.E_CSRW_TASK_251134 when msg.Accept():
                // The count of points is worked out here: one request spends one point, so 3 left
                // become 2.
                Replace(msg.Read<requestAbilitySC>().ability, m_card.remainAbilityNum - 1);
                break;
            // Only a message is shown here; the bars change when one of the two replies above is
            // handled.
            case ProtocolId.E_CSRW_TASK_251135 when msg.Accept():
                JxPopupWindow.ShowText("ACTIVITY_TITLE_907");
                break;
        }
    }

    private void ShowPoints()
    {
        var isRaised = m_card.ability.Count > 0;
        // The points block needs a creature of the player's own with a legend quest, and either
        // stats on its card or points to spend.
        _points.SetActive(
            Store.CheckIfContainPbCard(m_card) && m_card.legendQuest.Count > 0 && (isRaised || CanAllotNum > 0)
        );
        _pointsLeft.Text = Localization.Format("BASE_STATS_POINTS", CanAllotNum);
        _reset.Interactable = isRaised;
    }

    private void Raise(int stat)
    {
        // Read before the request, so that Replace can broadcast the team's power from before the
        // change.
        oldPvePower = JxTeamsData.TeamPower;
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_CSRW_TASK_251134,
            new requestAbilityCS { cardId = m_card.id, type = stat }
        );
    }

    private void Reset() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_CSRW_TASK_251135, new resetAbilityCS { cardId = m_card.id });

    /// <summary>
    /// The card must be updated before Show, which reads the stats and points from it. The
    /// broadcasts come last, when card and sheet already agree.
    /// </summary>
    private void Replace(List<Ability> abilities, int pointsLeft)
    {
        m_card.ability.Clear();
        m_card.ability.AddRange(abilities);
        m_card.remainAbilityNum = pointsLeft;
        Show(m_card, pointsLeft > 0);
        Messenger.Broadcast(JxMacro.E_LEGEND_UPDATA_POWER, oldPvePower);
        Messenger.Broadcast(JxMacro.E_LEGEND_UPDATA_TASK, 1);
    }
}
