/*
 * Collects the ids that the code relies on from enums and a fixed list, and reports each one that
 * has no row in the packaged tables.
 */
namespace Fernreach.Dev.Checks;

/// <summary>The items, formulas and constants that the code asks for by number have their rows.</summary>
public sealed class FixedIdCheck : IContentCheck
{
    private static readonly int[] Formulas = [3, 4];

    public void Run(CheckReport report)
    {
        var tables = GameTables.Load(Installation.PackagedFolder);
        var wallet = Enum.GetValues<ItemId>()
            .Where(id => id is >= ItemId.E_GOLD and <= ItemId.E_INTEGRAL)
            .Select(id => (int)id);
        // The second argument is a count, so the ids run from First up to Max - 1 and Max itself
        // is not required.
        var balls = Enumerable.Range((int)PetBallId.First, PetBallId.Max - PetBallId.First);
        Require("item", wallet.Concat(balls), tables.Items.m_itemList.Select(row => row.m_id));
        Require("game-data row", Formulas, tables.UserData.m_gameDataValueList.Select(row => row.m_id));
        Require(
            "typed constant",
            Enum.GetValues<TypedConstant>().Select(key => (int)key),
            tables.Personality.m_localTypeValueList.Select(row => row.m_type)
        );

        // Only missing ids are reported, and surplus rows are ignored: needing 3 and 4 with rows 3
        // and 5 reports just 4.
        void Require(string kind, IEnumerable<int> needed, IEnumerable<int> present) =>
            report.Faults.UnionWith(needed.Except(present).Select(id => $"content/tables: there is no {kind} {id}"));
    }
}
