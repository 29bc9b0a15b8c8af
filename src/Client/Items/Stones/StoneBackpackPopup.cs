/*
 * Lets the player break trait stones, from the list through a count popup to the request. SetData
 * takes over the info panel's button, so that a click opens UIDecompositionPopup for the shown
 * stone, whose callback sends the chosen number. The list is redrawn through DrawFromStores, and
 * the popup closes itself with a hint when no stone is left.
 */
namespace Fernreach.Client.Items.Stones;

public class WP_StoneDecomposition : WindowPopupModeBase
{
    public override string v_PrefabPath => "UIWindows/StoneDecomposition";
}

/// <summary>Lists the player's trait stones, to be broken into shards.</summary>
public class StoneBackpackPopup : StoneListPopup
{
    /// <summary>
    /// Read from the store at each use, so a check after a reply sees the present stacks.
    /// </summary>
    private static List<ItemMsg> Stones => Store.GetItemByType(ItemType.E_CHARACTERISTIC_STONE);

    public override void SetData(WindowPopupModeBase data)
    {
        m_InfoControl.m_OnClick = OnClickDecomposition;
        this.DrawFromStores(() => SetBackPack(Stones));
        LeaveWhenEmpty();
    }

    /// <summary>
    /// The 0 is the shard price of making a stone, which the panel ignores when it shows a yield.
    /// </summary>
    protected override void UpdateItemInfoPanel(ItemMsg? stone) => m_InfoControl.F_SetMode(stone, true, 0);

    protected override void NetworkProc(RspMsgCntx msg)
    {
        // The new counts follow the reply.
        if (msg.msgType == ProtocolId.E_RECHARGE_PROPERTY_MSG_9507 && msg.Accept())
            CallLater(LeaveWhenEmpty, 0);
    }

    private static void OnClickDecomposition(ItemMsg stone) =>
        F_Create<UIDecompositionPopup>(
            new WP_StoneDecompositionPanel { v_ItemMsg = stone, v_OnClickDecomposition = OnClickDecompositionCallback }
        );

    private static void OnClickDecompositionCallback(ItemMsg stone, int count) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_RECHARGE_PROPERTY_MSG_9507,
            new DecomposeFeatureCS { stoneItemId = stone.itemId, num = count }
        );

    private void LeaveWhenEmpty()
    {
        if (Stones.Count > 0)
            return;
        JxPopupWindow.ShowText("CharacterStone_Null");
        F_Close();
    }
}
