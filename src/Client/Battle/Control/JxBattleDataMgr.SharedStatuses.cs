/*
 * Keeps one status list for the player's camp and one for the enemy's; ReleaseAllEntities puts new
 * lists in their place, so a list fetched before that is no longer the one in use.
 */
namespace Fernreach.Client.Battle.Control;

// Statuses that all creatures of a camp share. Nothing gives one yet.
public partial class JxBattleDataMgr
{
    public List<JxLocalBuffInfo> m_heroSharedBuffList = [];
    public List<JxLocalBuffInfo> m_enemySharedBuffList = [];

    [Unused]
    public List<JxLocalBuffInfo> GetHeroSharedBuffList() => m_heroSharedBuffList;

    [Unused]
    public List<JxLocalBuffInfo> GetEnemySharedBuffList() => m_enemySharedBuffList;

    [Unused]
    public List<JxLocalBuffInfo> GetSharedBuffList(CampType camp) =>
        camp == CampType.E_ENEMY ? m_enemySharedBuffList : m_heroSharedBuffList;

    public void ReleaseHeroSharedBuffList() => m_heroSharedBuffList = [];

    public void ReleaseEnemySharedBuffList() => m_enemySharedBuffList = [];
}
