/*
 * Gathers the lookups that the dungeon's windows share: its area, foes, texts, chest contents and
 * enemy level. Everything is worked out from the scene data and DungeonRules at each call, and
 * nothing is kept here.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>What the windows of the dungeon and its parties look up alike.</summary>
public static class DungeonViews
{
    /// <summary>
    /// Callers use the result without a null check, so the scene data must hold an area with this
    /// id.
    /// </summary>
    public static JxLocalRBAreaInfo Area => Scenes.GetAreaInfo(DungeonRules.AreaId)!;

    /// <summary>
    /// An area without an unlock condition counts as open from level 0.
    /// </summary>
    public static int OpeningLevel => Scenes.GetUnLockCondition(Area.m_unlockCondition)?.m_lvCondition ?? 0;

    /// <summary>
    /// Each read filters the whole list again and returns a new one.
    /// </summary>
    public static List<JxLocalNpc> Foes =>
        Scenes.m_NpcList.FindAll(npc => npc.m_areaId == DungeonRules.AreaId && npc.IsDungeonFoe());

    private static JxSceneDataMgr Scenes => JxSceneDataMgr.SharedInstance;

    public static string DifficultyName(int difficulty) => Localization.Get($"DUP_PATTERN_STR_{difficulty}");

    public static string TargetOf(TeamInfo party) =>
        Localization.Format("TEAM_TARGET", Area.m_areaName, DifficultyName(party.diff));

    public static List<ItemMsg> ChestOf(int npcId, int difficulty) =>
        [.. PvpViews.GoodsOf(DungeonRules.ChestDrop(npcId, difficulty))];

    /// <summary>The level of the bosses' strongest creature.</summary>
    public static int LevelAt(int difficulty) =>
        Foes.Where(npc => npc.IsBoss())
            .SelectMany(npc => Scenes.GetNpcPetList(npc.AtDifficulty(difficulty).FirstTeam) ?? [])
            .Max(enemyId => JxCharacterDataMgr.SharedInstance.GetLocalEnemyInfo(enemyId)!.m_lv);
}
