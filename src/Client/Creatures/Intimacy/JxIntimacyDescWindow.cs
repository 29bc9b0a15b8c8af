namespace Fernreach.Client.Creatures.Intimacy;

/// <summary>The frame of the popup that describes the bond with a creature.</summary>
public class JxIntimacyDescWindow : WindowPopupBase
{
    public Card? m_card;

    public override void SetData(WindowPopupModeBase data) => m_card = ((WP_IntimacyDescData)data).v_Card;
}
