/*
 * Rebuilds a grid of moves each time a card is set, in the order that SortSkill gives. The entries
 * get no click handler, and their description button and collider are switched off, so they are
 * for display only.
 */
namespace Fernreach.Client.Modes.League.Adjustment;

/// <summary>The moves that a lent creature has in use.</summary>
public abstract class JxUISkillPanelBase_FairBattle : Component
{
    [Bound]
    private Grid m_Grid = null!;

    public void F_SetModel(Card card)
    {
        m_Grid.Object.DestroyChildren();
        foreach (var (index, move) in JxCharacterDataMgr.SortSkill(card.skills).Index())
        {
            var entry = JxUISkillShowItem.Create(move, 0, null, false);
            entry.Object.AttachTo(m_Grid.Object).Name = $"{index}";
            entry.F_SetDescButton(false);
            entry.F_SetBoxColider(false);
        }
        m_Grid.Arrange();
    }
}

public sealed class JxPetAdjustmentWindow_SkillInfo : JxUISkillPanelBase_FairBattle;
