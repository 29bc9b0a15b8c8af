/*
 * Keeps the creature that a page shows and redraws the page through F_Update when F_SetPanelState
 * makes it visible; a hidden page only stores the card.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>A page of the creature window.</summary>
public abstract class JxUICharacterWindowBase : Component
{
    public Card m_ShowCard = null!;

    public void F_SetPanelState(bool isVisible, Card showCard)
    {
        m_ShowCard = showCard;
        Object.SetActive(isVisible);
        if (isVisible)
            F_Update(showCard);
    }

    public Card F_GetShowCard() => m_ShowCard;

    public abstract void F_Update(Card card);
}
