/*
 * Holds two kinds of state: the server's standings, which each update replaces whole, and the
 * local tables, which the setters install. ClearData drops only the standings and the medals, so
 * the tables outlive a change of player. Lookups by level and the opening times read those tables
 * and need them installed first. The yaw helpers for battles of four are static and touch none of
 * this state.
 */
namespace Fernreach.Client.Modes.Pvp;

/// <summary>The standings, grades and opening times of the live ladders.</summary>
public sealed class JxRealPvpDataMgr
{
    /// <summary>
    /// A yaw from 41 to 49 counts as the seat at 45. Seats lie 90 apart, so with this tolerance no
    /// yaw can match two of them.
    /// </summary>
    private const int SeatTolerance = 4,
        QuarterTurn = 90,
        TurnToNeighbour = 44;

    /// <summary>
    /// No seat may be 0, because SeatAt takes 0 to mean that none was found.
    /// </summary>
    private static readonly int[] RoyalSeats = [45, 135, 225, 315];
    private static JxRealPvpDataMgr? m_self;

    public PVPBattleSC? m_infos;
    public FairBattleSC? mFairInfo;
    public StandardBattleSC? m_standardInfo;
    public Team2PInfo? m_teamPvpInfo;
    public Team2PJoinSC? m_teamPvpUIInfo;

    /// <summary>The player's medals as the last match began.</summary>
    public int m_medal;

    public List<JxLocalRealPvpDataInfo> m_localDataList = [];
    public List<JxLocalTeamPvpDataInfo> m_localTeamPvpDataList = [];
    public List<JxLocalRealPvpConfigInfo> m_localConfigList = [];
    public List<JxLocalRealPvpConfigInfo> m_localFairConfigList = [];
    public List<JxLocalRealPvpConfigInfo> m_localStandardConfigList = [];
    public List<JxLocalRoyalBattleSys> m_localRoyalConfigList = [];
    public List<JxLocalRoyalBattleSys> m_localRoyalSDConfigList = [];

    /// <summary>
    /// Made on first access and never replaced, so a reference to it stays valid after ClearData.
    /// </summary>
    public static JxRealPvpDataMgr SharedInstance => m_self ??= new();

    /// <summary>
    /// Keeps the caller's list itself, as the setters below do, so later changes to that list show
    /// up here.
    /// </summary>
    public void SetLocalDataInfos(List<JxLocalRealPvpDataInfo> list) => m_localDataList = list;

    public void SetLocalTeamPvpData(List<JxLocalTeamPvpDataInfo> list) => m_localTeamPvpDataList = list;

    public void SetLocalConfigInfo(List<JxLocalRealPvpConfigInfo> list) => m_localConfigList = list;

    public void SetLocalFairConfigInfo(List<JxLocalRealPvpConfigInfo> list) => m_localFairConfigList = list;

    public void SetLocalStandardConfigInfo(List<JxLocalRealPvpConfigInfo> list) => m_localStandardConfigList = list;

    public void SetLocalRoyalConfigInfo(List<JxLocalRoyalBattleSys> list) => m_localRoyalConfigList = list;

    public void SetLocalRoyalSDConfigInfo(List<JxLocalRoyalBattleSys> list) => m_localRoyalSDConfigList = list;

    /// <summary>Forgets the standings, which the next account must not be shown.</summary>
    public void ClearData() =>
        (m_infos, mFairInfo, m_standardInfo, m_teamPvpInfo, m_teamPvpUIInfo, m_medal) = (
            null,
            null,
            null,
            null,
            null,
            0
        );

    public void UpdateInfos(PVPBattleSC ladder) => m_infos = ladder;

    public void UpdateFairInfos(FairBattleSC ladder) => mFairInfo = ladder;

    public void UpdateStandardInfos(StandardBattleSC ladder) => m_standardInfo = ladder;

    public void SetTeamPvpInfo(Team2PInfo info) => m_teamPvpInfo = info;

    public PVPBattleSC? GetInfos() => m_infos;

    public FairBattleSC? GetFairInfos() => mFairInfo;

    public StandardBattleSC? GetStandardInfos() => m_standardInfo;

    public Team2PInfo? GetTeamPvpInfo() => m_teamPvpInfo;

    /// <summary>Null until the server has sent it.</summary>
    public ILadderStanding? StandingOn(PvpRewardType ladder) =>
        ladder switch
        {
            PvpRewardType.RealPvp => GetInfos(),
            PvpRewardType.FairPvp => GetFairInfos(),
            PvpRewardType.StandardPvp => GetStandardInfos(),
            _ => null,
        };

    public List<JxLocalRealPvpDataInfo> GetLocalPvpInfoList() => m_localDataList;

    public List<JxLocalTeamPvpDataInfo> GetLocalTeamPvpDataList() => m_localTeamPvpDataList;

    public string GetName(int level) => m_localDataList.Find(row => row.m_lv == level)?.m_name ?? "not found";

    /// <summary>
    /// The subtraction is done before the fallback: a grade that ends at 1200 with a score of 1150
    /// gives 50, and a level without a row gives 0. A score above the grade's maximum gives a
    /// negative number.
    /// </summary>
    public int GetNextLevelNeededScore(int currScore, int currLevel) =>
        m_localDataList.Find(row => row.m_lv == currLevel)?.m_maxScore - currScore ?? 0;

    /// <summary>
    /// Needs at least two rows, and reads no more than the first two.
    /// </summary>
    public string GetPvpConfigTimeDay() => $"{m_localConfigList[0].m_timeInDay},{m_localConfigList[1].m_timeInDay}";

    /// <summary>
    /// Gives one text per row, unlike the ranked times, and an empty list while the table is not
    /// installed.
    /// </summary>
    public List<string> GetFairPvpConfigTimeDay() => m_localFairConfigList.ConvertAll(row => row.m_timeInDay);

    public List<string> GetStandardPvpConfigTimeDay() => m_localStandardConfigList.ConvertAll(row => row.m_timeInDay);

    [Unused]
    public string GetRoyalConfigTimeDay() => TimesOf(m_localRoyalConfigList);

    public string GetRoyalSDConfigTimeDay() => TimesOf(m_localRoyalSDConfigList);

    /// <summary>
    /// The casts cut off the fraction, so 49.9 still counts as the seat at 45. From seat 45 towards
    /// 135 the difference is 90 and the yaw becomes 1; towards 315 it is 270 and the yaw becomes
    /// 89; towards 225 it is 180 and the yaw stays 45.
    /// </summary>
    public static float GetRoyalPvpRotateY(float srcRotationY, float destRoationY) =>
        GetRoyalPvpRotateY((int)srcRotationY, (int)destRoationY);

    /// <summary>Turns an attacker on one of the four seats towards a neighbour. It faces the fourth already.</summary>
    public static float GetRoyalPvpRotateY(int srcRotationY, int destRoationY) =>
        ((SeatAt(destRoationY) - SeatAt(srcRotationY) + 360) % 360) switch
        {
            QuarterTurn => srcRotationY - TurnToNeighbour,
            3 * QuarterTurn => srcRotationY + TurnToNeighbour,
            _ => srcRotationY,
        };

    /// <summary>The yaw of a move's effect between two of the four places of a battle of pairs.</summary>
    public static float GetTeamPvpEffRotate(int m_selfPos, int targetPos, float currEffRoationY) =>
        (m_selfPos, targetPos) switch
        {
            (1, 3) => -120,
            (2, 4) => -45,
            (3, 1) => 50,
            (4, 2) => 120,
            (1, 2) or (4, 3) => 180,
            (2, 1) or (3, 4) => 0,
            _ => currEffRoationY,
        };

    /// <summary>
    /// Find returns 0 when nothing matches, and that becomes null here. The null carries through
    /// the caller's arithmetic to its default case, so an attacker or target off the seats leaves
    /// the yaw unchanged. Angles are not wrapped: -45 does not match the seat at 315.
    /// </summary>
    private static int? SeatAt(int yaw) =>
        Array.Find(RoyalSeats, seat => Math.Abs(yaw - seat) <= SeatTolerance) is not 0 and var found ? found : null;

    /// <summary>
    /// Needs two rows as well, and joins the times with two spaces.
    /// </summary>
    private static string TimesOf(List<JxLocalRoyalBattleSys> rows) => $"{rows[0].m_timeInDay}  {rows[1].m_timeInDay}";

    [ForgetsPlayer]
    private static void ForgetPlayer() => SharedInstance.ClearData();
}
