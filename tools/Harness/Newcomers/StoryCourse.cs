namespace Fernreach.Harness.Newcomers;

/// <summary>
/// Plays the story as a newcomer who fights only the battles that it asks for, and tells with which team each trainer is met. Who
/// claims everything has also done a day's tasks and bounties soon after they open.
/// </summary>
public sealed class StoryCourse(Game game, Newcomer newcomer)
{
    private const int BountiesPerDay = 5,
        LevelOfClaims = 7;

    private readonly GameTables _tables = GameTables.Load(Installation.PackagedFolder);
    private readonly List<TrainerBattle> _battles = [];

    /// <summary>Whom the newcomer is fighting; 0 for nobody.</summary>
    private int _trainer;

    /// <summary>The levels on both sides, and how many of the newcomer's creatures stood at the end.</summary>
    public sealed record TrainerBattle(string Trainer, int Keeper, int[] Own, int[] Foes)
    {
        public int Standing { get; set; }

        /// <summary>By how many levels the newcomer's strongest creature is ahead.</summary>
        public int Lead => Own.Max() - Foes.Max();

        public override string ToString() =>
            $"{Trainer, -16}{string.Join(' ', Foes), -14}keeper {Keeper, 2}, team {string.Join(' ', Own), -16}"
            + (Standing > 0 ? $"won, {Standing} of {Own.Length} standing" : "lost");
    }

    /// <summary>Yields each battle against a trainer once its task is done.</summary>
    public IEnumerable<TrainerBattle> Play(bool claims = false)
    {
        newcomer.Tapping += _ => Watch();
        while (newcomer.MainTask != 0)
        {
            newcomer.FinishTask();
            foreach (var battle in _battles)
                yield return battle;
            _battles.Clear();
            if (claims && game.Read(() => JxPlayer.sharedInstance.GetLv()) >= LevelOfClaims)
            {
                claims = false;
                ClaimDay();
            }
        }
    }

    private void Watch()
    {
        int[] health = game.Read(() => Team().Select(card => card.hp).ToArray());
        int trainer = game.Read(() =>
            JxBattleManager.IsInBattleScene() ? JxBattleDataMgr.Battle.m_npcInfo?.m_id ?? 0 : 0
        );
        if (trainer == _trainer)
            return;
        if (_trainer != 0)
            _battles[^1].Standing = health.Count(hp => hp > 0);
        _trainer = trainer;
        if (trainer == 0)
            return;
        var npc = _tables.Npc(trainer)!;
        var (keeper, own) = game.Read(() =>
            (JxPlayer.sharedInstance.GetLv(), Team().Select(card => card.level).ToArray())
        );
        _battles.Add(new(npc.m_name, keeper, own, [.. npc.m_petList.Select(foe => _tables.Enemy(foe)!.m_lv)]));
    }

    private static List<Card> Team() => JxTeamsData.SharedInstance.GetPveTeamCardList();

    private void ClaimDay()
    {
        var tasks = _tables.Tasks.m_taskList;
        var gifts = _tables.Tasks.m_dailyList[0];
        int[] drops =
        [
            .. tasks.Where(task => task.questType == (int)TaskKind.TASK_TYPE_DAY).Select(task => task.questDrop),
            gifts.dailyQuestSpeDrop_1,
            gifts.dailyQuestSpeDrop_2,
            gifts.dailyQuestSpeDrop_3,
            .. tasks
                .Where(task => task.questType == (int)TaskKind.TASK_TYPE_REWARD)
                .Take(BountiesPerDay)
                .Select(task => task.questDrop),
        ];
        int id = game.Read(() => JxPlayer.sharedInstance.GetId());
        game.Server.Edit(id, player => Array.ForEach(drops, drop => player.Get<Inventory>().GrantDrop(drop)));
    }
}
