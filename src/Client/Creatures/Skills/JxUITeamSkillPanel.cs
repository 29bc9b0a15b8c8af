/*
 * Turns two presses into a swap of moves. OnPressItem broadcasts a press, which comes back through
 * the listener added in F_OnEnable, and ReplaceSkillItem then either picks the card or swaps it
 * with the picked one. The grid sorts by object name, so a swap exchanges two names, and the
 * request lists the moves in that same order.
 */
namespace Fernreach.Client.Creatures.Skills;

/// <summary>The moves on the team page. Pressing one and then another, or dragging it there, makes them change places.</summary>
public class JxUITeamSkillPanel : JxUISkillPanelBase
{
    private readonly BusListeners _picks = new();
    private JxUISkillShowItem? _picked;

    public JxUITeamSkillPanel(Grid uiGrid)
        : base(uiGrid)
    {
        m_Grid.Sorting = ChildSorting.Name;
        AddSlots(() => JxUITeamSkillShowItem.Create(FirstMove, 0, OnPressItem));
    }

    protected override bool OffersDescriptions => true;

    public override void F_SetModel(Card card)
    {
        // The slots are reused for the next creature, so a pick left over would turn its first
        // press into a swap.
        if (card != m_CurrentCard)
            Pick(null);
        base.F_SetModel(card);
        m_AllSkillItems.ForEach(slot => slot.F_SetBoxColider(slot.F_GetLockLevel() == 0));
    }

    public override void F_OnEnable()
    {
        base.F_OnEnable();
        _picks.Add<JxUISkillShowItem>(JxMacro.E_SELECT_TEAMSKILLSHOWITEM, ReplaceSkillItem);
    }

    public override void F_ClosePanel()
    {
        Pick(null);
        _picks.Clear();
    }

    private void OnPressItem(JxUISkillShowItem item, bool isPress)
    {
        // On release the hint shows only while the card is still picked. A swap, or a second press
        // on the same card, has cleared the pick by then.
        if (isPress)
            Messenger.Broadcast(JxMacro.E_SELECT_TEAMSKILLSHOWITEM, item);
        else if (item == _picked)
            JxPopupWindow.ShowText("MOVE_SWAP_HINT");
    }

    private void Pick(JxUISkillShowItem? item)
    {
        _picked.OrNull()?.F_SetState(false);
        (_picked = item)?.F_SetState(true);
    }

    private void ReplaceSkillItem(JxUISkillShowItem item)
    {
        // With moves 11, 12 and 13, pressing the first and then the third sends 13, 12, 11.
        // Pressing one card twice only drops the pick.
        var first = _picked;
        Pick(first == null ? item : null);
        if (first == null || first == item)
            return;

        (first.Object.Name, item.Object.Name) = (item.Object.Name, first.Object.Name);
        m_Grid.Arrange();
        var request = new SwapSkillOrderCS { cardId = m_CurrentCard.id };
        request.skillId.AddRange(
            m_AllSkillItems
                .Where(slot => slot.Object.IsActive && slot.F_GetLockLevel() == 0)
                .OrderBy(slot => slot.Object.Name, StringComparer.Ordinal)
                .Select(slot => slot.F_GetLocalSkillInfo().m_id)
        );
        HttpMgr.HttpCmdRequest(ProtocolId.E_SORT_SKILL_1425, request);
    }
}
