namespace Fernreach.Client.Items.Slots;

/// <summary>A material of a formula, held against needed; a tap reports it.</summary>
public class JxOneCompoundNeedItem : JxUIItemBaseSlot
{
    [Bound]
    public Label ItemNum = null!;
    public int mItemId;
    public Callback<int>? OnClickBack;

    public static JxOneCompoundNeedItem Create(SceneObject parentTranf) =>
        ResourceMgr.CreateUiPrefab<JxOneCompoundNeedItem>("JxOneCompoundNeedItem", parentTranf);

    public void SetData(int itemId, int itemNum, Callback<int>? callBack)
    {
        OnClickBack = callBack;
        Refresh(itemId, itemNum);
    }

    public void Refresh(int itemId, int itemNum)
    {
        mItemId = itemId;
        if (itemId < 1)
        {
            ItemNum.Text = "";
            Clear();
            return;
        }
        var stack = JxItemDataMgr.SharedInstance.StackOrEmpty(itemId);
        Create(stack);
        HideAmountLabel(true);
        ItemNum.Text =
            stack.itemCount < itemNum ? $"[FF0000]{stack.itemCount}[-]/{itemNum}" : $"{stack.itemCount}/{itemNum}";
    }

    protected override void ClickHandler()
    {
        if (mItemId > 0)
            OnClickBack?.Invoke(mItemId);
    }
}
