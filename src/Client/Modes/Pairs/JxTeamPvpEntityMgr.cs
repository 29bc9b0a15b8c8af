/*
 * Sets up the four sides of a pairs battle, decides when it is over and shows its result. Connect
 * subscribes to the battle messages and adds the net manager; CreateAllWave makes the sides and
 * links the mates. The checks for the end need those links, so they may be asked only after that.
 * ShowResult stores the result in m_battleResult, from which the result panel later feeds the
 * finish panel.
 */
namespace Fernreach.Client.Modes.Pairs;

/// <summary>Runs a battle of two against two. Only the player's own side has their camp; mates go by their link.</summary>
public sealed class JxTeamPvpEntityMgr : ManySidedDriver
{
    /// <summary>
    /// Entry 0 belongs to position 1. Positions 1 and 4 share x 6, and 2 and 3 share x 0.2, on
    /// opposite sides. Teams A1, A2 and B1, B2 are listed as A1, A2, B2, B1, so A1 stands across
    /// from B1.
    /// </summary>
    private static readonly (Vector3, float)[] Seats =
    [
        (new(6, 0, -6.5f), 180),
        (new(0.2f, 0, -6.5f), 180),
        (new(0.2f, 0, 0.5f), 0),
        (new(6, 0, 0.5f), 0),
    ];

    [Bound]
    public JxTeamPvpBattleResult m_teamPvpResultPanel = null!;

    [Bound]
    public JxTeamPvpFinishPanel m_teamPvpFinishPanel = null!;

    public PVPBattleResult2? m_battleResult;

    private JxBattlePlayerEntity m_matePlayerEntity = null!,
        m_oppositePlayerEntity1 = null!,
        m_oppositePlayerEntity2 = null!;

    protected override JxMacro TargetMarkers => JxMacro.BATTLE_SELECT_TARGET_VISIBLE_BYTEAM;

    /// <summary>
    /// Null when no battle runs or when the running driver is of another kind.
    /// </summary>
    public static JxTeamPvpEntityMgr? GetInstance() => Running as JxTeamPvpEntityMgr;

    /// <summary>By position. The second team is turned round, so that the first players face each other.</summary>
    public static List<PVPPlayer> GetAllPlayerList(List<PVPTeam> teams) =>
        [.. teams[0].players, .. teams[1].players[1..], teams[1].players[0]];

    public void StartTeamPvpBattle() => F_BattleInit();

    public void ShowResult(PVPBattleResult2 result)
    {
        GameOver();
        TcpLcMgr.CloseNetwork();
        // The result is stored in the same step that opens the panel, because closing the panel
        // reads it from here.
        m_teamPvpResultPanel.OpenTeamPvpResultPanel(m_battleResult = result);
    }

    protected override void Connect()
    {
        // The listeners are set before the net manager is added, as that one sends the ready
        // message on its creation.
        this.WhileAlive.Add<PVPRoundActionsSC>(JxMacro.E_REAL_PVP_ACTION_LIST_10014, E_REAL_PVP_ACTION_LIST_10014)
            .Add<PVPReadySC>(JxMacro.E_REAL_PVP_READY_TO_PLAY_10012, _ => BeginWhenBuilt());
        Object.Add<JxTeamPvpNetMgr>();
    }

    protected override void CreateAllWave()
    {
        var players = GetAllPlayerList(Battle.m_teamPVpPlayerList);
        // The player has to be among the four. The position stored next counts from 1, so list
        // index 2 becomes 3.
        var own = players.Find(player => player.playerId == JxPlayer.sharedInstance.GetId())!;
        Battle.m_teamPvpselfPosIndex = players.IndexOf(own) + 1;
        // By battle index, so that every client makes its units in the same order.
        foreach (var player in players.OrderBy(player => player.battleIndex))
            CreatePlayer(player, player == own ? CampType.E_PLAYER : CampType.E_ENEMY, players.IndexOf(player) + 1);
        // Needs all four sides, so it comes after the loop.
        SetTeamMate();
    }

    /// <summary>
    /// Position 1 takes the first seat and 4 the last; 5 would wrap round to the first.
    /// </summary>
    protected override (Vector3 Position, float Yaw) SeatAt(int posIndex) => Seats[(posIndex - 1) % Seats.Length];

    protected override void SendActionReq(
        JxBattlePlayerEntity side,
        JxBattleActionType type,
        List<PVPRoundKilled>? kills
    ) => ManySidedNetMgr.F_SendActionReq(side, type, kills);

    /// <summary>
    /// A pair loses only when both of its players are dead; one fallen mate does not end the
    /// battle.
    /// </summary>
    protected override bool CheckGameOver() => CheckSelfTeamMateGameOver() || CheckOppositeTeamGameOver();

    /// <summary>The result follows by way of the game server.</summary>
    protected override void GiveUp()
    {
        TcpLcMgr.CloseNetwork();
        GameOver();
    }

    private static bool CheckPlayerEntityAllDead(params JxBattlePlayerEntity[] sides) => sides.All(CheckPlayerDead);

    private bool CheckSelfTeamMateGameOver() => CheckPlayerEntityAllDead(m_selfPlayerEntity, m_matePlayerEntity);

    private bool CheckOppositeTeamGameOver() =>
        CheckPlayerEntityAllDead(m_oppositePlayerEntity1, m_oppositePlayerEntity2);

    private void SetTeamMate()
    {
        // The lowest position left is taken as the mate. This relies on the own pair holding
        // positions 1 and 2: for a player at 2, the others are 1, 3 and 4, and 1 is the mate.
        var others = Sides.Where(side => side != m_selfPlayerEntity).OrderBy(side => side.m_posIndex).ToList();
        (m_matePlayerEntity, m_oppositePlayerEntity1, m_oppositePlayerEntity2) = (others[0], others[1], others[2]);
        Link(m_selfPlayerEntity, m_matePlayerEntity);
        Link(m_oppositePlayerEntity1, m_oppositePlayerEntity2);

        static void Link(JxBattlePlayerEntity one, JxBattlePlayerEntity other) =>
            (one.m_teamMatePlayerEntity, other.m_teamMatePlayerEntity) = (other, one);
    }
}
