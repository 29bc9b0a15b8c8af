/*
 * Goes through the enumerations in the assemblies of ProtocolId and GameTables and reports numbers
 * that more than one name stands for, leaving out the names in Given.
 */
namespace Fernreach.Dev.Checks;

/// <summary>No two messages, statuses or other named numbers of one kind share a number: the compiler allows it.</summary>
public sealed class NumbersCheck : IContentCheck
{
    /// <summary>Second names that are given.</summary>
    private static readonly HashSet<string> Given =
    [
        nameof(BuffType.E_FIRE_BURN),
        nameof(BuffType.E_IN_FROZEN),
        nameof(BuffType.E_REDUCE_HIT_RATE),
        nameof(BuffType.E_REDUCE_CRITICAL_CHANCE),
        nameof(ProtocolId.E_RECHARGE_ARENAS_MSG_1605),
        nameof(ProtocolId.E_GET_SCENE_ENEMY_UPDATE_2012),
        nameof(ProtocolId.T_TEST_9001),
        nameof(ProtocolId.E_REAL_PVP_LOGIN_SERVER_10001),
        nameof(ProtocolId.E_TEAM_PVP_RECEIVE_INVITE_251021),
        nameof(ProtocolId.E_DUP_FINISH_INFO_251039),
        nameof(TeamType.E_TYPE_REAL_PVP),
    ];

    public void Run(CheckReport report)
    {
        foreach (
            var kind in new[] { typeof(ProtocolId), typeof(GameTables) }.SelectMany(part => part.Assembly.GetTypes())
        )
        {
            if (!kind.IsEnum)
                continue;
            // Given names are dropped before grouping, in every enumeration alike. With A, B and C
            // all 3 and B given, A and C are still reported; with only A and B, nothing is.
            var names = Enum.GetNames(kind).Where(name => !Given.Contains(name));
            // Parse turns a name into its value, so names of equal number fall into one group.
            foreach (var shared in names.GroupBy(name => Enum.Parse(kind, name)).Where(group => group.Count() > 1))
                report.Faults.Add($"{kind.Name}: {string.Join(" and ", shared)} have the same number, {shared.Key:d}");
        }
    }
}
