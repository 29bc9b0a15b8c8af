/*
 * Fills one row from a difficulty and the player's record in it. Show asks two separate questions:
 * whether the player's level opens the difficulty, and whether a record exists. The record alone
 * decides if the sweep row appears, and its maxRecord sets what that row lists.
 */
namespace Fernreach.Client.Modes.Zones;

/// <summary>One difficulty of a zone: its boss, the player's record and the most that it pays.</summary>
public sealed class ZoneRow : Component
{
    [Bound]
    private Label _record = null!;

    [Bound]
    private Grid _boss = null!,
        _rewards = null!,
        _sweepRewards = null!;

    [Bound]
    private SceneObject _lock = null!,
        _selection = null!,
        _sweepRow = null!,
        _sweepReward = null!;

    /// <summary>
    /// The unlocking level itself counts: with lvUnlock 20, level 20 is open and 19 is not.
    /// </summary>
    public static bool IsOpen(JxLocalRewardInstanceInfo difficulty) =>
        JxPlayer.sharedInstance.GetLv() >= difficulty.lvUnlock;

    public void Show(JxLocalRewardInstanceInfo difficulty, GoldExpZoneInfo? record, bool isSelected)
    {
        // The lock is tested first, so a closed difficulty names its level even if a record
        // exists.
        _record.Text =
            !IsOpen(difficulty) ? Localization.Format("ACTIVITY_TITLE_586", difficulty.lvUnlock)
            : record == null ? Localization.Format("ZONE_LIMIT", difficulty.PlayableTurns())
            : Localization.Format(
                "ZONE_RECORD",
                difficulty.PlayableTurns(),
                Amounts.Grouped(difficulty.RewardAfter(record.maxRecord))
            );
        _boss.ShowCreatures([BossViews.CardOf(difficulty.enemyId)], places: 1)[0].Require<HitBox>().Enabled = false;
        _rewards.ShowRewards(PrizeOf(difficulty, difficulty.rewardSum));
        _sweepRow.SetActive(record != null);
        if (record != null)
            ShowSweep(PrizeOf(difficulty, difficulty.RewardAfter(record.maxRecord)));
        _lock.SetActive(!IsOpen(difficulty));
        _selection.SetActive(isSelected);
    }

    private void ShowSweep(IEnumerable<ItemMsg> prize)
    {
        // Entries of an earlier call go first, or a second Show would add its prizes below them.
        _sweepRewards.Object.DestroyChildren();
        foreach (var stack in prize)
        {
            var entry = _sweepRewards.AddRow(_sweepReward, $"{stack.itemId}");
            entry.Child<Sprite>("Icon").ShowItemIcon(JxItemDataMgr.SharedInstance.GetLocalItemInfo(stack.itemId));
            entry.Child<Label>("Count").Text = Amounts.Grouped(stack.itemCount);
        }
    }

    /// <summary>
    /// The fixed rewards follow whatever was earned, so the full prize and the sweep's differ only
    /// in the Payment part.
    /// </summary>
    private static IEnumerable<ItemMsg> PrizeOf(JxLocalRewardInstanceInfo difficulty, int earned) =>
        [.. difficulty.Payment(earned), .. PvpViews.GoodsOf(difficulty.fixRewards)];
}
