/*
 * Holds a player's side of a dungeon party: founding it, setting its terms, getting ready,
 * kicking, leaving and dissolving. The members share one Party row, and each PartiesState refers
 * to it by id, so Own, Partner and Members look the row up at each use. Joined and Led refuse
 * players without the needed place; changes then go out through Show, ShowToMembers or Shared.
 * Leaving ends in LoseMate, which keeps the party, or in Dissolve, which removes it, and both call
 * Part while the row still names the mate.
 */
namespace Fernreach.Server.Modes.Dungeons;

public sealed class PartiesState() : SavedState("party")
{
    public long PartyId { get; set; }

    /// <summary>The highest difficulty at which both bosses have been beaten.</summary>
    public int Cleared { get; set; }

    /// <summary>Today's runs in which a fight was won.</summary>
    public int RunsToday { get; set; }

    /// <summary>Runs begun with a partner, and how many of those were abandoned.</summary>
    public int Runs { get; set; }
    public int Escapes { get; set; }
}

/// <summary>A player's party for the dungeon: forming it, its terms, and leaving it.</summary>
public sealed partial class Parties : Feature<PartiesState>
{
    public Party? Own => State.PartyId == 0 ? null : Rows.Find(State.PartyId);

    /// <summary>
    /// Captain and mate each get the other. It is null while MateId is 0, so code that clears
    /// MateId or PartyId has to fetch the partner first.
    /// </summary>
    public Player? Partner =>
        Own is { MateId: not 0 } party
            ? Call.GetPlayer(party.CaptainId == Player.Id ? party.MateId : party.CaptainId)
            : null;

    /// <summary>
    /// The captain comes first, as in MemberIds. Without a party the list is empty: ShowToMembers
    /// then sends nothing, but SharedDifficulty needs a party, since Min throws on an empty list.
    /// </summary>
    public List<Player> Members => [.. Own?.MemberIds().Select(Call.GetPlayer) ?? []];

    /// <summary>The members see the power of then.</summary>
    private bool _isPowerStale;

    public bool HasRunLeft => State.RunsToday < DungeonRules.RunsPerDay;

    /// <summary>The highest difficulty that is open to all members.</summary>
    public int SharedDifficulty => Members.Min(member => member.Get<Parties>().OpenDifficulty);

    private int OpenDifficulty => Math.Min(State.Cleared + 1, DungeonRules.Hardest);
    private int Level => Get<Profile>().State.Level;
    private RowList<Party> Rows => Call.Rows<Party>();

    /// <summary>
    /// The level in the unlock condition of the dungeon's area, below which SetTerms lets no level
    /// limit fall. It throws if the tables lack that condition.
    /// </summary>
    private int OpeningLevel =>
        Tables
            .Scene.m_UnLockConditionList.Find(row => row.m_id == Tables.Area(DungeonRules.AreaId)!.m_unlockCondition)!
            .m_lvCondition;

    /// <summary>The party that the player leads, or a refusal.</summary>
    public Party Led()
    {
        var party = Joined();
        Require(party.CaptainId == Player.Id, "Only the party's leader can do that.");
        return party;
    }

    public Party Joined() => Own ?? throw new Refusal("You are in no party.");

    public Party Found(TeamCreateCS terms)
    {
        Require(Own == null, "Leave your party first.");
        var party = new Party { RealmId = Player.RealmId, CaptainId = Player.Id };
        // The terms are checked before the row is added, so a refusal leaves no party behind.
        // Members is still empty here, hence the list with the founder alone.
        SetTerms(party, [Player], terms.checkPointId, terms.diff, terms.levelLimit, terms.secret);
        Rows.Add(party);
        Enrol(party);
        return party;
    }

    public void RequireRunLeft() =>
        Require(
            HasRunLeft,
            Player == Call.Sender ? "You have no runs left today." : $"{Player.Name} has no runs left today."
        );

    /// <summary>Sends both members the party as it now is.</summary>
    public void ShowToMembers() => Members.ForEach(member => member.Get<Parties>().Show());

    /// <summary>Ends the party, and its run if it is on one.</summary>
    public void Dissolve(Party party)
    {
        // Taken now, because Members is found through the row and comes out empty once that is
        // removed.
        var members = Members;
        Part(party);
        Rows.Remove(party);
        ForgetInvitations(party);
        // A copy is walked, so that TurnDown may take applicants off the list meanwhile.
        party.Applicants.ToList().ForEach(applicant => TurnDown(party, applicant));
        members.ForEach(member => member.Get<Parties>().Drop());
    }

    /// <summary>
    /// diff is the highest difficulty open to the player, not the one a party has chosen. isThrough
    /// turns to 1 once RunsToday reaches RunsPerDay.
    /// </summary>
    [Handles(ProtocolId.E_TEAM_CREATE_DIFF_INFO_251057)]
    [Renewed]
    private DoubleZoneInfoSC Progress() =>
        new()
        {
            sweepNum = Get<DungeonSweeps>().State.FreeToday,
            canBuySweepNum = Get<DungeonSweeps>().State.BoughtToday,
            infos =
            {
                new DoubleZoneInfo
                {
                    id = DungeonRules.AreaId,
                    diff = OpenDifficulty,
                    alreadyThrough = State.Cleared,
                    isThrough = HasRunLeft ? 0 : 1,
                    runsToday = State.RunsToday,
                },
            },
        };

    [Listens]
    private void Renew(NewDay _) => State.RunsToday = 0;

    [Listens]
    private void ShowLooks(AppearanceChanged _) => ShowToMembers();

    [Listens]
    private void ShowLevel(PlayerLevelled _) => ShowToMembers();

    /// <summary>
    /// This only marks the change, and Flush sends it, so several changes before a flush cost one
    /// calculation and one round of messages.
    /// </summary>
    [Listens]
    private void NotePower(TeamChanged _) => _isPowerStale = true;

    [Listens]
    private void NotePower(AllStrengthened _) => _isPowerStale = true;

    /// <summary>The creatures' bonuses are worked out only when they are sent.</summary>
    public override void Flush()
    {
        if (!_isPowerStale)
            return;
        _isPowerStale = false;
        // The roster goes first, since DescribePlayer adds up the creatures' power and needs the
        // new bonuses.
        Get<Roster>().Flush();
        ShowToMembers();
    }

    [Handles(ProtocolId.E_TEAM_CREATE_251013)]
    private void Create(TeamCreateCS request)
    {
        Watch(Found(request));
        Show();
    }

    [Handles(ProtocolId.E_TEAM_MEMBER_READY_251058)]
    private TeamMateReadySC SetReady(TeamMateReadyCS request)
    {
        var party = Joined();
        Require(party.MateId == Player.Id, "The leader is always ready.");
        // Only a confirmation is held back: while the client still awaits the changed terms, the
        // mate would be agreeing to something they have not seen.
        Require(
            !request.confirm || !Player.Awaits(ProtocolId.E_TEAM_DUP_CHANGE_COMFIRM_251060),
            "The leader has just chosen something else. Have another look."
        );
        party.IsMateReady = request.confirm;
        return Shared(new TeamMateReadySC { id = Player.Id, confirm = request.confirm });
    }

    [Handles(ProtocolId.E_TEMA_DUP_CHANGE_251059)]
    private TeamMasterChangeStatusSC SetChanging(TeamMasterChangeStatusCS request)
    {
        // Called only for its refusal. The status is passed on to the mate and not stored.
        Led();
        return Shared(new TeamMasterChangeStatusSC { status = request.status });
    }

    [Handles(ProtocolId.E_TEAM_DUP_CHANGE_COMFIRM_251060)]
    private TeamMasterChangeSC ChangeTerms(TeamMasterChangeCS request)
    {
        var party = Led();
        Require(party.Run == null, "Leave the dungeon first.");
        SetTerms(party, Members, request.checkPointId, request.diff, request.levelLimit, request.secret);
        // The mate agreed to the old terms.
        party.IsMateReady = false;
        // Show repeats the ready mark while IsMateReady is set, so that has to be cleared before
        // this.
        ShowToMembers();
        // The answer is read from the party, as SetTerms may have raised the level limit above the
        // one requested.
        return Shared(
            new TeamMasterChangeSC
            {
                checkPointId = DungeonRules.AreaId,
                diff = party.Difficulty,
                levelLimit = party.LevelLimit,
                secret = party.IsSecret,
            }
        );
    }

    [Handles(ProtocolId.E_TEAM_KICK_OFF_251022)]
    private void Kick(TeamKickOffCS request)
    {
        var party = Led();
        // Without the first test, an id of 0 would match a free second place.
        Require(party.MateId != 0 && party.MateId == request.id, "That player is not in your party.");
        Require(party.Run == null, "Leave the dungeon first.");
        // Sent before LoseMate, after which Partner is null.
        Partner!.Push(Call.Id);
        LoseMate(party);
    }

    [Handles(ProtocolId.E_TEAM_DISSOLVE_251023)]
    private void Leave(TeamOverCS request)
    {
        WithdrawApplications();
        if (Own is not { } party)
            return;
        // An escape counts only on a run with a mate while nobody is absent; without a run the
        // pattern fails. It is judged before Quit, which can end the run.
        if (request.escape && party is { MateId: not 0, Run.AbsentId: 0 })
            State.Escapes++;
        Quit(party);
    }

    /// <summary>A party that is still gathering lives on without its mate; any other ends.</summary>
    private void Quit(Party party)
    {
        // The mark tells this notice from the answer to a player's own request, and from the news that they have been away for too long.
        if (Partner is { } partner)
            partner.Push(
                ProtocolId.E_TEAM_DISSOLVE_251023,
                new TeamOverCS { escape = party.Run?.AbsentId != partner.Id }
            );
        // Only a mate who goes before setting out leaves the party standing. A captain who quits,
        // or either member once HasSetOut is true, dissolves it.
        if (party.MateId == Player.Id && !party.HasSetOut)
            LoseMate(party);
        else
            Dissolve(party);
    }

    private void SetTerms(Party party, List<Player> members, int areaId, int difficulty, int levelLimit, bool isSecret)
    {
        Require(
            areaId == DungeonRules.AreaId && difficulty is >= DungeonRules.Easy and <= DungeonRules.Hardest,
            "There is no such dungeon."
        );
        (party.Difficulty, party.LevelLimit, party.IsSecret) = (
            difficulty,
            Math.Max(levelLimit, OpeningLevel),
            isSecret
        );
        // RequireFit reads the terms from the party, so they are in place by now. One member who
        // does not fit is enough for a refusal.
        members.ForEach(member => member.Get<Parties>().RequireFit(party));
    }

    private void RequireFit(Party party)
    {
        var isSender = Player == Call.Sender;
        Require(
            Level >= party.LevelLimit,
            isSender
                ? $"You need level {party.LevelLimit} for that."
                : $"{Player.Name} is below level {party.LevelLimit}."
        );
        // With Cleared at 1, the next difficulty, 2, passes and 3 is refused.
        Require(
            party.Difficulty <= OpenDifficulty,
            isSender ? "Clear the difficulty before it first." : $"{Player.Name} has not opened that difficulty yet."
        );
        RequireRunLeft();
    }

    private void Enrol(Party party)
    {
        WithdrawApplications();
        State.PartyId = party.Id;
    }

    private void LoseMate(Party party)
    {
        // Part reads HasSetOut and MateId to see whom to tell, so both are cleared only
        // afterwards.
        Part(party);
        party.HasSetOut = false;
        Release(party);
    }

    /// <summary>Lets the mate go, whatever the captain goes on with.</summary>
    public void Release(Party party)
    {
        // Fetched before MateId becomes 0. From then on MemberIds gives the captain alone, so the
        // last Show describes a party of one.
        var mate = Call.GetPlayer(party.MateId);
        (party.MateId, party.IsMateReady, party.IsProposing) = (0, false, false);
        mate.Get<Parties>().Drop();
        Call.GetPlayer(party.CaptainId).Get<Parties>().Show();
    }

    private void Drop()
    {
        State.PartyId = 0;
        Show();
    }

    /// <summary>The answer to the request, which the partner gets too.</summary>
    public T Shared<T>(T message)
    {
        // It goes out under the id of the request being handled, so Shared belongs in a handler
        // that answers with this same message.
        Partner?.Push(Call.Id, message);
        return message;
    }

    private void Show()
    {
        var party = Own;
        Push(ProtocolId.E_TEAM_INFO_251012, new TeamInfoSC { info = party == null ? null : Describe(party) });
        // Describe puts no readiness into TeamInfo, so it follows in a message of its own. The id
        // is the mate's, whichever member receives it.
        if (party is { IsMateReady: true })
            Push(ProtocolId.E_TEAM_MEMBER_READY_251058, new TeamMateReadySC { id = party.MateId, confirm = true });
    }

    private TeamInfo Describe(Party party)
    {
        var info = new TeamInfo
        {
            id = (int)party.Id,
            masterId = party.CaptainId,
            checkPointId = DungeonRules.AreaId,
            levelLimit = party.LevelLimit,
            start = party.HasSetOut,
            diff = party.Difficulty,
        };
        info.players.AddRange(party.MemberIds().Select(DescribePlayer));
        return info;
    }

    /// <summary>
    /// The features read are those of the given player, not of the one being shown the party. fight
    /// is the summed power of their dungeon team.
    /// </summary>
    private TeamPlayer DescribePlayer(int playerId)
    {
        var player = Call.GetPlayer(playerId);
        var (brief, record) = (player.Get<PublicProfile>().Brief(), player.Get<Parties>().State);
        return new()
        {
            id = playerId,
            name = player.Name,
            level = brief.lv,
            icon = brief.iconUrl,
            model = brief.modelName,
            vip = brief.vipLv,
            fight = player.Get<DungeonRuns>().Team.Sum(Tables.PowerOf),
            challenge = record.Runs,
            escape = record.Escapes,
        };
    }
}
