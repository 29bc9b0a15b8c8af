/*
 * Lets the player see queued adverts with one picture window. Either Create checks the shared
 * store and calls Open, which copies the plain adverts into the window's own queue and shows the
 * first. Each call of ShowNoticeItem takes one more from the queue, and an empty queue ends in
 * CloseNotice, which destroys the window and opens the first-recharge window or the next activity
 * panel. Destroying it also clears the store.
 */
namespace Fernreach.Client.Login.Notices;

/// <summary>Shows the server's adverts one at a time, and then hands over to the next pop-up of the login.</summary>
public sealed class JxNoticesWindow : Component
{
    public const int PlainNotice = 1;

    private static JxNoticesWindow? m_self;

    private readonly Queue<Advertisement> m_noticeList = [];

    [Bound]
    private SceneObject m_noticesNode = null!;

    [Bound]
    private JxNoticeItem m_noticeItem = null!;

    private static JxNoticeWindowData Store => JxNoticeWindowData.GetInstance();

    public static JxNoticesWindow? GetInstance() => m_self;

    public static void Create()
    {
        // During a field battle or behind the lock screen nothing opens at all, not even the next
        // activity panel, and the store keeps its adverts.
        if (JxBattleManager.IsContinueFieldBattle() || JxLockScreenWindow.isLocked)
            return;
        if (Store.IsExistNoctice())
            Open(Store.m_noticeList);
        else
            JxCheckActivityPanelMgr.GetInstance().OpenNextActivityPanel();
    }

    /// <summary>Shows only the first advert, which is about the hero on offer.</summary>
    public static void Create(int getHero)
    {
        if (Store.IsExistNoctice())
            Open(Store.m_noticeList.Take(1));
    }

    public void ShowNoticeItem()
    {
        // The first call comes from Open, so a queue left empty by its filter closes the window at
        // once and still hands over.
        if (!m_noticeList.TryDequeue(out var advert))
        {
            CloseNotice();
            return;
        }
        JxWaitingWindow.HideWaitingWindow();
        if (JxFileUtils.CreateTextureFromFile(advert.url + ".png") is { } picture)
            m_noticeItem.Instantiate(m_noticesNode).Show(picture, advert.desplayType);
        else
        {
            // A picture that can't be loaded ends the whole round: adverts still queued are not
            // shown.
            JxComeResourceWindow.AddTipContent($"No pic: {advert.url}", (int)ItemId.E_GOLD);
            CloseNotice();
        }
    }

    public void CloseNotice()
    {
        CloseNitoceWindow();
        if (JxFirstRechargeData.GetInstance().IsShowFirstBtn())
            JxFirstRechargeWindow.Create();
        else
            JxCheckActivityPanelMgr.GetInstance().OpenNextActivityPanel();
    }

    /// <summary>Closes without handing over.</summary>
    public void CloseNitoceWindow() => Object.Destroy();

    protected override void OnCreate() => m_self = this;

    protected override void OnEnable() => this.WhileEnabled.Add(JxMacro.CST_SWITCH_SCENE, GiveWay);

    protected override void OnDestroy()
    {
        m_self = null;
        // The whole store counts as seen, including adverts that Take(1) or the filter in Open
        // left out.
        Store.ReverNoticeList();
    }

    /// <summary>The old scene takes the window along, so nobody will close it and let the tutorials go on.</summary>
    private static void GiveWay() => JxActiveRechargeData.GetInstance().m_isShowPanel = false;

    private static void Open(IEnumerable<Advertisement> adverts)
    {
        var window = ResourceMgr.CreateUiPrefab<JxNoticesWindow>("NoticeWindow_UI_Root");
        var shown = JxActiveRechargeData.GetInstance();
        (shown.m_isShowActive, shown.m_isShowPanel) = (true, true);
        // The queue is a copy, so clearing the store later can't disturb it. Adverts of another
        // display type are dropped here.
        foreach (var advert in adverts.Where(advert => advert.desplayType == PlainNotice))
            window.m_noticeList.Enqueue(advert);
        window.ShowNoticeItem();
    }
}
