namespace Fernreach.Client.Economy.Activities.Pages;

/// <summary>The state of an activity as the tabbed pages read it. A closed activity has nothing to claim.</summary>
public sealed class ActivityStateClass(ActivityState state)
{
    public int activityId { get; } = state.activityId;
    public int progress { get; } = state.progress;

    [Unused]
    public bool isOpen { get; } = state.isOpen;
    public int[] awardState { get; } = ActivityIngXml_1.Slots(state.isOpen ? state.awardState : []);
    public List<int> awardTimesLimit { get; } = [.. state.awardTimesLimit];
    public List<int> hasaAwardTimes { get; } = [.. state.hasaAwardTimes];
    public int ext { get; } = state.ext;
    public string other { get; } = state.other;

    public (int Limit, int Made) ClaimsOf(int step) =>
        (awardTimesLimit.ElementAtOrDefault(step), hasaAwardTimes.ElementAtOrDefault(step));
}
