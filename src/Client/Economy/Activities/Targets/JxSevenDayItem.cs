/*
 * Draws the button of one day, open or locked, and handles its press. CurSelectItem is the one
 * selection that the buttons share. A press on an open day moves it here and broadcasts the day's
 * tasks, which JxSevenTargetWin then shows; a press on a closed day only tells when it opens.
 */
namespace Fernreach.Client.Economy.Activities.Targets;

/// <summary>The button of one day of the seven-day goals.</summary>
public sealed class JxSevenDayItem : Component
{
    [Bound]
    public Label LbName = null!;

    [Bound]
    public SceneObject SelectObj = null!,
        RedPoint = null!,
        Lock = null!;

    [Bound]
    public Sprite Bg = null!;

    private bool m_isOpen;

    /// <summary>Midnights until a closed day opens.</summary>
    public int DaysLeft { private get; set; }

    public static JxSevenDayItem? CurSelectItem { get; private set; }

    public TargetActivityTask GetCurData { get; private set; } = new();

    public void Init(TargetActivityTask data, bool isOpen)
    {
        (GetCurData, m_isOpen) = (data, isOpen);
        LbName.Text = Localization.Format("SEVEN_DAYS_SHOW", data.day);
        Lock.SetActive(!isOpen);
        Bg.Grey = !isOpen;
        SetRedPoint();
    }

    /// <summary>
    /// Takes new tasks but keeps whether the day is open, since news of tasks doesn't change that.
    /// </summary>
    public void Reset(TargetActivityTask data) => Init(data, m_isOpen);

    public void SetRedPoint() => RedPoint.SetActive(m_isOpen && DotTable.IsLit(GetCurData.tasks));

    public void SetSelectObj(bool isSelected) => SelectObj.SetActive(isSelected);

    public void CurItemClick()
    {
        if (!m_isOpen)
        {
            // With DaysLeft at 3 the text gives the number of days; at 1 it says tomorrow.
            var when =
                DaysLeft > 1
                    ? Localization.Format("SEVEN_OPENS_IN_DAYS", DaysLeft)
                    : Localization.Get("SEVEN_OPENS_TOMORROW");
            JxPopupWindow.ShowPopupWindow($"{Localization.Get("SEVEN_DAYS_UN_OPEN")} {when}");
            return;
        }
        var last = CurSelectItem.OrNull();
        last?.SetSelectObj(false);
        CurSelectItem = this;
        SetSelectObj(true);
        // A second press on the chosen day isn't broadcast. IsUpdateData brings its tasks back if
        // the grand rewards cover them, and otherwise leaves the tabs and rows alone.
        if (last == this)
            JxSevenTargetWin.instance?.IsUpdateData(GetCurData);
        else
            Messenger.Broadcast(JxMacro.E_SEVEN_TARGET_DAY_SELECT, GetCurData);
    }
}
