/*
 * Labels a button with its day number and, when pressed, fills a reward grid with that day's
 * items.
 */
namespace Fernreach.Client.Economy.Activities.Pages;

public sealed class DayButtonItemUI(SceneObject button)
{
    public SceneObject dayButtonGo { get; } = button;
    public Label dayLabel { get; } = button.Child<Label>("Label");
}

/// <summary>A day's button, which lays the day's rewards out elsewhere when it is pressed.</summary>
public sealed class DayButtonView : ViewManager
{
    private DayButtonItem Item => (DayButtonItem)viewBase;

    public override void SetViewData(ViewBase data)
    {
        DayButtonItemUI dayButtonItemUI = new(Object);
        dayButtonItemUI.dayLabel.Text = Localization.Format("第{0}天", Item.dayIndex);
        dayButtonItemUI.dayButtonGo.OnClick(OnRewardGroupUpdate);
    }

    /// <summary>
    /// The grid comes with the item and lies outside this button, so a press replaces what it
    /// showed before.
    /// </summary>
    private void OnRewardGroupUpdate() => Item.RewardNode.ShowRewards(Item.Dropinfos.rewardItems);
}
