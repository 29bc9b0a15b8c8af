/*
 * Fills a grid with one row per move, each a copy of m_skillItem that is given the move, the item
 * id and the creature id; cancelling empties the grid and brings back the list of the item window.
 */
namespace Fernreach.Client.Creatures.Skills;

/// <summary>Asks which of a creature's moves an item should refill.</summary>
public class JxUseItemShowPetSkillPanel : Component
{
    [Bound]
    public JxUICharacterBaseSlot m_cardSlot = null!;

    [Bound]
    public Grid m_skillNode = null!;

    [Bound]
    public JxUICharacterReplaceSkillItem m_skillItem = null!;

    public void Show(Card card, int itemId)
    {
        // Rows of an earlier Show would otherwise stay beside the new ones.
        m_skillNode.Object.DestroyChildren();
        m_cardSlot.Create(card);
        m_cardSlot.HideNameLabel(true);
        foreach (var move in JxCharacterDataMgr.SortSkill(card.skills))
        {
            var row = m_skillItem.ShowCopy(m_skillNode.Object);
            row.Create(move, itemId, card.id);
        }
        m_skillNode.Arrange();
    }

    public void CancelRecoverListen()
    {
        m_skillNode.Object.DestroyChildren();
        JxUIBackUseItemWindow.GetInstance()?.m_RbListPanel.SetActive(true);
        Object.SetActive(false);
    }
}
