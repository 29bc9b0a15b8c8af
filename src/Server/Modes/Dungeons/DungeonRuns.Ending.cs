namespace Fernreach.Server.Modes.Dungeons;

// The way out. Whatever has been won and not picked up is handed over, however the run ends.
public sealed partial class DungeonRuns
{
    private bool IsCleared => Foes.All(npc => !npc.IsBoss() || Current.Beaten.Contains(npc.m_id));

    /// <summary>Takes the party to town.</summary>
    public void End(Party party)
    {
        Get<DungeonFights>().Abandon();
        var lastChest = IsCleared ? [DungeonRules.LastChestDrop(party.Difficulty)] : Array.Empty<int>();
        var drops = UnopenedDrops(party).Concat(lastChest).ToList();
        party.Run = null;
        var members = Parties.Members;
        members.ForEach(member => member.Get<DungeonPrizes>().HandOver(drops));
        members.ForEach(member => member.Get<DungeonRuns>().ReturnToTown());
        members.ForEach(member => member.Get<Whereabouts>().SendScene());
    }

    /// <summary>
    /// Ends a cleared run with its result. Both stand in town from then on, and each client loads the town when its player
    /// has chosen a chest. A chest that is still guarded is the captain's to give up, so a mate goes home alone.
    /// </summary>
    [Handles(ProtocolId.E_DUP_EXIT_251039)]
    private void Finish()
    {
        var (party, run) = (Parties.Joined(), Current);
        RequireCalm();
        Require(IsCleared, "A warden is still standing.");
        var beaten = Foes.Where(npc => run.Beaten.Contains(npc.m_id)).ToList();
        var result = DungeonScore.Of(beaten, Now - (run.Began ?? Now), party.Difficulty);
        var drops = UnopenedDrops(party).ToList();
        bool goesOn = party.MateId == Player.Id && Foes.Any(npc => npc.LeavesChest() && !run.Beaten.Contains(npc.m_id));
        Reply(result);
        party.Run = goesOn ? run : null;
        foreach (var member in goesOn ? [Player] : Parties.Members)
        {
            if (member != Player)
                member.Push(Call.Id, result);
            member.Get<DungeonPrizes>().HandOver(drops);
            member.Get<DungeonPrizes>().OfferChest(party.Difficulty);
            member.Get<DungeonRuns>().ReturnToTown();
        }
        if (goesOn)
            Parties.Release(party);
        else if (party.MateId == 0)
            Parties.Dissolve(party);
    }

    /// <summary>Ends the run at once, which counts against whoever abandons a partner.</summary>
    [Handles(ProtocolId.E_DUP_IMMEDIATE_251066)]
    private void Leave()
    {
        var party = Parties.Joined();
        RequireCalm();
        if (party.MateId == 0)
        {
            Parties.Dissolve(party);
            return;
        }
        if (!IsCleared)
            Parties.State.Escapes++;
        Parties.Partner!.Push(Call.Id);
        End(party);
    }

    [Handles(ProtocolId.E_DUP_FINISH_TIP_ENTER_251054)]
    private void ProposeEnd()
    {
        var party = Parties.Led();
        RequireCalm();
        Require(party.MateId != 0 && !IsCleared, "There is nobody to ask.");
        Require(Current.AbsentId == 0, "Your partner has lost contact.");
        Current.IsEndProposed = true;
        Parties.Partner!.Push(Call.Id);
    }

    /// <summary>It takes the mate to agree, and either of the two to call it off.</summary>
    [Handles(ProtocolId.E_DUP_FINISH_TIP_251055)]
    private DoubleZoneFinishConfirmSC AnswerEnd(DoubleZoneFinishConfirmCS request)
    {
        var answer = new DoubleZoneFinishConfirmSC();
        if (Parties.Own is not { Run: { IsEndProposed: true } run } party)
            return answer;
        answer.finish = request.confirm && party.MateId == Player.Id;
        run.IsEndProposed = false;
        Parties.Partner!.Push(Call.Id, answer);
        if (answer.finish)
            End(party);
        return answer;
    }

    private void CallOffEnd(DungeonRun run)
    {
        if (run.IsEndProposed)
            Push(ProtocolId.E_DUP_FINISH_TIP_251055, new DoubleZoneFinishConfirmSC());
        run.IsEndProposed = false;
    }

    private void RequireCalm()
    {
        Require(Current.Fight == null, "Finish the fight first.");
        Require(
            Parties.Partner is not { } partner || !Current.Results.ContainsKey(partner.Id),
            "Your partner is still finishing the last fight."
        );
    }

    private IEnumerable<int> UnopenedDrops(Party party) =>
        Chests(party.Run!).Select(npcId => DungeonRules.ChestDrop(npcId, party.Difficulty));
}
