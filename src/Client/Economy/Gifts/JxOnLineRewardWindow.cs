/*
 * Shows one gift at a time, from the next one to the last of the day. Create and JxOnLineRewardBtn
 * both call Show, which finds the gift by its time and makes it the first page that can be
 * reached. CheckPage draws a page, and the countdown and the claim button are live on the next
 * gift's page alone. A claim is just sent from here: the reply goes to JxOnLineRewardBtn, which
 * then calls Show for the following gift or OnCloseWindow.
 */
namespace Fernreach.Client.Economy.Gifts;

/// <summary>Pages through the day's gifts for time played, from the one that is next.</summary>
public class JxOnLineRewardWindow : Component
{
    /// <summary>
    /// Used for both the shrinking and the wait before the object is destroyed, so the two end
    /// together.
    /// </summary>
    private const float CloseSeconds = 0.1f;

    [Bound]
    public Label countDownLabel = null!;

    /// <summary>Shown with a later gift.</summary>
    [Bound]
    public Label tipsLabel = null!;

    /// <summary>Shown with the next gift.</summary>
    [Bound]
    public Label otherLabel = null!;

    [Bound]
    public Grid rewardGrid = null!;

    [Bound]
    public Button receiveBtn = null!;

    [Bound]
    public Label receiveLabel = null!;

    [Bound]
    public Picture m_TagIcon = null!;

    [Bound]
    public Button leftBtn = null!;

    [Bound]
    public Button rightBtn = null!;

    [Bound]
    public SceneObject bgClose = null!;

    [Bound]
    public SceneObject m_Frame = null!;

    private List<JxLocalOnLineReward> m_OnlineRewardList = [];
    private int m_CurrentPage;

    /// <summary>The page of the next gift.</summary>
    private int m_Page;

    public static JxOnLineRewardWindow Create(int onLineTime)
    {
        var window = ResourceMgr.CreateUiPrefab<JxOnLineRewardWindow>("OnLineRewardWindow_UIRoot");
        // Show searches the list that OnCreate loads; while that is empty it would find no gift
        // and draw nothing.
        window.Show(onLineTime);
        return window;
    }

    public void Show(int onLineTime)
    {
        // Matches by time, not by position: for gifts at 5, 10 and 30, a progress of 10 gives page
        // 1. Without a match the window keeps its page. m_Page is assigned before CheckPage runs,
        // which needs it for its lower limit.
        if (m_OnlineRewardList.FindLastIndex(gift => gift.m_OnlineTime == onLineTime) is >= 0 and var page)
            CheckPage(m_Page = page);
    }

    public void OnCloseWindow() => StartRoutine(HideWindow);

    protected override void OnCreate()
    {
        m_OnlineRewardList = JxLocalActivityDataMgr.Instance().GetAllOnlineReward();
        m_TagIcon.Texture = JxFileUtils.CreateTextureFromFile("NG_Shop_Bg_4.png");
        receiveBtn.OnClick(OnReceiveReward);
        leftBtn.OnClick(OnPrevReward);
        rightBtn.OnClick(OnNextReward);
        bgClose.OnClick(OnCloseWindow);
    }

    private void OnNextReward() => CheckPage(m_CurrentPage + 1);

    private void OnPrevReward() => CheckPage(m_CurrentPage - 1);

    private void CheckPage(int page)
    {
        // Gifts before the next one cannot be paged to. With the next at page 1 of 4, pages 1 to 3
        // pass and 0 and 4 are ignored.
        if (page < m_Page || page >= m_OnlineRewardList.Count)
            return;
        m_CurrentPage = page;
        CreateRewardItem(m_OnlineRewardList[page].m_OnlineRewardId);
        (leftBtn.Interactable, rightBtn.Interactable) = (page > m_Page, page < m_OnlineRewardList.Count - 1);
        tipsLabel.Text = Localization.Format("ONLINE_GIFT_LATER", m_OnlineRewardList[page].m_OnlineTime);
        tipsLabel.SetActive(page != m_Page);
        otherLabel.SetActive(page == m_Page);
        countDownLabel.SetActive(page == m_Page);
        // Must come before the choice below. A countdown left running would enable the claim
        // button on a later gift's page when it ended, and coming back would start a second one
        // beside it.
        StopRoutine(CountDown);
        if (page == m_Page)
            StartRoutine(CountDown);
        else
            ShowClaim("NO_RECEIVE", isReady: false);
    }

    /// <summary>
    /// An unknown drop id gives an empty list of rewards instead of an exception.
    /// </summary>
    private void CreateRewardItem(int dropId) =>
        rewardGrid.ShowRewards(
            JxItemDataMgr
                .SharedInstance.GetDropInfo(dropId)
                ?.m_dropInfoList.Select(entry => new ItemMsg { itemId = entry.m_itemId, itemCount = entry.m_amount })
                ?? []
        );

    private void ShowClaim(string key, bool isReady) =>
        (receiveLabel.Text, receiveBtn.Interactable) = (Localization.Get(key), isReady);

    private IEnumerator CountDown()
    {
        otherLabel.Text = Localization.Get("ONLINE_GIFT_NEXT");
        ShowClaim("LATER_RECEIVE", isReady: false);
        // Runs through 0 and ends at -1, the same limit as IsDue, so the button here and the one
        // on the main screen become ready together.
        while (JxOnLineRewardBtn.Instance?.SecondsLeft is >= 0 and var left)
        {
            countDownLabel.Text = JxOnLineRewardBtn.Wording(left);
            yield return null;
        }
        (otherLabel.Text, countDownLabel.Text) = ("", Localization.Get("ONLINE_GIFT_READY"));
        ShowClaim("PROMPTLY_GET", isReady: true);
    }

    private void OnReceiveReward()
    {
        // Claims the next gift, whichever page is in view, and names it by its time. An empty list
        // sends nothing.
        if (m_OnlineRewardList.ElementAtOrDefault(m_Page) is { } gift)
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_GET_ONLINE_REWARD_6306,
                new GetOnlineGiftCS { progress = gift.m_OnlineTime }
            );
    }

    private IEnumerator HideWindow()
    {
        m_Frame.TweenScale(new(0, 0, 1), CloseSeconds);
        yield return Wait.Seconds(CloseSeconds);
        Object.Destroy();
    }
}
