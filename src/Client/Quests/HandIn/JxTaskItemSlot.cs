namespace Fernreach.Client.Quests.HandIn;

/// <summary>The compact item slot of task rows: a bare picture and an amount.</summary>
public sealed class JxTaskItemSlot : JxUIItemBaseSlot
{
    public JxUITaskIconSet? m_taskIconSet;

    public override SceneObject? CreateIconSet(bool isOpen)
    {
        DestroyIconSet();
        if (m_itemData == null)
            return null;
        m_taskIconSet = ResourceMgr.CreateUiPrefab<JxUITaskIconSet>("UITaskIconSet", Object);
        m_taskIconSet.SetInfo(m_itemData);
        return m_IconSet = m_taskIconSet.Object;
    }
}
