/*
 * Shows the first item of a grand reward with the number of tasks it needs. CanGetFlag marks a
 * reward that is ready and ReadyGetFlag one already claimed, so an unmet one shows neither.
 */
namespace Fernreach.Client.Economy.Activities.Targets;

/// <summary>A grand reward in the room of one slot.</summary>
public sealed class JxGiftSolt : JxUIItemBaseSlot
{
    [Bound]
    public SceneObject CanGetFlag = null!,
        ReadyGetFlag = null!;

    [Bound]
    public Label LbNum = null!;

    public void InitSolt(TargetActivityReward data)
    {
        (CanGetFlag.IsActive, ReadyGetFlag.IsActive) = (
            data.state == AwardState.Ready,
            data.state == AwardState.Claimed
        );
        LbNum.Text = Localization.Format("SEVEN_NUM_SHOW", data.count);
        Create(data.item?.rewardItems.FirstOrDefault());
    }
}
