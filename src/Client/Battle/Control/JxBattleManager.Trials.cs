/*
 * Opens battles of several modes with fixed opponents. Most entries build their data with
 * TrialNpc, TrialEnemy or TrialTeam and pass it to JxInstanceItem.GoBattle, while others go
 * through OnNpcBattle or send a request.
 */
namespace Fernreach.Client.Battle.Control;

// Fixed battles for a developer to call.
public partial class JxBattleManager
{
    private const int TrialSpecies = 170100001;
    private const int TrialCardId = 171000001;
    private const int TrialEnemyId = 171000003;

    /// <summary>
    /// Goes through OnNpcBattle, so the team and ticket checks apply and the server must answer
    /// first. TESTCASE_NpcBattle skips all that.
    /// </summary>
    [Unused]
    public static void TESTCASE_NpcBattleWithTansition() => OnNpcBattle(Scenes.GetNpcInfo(110900028));

    [Unused]
    public static void TESTCASE_NpcBattle() => JxInstanceItem.GoBattle(TrialNpc(110300110), JxInstanceType.E_TYPE_NPC);

    [Unused]
    public static void TESTCASE_HuntingBattle() => JxInstanceItem.GoBattle(TrialEnemy(0), true, true, false);

    [Unused]
    public static void TESTCASE_MythicalAnimalBattle() =>
        JxInstanceItem.GoBattle(new DogzTrialStartBattleSC { floor = 1, enemy = { TrialEnemy(2.5f) } });

    [Unused]
    public static void TESTCASE_FieldBattle() => JxInstanceItem.TESTCASE_EnterBattle();

    [Unused]
    public static void TESTCASE_RealPvpBattle() =>
        JxInstanceItem.GoBattle(new PVPGetBattleSC { teams = { TrialTeam(0), TrialTeam(1) } }, false, false);

    [Unused]
    public static void TESTCASE_RealPvpBattle2() => HttpMgr.HttpCmdWaitingRequest((ProtocolId)1901);

    /// <summary>
    /// The player's own team meets a single level 1 creature of species 170100007, which is
    /// TrialSpecies + 6.
    /// </summary>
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
        // When no trainer is found, both list steps are skipped and null is returned.
        npc?.m_petList.Clear();
        npc?.m_petList.Add(TrialEnemyId);
        return npc;
    }

    private static Enemy TrialEnemy(float floor) =>
        new()
        {
            id = 1,
            enemyId = TrialEnemyId,
            gender = 2,
            petId = TrialSpecies,
            level = 1,
            star = 1,
            quality = 1,
            dogzTrialFloor = floor,
        };

    /// <summary>
    /// Seat 0 gets battle index 1 and species 170100001 to 170100003; seat 1 gets index 2 and
    /// 170100002 to 170100004. The teams thus share two species and two card ids.
    /// </summary>
    private static PVPTeam TrialTeam(int seat)
    {
        var player = new PVPPlayer { battleIndex = seat + 1 };
        player.defCards.AddRange(
            Enumerable
                .Range(seat, 3)
                .Select(i => new Card
                {
                    id = TrialCardId + i,
                    cardId = TrialSpecies + i,
                    level = 1,
                })
        );
        return new() { players = { player } };
    }
}
