/*
 * Create fills a new window with a title, a text and one slot per item, and keeps the callback
 * until the player answers. Confirming runs it and closes the window; cancelling closes the window
 * without running it.
 */
namespace Fernreach.Client.Creatures.Catching;

/// <summary>Shows what an action will use up, and asks.</summary>
public sealed class JxWastageWindow : Component
{
    [Bound]
    public Label titleLabel = null!,
        contentLabel = null!;

    [Bound]
    public Grid itemGrid = null!;

    private Callback? m_ConfirmCallBack;

    public static void Create(string title, string content, List<ItemMsg> itemList, Callback? confirmCallBack) =>
        ResourceMgr
            .CreateUiPrefab<JxWastageWindow>("WastageWindow_UIRoot")
            .Show(title, content, itemList, confirmCallBack);

    public static void AskToBurn(List<ItemMsg> costs, Callback burn) =>
        Create(Localization.Get("INSCENSE_USE_TITLE"), Localization.Get("INSCENSE_USE_TIP"), costs, burn);

    public void Show(string title, string content, List<ItemMsg> itemList, Callback? confirmCallBack)
    {
        (titleLabel.Text, contentLabel.Text, m_ConfirmCallBack) = (title, content, confirmCallBack);
        foreach (var (index, stack) in itemList.Index())
            JxUIBackpackSlot.Create(stack, index, itemGrid.Object, null, false).m_eSlotType = JxUIItemBaseSlot
                .SlotType
                .E_TYPE_NONE;
        // Arranged once, after the loop has put every slot into the grid.
        itemGrid.Arrange();
    }

    private void OnClickConfirmBtn()
    {
        // Runs while the window still exists. With a null callback, confirming just closes the
        // window.
        m_ConfirmCallBack?.Invoke();
        Object.Destroy();
    }

    private void OnClickCancelBtn() => Object.Destroy();
}
