namespace Fernreach.Server.Hosting;

/// <summary>
/// Logs faults and refusals, each of them once an hour. A fault that recurs with every tick, or somebody who provokes
/// one after another, must not fill the disk.
/// </summary>
internal sealed class FaultLog(Action<string> log, TimeProvider clock)
{
    private const int MostPerHour = 200;

    private readonly HashSet<string> _told = [];
    private DateTimeOffset _since;

    public void Write(string line)
    {
        lock (_told)
        {
            var now = clock.GetUtcNow();
            if ((now - _since).Duration() >= TimeSpan.FromHours(1))
            {
                _told.Clear();
                _since = now;
            }
            if (_told.Count >= MostPerHour || !_told.Add(line))
                return;
            log(_told.Count < MostPerHour ? line : $"{line}\nFurther ones are left out for an hour.");
        }
    }
}
