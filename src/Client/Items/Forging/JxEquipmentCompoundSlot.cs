namespace Fernreach.Client.Items.Forging;

/// <summary>A step of the forging panel's trail. A tap goes back to it.</summary>
public class JxEquipmentCompoundSlot : JxUIItemBaseSlot
{
    [Bound]
    public SceneObject m_arrow = null!;

    public void Show(int itemId, int step, bool isLast, Callback<int> goBackTo)
    {
        Create(itemId);
        F_SetSelectState(isLast);
        m_arrow.SetActive(step > 0);
        m_OnClickCallBack = _ => goBackTo(step);
    }
}
