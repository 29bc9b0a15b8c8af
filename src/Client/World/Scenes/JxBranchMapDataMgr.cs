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

    /// <summary>Says when a species comes whose home is a side scene where others live today; null if it can be found.</summary>
    public string? WhyAbsent(JxLocalCharacterInfo species)
    {
        var scenes = JxSceneDataMgr.SharedInstance;
        if (
            scenes.GetCheckPointInfoByGrassId(species.m_belongGrassId) is not { } area
            || GetBranchMapInfo(area.m_id) is not { } map
            || Holds(map.groupingPets)
        )
            return null;
        var key = Holds(map.nextGroupingPets) ? "BRANCH_MAP_TOMORROW" : "BRANCH_MAP_LATER";
        return Localization.Format(key, species.m_name, area.m_areaName);

        bool Holds(List<AppearPet> group) =>
            group.Exists(pet => WildCreature.Of(pet.petId)?.Species.IsOf(species.m_cid) == true);
    }

    public void SetData(List<FeederLineMap> branchMapList)
    {
        (mBranchMapList, LastTealTime) = (branchMapList, Clock.RealTime);
        Messenger.Broadcast(JxMacro.E_UPDATE_BRANCH_MAP);
    }

    public void ClearData() => (mBranchMapList, LastTealTime, _instance) = (null, 0, null);

    [ForgetsPlayer]
    private static void ForgetPlayer() => Instance.ClearData();
}
