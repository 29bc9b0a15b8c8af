/*
 * Keeps two separate lists of opponents, one for the field and one for guild war, and pairs each
 * change of a list with creating or destroying the object. Adding runs as a routine through
 * CreateOneByOne, so a list may still be filling after the caller returns, while removing changes
 * the list at once. InitGulidWarEnemy rebuilds the guild-war list from the stored war data for the
 * current area.
 */
namespace Fernreach.Client.World.Maps;

// Creatures that stand in the world as opponents: those of the field, and the defenders of a guild-war point.
public sealed partial class JxSceneMgr
{
    private readonly List<JxEnemyController> m_enemyControllerList = [];
    private readonly List<JxEnemyController> m_enemyControllerGulidList = [];

    public void UpdateEnemyList(List<Enemy>? enemies, bool isAdd, bool isRemoveAll)
    {
        // isRemoveAll counts only when adding: it clears the field first, which turns the update
        // into a replacement.
        if (!isAdd)
        {
            RemoveEnemy(enemies);
            return;
        }
        if (isRemoveAll)
            DestroyAll(m_enemyControllerList);
        AddEnemy(enemies);
    }

    public void AddEnemy(List<Enemy>? enemies) => StartRoutine(AddEnemyOneByOne(enemies));

    public void AddGulidWarWaEnemy(List<Enemy>? enemies) => StartRoutine(AddGulidWarEnemyOneByOne(enemies));

    public void RemoveEnemy(List<Enemy>? enemies)
    {
        // Ids that are not shown are skipped. The query is lazy, so an id that occurs twice is
        // looked up the second time after the first removal.
        foreach (var shown in (enemies ?? []).Select(enemy => ExistEnemyList(enemy.id)).OfType<JxEnemyController>())
        {
            m_enemyControllerList.Remove(shown);
            shown.Object.Destroy();
        }
    }

    public JxEnemyController? ExistEnemyList(int enemyId) =>
        m_enemyControllerList.Find(enemy => enemy.GetEnemyId() == enemyId);

    [Unused]
    public JxEnemyController? GetEnemyControllerRemainTime(int serverId) => ExistEnemyList(serverId);

    /// <param name="enemyId">The server's id, or that of the table row.</param>
    public JxEnemyController? GetEnemyById(int enemyId) => FindEnemy(m_enemyControllerList, enemyId);

    public JxEnemyController? GetGulidEnemyById(int enemyId) => FindEnemy(m_enemyControllerGulidList, enemyId);

    public void RemoveGulidWarEnemy() => DestroyAll(m_enemyControllerGulidList);

    public void InitGulidWarEnemy()
    {
        RemoveGulidWarEnemy();
        var war = JxUIDataMgr.Instance.m_gulidWarPetData;
        // Null when the war is not open or has no point here; then the broadcast carries false and
        // no creature is added.
        var point = war.isOpen == 1 ? war.info.Find(point => point.checkPointId == areaId) : null;
        Messenger.Broadcast(JxMacro.CST_HIDE_GULIDWAR_SHOW, point != null, areaId);
        AddGulidWarWaEnemy(point?.enemy.Take(1).ToList());
    }

    private static JxEnemyController? FindEnemy(List<JxEnemyController> shown, int id) =>
        shown.Find(enemy => enemy.GetEnemyId() == id || enemy.GetLocalEnemyId() == id);

    private static void DestroyAll(List<JxEnemyController> shown)
    {
        shown.ForEach(enemy => enemy.Object.Destroy());
        shown.Clear();
    }

    private void SetGulidWarOpen(int open)
    {
        // Only closing is handled; any other value changes nothing.
        if (open != 0)
            return;
        Messenger.Broadcast(JxMacro.CST_HIDE_GULIDWAR_SHOW, false, areaId);
        RemoveGulidWarEnemy();
    }

    private IEnumerator AddEnemyOneByOne(List<Enemy>? enemies) =>
        CreateOneByOne(enemies, JxCharacterControllerMgr.CreateEnemyEntity, m_enemyControllerList);

    private IEnumerator AddGulidWarEnemyOneByOne(List<Enemy>? enemies) =>
        CreateOneByOne(enemies, JxCharacterControllerMgr.CreateGulidWarEnemyEntity, m_enemyControllerGulidList);

    private IEnumerator CreateOneByOne(
        List<Enemy>? enemies,
        Func<Enemy, JxEnemyController?> create,
        List<JxEnemyController> shown
    )
    {
        foreach (var (index, enemy) in (enemies ?? []).Index())
        {
            if (ExistEnemyList(enemy.id) != null || enemy.state != 0 || create(enemy) is not { } controller)
                continue;
            shown.Add(controller);
            // One frame passes after the first creature and the rest follow together; if the first
            // entry was skipped, there is no pause.
            if (index == 0)
                yield return null;
        }
    }
}
