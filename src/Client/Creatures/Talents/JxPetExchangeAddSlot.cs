/*
 * Shows one creature of the exchange list and, on a click, flips its check mark and reports the
 * new state to the panel, whose CardInfo restores the mark when the slot is built again.
 */
namespace Fernreach.Client.Creatures.Talents;

/// <summary>A creature that can be marked for the exchange.</summary>
public class JxPetExchangeAddSlot : JxUICharacterBaseSlot
{
    [Bound]
    public SceneObject m_checkState = null!;

    [Bound]
    public JxPetExchangePanel m_exchangePanel = null!;

    public void Create(JxPetExchangePanel.CardInfo cardInfo)
    {
        Create(cardInfo.m_cardInfo);
        HideNameLabel(true);
        SetLongPressable(false);
        m_checkState.SetActive(cardInfo.m_isCheck);
    }

    protected override void ClickHandler()
    {
        m_checkState.SetActive(!m_checkState.IsActive);
        m_exchangePanel.CheckHandle(GetItemSerId(), m_checkState.IsActive);
    }
}
