namespace Fernreach.Client.Items.Chests;

/// <summary>The layer on which a battle's drops fly from where they fell to their counter.</summary>
public class JxDroppingItemPickUpWindow : Component
{
    private const float StaySeconds = 0.5f;

    /// <summary>How far above the drop its icon appears.</summary>
    private const float Lift = 100;
    private static readonly Vector3 m_goldPos = new(-480, 264, 0);
    private static readonly Vector3 m_chestPos = new(-573, 264, 0);

    private static JxDroppingItemPickUpWindow? m_self;

    [Bound]
    public SceneObject m_itemRootTrans = null!;

    /// <param name="needFlying">Without it an item just vanishes, and is not announced. Gold always flies.</param>
    public static void Create(ItemMsg itemInfo, Vector3 screenPos, bool needFlying) =>
        (m_self ??= ResourceMgr.CreateUiPrefab<JxDroppingItemPickUpWindow>("DroppingItemPickUp_UI Root"))._Show(
            itemInfo,
            screenPos,
            needFlying
        );

    protected override void OnDestroy() => m_self = null;

    private void _Show(ItemMsg itemInfo, Vector3 screenPos, bool needFlying)
    {
        Object.SetActive(true);
        var place = Require<WindowRoot>().ToDesignUnits(screenPos.XY);
        var slot = JxUIItemReviewSlot.Create(m_itemRootTrans, new(place.X, place.Y + Lift, 0), hideCollider: true);
        slot.Create(itemInfo.itemId);
        var isGold = itemInfo.itemId == (int)ItemId.E_GOLD;
        if (isGold || needFlying)
            JxDroppingItemPickUpAnim.Create(slot.Object, itemInfo, isGold ? m_goldPos : m_chestPos);
        else
            slot.Object.Destroy(StaySeconds);
    }
}
