/*
 * Checks lists whose order carries meaning, and reports the rows that break it. Levels, reset
 * stages and the grades of each skill must count up from 1 without gaps, which CountsFromOne
 * tests.
 */
namespace Fernreach.Content.Tables.Hooks;

/// <summary>Checks the lists in which the game takes a row's position, or its neighbours, to mean something.</summary>
public sealed class RowLayout : ITableHook
{
    public void Check(TableBuild build)
    {
        var tables = build.Tables;
        CountsFromOne(build, tables.UserData.m_expInfoList, row => row.m_lv);
        CountsFromOne(build, tables.UserData.m_apInfoList, row => row.m_lv);
        CountsFromOne(build, tables.UserData.m_realPvpDataList, row => row.m_lv);
        CountsFromOne(build, tables.Pets.m_characterResetList, row => row.m_resetStage);
        foreach (var grades in tables.Skills.m_zMoveInfoList.GroupBy(row => row.m_skillId))
            CountsFromOne(build, grades, row => row.m_skillGrade);

        // An empty list has no last row and passes.
        if (tables.Pets.m_characterList is [.., var last])
            build.Require(last.m_superiorId == 0, last, "the last species must end its line");
        foreach (var row in tables.Pets.m_personalityList)
        {
            // The smallest factor stands for all six: one left at 0, or a negative one, fails the
            // row.
            float[] factors = [row.m_hp, row.m_phyDmg, row.m_phyDef, row.m_specialDmg, row.m_specialDef, row.m_speed];
            build.Require(factors.Min() > 0, row, "a nature states all six factors");
        }
    }

    /// <summary>
    /// Only the first mismatch is reported, since one missing row shifts all that follow. Numbers
    /// 1, 2, 4, 5 give a single report: expected 3, not 4.
    /// </summary>
    private static void CountsFromOne<T>(TableBuild build, IEnumerable<T> rows, Func<T, int> number)
        where T : class
    {
        foreach (var (index, row) in rows.Index().Where(entry => number(entry.Item) != entry.Index + 1).Take(1))
            build.Report(row, $"this list is read by position: expected {index + 1} here, not {number(row)}");
    }
}
