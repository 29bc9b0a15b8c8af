namespace Fernreach.Client.Items.Slots;

/// <summary>The base of every widget that shows one item.</summary>
public class JxUIItemBaseSlot : JxUIBaseSlot
{
    public JxUIItemIconSet? m_iconSet;

    public void Create(int itemId) => Pending.Feature();

    public static JxUIItemBaseSlot F_Create(
        ItemMsg? item,
        Callback<JxUIItemBaseSlot>? onClickCallBack,
        SceneObject parent,
        Vector3 scale,
        bool isVisible
    ) => Pending.Feature(new SceneObject(parent: parent).Add<JxUIItemBaseSlot>());

    public void HideNameLabel(bool hide) => Pending.Feature();
}
