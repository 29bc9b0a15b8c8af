namespace Fernreach.Client.Battle.Control;

// Fixed battles for a developer to call.
public partial class JxBattleManager
{
    private const int TrialSpecies = 170100001;
    private const int TrialCardId = 171000001;
    private const int TrialEnemyId = 171000003;

    public static void TESTCASE_NpcBattle() => JxInstanceItem.GoBattle(TrialNpc(110300110), JxInstanceType.E_TYPE_NPC);

    public static void TESTCASE_NormalPvpBattle()
    {
        var info = JxInstanceItem.NewInfo(JxInstanceType.E_PVP);
        info.m_playerCardList = JxTeamsData.SharedInstance.GetPveTeamCardList();
        info.m_enemyList.Add(
            new()
            {
                id = TrialCardId,
                cardId = TrialSpecies + 6,
                level = 1,
            }
        );
        JxInstanceItem.GoBattle(info);
    }

    /// <summary>A trainer with the creature that the server would name.</summary>
    internal static JxLocalNpc? TrialNpc(int id)
    {
        var npc = Scenes.GetNpcInfo(id);
        npc?.m_petList.Clear();
        npc?.m_petList.Add(TrialEnemyId);
        return npc;
    }
}
