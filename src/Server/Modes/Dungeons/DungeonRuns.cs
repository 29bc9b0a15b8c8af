namespace Fernreach.Server.Modes.Dungeons;

/// <summary>A party's way into the dungeon, and its chests.</summary>
public sealed partial class DungeonRuns : Feature
{
    /// <summary>Metres by which the mate arrives beside the captain.</summary>
    private const float MateAside = 1.5f;

    /// <summary>A client in the dungeon asks for news more than once a second.</summary>
    private static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(10);

    /// <summary>A fight waits for a line that hangs for as long as a duel does, because without its partner it is void.</summary>
    private static readonly TimeSpan LongestSilenceInFight = MatchRunner.LongestSilence;

    public List<Card> Team => [.. Get<Formations>().Members(TeamType.E_TYPE_TEAM_PVE).Take(DungeonRules.TeamSize)];

    public bool IsSilent => Call.SilenceOf(Player.Id) > LongestSilence;

    public DungeonRun Current => Parties.Own?.Run ?? throw new Refusal("You are not in the dungeon.");

    public IEnumerable<JxLocalNpc> Foes =>
        Tables.Scene.m_NpcList.Where(npc => npc.m_areaId == DungeonRules.AreaId && npc.IsDungeonFoe());

    private Parties Parties => Get<Parties>();

    /// <summary>The player has logged in again in the middle of a run.</summary>
    public void Resume()
    {
        Get<DungeonFights>().Abandon();
        Current.Results.Remove(Player.Id);
        if (Parties.Own!.MateId == Player.Id && Current.IsMateArranging)
            TellCaptain(new() { status = false });
    }

    /// <summary>Whoever fights is missed sooner, because the other can only wait. A map may take its time to load.</summary>
    public void WatchPartner(Player partner)
    {
        var run = Current;
        var isAbsent =
            run.AbsentId == partner.Id ? partner.Get<DungeonRuns>().IsSilent
            : Get<DungeonFights>().IsUnderWay ? Call.SilenceOf(partner.Id) > LongestSilenceInFight
            : Call.HasGone(partner.Id);
        if (isAbsent == (run.AbsentId == partner.Id))
            return;
        run.AbsentId = isAbsent ? partner.Id : 0;
        var notice = new TeamOfflineSC { id = partner.Id, offline = isAbsent };
        if (isAbsent)
        {
            // It explains the lost fight to a client that comes back.
            partner.Push(ProtocolId.E_DUP_BREAK_CONTACT_MSG_251064, notice);
            Get<DungeonFights>().Abandon();
            CallOffEnd(run);
        }
        else
            partner.Get<DungeonFights>().TellIfOver();
        Push(ProtocolId.E_DUP_BREAK_CONTACT_MSG_251064, notice);
    }

    [Handles(ProtocolId.E_DUP_SINGLE_ENTER_251122)]
    private void EnterAlone(EnterSingleZoneCS request) =>
        Begin(Parties.Found(request.cs ?? throw new Refusal("There is no such dungeon.")));

    [Handles(ProtocolId.E_DUP_ENTER_251035)]
    private void EnterTogether()
    {
        var party = LedPair();
        Require(party.IsMateReady, "Your partner is not ready yet.");
        Parties.Partner!.Push(Call.Id);
        Begin(party);
    }

    [Handles(ProtocolId.E_TEAM_OPEN_ADVEN_251029)]
    private void Propose()
    {
        LedPair().IsProposing = true;
        Parties.Partner!.Push(Call.Id);
    }

    /// <summary>It takes the mate to agree, and either of the two to call it off.</summary>
    [Handles(ProtocolId.E_TEAM_ADVEN_OPERATE_251030)]
    private TeamConfirmSC Answer(TeamConfirmCS request)
    {
        var party = Parties.Own;
        var answer = new TeamConfirmSC { id = Player.Id };
        if (party is not { IsProposing: true })
            return answer;
        bool isAgreed = request.confirm && party.MateId == Player.Id;
        // Runs can be swept away between the proposal and the answer.
        var spent = Parties.Members.Find(member => !member.Get<Parties>().HasRunLeft);
        answer.confirm = answer.start = isAgreed && spent == null;
        party.IsProposing = false;
        Parties.Partner!.Push(Call.Id, answer);
        if (answer.confirm)
            Begin(party);
        else if (isAgreed)
            Parties.Members.ForEach(member => member.PushError(Call.Id, $"{spent!.Name} has no runs left today."));
        return answer;
    }

    [Handles(ProtocolId.E_DUP_REQ_DATA_251065)]
    private DoubleZoneEnterInfoSC Describe(DoubleZoneEnterInfoCS _)
    {
        var run = Current;
        run.Began ??= Now;
        var info = new DoubleZoneEnterInfoSC
        {
            formation = new()
            {
                type = (int)TeamType.E_TYPE_TEAM_PVE,
                info = FormationText.Write(Team.Select(card => card.id)),
            },
        };
        info.pets.AddRange(Get<Roster>().All);
        info.ids.AddRange(run.Beaten);
        info.boxIds.AddRange(Chests(run));
        info.drawBoxIds.AddRange(run.Opened);
        if (run.AbsentId == Parties.Partner?.Id)
            Push(ProtocolId.E_DUP_BREAK_CONTACT_MSG_251064, new TeamOfflineSC { id = run.AbsentId, offline = true });
        return info;
    }

    [Handles(ProtocolId.E_DUP_CHANGE_FORMATION_251063)]
    private void TellCaptain(DoubleZoneStatusBroadcastCS request)
    {
        if (Parties.Own is not { } party || party.MateId != Player.Id)
            return;
        if (party.Run is { } run)
            run.IsMateArranging = request.status;
        Parties.Partner!.Push(
            ProtocolId.E_DUP_CHANGE_FORMATION_251063,
            new DoubleZoneStatusBroadcastCS { id = Player.Id, status = request.status }
        );
    }

    [Handles(ProtocolId.E_DUP_BoxReward_251050)]
    private DoubleZoneBoxRewardSC OpenChest(DoubleZoneBoxRewardCS request)
    {
        var (party, run) = (Parties.Led(), Current);
        Require(Chests(run).Contains(request.id), "There is no chest here.");
        run.Opened.Add(request.id);
        var opened = new DoubleZoneBoxRewardSC { id = request.id };
        Parties.Partner?.Push(Call.Id, opened);
        foreach (var member in Parties.Members)
            member.Get<Inventory>().GrantDrop(DungeonRules.ChestDrop(request.id, party.Difficulty));
        return opened;
    }

    private Party LedPair()
    {
        var party = Parties.Led();
        Require(party.MateId != 0, "Find a partner first.");
        Require(party.Run == null, "You are in the dungeon already.");
        Parties.Members.ForEach(member => member.Get<Parties>().RequireRunLeft());
        return party;
    }

    private void Begin(Party party)
    {
        (party.Run, party.HasSetOut) = (new() { BegunOn = Get<Attendance>().Day }, true);
        party.IsMateReady = party.IsProposing = party.IsAtGate = false;
        Parties.Members.ForEach(member => member.Get<DungeonRuns>().Arrive(isPair: party.MateId != 0));
        Parties.ShowToMembers();
    }

    /// <summary>Both are moved before either client asks for the map, so that each finds the other there.</summary>
    private void Arrive(bool isPair)
    {
        Require(!Get<Matchmaking>().IsBusy, $"{Player.Name} is busy.");
        if (isPair)
            Parties.State.Runs++;
        Get<Whereabouts>().MoveTo(DungeonRules.AreaId);
    }

    private void ReturnToTown()
    {
        Get<Whereabouts>().MoveTo(WorldIds.FirstArea);
        StandAside();
    }

    /// <summary>Both clients ask for the same arrival point.</summary>
    [Listens]
    private void StandAside(AreaEntered entered)
    {
        if (entered.AreaId == DungeonRules.AreaId)
            StandAside();
    }

    private void StandAside()
    {
        if (Parties.Own?.MateId == Player.Id)
            Get<Whereabouts>().State.X += MateAside;
    }

    private IEnumerable<int> Chests(DungeonRun run) =>
        run.Beaten.Except(run.Opened).Where(npcId => Tables.Npc(npcId)?.LeavesChest() == true);
}
