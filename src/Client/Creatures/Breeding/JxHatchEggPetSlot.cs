namespace Fernreach.Client.Creatures.Breeding;

/// <summary>A creature in the chooser of parents. A click marks it, or takes back a mark that the player has made.</summary>
public sealed class JxHatchEggPetSlot : JxUICharacterBaseSlot
{
    private bool m_isCheck;

    private JxHatchAddEggPetPanel m_addPanel => GetInParents<JxHatchAddEggPetPanel>()!;

    public void CreateSlot(JxHatchAddEggPetPanel.EggCardInfo entry)
    {
        Create(entry.m_cardInfo);
        HideNameLabel(true);
        ShowMark(entry.m_isCheck);
    }

    public void ShowMark(bool isCheck) => SetSelectState(m_isCheck = isCheck);

    protected override void ClickHandler()
    {
        m_addPanel.CheckEggPetSlot(GetCardInfo(), !m_isCheck || m_addPanel.IsSuggestion);
        // The second half of a slow double click would take the mark back.
        if (m_isCheck)
            Object.Require<HitBox>().Rest();
    }
}
