namespace Fernreach.Harness.Soaking;

/// <summary>A team that the game lets the player fight, by rows of the enemy table.</summary>
/// <param name="Id">What the battle is launched with: an opponent or a ward.</param>
/// <param name="Difficulty">Set for the dungeon's foes alone, whose two teams are looked up by it.</param>
public sealed record FixedFoe(string Name, JxInstanceType Kind, int Id, int[] Enemies, int Difficulty = 0)
{
    /// <summary>Every fixed opponent, in the order of the difficulties. The tower and the contests follow the player's strength.</summary>
    public static IEnumerable<FixedFoe> All(GameTables tables) =>
        [.. Trainers(tables), .. Bosses(tables), .. Grounds(tables), .. Dungeon(tables)];

    private static IEnumerable<FixedFoe> Trainers(GameTables tables) =>
        from npc in tables.Scene.m_NpcList
        where npc.m_petList.Count > 0 && !npc.IsDungeonFoe()
        let king = tables.Personality.m_localFourKingInfoList.Find(row => row.m_levelList.Contains(npc.m_id))
        where king != null || tables.Area(npc.m_areaId) != null
        select new FixedFoe(
            king == null ? $"stage {npc.m_name}" : $"king {npc.m_name} {king.m_levelList.IndexOf(npc.m_id) + 1}",
            JxInstanceType.E_TYPE_NPC,
            npc.m_id,
            [.. npc.m_petList]
        );

    private static IEnumerable<FixedFoe> Bosses(GameTables tables) =>
        from difficulty in Enumerable.Range(1, ChallengeRules.Difficulties)
        from boss in tables.DailyBoss.m_LocalDailyBoss
        let teamId = tables.DailyBoss.TeamId(boss.m_bossId, difficulty)
        select new FixedFoe(
            $"boss {boss.m_bossName} {difficulty}",
            JxInstanceType.E_DAY_BOSS,
            tables.DailyBoss.m_LocalDailyBuff[boss.m_bossId % tables.DailyBoss.m_LocalDailyBuff.Count].m_buffId,
            [.. tables.Scene.m_NpcPetList.Find(team => team.m_petListId == teamId)!.m_pet]
        );

    private static IEnumerable<FixedFoe> Grounds(GameTables tables) =>
        from zone in tables.Scene.m_RewardInstanceList
        let isGold = zone.sysType == JxLocalRewardInstanceInfo.GoldZone
        select new FixedFoe(
            $"{(isGold ? "gold" : "practice")} {zone.diffLevel}",
            isGold ? JxInstanceType.E_GOLD : JxInstanceType.E_EXP,
            zone.enemyId,
            [zone.enemyId]
        );

    private static IEnumerable<FixedFoe> Dungeon(GameTables tables) =>
        from difficulty in Enumerable.Range(DungeonRules.Easy, DungeonRules.Hardest)
        from npc in tables.Scene.m_NpcList
        where npc.IsDungeonFoe()
        let teams = npc.AtDifficulty(difficulty)
        select new FixedFoe(
            $"dungeon {npc.m_name} {difficulty}",
            JxInstanceType.E_PVE_DOUBLE,
            npc.m_id,
            [
                .. tables
                    .Scene.m_NpcPetList.Where(team =>
                        team.m_petListId == teams.FirstTeam || team.m_petListId == teams.SecondTeam
                    )
                    .SelectMany(team => team.m_pet),
            ],
            difficulty
        );
}
