/*
 * Counts stage wins through a weekly round and gives rewards at rising marks. Won battles and
 * sweeps raise State.Wins and the Festival standings, and RewardsAt derives each reward's state
 * from that count and the claimed drops. Claim pays on request; when the round ends, Close mails
 * what is still claimable, moves the count to LastWins and starts again from zero. Simulated
 * players get their wins from the share of the week that has passed.
 */
using static Fernreach.Protocol.ProtocolId;
using static Fernreach.Tables.Social.RankingPanelEnum;

namespace Fernreach.Server.Modes.Stages;

public sealed class StageFestivalState() : SavedState("stage-festival")
{
    public int Wins { get; set; }

    /// <summary>Those of the round before, to which a battle that outlasts it still adds.</summary>
    public int LastWins { get; set; }

    /// <summary>The drops that have been claimed in this round.</summary>
    public HashSet<int> Claimed { get; set; } = [];
}

/// <summary>Counts the stages won in each weekly round, and pays at marks along the way.</summary>
public sealed class StageFestival : Feature<StageFestivalState>
{
    /// <summary>
    /// Values of isCanGet in the replies. State.Claimed is something else: the set of drop numbers
    /// already paid.
    /// </summary>
    private const int Claimed = 0,
        Claimable = 1,
        NotReached = 2;
    private const int Kinds = 3;

    /// <summary>How many of the realm's players the window lists.</summary>
    private const int Ranked = 10;

    /// <summary>A reward's drop is this, plus ten times its mark's place from 0, plus its kind.</summary>
    private const int FirstDrop = 300121400;

    /// <summary>
    /// Wins needed, in rising order. A mark's position is part of its drop numbers, so inserting
    /// one shifts the drops of those behind it.
    /// </summary>
    private static readonly int[] Marks = [3, 8, 15, 25, 40];

    private EventCalendar Calendar => Get<EventCalendar>();

    private IEnumerable<StageItemInfo> Waiting =>
        Enumerable.Range(0, Marks.Length).SelectMany(RewardsAt).Where(reward => reward.isCanGet == Claimable);

    private static StageRankItemInfo Row(int place, Player player, int wins) =>
        new()
        {
            rank = place,
            name = player.Name,
            outPut = wins,
        };

    /// <summary>
    /// Kind 3 at the third mark (15 wins, place 2) gives 300121400 + 20 + 3 = 300121423. Kinds must
    /// stay below 10, or they would run into the next mark's numbers.
    /// </summary>
    private static int DropOf(int mark, int kind) => FirstDrop + 10 * mark + kind;

    [Handles(E_STAGE_ACTIVITY_251116)]
    [Renewed]
    private StageActivityInfoSC Describe()
    {
        Calendar.RequireAdmitted(Audience.Settled);
        // Also ranks wins that are older than the ranking.
        Get<Standings>().Record(Festival, State.Wins);
        var reply = new StageActivityInfoSC
        {
            curPro = State.Wins,
            totalNum = Marks[^1],
            leftTime = (int)Calendar.RoundLeft.TotalSeconds,
            activityDesc =
                "Every story stage that you win or sweep while the festival is open to you carries you further along the road.",
            isRank = true,
            oweRank = Row(Get<Standings>().PlaceIn(Festival), Player, State.Wins),
        };
        reply.rankItems.AddRange(
            Get<Standings>().Top(Festival, Ranked).Select((entry, index) => Row(index + 1, entry.Player, entry.Score))
        );
        foreach (var (mark, wins) in Marks.Index())
        {
            reply.activitys.Add(new() { targetNum = wins });
            reply.activitys[^1].staItems.AddRange(RewardsAt(mark));
        }
        return reply;
    }

    [Handles(E_STAGE_ACTIVITY_251117)]
    private GetStageRewardSC Claim(GetStageRewardCS request)
    {
        // Must come first, since RewardsAt uses the index to read Marks.
        Require(request.index >= 0 && request.index < Marks.Length, "There is no such reward.");
        var reward = RewardsAt(request.index).FirstOrDefault(reward => reward.type == request.type)
            ?? throw new Refusal("There is no such reward.");
        Require(reward.isCanGet != NotReached, "You have not won enough stages yet.");
        // Add both tests and records the claim, returning false for a drop already in the set. It
        // follows the check of wins, so that a refusal there leaves nothing recorded.
        Require(State.Claimed.Add(DropOf(request.index, request.type)), "You have claimed this reward already.");
        Get<Inventory>().Grant(reward.rewards);
        // The reward was built before the claim was recorded and still says Claimable, so the
        // reply needs the new state.
        reward.isCanGet = Claimed;
        return new() { updateInfo = reward };
    }

    [Handles(E_STAGE_MAIN_RED_251118)]
    private TargetActivityRedPointSC RedDot() => new() { show = Waiting.Any() };

    [Listens]
    private void Offer(GatheringSwitches list) =>
        list.Add(ActivityType.E_STAGE_ACTIVITY, Calendar.Admits(Audience.Settled), order: 2);

    [Listens]
    private void Count(BattleWon won)
    {
        if (won.Npc is not { IsStage: true })
            return;
        // A battle that is not of today but ends on the round's first day belongs to the round
        // before. There LastWins going from 7 to 8 finds mark 1 and mails its rewards at once;
        // going from 8 to 9 finds -1 and mails nothing.
        if (won.IsOfToday || Calendar.Today != Calendar.Round.FirstDay)
            CountWin();
        else if (Array.IndexOf(Marks, ++State.LastWins) is >= 0 and var mark)
            SendLeft(RewardsAt(mark));
    }

    [Listens]
    private void Count(StageSwept _) => CountWin();

    [Listens]
    private void Close(RoundEnded _)
    {
        // Mail before the reset: Waiting reads Wins and Claimed whenever it is enumerated, and
        // with zero wins it would be empty.
        if (Waiting.Any())
            SendLeft(Waiting);
        (State.LastWins, State.Wins, State.Claimed) = (State.Wins, 0, []);
        Get<Standings>().Record(Festival, 0);
    }

    private void SendLeft(IEnumerable<StageItemInfo> rewards) =>
        Get<Mailbox>()
            .Send(
                "The Road Festival",
                "The week is over. Here is what you won and did not collect.",
                rewards.SelectMany(reward => reward.rewards)
            );

    /// <summary>Simulated players fight no stages. They win more as the week goes on, and others are keen each week.</summary>
    [Listens]
    private void WalkAlong(BotReady _)
    {
        if (!Calendar.Admits(Audience.Settled))
            return;
        Calendar.TakePart();
        // With a keenness of 50 the week's goal is 40 * 50 / 100 = 20 wins, so halfway through the
        // round the count is 10. The Max below keeps a count from falling.
        int winsInWeek = Marks[^1] * Keenness(Player.Id, Calendar.Round.Number) / 100;
        double passed = 1 - Calendar.RoundLeft.TotalDays / Round.Days;
        State.Wins = Math.Max(State.Wins, (int)(passed * winsInWeek));
        Get<Standings>().Record(Festival, State.Wins);
    }

    /// <summary>From 0 to 99, and low for most: a walk that leaves no even steps between neighbours on the list.</summary>
    private static int Keenness(long playerId, int round)
    {
        // Player 1 in round 1 has luck 85, and 85 * 85 / 101 gives 71. Squaring pulls the middle
        // down: luck 50 gives 24, while the highest, 100, gives 99.
        long luck = (31 * playerId * playerId + 7 * playerId + 47 * round) % 101;
        return (int)(luck * luck / 101);
    }

    private void CountWin()
    {
        if (!Calendar.Admits(Audience.Settled))
            return;
        Calendar.TakePart();
        Get<Standings>().Record(Festival, ++State.Wins);
        // Wins rises by one at a time here, so the test for equality cannot step over a mark.
        if (Marks.Contains(State.Wins))
            Push(E_STAGE_MAIN_RED_251118, RedDot());
    }

    /// <summary>
    /// An iterator: each enumeration reads the state afresh and calls Roll again. Claim therefore
    /// grants and returns the one reward object it picked. Kinds without a drop in the tables are
    /// left out.
    /// </summary>
    private IEnumerable<StageItemInfo> RewardsAt(int mark)
    {
        foreach (int kind in Enumerable.Range(1, Kinds).Where(kind => Tables.Drop(DropOf(mark, kind)) != null))
        {
            var reward = new StageItemInfo
            {
                type = kind,
                isCanGet =
                    State.Claimed.Contains(DropOf(mark, kind)) ? Claimed
                    : State.Wins >= Marks[mark] ? Claimable
                    : NotReached,
            };
            reward.rewards.AddRange(Get<Inventory>().Roll(DropOf(mark, kind)));
            yield return reward;
        }
    }
}
