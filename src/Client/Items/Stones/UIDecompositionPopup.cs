namespace Fernreach.Client.Items.Stones;

/// <summary>The stack of stones to break, and who hears how many.</summary>
public class WP_StoneDecompositionPanel : WindowPopupModeBase
{
    public required ItemMsg v_ItemMsg;
    public Callback<ItemMsg, int>? v_OnClickDecomposition;

    public override string v_PrefabPath => "UIWindows/DecompositionPupop";
}

/// <summary>Asks how many of a trait stone to break, and shows the shards that they give.</summary>
public class UIDecompositionPopup : WindowPopupBase
{
    [Bound]
    public JxUIItemBaseSlot m_icon = null!;

    [Bound]
    public Label m_Name = null!;

    [Bound]
    public Label m_HaveTotal = null!;

    [Bound]
    public CountStepper m_SellNum = null!;

    [Bound]
    public JxUIItemBaseSlot m_slot = null!;

    private WP_StoneDecompositionPanel _inputs = null!;

    public override void SetData(WindowPopupModeBase data)
    {
        _inputs = (WP_StoneDecompositionPanel)data;
        var stone = _inputs.v_ItemMsg;
        m_icon.ShowShopItemNum(stone, false);
        (m_Name.Text, m_HaveTotal.Text) = (
            JxItemDataMgr.SharedInstance.GetItemName(stone.itemId) ?? "",
            $"{stone.itemCount}"
        );
        m_SellNum.Most = Math.Max(stone.itemCount, 1);
        m_SellNum.Changed = () => m_slot.Create(UIItemInfoControl.ShardsOf(stone.itemId, m_SellNum.Count));
        m_SellNum.Set(1);
    }

    private void Confirm()
    {
        _inputs.v_OnClickDecomposition?.Invoke(_inputs.v_ItemMsg, m_SellNum.Count);
        F_Close();
    }
}
