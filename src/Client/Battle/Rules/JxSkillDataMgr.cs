/*
 * Gives callers one shared keeper of the move tables through SharedInstance, which creates it on
 * the first read and returns the same object afterwards.
 */
namespace Fernreach.Client.Battle.Rules;

/// <summary>The keeper of the move tables.</summary>
public partial class JxSkillDataMgr
{
    private static JxSkillDataMgr? m_self;

    public static JxSkillDataMgr SharedInstance => m_self ??= new();

    public void SetRealPvpNotSupportSkillList(List<int> list) => Pending.Feature();

    public void SetGuildWarNotSupportSkillList(List<int> list) => Pending.Feature();

    public void SetGuildWarNotSupportBuffList(List<int> list) => Pending.Feature();

    /// <summary>
    /// The result may be null, so a caller must check it before reading the move's data.
    /// </summary>
    public JxLocalActiveSkillInfo? GetActiveSkillInfo(int skillId) => Pending.Feature<JxLocalActiveSkillInfo?>(null);

    public JxLocalSkillUpgradeCondInfo? GetSkillUpgradeCondInfo(int skillLv) =>
        Pending.Feature<JxLocalSkillUpgradeCondInfo?>(null);

    public List<JxCharacterEmojiInfo>? GetEmojiInfoList() => Pending.Feature<List<JxCharacterEmojiInfo>?>(null);

    public void LoadLocalData() => Pending.Feature();
}
