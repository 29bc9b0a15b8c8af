namespace Fernreach.Client.Creatures.Growth;

/// <summary>A creature's icon at its present quality and at the next.</summary>
public class UIBreakFrame : Component
{
    [Bound]
    public Label m_Current = null!;

    [Bound]
    public Label m_Next = null!;

    [Bound]
    public JxUICharacterBaseSlot m_curSlot = null!;

    [Bound]
    public JxUICharacterBaseSlot m_nextSlot = null!;

    public void SetHeadInfo(Card info, bool bIsCur)
    {
        var (label, slot) = bIsCur ? (m_Current, m_curSlot) : (m_Next, m_nextSlot);
        var isNamed = info.quality <= JxCharacterDataMgr.CST_MAX_QUALITY_LV;
        if (!bIsCur)
            m_Next.Object.Parent!.SetActive(isNamed);
        label.Text = isNamed
            ? Localization.Format($"PET_QUALITY_{info.quality}", JxCharacterDataMgr.SpeciesOf(info)?.m_name ?? "")
            : "";
        slot.Create(info);
        slot.HideNameLabel(true);
    }
}
