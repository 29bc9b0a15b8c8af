/*
 * Fills one reward row from a UIRewardItemMode and hands presses back to the page. The constructor
 * finds the row's parts by path and hooks the button once. F_SetMode then stores the record with
 * its position and redraws the row from it, so the same row can be filled again. A press passes
 * that stored pair to the callback; nothing here changes the tier's state.
 */
namespace Fernreach.Client.Economy.Activities;

/// <summary>Drives one reward tier of an activity page, made from the template "UIRewardItem". The page decides what a press does.</summary>
public class UIRewardItem
{
    private const float IconScale = 0.8f;

    private readonly Grid m_RewardGrid;
    private readonly ScrollView _scroll;
    private readonly Label m_Title,
        m_ExchangeLabel;
    private readonly Button m_BtnCollider;
    private readonly SceneObject m_redPoint,
        m_ExchangeObj;
    private readonly Callback<UIRewardItemMode, int>? m_OnClickBtnCallback;
    /// <summary>
    /// Starts as an empty record, so a press or SetBtnState before F_SetMode meets no null.
    /// </summary>
    private UIRewardItemMode m_Mode = new();
    private int m_Index;

    /// <param name="onClickCB">Gets the record and the row's position.</param>
    public UIRewardItem(SceneObject trans, Callback<UIRewardItemMode, int>? onClickCB)
    {
        (m_RewardGrid, _scroll) = (trans.Child<Grid>("Scroll/Grid"), trans.Child<ScrollView>("Scroll"));
        (m_Title, m_BtnCollider, m_redPoint) = (
            trans.Child<Label>("Label"),
            trans.Child<Button>("Btn"),
            trans.Child("Btn/RedPoint")
        );
        (m_ExchangeObj, m_ExchangeLabel) = (trans.Child("Exchange"), trans.Child<Label>("Exchange/Label"));
        m_OnClickBtnCallback = onClickCB;
        m_BtnCollider.OnClick(OnClickBtn);
    }

    public void OnClickBtn() => m_OnClickBtnCallback?.Invoke(m_Mode, m_Index);

    public void F_SetMode(UIRewardItemMode mode, int index)
    {
        (m_Mode, m_Index) = (mode, index);
        SetItemList(mode.v_ItemList);
        // Needs m_Mode to be stored already, because the caption for CanGet depends on the
        // record's activity.
        SetBtnState(mode.v_State);
        m_Title.Text = mode.v_Title;
        m_ExchangeObj.SetActive(mode.v_IsNeedExchange);
        m_ExchangeLabel.Text = mode.v_ExchangeContent;
    }

    public void SetItemList(List<ItemMsg> items)
    {
        // The slots of the former list go first, or a second fill would add to them.
        m_RewardGrid.Object.DestroyChildren();
        foreach (var (index, item) in items.Index())
            JxUIBackpackSlot.Create(item, index, m_RewardGrid.Object, null, false).Object.LocalScale = new(IconScale);
        m_RewardGrid.Arrange();
        _scroll.ResetPosition();
    }

    public void SetBtnState(UIRewardItemMode.enBtnState state)
    {
        m_BtnCollider.Interactable = m_redPoint.IsActive = state == UIRewardItemMode.enBtnState.CanGet;
        // The guarded arm has to stand before the plain CanGet arm, which would take its case.
        // When v_ActivityMode is null the comparison is false, and the caption is PROMPTLY_GET.
        string? key = state switch
        {
            UIRewardItemMode.enBtnState.CanGet
                when m_Mode.v_ActivityMode?.activityType == (int)ActivityType.E_RECHARGE_SCORE_EXCHANGE =>
                "ACTIVITY_TITLE_218",
            UIRewardItemMode.enBtnState.CanGet => "PROMPTLY_GET",
            UIRewardItemMode.enBtnState.DontGet => "NO_RECEIVE",
            UIRewardItemMode.enBtnState.HaveGet => "HAD_RECEIVED",
            _ => null,
        };
        // Max has no key and leaves the caption as it was.
        if (key != null)
            m_BtnCollider.Text = Localization.Get(key);
    }
}
