namespace Fernreach.Client.Creatures.Breeding;

/// <summary>A creature in the chooser of parents. A tap marks or unmarks it.</summary>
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

    protected override void ClickHandler() => m_addPanel.CheckEggPetSlot(GetCardInfo(), !m_isCheck);
}
