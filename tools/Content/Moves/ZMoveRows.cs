/*
 * Fills the buff list from the perks, then the Z move list by pairing every Z skill with every
 * grade, so 3 moves and 4 grades give 12 rows. RowOf copies name, description, power and hit rate
 * from the move, so those must be final before Derive is called.
 */
namespace Fernreach.Content.Moves;

/// <summary>Gives every signature move the grades of the <c>zGrades</c> section, and lists the perks on offer.</summary>
internal static class ZMoveRows
{
    public static void Derive(TableBuild build, List<StatusSource> statuses)
    {
        var skills = build.Tables.Skills;
        foreach (var perk in build.Section<Perk>("zPerks"))
        {
            // A perk that does not parse is reported and skipped, so the rest are still checked.
            if (StatusUse.Parse(perk.Does, statuses) is not { } use)
            {
                build.Report(perk, $"'{perk.Does}' is not a status");
                continue;
            }
            // The chance turns from percent into a fraction: "burn@10" gives 0.1, and a word
            // without a chance gives 1.
            var row = use.ToRow();
            (row.m_id, row.m_name, row.m_zSkillBuffRate) = (perk.Id, perk.Name, use.Chance / 100f);
            row.m_shortDes = row.m_desc = MoveDescription.Sentences([use]).Single();
            skills.m_buffInfoList.Add(build.From(perk, row));
        }

        var grades = build.Section<Grade>("zGrades");
        foreach (var move in skills.m_activeSkillList.Where(move => move.m_skillType == (int)SkillType1.E_Z_SKILL))
            skills.m_zMoveInfoList.AddRange(grades.Select(grade => build.From(grade, RowOf(move, grade))));
    }

    private static JxLocalZMoveInfo RowOf(JxLocalActiveSkillInfo move, Grade grade)
    {
        // The grade's row is shared by all moves, so each pair writes to its own clone, which
        // keeps the grade's uses and buffs. Power rounds halves to even: 75 at factor 1.5 is 112.5
        // and becomes 112.
        var row = ProtoBuf.Serializer.DeepClone(grade.Row);
        (row.m_skillId, row.m_skillName, row.m_skillDesc) = (move.m_id, move.m_name, move.m_desc);
        (row.m_power, row.m_hitRate) = ((int)MathF.Round(move.m_power * grade.Factor), move.m_hitRate);
        row.m_isNode = row.m_buff.Count > 0;
        row.m_interfaceDesc = $"Power {row.m_power}, {row.m_pp} {(row.m_pp == 1 ? "use" : "uses")} a battle";
        return row;
    }

    private sealed class Grade
    {
        [Inline]
        public JxLocalZMoveInfo Row { get; } = new();

        /// <summary>On the power in the move's own line.</summary>
        public float Factor { get; set; }
    }

    private sealed class Perk
    {
        public int Id { get; set; }
        public string Name { get; set; } = "";
        public string Does { get; set; } = "";
    }
}
