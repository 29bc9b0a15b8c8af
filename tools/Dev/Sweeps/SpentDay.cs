using System.Reflection;

namespace Fernreach.Dev.Sweeps;

/// <summary>Makes a player one who has used something of all that a day allows.</summary>
internal static class SpentDay
{
    private static readonly MethodInfo GetFeature = typeof(Player)
        .GetMethods()
        .Single(method => method is { Name: nameof(Player.Get), IsGenericMethod: true });

    public static void Spend(Player player, DateOnly today)
    {
        // Whatever begins with a player's first hour, such as the events for newcomers, has begun.
        player.Raise(new TimePassed());
        player.Get<Attendance>().State.LastDay = today;
        // The first gift is ready after two minutes, and would come by mail to whoever was there before midnight.
        player.Get<OnlineGifts>().State.Claimed = 1;
        foreach (var state in StatesOf(player))
        {
            foreach (var property in state.GetType().GetProperties())
                if (property.Name.EndsWith("Today", StringComparison.Ordinal) && property.PropertyType == typeof(int))
                    property.SetValue(state, 1);
            if (state is LadderRecord record)
                (record.Battles, record.Wins, record.LastFought, record.TriesUsed) = (12, 5, today, 1);
        }
    }

    private static IEnumerable<SavedState> StatesOf(Player player) =>
        from type in typeof(Feature).Assembly.GetTypes()
        where type is { IsAbstract: false, IsGenericType: false } && type.IsSubclassOf(typeof(Feature))
        let state = type.GetProperty(nameof(Feature<AttendanceState>.State))
        where state != null
        select (SavedState)state.GetValue(GetFeature.MakeGenericMethod(type).Invoke(player, null))!;
}
