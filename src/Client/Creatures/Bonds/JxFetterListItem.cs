/*
 * Shows a series as a tab, greyed with its unlock levels while the server reports it locked. A
 * click on an open tab moves the highlight and broadcasts the tab itself, and JxFetterWin answers
 * by drawing the bonds of its series.
 */
namespace Fernreach.Client.Creatures.Bonds;

/// <summary>The tab of a series of bonds.</summary>
public class JxFetterListItem : Component
{
    private static JxFetterListItem? CurSelectItem;

    [Bound]
    public Label LbName = null!;

    [Bound]
    public SceneObject SelectObj = null!;

    [Bound]
    public SceneObject LockObj = null!;

    private PetBookFettersInfoList m_data = new();

    private bool IsOpen => m_data.@lock > 0;

    public PetBookFettersInfoList GetCurData() => m_data;

    public void Init(PetBookFettersInfoList data)
    {
        m_data = data;
        // The series has no table of its own: its name and unlock levels are read from the first
        // bond that belongs to it, or from an empty row if there is none.
        var row = JxUIDataMgr.Instance.m_JxPropertyInfo.m_PetBookFettersList.Find(row =>
            row.m_petBookFettersId == data.petBookFettersId
        ) ?? new();
        LbName.Text = IsOpen
            ? row.m_petBookFettersName
            : Localization.Format("FETTER_LIST_LOCK_SHOW", row.m_uclockLv, row.m_uclockVipLv);
        Object.Require<Sprite>().Grey = !IsOpen;
        LockObj.SetActive(!IsOpen);
    }

    public void CurItemClick()
    {
        if (!IsOpen)
            JxPopupWindow.ShowText("FETTER_LIST_LOCK_TIP");
        else if (CurSelectItem != this)
        {
            // The field is static and can outlast a window, so the tab it holds may belong to one
            // that is already closed.
            CurSelectItem.OrNull()?.SelectObj.SetActive(false);
            (CurSelectItem = this).SelectObj.SetActive(true);
            Messenger.Broadcast(JxMacro.E_FETTER_ITEM_SELECT, this);
        }
    }
}
