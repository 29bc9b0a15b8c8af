using System.Reflection;

namespace Fernreach.Dev.Checks;

/// <summary>
/// Verifies that the game and its server take time, chance and language from their own sources. Tests step and seed those, and
/// the machine's would make a battle or a save differ from one player to the next.
/// </summary>
public sealed class OwnSourcesCheck : IContentCheck
{
    private const string Time = "take the time from Clock, in the server from its options' Clock, which tests step";
    private const string Chance =
        "draw from Rng, for a battle's rules from JxGameUtils, in the server from its options' Random, which tests seed";
    private const string Culture = "texts come from Localization, and all else is invariant on every machine";

    /// <summary>Where the game's own sources are made.</summary>
    private static readonly Type[] Sources = [typeof(Rng), typeof(ServerOptions)];

    private static readonly Dictionary<string, string> Banned = new()
    {
        ["DateTime.Now"] = Time,
        ["DateTime.UtcNow"] = Time,
        ["DateTime.Today"] = Time,
        ["DateTimeOffset.Now"] = Time,
        ["DateTimeOffset.UtcNow"] = Time,
        ["Environment.TickCount"] = Time,
        ["Environment.TickCount64"] = Time,
        ["Stopwatch.GetTimestamp"] = Time,
        ["Stopwatch.StartNew"] = Time,
        ["new Stopwatch()"] = Time,
        ["TimeProvider.System"] = Time,
        ["TimeZoneInfo.Local"] = Time,
        ["Random.Shared"] = Chance,
        ["new Random()"] = Chance,
        ["CultureInfo.CurrentCulture"] = Culture,
        ["CultureInfo.CurrentUICulture"] = Culture,
        ["CultureInfo.GetCultureInfo"] = Culture,
        ["new CultureInfo(..)"] = Culture,
    };

    public void Run(CheckReport report)
    {
        Type[] projects =
        [
            typeof(Clock),
            typeof(Widget),
            typeof(ProtocolId),
            typeof(GameTables),
            typeof(JxAppManager),
            typeof(Dispatcher),
        ];
        foreach (var (user, used) in projects.SelectMany(project => CodeUses.In(project.Assembly)))
            if (
                used is MethodBase method
                && Banned.TryGetValue(Spell(method), out var advice)
                && !Sources.Contains(user)
            )
                report.Faults.Add($"{CodeUses.FileOf(user)} uses {Spell(method)}: {advice}");
    }

    /// <summary>As one writes it. A generator with a seed, which gives the same everywhere, has another name than one without.</summary>
    private static string Spell(MethodBase method) =>
        method.IsConstructor
            ? $"new {method.DeclaringType!.Name}({(method.GetParameters().Length > 0 ? ".." : "")})"
            : $"{method.DeclaringType?.Name}.{method.Name.Replace("get_", "")}";
}
