/*
 * Sells spins for crystals, draws their prizes and ranks the players of a realm by the spins of
 * the round. Turn does the paid work and keeps one WheelEntry per player and round, and Spin wraps
 * it for the client and adds the news. The limit on spins, the ranking and the weekly rewards are
 * all worked out from those entries. When a round ends, Reward mails the player's prize and drops
 * the entries of earlier rounds.
 */
namespace Fernreach.Server.Economy.Wheels;

/// <summary>The luck wheel: three wheels take turns by round, and those who spin most in a realm win a prize at its end.</summary>
public sealed class LuckWheel : Feature
{
    public const int Price = 40;
    public const int SpinsPerRound = 30;
    private const int FirstWheelDrop = 300126510;
    private const int Wheels = 3;
    private const int WinnerNotice = 100;

    /// <summary>What no more than one spin in twenty brings is news to the realm.</summary>
    private const double RareChance = 0.05;

    /// <summary>
    /// The bands must not overlap and must stay in ascending order, since Rank takes the length of
    /// its list from the last one. The rule text in Describe says "ten" in words and has to be
    /// changed along with them.
    /// </summary>
    private static readonly (int First, int Last, int DropId)[] Bands =
    [
        (1, 1, 300126515),
        (2, 2, 300126516),
        (3, 3, 300126517),
        (4, 10, 300126518),
    ];

    /// <summary>
    /// A player without an entry in this round has all 30 spins, and one with 12 spins has 18. It
    /// is 0 while the wheel is closed to the player, whatever the entry says.
    /// </summary>
    public int SpinsLeft => IsOpen ? SpinsPerRound - (OwnEntry?.Spins ?? 0) : 0;

    private EventCalendar Calendar => Get<EventCalendar>();

    private bool IsOpen => Calendar.Admits(Audience.Seasoned);

    private int WheelDrop => FirstWheelDrop + Calendar.Round.Turn(Wheels);

    private RowList<WheelEntry> Entries => Call.Rows<WheelEntry>();

    private WheelEntry? OwnEntry => Ranking(Calendar.Round.Number).Find(entry => entry.PlayerId == Player.Id);

    /// <summary>Pays for a spin and gives its prize.</summary>
    public ItemMsg Turn()
    {
        // All checks come before the charge, so a refused spin costs nothing and leaves no entry.
        // BotPatrons also calls Turn directly for its opening spins, which therefore make no news.
        Calendar.RequireAdmitted(Audience.Seasoned);
        Require(SpinsLeft > 0, "You have no spins left this week.");
        Calendar.TakePart();
        var inventory = Get<Inventory>();
        inventory.IsSilent = true;
        inventory.Charge(ItemId.E_CRYSTAL, Price);
        if (OwnEntry is not { } entry)
            Entries.Add(
                entry = new()
                {
                    Round = Calendar.Round.Number,
                    RealmId = Player.RealmId,
                    PlayerId = Player.Id,
                }
            );
        (entry.Spins, entry.LastSpin) = (entry.Spins + 1, Now.ToUnixTimeMilliseconds());
        // A simulated player has room only for the creatures that it catches.
        var prize = Random.Draw(
            Tables
                .Prizes(WheelDrop)
                .FindAll(prize => !Player.IsBot || Tables.Item(prize.m_itemId)!.Kind != ItemType.E_CARD)
        );
        inventory.Grant([prize]);
        return prize;
    }

    [Handles(ProtocolId.E_RECHARGE_LUCKWHEEL_MSG_7123)]
    public TurntableSC Spin()
    {
        // The prize is already paid here. What follows only builds the news and the reply, so
        // SpinsLeft and the crystals show the state after the spin.
        var prize = Turn();
        var item = Tables.Item(prize.itemId)!;
        string news = FormattableString.Invariant(
            $"{Player.Name}, won {item.m_name} x{prize.itemCount:N0} at the luck wheel"
        );
        var wheel = Tables.Prizes(WheelDrop);
        // The drawn prize is matched to its slot by item and amount, and the first match counts.
        // First would throw if the prize were not on the same wheel that Turn drew from.
        bool isRare =
            ChanceOf(wheel.First(slot => slot.m_itemId == prize.itemId && slot.m_amount == prize.itemCount), wheel)
            <= RareChance;
        Call.Get<Ticker>().Announce(Player.RealmId, news, WinnerNotice, times: isRare ? 1 : -1);
        return new()
        {
            itemMsg = prize,
            countSurplus = SpinsLeft,
            crystalSurplus = Get<Inventory>().Count(ItemId.E_CRYSTAL),
        };
    }

    /// <summary>
    /// The rates are weights: each is divided by the sum of the whole wheel, so they need not add
    /// up to 1 or 100.
    /// </summary>
    private static double ChanceOf(JxLocalItemDrop.DropInfo prize, List<JxLocalItemDrop.DropInfo> wheel) =>
        prize.m_dropRate / wheel.Sum(slot => slot.m_dropRate);

    /// <summary>
    /// Of players with equal spins, the one who reached that number first is ahead, because
    /// LastSpin is the time of the latest spin. The id settles what is still equal, so the order is
    /// the same on each call.
    /// </summary>
    private List<WheelEntry> Ranking(int round) =>
        [
            .. Entries
                .Where(entry => entry.Round == round && entry.RealmId == Player.RealmId)
                .ToList()
                .OrderByDescending(entry => entry.Spins)
                .ThenBy(entry => entry.LastSpin)
                .ThenBy(entry => entry.Id),
        ];

    /// <summary>0 for a player who has not spun.</summary>
    private int PlaceIn(int round) => Ranking(round).FindIndex(entry => entry.PlayerId == Player.Id) + 1;

    [Handles(ProtocolId.E_RECHARGE_LUCKWHEEL_MSG_7120)]
    [Renewed]
    private TurntableInfoSC Describe()
    {
        var prizes = Tables.Prizes(WheelDrop);
        var odds = prizes.Select(prize =>
            FormattableString.Invariant(
                $"{ChanceOf(prize, prizes) * 100:0.#}%  {Tables.Item(prize.m_itemId)!.m_name} x{prize.m_amount:N0}"
            )
        );
        // The rule lines are joined by a backslash and the letter n, as the string is verbatim,
        // and not by a line break.
        TurntableInfoSC wheel = new()
        {
            startTime = (int)Calendar.StartOf(Calendar.Round.FirstDay).ToUnixTimeSeconds(),
            overTime = (int)Calendar.RoundEnds.ToUnixTimeSeconds(),
            countSurplus = SpinsLeft,
            crystalNeed = Price,
            totalNum = SpinsPerRound,
            showRank = 1,
            playerRank = PlaceIn(Calendar.Round.Number),
            turntableRule = string.Join(
                @"\n",
                [
                    $"You have {SpinsPerRound} spins a week. On Monday the prizes change, and the ten who spun most are rewarded by mail.",
                    "",
                    .. odds,
                ]
            ),
        };
        wheel.itemAwardList.AddRange(Tables.Stacks(WheelDrop));
        foreach (var (first, last, dropId) in Bands)
        {
            DropItems reward = new();
            reward.rewardItems.AddRange(Tables.Stacks(dropId));
            wheel.turntableRankAwardList.Add(
                new()
                {
                    rankStart = first,
                    rankEnd = last,
                    dropItemList = reward,
                }
            );
        }
        return wheel;
    }

    [Handles(ProtocolId.E_RECHARGE_LUCKWHEEL_MSG_7121)]
    private TurntableRankSC Rank()
    {
        TurntableRankSC ranking = new();
        // Only places that a band rewards are listed, which makes ten at most.
        foreach (var entry in Ranking(Calendar.Round.Number).Take(Bands[^1].Last))
        {
            var who = Call.GetPlayer(entry.PlayerId).Get<PublicProfile>().Brief();
            ranking.turntableRankList.Add(
                new()
                {
                    playerId = who.id,
                    name = who.name,
                    iconUrl = who.iconUrl is null or "" ? who.modelName : who.iconUrl,
                    playCount = entry.Spins,
                }
            );
        }
        return ranking;
    }

    [Listens]
    private void Reward(RoundEnded ended)
    {
        // Place 0, for a player who did not spin, and places from 11 on match no band. Array.Find
        // then returns a default tuple whose DropId is 0, so the pattern fails and Award is not
        // called.
        int place = PlaceIn(ended.Number);
        if (
            Array.Find(Bands, band => place >= band.First && place <= band.Last) is { DropId: > 0 } band
            && Calendar.Award(ended.Number, "luck wheel")
        )
            Get<Mailbox>()
                .Send(
                    "The luck wheel",
                    $"You ended the week in place {place} at the wheel.",
                    Tables.Stacks(band.DropId)
                );
        // The entries of the round that has just ended must stay, because Reward runs for one
        // player at a time and the others still need them for their places. The end of round 12
        // removes rounds up to 11.
        Entries.Where(entry => entry.Round < ended.Number).RemoveAll();
    }

    [Listens]
    private void ShowButton(GatheringSwitches switches) => switches.Add(ActivityType.E_TURN_TABLE, IsOpen, order: 3);
}
