/*
 * Counts a material against a need that is kept in fields: SetData stores the callback and goes on
 * to Refresh, which remembers item and need so that each bag update can run it again with the same
 * arguments.
 */
namespace Fernreach.Client.Items.Slots;

/// <summary>A material of a formula, held against needed; a tap reports it.</summary>
public class JxOneCompoundNeedItem : JxUIItemBaseSlot
{
    [Bound]
    public Label ItemNum = null!;
    public int mItemId;
    public Callback<int>? OnClickBack;
    private int _needed;

    public static JxOneCompoundNeedItem Create(SceneObject parentTranf) =>
        ResourceMgr.CreateUiPrefab<JxOneCompoundNeedItem>("JxOneCompoundNeedItem", parentTranf);

    public void SetData(int itemId, int itemNum, Callback<int>? callBack)
    {
        OnClickBack = callBack;
        Refresh(itemId, itemNum);
    }

    public void Refresh(int itemId, int itemNum)
    {
        (mItemId, _needed) = (itemId, itemNum);
        if (itemId < 1)
        {
            // An id below 1 empties the cell. It stays in mItemId, so later bag updates end here
            // too and a tap reports nothing.
            ItemNum.Text = "";
            Clear();
            return;
        }
        var stack = JxItemDataMgr.SharedInstance.StackOrEmpty(itemId);
        Create(stack);
        HideAmountLabel(true);
        // With 3 held of 5 needed the text is 3/5 with a red 3; from 5 held on there is no colour
        // tag.
        ItemNum.Text =
            stack.itemCount < itemNum ? $"[FF0000]{stack.itemCount}[-]/{itemNum}" : $"{stack.itemCount}/{itemNum}";
    }

    protected override void Init()
    {
        base.Init();
        this.WhileAlive.Add(JxMacro.CST_BACKPACK_ITEMS_UPDATE, () => Refresh(mItemId, _needed));
    }

    protected override void ClickHandler()
    {
        if (mItemId > 0)
            OnClickBack?.Invoke(mItemId);
    }
}
