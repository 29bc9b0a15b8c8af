/*
 * Splits the tab into three controls over the children Top, Middle and Bottom, which F_Show fills
 * with the fixed figures below. OnCreate builds the controls, so it must have run before F_Show.
 * Each control finds its widgets by path when it is constructed, which ties these strings to the
 * names in the scene.
 */
namespace Fernreach.Client.Social.Invitations.Campaign;

/// <summary>The gifts tab of the invitation panel: a daily reward, four milestones and the progress towards them.</summary>
public sealed class JxUIInvitationFriend : Component
{
    /// <summary>
    /// The daily reward is shown as six equal entries of 20 each.
    /// </summary>
    private const int RewardItem = 100200003,
        RewardAmount = 20,
        RewardCount = 6;
    /// <summary>
    /// These give the text "10/25" and a slider value of 0.4.
    /// </summary>
    private const int Invited = 10,
        ToInvite = 25;

    private CTopControl m_TopControl = null!;
    private CMiddleControl m_MiddleControl = null!;
    private CProgressControl m_ProgressControl = null!;

    public void F_SetVisible(bool visible) => Object.SetActive(visible);

    public void F_Show(InvitationInfoSC info)
    {
        F_SetVisible(true);
        // State 0 shows the reward as not reached, with its button disabled.
        m_TopControl.F_SetInfo(
            [.. Enumerable.Repeat(new ItemMsg { itemId = RewardItem, itemCount = RewardAmount }, RewardCount)],
            0
        );
        m_MiddleControl.F_SetInfo();
        m_ProgressControl.F_SetProgress(Invited, ToInvite);
    }

    protected override void OnCreate()
    {
        m_TopControl = new(Object.Child("Top"));
        m_MiddleControl = new(Object.Child("Middle"));
        m_ProgressControl = new(Object.Child("Bottom"));
    }

    /// <summary>The daily reward and its button.</summary>
    private sealed class CTopControl(SceneObject root)
    {
        /// <summary>
        /// The position is the state, so the order must match the values that F_SetInfo takes.
        /// </summary>
        private static readonly string[] ButtonTexts = ["NO_REACH", "RECEIVE_REWARD", "HAD_RECEIVED"];

        private readonly Grid m_Grid = root.Child<Grid>("Grid");
        private readonly Button m_Button = root.Child<Button>("Button");
        private readonly Label m_ButtonLabel = root.Child<Label>("Button/Label");
        /// <summary>
        /// The icons now in the grid, kept so that the next F_SetInfo can destroy them.
        /// </summary>
        private List<SceneObject> m_RewardList = [];

        /// <param name="state">0 not reached, 1 to be claimed, 2 claimed.</param>
        public void F_SetInfo(List<ItemMsg> items, int state)
        {
            // The old icons go before the new ones are made; otherwise each call would add another
            // set to the grid.
            ClearObjList(m_RewardList);
            m_RewardList = CreateRewardList(items, m_Grid.Object);
            m_Grid.ArrangeLater();
            SetButtonState(state);
        }

        private static void ClearObjList(List<SceneObject> icons)
        {
            icons.ForEach(icon => icon.Destroy());
            icons.Clear();
        }

        private static List<SceneObject> CreateRewardList(List<ItemMsg> items, SceneObject parent) =>
            items.ConvertAll(item => JxRegnRun.Create(parent, item).Object);

        private void SetButtonState(int state)
        {
            // A state outside 0 to 2 finds no text and leaves label and button unchanged. State 1
            // enables the button; 0 and 2 disable it.
            if (ButtonTexts.ElementAtOrDefault(state) is { } text)
                (m_ButtonLabel.Key, m_Button.Interactable) = (text, state == 1);
        }
    }

    /// <summary>The gifts for so many friends.</summary>
    private sealed class CMiddleControl(SceneObject root)
    {
        /// <summary>
        /// Each position belongs to the child Gift_ with the same index, so Gift_2 shows 10
        /// friends. A fifth milestone needs a Gift_4 in the scene.
        /// </summary>
        private static readonly int[] Milestones = [3, 5, 10, 20];

        private readonly CRewardControl[] m_AllGiftControl =
        [
            .. Milestones.Select((_, index) => new CRewardControl(root.Child($"Grid/Gift_{index}"))),
        ];

        public void F_SetInfo()
        {
            // Both sequences have the same length, since the controls were made from Milestones,
            // so Zip drops none.
            foreach (var (gift, friends) in m_AllGiftControl.Zip(Milestones))
                gift.F_SetNumber(friends);
        }

        private sealed class CRewardControl(SceneObject root)
        {
            private readonly Label m_Number = root.Child<Label>("Label_Number");

            public void F_SetNumber(int friends) => m_Number.Text = Localization.Format("INVITE_10", friends);
        }
    }

    private sealed class CProgressControl(SceneObject root)
    {
        /// <summary>
        /// The path has to match the scene objects' names letter for letter, this spelling
        /// included.
        /// </summary>
        private readonly Label m_ProgressLabel = root.Child<Label>("Prgress/Label_Number");
        private readonly Slider m_Slider = root.Child<Slider>("Prgress/Sprite_Progress");

        /// <summary>
        /// The cast comes before the division, as 10 / 25 in whole numbers would be 0 instead of
        /// 0.4. The total must not be zero.
        /// </summary>
        public void F_SetProgress(int current, int total) =>
            (m_ProgressLabel.Text, m_Slider.Value) = ($"{current}/{total}", (float)current / total);
    }
}
