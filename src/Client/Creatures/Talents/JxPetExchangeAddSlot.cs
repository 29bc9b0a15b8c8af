namespace Fernreach.Client.Creatures.Talents;

/// <summary>A creature that can be marked for the exchange.</summary>
public class JxPetExchangeAddSlot : JxUICharacterBaseSlot
{
    [Bound]
    public SceneObject m_checkState = null!;
    private JxPetExchangePanel m_exchangePanel = null!;

    public void Create(Card card, JxPetExchangePanel panel)
    {
        m_exchangePanel = panel;
        Create(card);
        HideNameLabel(true);
        SetLongPressable(false);
        m_checkState.SetActive(panel.IsCheckCardSerdId(card.id));
    }

    protected override void ClickHandler()
    {
        m_checkState.SetActive(!m_checkState.IsActive);
        m_exchangePanel.CheckHandle(GetItemSerId(), m_checkState.IsActive);
    }
}
