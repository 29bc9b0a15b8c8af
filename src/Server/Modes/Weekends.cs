namespace Fernreach.Server.Modes;

/// <summary>On Saturdays and Sundays stages give double experience, and stages, zones and bosses double drops.</summary>
public sealed class Weekends : Feature
{
    public int Factor => IsOn ? 2 : 1;

    private bool IsOn => Now.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday;

    [Listens]
    private void Offer(GatheringSwitches list)
    {
        list.Add(ChallengeRules.DoubleBossDrops, IsOn, isShow: false);
        list.Add(ChallengeRules.DoubleExp, IsOn, isShow: false);
        list.Add(ChallengeRules.DoubleDrops, IsOn, isShow: false);
    }

    [Listens]
    private void Double(StageStarting starting)
    {
        if (starting.Npc.IsStage)
            starting.DropTimes = starting.ExpTimes = Factor;
    }
}
