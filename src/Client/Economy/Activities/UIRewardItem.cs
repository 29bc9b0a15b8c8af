namespace Fernreach.Client.Economy.Activities;

/// <summary>Drives one reward tier of an activity page, made from the template "UIRewardItem". The page decides what a press does.</summary>
public class UIRewardItem
{
    private const float IconScale = 0.8f;

    private readonly SceneObject _row;
    private UIRewardItemMode m_Mode = new();
    private int m_Index;

    /// <param name="onClickCB">Gets the record and the row's position.</param>
    public UIRewardItem(SceneObject trans, Callback<UIRewardItemMode, int>? onClickCB)
    {
        _row = trans;
        trans.Child("Btn").OnClick(() => onClickCB?.Invoke(m_Mode, m_Index));
    }

    public void F_SetMode(UIRewardItemMode mode, int index)
    {
        (m_Mode, m_Index) = (mode, index);
        SetItemList(mode.v_ItemList);
        SetBtnState(mode.v_State);
        _row.Child<Label>("Label").Text = mode.v_Title;
        _row.Child("Exchange").SetActive(mode.v_IsNeedExchange);
        _row.Child<Label>("Exchange/Label").Text = mode.v_ExchangeContent;
    }

    public void SetItemList(List<ItemMsg> items)
    {
        var grid = _row.Child<Grid>("Scroll/Grid");
        grid.Object.DestroyChildren();
        foreach (var (index, item) in items.Index())
            JxUIBackpackSlot.Create(item, index, grid.Object, null, false).Object.LocalScale = new(IconScale);
        grid.Arrange();
        _row.Child<ScrollView>("Scroll").ResetPosition();
    }

    public void SetBtnState(UIRewardItemMode.enBtnState state)
    {
        var button = _row.Child<Button>("Btn");
        button.Interactable = _row.Child("Btn/RedPoint").IsActive = state == UIRewardItemMode.enBtnState.CanGet;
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
        if (key != null)
            button.Text = Localization.Get(key);
    }
}
