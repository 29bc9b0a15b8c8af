/*
 * Holds the move tables and the common profile in one shared instance and answers lookups from
 * them. The instance is made at first use with empty tables, so until LoadLocalData has run,
 * lookups by id find nothing rather than fail. Lookups walk the lists from the start.
 * CreateSkillInfo joins both sources, the profile and the active move row, into a battle record.
 * The lists of barred moves and buffs do not come from the files but are handed in through
 * setters.
 */
namespace Fernreach.Client.Battle.Profiles;

/// <summary>The keeper of the move tables and the common battle profile. Lookups give the first match, or null.</summary>
public sealed partial class JxSkillDataMgr
{
    public const int CST_MAX_USABLE_SKILL_AMOUNT = 4;
    private const string CommonProfile = "RB_Monster_Common";
    /// <summary>
    /// Groups 1 and 2 give icon 1, groups 29 and 30 give icon 15; a group outside 1 to 30 gives an
    /// empty name.
    /// </summary>
    private const int LastCombinationGroup = 30;

    private static JxSkillDataMgr? m_self;

    private JxLocalSkillList m_table = new();
    private JxBattleWaveInfo.Property m_skillProperty = new();
    /// <summary>
    /// The three lists start empty, so nothing counts as barred until a setter has run.
    /// </summary>
    private List<int> m_realPvpNotSupportSkillList = [];
    private List<int> m_guildWarNotSupportSkillList = [];
    private List<int> m_guildWarNotSupportBuffList = [];

    public static JxSkillDataMgr SharedInstance => m_self ??= new();

    /// <summary>
    /// Gives 0 when the card does not have the move.
    /// </summary>
    [Unused]
    public static int GetSkillLv(int skillId, Card cardInfo) =>
        cardInfo.skills.Find(skill => skill.skillId == skillId)?.level ?? 0;

    /// <summary>Two groups share each icon.</summary>
    [Unused]
    public static string GetCombinationSkillIcon(int groupId) =>
        groupId is >= 1 and <= LastCombinationGroup ? $"{(groupId + 1) / 2}" : "";

    /// <summary>The tables come first, because loading the profile completes its rows from them.</summary>
    public void LoadLocalData()
    {
        m_table = JxFileUtils.ReadPbFile(TableFiles.Skills);
        m_skillProperty = JxBattleWaveInfo.Property.CreateFromFile(CommonProfile);
    }

    /// <summary>
    /// Keeps the list it is given, without copying, and replaces the former one; the two setters
    /// below do the same. A caller that changes its list later changes the answers here too.
    /// </summary>
    public void SetRealPvpNotSupportSkillList(List<int> list) => m_realPvpNotSupportSkillList = list;

    public void SetGuildWarNotSupportSkillList(List<int> list) => m_guildWarNotSupportSkillList = list;

    public void SetGuildWarNotSupportBuffList(List<int> list) => m_guildWarNotSupportBuffList = list;

    public bool IsSkillNotSupportInRealPvp(int skillId) => m_realPvpNotSupportSkillList.Contains(skillId);

    public bool IsSkillNotSupportInGuildWar(int skillId) => m_guildWarNotSupportSkillList.Contains(skillId);

    public bool IsBuffNotSupportInGuildWar(BuffType buffId) => m_guildWarNotSupportBuffList.Contains((int)buffId);

    /// <summary>
    /// This is the table's own list, not a copy. Sorting or editing it would change what the
    /// lookups find, so callers should only read it.
    /// </summary>
    public List<JxLocalActiveSkillInfo> GetAllActiveSkillInfo() => m_table.m_activeSkillList;

    public JxLocalActiveSkillInfo? GetActiveSkillInfo(int skillId) =>
        m_table.m_activeSkillList.Find(row => row.m_id == skillId);

    /// <summary>The move that an item of the learning machine teaches.</summary>
    public JxLocalActiveSkillInfo? GetActiveSkillInfoByMachine(int MachineId) =>
        m_table.m_activeSkillList.Find(row => row.m_studyMachine == MachineId);

    [Unused]
    public JxLocalPassiveSkillInfo? GetPassiveSkillInfo(int skillId) =>
        m_table.m_passiveSkillList.Find(row => row.m_id == skillId);

    public JxLocalBuffInfo? GetBuffInfo(int id) => m_table.m_buffInfoList.Find(row => row.m_id == id);

    [Unused]
    public List<JxLocalBuffContext> GetBuffContextList() => m_table.m_buffListIdContextList;

    /// <summary>
    /// An unknown id gives an empty list. Slots without a status are left out, so a position in the
    /// result need not match the slot's position in the table.
    /// </summary>
    [Unused]
    public List<JxLocalBuffInfo> GetBuffInfoList(int buffListId) =>
        [
            .. GetBuffContextList()
                .Find(row => row.m_contextId == buffListId)
                ?.m_buffList.Select(slot => slot.m_info)
                .OfType<JxLocalBuffInfo>()
                ?? [],
        ];

    public JxLocalSkillUpgradeValue? GetSkillUpgradeValue(int upgradeId) =>
        m_table.m_skillUpgradeValueList.Find(row => row.m_id == upgradeId);

    /// <summary>
    /// Rows are found by position, not by an id: level 1 reads row 0 and level 3 reads row 2. Level
    /// 0 and below also read the first row, so the error is logged only for a level past the end of
    /// the table, and null is returned.
    /// </summary>
    public JxLocalSkillUpgradeCondInfo? GetSkillUpgradeCondInfo(int skillLv)
    {
        var row = m_table.m_skillUpgradeCondList.ElementAtOrDefault(Math.Max(skillLv - 1, 0));
        if (row == null)
            JxStringUtils.LogError($"There is no move level {skillLv} to rise from.");
        return row;
    }

    public List<JxLocalZMoveInfo> GetZMoveList() => m_table.m_zMoveInfoList;

    /// <summary>
    /// One row for each grade of the move in the table; empty when it has none.
    /// </summary>
    public List<JxLocalZMoveInfo> GetZSkillListById(int skillId) =>
        GetZMoveList().FindAll(row => row.m_skillId == skillId);

    /// <summary>A grade of a signature move, which is the same for every creature.</summary>
    public JxLocalZMoveInfo? GetZSkillInfo(int skillId, int Lv, Card? card = null) =>
        GetZMoveList().Find(row => row.m_skillId == skillId && row.m_skillGrade == Lv);

    public JxBattleWaveInfo.Property GetSkillProperty() => m_skillProperty;

    public List<JxCharacterEmojiInfo> GetEmojiInfoList() => m_skillProperty.emojiList;

    /// <summary>
    /// Searches the common profile, not the move tables, so a move may be found in one and be
    /// missing from the other.
    /// </summary>
    public JxCharacterProfSkillInfo? GetProfSkillInfo(int skillId) =>
        m_skillProperty.m_skillInfoList.Find(row => row.m_id == skillId);

    /// <summary>A new record of a move for a battle; null when the common profile cannot show it.</summary>
    public JxSkillInfo? CreateSkillInfo(int skillId)
    {
        // The profile decides whether there is a record at all.
        if (GetProfSkillInfo(skillId) is not { } profile)
            return null;
        var skill = JxSkillInfo.Create(profile);
        // Without a table row the record is still returned, carrying only what the profile gave
        // it.
        if (GetActiveSkillInfo(skillId) is { } row)
            JxSkillInfo.SetDataInfo(skill, row);
        return skill;
    }

    public List<JxLocalCombineSkillInfo> GetCombineSkillInfoList() => m_table.m_combineSkillList;

    [Unused]
    public JxLocalCombineSkillInfo? GetCombineSkillInfoByGroupId(int groupId) =>
        GetCombineSkillInfoList().Find(row => row.m_groupId == groupId);

    /// <summary>The combined move in which a species takes either role.</summary>
    public JxLocalCombineSkillInfo? GetCombineSkillInfo(int cardId) =>
        JxCharacterDataMgr.SharedInstance.GetLocalCharacter(cardId)?.m_combinationSkillReference > 0
            ? GetCombineSkillInfoList()
                .Find(row =>
                    row.m_firstCharacterInfoList.Concat(row.m_secondCharacterInfoList)
                        .Any(partner => partner.m_id == cardId)
                )
            : null;

    /// <summary>
    /// Goes from species to combined move to active move row, and gives null as soon as one of them
    /// is missing. A species without a positive combination reference already stops at the first
    /// step.
    /// </summary>
    [Unused]
    public JxLocalActiveSkillInfo? GetCsActiveSkillInfo(int cardId) =>
        GetCombineSkillInfo(cardId) is { } combination ? GetActiveSkillInfo(combination.m_skillId) : null;

    [Unused]
    public JxLocalActiveSkillInfo? GetCsActiveSkillInfo(JxLocalCharacterInfo species) =>
        GetCsActiveSkillInfo(species.m_id);

    /// <summary>
    /// Levels count from 1 with one row each, so the number of rows is also the highest level.
    /// </summary>
    [Unused]
    public int GetMaxCombineSkillLevel() => m_table.m_combineSkillUpgradeList.Count;

    /// <summary>
    /// Level 1 reads row 0. Unlike GetSkillUpgradeCondInfo it does not pull low levels up to the
    /// first row: level 0 asks for row -1 and gets null, as does a level past the end.
    /// </summary>
    public JxLocalCombineSkillUpgradeInfo? GetCombineSkillUpgradeInfo(int level) =>
        m_table.m_combineSkillUpgradeList.ElementAtOrDefault(level - 1);

    /// <summary>
    /// Gives a share, 0.05 for five percent, which GetCombineSkillDesc multiplies by 100; a level
    /// without a row gives 0.
    /// </summary>
    public float GetCombineSkillBuffUpgradeValue(int level) =>
        CheckedUpgrade(level, nameof(GetCombineSkillBuffUpgradeValue))?.m_buffValueBonus ?? 0;

    /// <summary>
    /// Unlike the buff bonus this is a whole number, which the description shows unscaled.
    /// </summary>
    public int GetCombineSkillDmgUpgradeValue(int level) =>
        CheckedUpgrade(level, nameof(GetCombineSkillDmgUpgradeValue))?.m_damageBonus ?? 0;

    /// <summary>Every combined move starts with the same bonus.</summary>
    [Unused]
    public int GetCombineSkillDmgUpgradeValueById(int id) => GetCombineSkillDmgUpgradeValue(1);

    /// <summary>
    /// Logs a level of 0 or below under the caller's name and still looks it up, which gives null
    /// and so a bonus of 0. A level above the last row also ends in 0, but without a log entry.
    /// </summary>
    private JxLocalCombineSkillUpgradeInfo? CheckedUpgrade(int level, string caller)
    {
        if (level <= 0)
            JxStringUtils.LogError($"{caller}: there is no level {level}.");
        return GetCombineSkillUpgradeInfo(level);
    }
}
