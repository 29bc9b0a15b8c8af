namespace Fernreach.Client.Items.Collections;

/// <summary>The store of the personality table: collections, function unlocks, ladders and typed constants.</summary>
public partial class JxPersonalityDataMgr
{
    private static JxPersonalityDataMgr? m_self;

    public static JxPersonalityDataMgr SharedInstance => m_self ??= new();

    public JxPersonalityInfo Data { get; private set; } = new();

    public void LoadLocalPersonalityData() => Data = JxFileUtils.ReadPbFile(TableFiles.Personality);

    public MyPvpData? m_PvpData;

    public void SaveBuyMapInfo(List<int> goodsIds) => Pending.Feature();

    public void AddMountRedPoint(List<int> mountIds) => Pending.Feature();

    public void AddRuleSkinRedPoint(List<int> skinIds) => Pending.Feature();

    public List<JxMountInfo> MountLocalInfos => Pending.Feature<List<JxMountInfo>>([]);

    public JxLocalTypeValueInfo? GetLocalTypeValueInfo(TypedConstant type) =>
        Data.m_localTypeValueList.Find(row => row.m_type == (int)type);

    public bool IsHasBuyThisMap(int goodsId) => Pending.Feature(false);

    public JxNpcBattleDebuffInfo? GetLocalNpcBattleDebuffInfo(int id) =>
        Data.m_npcBattleDebuffInfoList.Find(row => row.m_buffID == id);
}
