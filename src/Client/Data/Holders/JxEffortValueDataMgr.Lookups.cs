namespace Fernreach.Client.Data.Holders;

// Rows by their id, tier or item, and the gains.
public sealed partial class JxEffortValueDataMgr
{
    private List<JxEffortValueGain> m_EffortValueGainList = [];

    [Unused]
    public static void SendUnlockEffortValueMessage(long cardId, int type) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_EFFORT_VALUE_UNLOCK_1452,
            new UnlockBaseStatCS { cardId = cardId, abilityType = type }
        );

    [Unused]
    public List<JxEffortValueGain> GetEffortValueGain() => m_EffortValueGainList;

    [Unused]
    public JxEffortValue? GetEffortValueInfoById(int id) => m_EffortValueInfoList.Find(row => row.m_BaseStatId == id);

    /// <summary>The row that follows in the file, whichever stat it belongs to.</summary>
    [Unused]
    public JxEffortValue? GetNextEffortValueInfo(int id) =>
        m_EffortValueInfoList.SkipWhile(row => row.m_BaseStatId != id).ElementAtOrDefault(1);

    /// <summary>The tier in which a number of effort points lies; null above the last.</summary>
    [Unused]
    public JxEffortValue? GetEffortValueIdByPhase(int valueType, int value) =>
        GetEffortValueInfoByType(valueType).Find(row => row.m_BaseStatMaxCount >= value);

    [Unused]
    public int GetEffortValueMaxPhase(int valueType) => GetEffortValueInfoByType(valueType).Count;

    [Unused]
    public int GetEffortValueTypeForCostItemId(int costItemId) =>
        m_EffortValueInfoList.Find(row => row.m_BaseStatCostItem == costItemId)?.m_BaseStatType ?? 0;
}
