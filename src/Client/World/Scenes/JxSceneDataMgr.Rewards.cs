namespace Fernreach.Client.World.Scenes;

// Lists that the handbook and the hunters of creatures do without: their progress and prizes come from the server.
public partial class JxSceneDataMgr
{
    public List<JxLocalBookRewardInfo> m_dexrewardList => _table.m_dexRewardList;

    public List<JxLocalPetHunterInfo> PetHunterList => _table.m_PetHuntersList;

    public int GetBookReward(int progress) =>
        m_dexrewardList.Find(row => row.m_petBookProgress == progress)?.m_petBookReward ?? 0;

    public int GetMaxBookCount() => m_dexrewardList.LastOrDefault()?.m_petBookProgress ?? 0;

    public int GetMaxBookReward() => m_dexrewardList.LastOrDefault()?.m_petBookReward ?? 0;
}
