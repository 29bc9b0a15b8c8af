namespace Fernreach.Client.Ui.Windows;

// The replies that concern the shop and the activities, whether or not their windows are open.
public partial class JxUISystem
{
    private void OnSystemShopResp(RspMsgCntx msg) => Pending.Feature();
}
