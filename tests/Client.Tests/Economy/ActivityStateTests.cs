/*
 * Checks which claim state a reward shows, given the activity's rule and the player's progress.
 */
namespace Fernreach.Client.Tests.Economy;

public class ActivityStateTests
{
    /// <summary>
    /// The reward needs 10 and may be taken once. For TopUpLoop, 31 reached with nothing waiting
    /// means it was taken, while 9 means not yet earned. TopUpPoints goes by the times taken
    /// instead, so 31 with none taken is Ready.
    /// </summary>
    [Theory]
    [InlineData(ActivityKind.TopUpLoop, 31, 0, 0, ClaimState.Claimed)]
    [InlineData(ActivityKind.TopUpLoop, 31, 1, 0, ClaimState.Ready)]
    [InlineData(ActivityKind.TopUpLoop, 9, 0, 0, ClaimState.Unmet)]
    [InlineData(ActivityKind.TopUpPoints, 31, 0, 1, ClaimState.UsedUp)]
    [InlineData(ActivityKind.TopUpPoints, 31, 0, 0, ClaimState.Ready)]
    public void A_reward_that_was_taken_does_not_say_that_it_is_still_to_come(
        int kind,
        int reached,
        int waiting,
        int taken,
        ClaimState expected
    )
    {
        var activity = new ActivityIngXml_1(new() { activityType = kind, rewardRequire = { 10 } }, 0);
        ActivityState state = new()
        {
            isOpen = true,
            ext = reached,
            awardState = { waiting },
            awardTimesLimit = { 1 },
            hasaAwardTimes = { taken },
        };
        Assert.Equal(expected, new ActivityIngXml_3(state).StateOf(activity, 0));
    }
}
