namespace Fernreach.Server.Battle;

public sealed class TrainerState() : SavedState("trainer")
{
    public HashSet<int> Beaten { get; set; } = [];

    /// <summary>How often the player has lost to each trainer whom they have yet to beat.</summary>
    public Dictionary<int, int> LostTo { get; set; } = [];
}

/// <summary>Starts battles against trainers, which story stages are too.</summary>
public sealed class TrainerBattles : Feature<TrainerState>
{
    /// <summary>What the creatures of trainers bring, as a multiple of what wild ones do.</summary>
    public const float TrainedCreatureExp = 1.5f;

    [Handles(ProtocolId.E_START_BATTLE_1202)]
    private StartLevelSC Start(StartLevelCS request)
    {
        var npc = Tables.Npc(request.levelId) ?? throw new Refusal("There is no such trainer.");
        var team = TeamOf(npc);
        Require(team.Count > 0 && !npc.IsDungeonFoe(), "They do not want to battle.");
        // Within an area the trainers can be walked up to in any order; only the stage list opens them one by one.
        var area = Tables.Area(npc.m_areaId);
        Require(area == null || Get<Whereabouts>().Meets(area.m_unlockCondition), "You have not come that far yet.");
        var starting = new StageStarting(npc);
        Player.Raise(starting);
        Require(area != null || starting.IsAdmitted || Call.Options.AllowsSparring, "They do not want to battle.");

        var factors = PrizeFactors.Of(Player, starting.Prize);
        var battle = new OpenBattle
        {
            NpcId = npc.m_id,
            Enemies = team.ConvertAll(Get<WildBattles>().Roll),
            Cost = starting.Cost,
        };
        Get<BattleReports>()
            .Begin(
                battle,
                [
                    .. Enumerable.Repeat(npc.m_dropListId, factors.Drops),
                    State.Beaten.Contains(npc.m_id) ? 0 : npc.m_firstDropId,
                ],
                TrainedCreatureExp * factors.Exp
            );
        var reply = new StartLevelSC();
        reply.reward.AddRange(battle.Reward);
        reply.enemyId.AddRange(team);
        return reply;
    }

    /// <summary>
    /// Whoever has won brings half the team the next time, and then one creature, so that nobody is stuck. The strongest
    /// come last, and stay.
    /// </summary>
    private List<int> TeamOf(JxLocalNpc npc)
    {
        var team = Tables.Scene.m_NpcPetList.Find(list => list.m_petListId == npc.m_petListId)?.m_pet ?? npc.m_petList;
        int half = (team.Count + 1) / 2;
        return
        [
            .. team.Skip(Math.Clamp(half * State.LostTo.GetValueOrDefault(npc.m_id), 0, Math.Max(team.Count - 1, 0))),
        ];
    }

    [Listens]
    private void Remember(BattleWon won)
    {
        if (won.Npc is not { } npc)
            return;
        State.Beaten.Add(npc.m_id);
        State.LostTo.Remove(npc.m_id);
    }

    [Listens]
    private void Relent(BattleLost lost)
    {
        if (
            lost is { WasFought: true, Npc: { } npc }
            && Tables.Area(npc.m_areaId) != null
            && !State.Beaten.Contains(npc.m_id)
        )
            State.LostTo[npc.m_id] = State.LostTo.GetValueOrDefault(npc.m_id) + 1;
    }
}
