using System.Diagnostics;

namespace Fernreach.Harness.Processes;

/// <summary>
/// Ends a server in the middle of many players' requests, by a kill or in the ordinary way, and sends them all again as
/// games do that got no answer. Each must have been done exactly once.
/// </summary>
public sealed class RetryTrial : IDisposable
{
    private const int Players = 50;
    private const int Ware = 100600014;

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    private readonly Random _random;
    private readonly string _devTools;
    private readonly DirectoryInfo _data = Directory.CreateTempSubdirectory("fernreach-retries-");
    private readonly WirePlayer[] _players;
    private readonly Dictionary<int, Purse> _owed = [];
    private ServerProcess _server;

    /// <param name="devTools">The assembly that <c>./dev</c> runs.</param>
    public RetryTrial(string devTools, int seed)
    {
        (_devTools, _random) = (devTools, new(seed));
        using (var server = ServerProcess.OpenHere(_data.FullName))
        {
            _players =
            [
                .. Enumerable
                    .Range(1, Players)
                    .Select(number => WirePlayer.Enter(server, PreparedSave.WellStocked, $"Buyer{number}")),
            ];
            foreach (var player in _players)
            {
                server.Edit(player.Id, Stock);
                _owed[player.Id] = server.Edit(player.Id, Purse.Of);
            }
        }
        _server = new(_devTools, _data.FullName);
    }

    /// <summary>One request of each player, in the middle of which the server ends.</summary>
    /// <returns>How many requests were sent again, and how many of these had been answered.</returns>
    public (int Sent, int Answered) Run(bool isKill)
    {
        // The first requests to a server take much longer than those that are to be cut off.
        _ = Settle(NewErrands());
        var clock = Stopwatch.StartNew();
        _ = Settle(NewErrands());
        var usual = clock.Elapsed;

        var errands = NewErrands();
        var first = Array.ConvertAll(errands, Send);
        Thread.Sleep(usual * _random.NextDouble());
        if (isKill)
            _server.Stop();
        else
            _server.StopInOrder();
        Task.WhenAll(first).ContinueWith(_ => { }).Wait(Patience);
        _server.Dispose();

        _server = new(_devTools, _data.FullName);
        var second = Settle(errands);
        var answered = first.Zip(second).Where(pair => pair.First.IsCompletedSuccessfully).ToList();
        if (answered.Exists(pair => !pair.First.Result.Body.SequenceEqual(pair.Second.Body)))
            throw new JourneyException("A request that was sent again got another answer.");
        return (errands.Length, answered.Count);
    }

    /// <summary>Compares what everybody holds with what the answers have told them.</summary>
    public void Conclude()
    {
        _server.StopInOrder();
        using var server = ServerProcess.OpenHere(_data.FullName);
        foreach (var (playerId, owed) in _owed)
            if (server.Edit(playerId, Purse.Of) is var held && held != owed)
                throw new JourneyException($"Player {playerId} holds {held} in place of {owed}.");
    }

    public void Dispose()
    {
        _server.Dispose();
        _data.Delete(recursive: true);
    }

    private static void Stock(Player player)
    {
        player.Own((Ware, 100), ((int)ItemId.E_CRYSTAL, 100_000), ((int)ItemId.E_NIUDAN_QUAN, 0));
        player.EmptyStorage();
        player.MakeRoomToSummon();
        player.Get<Temple>().State.LastFree[SummonPool.Crystal.Mode] = DateTimeOffset.Now;
    }

    private Errand[] NewErrands() =>
        Array.ConvertAll(_players, player => new Errand(player, _random.Next(2) == 0, $"{Guid.NewGuid():N}"));

    /// <summary>Sends requests and notes what their answers promise.</summary>
    private ReplyFrame[] Settle(Errand[] errands)
    {
        var answers = Task.WhenAll(errands.Select(Send)).Result;
        foreach (var (errand, answer) in errands.Zip(answers))
            _owed[errand.Player.Id] = _owed[errand.Player.Id].After(errand.IsSale, answer);
        return answers;
    }

    private async Task<ReplyFrame> Send(Errand errand)
    {
        var (id, request) = errand.IsSale
            ? (ProtocolId.E_SELL_ITEM_7003, (object)new SellItemCS { itemId = Ware, itemCount = 1 })
            : (ProtocolId.E_RECHARGE_HERO_ONE_MSG_7201, new SummonHeroCS { mode = SummonPool.Crystal.Mode });
        var frames = await WirePlayer.Post(_server.Url, errand.Player.Session, id, request, errand.Key);
        var answer = frames.First(frame => frame.Id == id);
        return answer.Code == 0
            ? answer
            : throw new JourneyException($"{id} was refused: {CmdSerializer.Deserialize<ErrSC>(answer.Body).msg}");
    }

    private sealed record Errand(WirePlayer Player, bool IsSale, string Key);

    /// <summary>What a player holds of all that the requests change.</summary>
    private sealed record Purse(long Gold, long Crystals, int Wares, int Points, int Creatures, int SalePrice)
    {
        public static Purse Of(Player player)
        {
            var inventory = player.Get<Inventory>();
            return new(
                inventory.Count(ItemId.E_GOLD),
                inventory.Count(ItemId.E_CRYSTAL),
                inventory.Count(Ware),
                inventory.Count(ItemId.E_INTEGRAL),
                player.Get<Roster>().All.Count,
                inventory.Row(Ware).m_sellPrice
            );
        }

        public Purse After(bool isSale, ReplyFrame answer)
        {
            if (isSale)
                return this with { Gold = Gold + SalePrice, Wares = Wares - 1 };
            var prize = CmdSerializer.Deserialize<SummonHeroSC>(answer.Body).lottery!;
            return this with
            {
                Crystals = Crystals - SummonPool.Crystal.Price,
                Points = Points + SummonPool.Crystal.Points,
                Creatures = Creatures + (prize.cardId > 0 ? 1 : 0),
                Wares = Wares + (prize.itemId == Ware ? prize.count : 0),
            };
        }
    }
}
