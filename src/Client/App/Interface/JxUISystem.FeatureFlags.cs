/*
 * Holds state that features share through JxUISystem, mostly as public fields that any class may
 * set and read directly, such as the activity ids that StoreActivities leaves here. ResetFlags
 * returns a chosen part of them to their starting values.
 */
namespace Fernreach.Client.App.Interface;

// Flags and counters that features leave for each other.
public partial class JxUISystem
{
    public readonly Dictionary<int, SceneObject> TipObj = [];

    /// <summary>The buttons of the main screen beside which dots stand.</summary>
    public readonly SceneObject?[] m_PointTran = new SceneObject?[8];
    public readonly MailboxDate1 m_MailboxDate1 = new();
    public MailMsg m_BackAttackMsg = new();
    public bool m_bShowShopDate = true;
    public bool m_isTopMonthCards;
    public bool m_bEnterShopVip;
    public bool m_ChatShopingShow;

    public bool m_isGetRernXmlData = true;
    public bool m_isGetLightTwoerXmlData = true;
    public bool m_isClickLightTower = true;
    public bool m_isRedTip = true;
    public bool m_isRedActivity_1;
    public bool m_isRedActivity_2;
    public bool m_LightTempleGlod;
    public bool m_LightTempleDiamond;

    [Unused]
    public bool m_LightTempleEffects;

    [Unused]
    public bool m_BackAttack;
    public bool m_FirstBackAttack = true;
    public bool m_MailBoxRed;
    public bool m_bIsPreserve;

    [Unused]
    public bool m_prepare;
    public bool m_bBuildingDamadeEff;
    public bool m_ArenaRed;
    public bool m_PotentialRed;
    public bool m_EquipMentRed;

    [Unused]
    public int m_ActivityingStyle;
    /// <summary>
    /// Holds an activity's id, not a number of days: that of the last LoginDays activity in the
    /// list. A list without one leaves the old id standing.
    /// </summary>
    public int m_ActivyDays;
    public int m_ActivityAllDayGetId;
    public int m_SelectSeverId;
    public int m_MouthDayNum;
    public int m_VipMouthDayNum;

    [Unused]
    public int upGulidWarTimes;

    /// <summary>
    /// Fields not named here keep their values, among them TipObj, m_PointTran and m_isRedTip, so a
    /// new flag that must be reset has to be added.
    /// </summary>
    private void ResetFlags()
    {
        m_LightTempleGlod = m_LightTempleDiamond = m_bIsPreserve = m_bBuildingDamadeEff = false;
        m_ArenaRed = m_ChatShopingShow = m_PotentialRed = m_EquipMentRed = false;
        m_isRedActivity_1 = m_isRedActivity_2 = m_MailBoxRed = false;
        m_ActivyDays = m_SelectSeverId = m_MouthDayNum = m_VipMouthDayNum = m_ActivityAllDayGetId = 0;
        // Goes back to true, as it starts out, unlike the flags above.
        m_FirstBackAttack = true;
    }
}
