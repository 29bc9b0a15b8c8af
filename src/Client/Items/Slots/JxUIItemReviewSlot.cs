namespace Fernreach.Client.Items.Slots;

/// <summary>An item slot that shows the item's details when tapped.</summary>
public class JxUIItemReviewSlot : JxUIItemBaseSlot
{
    public Label? m_nameLabel;

    public static JxUIItemReviewSlot Create(SceneObject root, Vector3 pos, bool hideCollider, ItemMsg itemMsg) =>
        Pending.Feature(new SceneObject(parent: root).Add<JxUIItemReviewSlot>());
}
