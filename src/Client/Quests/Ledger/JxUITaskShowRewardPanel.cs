/*
 * Shows a list of reward items above a button that is either claimable or not. SetData unpacks the
 * window data for OnShowReward, which fills the grid and keeps the callback until OnClickGet runs
 * it and closes the window.
 */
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
        OnShowReward(preview.isGet, preview.rewardList, preview.callBack);
    }

    public void OnShowReward(bool isCanGet, List<ItemMsg> rewardList, Callback? onClickGetCallBack)
    {
        m_BtnCollider.ShowClaim(isCanGet, isCanGet ? "PROMPTLY_GET" : "NO_RECEIVE");
        JxCommon.CreateRewardItem(rewardList, m_Grid, nameVisible: true);
        // Fitted to the number of entries, after the grid has been filled.
        m_Grid.Require<RewardShelf>().Fit(rewardList.Count);
        m_OnClickGetCallBack = onClickGetCallBack;
    }

    private void OnClickGet()
    {
        // The callback may be null, in which case the click only closes the window.
        m_OnClickGetCallBack?.Invoke();
        F_Close();
    }
}
