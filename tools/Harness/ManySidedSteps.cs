namespace Fernreach.Harness;

/// <summary>Steps into and through the battles of four, on the real fight server.</summary>
public static class ManySidedSteps
{
    private const float Patience = 120;

    private static BusListeners Lobby => DuelSteps.Lobby;

    /// <summary>Opens a battle without a lobby, and returns before the clients have heard of it.</summary>
    /// <param name="games">They take the first seats; the server plays the others.</param>
    public static Match OpenBattleOfFour(this Game[] games, ManySidedBattle kind, Card[][] teams, long seed = 1)
    {
        var ids = teams
            .Select((_, seat) => games.ElementAtOrDefault(seat)?.PlayerId ?? games[0].SimulatedRival(seat))
            .ToList();
        foreach (var game in games)
            game.Run(() => FollowInvitation(kind));
        var match = games[0]
            .Server.Dispatcher.Run(call =>
            {
                Entrant[] entrants =
                [
                    .. ids.Select(
                        (id, seat) => new Entrant(Present(call.GetPlayer(id), teams[seat]), seat >= games.Length)
                    ),
                ];
                var own = call.GetPlayer(ids[0]).Get<Matchmaking>();
                return kind switch
                {
                    ManySidedBattle.Royal => own.Start<PlainRoyal>(entrants, seed),
                    ManySidedBattle.RoyalSD => own.Start<SdRoyal>(entrants, seed),
                    _ => own.Start<PairLadder>(entrants, seed),
                };
            });
        // Not waited for: the battle may begin meanwhile, and a client that plays it fast is never without a request.
        foreach (var game in games)
            game.Run(() => JxAppManager.v_Instance.SendHeartBeat());
        return match;
    }

    /// <summary>Opens a battle of made-up teams against the server, up to the first choice.</summary>
    public static Game MeetThree(this Game game, ManySidedBattle kind)
    {
        OpenBattleOfFour([game], kind, SoakRun.Plan().RandomBattle(1).FourTeams());
        return game.AtChoice();
    }

    /// <summary>From the hub to a room with a simulated mate who is ready.</summary>
    public static Game PairUp(this Game game)
    {
        game.OpenContest("TEAM_PVP").WaitFor("Guests/Invite");
        // Friends are offered first, and would have to accept.
        string[] guests =
        [
            .. game.Tappables.Where(path => path.EndsWith("/Invite")).Select(path => path.Split('/')[^2]),
        ];
        string bot = game.Server.Dispatcher.Run(call =>
            guests.First(guest => call.GetPlayer(int.Parse(guest["Guest".Length..])).IsBot)
        );
        return game.Click($"{bot}/Invite").WaitFor("Right/PrepareState");
    }

    public static Game AtChoice(this Game game) =>
        game.WaitFor(() => ManySidedDriver.Running?.IsChoosing == true, Patience).WaitFor("skillBtn00");

    /// <summary>Plays by taps, for all these players at once, until each sees the target.</summary>
    public static void FightUntil(this Game[] games, string target)
    {
        while (!games.All(game => game.Sees(target)))
        {
            games[0].WaitUntil(() => games.Any(IsAsked) || games.All(game => game.Sees(target)), target, Patience);
            foreach (var game in games.Where(IsAsked))
                game.Answer();
        }
    }

    public static Game FightUntil(this Game game, string target)
    {
        FightUntil([game], target);
        return game;
    }

    /// <summary>Taps the strongest move and then a target, or a creature to come in.</summary>
    public static Game Answer(this Game game)
    {
        if (game.Read(() => ManySidedDriver.Running!.IsReplacing))
            return game.Run(() =>
                    Scene
                        .Find<JxUICharacterChangeWindow>()!
                        .ShowSkillPanel(
                            JxBattleDataMgr.SharedInstance.GetSelfPlayerEntity()!.Team.First(unit => !unit.IsDead()),
                            null,
                            null
                        )
                )
                .Click("Send in");
        game.Click($"skillBtn{game.Read(StrongestMove):d2}").Step();
        return game.Read(() => ManySidedDriver.Running!.IsChoosing) ? game.Click("SelectTarget/Root/Sprite") : game;
    }

    private static bool IsAsked(Game game) =>
        game.Read(() => ManySidedDriver.Running is { IsChoosing: true } or { IsReplacing: true });

    private static int StrongestMove()
    {
        var unit = JxBattleDataMgr.SharedInstance.GetSelfPlayerEntity()!.m_currEntityList[0];
        var usable = unit.m_activeSkillInfoList.Where(move => move.IsCanBeUsed() && unit.ChooseSkillIsOk(move, out _));
        return unit.GetSkillIndexById(usable.MaxBy(move => move.m_skillPower)?.m_id ?? 0);
    }

    private static PVPPlayer Present(Player player, Card[] team)
    {
        var entry = player.Get<Matchmaking>().Present(team);
        entry.score = new PlainRoyalState().Score;
        return entry;
    }

    /// <summary>Does what the lobby does, without its show. A pair's battle brings a net manager of its own.</summary>
    private static void FollowInvitation(ManySidedBattle kind)
    {
        Lobby.Clear();
        var netManager = JxRoyalNetMgr.Instance ?? new SceneObject(nameof(Lobby)).Add<JxRoyalNetMgr>();
        Lobby.Add<PVPGetBattleSC>(JxMacro.E_REAL_PVP_TEAMS_INFO_10011, teams =>
        {
            if (kind != ManySidedBattle.Pairs)
            {
                JxInstanceItem.GoRoyalBattle(teams, JxUIRoyalPvpWindow.v_IsSD = kind == ManySidedBattle.RoyalSD);
                return;
            }
            netManager.Object.Destroy();
            JxInstanceItem.GoTeamPvpBattle(teams);
        });
    }
}
