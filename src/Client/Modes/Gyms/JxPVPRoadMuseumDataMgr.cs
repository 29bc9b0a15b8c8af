/*
 * Holds what the client knows of the halls: the local table, read on first use, and the player's
 * status and the rankings, which arrive as replies. NetworkProc stores each accepted reply, and
 * the getters only read, so a caller has to send the request itself and expect null or 0 until the
 * answer is there.
 */
namespace Fernreach.Client.Modes.Gyms;

/// <summary>The halls' table, status and rankings.</summary>
public class JxPVPRoadMuseumDataMgr : Singleton<JxPVPRoadMuseumDataMgr>
{
    private readonly Dictionary<int, GymRankingsSC> m_AllRankingDict = [];
    private readonly BusListeners _listeners = new();
    private JxLocalRoadMuseumInfo? m_RoadMuseumInfo;

    public GetGymInfo? m_GymInfo { get; private set; }

    private JxLocalRoadMuseumInfo Table => LoadLocalData();

    /// <summary>A player's name behind the first part of their realm's, if that is known.</summary>
    public static string GetPlayerShowName(int serverId, string? playerName) =>
        JxUIDataMgr.Instance.ShortRealmName(serverId) is { } realm ? $"{realm}-{playerName}" : playerName ?? "";

    /// <summary>The team that fights in a hall whose first element is this one.</summary>
    public static Formationtype GetFormationtype(int element) =>
        element switch
        {
            3 => Formationtype.FORMATION_PVP_POISON,
            5 => Formationtype.FORMATION_PVP_ROCK,
            6 => Formationtype.FORMATION_PVP_INSECT,
            10 => Formationtype.FORMATION_PVP_WATER,
            11 => Formationtype.FORMATION_PVP_GRASS,
            _ => Formationtype.FORMATION_PVP_FIRE,
        };

    /// <summary>
    /// Read once and kept; later calls return the same object.
    /// </summary>
    public JxLocalRoadMuseumInfo LoadLocalData() =>
        m_RoadMuseumInfo ??= JxFileUtils.ReadPbFileOrEmpty(TableFiles.Museums);

    /// <summary>
    /// This is the table's own list and not a copy, so a caller must not change it.
    /// </summary>
    public List<JxLocalRoadMuseum> GetAllRoadMuseum() => Table.m_RoadMuseum;

    public JxLocalRoadMuseum? GetRoadMuseumInfoById(int roadMuseumId) =>
        Table.m_RoadMuseum.Find(row => row.m_RoadMuseumId == roadMuseumId);

    public List<JxLocalRoadMuseumReward> GetRoadMuseumReward(int roadMuseumId) =>
        Table.m_RoadMuseumReward.FindAll(row => row.m_RoadMuseumId == roadMuseumId);

    /// <summary>
    /// The rows keep the table's order, which matters: the window picks a keeper by its index in
    /// this list.
    /// </summary>
    public List<JxLocalRoadMuseumSpecial> GetRoadMuseumSpecialNpc(int roadMuseumId) =>
        Table.m_RoadMuseumSpecial.FindAll(row => row.m_RoadMuseumId == roadMuseumId);

    /// <summary>
    /// The name is taken from the hall's first reward row, not from the hall's own row, so a hall
    /// without rewards gives an empty text.
    /// </summary>
    public string GetRoadMuseumName(int roadMuseumId) =>
        GetRoadMuseumReward(roadMuseumId).FirstOrDefault()?.m_Name ?? "";

    /// <summary>
    /// A new ranking replaces the hall's earlier one as a whole; those of other halls stay.
    /// </summary>
    public void UpdateRankingInfo(GymRankingsSC ranking) => m_AllRankingDict[ranking.gymId] = ranking;

    /// <summary>Null until that hall's ranking has arrived.</summary>
    public List<RankingsItem>? GetRankingInfo(int gymId) => m_AllRankingDict.GetValueOrDefault(gymId)?.itmes;

    /// <summary>
    /// 0 stands both for a real score of 0 and for a status that has not arrived.
    /// </summary>
    public int GetRoadMuseumScore() => m_GymInfo?.score ?? 0;

    /// <summary>
    /// Replies are heard from here until OnRemove clears the listeners.
    /// </summary>
    protected override void OnCreate() => _listeners.AddReplies(NetworkProc);

    protected override void OnRemove() => _listeners.Clear();

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_ROAD_MUSEUM_INFO_1721 when msg.Accept(out GetGymInfo status):
                m_GymInfo = status;
                break;
            case ProtocolId.E_GET_ROAD_MUSEUM_RANKING_INFO_1723 when msg.Accept(out GymRankingsSC ranking):
                UpdateRankingInfo(ranking);
                break;
        }
    }

    /// <summary>
    /// Status and rankings belong to one player, so the instance that holds them is released.
    /// </summary>
    [ForgetsPlayer]
    private static void ForgetPlayer() => GetInstance().Release();
}
