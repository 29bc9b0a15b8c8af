namespace Fernreach.Client.Data.Holders;

/// <summary>The effort-value table, read on first use, and the requests that train a creature.</summary>
public sealed partial class JxEffortValueDataMgr : Singleton<JxEffortValueDataMgr>
{
    /// <summary>Counts as a training item although no tier names it.</summary>
    private const int UniversalTrainingItem = 100000026;

    /// <summary>The text after the last element's stands for any other.</summary>
    private const int AnyElementText = 18;

    private List<JxEffortValue> m_EffortValueInfoList = [];
    private List<JxEffortValueReset> m_EffortValueResetList = [];
    private List<int> m_CostItemIdList = [];

    public static void SendAddEffortValueMessage(long cardId, List<AddBaseStat> addList)
    {
        var request = new AddBaseStatCS { cardId = cardId };
        request.add.AddRange(addList);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_EFFORT_VALUE_ADD_1451, request);
    }

    public static void SendResetEffortValueMessage(long cardId) =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_EFFORT_VALUE_RESET_1453, new ResetBaseStatCS { cardId = cardId });

    [Unused]
    public static void SendBatchUsingItemMessage(List<OpenItem> itemList)
    {
        var request = new OpenItemBatchCS();
        request.openItems.AddRange(itemList);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_BATCH_USING_ITEM_7007, request);
    }

    /// <summary>The name of an element.</summary>
    public static string GetPropertyString(int property) =>
        Localization.Get($"ELEMENT_TYPE_EX_{(property is >= 0 and < AnyElementText ? property : AnyElementText)}");

    /// <summary>The name of a stat; null for any other number.</summary>
    public static string? GetEffortValueTypeString(int valueType) =>
        Enum.IsDefined((PBCardAblityType)valueType) ? Localization.Get($"PERSON_{valueType}") : null;

    public void LoadLocalData()
    {
        var table = JxFileUtils.ReadPbFile(TableFiles.Effort);
        m_EffortValueInfoList = table.m_EffortValueInfo;
        m_EffortValueGainList = table.m_EffortValueGainInfo;
        m_EffortValueResetList = table.m_EffortValueResetInfo;
        m_CostItemIdList =
        [
            .. m_EffortValueInfoList.Select(row => row.m_BaseStatCostItem).Distinct(),
            UniversalTrainingItem,
        ];
    }

    [Unused]
    public bool IsContainsCostItemId(int itemId) => m_CostItemIdList.Contains(itemId);

    [Unused]
    public List<JxEffortValue> GetEffortValueInfoByType(int type) =>
        m_EffortValueInfoList.FindAll(row => row.m_BaseStatType == type);

    /// <summary>A table without a reset row makes resets free.</summary>
    public JxEffortValueReset GetResetCondition() => m_EffortValueResetList.FirstOrDefault() ?? new();

    protected override void OnCreate() => LoadLocalData();
}
