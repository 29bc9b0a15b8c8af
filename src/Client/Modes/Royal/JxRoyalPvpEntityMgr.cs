/*
 * Drives the battle of a free-for-all on top of ManySidedDriver. Connect subscribes to the relayed
 * messages and reports readiness, and CreateAllWave seats the teams by their order in the player
 * list, the first being the player's own. After each round an SD battle may show the player an
 * early placing through SetResultPanel, while the server's result ends the battle for good and
 * closes the link. Sides holds those still counted, and both the end check and the placing depend
 * on it.
 */
namespace Fernreach.Client.Modes.Royal;

/// <summary>
/// Runs a free-for-all. The plain kind ends when the first team is wiped out; in the SD kind those who are out leave,
/// and the last one standing wins.
/// </summary>
public class JxRoyalPvpEntityMgr : ManySidedDriver
{
    private const int OwnPosition = 1,
        Lost = 2;

    /// <summary>
    /// Position and yaw for each seat, in order of posIndex; the first belongs to the player.
    /// </summary>
    private static readonly (Vector3, float)[] Seats =
    [
        (new(-4, 0, -4), 225),
        (new(4, 0, -4), 135),
        (new(4, 0, 4), 45),
        (new(-4, 0, 4), 315),
    ];

    protected override string GiveUpQuestion => Localization.Get("ROYAL_GIVE_UP_ASK");

    protected override void Connect()
    {
        this.WhileAlive.Add<PVPRoundActionsSC>(JxMacro.E_REAL_PVP_ACTION_LIST_10014, E_REAL_PVP_ACTION_LIST_10014)
            .Add<PVPReadySC>(JxMacro.E_REAL_PVP_READY_TO_PLAY_10012, _ => BeginWhenBuilt())
            .Add<PVPBattleResult2>(JxMacro.E_REAL_PVP_BATTLE_RESULT_1905, E_REAL_PVP_BATTLE_RESULT_1905)
            .Add<PVPBattleScoreRankingsSC>(JxMacro.E_REAL_PVP_RANKING_10031, E_REAL_PVP_RANKING_10031)
            .Add<PVPOfflineSC>(JxMacro.E_REAL_PVP_OFFLINE_10022, E_REAL_PVP_OFFLINE_10022);
        // Sent only after the subscriptions above, so that no answer to it can arrive unheard.
        ManySidedNetMgr.F_SendTcpMsg(ProtocolId.E_REAL_PVP_READY_TO_PLAY_10012, 1);
    }

    protected override void CreateAllWave()
    {
        // A position is the team's index plus one, so the team at index 0 gets OwnPosition and the
        // player's camp, and the rest are enemies.
        var seated = Battle.m_allPlayerList.SelectMany(
            (team, index) => team.players.Select(player => (Player: player, Position: index + 1))
        );
        // Creation follows battleIndex, not seating: teams with indexes 2, 0 and 1 are created at
        // positions 2, 3 and 1.
        foreach (var (player, position) in seated.OrderBy(seat => seat.Player.battleIndex))
            CreatePlayer(player, position == OwnPosition ? CampType.E_PLAYER : CampType.E_ENEMY, position);
        m_model.F_SetSelfPos(OwnPosition);
    }

    protected override JxBattlePlayerEntity CreateWavePool(
        List<JxBattleWaveInfo> waves,
        CampType campType,
        int battleIndex,
        int posIndex,
        string playerName
    )
    {
        JxUIRoyalRank.Instance?.F_SetBattlePos(posIndex, battleIndex);
        return base.CreateWavePool(waves, campType, battleIndex, posIndex, playerName);
    }

    /// <summary>
    /// Positions start at 1 and wrap round: 4 takes the last seat and 5 the first again.
    /// </summary>
    protected override (Vector3 Position, float Yaw) SeatAt(int posIndex) => Seats[(posIndex - 1) % Seats.Length];

    protected override void BeginChoice()
    {
        JxUIRoyalRank.Instance?.F_SetVisible(true);
        base.BeginChoice();
    }

    protected override void SendActionReq(
        JxBattlePlayerEntity side,
        JxBattleActionType type,
        List<PVPRoundKilled>? kills
    ) => ManySidedNetMgr.F_SendActionReq(side, type, kills);

    /// <summary>
    /// With four sides, an SD battle is over once three are dead, or all four if the last fall
    /// together; the plain kind needs one dead side.
    /// </summary>
    protected override bool CheckGameOver() =>
        Battle.m_IsSD ? Sides.Count(side => !CheckPlayerDead(side)) <= 1 : Sides.Exists(CheckPlayerDead);

    protected override void OverRound()
    {
        base.OverRound();
        // Skipped if the battle is already over, since the placing is meant for a player who is
        // out while it goes on.
        if (Battle.m_IsSD && !IsOver && CheckPlayerDead(m_selfPlayerEntity))
            SetResultPanel();
    }

    protected override void OffLinePlayer(JxBattlePlayerEntity side)
    {
        base.OffLinePlayer(side);
        JxUIRoyalRank.Instance?.Vacate(side.m_posIndex);
        // Another side is taken out of Sides, so it no longer counts in CheckGameOver or in the
        // placing. The player's own side stays and the battle is given up instead.
        if (side == m_selfPlayerEntity)
            GiveUp();
        else
            Sides.Remove(side);
    }

    /// <summary>The result follows by way of the game server.</summary>
    protected override void GiveUp()
    {
        TcpLcMgr.CloseNetwork();
        GameOver();
    }

    private static void E_REAL_PVP_RANKING_10031(PVPBattleScoreRankingsSC rankings) =>
        JxUIRoyalRank.Instance?.F_SetRank(rankings);

    /// <summary>
    /// The player is out while others fight on. The link stays open until the server has placed them, so that their
    /// last turn end arrives. Of those who fall together the lower battle index has the better place.
    /// </summary>
    private void SetResultPanel()
    {
        GameOver();
        int ownIndex = m_selfPlayerEntity.m_battleIndex;
        // Counts the living and the dead with a lower battle index. With own index 2, two sides
        // alive and index 1 dead, three are ahead and the place is 4; were the other dead side
        // index 3, the place would be 3.
        int placesAhead = Sides.Count(side => !CheckPlayerDead(side) || side.m_battleIndex < ownIndex);
        // The same convention as in CreateAllWave: the first team is the player's own.
        var player = Battle.m_allPlayerList[0].players[0];
        JxUIRoyalSettlement.Instance?.F_SetPlayerInfo(
            [
                new()
                {
                    playerId = player.playerId,
                    name = player.name,
                    level = player.level,
                    iconUrl = player.iconUrl,
                    iconFrame = player.iconFrame,
                    gainScore = Battle.m_dmScores.ElementAtOrDefault(placesAhead),
                    score = player.score,
                    index = ownIndex,
                    result = Lost,
                },
            ],
            placesAhead + 1
        );
    }

    /// <summary>
    /// Unlike SetResultPanel this shows the server's items for the whole battle, and the link can
    /// go because nothing more is awaited from it.
    /// </summary>
    private void E_REAL_PVP_BATTLE_RESULT_1905(PVPBattleResult2 result)
    {
        GameOver();
        JxUIRoyalSettlement.Instance?.F_SetPlayerInfo(result.items);
        TcpLcMgr.CloseNetwork();
    }

    private void E_REAL_PVP_OFFLINE_10022(PVPOfflineSC offline) => SetPlayerLostConnection(offline.battleIndexes);
}
