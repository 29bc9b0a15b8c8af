/*
 * Shows one formula in the grid and answers taps on it. Create makes the cell, and SetDate loads
 * the item and lets Refresh draw its state. Refresh also leaves the formula and the lock flag
 * behind for ClickHandler, which explains how to unlock a locked formula and opens the details of
 * any other.
 */
namespace Fernreach.Client.Items.Forging;

/// <summary>A material formula: a secret while it is locked, marked when it can be made.</summary>
public class JxOneMaterialItem : JxUIItemBaseSlot
{
    private const int ShownAsFormula = 1;

    [Bound]
    public SceneObject LockMask = null!;

    [Bound]
    public SceneObject CanCompoundState = null!;

    private CompoundItemInfo m_ItemIfo = new();

    public static JxOneMaterialItem Create(SceneObject parentTranf, Vector3 pos, Vector3 scale)
    {
        var cell = ResourceMgr.CreateUiPrefab<JxOneMaterialItem>("JxOneMaterialItem", parentTranf);
        (cell.Object.LocalPosition, cell.Object.LocalScale) = (pos, scale);
        return cell;
    }

    [Unused]
    public CompoundItemInfo GetCompoundItemInfo() => m_ItemIfo;

    public void SetDate(CompoundItemInfo info)
    {
        // Comes first, because Refresh reads m_itemData.
        Create(info.itemId);
        Refresh(info);
    }

    public void Refresh(CompoundItemInfo info)
    {
        m_ItemIfo = info;
        // Without a row the slot's look is left as it was, though m_ItemIfo already holds the new
        // formula.
        if (m_itemData?.m_localItem is not { } item)
        {
            Log.Error($"The formula's item {info.itemId} has no row.");
            return;
        }
        HideAmountLabel(true);
        m_lock = info.m_CompoundState == CompoundItemInfo.CompoundState.Lock;
        LockMask.SetActive(m_lock);
        m_IconSet?.SetActive(!m_lock);
        // A locked formula gets the frame of quality 0, so that the frame doesn't give away the
        // item's real quality.
        bg.SpriteName = JxItemDataMgr.GetQualityFrameSprite(m_lock ? 0 : item.m_qulity);
        m_ItemName?.Text = m_lock ? "???" : item.m_name;
        CanCompoundState.SetActive(info.m_CompoundState == CompoundItemInfo.CompoundState.CanComponund);
    }

    protected override void ClickHandler()
    {
        if (m_lock)
            TellWhatUnlocks();
        else
            WindowPopupBase.F_Create<JxOneMachineStateInfo>(
                new WP_CompoundPanelData { itemInfo = m_ItemIfo.localItemInfo, ShowTye = ShownAsFormula }
            );
    }

    private void TellWhatUnlocks()
    {
        var items = JxItemDataMgr.SharedInstance;
        // The id is looked up as forged equipment, whose materials fill the second part of the
        // tip. A missing row gives an empty name or list, and the tip still appears.
        int teacher = items.GetOneItemCompositionInfo(m_ItemIfo.itemId)?.unLockMaterialId ?? 0;
        var parts = items.GetEquipmentForgingInfo(teacher)?.m_matItemList ?? [];
        JxPopupWindow.ShowText(
            "NG_Pet_Decompose_Tips_5",
            NameOf(teacher),
            string.Join(", ", parts.Select(part => NameOf(part.m_id)))
        );

        string NameOf(int itemId) => items.GetLocalItemInfo(itemId)?.m_name ?? "";
    }
}
