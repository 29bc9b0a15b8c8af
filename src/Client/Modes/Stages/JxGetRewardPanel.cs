namespace Fernreach.Client.Modes.Stages;

/// <summary>Lists what a star chest holds, and claims it.</summary>
public sealed class JxGetRewardPanel : Component
{
    [Bound]
    private Label m_needStarLabel = null!,
        m_getRewardLabel = null!;

    [Bound]
    private Grid m_rewardNode = null!;

    [Bound]
    private Sprite m_getRewardBtn = null!;

    private StarChest _chest = null!;

    public int m_stepIndex => _chest.Step;

    public void Create(StarChest chest)
    {
        _chest = chest;
        Object.IsActive = true;
        m_needStarLabel.Text = Localization.Format("REWARD_CON2", chest.Reward.m_needStars);
        StoryChapters.ShowDrop(m_rewardNode, chest.Reward.m_rewardDropId);
        m_getRewardBtn.Grey = chest.State != RECEIVEEDTY.E_UNGET;
        m_getRewardLabel.Key = chest.State switch
        {
            RECEIVEEDTY.E_GET => "HAD_RECEIVED",
            RECEIVEEDTY.E_UNGET => "RECEIVE_REWARD",
            _ => "NO_REACH",
        };
    }

    private void GetRewardListen()
    {
        if (_chest.State == RECEIVEEDTY.E_GET)
            JxPopupWindow.ShowText("HAD_RECEIVED");
        else if (_chest.State == RECEIVEEDTY.E_UNLOCK)
            JxPopupWindow.ShowText("CANT_RECEIVE_1", _chest.StarsMissing);
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_RECEIVE_CHAPTER_REWARD_1211,
                new ReceiveChapterRewardCS { chapterId = _chest.Area.m_id, step = _chest.Step }
            );
    }

    private void CloseListen() => Object.IsActive = false;
}
