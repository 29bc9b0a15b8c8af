namespace Fernreach.Client.Creatures.Growth;

/// <summary>A creature's icon at its present quality and at the next.</summary>
public class UIBreakFrame : Component
{
    [Bound]
    public Label m_Current = null!;

    [Bound]
    public Label m_Next = null!;

    [Bound]
    public JxUICharacterBaseSlot m_curParent = null!;

    [Bound]
    public JxUICharacterBaseSlot m_nextParent = null!;

    /// <param name="strNext">Empty when there is no next quality, which is then hidden.</param>
    public void F_SetLabel(string strCurrent, string strNext)
    {
        (m_Current.Text, m_Next.Text) = (strCurrent, strNext);
        m_Next.Object.Parent!.SetActive(strNext != "");
    }

    public void SetHeadInfo(Card info, bool bIsCur)
    {
        var name =
            info.quality <= JxCharacterDataMgr.CST_MAX_QUALITY_LV
                ? Localization.Format($"PET_QUALITY_{info.quality}", JxCharacterDataMgr.SpeciesOf(info)?.m_name ?? "")
                : "";
        F_SetLabel(bIsCur ? name : m_Current.Text, bIsCur ? m_Next.Text : name);
        var slot = bIsCur ? m_curParent : m_nextParent;
        slot.Create(info);
        slot.HideNameLabel(true);
    }
}
