/*
 * Lets a creature in a grid be chosen or released as food for another. A tap runs ClickHandler,
 * which ends in Mark, and Mark broadcasts the change. The improvement panel answers by working out
 * m_simuImproveLv again, which DoPrepareEating reads before it accepts the next slot.
 */
namespace Fernreach.Client.Creatures.Growth;

public enum EatingState
{
    E_STATE_NONE,
    E_STATE_PREPARE_EATING,
}

/// <summary>A morsel that can be chosen for an improvement.</summary>
public class JxUICharacterEatingSlot : JxUICharacterBaseSlot
{
    [Bound]
    public Sprite m_checkSprite = null!;

    public EatingState m_state;
    public JxUICharacterImprovePanel? m_improvePanel;
    public bool m_isReviewOnly;

    public static JxUICharacterEatingSlot Create(string template, Grid grid, int index, Card card)
    {
        // The index goes into the name, 7 giving slot07, because the grid orders its children by
        // name.
        var slot = ResourceMgr.CreateUiPrefab<JxUICharacterEatingSlot>(template, grid.Object);
        (slot.Object.Name, slot.m_slotIndex) = ($"slot{index:d2}", index);
        slot.Create(card);
        return slot;
    }

    /// <returns>False when the selection already reaches the last level.</returns>
    public bool DoPrepareEating()
    {
        // Without a panel the comparison with null is false, so the slot can be chosen without a
        // limit.
        if (m_improvePanel?.m_simuImproveLv >= JxCharacterDataMgr.CST_MAX_IMPROVE_LV)
            return false;
        Mark(true);
        return true;
    }

    public void UndoPrepareEating() => Mark(false);

    protected override void Init() => SetLongPressable(false);

    protected override void ClickHandler()
    {
        if (IsEmpty() || m_isReviewOnly)
            return;
        // Release is tested before the duties and the level limit, so a chosen slot can be let go
        // even when the last level is reached.
        if (m_state == EatingState.E_STATE_PREPARE_EATING)
            UndoPrepareEating();
        else if (CreatureDuties.WhyNot(GetCardInfo()!, CreatureUse.Meal) is { } reason)
            JxPopupWindow.ShowPopupWindow(reason);
        else if (!DoPrepareEating())
            JxPopupWindow.ShowText("IMPROVE_EXP_FULL");
    }

    private void Mark(bool isChosen)
    {
        // The state must be set before the broadcast, because the panel adds up the slots by their
        // state.
        m_state = isChosen ? EatingState.E_STATE_PREPARE_EATING : EatingState.E_STATE_NONE;
        m_checkSprite.SetActive(isChosen);
        GreyIconSet(isChosen);
        Messenger.Broadcast(JxMacro.CST_CHARACTER_ADD_EATING_ITEM, this, isChosen);
    }
}
