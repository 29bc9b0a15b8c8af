namespace Fernreach.Client.Quests.Ledger;

public sealed class WP_TaskRewardPanelData : WindowPopupModeBase
{
    public bool isGet;
    public List<ItemMsg> rewardList = [];
    public Callback? callBack;
    public override string v_PrefabPath => "Windows/ShowRewardPanel";
}

/// <summary>Previews a cumulative reward, and claims it once it is earned.</summary>
public sealed class JxUITaskShowRewardPanel : WindowPopupBase
{
    [Bound]
    private Grid m_Grid = null!;

    [Bound]
    private Button m_BtnCollider = null!;

    private Callback? m_OnClickGetCallBack;

    public override void SetData(WindowPopupModeBase data)
    {
        var preview = (WP_TaskRewardPanelData)data;
        m_BtnCollider.ShowClaim(preview.isGet, preview.isGet ? "PROMPTLY_GET" : "NO_RECEIVE");
        JxCommon.CreateRewardItem(preview.rewardList, m_Grid, nameVisible: true);
        m_OnClickGetCallBack = preview.callBack;
    }

    private void OnClickGet()
    {
        m_OnClickGetCallBack?.Invoke();
        F_Close();
    }
}
