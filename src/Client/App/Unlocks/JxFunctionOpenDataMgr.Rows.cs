namespace Fernreach.Client.App.Unlocks;

// What else the rows say of a function: its battles, its story, and the order in which functions open.
[Unused]
public sealed partial class JxFunctionOpenDataMgr
{
    /// <summary>Sorts by the level at which each opens.</summary>
    public static List<JxFunctionSystemActive> SortSkill(List<JxFunctionSystemActive> list)
    {
        list.Sort((first, second) => first.m_activeAccountLv.CompareTo(second.m_activeAccountLv));
        return list;
    }

    public void PrepUpdateLoadData() => LoadFunctionOpenData();

    public int GetOpenFunctionBattleLvId(int functionType) => RowOf(functionType)?.m_activeBattleLvId ?? -1;

    public int GetOpenFunctionEnterLvId(int functionType) => RowOf(functionType)?.m_enterBattleLvId ?? -1;

    public int GetBeginStoryId(int functionType) => RowOf(functionType)?.m_beginSubTitle ?? 0;

    public int GetActiveAccountLv(int openOder) =>
        m_functionSystemList.Find(row => row.m_openOrder == openOder)?.m_activeAccountLv ?? 0;

    /// <summary>The order of the next function that opens above a level. The list keeps its own order, which announcements follow.</summary>
    public int GetminOpenOder(int lv) =>
        SortSkill([.. m_functionSystemList]).Find(row => row.m_activeAccountLv > lv)?.m_openOrder ?? 0;
}
