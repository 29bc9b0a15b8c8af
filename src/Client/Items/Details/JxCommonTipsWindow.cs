/*
 * Pops up a text, an item slot and a count of owned against needed, and runs a callback when the
 * player confirms. The SetData that takes the popup's inputs unpacks them for the overload that
 * fills the widgets. OnConfirm runs the callback before it closes the window.
 */
namespace Fernreach.Client.Items.Details;

/// <summary>The inputs of <see cref="JxCommonTipsWindow"/>.</summary>
public class WP_CommonTipsData : WindowPopupModeBase
{
    public string tips = "";
    public JxLocalHatchInfo hatchInfo = new();
    public Callback? callBack;

    public override string v_PrefabPath => "CommonWindows/JxCommonTipsWindow";
}

/// <summary>Shows the item that further hatchings cost, and how many the player has, before they are bought.</summary>
public class JxCommonTipsWindow : WindowPopupBase
{
    [Bound]
    public Label m_TipsLab = null!;

    [Bound]
    public Label m_NumLab = null!;

    [Bound]
    public SceneObject m_itemRoot = null!;

    private Callback? OnClickConfirmBack;

    private static JxItemDataMgr Items => JxItemDataMgr.SharedInstance;

    public override void SetData(WindowPopupModeBase data)
    {
        var inputs = (WP_CommonTipsData)data;
        SetData(inputs.tips, inputs.hatchInfo, inputs.callBack);
    }

    public void SetData(string str, JxLocalHatchInfo hatchInfo, Callback? callBack)
    {
        (m_TipsLab.Text, OnClickConfirmBack) = (str, callBack);
        int itemId = hatchInfo.m_addTimesItem;
        var owned = Items.GetPbItemInfo(itemId);
        var slot = JxUIItemBaseSlot.F_Create(owned, null, m_itemRoot, Vector3.One, false);
        // An item that the player lacks has no owned record, so the slot is filled from its id
        // instead.
        if (owned == null)
            slot.Create(itemId);
        slot.F_SetNameState(false);
        // Looks the item up at each drawing, since the record fetched above may be out of date by
        // then. With none owned and 5 needed it reads 0/5.
        this.DrawFromStores(() =>
            m_NumLab.Text = $"{Items.GetPbItemInfo(itemId)?.itemCount ?? 0}/{hatchInfo.m_addTimesItemNum}"
        );
    }

    private void OnConfirm()
    {
        OnClickConfirmBack?.Invoke();
        F_Close();
    }
}
