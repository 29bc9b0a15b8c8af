namespace Fernreach.Client.Modes.Bosses;

/// <summary>What the windows of the bosses, the kings and the zones draw alike.</summary>
public static class BossViews
{
    public static JxLocalDailyBossAllInfo Table => JxLocalDataMgr.Instance.v_LocalDailyBossAllInfo;

    public static JxLocalNpcPet? LineupOf(int bossId, int difficulty) =>
        JxSceneDataMgr.SharedInstance.GetNpcPetInfo(Table.TeamId(bossId, difficulty));

    /// <summary>Replaces a grid's content by six creature slots with rows of the enemy table.</summary>
    public static void ShowEnemies(this Grid grid, IEnumerable<int> enemyIds) =>
        grid.ShowTeam([.. enemyIds.Select(CardOf)]);

    public static Card CardOf(int enemyId) =>
        JxCharacterDataMgr.CreateCardInfo(
            new JxLocalWaveInfo.EnemyInfo
            {
                m_id = enemyId,
                m_localEnemyInfo = JxCharacterDataMgr.SharedInstance.GetLocalEnemyInfo(enemyId),
                m_personalAbility = new(),
            }
        );
}
