/*
 * Compares the packaged table of hub systems with the lines in Destinations, in both directions.
 * The first loop goes through the table's rows and looks up the line, window template and picture
 * of each. The later loops need no rows: they check the refusal texts, repeated lines and enum
 * names that share an id.
 */
namespace Fernreach.Dev.Checks;

/// <summary>Every mode of the hub has a picture and leads somewhere, and what opens with a level says so until then.</summary>
public sealed class DestinationCheck : IContentCheck
{
    private const string Pictures = "/AssetBundles/Textures/";

    public void Run(CheckReport report)
    {
        var rows = GameTables.Load(Installation.PackagedFolder).Personality.m_localSystemActiveInfoList;
        foreach (var row in rows)
        {
            var place = Destinations.Find((GameSystem)row.m_systemId);
            // A row whose m_systemSort is 0 may lack a line, and further down a picture as well.
            if (place == null && row.m_systemSort != 0)
                Report(row.m_systemId, "has a tile, but no line that says where it leads");
            else if (place is { Refusal: null } && row.m_activeAccountLv > 1)
                Report(row.m_systemId, "opens with a level, but its line has no text that says so");
            // A line with its own Opener is not asked for a window template.
            if (place is { Opener: null } && JxUIWindowMgr.TemplateOf(place.Window) == null)
                Report(row.m_systemId, $"opens {place.Window}, which JxUIWindowMgr.Catalogue.cs gives no template");
            if (row.m_systemSort != 0 && !File.Exists($"{Installation.PackagedFolder}{Pictures}{row.m_systemIcon}"))
                report.Faults.Add(
                    $"content/art/challenges/pictures.svg: {row.m_systemName} has no picture '{row.m_systemIcon}'"
                );
        }
        // The text must contain {0}, where the level is filled in; the doubled braces in the
        // message print as that same {0}.
        foreach (var place in Destinations.All.Where(place => place.Refusal != null))
            if (!Localization.Has(place.Refusal!) || !Localization.Get(place.Refusal!).Contains("{0}"))
                Report((int)place.System, $"needs a text '{place.Refusal}' with its level, {{0}}");
        foreach (var lines in Destinations.All.GroupBy(place => place.System).Where(lines => lines.Count() > 1))
            Report((int)lines.Key, "has two lines");
        // Grouping the names by parsed value brings aliases together, which a list of values alone
        // could not tell apart by name.
        foreach (var names in Enum.GetNames<GameSystem>().GroupBy(name => Enum.Parse<GameSystem>(name)))
            if (names.Count() > 1)
                report.Faults.Add($"src/Tables/Accounts/GameSystem.cs: {string.Join(" and ", names)} have one id");

        void Report(int system, string fault) =>
            report.Faults.Add($"src/Client/App/Unlocks/Destinations.cs: {(GameSystem)system} {fault}");
    }
}
