/*
 * Starts trial battles without waiting for a server reply, by filling a record by hand or naming
 * an NPC id and passing it to the matching GoBattle overload.
 */
namespace Fernreach.Client.Battle.Control;

// Fixed battles for a developer to call.
[Unused]
public static partial class JxInstanceItem
{
    public static void GoTeamPvpBattle() => GoBattle(NewInfo(JxInstanceType.E_PVP_MULTY));

    public static void GoRoyalBattle() => GoBattle(NewInfo(JxInstanceType.E_PVP_ROYAL));

    public static void GoTeamPveBattle() => GoBattle(NewInfo(JxInstanceType.E_PVE_DOUBLE));

    public static void TESTCASE_NpcBattle() => GoBattle(JxBattleManager.TrialNpc(110300005), JxInstanceType.E_TYPE_NPC);

    public static void TESTCASE_EnterBattle()
    {
        var info = NewInfo(JxInstanceType.E_TYPE_NORMAL);
        info.m_isCanCatch = true;
        // GetEntityMode reads a wave's enemies only for E_TYPE_NPC, so this wave can go without
        // one at launch.
        info.m_localLevelInfo.m_waveList.Add(
            new()
            {
                m_id = 1,
                m_startDialog = 500020001,
                m_endDialog = 500020007,
            }
        );
        GoBattle(info);
    }
}
