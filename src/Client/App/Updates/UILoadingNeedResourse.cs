/*
 * Offers the extra resources in a popup whose content waits for the server. Offer packs the
 * callback, the reward and the version into the data object; SetData keeps it and asks whether the
 * reward for that version was already given. Only when the answer reaches NetworkProc are the
 * texts chosen and, if the reward is still open, its items shown. Confirming runs the callback and
 * then closes the popup.
 */
namespace Fernreach.Client.App.Updates;

/// <summary>What the offer of the extra resources is about.</summary>
public sealed class WP_UILoadingNeedResource : WindowPopupModeBase
{
    public Action? v_OnClickLoad;
    public int v_RewardId;
    public string v_Version = "";

    public override string v_PrefabPath => "UIWindows/UILoadingNeedResource";
}

/// <summary>The popup that offers the download of the extra resources and shows its reward.</summary>
public sealed class UILoadingNeedResourse : ListeningPopup
{
    [Bound]
    private Label m_Label = null!;

    [Bound]
    private Grid m_Grid = null!;

    [Bound]
    private SceneObject m_RewardLabel = null!;

    [Bound]
    private Label m_confirmLabel = null!;

    private WP_UILoadingNeedResource m_Data = null!;

    public static void Offer(Action onClickLoad, int rewardId, string version) =>
        F_Create<UILoadingNeedResourse>(
            new WP_UILoadingNeedResource
            {
                v_OnClickLoad = onClickLoad,
                v_RewardId = rewardId,
                v_Version = version,
            }
        );

    public override void SetData(WindowPopupModeBase data)
    {
        m_Data = (WP_UILoadingNeedResource)data;
        HttpMgr.HttpCmdRequest(
            ProtocolId.E_IS_GET_DOWNLOAD_REWARD_6511,
            new IsGetDownloadRewardCS { ver = m_Data.v_Version }
        );
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        // Answers to other requests are ignored, and one that Accept turns down leaves the popup's
        // texts as they are.
        if (msg.msgType != ProtocolId.E_IS_GET_DOWNLOAD_REWARD_6511 || !msg.Accept(out IsGetDownloadRewardSC reward))
            return;
        m_RewardLabel.SetActive(!reward.isGet);
        SetTips(reward.isGet ? "Load_HaveGet_Content" : "Load_Content");
        if (!reward.isGet)
            ShowReward();
    }

    private void ShowReward()
    {
        // A missing drop costs only the reward icons: the tip is already set by then, and the
        // download can still be confirmed.
        if (JxItemDataMgr.SharedInstance.GetDropInfo(m_Data.v_RewardId) is not { } drop)
        {
            Log.Error($"There is no drop {m_Data.v_RewardId}, the reward of the download.");
            return;
        }
        foreach (var entry in drop.m_dropInfoList)
            JxUIItemBaseSlot.F_Create(
                new ItemMsg { itemId = entry.m_itemId, itemCount = entry.m_amount },
                null,
                m_Grid.Object,
                Vector3.One,
                true
            );
        m_Grid.Arrange();
    }

    /// <summary>
    /// With the archives on disk only the unpacking is left, so the confirm label changes and the
    /// tip key gains a suffix: "Load_Content" becomes "Load_Content_1". Each key passed in
    /// therefore needs a second text under that name.
    /// </summary>
    private void SetTips(string tipKey)
    {
        var isOnDisk = JxExternalResDownloadDataMgr.SharedInstance.CheckIfBgDownloadFin();
        if (isOnDisk)
            m_confirmLabel.Key = "NOW_UNZIP";
        m_Label.Key = isOnDisk ? tipKey + "_1" : tipKey;
    }

    private void OnClickConfirm()
    {
        m_Data.v_OnClickLoad?.Invoke();
        F_Close();
    }
}
