namespace Fernreach.Client.Modes.Zones;

/// <summary>Keeps the progress panel of a zone's battle up to date with the turn and what it is worth.</summary>
public sealed class ZoneProgress : Component
{
    private const float LyingSeconds = 1;

    /// <summary>Between the two who fight, as seen from the player's creature.</summary>
    private static readonly Vector3 DropPlace = new(4, 0, 0.5f);

    [Bound]
    private JxBattleUIProgress _panel = null!;

    private JxLocalRewardInstanceInfo? _zone;
    private int _shownTurn;

    protected override void OnStart()
    {
        if (JxBattleDataMgr.CurrType is JxInstanceType.E_GOLD or JxInstanceType.E_EXP)
            _zone = JxSceneDataMgr
                .SharedInstance.GetLocalRewardInstanceList()
                .FindLast(row => row.enemyId == JxBattleDataMgr.Battle.m_id);
        Object.SetActive(_zone != null);
    }

    protected override void OnUpdate()
    {
        int turn = JxBattleDataMgr.m_staTurnCount;
        if (JxBattleDataMgr.GetBattleFinished() && _shownTurn > 0)
            Object.SetActive(false);
        // The count is a turn ahead while one is being played, and after the last one.
        else if (
            _zone != null
            && turn != _shownTurn
            && turn <= _zone.PlayableTurns()
            && !JxBattleDataMgr.SharedInstance.IsWaitingForTurnEnd()
        )
            Show(_zone, _shownTurn = turn);
    }

    /// <summary>A win in this turn would not be charged for it.</summary>
    private void Show(JxLocalRewardInstanceInfo zone, int turn)
    {
        bool isGold = zone.sysType == JxLocalRewardInstanceInfo.GoldZone;
        string worth = Localization.Format(
            isGold ? "ZONE_GOLD_NOW" : "ZONE_EXP_NOW",
            Amounts.Grouped(zone.RewardAfter(turn - 1))
        );
        // Only experience is earned turn by turn.
        if (!isGold && turn > 1)
            DropEarnings(zone);
        _panel.F_SetUI(true, worth, isGold ? "coin" : "icon_upgrade", Vector3.One);
        _panel.F_SetProgress(
            Localization.Format("ZONE_TURN", turn, zone.PlayableTurns()),
            (float)turn / zone.PlayableTurns()
        );
    }

    private static void DropEarnings(JxLocalRewardInstanceInfo zone)
    {
        if (
            zone.Payment(zone.rewardFixed) is not [var potions, ..]
            || JxBattleEntityManager.GetCurrPlayerEntity() is not { } hero
        )
            return;
        var chest = JxBattleDroppingItem.Create(JxBattleDroppingItem.DroppingType.E_ITEM, potions, 0);
        chest.Position = hero.Object.Position + DropPlace;
        chest.Require<JxBattleDroppingItem>().PickUpLater(LyingSeconds);
    }
}
