/*
 * Shows the VIP gifts as a row of cards with one in the middle, along with dots and arrows for the
 * place in the row. UpdateInterface joins the activity's parallel lists into one mode per gift and
 * SetMode puts these on the cards. Cards are named by their position, which OnCenter parses back
 * into m_Index and Turn uses to find a neighbour. ShowPlace redraws the dots and arrows whenever
 * the cards are filled or another one is centred.
 */
namespace Fernreach.Client.Economy.Activities.Lounge;

/// <summary>The VIP gifts, a card at a time: all up to the player's VIP level, and the next.</summary>
public sealed class UIVIPGiftPanel : UIActivityPanelBase
{
    [Bound]
    private SceneObject m_GiftInfoPanel = null!,
        m_PointObj = null!,
        m_TipsObj = null!,
        m_DirectionObj = null!,
        m_LeftDirection = null!,
        m_RightDirection = null!;

    [Bound]
    private Grid m_PointGrid = null!;

    [Bound]
    private ScrollView m_ScrollView = null!;

    private readonly List<UIGiftInfoPanel> m_AllPanel = [];
    private CenterOnChild m_CenterOnChild = null!;

    /// <summary>The card in the middle.</summary>
    private int m_Index;

    protected override ProtocolId ClaimId => ProtocolId.E_VIPGIFT_Get_7166;

    protected override void OnCreate()
    {
        m_CenterOnChild = m_ItemGrid.Object.GetOrAdd<CenterOnChild>();
        m_CenterOnChild.Centered = OnCenter;
        m_ScrollView.DragStarted += OnDragStarted;
        m_ScrollView.DragFinished += OnDragFinished;
    }

    protected override void UpdateInterface(ActivityState state)
    {
        var progress = new ActivityIngXml_3(state);
        // The index is taken before sorting, so each gift keeps its place in the activity's lists
        // for the claim. Of gifts with the same level only the first stays: levels 3, 1, 3 give
        // level 1 with index 1, then level 3 with index 0. Lists that are too short yield defaults
        // instead of throwing.
        var cards = m_CurrentMode
            .rewardDrops.Select(
                (reward, index) =>
                    new UIGiftInfoPanelMode
                    {
                        v_Index = index,
                        v_ItemMsgs = reward.rewardItems,
                        v_BtnState = (UIRewardItemMode.enBtnState)state.awardState.ElementAtOrDefault(index),
                        v_BuyLvel = JxUtils.ParseInt(progress.OtherAt(index)),
                        v_GoodId = m_CurrentMode.rewardRequire.ElementAtOrDefault(index),
                        v_Price = JxUtils.ParseInt(m_CurrentMode.requireText.ElementAtOrDefault(index)),
                        v_BgName = m_CurrentMode.bgPics.ElementAtOrDefault(index) ?? "",
                    }
            )
            .DistinctBy(card => card.v_BuyLvel)
            .OrderBy(card => card.v_BuyLvel)
            .ToList();
        // Adding 2 covers the player's own card and the next one: with levels 1 to 6 and VIP level
        // 3, own is 2 and four cards remain. At the highest level Take stops at the end of the
        // list, and without a card for the player's level all are shown.
        int own = cards.FindIndex(card => card.v_BuyLvel == JxPlayer.sharedInstance.GetVipLv());
        SetMode(own < 0 ? cards : [.. cards.Take(own + 2)]);
    }

    /// <summary>The VIP level never falls, so cards are only ever added.</summary>
    private void SetMode(List<UIGiftInfoPanelMode> mode)
    {
        // The count before adding serves as the name, so names run from 0 without gaps.
        while (m_AllPanel.Count < mode.Count)
            m_AllPanel.Add(new(m_ItemGrid.AddRow(m_GiftInfoPanel, $"{m_AllPanel.Count}")));
        foreach (var (card, gift) in m_AllPanel.Zip(mode))
            card.F_SetMode(gift);
        m_ItemGrid.Arrange();
        SetTips(true);
        ShowPlace();
    }

    private void SetTips(bool isVisible) => m_TipsObj.SetActive(isVisible);

    private void ShowPlace()
    {
        SetLightPoint(m_AllPanel.Count, m_Index);
        SetDirection(m_Index);
    }

    /// <summary>
    /// The dots are made anew each time, one for each card.
    /// </summary>
    private void SetLightPoint(int total, int lightIndex)
    {
        m_PointGrid.Object.DestroyChildren();
        for (int i = 0; i < total; i++)
            m_PointGrid.AddCopy<Sprite>(m_PointObj).SpriteName = i == lightIndex ? "Point_Select" : "Point_Normal";
        m_PointGrid.Arrange();
    }

    /// <summary>
    /// With four cards, index 0 shows only the right arrow and index 3 only the left.
    /// </summary>
    private void SetDirection(int index) =>
        (m_LeftDirection.IsActive, m_RightDirection.IsActive) = (index > 0, index < m_AllPanel.Count - 1);

    private void OnCenter(SceneObject centerObj)
    {
        m_Index = JxUtils.ParseInt(centerObj.Name);
        ShowPlace();
    }

    private void OnClickLeft() => Turn(-1);

    private void OnClickRight() => Turn(1);

    /// <summary>
    /// Past either end no card has the name, so nothing happens. m_Index is left alone here, as
    /// OnCenter sets it.
    /// </summary>
    private void Turn(int by)
    {
        if (m_ItemGrid.Object.Find($"{m_Index + by}") is { } card)
            m_CenterOnChild.CenterOn(card);
    }

    private void OnDragStarted() => m_DirectionObj.SetActive(false);

    private void OnDragFinished() => m_DirectionObj.SetActive(true);

    private void OnClickOpenVIP()
    {
        // The lounge is closed before the shop opens.
        Object.GetInParents<JxUIVIPActivityPopup>()?.OnClickClose();
        JxUISystem.Instance.ShowUI("JxShop");
    }
}
