namespace Fernreach.Harness.Soaking;

/// <summary>The live soak's dungeon fights: a trial's two teams side by side against a foe at the hardest difficulty.</summary>
internal static class DungeonSoak
{
    private static readonly int[] Foes =
    [
        DungeonSteps.Doorkeeper,
        DungeonSteps.WestWarden,
        DungeonSteps.EastWarden,
        DungeonSteps.Lamplighter,
    ];

    public static Game[] Start()
    {
        var captain = Game.Start(PreparedSave.WellStocked);
        var mate = captain.Join(PreparedSave.WellStocked, "Mate");
        return [captain.TakeOn(mate).SetOutWith(mate), mate];
    }

    /// <summary>Opens the fight as a challenge does, but with the trial's creatures and seed.</summary>
    public static void Open(Game[] games, SoakTrial trial)
    {
        games[0]
            .Edit(captain =>
            {
                var challenge = new DoubleZoneChallengeSC
                {
                    id = Foes[trial.Seed % Foes.Length],
                    diff = DungeonRules.Hardest,
                };
                var (party, members) = (captain.Get<Parties>().Joined(), captain.Get<Parties>().Members);
                party.Run = new()
                {
                    Fight = new()
                    {
                        NpcId = challenge.id,
                        Seed = trial.Seed,
                        StepBegan = captain.Get<Parties>().Call.Now,
                    },
                };
                foreach (var (member, team) in members.Zip([trial.Team, trial.Foes]))
                {
                    var entry = member.Get<Matchmaking>().Present(team);
                    // A fight of two offers no apex form.
                    entry.defCards.ForEach(card => card.megaCardId = 0);
                    challenge.players.Add(entry);
                }
                members.ForEach(member => member.Push(ProtocolId.E_DUP_BATTLE_251036, challenge));
            });
        foreach (var game in games)
            game.WaitFor(() => JxTeamPveMgr.Instance != null);
    }

    /// <summary>Fights a foe alone, with the countdown choosing for everybody. The first time takes the player into the dungeon.</summary>
    public static bool Fight(Game game, FixedFoe foe, Card[] team, int seed)
    {
        if (!game.CanClick("DupHud/Adjust"))
            game.EnterAlone();
        game.Edit(player =>
        {
            var parties = player.Get<Parties>();
            (parties.Joined().Difficulty, parties.Joined().Run) = (
                foe.Difficulty,
                new()
                {
                    Fight = new()
                    {
                        NpcId = foe.Id,
                        Seed = seed,
                        StepBegan = parties.Call.Now,
                    },
                }
            );
            player.Push(
                ProtocolId.E_DUP_BATTLE_251036,
                new DoubleZoneChallengeSC
                {
                    id = foe.Id,
                    diff = foe.Difficulty,
                    players = { player.Get<Matchmaking>().Present(team.Take(DungeonRules.TeamSize)) },
                }
            );
        });
        game.FetchPushes().WaitFor(() => JxTeamPveMgr.Instance != null).FightInDungeon();
        bool hasWon = game.HasWon();
        game.WaitFor(() => ManySidedDriver.Running == null, BattleSteps.TurnPatience).Pass(1);
        if (!game.CanClick("DupHud/Adjust"))
            game.HearOut().InDungeon();
        return hasWon;
    }

    /// <summary>Runs inside the client. The server has ended a fight in which both camps still stand.</summary>
    public static bool HasStalled() =>
        JxTeamPveMgr.Instance is { IsOver: true }
        && JxBattleDataMgr
            .SharedInstance.GetPlayerEntityList()
            .GroupBy(side => side.m_campType)
            .All(camp => camp.SelectMany(side => side.Team).Any(unit => !unit.IsDead()));
}
