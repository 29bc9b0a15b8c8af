/*
 * Collects the statuses that the tables give and those that the code names in calls, and holds
 * both against the rows of StatusKinds. It then checks the other direction: the texts that each
 * row refers to, and that each concrete rules class has a row.
 */
using System.Text.RegularExpressions;

namespace Fernreach.Dev.Checks;

/// <summary>Whatever status a move, an item or a rule gives has its row, and what the row names is there.</summary>
public sealed partial class StatusCheck : IContentCheck
{
    private const string Table = "src/Client/Battle/Statuses/StatusKinds.cs";

    public void Run(CheckReport report)
    {
        var tables = GameTables.Load(Installation.PackagedFolder);
        // Statuses come from moves and their hits in the common profile, from the slots of active
        // skills, and from the status list itself. Field effects, values up to E_START and the
        // range from Sunlight to StrongWinds need no row.
        var given = tables
            .CommonProfile.m_skillInfoList.SelectMany(move =>
                move.m_bulletList.SelectMany(hit => hit.m_buffInfoList).Concat(move.m_buffInfoList)
            )
            .Select(status => status.Type)
            .Concat(
                tables
                    .Skills.m_activeSkillList.SelectMany(move => move.m_buffContext?.m_buffList ?? [])
                    .Select(slot => slot.m_info)
                    .OfType<JxLocalBuffInfo>()
                    .Concat(tables.Skills.m_buffInfoList)
                    .Select(status => (BuffType)status.m_buffType)
            )
            .Where(type =>
                !JxCharacterBuffer.IsFieldEffect(type)
                && type is > BuffType.E_START and not (>= BuffType.Sunlight and <= BuffType.StrongWinds)
            );
        var kinds = StatusKinds.All.ToList();
        foreach (var type in given.Distinct().Except(kinds.Select(kind => kind.Type)))
            report.Faults.Add($"{Table}: {type} has no row");
        // The pattern also catches capitalised arguments that are no status, such as a property.
        // These do not parse as a BuffType and are let through.
        report.RequireInCode(GivenByRules(), $"row in {Table} for", name =>
            !Enum.TryParse(name, out BuffType type) || kinds.Exists(kind => kind.Type == type)
        );

        foreach (var kind in kinds)
        {
            if (kind.News is { } news && !Localization.Has(news))
                report.Faults.Add($"{Table}: {kind.Type} is announced by '{news}', which has no text");
            if (kind.HasBadge && !Localization.Has($"BUFF_TYPE_{(int)kind.Type}"))
                report.Faults.Add($"{Table}: {kind.Type} has a badge, but no name: BUFF_TYPE_{(int)kind.Type}");
        }
        // The base class is not a subclass of itself, and abstract classes only serve others, so
        // neither needs a row.
        var rules = typeof(JxCharacterBuffer)
            .Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(JxCharacterBuffer)));
        foreach (var type in rules.Where(type => !type.IsAbstract).Except(kinds.Select(kind => kind.Rules)))
            report.Faults.Add($"{Table}: no row names {type!.Name}");
    }

    /// <summary>
    /// Takes the first argument with or without its enum: 'Receive(BuffType.X1' and 'Receive(X1'
    /// both give 'X1'.
    /// </summary>
    [GeneratedRegex(@"\.?\b(?:Receive|AddBufferDynamic)\(\s*(?:BuffType\.)?(?<name>[A-Z]\w+)")]
    private static partial Regex GivenByRules();
}
