namespace Fernreach.Client.Modes.Zones;

/// <summary>One difficulty of a zone: its boss, the player's record and the most that it pays.</summary>
public sealed class ZoneRow : Component
{
    [Bound]
    private Label _record = null!;

    [Bound]
    private Grid _boss = null!,
        _rewards = null!;

    [Bound]
    private SceneObject _lock = null!,
        _selection = null!;

    public static bool IsOpen(JxLocalRewardInstanceInfo difficulty) =>
        JxPlayer.sharedInstance.GetLv() >= difficulty.lvUnlock;

    public void Show(JxLocalRewardInstanceInfo difficulty, GoldExpZoneInfo? record, bool isSelected)
    {
        _record.Text =
            !IsOpen(difficulty) ? Localization.Format("ACTIVITY_TITLE_586", difficulty.lvUnlock)
            : record == null ? Localization.Format("ZONE_LIMIT", difficulty.RoundLimit())
            : Localization.Format(
                "ZONE_RECORD",
                difficulty.RoundLimit(),
                Amounts.Grouped(difficulty.RewardAfter(record.maxRecord))
            );
        _boss.ShowCreatures([BossViews.CardOf(difficulty.enemyId)], places: 1)[0].Require<HitBox>().Enabled = false;
        _rewards.ShowRewards([.. difficulty.Payment(difficulty.rewardSum), .. PvpViews.GoodsOf(difficulty.fixRewards)]);
        _lock.SetActive(!IsOpen(difficulty));
        _selection.SetActive(isSelected);
    }
}
