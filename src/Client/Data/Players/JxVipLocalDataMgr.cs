namespace Fernreach.Client.Data.Players;

/// <summary>
/// What a VIP level allows and what repeated actions cost. It knows nothing of the player: callers pass the level and
/// the number of the repetition, counted from 1.
/// </summary>
public sealed partial class JxVipLocalDataMgr
{
    /// <summary>Only this many price rows can be free refreshes of the reward tasks.</summary>
    private const int FreeRefreshRows = 20;

    private static JxVipLocalDataMgr? m_self;

    public readonly List<JxVipExpLocalData> m_vipExpDataList = [];
    public List<JxLocalVipPrivilegeData> m_vipPrivilegeDataList = [];
    public List<JxLocalVipTimeToPriceData> m_vipTimeToPriceList = [];

    // No table sells ore.
    private readonly List<JxBuyOreLocalData> m_buyOreDataList = [];
    private List<JxLocalGoldToPriceData> m_goldToPriceList = [];

    public static JxVipLocalDataMgr GetInstance() => m_self ??= new();

    public void LoadLocalData()
    {
        var table = JxFileUtils.ReadPbFile(TableFiles.Vip);
        m_vipPrivilegeDataList = table.m_vipPrivilegeList;
        m_vipTimeToPriceList = table.m_vipTimeToPriceList;
        m_goldToPriceList = table.m_goldToPriceList;
        LoadLocalVipExpData(table);
    }

    public void LoadLocalVipExpData(JxlocalVipdataInfo table)
    {
        m_vipExpDataList.Clear();
        m_vipExpDataList.AddRange(table.m_vipExpInfoList.Select(row => new JxVipExpLocalData(row)));
    }

    [Unused]
    public void PrepUpdateLoadLocalData()
    {
        m_vipExpDataList.Clear();
        m_vipPrivilegeDataList.Clear();
        m_vipTimeToPriceList.Clear();
        m_buyOreDataList.Clear();
        m_goldToPriceList.Clear();
        LoadLocalData();
    }

    /// <summary>The number of levels, which is one more than the highest when they start at 0.</summary>
    [Unused]
    public int GetMaxVipLv() => m_vipExpDataList.Count;

    /// <summary>There is no higher level to offer to whoever has used up what theirs allows.</summary>
    public bool IsHighest(int vipLv) => m_vipExpDataList.TrueForAll(level => level.m_vipLv <= vipLv);

    public int VipPrivilegeId(int vipLv) =>
        m_vipExpDataList.Find(row => row.m_vipLv == vipLv)?.m_vipPrivilegeId ?? VipLimits.None;

    public JxLocalVipPrivilegeData? GetVipPrivilegeInfo(int vipLv) => Privileges(VipPrivilegeId(vipLv));

    public int GetVipChamResetTime(int vipLv) => GetVipPrivilegeInfo(vipLv)?.m_championRoadTimes ?? 0;

    [Unused]
    public int GetRbRecoveryTimes(int vipLv) => GetVipPrivilegeInfo(vipLv)?.m_rbRecoveryTimes ?? 0;

    public int GetRbResetTimes(int vipLv) => GetVipPrivilegeInfo(vipLv)?.m_arenaResetTimes ?? 0;

    /// <summary>The level that brings the champion tower's quick sweep; 0 when none does.</summary>
    public int GetChamFastSkillVipNeed()
    {
        var id = m_vipPrivilegeDataList.Find(row => row.m_championSweepNum >= 1)?.m_privilegeId;
        return m_vipExpDataList.Find(row => row.m_vipPrivilegeId == id)?.m_vipLv ?? 0;
    }

    /// <summary>How many times an action may be done.</summary>
    public int RefreshNum(int privilegeId, VipTypePermission code) =>
        Privileges(privilegeId)?.TimesAllowed(code) ?? VipLimits.None;

    public int VipExpendPrice(int times, VipTypePermission code) => Prices(times)?.PriceOf(code) ?? VipLimits.None;

    /// <inheritdoc cref="JxLocalVipTimeToPriceData.CostIdOf"/>
    public int VipExpendId(int times, VipTypePermission code) => Prices(times)?.CostIdOf(code) ?? VipLimits.None;

    /// <summary>The free refreshes of the reward task list.</summary>
    public int GetFreeCount() => m_vipTimeToPriceList.Take(FreeRefreshRows).Count(row => row.m_rewardQuestPrice == 0);

    public int GetCostCryStalCount(int times) => GoldPurchase(times)?.m_costCount ?? 0;

    public int GetBuyGoldNum(int times) => GoldPurchase(times)?.m_goldGetCount ?? 0;

    private JxLocalVipPrivilegeData? Privileges(int id) => m_vipPrivilegeDataList.Find(row => row.m_privilegeId == id);

    private JxLocalVipTimeToPriceData? Prices(int times) =>
        m_vipTimeToPriceList.Find(row => row.m_actionTimes == times);

    private JxLocalGoldToPriceData? GoldPurchase(int times) =>
        m_goldToPriceList.Find(row => row.m_goldBuyTimes == times);
}

/// <summary>A VIP level, with its description ready to be shown.</summary>
public sealed class JxVipExpLocalData(JxLocalVipExpInfo row)
{
    public int m_vipLv = row.m_vipLv;
    public string m_vipDescription = row.m_vipDescription.Replace("\\n", "\n");
    public int m_vipExp = row.m_vipExp;
    public int m_totalCrystalGet = row.m_totalCrystalGet;
    public int m_vipPrivilegeId = row.m_vipPrivilegeId;
    public List<JxLocalVipExpInfo.PrivilegeItem> m_privItemList = row.m_priviItemList;
}

/// <summary>Crystals paid and ore received for the n-th ore purchase.</summary>
public sealed record JxBuyOreLocalData(int m_oreExtendCount, int m_oreIncreaseNum, int m_oreCost);
