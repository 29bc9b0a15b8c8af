/*
 * Holds the account rules read from the user data table and answers lookups in them. LoadLocalData
 * has to run first; until then the lists are empty and lookups fall back to -1, 0, null or a
 * default. It keeps part of the table here and passes the rest to JxRealPvpDataMgr and
 * JxSkillDataMgr. Rules per level go through RowOf, which finds a row by its position, while
 * titles, royal rows and formula constants are searched by a value in the row. JxPlayer uses the
 * experience list to level up and the fatigue minimum to allow encounters.
 */
namespace Fernreach.Client.Data.Players;

/// <summary>The account-wide rules: levels, action points, fatigue, titles, formula constants and starters.</summary>
public sealed class JxUserDataMgr
{
    /// <summary>
    /// The highest level that RowOf accepts. It does not limit JxPlayer.LevelUp, which stops at the
    /// number of rows in the experience list.
    /// </summary>
    public const int CST_MAX_USER_ACCOUNT_LV = 100;
    /// <summary>
    /// Used when the table has no billboard row, so that the notices still have a task to wait for.
    /// </summary>
    private const int DefaultNoticeTaskId = 200100008;

    private static JxUserDataMgr? m_self;

    private List<JxLocalUserLvExpInfo> m_userLvExpList = [];
    private List<JxLocalApInfo> m_apInfoList = [];
    private List<JxLocalTiredInfo> m_tiredInfoList = [];
    private JxFriendInfo? m_localFriendInfo;
    private List<JxlocalTitleInfo> m_TitleInfoList = [];
    private List<JxLocalRoyalDataInfo> m_LocalRoyalDataInfo = [];
    private List<JxLocalRoyalDataInfo> m_LocalRoyalSDDataInfo = [];
    private List<JxLocalBillboardCond> m_billboardCondList = [];
    private JxLocalCharacterMoveSpeedInfo? m_characterMoveSpeedInfo;
    private List<JxGameDataValue> m_gameDataValueList = [];
    private List<JxGameInitSelectPet> m_selectPetDataList = [];

    public JxLocalSpInfo? LocalSpInfo { get; set; }

    public List<JxGameInitSelectPet> SelectPetDataList => m_selectPetDataList;

    public static JxUserDataMgr SharedInstance => m_self ??= new();

    /// <summary>Also hands the ladders and the barred moves to the stores that answer for them.</summary>
    public void LoadLocalData()
    {
        // Read before anything is assigned, so an exception here leaves the earlier rules in
        // place.
        var table = JxFileUtils.ReadPbFile(TableFiles.UserData);
        m_userLvExpList = table.m_expInfoList;
        m_apInfoList = table.m_apInfoList;
        m_tiredInfoList = table.m_tiredInfoList;
        LocalSpInfo = table.m_localSpInfo;
        m_localFriendInfo = table.m_localfriendInfo;
        m_TitleInfoList = table.m_TitleInfoList;
        m_LocalRoyalDataInfo = table.m_royalDataList;
        m_LocalRoyalSDDataInfo = table.m_royalSDDataList;
        m_billboardCondList = table.m_billboardCondList;
        m_characterMoveSpeedInfo = table.m_characterMoveSpeedInfo;
        m_gameDataValueList = table.m_gameDataValueList;
        m_selectPetDataList = table.m_selectPetData;

        // These stores get their part only from this call, so a reload has to pass through here to
        // keep them in step with the lists above.
        var ladders = JxRealPvpDataMgr.SharedInstance;
        ladders.SetLocalDataInfos(table.m_realPvpDataList);
        ladders.SetLocalConfigInfo(table.m_realPvpConfigList);
        ladders.SetLocalRoyalConfigInfo(table.m_royalConfigList);
        ladders.SetLocalRoyalSDConfigInfo(table.m_royalSDConfigList);
        ladders.SetLocalTeamPvpData(table.m_teamPvpInfoList);
        ladders.SetLocalFairConfigInfo(table.m_fairPvpConfigList);
        ladders.SetLocalStandardConfigInfo(table.m_standardPvpConfigList);

        var moves = JxSkillDataMgr.SharedInstance;
        moves.SetRealPvpNotSupportSkillList(table.m_realPvpNotSupportSkills);
        moves.SetGuildWarNotSupportSkillList(table.m_guildWarNotSupportSkills);
        moves.SetGuildWarNotSupportBuffList(table.m_guildWarNotSupportBuffs);
    }

    /// <summary>
    /// Hands out the list itself, not a copy, so a change made by a caller changes the rules for
    /// everyone. Row 0 belongs to level 1.
    /// </summary>
    public List<JxLocalUserLvExpInfo> GetUserLvExpList() => m_userLvExpList;

    /// <summary>-1 for a level without a row, like the next three.</summary>
    public int GetLvNeedExp(int lv) => RowOf(m_userLvExpList, lv)?.m_exp ?? -1;

    public int GetCurrLvMaxAp(int lv) => RowOf(m_apInfoList, lv)?.m_currLvMaxAp ?? -1;

    [Unused]
    public int GetMaxMaxAp(int lv) => RowOf(m_apInfoList, lv)?.m_maxMaxAp ?? -1;

    public int GetAddingApPerLv(int lv) => RowOf(m_apInfoList, lv)?.m_apPerLvAdd ?? -1;

    /// <summary>Seconds per action point; a level without a row takes the first level's.</summary>
    public int GetApRecoverTime(int lv) =>
        (RowOf(m_apInfoList, lv) ?? m_apInfoList.FirstOrDefault())?.m_apRecoverTime ?? 0;

    /// <summary>
    /// Only the first fatigue row is used, here and for the encounter minimum; without a row both
    /// are 0.
    /// </summary>
    public int GetMaxTired() => m_tiredInfoList.FirstOrDefault()?.m_caughtPointCount ?? 0;

    /// <summary>The least fatigue with which a wild encounter may start.</summary>
    public int GetMinTiredTrigRB() => m_tiredInfoList.FirstOrDefault()?.EncounterTotal ?? 0;

    /// <summary>
    /// The minimum itself is enough: with 20 required, 20 passes and 19 does not. With no fatigue
    /// row the minimum is 0, so any amount from 0 up passes.
    /// </summary>
    public bool IsEnoughTiredTrigRB(int currT) => currT >= GetMinTiredTrigRB();

    public JxFriendInfo? GetLocalFriendInfo() => m_localFriendInfo;

    public JxlocalTitleInfo? GetTitleInfoById(int titleId) => m_TitleInfoList.Find(row => row.m_TitleId == titleId);

    /// <summary>
    /// Matches m_lv in the row instead of using the position, so the order of rows does not matter
    /// and an unknown level gives null without a log entry.
    /// </summary>
    [Unused]
    public JxLocalRoyalDataInfo? GetRoyalInfoById(int level) => m_LocalRoyalDataInfo.Find(row => row.m_lv == level);

    [Unused]
    public JxLocalRoyalDataInfo? GetRoyalSDInfoById(int level) => m_LocalRoyalSDDataInfo.Find(row => row.m_lv == level);

    public List<JxLocalRoyalDataInfo> GetAllRoyalInfo() => m_LocalRoyalDataInfo;

    public List<JxLocalRoyalDataInfo> GetAllRoyalSDInfo() => m_LocalRoyalSDDataInfo;

    /// <summary>Notices are shown in town once the main story is past this task.</summary>
    public int GetBillboardCondQestId() => m_billboardCondList.FirstOrDefault()?.m_questFinId ?? DefaultNoticeTaskId;

    public JxLocalCharacterMoveSpeedInfo? GetCharacterMoveSpeedInfo() => m_characterMoveSpeedInfo;

    public JxGameDataValue? GetGameDataValueInfo(int formulaId) =>
        m_gameDataValueList.Find(row => row.m_id == formulaId);

    /// <summary>
    /// The index counts from 0, unlike the levels; one outside the list gives null.
    /// </summary>
    public JxGameInitSelectPet? GetPetSelectInfo(int index) => SelectPetDataList.ElementAtOrDefault(index);

    /// <summary>
    /// Needs rows sorted by level from 1 without gaps, because the level is never compared with the
    /// row: level 1 reads index 0 and level 100 index 99.
    /// </summary>
    private static T? RowOf<T>(List<T> rows, int lv)
        where T : class
    {
        // A valid level beyond the end of a short list gives null without a log entry: with 60
        // rows, level 70 finds nothing.
        if (lv is >= 1 and <= CST_MAX_USER_ACCOUNT_LV)
            return rows.ElementAtOrDefault(lv - 1);
        // Only a level outside 1 to 100 is logged; the caller then turns the null into its own
        // fallback.
        Log.Error($"There is no player level {lv}.");
        return null;
    }
}
