namespace Fernreach.Client.App.Interface;

// What the shop, activity and mail windows remember between openings.
public partial class JxUISystem
{
    public readonly Dictionary<int, MallPageModel> m_ShopShowDate = [];
    public readonly Dictionary<int, MallExpendModel> m_ShopClickDate = [];
    public readonly Dictionary<int, SceneObject> TipObj = [];
    public readonly SceneObject?[] m_PointTran = new SceneObject?[8];
    public readonly MailboxDate1 m_MailboxDate1 = new();
    public MailMsg m_BackAttackMsg = new();
    public bool m_bShowShopDate = true;
    public bool m_isTopDiamond;
    public bool m_isTopGlod;
    public bool m_isTopMonthCards;
    public bool m_bEnterShopVip;
    public bool m_ChatShopingShow;

    public bool m_isGetRernXmlData = true;
    public bool m_isGetLightTwoerXmlData = true;
    public bool m_isClickLightTower = true;
    public bool m_isRedTip = true;
    public bool m_isRedActivity;
    public bool m_isRedActivity_1;
    public bool m_isRedActivity_2;
    public bool m_welfareRed;
    public bool m_LightTempleGlod;
    public bool m_LightTempleDiamond;
    public bool m_LightTempleEffects;
    public bool m_BackAttack;
    public bool m_FirstBackAttack = true;
    public bool m_MailBoxRed;
    public bool m_bIsPreserve;
    public bool m_bEnterDragon;
    public bool m_bEnterStar;
    public bool m_Friend;
    public bool m_prepare;
    public bool m_bBuildingDamadeEff;
    public bool m_bEnterGet;
    public bool m_ArenaRed;
    public bool m_ActivityOverData;
    public bool m_bResp;
    public bool m_guildRed;
    public bool m_vipGiftRed;
    public bool m_PotentialRed;
    public bool m_EquipMentRed;

    public int m_MouthDay;
    public int m_ActivityingStyle;
    public int m_ActivyDays;
    public int m_ActivityAllDayGetId;
    public int m_SelectSeverId;
    public int m_VipMouthDay;
    public int m_MouthDayNum;
    public int m_VipMouthDayNum;
    public int upGulidWarTimes;

    /// <summary>Forgets the player who has logged out.</summary>
    public void ResetData()
    {
        m_LightTempleGlod = m_LightTempleDiamond = m_bIsPreserve = m_bBuildingDamadeEff = false;
        m_ArenaRed = m_ActivityOverData = m_ChatShopingShow = m_vipGiftRed = false;
        m_PotentialRed = m_EquipMentRed = m_isRedActivity = m_isRedActivity_1 = false;
        m_isRedActivity_2 = m_welfareRed = m_MailBoxRed = m_Friend = false;
        m_MouthDay = m_ActivyDays = m_SelectSeverId = m_VipMouthDay = 0;
        m_MouthDayNum = m_VipMouthDayNum = m_ActivityAllDayGetId = 0;
        m_FirstBackAttack = true;
        ModelActivityState.Clear();
    }

    public int GetFourKingsRemainTimes()
    {
        var activity = m_JxActivityMgr;
        activity.InitVipData();
        activity.InitFourKingData();
        return Math.Max(
            0,
            Math.Min(activity.m_DrogTimes, activity.m_DragonfreeTimes) - activity.m_DragonDate1.remainingBattleNum
        );
    }
}
