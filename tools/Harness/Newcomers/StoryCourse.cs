namespace Fernreach.Harness.Newcomers;

/// <summary>Plays the story as a sensible newcomer, and tells with which team each trainer is met.</summary>
public sealed class StoryCourse(Game game, Newcomer newcomer)
{
    private readonly GameTables _tables = GameTables.Load(Installation.PackagedFolder);
    private readonly List<TrainerBattle> _battles = [];

    /// <summary>Whom the newcomer is fighting; 0 for nobody.</summary>
    private int _trainer;

    /// <summary>Told after each task how many things the team has then been given.</summary>
    public Action<int>? TaskDone { get; init; }

    /// <summary>The battles since the last task was done, of which the last may still be going on.</summary>
    public IEnumerable<TrainerBattle> Unfinished => _battles;

    /// <summary>The newcomer's team as it was met, the levels of the other, and how many of the newcomer's creatures stood at the end.</summary>
    public sealed record TrainerBattle(int Npc, string Trainer, int Keeper, Card[] Team, int[] Foes)
    {
        public int Standing { get; set; }
        public int Turns { get; set; }
        public bool IsWon => Standing > 0;
        private int[] Own => Array.ConvertAll(Team, card => card.level);

        /// <summary>By how many levels the newcomer's strongest creature is ahead.</summary>
        public int Lead => Own.Max() - Foes.Max();

        public override string ToString() =>
            $"{Trainer, -16}{string.Join(' ', Foes), -16}keeper {Keeper, 2}, team {string.Join(' ', Own), -18}"
            + $"{Turns, 2} turns, "
            + (IsWon ? $"won, {Standing} of {Own.Length} standing" : "lost");
    }

    /// <summary>Yields each battle against a trainer once its task is done.</summary>
    public IEnumerable<TrainerBattle> Play()
    {
        var care = new TeamCare(game, _tables);
        newcomer.SwitchesFighters = !newcomer.IsCareless;
        newcomer.Tapping += _ => Watch();
        while (newcomer.MainTask != 0)
        {
            newcomer.FinishTask();
            int given = care.LookAfterTeam();
            TaskDone?.Invoke(given);
            foreach (var battle in _battles)
                yield return battle;
            _battles.Clear();
        }
    }

    private void Watch()
    {
        int[] health = game.Read(() => Team().Select(card => card.hp).ToArray());
        int trainer = game.Read(() =>
            JxBattleManager.IsInBattleScene() ? JxBattleDataMgr.Battle.m_npcInfo?.m_id ?? 0 : 0
        );
        if (trainer != 0 && trainer == _trainer)
            _battles[^1].Turns = game.Read(() => JxBattleDataMgr.m_staTurnCount) - 1;
        if (trainer == _trainer)
            return;
        if (_trainer != 0)
            _battles[^1].Standing = health.Count(hp => hp > 0);
        _trainer = trainer;
        if (trainer == 0)
            return;
        var npc = _tables.Npc(trainer)!;
        int keeper = game.Read(() => JxPlayer.sharedInstance.GetLv());
        Card[] team = [.. game.Team().Select(CmdSerializer.Copy)];
        _battles.Add(
            new(trainer, npc.m_name, keeper, team, [.. npc.m_petList.Select(foe => _tables.Enemy(foe)!.m_lv)])
        );
    }

    private static List<Card> Team() => JxTeamsData.SharedInstance.GetPveTeamCardList();
}
