/*
 * Hands out the bots' work one job at a time: making those that a realm lacks, sending out those
 * that are due, and running the turns that features have marked. LookAround has to come first,
 * since it fills the queues and notes the realms where somebody is online. DoNextJob then takes
 * the first kind of job that is due, so turns wait for the other two. The plans are kept in memory
 * only, and a job that fails does not stop the next.
 */
namespace Fernreach.Server.Bots;

/// <summary>
/// Decides what the bots do next. The work comes in small jobs, so that neither the start nor a request waits for all
/// of it. Used under the dispatcher's lock.
/// </summary>
internal sealed class BotSchedule(Dispatcher dispatcher)
{
    /// <summary>How long a bot whose outing failed is left alone.</summary>
    private static readonly TimeSpan Retry = TimeSpan.FromMinutes(10);

    /// <summary>
    /// VisitNext calls these itself instead of raising the event, so that each gets its own
    /// transaction.
    /// </summary>
    private static readonly MarkedMethod[] ReadyListeners =
    [
        .. Registry.Listeners.Where(listener => listener.Parameter == typeof(BotReady)),
    ];

    /// <summary>For each realm whose bots have been made, their ids.</summary>
    private readonly Dictionary<int, List<int>> _realms = [];
    private readonly Queue<(int RealmId, int Number)> _unmade = [];
    /// <summary>
    /// Ordered by when each bot is next due. A bot is in here once, as a visit swaps its old entry
    /// for a new one.
    /// </summary>
    private readonly PriorityQueue<int, DateTimeOffset> _visits = new();
    private readonly Dictionary<(int RealmId, MarkedMethod Method), DateTimeOffset> _turns = [];
    private List<int> _livelyRealms = [];

    private ServerOptions Options => dispatcher.Options;
    private DateTimeOffset Now => Options.Clock.GetLocalNow();

    /// <summary>Notes where people are. The first realm gets its bots at once, any other when somebody logs in to it.</summary>
    public void LookAround() =>
        dispatcher.Run(call =>
        {
            _livelyRealms = call.Database.Query(
                $"SELECT DISTINCT realm FROM players WHERE id IN ({string.Join(',', dispatcher.Outboxes.OnlineIds(Now))})",
                row => row.GetInt32(0)
            );
            var inhabited = call.Database.Query("SELECT realm FROM sessions UNION SELECT realm FROM players", row =>
                row.GetInt32(0)
            );
            // The filter runs as the loop goes, so a first realm that is also inhabited is skipped
            // when it comes up again. A list made beforehand would queue its bots twice.
            foreach (var realmId in inhabited.Prepend(Options.Realms[0].Id).Where(id => !_realms.ContainsKey(id)))
            {
                var bots = call.Get<Population>().RecordsIn(realmId);
                _realms[realmId] = [];
                bots.ForEach(bot => Add(realmId, bot.PlayerId));
                // Fills gaps only: if numbers 0 to 36 have records, 37, 38 and 39 are queued.
                foreach (var number in Enumerable.Range(0, Population.PerRealm).Except(bots.Select(bot => bot.Number)))
                    _unmade.Enqueue((realmId, number));
            }
        });

    /// <returns>False when no job is due.</returns>
    public bool DoNextJob() => MakeNext() || VisitNext() || TakeNextTurn();

    private void Add(int realmId, int botId)
    {
        _realms[realmId].Add(botId);
        // Earlier than any real time, so each bot is visited soon after it is added, lower ids
        // first. If its outing is not due yet, GoOut just returns the stored time.
        _visits.Enqueue(botId, DateTimeOffset.MinValue.AddTicks(botId));
    }

    private bool MakeNext()
    {
        if (!_unmade.TryDequeue(out var place))
            return false;
        var botId = 0;
        // Added only once the transaction has succeeded, so the schedule never holds a bot that
        // was rolled back.
        if (Try("Making a bot", call => botId = call.Get<Population>().Make(place.RealmId, place.Number).Id))
            Add(place.RealmId, botId);
        return true;
    }

    private bool VisitNext()
    {
        if (!_visits.TryPeek(out var botId, out var due) || due > Now)
            return false;
        DateTimeOffset next = default;
        // TimePassed runs first, in its own transaction: if it fails there is no outing, and if
        // only the outing fails it still stands.
        var wentOut = TryAs(botId, "An outing", bot =>
        {
            // The set is lost when the server stops, so every visit notes the bot again.
            if (bot.Get<Whereabouts>().State.AreaId != 0)
                dispatcher.InMemory<TownBots>().Add(botId);
            next = bot.Get<BotLife>().GoOut();
        });
        _visits.DequeueEnqueue(botId, wentOut ? next : Now + Retry);
        // Runs after a failed outing too.
        foreach (var listener in ReadyListeners)
            Try($"{listener.Owner.Name} of bot {botId}", call =>
                listener.Invoke(call.GetPlayer(botId).Get(listener.Owner), new BotReady())
            );
        return true;
    }

    private bool TakeNextTurn()
    {
        foreach (var realmId in _livelyRealms)
        {
            foreach (var (mark, method) in Registry.BotTurns)
            {
                var isPlanned = _turns.TryGetValue((realmId, method), out var due);
                if (isPlanned && due > Now)
                    continue;
                // A mark of 120 seconds gives a wait of 60 to 180. It is set before the turn runs,
                // so a failed turn waits as long as any other.
                _turns[(realmId, method)] = Now.AddSeconds(mark.EverySeconds * (0.5 + Options.BotRandom.NextDouble()));
                // The first sight of a method in a realm only plans it, which keeps all the turns
                // from falling due at once. A realm without bots is planned anew and uses up no
                // job.
                if (!isPlanned || _realms[realmId] is not { Count: > 0 } bots)
                    continue;
                TryAs(bots[Options.BotRandom.Next(bots.Count)], $"A turn in {method.Owner.Name}", bot =>
                    method.Invoke(bot.Get(method.Owner))
                );
                return true;
            }
        }
        return false;
    }

    /// <summary>Time passes for a bot as for a player whose request has just come in.</summary>
    private bool TryAs(int botId, string what, Action<Player> act) =>
        Try($"The tick of bot {botId}", call => call.GetPlayer(botId).Raise(new TimePassed()))
        && Try($"{what} of bot {botId}", call => act(call.GetPlayer(botId)));

    private bool Try(string what, Action<Call> work)
    {
        try
        {
            dispatcher.Run(call =>
            {
                // Set before the work, so that its draws through the call come from the bots' own
                // source of chance.
                call.Random = Options.BotRandom;
                work(call);
            });
            return true;
        }
        catch (Refusal)
        {
            // A refusal is an ordinary outcome for a bot, so it goes unreported, unlike other
            // errors.
            return false;
        }
        catch (Exception error)
        {
            dispatcher.Report(what, error);
            return false;
        }
    }
}
