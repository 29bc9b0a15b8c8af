/*
 * Finds handbook prizes in the scene table by exact progress, giving 0 where no row matches, while
 * the hunters are a list that LoadLocalSceneData sets again on each load.
 */
namespace Fernreach.Client.World.Scenes;

// Prizes for a full handbook, and the hunters.
public partial class JxSceneDataMgr
{
    public const int CST_SECRET_BASE_SCENE_ID = 110600098;
    public const int CST_SPRING_SCENE_ID = 110600002;

    [Unused]
    public List<JxLocalBookRewardInfo> m_dexrewardList => _table.m_dexRewardList;
    public List<JxLocalPetHunterInfo> PetHunterList { get; set; } = [];

    /// <param name="progress">The number of species caught.</param>
    [Unused]
    public int GetBookReward(int progress) =>
        m_dexrewardList.Find(row => row.m_petBookProgress == progress)?.m_petBookReward ?? 0;

    /// <summary>
    /// Relies on the table's last row being the fullest handbook.
    /// </summary>
    [Unused]
    public int GetMaxBookCount() => m_dexrewardList.LastOrDefault()?.m_petBookProgress ?? 0;

    [Unused]
    public int GetMaxBookReward() => m_dexrewardList.LastOrDefault()?.m_petBookReward ?? 0;
}
