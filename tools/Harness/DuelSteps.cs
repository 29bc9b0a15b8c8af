namespace Fernreach.Harness;

/// <summary>A live mode with no lobby and nothing at stake, for duels whose teams are given.</summary>
public sealed class Exhibition : Feature, IMatchMode
{
    /// <summary>The battle type of a result that the battle screen leaves to its mode.</summary>
    private const int OwnResultPage = 6;

    public PVPPlayer Enter() => Get<Matchmaking>().Present(Get<Formations>().Members());

    public PVPPlayer StandIn(Player person, PVPPlayer entry) =>
        Get<Matchmaking>().Present(Get<Matchmaking>().TeamToMatch(entry, TeamType.E_TYPE_PVE));

    public void Settle(Match match, Seat seat) =>
        Push(ProtocolId.E_REAL_PVP_BATTLE_RESULT_1904, seat.Result(OwnResultPage));
}

/// <summary>Steps that put clients into a duel on the real fight server, wherever the players are.</summary>
public static class DuelSteps
{
    /// <summary>Takes a client into its next battle. Shared by all kinds, so that only the last one asked for opens.</summary>
    internal static readonly BusListeners Lobby = new();

    private static readonly string[] RivalNames = ["Sparrow", "Linnet", "Wagtail"];

    /// <summary>Opens a duel, and returns before the clients have heard of it.</summary>
    /// <param name="rival">Without one, the foes are played by the server.</param>
    public static Match OpenDuel(this Game game, Card[] team, Game? rival, Card[] foes, long seed = 1)
    {
        int rivalId = rival?.PlayerId ?? game.SimulatedRival();
        game.Run(FollowInvitation);
        rival?.Run(FollowInvitation);
        var match = game.Server.Dispatcher.Run(call =>
        {
            var own = call.GetPlayer(game.PlayerId).Get<Matchmaking>();
            var other = call.GetPlayer(rivalId).Get<Matchmaking>();
            return own.Start<Exhibition>(
                [new(own.Present(team), false), new(other.Present(foes), rival is null)],
                seed
            );
        });
        // Not waited for: a battle at a soak's speed keeps the line busy with its polls.
        game.Run(Poll);
        rival?.Run(Poll);
        return match;
    }

    /// <summary>Spares the wait for the next heartbeat.</summary>
    public static Game FetchPushes(this Game game) => game.Run(Poll).WaitFor(() => !HttpMgr.IsBusy);

    private static void Poll() => HttpMgr.HttpCmdRequest(ProtocolId.E_GET_FORMATIONS_1501);

    /// <summary>The id of a player whose side the server plays.</summary>
    internal static int SimulatedRival(this Game game, int seat = 1)
    {
        string name = RivalNames[seat - 1];
        return game.Server.Dispatcher.Run(call => call.Database.Number("SELECT id FROM players WHERE name = $1", name))
            ?? game.Server.Prepare(PreparedSave.FirstRoute, name, Game.Password);
    }

    /// <summary>Does what a lobby does, without its show.</summary>
    private static void FollowInvitation()
    {
        Lobby.Clear();
        Lobby
            .Add<RspMsgCntx>(JxMacro.CST_NETWORK_CMD, msg =>
            {
                if (msg.msgType == ProtocolId.E_REAL_PVP_MATCH_RESULT_1902 && msg.Accept(out PVPMatchResultSC match))
                    TcpLcMgr.LuanchTcpLC(match.host, match.port, match.token);
            })
            .Add<MsgNode>(JxMacro.TCPLC_NETWORK_CMD, msg =>
            {
                if (msg.msgType == ProtocolId.E_REAL_PVP_LOGIN_SERVER_10001 && msg.Accept())
                    TcpLcMgr.SendCmdWaitingRequest(ProtocolId.E_REAL_PVP_TEAMS_INFO_10011);
                else if (msg.msgType == ProtocolId.E_REAL_PVP_TEAMS_INFO_10011 && msg.Accept(out PVPGetBattleSC teams))
                    JxInstanceItem.GoBattle(teams, isPrivatePvp: true, isFairBattle: false);
            });
    }
}
