/*
 * Holds the month-card table in one shared place, along with two lists that tell which perks are
 * open and which gifts are claimed. LoadData reads the table from a file, while the setters
 * replace a list whole and then broadcast, so listeners find the new list when they ask. Until
 * LoadData has run, the queries work on a blank table.
 */
namespace Fernreach.Client.Economy.Cards;

/// <summary>The month-card table, and the server's word on which perks are open and which gifts are claimed.</summary>
public class JxMonthCardDataMgr : JxSingleton<JxMonthCardDataMgr>
{
    private JxLocalMonthCardInfo mMonthCardInfo = new();
    private List<int> mFuncList = [];
    /// <summary>
    /// Its length alone is compared with the number of MonthCardGiftType values, so a repeated id
    /// would count twice.
    /// </summary>
    private List<int> mGiftIdList = [];

    public void LoadData() => mMonthCardInfo = JxFileUtils.ReadPbFile(TableFiles.MonthCard);

    /// <summary>
    /// The table stays and nothing is broadcast; both lists are empty until the setters fill them
    /// again.
    /// </summary>
    public void ClearData() => (mFuncList, mGiftIdList) = ([], []);

    public void SetFunctionOpenList(List<int> funList)
    {
        mFuncList = funList;
        Messenger.Broadcast(JxMacro.E_MONTH_CARD_FUNCTION_UPDATE);
    }

    public void SetGiftBtnShow(List<int> list)
    {
        mGiftIdList = list;
        Messenger.Broadcast(JxMacro.E_MONTH_CARD_GIFT_GET);
    }

    public bool MonthCardFunctionIsOpen(MonthCardPerk funcId) => mFuncList.Contains((int)funcId);

    /// <summary>The card that brings a perk; 0 when none does.</summary>
    public MonthCardType GetMonthCardType(MonthCardPerk funcId) =>
        (MonthCardType)(
            GetAllMonthCardInfo().Find(row => row.m_monthCardFunction == (int)funcId)?.m_monthCardTpye ?? 0
        );

    /// <summary>Whether every gift has been claimed.</summary>
    public bool MonthCardGiftIsGet() => mGiftIdList.Count == Enum.GetValues<MonthCardGiftType>().Length;

    public List<JxLocalMonthCardInfo.MonthCard> GetAllMonthCardInfo() => mMonthCardInfo.m_monthCardList;

    public List<JxLocalMonthCardInfo.MonthCardGift> GetAllWealInfo() => mMonthCardInfo.m_monthCardGiftList;

    public List<JxLocalMonthCardInfo.MonthCard> GetMonthCardListByType(MonthCardType type) =>
        GetAllMonthCardInfo().FindAll(row => row.m_monthCardTpye == (int)type);

    [ForgetsPlayer]
    private static void ForgetPlayer() => Instance.ClearData();
}
