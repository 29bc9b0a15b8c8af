namespace Fernreach.Client.Creatures.Skills;

/// <summary>Asks which of a creature's moves an item is to refill.</summary>
public class JxUseItemShowPetSkillPanel : Component
{
    public void Show(Card card, int itemId) => Pending.Feature();
}
