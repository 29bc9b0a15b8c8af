namespace Fernreach.Server.Modes.Dungeons;

// The door to the dungeon that stands in the world. It opens for a pair, who agree there on the difficulty and on setting out.
public sealed partial class DungeonRuns
{
    private const int Ready = 1,
        NotReady = 2,
        Gone = 3;

    /// <summary>Has a pair choose at the door to which its leader has come.</summary>
    /// <returns>What the leader waits for.</returns>
    public string MeetAtGate()
    {
        var gate = Tables
            .Area(Get<Whereabouts>().AreaId)
            ?.m_AreaPortalList.Find(portal => portal.m_areaId == DungeonRules.AreaId);
        Require(gate != null, "Enter the dungeon from the Adventure page.");
        Require(
            Parties.Own is { MateId: not 0 },
            "This door opens for two. Find a partner, or go in alone, on the Adventure page."
        );
        var party = LedPair();
        if (!party.IsAtGate)
            party.DifficultyBefore = party.Difficulty;
        (party.IsAtGate, party.IsMateReady, party.Difficulty) = (true, false, Parties.SharedDifficulty);
        Parties.ShowToMembers();
        Parties.Members.ForEach(member =>
            member.Push(
                ProtocolId.E_DUP_READLY_ENTER_251032,
                new DoubleZoneEnterReadySC
                {
                    id = DungeonRules.AreaId,
                    diff = party.Difficulty - DungeonRules.Easy,
                    gate = gate.m_portalName,
                }
            )
        );
        return $"The vault opens when {Parties.Partner!.Name} is ready.";
    }

    /// <summary>One of the two turns away from the door, which the other hears.</summary>
    public void LeaveGate()
    {
        if (Parties.Own is not { IsAtGate: true } party)
            return;
        (party.IsAtGate, party.IsMateReady) = (false, false);
        // A party that came to the door before this was kept stays as it is.
        if (party.DifficultyBefore != 0)
            party.Difficulty = party.DifficultyBefore;
        Parties.ShowToMembers();
        Parties.Partner?.Push(ProtocolId.E_DUP_COMFIRM_CANCEL_251034, AnswerOf(Player, Gone));
    }

    [Handles(ProtocolId.E_DUP_CHOOSE_DIFFCULT_251033)]
    private DoubleZoneEnterSelectSC ChooseAtGate(DoubleZoneEnterSelectCS request)
    {
        var (party, difficulty) = (Parties.Led(), request.diff + DungeonRules.Easy);
        Require(party.IsAtGate, "Your party has left the door.");
        Require(
            difficulty >= DungeonRules.Easy && difficulty <= Parties.SharedDifficulty,
            "You have not both opened that difficulty yet."
        );
        // The mate agreed to the old one.
        (party.Difficulty, party.IsMateReady) = (difficulty, false);
        Parties.ShowToMembers();
        return Parties.Shared(new DoubleZoneEnterSelectSC { diff = request.diff });
    }

    [Handles(ProtocolId.E_DUP_COMFIRM_CANCEL_251034)]
    private DoubleZoneEnterConfirmSC AnswerAtGate(DoubleZoneEnterConfirmCS request)
    {
        // The other may have turned away in the same moment.
        if (request.confirm == Gone || Parties.Own is not { IsAtGate: true } party)
        {
            LeaveGate();
            return AnswerOf(Player, Gone);
        }
        Require(request.confirm == Ready && party.MateId == Player.Id, "The leader is always ready.");
        Require(
            !Player.Awaits(ProtocolId.E_DUP_CHOOSE_DIFFCULT_251033),
            "The leader has just chosen another difficulty. Have another look."
        );
        party.IsMateReady = !party.IsMateReady;
        return Parties.Shared(AnswerOf(Player, party.IsMateReady ? Ready : NotReady));
    }

    private static DoubleZoneEnterConfirmSC AnswerOf(Player player, int answer) =>
        new() { id = player.Id, confirm = answer };
}
