namespace Fernreach.Server.Quests.Dispatch;

public sealed class DispatchSlot
{
    public int MissionId { get; set; }
    public DispatchState State { get; set; } = DispatchState.Open;
    public List<Card> Team { get; set; } = [];

    /// <summary>When an open, limited mission lapses, or one under way ends.</summary>
    public DateTimeOffset Until { get; set; }

    /// <summary>How often the reward is paid, drawn at the start: 0 is a failure.</summary>
    public int Payouts { get; set; }

    /// <summary>A new day has come meanwhile, whose mission takes its place as soon as the reward is claimed, or it has failed.</summary>
    public bool IsOverdue { get; set; }

    /// <summary>The player's level at the start.</summary>
    public int StartLevel { get; set; }
}

public sealed class DispatchBoardState() : SavedState("dispatchboard")
{
    public List<DispatchSlot> Slots { get; set; } = [];
    public int StartsToday { get; set; }
    public int RefreshesToday { get; set; }
}

/// <summary>
/// Four missions on which creatures can be sent. Those not under way or awaiting a claim change daily, limited ones when their time is up.
/// </summary>
public sealed class DispatchBoard : Feature<DispatchBoardState>
{
    private const int SlotCount = 4,
        StartsPerDay = 6;

    private JxSendInfo Table => Tables.Dispatch;

    private IEnumerable<long> Away =>
        State
            .Slots.Where(slot => slot.State == DispatchState.UnderWay)
            .SelectMany(slot => slot.Team)
            .Select(card => card.id);

    private static bool IsIdle(DispatchSlot slot) =>
        slot.State is not (DispatchState.UnderWay or DispatchState.Succeeded);

    /// <summary>
    /// Opens the board. Limited missions that nobody has taken in time make room: whoever plays in the evening would find only those drawn
    /// at midnight.
    /// </summary>
    [Handles(ProtocolId.E_SEND_TASK_251144)]
    [Renewed]
    private requestSendTaskInfoSC Open()
    {
        State.Slots.FindAll(HasLapsed).ForEach(Replace);
        return Describe();
    }

    private requestSendTaskInfoSC Describe()
    {
        while (State.Slots.Count < SlotCount)
            State.Slots.Add(Draw());
        var board = new requestSendTaskInfoSC
        {
            dailyOverNum = State.StartsToday,
            maxNum = StartsPerDay,
            dailyRefreshNum = State.RefreshesToday,
        };
        board.sendTaskInfos.AddRange(State.Slots.Select(Entry));
        return board;
    }

    [Handles(ProtocolId.E_SEND_TASK_251145)]
    private startSendTaskSC Start(startSendTaskCS request)
    {
        var (slot, mission) = Find(request.sendTaskId);
        var (roster, ids) = (Get<Roster>(), request.cardIdList.Distinct().ToList());
        Require(slot.State == DispatchState.Open && !HasLapsed(slot), "This mission is no longer on offer.");
        Require(++State.StartsToday <= StartsPerDay, "You have sent enough missions for today.");
        Require(ids.Count is > 0 and <= FormationText.Places, "Choose one to six creatures.");

        slot.StartLevel = Get<Profile>().State.Level;
        slot.Team = ids.ConvertAll(id => roster.Free(id, CreatureUse.Mission));
        var skills = slot.Team.SelectMany(card => Table.SkillsOf(card, roster.Species(card.cardId)));
        var outlook = Table.Outlook(mission, slot.StartLevel, slot.Team.Sum(Tables.PowerOf), skills);
        (slot.State, slot.Until) = (DispatchState.UnderWay, Now.AddMinutes(outlook.Minutes));
        slot.Payouts =
            Random.NextDouble() >= outlook.Chance ? 0
            : Random.Next(100) < outlook.DoubleReward ? 2
            : 1;
        Send();
        return new() { sendTaskInfo = Entry(slot) };
    }

    [Handles(ProtocolId.E_SEND_TASK_251147)]
    private getSendTaskRewardSC Claim(getSendTaskRewardCS request)
    {
        var (slot, mission) = Find(request.sendTaskId);
        Require(slot.State == DispatchState.Succeeded, "There is nothing to claim.");
        slot.State = DispatchState.Claimed;
        var reply = new getSendTaskRewardSC();
        var drop = Get<Inventory>().Roll(mission.m_basicDrop, slot.Payouts);
        reply.reward.AddRange(Table.RewardAt(slot.StartLevel > 0 ? slot.StartLevel : Get<Profile>().State.Level, drop));
        Get<Inventory>().Grant(reply.reward);
        if (slot.IsOverdue)
            Replace(slot);
        Send();
        return reply;
    }

    [Handles(ProtocolId.E_SEND_TASK_251148)]
    private void Refresh(refreshSendTaskCS request)
    {
        var (slot, _) = Find(request.sendTaskId);
        Require(IsIdle(slot), "See this mission through first.");
        int count = ++State.RefreshesToday;
        int price = Tables.Vip.m_vipTimeToPriceList.Find(row => row.m_actionTimes == count)?.m_sendResetPrice
            ?? throw new Refusal("You have made all of today's swaps.");
        if (price > 0)
            Get<Inventory>().Charge(ItemId.E_CRYSTAL, price);
        Replace(slot);
        Send();
    }

    /// <summary>Teams come home, and what was on offer for a time is no longer shown on a board that stands open.</summary>
    [Listens]
    private void Update(TimePassed _)
    {
        bool hasAnyEnded = BringHome();
        var failed = State.Slots.FindAll(slot => slot is { State: DispatchState.Failed, IsOverdue: true });
        failed.ForEach(WriteOff);
        var lapsed = State.Slots.FindAll(HasLapsed);
        lapsed.ForEach(Replace);
        if (hasAnyEnded || failed.Count + lapsed.Count > 0)
            Send();
    }

    [Listens]
    private void Renew(NewDay _)
    {
        // Whoever was away may hear of the day before they hear of their teams.
        BringHome();
        (State.StartsToday, State.RefreshesToday) = (0, 0);
        State.Slots.ForEach(slot => slot.IsOverdue = !IsIdle(slot));
        State.Slots.FindAll(slot => slot.State == DispatchState.Failed).ForEach(WriteOff);
        State.Slots.FindAll(slot => IsIdle(slot) && !IsPromised(slot)).ForEach(Replace);
    }

    [Listens]
    private void Answer(CreatureWanted wanted)
    {
        if (Away.Contains(wanted.Card.id))
            wanted.Hold(CreatureDuty.Mission, "is away on a mission.");
    }

    /// <summary>Whichever window is open, the client has to know who is away.</summary>
    [AtLogin(LoginPhase.Teams)]
    private void SendAtLogin()
    {
        if (State.Slots.Count > 0)
            Send();
    }

    /// <summary>Only a creature whose species has left the tables goes while it is listed here.</summary>
    [Listens]
    private void Strike(CreatureRemoved removed)
    {
        if (Tables.Species(removed.Card.cardId) == null)
            State.Slots.ForEach(slot => slot.Team.RemoveAll(card => card.id == removed.Card.id));
    }

    private void Send() => Push(ProtocolId.E_SEND_TASK_251144, Describe());

    private (DispatchSlot Slot, JxSendData Mission) Find(int missionId) =>
        State.Slots.Find(slot => slot.MissionId == missionId) is { } found && Table.Mission(missionId) is { } mission
            ? (found, mission)
            : throw new Refusal("That mission is no longer on the board.");

    /// <summary>Whether it is a limited mission that nobody has taken in time.</summary>
    private bool HasLapsed(DispatchSlot slot) =>
        slot.State == DispatchState.Open && slot.Until <= Now && Table.Mission(slot.MissionId) is { IsLimited: true };

    /// <summary>Whether it is a limited mission that says how much longer it can be taken, be that past midnight.</summary>
    private bool IsPromised(DispatchSlot slot) =>
        slot.State == DispatchState.Open && slot.Until > Now && Table.Mission(slot.MissionId) is { IsLimited: true };

    private bool BringHome()
    {
        var ended = State.Slots.FindAll(slot => slot.State == DispatchState.UnderWay && slot.Until <= Now);
        ended.ForEach(slot => slot.State = slot.Payouts > 0 ? DispatchState.Succeeded : DispatchState.Failed);
        return ended.Count > 0;
    }

    /// <summary>Makes room. Nothing else would tell whoever has not looked since their team came home.</summary>
    private void WriteOff(DispatchSlot failed)
    {
        if (Table.Mission(failed.MissionId) is { } mission)
            Get<Mailbox>().Send("A mission failed", $"Your team came back from \"{mission.m_sendName}\" empty-handed.");
        Replace(failed);
    }

    private void Replace(DispatchSlot slot) => State.Slots[State.Slots.IndexOf(slot)] = Draw();

    private DispatchSlot Draw()
    {
        var fresh = Table.m_SendList.FindAll(row => State.Slots.TrueForAll(slot => slot.MissionId != row.m_sendId));
        var mission = fresh[Random.Next(fresh.Count)];
        return new() { MissionId = mission.m_sendId, Until = Now.AddMinutes(mission.m_existTime) };
    }

    private SendTaskInfo Entry(DispatchSlot slot)
    {
        long seconds = Math.Max(0, (long)Math.Ceiling((slot.Until - Now).TotalSeconds));
        var entry = new SendTaskInfo
        {
            sendTaskId = slot.MissionId,
            index = State.Slots.IndexOf(slot),
            state = (int)slot.State,
            remainTime = slot.State == DispatchState.UnderWay ? seconds : 0,
            disappearTime = slot.State == DispatchState.Open ? seconds : 0,
            startLevel = slot.StartLevel,
        };
        entry.cards.AddRange(slot.Team);
        return entry;
    }
}
