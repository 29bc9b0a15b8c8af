namespace Fernreach.Client.Economy.Activities;

/// <summary>The two tabs that switch the activity centre's list between its own activities and all the others.</summary>
public sealed class JxBigActiveType : Component
{
    [Bound]
    public SceneObject TypeBtn1 = null!,
        TypeBtn2 = null!,
        Type1Select = null!,
        Type2Select = null!;

    [Bound]
    public ScrollView TypePanel1 = null!,
        TypePanel2 = null!;

    /// <summary>That of the main screen's Events button. The reward for logging in leads here some levels before.</summary>
    private static int EventsLevel => JxUIDataMgr.Instance.GetActivityOpenLvNum((int)GameSystem.Events);
    private static bool HasEvents => JxPlayer.sharedInstance.GetLv() >= EventsLevel;

    public void Init(bool isShowActive)
    {
        TypeBtn1.OnClick(TypeBtn1Click);
        TypeBtn2.OnClick(TypeBtn2Click);
        TypeBtn1.Require<Sprite>().Grey = !HasEvents;
        Select(isShowActive);
    }

    public void TypeBtn1Click()
    {
        if (HasEvents)
            Select(true);
        else
            JxPopupWindow.ShowText("ACTIVITY_TITLE_586", EventsLevel);
    }

    public void TypeBtn2Click() => Select(false);

    public void SetTypeRed(bool showRedType1, bool showRedType2)
    {
        TypeBtn1.Child("RedPoint").SetActive(showRedType1 && HasEvents);
        TypeBtn2.Child("RedPoint").SetActive(showRedType2);
    }

    private void Select(bool isFirst)
    {
        Type1Select.IsActive = TypePanel1.Object.IsActive = isFirst;
        Type2Select.IsActive = TypePanel2.Object.IsActive = !isFirst;
        (isFirst ? TypePanel1 : TypePanel2).ResetPosition();
        Messenger.Broadcast(JxMacro.E_ACTIVE_SELECT_BIG_TYPE, isFirst);
    }
}
