/*
 * Shows where an item can be got, on a page that slides in. OpenSources stores the item and starts
 * the slide, ShowSources fills the page from that stored id, and OnClickOk clears it and slides
 * back.
 */
namespace Fernreach.Client.Creatures.Machines;

// The second page, for which the first slides aside: where a material can be got.
public partial class JxOneMachineStateInfo
{
    [Bound]
    public PositionTween m_slide = null!;

    [Bound]
    public SceneObject Content_2 = null!;

    [Bound]
    public JxOneMachineSkillIcon m_sourceIcon = null!;

    [Bound]
    public Label m_UIlabelSkillName_2 = null!;

    [Bound]
    public Label m_Num = null!;

    [Bound]
    public SceneObject m_NullTips = null!;

    [Bound]
    public Grid Grid2 = null!;

    /// <summary>The item whose sources are shown; 0 for none.</summary>
    private int mShowItemId;

    private void OnClickGetPath() => OpenSources(m_ItemId);

    /// <summary>
    /// Serves the shown item through OnClickGetPath and each material slot, which gets this method
    /// as its callback.
    /// </summary>
    private void OpenSources(int itemId)
    {
        mShowItemId = itemId;
        m_slide.PlayForward();
    }

    private void OnClickOk()
    {
        mShowItemId = 0;
        Content_2.SetActive(false);
        m_slide.PlayReverse();
    }

    private void ShowSources()
    {
        // After OnClickOk the id is 0, so a call that comes then leaves the page hidden. An
        // unknown item does the same.
        if (mShowItemId < 1 || Items.GetLocalItemInfo(mShowItemId) is not { } item)
            return;
        Content_2.SetActive(true);
        m_sourceIcon.SetData(item.m_id, item.m_qulity);
        (m_UIlabelSkillName_2.Text, m_Num.Text) = (item.m_name, $"{Items.GetBackpackItemAmount(item.m_id)}");
        m_NullTips.SetActive(item.m_droppingLevelList.Count == 0);
        JxShowInfoItem.Fill(Grid2, MakeSourceRow, item.m_droppingLevelList, item);
    }

    private JxShowInfoItem MakeSourceRow(SceneObject parent)
    {
        var row = ResourceMgr.CreateUiPrefab<JxShowInfoItem>("OneMaterialGetWay", parent);
        // Gives the row the means to close this popup.
        row.SetCallBack(F_Close);
        return row;
    }
}
