/*
 * Ranks players by what they paid or spent in a round, on three boards that share one set of
 * places. Each Board says which amount counts, what each tier asks for and where its drops begin.
 * Ranking builds the list both for the client's requests, through Describe, and for Reward, which
 * mails the prizes when the round ends. Both therefore use the same order and the same tiers.
 */
namespace Fernreach.Server.Economy.Wheels;

/// <summary>The three weekly rankings by what players pay and spend. A tier asks for a place and for an amount.</summary>
public sealed class SpendingRankings : Feature
{
    /// <summary>
    /// The position in this list is the tier, and each board's Targets run parallel to it. TierOf
    /// counts tiers from 1, so that 0 can mean no reward.
    /// </summary>
    private static readonly (int First, int Last)[] Places = [(1, 1), (2, 3), (4, 10), (11, 20)];

    /// <summary>
    /// Each board uses four drops in a row, one per tier: this one 300126520 to 300126523. The next
    /// board starts right after, so a fifth tier would run into its drops.
    /// </summary>
    private static readonly Board Patrons = new(
        "Top patrons",
        "Ranked by what you pay this week.",
        row => row.Paid,
        300126520,
        [30, 20, 5, 1]
    );
    private static readonly Board AllPatrons = new(
        "Top patrons of all realms",
        "Everybody in every realm, ranked by what they pay this week.",
        row => row.Paid,
        300126524,
        [50, 30, 10, 5],
        SpansRealms: true
    );
    private static readonly Board Spenders = new(
        "Top spenders",
        "Ranked by the crystals you spend this week.",
        row => row.Crystals,
        300126528,
        [2000, 1000, 400, 100]
    );

    private EventCalendar Calendar => Get<EventCalendar>();

    private long MillisecondsLeft => (long)Calendar.RoundLeft.TotalMilliseconds;

    /// <summary>
    /// Both patron boards rank by Paid, so the player's own amount is the same whichever is asked
    /// for. It is 0 if nothing was recorded this round.
    /// </summary>
    [Handles(ProtocolId.E_RECHARGE_RECHARGERANK_MSG_7150)]
    private RechargeRankingInfoSC RankPatrons(RechargeRankingInfoCS request) =>
        new()
        {
            rankingInfo = Describe(request.isAllServerCharge ? AllPatrons : Patrons),
            myRecharge = Get<Spending>().In(Calendar.Round.Number)?.Paid ?? 0,
            surplusTime = MillisecondsLeft,
        };

    [Handles(ProtocolId.E_RECHARGE_RECHARGERANK_MSG_7153)]
    private ConsumeRankingInfoSC RankSpenders() =>
        new()
        {
            rankingInfo = Describe(Spenders),
            myConsume = Get<Spending>().In(Calendar.Round.Number)?.Crystals ?? 0,
            surplusTime = MillisecondsLeft,
        };

    private RechargeRankingInfo Describe(Board board)
    {
        // Refuses players who are not admitted yet, for both requests, before any ranking is
        // built.
        Calendar.RequireAdmitted(Audience.Seasoned);
        RechargeRankingInfo info = new()
        {
            serverIds = string.Join(
                ',',
                board.SpansRealms ? Call.Options.Realms.Select(realm => realm.Id) : [Player.RealmId]
            ),
            activityDesc = $"{board.Rule} Rewards are mailed on Monday.",
        };
        info.items.AddRange(Ranking(board, Calendar.Round.Number));
        // Here the tier counts from 0, so it is added to FirstDrop as it is, unlike rewardLv in
        // Reward.
        foreach (var (tier, (first, last)) in Places.Index())
        {
            RechargeRankingAwardItem award = new()
            {
                uperRank = first,
                lowerRank = last,
                target = board.Targets[tier],
            };
            award.dropItem.AddRange(Tables.Stacks(board.FirstDrop + tier));
            info.awards.Add(award);
        }
        return info;
    }

    /// <summary>Whoever falls short of the amount for their place gets the best lower tier whose amount they have reached.</summary>
    private static int TierOf(Board board, int place, int amount) =>
        Enumerable
            .Range(1, Places.Length)
            .FirstOrDefault(tier => place <= Places[tier - 1].Last && amount >= board.Targets[tier - 1]);

    /// <summary>
    /// Players who are not admitted are left out before places are given, so they leave no gap. The
    /// players are looked up lazily, only until twenty admitted ones are found. Equal amounts go by
    /// row id, which keeps places the same for each player's Reward. On the Patrons board, place 2
    /// with 15 paid misses the 20 of tier 2 and gets tier 3, which asks for 5.
    /// </summary>
    private IEnumerable<RechargeRankingItem> Ranking(Board board, int round) =>
        Call.Rows<RoundSpending>()
            .Where(row => row.Round == round)
            .ToList()
            .Where(row => board.Amount(row) > 0 && (board.SpansRealms || row.RealmId == Player.RealmId))
            .OrderByDescending(board.Amount)
            .ThenBy(row => row.Id)
            .Select(row => (Who: Call.GetPlayer(row.PlayerId), Amount: board.Amount(row)))
            .Where(entry => entry.Who.Get<EventCalendar>().Admits(Audience.Seasoned))
            .Take(Places[^1].Last)
            .Select(
                (entry, ahead) =>
                    new RechargeRankingItem
                    {
                        playerId = entry.Who.Id,
                        name = entry.Who.Name,
                        serverId = entry.Who.RealmId,
                        recharge = entry.Amount,
                        rank = ahead + 1,
                        rewardLv = TierOf(board, ahead + 1, entry.Amount),
                    }
            );

    [Listens]
    private void Reward(RoundEnded ended)
    {
        // Without a record for the round the player can be on no board, which spares building
        // three rankings.
        if (Get<Spending>().In(ended.Number) == null)
            return;
        foreach (var board in (Board[])[Patrons, AllPatrons, Spenders])
        {
            // A player who is not listed gives null and one below all amounts gives rewardLv 0,
            // and both fail the pattern before Award is called. The loop goes on after a mail, so
            // one player can win on several boards.
            if (
                Ranking(board, ended.Number).FirstOrDefault(entry => entry.playerId == Player.Id)
                    is { rewardLv: > 0 } own
                && Calendar.Award(ended.Number, board.Title)
            )
                Get<Mailbox>()
                    .Send(
                        board.Title,
                        $"You ended the week in place {own.rank}.",
                        Tables.Stacks(board.FirstDrop + own.rewardLv - 1)
                    );
        }
    }

    [Listens]
    private void ShowButtons(GatheringSwitches switches)
    {
        bool isOpen = Calendar.Admits(Audience.Seasoned);
        switches.Add(ActivityType.E_RANK_RECHARGE, isOpen, order: 10);
        switches.Add(ActivityType.E_RANK_DIANMOND, isOpen, order: 11);
        switches.Add(ActivityType.E_ALLRANK_RECHARGE, isOpen, order: 12);
    }

    /// <summary>
    /// Targets needs one amount for each entry of Places, in the same order, or the lookup by tier
    /// throws. Amount is a delegate, which is why Ranking applies it only to rows already loaded.
    /// </summary>
    private sealed record Board(
        string Title,
        string Rule,
        Func<RoundSpending, int> Amount,
        int FirstDrop,
        int[] Targets,
        bool SpansRealms = false
    );
}
