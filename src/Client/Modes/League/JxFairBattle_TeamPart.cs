/*
 * Shows the league team with its total power, and turns drags and button clicks into change
 * requests. F_Init builds the slots and listens for the message a slot sends when released;
 * F_CreateTeamCardList redraws the row and takes m_curClickCard from the selected slot, which the
 * remove and adjust buttons then use. The requests go through JxFairBattleMgr.
 */
namespace Fernreach.Client.Modes.League;

/// <summary>The league team on the league's screen, and the buttons that change it.</summary>
public sealed class JxFairBattle_TeamPart : LeagueTeamRow
{
    [Bound]
    private Label m_fightPowerLb = null!;

    [Bound]
    private Button m_addBtn = null!;

    private FairFightFormation? m_curClickCard;
    private bool m_isInit;

    public void F_Init()
    {
        // A second run would add the message handler again, so later calls do nothing, not even a
        // redraw.
        if (m_isInit)
            return;
        m_isInit = true;
        CreateSlots(OnHandleTeamSlotName);
        this.WhileAlive.Add<FairFightFormation>(JxMacro.E_ONCLICK_FAIRBATTLE_TEAM_ICON, UpdateTeam);
        F_CreateTeamCardList(0);
    }

    public override void F_CreateTeamCardList(int showIndex)
    {
        // The base call sets the selection that the next line reads, so it must come first. If the
        // slot at showIndex is empty, m_curClickCard becomes null.
        base.F_CreateTeamCardList(showIndex);
        m_curClickCard = m_AllTeamIcon.Find(slot => slot.F_IsSelect())?.GetFormation();
        UpdateTeamFight();
    }

    private int GetUpTotal() => m_AllTeamIcon.Count(slot => !slot.F_IsNull());

    /// <summary>
    /// With six places and four members two are free, so a count of 2 passes and 3 does not.
    /// </summary>
    private bool F_IsHaveNull(int count) => m_AllTeamIcon.Count - GetUpTotal() >= count;

    private JxUIFairBattleIconSlot? F_IsHaveCard(Card? card) =>
        m_AllTeamIcon.Find(slot => slot.F_GetSerId() == card?.cardId);

    private void UpdateTeamFight() =>
        m_fightPowerLb.Text =
            $"{League.GetTeamCardListFormCard().Sum(card => JxCharacterDataMgr.SharedInstance.GetPetPowerNum(card))}";

    private void UpdateTeam(FairFightFormation formation)
    {
        // Redraws just for a member that is in the row and not yet selected; a card without a slot
        // gives null, which does not equal false.
        if (!JxFairBattleMgr.IsAdjustPanelOpen && F_IsHaveCard(formation.card)?.F_IsSelect() == false)
            F_CreateTeamCardList(formation.index);
    }

    /// <summary>The slots go back to their places: the new order is drawn only once the server has accepted it.</summary>
    private void OnHandleTeamSlotName()
    {
        // The slots are read from left to right: dragging the first member between the third and
        // fourth gives 2, 3, 1, 4. Empty places drop out. This must be read before SetSlotName,
        // which moves the slots back.
        var order = m_AllTeamIcon
            .OrderBy(slot => slot.Object.LocalPosition.X)
            .Select(slot => slot.GetFormation())
            .OfType<FairFightFormation>()
            .ToList();
        SetSlotName();
        if (League.IsTeamSortChange(order))
            JxFairBattleMgr.RequestChange(LeagueTeamChange.Order, order.Select(entry => entry.card!));
    }

    private void OnClickDownTeamBtn()
    {
        if (GetUpTotal() == 1)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_320");
        else if (m_curClickCard is { card: { } card, index: var index })
            JxFairBattleMgr.RequestChange(LeagueTeamChange.Remove, [card], index);
        else
            JxPopupWindow.ShowText("AthleticsLeague_Tips5");
    }

    private void OnClickUpTeamBtn()
    {
        var ticked = League.GetDequeueChooseList();
        // The cards are copied out before the clearing, because the ticked list is the one the
        // manager shares with the pool.
        var cards = ticked.ConvertAll(item => item.m_characterBaseItem);
        ticked.ForEach(item => item.UnChooseState());
        ticked.Clear();
        // Nothing is ticked now. The other half of a double click would say so, over the reason that the first has given.
        m_addBtn.Require<HitBox>().Rest();
        if (cards.Count == 0)
            JxPopupWindow.ShowText("PLEASE_CHOOSE_DEQUEUE_CHARACTER");
        else if (F_IsHaveNull(cards.Count))
            JxFairBattleMgr.RequestChange(LeagueTeamChange.Add, cards, GetUpTotal());
        else
            JxPopupWindow.ShowText("NG_Team_Have_Full");
    }

    private void OnClickAdjustBtn()
    {
        if (m_curClickCard == null)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_153");
        else
            WindowPopupBase.F_Create<JxPetAdjustmentWindow>(
                new WP_PetAdjustmentPopupData { m_showCard = m_curClickCard }
            );
    }
}
