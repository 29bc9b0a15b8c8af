using System.Text.Json.Nodes;
using static Fernreach.Tables.Creatures.TeamType;

namespace Fernreach.Server.Creatures.Teams;

public sealed class FormationsState() : SavedState("formations")
{
    /// <summary>The modes for which the first version made copies of the adventure team.</summary>
    private static readonly TeamType[] Copied = [E_TYPE_PVP, E_TYPE_REAL_PVP, E_TYPE_CHAMPION, E_TYPE_TEAM_PVE];

    /// <summary>The members of each team that has been chosen, in order and without gaps, by the team's type.</summary>
    public Dictionary<int, List<long>> Teams { get; set; } = [];

    /// <summary>The creatures that have taken a free place by themselves since the player last saved a team.</summary>
    public List<long> Newcomers { get; set; } = [];

    protected internal override int Version => 3;

    protected internal override void Upgrade(JsonObject saved, int version)
    {
        if (version < 2)
            DropCopies(saved);
        // The second version knew only the last of them, and 0 stood for none.
        if (saved["Newcomer"]?.GetValue<long>() is > 0 and var newcomer)
            saved["Newcomers"] = new JsonArray(newcomer);
        saved.Remove("Newcomer");
    }

    /// <summary>The first version stored copies of the adventure team for modes whose team had never been chosen.</summary>
    private static void DropCopies(JsonObject saved)
    {
        bool arenaFollows = saved["UsePveFormation"]?.GetValue<bool>() != false;
        saved.Remove("UsePveFormation");
        if (saved["Teams"] is not JsonObject teams)
            return;
        var adventure = MembersOf(E_TYPE_PVE);
        foreach (var type in Copied)
        {
            var team = MembersOf(type);
            bool isCopy = team.SequenceEqual(adventure.Take(Formations.Followers[type]));
            if (team.Length == 0 || isCopy || (type == E_TYPE_PVP && arenaFollows))
                teams.Remove($"{(int)type}");
        }

        long[] MembersOf(TeamType type) =>
            [.. (teams[$"{(int)type}"] as JsonArray ?? []).Select(id => id!.GetValue<long>())];
    }
}
