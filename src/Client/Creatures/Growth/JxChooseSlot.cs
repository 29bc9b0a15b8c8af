/*
 * Handles clicks on creatures offered as food. A free one toggles its mark and reports to the
 * choosing panel, while a busy one opens the window for leaving its team. When the team event
 * arrives for that creature, DownFormationSucc repeats the click, so it ends up chosen without
 * another press.
 */
namespace Fernreach.Client.Creatures.Growth;

/// <summary>A candidate for an awakening meal. One that stands in a team must leave it first.</summary>
public class JxChooseSlot : JxUICharacterBaseSlot
{
    [Bound]
    public SceneObject m_formationItem = null!;

    [Bound]
    public SceneObject m_SelectedObj = null!;

    public JxCharacterExpendSlotPanel m_choosePanel = null!;
    /// <summary>
    /// Busy state as of the last ShowFormation. The panel's "Select all" relies on it, while a
    /// click asks afresh.
    /// </summary>
    public bool isOnFormat;

    private bool IsBusy => !CreatureDuties.IsFree(GetCardInfo()!, CreatureUse.Meal);

    /// <summary>
    /// Changes only the mark; the caller has to keep the panel's selection in step.
    /// </summary>
    public void SetCurSeleState(bool isSelected) => m_SelectedObj.SetActive(isSelected);

    public void ShowFormation() => m_formationItem.SetActive(isOnFormat = IsBusy);

    public void HideFormation()
    {
        ShowFormation();
        // Another duty may still hold the creature, and then it stays unchosen.
        if (!isOnFormat)
            ClickHandler();
    }

    public void DownFormationSucc(Card card)
    {
        if (isOnFormat && card.id == GetItemSerId())
            HideFormation();
    }

    protected override void ClickHandler()
    {
        if (IsBusy)
        {
            JxDownFormationWindow.Create(GetCardInfo()!);
            return;
        }
        SetCurSeleState(!m_SelectedObj.IsActive);
        m_choosePanel.SeleOrCancelSlot(this, m_SelectedObj.IsActive);
    }

    protected override void Init() => SetLongPressable(false);

    protected override void DoOnEnableProc() =>
        this.WhileEnabled.Add<Card>(JxMacro.DOWN_FORMATION_TEAM, DownFormationSucc);
}

/// <summary>A creature chosen as material; a click offers the others of its species.</summary>
public class JxChooseedCardSlot : JxUICharacterBaseSlot
{
    /// <summary>
    /// Set by SetChooseSlot; while it is null a click does nothing.
    /// </summary>
    public JxCharacterExpendSlotPanel? m_slotPanel;

    protected override void ClickHandler()
    {
        if (GetCardInfo() is { } card)
            m_slotPanel?.Show(card);
    }
}
