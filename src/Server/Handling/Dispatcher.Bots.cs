using System.Diagnostics.CodeAnalysis;

namespace Fernreach.Server.Handling;

// The simulated players' share of each tick.
public sealed partial class Dispatcher
{
    /// <summary>Fills a realm within seconds, and leaves the lock free most of the time.</summary>
    private const int BotJobsPerTick = 12;

    /// <summary>Null starts it anew.</summary>
    [AllowNull]
    private BotSchedule Schedule
    {
        get => field ??= new(this);
        set;
    }

    /// <summary>Does all that the bots have to do by now, which ticks would spread over some seconds.</summary>
    public void LetBotsCatchUp()
    {
        // With seeded luck everybody gets ready again, so that it makes no difference how long the bots have been there.
        if (options.LuckSeed != null)
            lock (_turn)
                Schedule = null;
        RunBots(int.MaxValue);
    }

    private void RunBots(int mostJobs)
    {
        lock (_turn)
        {
            if (_disposed || !options.HasBots)
                return;
            Schedule.LookAround();
        }
        for (var done = 0; done < mostJobs; done++)
        {
            lock (_turn)
            {
                if (_disposed || !Schedule.DoNextJob())
                    return;
            }
        }
    }
}
