namespace Fernreach.Client.App.Interface;

// What the shop, activity and mail windows remember between openings.
public partial class JxUISystem
{
    public readonly Dictionary<int, MallPageModel> m_ShopShowDate = [];
    public readonly Dictionary<int, MallExpendModel> m_ShopClickDate = [];
    public readonly SceneObject?[] m_PointTran = new SceneObject?[8];
    public bool m_isTopDiamond;
    public bool m_isTopGlod;

    public bool m_isRedActivity;
    public bool m_welfareRed;
    public bool m_bEnterDragon;
    public bool m_bEnterStar;
    public bool m_Friend;
    public bool m_bEnterGet;
    public bool m_ActivityOverData;
    public bool m_bResp;
    public bool m_guildRed;
    public bool m_vipGiftRed;

    public int m_MouthDay;
    public int m_VipMouthDay;

    /// <summary>Forgets the player who has logged out.</summary>
    public void ResetData()
    {
        m_ActivityOverData = m_vipGiftRed = m_isRedActivity = m_welfareRed = m_Friend = false;
        m_MouthDay = m_VipMouthDay = 0;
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
