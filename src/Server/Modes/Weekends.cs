namespace Fernreach.Server.Modes;

/// <summary>On Saturdays and Sundays stages give double experience, and stages, zones and bosses double drops.</summary>
public sealed class Weekends : Feature
{
    private bool IsOn => Now.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday;

    [Listens]
    private void Offer(GatheringSwitches list)
    {
        list.Add(ChallengeRules.DoubleBossDrops, IsOn, isShow: false);
        list.Add(ChallengeRules.DoubleExp, IsOn, isShow: false);
        list.Add(ChallengeRules.DoubleDrops, IsOn, isShow: false);
    }

    [Listens]
    private void Double(PrizeFactors prize)
    {
        if (IsOn && prize.Kind != PrizeKind.Other)
            prize.Multiply(drops: 2, exp: prize.Kind == PrizeKind.Stage ? 2 : 1);
    }
}
