/*
 * Holds the flags, day counts and shop page tables that outlast any one window, so that a window
 * opened later finds what an earlier reply or button left. GoToShop raises a page flag by
 * reference just before it shows the shop. ForgetPlayer runs ResetData, so that the flags and
 * counts do not pass to the next player.
 */
namespace Fernreach.Client.App.Interface;

// What the shop, activity and mail windows remember between openings.
public partial class JxUISystem
{
    public readonly Dictionary<int, MallPageModel> m_ShopShowDate = [];
    public readonly Dictionary<int, MallExpendModel> m_ShopClickDate = [];
    public bool m_isTopDiamond;
    public bool m_isTopGlod;

    public bool m_bEnterDragon;
    public bool m_bEnterStar;
    public bool m_bEnterGet;
    public bool m_ActivityOverData;
    public bool m_bResp;
    public bool m_guildRed;

    // What the table of dots says of these buttons.
    [Unused]
    public bool m_isRedActivity => DotTable.IsLit(Dot.Events);

    [Unused]
    public bool m_welfareRed => DotTable.IsLit(Dot.Perks);

    [Unused]
    public bool m_vipGiftRed => DotTable.IsLit(Dot.VipGifts);

    [Unused]
    public bool m_Friend => DotTable.IsLit(Dot.Friends);

    public int m_MouthDay;
    public int m_VipMouthDay;

    /// <summary>Forgets the player who has logged out.</summary>
    public void ResetData()
    {
        ResetFlags();
        m_ActivityOverData = m_guildRed = false;
        m_MouthDay = m_VipMouthDay = 0;
        ModelActivityState.Clear();
    }

    /// <summary>
    /// The smaller of the two limits counts, less remainingBattleNum, with zero as the floor:
    /// limits 5 and 3 give 2 for a number of 1, and 0 for a number of 4. Both Init calls come
    /// before the limits are read.
    /// </summary>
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
