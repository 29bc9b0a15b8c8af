/*
 * Shows one item and writes its name, coloured by quality, once a base Create overload has filled
 * the slot. The static Create makes the slot from its prefab, places it and fills it only if a
 * stack is given; without one the name stays empty until a caller uses either overload.
 */
namespace Fernreach.Client.Items.Slots;

/// <summary>An item with its name in its quality's colour, and no amount.</summary>
public class JxUIItemReviewSlot : JxUIItemBaseSlot
{
    public const string Template = "UIReviewSlot";

    [Bound]
    public Label m_nameLabel = null!;

    /// <summary>A new slot, whose name label is switched off.</summary>
    public static JxUIItemReviewSlot Create(SceneObject root, Vector3 pos, bool hideCollider, ItemMsg? itemMsg = null)
    {
        var slot = ResourceMgr.CreateUiPrefab<JxUIItemReviewSlot>(Template, root);
        slot.Object.LocalPosition = pos;
        slot.Require<HitBox>().Enabled = !hideCollider;
        // Only the label is switched off: ShowName still writes its text, so enabling it later
        // shows the current name.
        slot.m_nameLabel.Enabled = false;
        if (itemMsg != null)
            slot.Create(itemMsg);
        return slot;
    }

    public override void Create(ItemMsg? item)
    {
        base.Create(item);
        ShowName();
    }

    public override void Create(int id)
    {
        base.Create(id);
        ShowName();
    }

    protected override void Init()
    {
        base.Init();
        (m_eSlotType, m_nameLabel.Text) = (SlotType.E_TYPE_SHOW_ATTR, "");
    }

    private void ShowName() => m_nameLabel.Text = JxItemDataMgr.GetItemNameByQuality(m_itemData?.m_localItem);
}
