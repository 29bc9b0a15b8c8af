/*
 * Loads six tables of game data from their files and answers lookups in four of them. F_Init
 * passes each table name to LoadInfo, which fills a new root, and stores that root in its
 * property. The lookups search the lists of these roots on each call and keep no index or cache,
 * so they follow a new F_Init at once. The rune and mode tables have no lookup here and are read
 * through their properties.
 */
namespace Fernreach.Client.Data.Holders;

/// <summary>Holds six small tables. One that cannot be read is logged and stays empty, and the game goes on.</summary>
public sealed class JxLocalDataMgr
{
    /// <summary>
    /// LoadInfo passes these names to TableFiles.Named, so a changed value makes it look for
    /// another table. Constant and value need not resemble each other: PD_AnimalTrailBuffInfo
    /// stands for rbInstitute.
    /// </summary>
    public const string PD_DailyBossAllInfo = "dailyBoss";
    public const string PD_HandBookAllInfo = "handBookCollect";
    public const string PD_RuneSys = "RuneSys";
    public const string PD_AnimalTrailBuffInfo = "rbInstitute";
    public const string PD_LocalDataInfo = "localDataMode";
    public const string PD_PetShopDataInfo = "petShop";

    public static JxLocalDataMgr Instance { get; } = new();

    public JxLocalDailyBossAllInfo v_LocalDailyBossAllInfo { get; set; } = new();
    public JxLocalAllHandBookInfo v_LocalAllHandBookInfo { get; set; } = new();
    public JxLocalRuneSys v_LocalRuneSys { get; set; } = new();
    public JxAnimalTrailBuffInfo v_AnimalTrailBuffInfo { get; set; } = new();
    public JxLocalDataMode v_LocalDataMode { get; set; } = new();
    public JxLocalPetShopAllInfo v_LocalPetShopAllInfo { get; set; } = new();

    /// <summary>
    /// Only the first row counts, and without one a new default row is made at each use. A refresh
    /// price sits at num - 1: with costs 10 and 20, num 2 gives 20, while 0 and 3 both give 0.
    /// </summary>
    private JxLocalPetShopUpdate PetShop => v_LocalPetShopAllInfo.m_LocalPetShopInfoList.FirstOrDefault() ?? new();

    public void F_Init()
    {
        v_LocalDailyBossAllInfo = LoadInfo<JxLocalDailyBossAllInfo>(PD_DailyBossAllInfo);
        v_LocalAllHandBookInfo = LoadInfo<JxLocalAllHandBookInfo>(PD_HandBookAllInfo);
        v_LocalRuneSys = LoadInfo<JxLocalRuneSys>(PD_RuneSys);
        v_AnimalTrailBuffInfo = LoadInfo<JxAnimalTrailBuffInfo>(PD_AnimalTrailBuffInfo);
        v_LocalDataMode = LoadInfo<JxLocalDataMode>(PD_LocalDataInfo);
        v_LocalPetShopAllInfo = LoadInfo<JxLocalPetShopAllInfo>(PD_PetShopDataInfo);
    }

    /// <summary>A new root, filled as far as the file could be read.</summary>
    public static T LoadInfo<T>(string pbFileName)
        where T : class, new()
    {
        // Made before the try block, so that a failed read still has a root to return.
        var root = new T();
        try
        {
            JxFileUtils.ReadPbFile(TableFiles.Named(pbFileName), root);
        }
        catch (Exception error) when (JxFileUtils.IsReadFailure(error))
        {
            // An exception that IsReadFailure does not recognise is not caught: it ends F_Init,
            // and the tables not yet loaded keep their former roots.
            Log.Warning($"The table {pbFileName} cannot be read: {error.Message}");
        }
        return root;
    }

    public JxLocalDailyBoss? F_GetDailyBossInfo(int bossId)
    {
        var boss = v_LocalDailyBossAllInfo.m_LocalDailyBoss.Find(row => row.m_bossId == bossId);
        // The miss is logged, but the caller still gets null and has to test for it.
        if (boss == null)
            Log.Error($"There is no daily boss {bossId}.");
        return boss;
    }

    public JxAnimalTrailBuffData? F_GetAnimalTrailBuffInfo(int buffID)
    {
        var buff = v_AnimalTrailBuffInfo.m_buffList.Find(row => row.m_buffId == buffID);
        if (buff == null)
            Log.Error($"There is no blessing {buffID}.");
        return buff;
    }

    /// <summary>
    /// A miss gives null without a log entry, here and in the other handbook lookups.
    /// </summary>
    public JxLocalHandBookInfo? GetAllHandBookInfo(int illustrationId) =>
        v_LocalAllHandBookInfo.m_localHandBookInfoList.Find(row => row.m_illustrationId == illustrationId);

    /// <summary>
    /// Builds a new list on each call, empty for an unknown handbook, so a caller may change it
    /// without touching the table.
    /// </summary>
    public List<int> GetHandBookPetListId(int handBookId) =>
        [
            .. v_LocalAllHandBookInfo
                .m_localHandBookPetList.Where(row => row.m_handbookID == handBookId)
                .Select(row => row.m_petID),
        ];

    public JxLocalHandBookBase? GetHandBookUpgrade(int handBookId, int level) =>
        v_LocalAllHandBookInfo.m_localHandBookBaseList.Find(row =>
            row.m_handbookID == handBookId && row.m_handbookLv == level
        );

    public JxLocalHandBookMaterial? GetHandBookUpLevelItem(int illustrationUpItemId) =>
        v_LocalAllHandBookInfo.m_localHandBookMaterialList.Find(row => row.m_needItemID == illustrationUpItemId);

    public JxLocalHandBookAttr? GetHandBookAttr(int illustrationAttribute) =>
        v_LocalAllHandBookInfo.m_localHandBookAttrList.Find(row => row.m_attrId == illustrationAttribute);

    /// <summary>The price of the n-th refresh, counted from 1; 0 beyond the list.</summary>
    [Unused]
    public int GetPetRefreshShopCost(int num) => PetShop.m_refreshCost.ElementAtOrDefault(num - 1);

    [Unused]
    public string GetPetShopDec() => PetShop.m_refreshCdTime;

    [Unused]
    public int GetPetShopUpdateCount() => PetShop.m_refreshCost.Count;
}
