using System.Collections.Concurrent;

namespace Fernreach.Harness.Newcomers;

/// <summary>
/// Fights the trainers of the story again with the teams with which players have met them, by somebody who thinks and by
/// somebody who does not. It tells in a minute what a change to a trainer's team does.
/// </summary>
public sealed class TrainerTrials(string file)
{
    /// <summary>Battles at once. Each has a client of its own.</summary>
    private const int Lanes = 5;

    /// <summary>How often each team fights, as each kind of player.</summary>
    private const int Rounds = 2;

    /// <summary>Enough for every battle. In the story they are given faster than they are needed.</summary>
    private static readonly ItemMsg[] Tonics = [new() { itemId = 100300002, itemCount = 900 }];

    private static readonly TimeSpan FrameLength = TimeSpan.FromSeconds(0.1);
    private readonly GameTables _tables = GameTables.Load(Installation.PackagedFolder);

    /// <summary>Keeps the team of each battle.</summary>
    public void Keep(IEnumerable<StoryCourse.TrainerBattle> battles) =>
        File.WriteAllLines(
            file,
            battles.Select(battle =>
                string.Join(
                    ' ',
                    battle
                        .Team.Select(card => Convert.ToBase64String(CmdSerializer.Serialize(card)))
                        .Prepend($"{battle.Npc} {battle.Keeper}")
                )
            )
        );

    /// <summary>Yields a line for each trainer with one of the words in the name, or else for all.</summary>
    public IEnumerable<string> Report(string[] words)
    {
        Trial[] trials =
        [
            .. from line in File.ReadAllLines(file)
            let parts = line.Split(' ')
            let npc = _tables.Npc(int.Parse(parts[0]))
            where npc != null && (words.Length == 0 || words.Any(word => npc.m_name.Contains(word) || word == parts[0]))
            let team = parts.Skip(2).Select(card => CmdSerializer.Deserialize<Card>(Convert.FromBase64String(card)))
            from isCareless in new[] { false, true }
            from seed in Enumerable.Range(1, Rounds)
            select new Trial(npc, int.Parse(parts[1]), [.. team], isCareless, seed),
        ];
        ConcurrentQueue<Trial> waiting = new(trials);
        Task.WaitAll(Enumerable.Range(0, Math.Min(Lanes, trials.Length)).Select(_ => Task.Run(Play)));
        return TrainerTable.Lines(trials.Select(trial => trial.Bout!));

        void Play()
        {
            using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Inventory>().Grant(Tonics));
            game.Sandbox.FrameLength = FrameLength;
            while (waiting.TryDequeue(out var trial))
                trial.Bout = Fight(game, trial);
        }
    }

    private static TrainerTable.Bout Fight(Game game, Trial trial)
    {
        var (id, seed, team, foes) = (trial.Npc.m_id, trial.Seed, trial.Team, trial.Npc.m_petList.ToArray());
        game.Run(() =>
        {
            var battle = JxInstanceItem.NewChallenge(JxInstanceType.E_TYPE_NPC, id, [.. team], [.. foes]);
            (battle.m_npcInfo, battle.m_isFullHpAndState) = (JxSceneDataMgr.SharedInstance.GetNpcInfo(id), false);
            SoakReferee.Open(battle, [], [], seed, isPlayed: true);
        });
        new Newcomer(game) { IsCareless = trial.IsCareless, SwitchesFighters = !trial.IsCareless }.PlayUntil(
            () => game.Read(SoakReferee.IsOver),
            "the battle's end"
        );
        game.WaitFor(() => JxBattleEntityManager.GetInstance() == null);
        var (isWon, turns) = game.Read(() => (SoakReferee.HasWon(), JxBattleDataMgr.m_staTurnCount - 1));
        return new(trial.Npc.m_id, trial.Npc.m_name, trial.Keeper, trial.IsCareless, isWon, turns);
    }

    private sealed record Trial(JxLocalNpc Npc, int Keeper, Card[] Team, bool IsCareless, int Seed)
    {
        public TrainerTable.Bout? Bout { get; set; }
    }
}
