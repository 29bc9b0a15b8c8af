/*
 * Rebuilds the list of login days from each state that Follow passes on. The state says how many
 * days there are and how each stands, and the model gives the rewards of the day at the same
 * place.
 */
namespace Fernreach.Client.Economy.Activities.Pages;

public sealed class SevenPageViewUI(SceneObject page)
{
    public Grid grid { get; } = page.Child<Grid>("ScrollView/Grid");
    public SceneObject dayitemModel { get; } = page.Child("node_day");
}

/// <summary>A row for each login day.</summary>
public sealed class SevenPageView : ActivityPageView
{
    private SevenPageViewUI sevenPage => field ??= new(Object);

    protected override void OnEnable() => Follow(SetViewSevenDayRewardUpdate);

    private void SetViewSevenDayRewardUpdate(ActivityStateClass sevenDayState)
    {
        Log.Info("The page of the seven days has news.");
        sevenPage.grid.Object.DestroyChildren();
        // Take leaves out states beyond the number of limits: ten states with seven limits make
        // seven rows.
        foreach (var (day, award) in sevenDayState.awardState.Take(sevenDayState.awardTimesLimit.Count).Index())
        {
            // day counts from 0 in the row's name and in rewardDrops, and from 1 in dayIndex and
            // the label.
            var row = sevenPage.grid.AddRow(sevenPage.dayitemModel, $"Award_{day}").Require<DayItem>();
            (row.activityId, row.dayIndex) = (activityId, day + 1);
            row.m_dayLabel.Text = Localization.Format("REGN_DAY_TIP", day + 1);
            row.SetRewardItem(Model.rewardDrops[day]?.rewardItems ?? []);
            if (award == AwardState.Claimed)
                row.GetReward();
            else
                row.SetRed(award == AwardState.Ready);
        }
    }
}
