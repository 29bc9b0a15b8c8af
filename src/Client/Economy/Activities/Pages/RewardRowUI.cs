namespace Fernreach.Client.Economy.Activities.Pages;

/// <summary>The widgets of a page that lists rows.</summary>
public abstract class RowPageUI(SceneObject page)
{
    public Grid Rows { get; } = page.Child<Grid>("Rows/Grid");
}

/// <summary>The widgets that the rows of all pages have: a title, rewards, and a button with a count beside it.</summary>
public abstract class RewardRowUI(SceneObject row)
{
    private readonly Label _title = row.Child<Label>("Title"),
        _count = row.Child<Label>("Count");

    public Grid RewardNode { get; } = row.Child<Grid>("node_right");

    public Button RewardGetButton { get; } = row.Child<Button>("GetButton");

    public void Show(string title, DropItems? rewards)
    {
        _title.Text = title;
        RewardNode.ShowRewards(rewards?.rewardItems ?? []);
    }

    public void ShowExchange(int left, int limit, bool canPay)
    {
        _count.Text = $"({Math.Max(left, 0)}/{limit})";
        ViewManager.ShowClaim(
            RewardGetButton,
            left > 0 && canPay ? ClaimState.Ready : ClaimState.Unmet,
            "ACTIVITY_TITLE_218"
        );
    }
}
