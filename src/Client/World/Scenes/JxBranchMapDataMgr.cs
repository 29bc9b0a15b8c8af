namespace Fernreach.Client.World.Scenes;

/// <summary>A creature of a branch map's group.</summary>
public readonly record struct BranchMapPetInfo(int Lv, JxLocalCharacterInfo LocalInfo)
{
    public bool IsFlash => LocalInfo.m_isFlash == 1;
    public int Rare => LocalInfo.m_rare;
}

/// <summary>The side scenes that the server opens for a limited time.</summary>
public sealed class JxBranchMapDataMgr : JxSingleton<JxBranchMapDataMgr>
{
    private List<FeederLineMap>? mBranchMapList;

    /// <summary>The real time at which the list arrived, from which its remaining times count.</summary>
    public float LastTealTime { get; private set; }

    public static List<JxLocalAppearPet> GetAppearList(List<AppearPet> appearList) =>
        appearList.ConvertAll(pet => new JxLocalAppearPet { m_id = pet.petId, m_grassId = { pet.grassId } });

    public List<JxLocalAppearPet> GetAppearList(int sceneId) =>
        GetAppearList(GetBranchMapInfo(sceneId)?.groupingPets ?? []);

    public FeederLineMap? GetBranchMapInfo(int sceneId) => mBranchMapList?.Find(branch => branch.map == sceneId);

    public void SetData(List<FeederLineMap> branchMapList)
    {
        (mBranchMapList, LastTealTime) = (branchMapList, Clock.RealTime);
        Messenger.Broadcast(JxMacro.E_UPDATE_BRANCH_MAP);
    }

    public void ClearData() => (mBranchMapList, LastTealTime, _instance) = (null, 0, null);

    [ForgetsPlayer]
    private static void ForgetPlayer() => Instance.ClearData();
}
