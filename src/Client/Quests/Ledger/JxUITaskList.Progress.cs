/*
 * Draws the bar towards a cumulative reward and lets its end node preview or claim it.
 * F_SetProgress stores the numbers, and Reward, Caption and the nodes are then worked out from
 * them. The daily and achievement bars differ only in their drop, caption and claim call. A node
 * passes its click back to its bar, which answers only for the end node, and the popup gets the
 * claim as a callback.
 */
namespace Fernreach.Client.Quests.Ledger;

public sealed partial class JxUITaskList
{
    /// <param name="v_Total">0 when there is nothing left to earn.</param>
    private readonly record struct ProgressData(bool v_IsVisible, int v_Current, int v_Total);

    /// <summary>The bar towards a cumulative reward, whose end node previews and claims it.</summary>
    private abstract class Progress : LedgerControl
    {
        private readonly Node[] m_AllNode;

        /// <summary>
        /// The nodes get this bar before a derived constructor has finished, so they may only store
        /// it and must not call it while being built.
        /// </summary>
        protected Progress(SceneObject root)
            : base(root) => m_AllNode = [new(At("Node_0"), this), new(At("Node_1"), this)];

        protected ProgressData m_CurrentData { get; private set; }
        /// <summary>
        /// Made anew from m_CurrentData at each read, so it can't lag behind the numbers set last.
        /// </summary>
        protected CumulativeReward Reward => new(m_CurrentData.v_Current, m_CurrentData.v_Total, DropId);
        protected abstract int DropId { get; }
        protected abstract string Caption { get; }
        private Node End => m_AllNode[^1];

        public abstract void F_OnClickGetCallback();

        public bool F_IsCanOnClick(Node node) => node == End;

        public bool F_IsCanGetReward(Node node) => node == End && Reward.CanClaim;

        public List<ItemMsg> F_GetRewardList(Node node) => node == End ? TaskDisplay.RewardsOf(DropId) : [];

        public void F_SetProgress(ProgressData data)
        {
            // Has to come first, since Reward and Caption below read it.
            m_CurrentData = data;
            m_SelfObj.SetActive(data.v_IsVisible);
            At<Slider>("Progress").Value = Reward.Fraction;
            At<Label>("Label").Text = Caption;
            m_AllNode[0].F_SetLabel(data.v_Current);
            End.F_SetLabel(data.v_Total);
            // A total of 0 hides the end node, and with it the preview and the claim. With 30 of
            // 100 the start node reads 30 and the end node 100.
            At("Node_1").SetActive(data.v_Total > 0);
            At("Node_1/Sprite/RedDot").SetActive(Reward.CanClaim);
        }
    }

    private sealed class ProgressDay(SceneObject root) : Progress(root)
    {
        protected override int DropId => Tasks.GetDayCumulateReward();
        protected override string Caption =>
            Reward.Total > 0
                ? Localization.Format("TASK_TASK_AWARD_TEXT", Reward.Count, Reward.Total)
                : Localization.Get("TASK_GIFTS_CLAIMED");

        public override void F_OnClickGetCallback() => Tasks.GetTaskAward();
    }

    private sealed class ProgressAhc(SceneObject root) : Progress(root)
    {
        protected override int DropId => CumulativeReward.Achievement.DropId;
        protected override string Caption => Reward.PointsText;

        public override void F_OnClickGetCallback() => Tasks.GetAchAward();
    }

    /// <summary>A number at one end of a bar.</summary>
    private sealed class Node : LedgerControl
    {
        private readonly Progress m_ProgressControl;

        public Node(SceneObject root, Progress bar)
            : base(root)
        {
            m_ProgressControl = bar;
            // A node without a sprite takes no clicks.
            root.Find("Sprite")?.OnClick(OnClick);
        }

        public void F_SetLabel(int number) => At<Label>("Label").Text = $"{number}";

        private void OnClick()
        {
            // The start node ignores clicks. For the end node, isGet and the rewards are settled
            // at the click, while the claim itself waits for the popup to call back.
            if (m_ProgressControl.F_IsCanOnClick(this))
                WindowPopupBase.F_Create<JxUITaskShowRewardPanel>(
                    new WP_TaskRewardPanelData
                    {
                        isGet = m_ProgressControl.F_IsCanGetReward(this),
                        rewardList = m_ProgressControl.F_GetRewardList(this),
                        callBack = m_ProgressControl.F_OnClickGetCallback,
                    }
                );
        }
    }
}
