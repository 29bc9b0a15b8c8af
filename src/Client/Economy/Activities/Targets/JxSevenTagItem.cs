/*
 * Holds the tasks of one label and draws their tab, with a red dot from DotTable. A click moves
 * the shared CurSelectItem to this tab and broadcasts it, and JxDayPanel answers by building the
 * rows.
 */
namespace Fernreach.Client.Economy.Activities.Targets;

/// <summary>The tab of the tasks of one day that share a label.</summary>
public sealed class JxSevenTagItem : Component
{
    [Bound]
    public Label LbName = null!;

    [Bound]
    public SceneObject SelectObj = null!,
        RedPoint = null!;

    public static JxSevenTagItem? CurSelectItem { get; private set; }

    public List<TaskData> GetCurData { get; private set; } = [];

    /// <param name="type">The tasks' label.</param>
    public void Init(List<TaskData> tasks, int type)
    {
        GetCurData = tasks;
        LbName.Text = Localization.Get($"SEVEN_TAG_NAME_{type}");
        SetRedPoint();
    }

    public void SetRedPoint() => RedPoint.SetActive(DotTable.IsLit(GetCurData));

    public void CurItemClick()
    {
        // The chosen tab isn't broadcast again, so pressing it doesn't rebuild or re-sort its
        // rows.
        if (CurSelectItem == this)
            return;
        CurSelectItem.OrNull()?.SelectObj.SetActive(false);
        CurSelectItem = this;
        SelectObj.SetActive(true);
        Messenger.Broadcast(JxMacro.E_SEVEN_TARGET_TAG_SELECT, this);
    }
}
