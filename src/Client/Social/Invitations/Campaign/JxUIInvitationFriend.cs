namespace Fernreach.Client.Social.Invitations.Campaign;

/// <summary>The gifts tab of the invitation panel: a daily reward, four milestones and the progress towards them.</summary>
public sealed class JxUIInvitationFriend : Component
{
    private const int RewardItem = 100200003,
        RewardAmount = 20,
        RewardCount = 6;

    private static readonly int[] Milestones = [3, 5, 10, 20];
    private static readonly string[] ButtonTexts = ["NO_REACH", "RECEIVE_REWARD", "HAD_RECEIVED"];

    [Bound]
    private Grid m_Grid = null!;

    [Bound]
    private Button m_Button = null!;

    [Bound]
    private List<Label> m_Number = [];

    [Bound]
    private Label m_ProgressLabel = null!;

    [Bound]
    private Slider m_Slider = null!;

    public void F_Show(InvitationInfoSC info)
    {
        Object.SetActive(true);
        F_SetInfo(
            [.. Enumerable.Repeat(new ItemMsg { itemId = RewardItem, itemCount = RewardAmount }, RewardCount)],
            0
        );
        foreach (var (label, friends) in m_Number.Zip(Milestones))
            label.Text = Localization.Format("INVITE_10", friends);
        F_SetProgress(10, 25);
    }

    /// <param name="state">0 not reached, 1 to be claimed, 2 claimed.</param>
    public void F_SetInfo(List<ItemMsg> items, int state)
    {
        m_Grid.ShowRewards(items);
        if (ButtonTexts.ElementAtOrDefault(state) is { } text)
            (m_Button.Text, m_Button.Interactable) = (Localization.Get(text), state == 1);
    }

    public void F_SetProgress(int current, int total) =>
        (m_ProgressLabel.Text, m_Slider.Value) = ($"{current}/{total}", (float)current / total);
}
