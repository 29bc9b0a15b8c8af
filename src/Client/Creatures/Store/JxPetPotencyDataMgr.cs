/*
 * Holds three tables of the potency talents and the pet exchange, and answers lookups in them.
 * SetLocalPetPotencyData must run first, because until then the lists are empty and the single-row
 * lookups give null. The lookups are linear scans that return the first matching row. A talent is
 * described by one row for its id and by further rows for its id and level together.
 */
namespace Fernreach.Client.Creatures.Store;

/// <summary>The tables of the potency talents, and what creatures can be exchanged for.</summary>
public class JxPetPotencyDataMgr : Singleton<JxPetPotencyDataMgr>
{
    public List<JxLocalPlayerSkillSysData> m_petPotencySkillInfoList = [];
    public List<JxLocalPlayerSkillData> m_petPotencySkillPropertyList = [];
    public List<JxlocalPetExchangeData> m_petExchangeList = [];

    /// <summary>The page on which a talent stands.</summary>
    public enum PotencySkillType
    {
        E_Basic = 1,
        E_Skill,
        E_God,
    }

    /// <summary>
    /// Takes over the lists of the given object without copying them, so a later change to those
    /// lists shows here too.
    /// </summary>
    public void SetLocalPetPotencyData(JxElfCenterInfo instance)
    {
        m_petPotencySkillInfoList = instance.m_localPlayerSkillSysDataList;
        m_petPotencySkillPropertyList = instance.m_localPlayerSkillDataList;
        m_petExchangeList = instance.m_localPetExchangeDataList;
    }

    /// <summary>The talents of one tab.</summary>
    public List<JxLocalPlayerSkillSysData> GetLocalPotencySkillDataList(int type) =>
        m_petPotencySkillInfoList.FindAll(row => row.m_skillLabel == type);

    public JxLocalPlayerSkillSysData? GetLocalSkillDataInfo(int skillId) =>
        m_petPotencySkillInfoList.Find(row => row.m_playerSkillId == skillId);

    public JxLocalPlayerSkillData? GetLocalSkillExpendInfo(int skillId, int currLevel) =>
        m_petPotencySkillPropertyList.Find(row => row.m_playerSkillId == skillId && row.m_playerSkillLv == currLevel);

    [Unused]
    public JxlocalPetExchangeData? GetPetExchangeInfo(int petId) =>
        m_petExchangeList.Find(row => row.m_exchangePetId == petId);

    /// <summary>
    /// The row decides by itself; it is only handed a way to ask for the player's grade in another
    /// talent, which is null for a talent missing from pbList.
    /// </summary>
    public bool IsLockSkillItem(JxLocalPlayerSkillSysData localInfo, List<Talent> pbList) =>
        localInfo.IsLocked(skillId => pbList.Find(talent => talent.skillId == skillId)?.grade);
}
