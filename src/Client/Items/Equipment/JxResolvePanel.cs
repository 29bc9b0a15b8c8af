/*
 * Previews the yield of breaking down a chosen number of one item, then sends that number to the
 * server. Init builds one cell for each output and remembers the yield of a single item; the
 * stepper's Changed callback multiplies the two through ShowAmounts. m_data is the item on show,
 * and null while the tip for no item is up, which makes the button show a message instead.
 */
namespace Fernreach.Client.Items.Equipment;

/// <summary>Shows what a number of one held item break down into, and asks for that.</summary>
public class JxResolvePanel : Component
{
    [Bound]
    public JxBelongItem m_icon = null!;

    [Bound]
    public Label m_name = null!;

    [Bound]
    public Label m_desc = null!;

    [Bound]
    public Grid ResolveGrid = null!;

    [Bound]
    public CountStepper m_count = null!;

    [Bound]
    public SceneObject Root = null!;

    [Bound]
    public SceneObject NullTip = null!;

    [Bound]
    private HitBox _breakDown = null!;

    private ItemMsg? m_data;
    private List<JxUIItemBaseSlot> m_belongItems = [];

    /// <summary>What one item gives of each of them.</summary>
    private List<int> m_baseNum = [];

    private int m_curNum => m_count.Count;

    public ItemMsg? GetData() => m_data;

    /// <summary>The chosen number stays for as long as the item does.</summary>
    public void Init(ItemMsg msg)
    {
        if (JxItemDataMgr.SharedInstance.GetEquipmentEffect(msg.itemId) is not { } effect)
        {
            SetNullTip();
            return;
        }
        // Has to be read before m_data is replaced, since it compares the old item with the new
        // one. The same item keeps its number, say 4; another item, or the first one after
        // SetNullTip, starts at 1.
        int count = m_data?.itemId == msg.itemId ? m_curNum : 1;
        m_data = msg;
        Reset();
        m_icon.CreateForIntensify(msg.itemId);
        (m_name.Text, m_desc.Text) = (JxItemDataMgr.SharedInstance.GetItemName(msg.itemId) ?? "", effect.m_describe);
        ResolveGrid.Object.DestroyChildren();
        var outputs = effect.DecomposeYield();
        (m_belongItems, m_baseNum) = (
            outputs.ConvertAll(each => AddOutput(each.ItemId)),
            outputs.ConvertAll(each => each.Count)
        );
        ResolveGrid.Arrange();
        // The limit and the callback are in place before the number is set, because ShowAmounts is
        // reached only through Changed. An item count of 0 still gives a limit of 1.
        m_count.Most = Math.Max(msg.itemCount, 1);
        m_count.Changed = ShowAmounts;
        m_count.Set(count);
    }

    public void Reset()
    {
        Root.SetActive(true);
        NullTip.SetActive(false);
    }

    public void SetNullTip()
    {
        m_data = null;
        Root.SetActive(false);
        NullTip.SetActive(true);
    }

    private void ShowAmounts()
    {
        // Pairs cells with yields by position, so both lists must come from the same outputs in
        // the same order. A yield of 3 with 4 chosen shows 12.
        foreach (var (cell, each) in m_belongItems.Zip(m_baseNum))
            cell.UpdateSlotItemAmount(each * m_curNum);
    }

    private JxUIItemBaseSlot AddOutput(int itemId)
    {
        var cell = ResourceMgr.CreateUiPrefab<JxMateralForgingSlot>(JxMateralForgingSlot.Template, ResolveGrid.Object);
        cell.Create(itemId);
        return cell;
    }

    private void ResolveBtnClick()
    {
        // A slow double click would take one more.
        _breakDown.Rest();
        if (m_data == null)
            JxPopupWindow.ShowText("BE_RESOLVE_NULL_TIP");
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_BELONGING_RESOLVE_251119,
                new EquipmentDisComposCS { itemId = m_data.itemId, count = m_curNum }
            );
    }
}
