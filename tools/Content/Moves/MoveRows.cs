/*
 * Turns each move source into a skill row and a profile row. Derive reads the source into a
 * MovePlan, takes the clip from MoveStaging, and passes both to Complete, which fills the source's
 * own row in place before it is added. The shared growth row and the call to ZMoveRows follow once
 * these moves are in the tables.
 */
namespace Fernreach.Content.Moves;

/// <summary>Expands the <c>moves</c> and <c>statuses</c> sections into move, status and profile rows.</summary>
public sealed class MoveRows : ITableHook
{
    /// <summary>Descriptions read four slots and their growth, whether or not they are filled.</summary>
    private const int SlotCount = 4;
    private const int NoGrowthId = 1;
    private const string PreparingClip = "buffact";

    /// <summary>Runs early, so that other hooks find the rows.</summary>
    public int Order => -90;

    public void Derive(TableBuild build)
    {
        var skills = build.Tables.Skills;
        var statuses = build.Section<StatusSource>("statuses");
        // The sort is stable, so moves of one element keep their order from the section.
        foreach (var source in build.Section<MoveSource>("moves").OrderBy(source => source.Element))
        {
            var move = new MovePlan(source, statuses, problem => build.Report(source, problem));
            var staging = new MoveStaging(move);
            Complete(source.Row, move, staging.Clip);
            skills.m_activeSkillList.Add(build.From(source, source.Row));
            build.Tables.CommonProfile.m_skillInfoList.Add(build.From(source, staging.ToProfile()));
        }

        // Complete gives each move this id, so the one row of empty values must exist for them to
        // point to.
        var noGrowth = new JxLocalSkillUpgradeValue { m_id = NoGrowthId };
        while (noGrowth.m_buffValueList.Count < SlotCount)
            noGrowth.m_buffValueList.Add(new());
        skills.m_skillUpgradeValueList.Add(noGrowth);
        ZMoveRows.Derive(build, statuses);
    }

    private static void Complete(JxLocalActiveSkillInfo row, MovePlan move, string clip)
    {
        var source = move.Source;
        (row.m_elementType, row.m_classType) = ((int)source.Element, (int)source.Class);
        (row.m_hitRate, row.m_ppVal) = (source.Accuracy / 100f, source.Pp);
        row.m_desc = MoveDescription.Of(move);
        // Without the trait the array is empty and the value becomes 0; the cast drops any
        // fraction.
        row.m_skillPriority = (int)move.Values("priority").FirstOrDefault();
        row.m_scaleCoefficient = (int)move.Values("level").FirstOrDefault();
        row.m_skillTargetType = (int)move.Targets;
        row.m_skillUpgradeId = NoGrowthId;
        row.m_recommandPets = "0";
        row.m_modeList.AddRange(move.AllModes().Select(mode => (int)mode));
        row.m_modeArgsList.AddRange(move.ModeArguments());
        row.m_animName = clip;
        if (move.TakesTwoTurns || move.Statuses.Exists(use => use.Status.Kind == BuffType.Bide))
            row.m_preAnimName = PreparingClip;
        // A move without statuses keeps its row's buff context as it came.
        if (move.Statuses.Count == 0)
            return;

        row.m_buffContext = new() { m_contextId = row.m_id };
        var slots = row.m_buffContext.m_buffList;
        // A chance of 30 becomes a rate of 0.3.
        foreach (var use in move.Statuses)
            slots.Add(new() { m_info = use.ToRow(), m_trigRate = use.Chance / 100f });
        // Two statuses get two empty slots after them; more than four would all be kept.
        while (slots.Count < SlotCount)
            slots.Add(new());
    }
}
