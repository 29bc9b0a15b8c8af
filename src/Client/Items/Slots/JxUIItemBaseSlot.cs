namespace Fernreach.Client.Items.Slots;

/// <summary>The base of every widget that shows one item.</summary>
public class JxUIItemBaseSlot : Component
{
    public JxUIItemIconSet? m_iconSet;

    public void Create(int itemId) => Pending.Feature();
}
