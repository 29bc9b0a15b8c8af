using static Fernreach.Tables.Quests.TaskConditions;

namespace Fernreach.Server.Quests.Tasks;

public sealed partial class TaskLog
{
    /// <summary>Counts a deed towards the running tasks that ask for it.</summary>
    /// <param name="subject">Whom or what it concerned, to be matched with the task's argument.</param>
    public void Advance(string condition, int subject = 0, int amount = 1)
    {
        CountTowardsTasks(condition, subject, amount);
        Player.Raise(new DeedDone(condition, amount));
    }

    /// <summary>Where the player stands, for a condition that asks for a standing and has no argument; else 0.</summary>
    public int StandingFor(string condition) =>
        condition switch
        {
            PlayerLevel => Get<Profile>().State.Level,
            SpeciesOwned => Get<Profile>().SpeciesFound,
            CreatureLevel => Get<Roster>().HighestLevel,
            _ => 0,
        };

    /// <summary>Whether a running task has the player battle this trainer, who then agrees even while resting.</summary>
    public bool AsksForBattleWith(int npcId) =>
        State.Tasks.Exists(task =>
            task is { State: TaskState.TASK_STATE_RUN, IsReached: false }
            && Tables.Task(task.taskId) is { conditionType: BeatNpc or FightNpc } row
            && (row.conditionArgs == 0 ? row.completeNpc : row.conditionArgs) == npcId
        );

    /// <summary>Whether the story will send the player to beat this trainer, and has not yet.</summary>
    public bool WillSendToBeat(int npcId)
    {
        var tasks = Story.Where(row =>
            row.conditionArgs == npcId && row.conditionType is WinStage or BeatNpc or FightNpc
        );
        return tasks.Any() && tasks.All(row => row.questId > MainTask?.taskId);
    }

    /// <summary>Takes creatures from the player for good, and counts them towards a task that asks for them.</summary>
    public void TakeCreatures(TaskData task, List<long> cardIds)
    {
        var row = RowOf(task);
        foreach (var id in cardIds)
        {
            Require(AsksForCreatures(row.conditionType) && !task.IsReached, "That is more than was asked for.");
            var card = Get<Roster>().Consume(id, CreatureUse.HandIn);
            Require(
                card.cardId == row.conditionArgs && HasBuild(card, row.conditionType, row.conditionArgs3),
                "That is not the creature that was asked for."
            );
            Edit(task).progress++;
        }
    }

    /// <summary>Takes the progress of a task that asks for a standing rather than for deeds from where the player stands.</summary>
    private void Measure(TaskData task)
    {
        if (task.State != TaskState.TASK_STATE_RUN || task.IsReached || Tables.Task(task.taskId) is not { } row)
            return;
        var standing = row.conditionType switch
        {
            EnterArea when Get<Whereabouts>().AreaId == row.conditionArgs => 1,
            // The story does not ask for a trainer twice when the player has run ahead of it.
            WinStage
                when task.Kind is TaskKind.TASK_TYPE_MAIN or TaskKind.TASK_TYPE_SIDE
                    && Get<StageProgress>().LevelOf(row.conditionArgs).passed => 1,
            // Nobody has to find a legend twice because they found it before they were asked.
            CatchWild
                when task.Kind == TaskKind.TASK_TYPE_SIDE
                    && Get<Profile>().State.SpeciesOwned.Contains(row.conditionArgs) => 1,
            _ => StandingFor(row.conditionType),
        };
        RaiseProgress(task, standing);
    }

    private void CountTowardsTasks(string condition, int subject, int amount)
    {
        foreach (var task in State.Tasks.Where(task => task.State == TaskState.TASK_STATE_RUN))
            if (
                Tables.Task(task.taskId) is { } row
                && row.conditionType == condition
                && (row.conditionArgs == 0 || row.conditionArgs == subject)
            )
                RaiseProgress(task, task.progress + amount);
    }

    private void RaiseProgress(TaskData task, int progress)
    {
        if (Math.Min(progress, task.target) > task.progress)
            Edit(task).progress = Math.Min(progress, task.target);
    }

    [Listens]
    private void CatchUp(TimePassed _) => MeasureAll();

    [Listens]
    private void CatchUp(PlayerLevelled _) => MeasureAll();

    private void MeasureAll()
    {
        OpenLocked();
        State.Tasks.ForEach(Measure);
    }

    [Listens]
    private void Count(BattleWon won)
    {
        if (won.Npc is not { } npc)
        {
            foreach (var enemy in won.Defeated)
                Advance(DefeatWild, Tables.Enemy(enemy.enemyId)?.m_petId ?? 0);
            return;
        }
        Advance(BeatNpc, npc.m_id);
        Advance(FightNpc, npc.m_id);
        if (npc.IsStage)
            Advance(WinStage, npc.m_id);
        else
            // Whoever asks for trainers means them all; a stage battle it is not.
            CountTowardsTasks(WinStage, npc.m_id, 1);
    }

    [Listens]
    private void Count(StageSwept swept) => Advance(WinStage, swept.Npc.m_id);

    [Listens]
    private void Count(BattleLost lost)
    {
        if (lost.Npc is { } npc)
            Advance(FightNpc, npc.m_id);
    }

    [Listens]
    private void Count(CreatureCaught caught)
    {
        Advance(CatchWild, caught.Card.cardId);
        // Whoever is caught has been beaten as well.
        Advance(DefeatWild, caught.Card.cardId);
    }

    [Listens]
    private void Count(CreatureObtained _) => MeasureAll();

    [Listens]
    private void Count(CreatureLevelled levelled)
    {
        Advance(GainCreatureLevels, levelled.Card.cardId, levelled.Card.level - levelled.OldLevel);
        MeasureAll();
    }

    [Listens]
    private void Count(ItemUsedUp used) => Advance(UseItem, used.Item.m_id, used.Count);

    [Listens]
    private void Count(CreatureEvolved evolved)
    {
        Advance(Evolve, evolved.OldSpeciesId);
        MeasureAll();
    }

    [Listens]
    private void Count(AreaEntered entered) => Advance(EnterArea, entered.AreaId);

    [Listens]
    private void Count(PickUpTaken taken) => Advance(FindPickUp, taken.PickUpId);

    [Listens]
    private void Count(BarrierOpened opened) => Advance(OpenBarrier, opened.BarrierId);

    [Listens]
    private void Count(TeamHealed _) => Advance(HealTeam);

    [Listens]
    private void Count(TaskFinished finished)
    {
        if (finished.Task.Kind == TaskKind.TASK_TYPE_REWARD)
            Advance(FinishBounty);
        if (finished.Task.Kind == TaskKind.TASK_TYPE_AREA)
            Advance(FinishAreaTask, finished.Row.questBlockId);
    }

    /// <summary>The id is an NPC's, or that of an object which a task sends the player to.</summary>
    [Handles(ProtocolId.E_VisitNPCCS_2010)]
    private void Count(VisitNPCCS visit)
    {
        Require(
            // A lost thing is there for those who look for it.
            Tables.Npc(visit.npcId) != null
                || State.Tasks.Exists(task => Tables.Task(task.taskId)?.conditionArgs == visit.npcId),
            "There is nobody there."
        );
        Advance(Visit, visit.npcId);
    }
}
