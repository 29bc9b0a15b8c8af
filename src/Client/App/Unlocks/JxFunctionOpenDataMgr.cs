namespace Fernreach.Client.App.Unlocks;

/// <summary>The account level at which each function opens, and which features the login server has switched off.</summary>
public sealed partial class JxFunctionOpenDataMgr
{
    /// <summary>The switched-off features; null until the login server has answered. Each answer replaces it.</summary>
    public static List<int>? m_unopenBtnList;

    private static JxFunctionOpenDataMgr? m_self;

    private readonly List<JxFunctionSystemActive> m_functionSystemList = [];

    public static JxFunctionOpenDataMgr GetInstance() => m_self ??= new();

    public static bool IsFuncOpen(FuncType type) => m_unopenBtnList?.Contains((int)type) != true;

    /// <summary>Copies the rows, because the mode hub sorts the table's own list. Needs the personality table.</summary>
    public void LoadFunctionOpenData()
    {
        var rows = m_functionSystemList;
        rows.Clear();
        rows.AddRange(
            JxPersonalityDataMgr.SharedInstance.Data.m_localSystemActiveInfoList.Select(
                row => new JxFunctionSystemActive(row)
            )
        );

        // This very exchange sort decides which of the functions of one level is announced.
        for (var i = 0; i < rows.Count; i++)
        for (var j = 0; j < rows.Count; j++)
        {
            if (rows[i].m_activeAccountLv < rows[j].m_activeAccountLv)
                (rows[i], rows[j]) = (rows[j], rows[i]);
        }
    }

    /// <summary>-1 for a function without a row, which is therefore open at any level.</summary>
    public int GetOpenFunctionLv(int functionType) => RowOf(functionType)?.m_activeAccountLv ?? -1;

    public string? GetOpenBuildingName(int functionType) => RowOf(functionType)?.m_systemName;

    public int GetSystemType(int systemId) =>
        m_functionSystemList.Find(row => row.m_systemId == systemId)?.m_systemType ?? 0;

    public bool IsHaveFunctionState(int lv) => GetFunctionOpenType(lv) != null;

    /// <summary>The first function that opens at exactly this level.</summary>
    public JxFunctionSystemActive? GetFunctionOpenType(int lv) =>
        m_functionSystemList.Find(row => row.m_activeAccountLv == lv);

    [Unused]
    public List<int> GetFunctionOpenTypeList(int lv) =>
        [.. m_functionSystemList.Where(row => row.m_activeAccountLv == lv).Select(row => row.m_systemType)];

    /// <summary>The next function that a player of this level can look forward to.</summary>
    public JxFunctionSystemActive? GetNextLvFunctionOpenTypeList(int lv) =>
        m_functionSystemList.Find(row =>
            row.m_activeAccountLv > lv && row.m_activeAccountLv <= JxUserDataMgr.CST_MAX_USER_ACCOUNT_LV
        );

    private JxFunctionSystemActive? RowOf(int functionType) =>
        m_functionSystemList.Find(row => row.m_systemType == functionType);
}
