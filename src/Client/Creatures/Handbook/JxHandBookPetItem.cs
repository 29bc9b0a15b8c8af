namespace Fernreach.Client.Creatures.Handbook;

/// <summary>A species of a collection, veiled while the player lacks it.</summary>
public sealed class JxHandBookPetItem : Component
{
    [Bound]
    private JxUICharacterBaseSlot m_IconItem = null!;

    [Bound]
    private Label m_nameLabel = null!;

    [Bound]
    private SceneObject m_mask = null!;

    public void Init(int petID, bool isOwned)
    {
        WildCreature.Show(petID, m_IconItem, m_nameLabel);
        m_IconItem.HideStatusSprite();
        m_mask.SetActive(!isOwned);
    }
}
