namespace Fernreach.Server.Modes.Dungeons;

/// <summary>Opens the dungeon's fights, relays their commands without reading them, and pays for a win.</summary>
public sealed class DungeonFights : Feature
{
    private const int LongestCommand = 400;

    /// <summary>Far longer than a replay and the countdown of a choice together.</summary>
    private static readonly TimeSpan LongestStep = TimeSpan.FromSeconds(90);

    private Parties Parties => Get<Parties>();
    private DungeonRun? Run => Parties.Own?.Run;

    /// <summary>Both arenas have loaded, and the fight is not over.</summary>
    public bool IsUnderWay => Run?.Fight is { } fight && HasBegun(fight);

    /// <summary>Ends the fight, if there is one, as lost.</summary>
    public void Abandon()
    {
        if (Run is not { Fight: { } fight } run)
            return;
        run.Fight = null;
        Parties.Members.ForEach(member => member.Push(ProtocolId.E_DUP_BATTLE_FINISH_251038, Loss(fight.NpcId)));
    }

    /// <summary>Lets somebody who was out of reach leave a fight that was lost meanwhile. Elsewhere their client ignores it.</summary>
    public void TellIfOver()
    {
        if (Run is { Fight: null } run && !run.Results.ContainsKey(Player.Id))
            Push(ProtocolId.E_DUP_BATTLE_FINISH_251038, Loss(0));
    }

    /// <summary>
    /// A restart of the server loses the commands that were on their way to the partner, so a fight of two is off. Each client is
    /// told at its first request that it was out of reach, which is why.
    /// </summary>
    [Listens]
    private void CallOffAfterRestart(TimePassed _)
    {
        if (Parties.Own is not { MateId: not 0, Run: { } run } party)
            return;
        if (run.Fight?.StepBegan <= Call.ServerStartedAt)
            (run.Fight, run.Untold) = (null, [.. party.MemberIds()]);
        if (!run.Untold.Remove(Player.Id))
            return;
        Push(ProtocolId.E_DUP_BREAK_CONTACT_MSG_251064, new TeamOfflineSC { id = Player.Id, offline = true });
        TellIfOver();
    }

    [Handles(ProtocolId.E_DUP_BATTLE_251036)]
    private DoubleZoneChallengeSC Challenge(DoubleZoneChallengeCS request)
    {
        var (party, run) = (Parties.Led(), Get<DungeonRuns>().Current);
        Require(
            Get<DungeonRuns>().Foes.Any(npc => npc.m_id == request.id) && !run.Beaten.Contains(request.id),
            "They do not want to battle."
        );
        Require(run.Fight == null, "You are in a fight already.");
        Require(
            run.AbsentId == 0 && Parties.Partner?.Get<DungeonRuns>().IsSilent != true,
            "Your partner has lost contact."
        );
        Require(!run.IsMateArranging, "Your partner is still arranging their team.");
        Require(!run.Results.ContainsKey(party.MateId), "Your partner is still finishing the last fight.");
        run.Results.Clear();
        run.Fight = new()
        {
            NpcId = request.id,
            Seed = Random.Next(),
            StepBegan = Now,
        };

        var challenge = new DoubleZoneChallengeSC { id = request.id, diff = party.Difficulty };
        challenge.players.AddRange(Parties.Members.Select(member => member.Get<DungeonFights>().Present()));
        Parties.Partner?.Push(Call.Id, challenge);
        return challenge;
    }

    [Handles(ProtocolId.E_DUP_BATTLE_REDEAY_251053)]
    private DoubleZoneChallengeReadySC GetReady()
    {
        if (Run?.Fight is not { } fight)
        {
            // The fight was abandoned while this client was on its way into it.
            Push(ProtocolId.E_DUP_BATTLE_FINISH_251038, Loss(0));
            return new();
        }
        if (!fight.Ready.Add(Player.Id) || !HasBegun(fight))
            return new();
        var start = new DoubleZoneChallengeReadySC { ready = true, seed = fight.Seed };
        Parties.Partner?.Push(Call.Id, start);
        return start;
    }

    /// <summary>An incomplete step is answered at once, since a held reply would keep the waiting window over the moves.</summary>
    [Handles(ProtocolId.E_DUP_BATTLE_251037)]
    private DoubleZoneBroadcastSC Relay(DoubleZoneBroadcastCS request)
    {
        var step = new DoubleZoneBroadcastSC();
        if (Run?.Fight is not { } fight)
            return step;
        Require(HasBegun(fight) && request.msg is { Length: > 0 and <= LongestCommand }, "That is no command.");
        var party = Parties.Joined();
        Require(
            party.CaptainId == Player.Id
                ? request.battbleIndex
                    is DungeonRules.CaptainSide
                        or DungeonRules.FirstEnemySide
                        or DungeonRules.SecondEnemySide
                : request.battbleIndex == DungeonRules.MateSide,
            "That side is not yours."
        );
        fight.Step.TryAdd(request.battbleIndex, request.msg);
        if (fight.Step.Count < DungeonRules.SidesWith(party.MemberIds().Length))
            return step;
        step.msg.AddRange(fight.Step.Values);
        (fight.Step, fight.StepBegan) = ([], Now);
        Parties.Partner?.Push(Call.Id, step);
        return step;
    }

    /// <summary>The first report settles the fight for both. A win is shown to each when their own replay has ended.</summary>
    [Handles(ProtocolId.E_DUP_BATTLE_FINISH_251038)]
    private DoubleZoneChallengeFinishSC Finish(DoubleZoneChallengeFinishCS request)
    {
        if (Run is not { } run)
            return Loss(request.id);
        if (run.Fight is { } fight)
        {
            Require(fight.NpcId == request.id && HasBegun(fight), "That fight has not begun.");
            if (request.win)
                Settle(run, fight.NpcId);
            else
                Abandon();
        }
        // A client that holds its result already ignores another.
        if (!run.Results.Remove(Player.Id, out var result))
            return Loss(request.id);
        if (result.win)
            Player.Raise(new ChallengeWon());
        return result;
    }

    [Handles(ProtocolId.E_SEND_BATTLE_CHAT_TYPE_10023)]
    private PVPChatSC Emote(PVPChatCS request)
    {
        Require(Run != null, "You are not in the dungeon.");
        Require(Tables.Emote(request.type) != null, "There is no such emote.");
        var side = Parties.Joined().CaptainId == Player.Id ? DungeonRules.CaptainSide : DungeonRules.MateSide;
        var emote = new PVPChatSC { type = request.type, index = side };
        Parties.Partner?.Push(Call.Id, emote);
        return emote;
    }

    /// <summary>A partner who is online and yet sends nothing must not hold the other for ever.</summary>
    [Listens]
    private void CheckClock(TimePassed _)
    {
        if (Parties.Own is { MateId: not 0, Run.Fight: { } fight } && Now - fight.StepBegan > LongestStep)
            Abandon();
    }

    private static DoubleZoneChallengeFinishSC Loss(int npcId) => new() { id = npcId, statement = true };

    private bool HasBegun(DungeonFight fight) => fight.Ready.IsSupersetOf(Parties.Joined().MemberIds());

    /// <summary>Every fight starts with fresh copies, and leaves the creatures themselves alone.</summary>
    private PVPPlayer Present()
    {
        var entry = Get<Matchmaking>().Present(Get<DungeonRuns>().Team);
        entry.defCards.ForEach(copy => copy.Refresh(Tables));
        return entry;
    }

    private void Settle(DungeonRun run, int npcId)
    {
        run.Fight = null;
        run.Beaten.Add(npcId);
        Parties.Members.ForEach(member => run.Results[member.Id] = member.Get<DungeonFights>().Pay(npcId));
    }

    private DoubleZoneChallengeFinishSC Pay(int npcId)
    {
        var (npc, difficulty) = (Tables.Npc(npcId)!, Parties.Joined().Difficulty);
        if (Run!.Beaten.Count == 1 && Get<Attendance>().IsOfToday(Run.BegunOn))
            Parties.State.RunsToday++;
        if (Get<DungeonRuns>().Foes.All(foe => !foe.IsBoss() || Run!.Beaten.Contains(foe.m_id)))
            Parties.State.Cleared = Math.Max(Parties.State.Cleared, difficulty);
        Get<DungeonSweeps>().NoteWin(npcId, difficulty);
        var result = new DoubleZoneChallengeFinishSC
        {
            id = npcId,
            statement = true,
            win = true,
            boos = npc.LeavesChest(),
        };
        result.reward.AddRange(Get<Inventory>().GrantDrop(npc.AtDifficulty(difficulty).Drop));
        return result;
    }
}
