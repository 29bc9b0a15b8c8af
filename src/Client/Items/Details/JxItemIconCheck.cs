/*
 * Loads the item list and the atlases when created and shows three items to a row in a recycling
 * scroll view. A typed id and the slider both lead to JumpTo, which makes a new view from the
 * template and sets m_OffsetLineValue as its starting row. The recycler's ItemPlaced callback,
 * OnUpdateItem, then fills a row's cells and moves the slider along.
 */
namespace Fernreach.Client.Items.Details;

/// <summary>A developer's screen that scrolls through every item's id, description and icon, and jumps to an id.</summary>
public class JxItemIconCheck : Component
{
    private const int PerRow = 3;
    private const float MessageSeconds = 1;

    [Bound]
    public Label m_DisplayBox = null!;

    [Bound]
    public TextInput m_Input = null!;

    [Bound]
    public Slider m_ListScrollBar = null!;

    /// <summary>A scroll view with a child "RowRecycler", copied for each jump.</summary>
    [Bound]
    public SceneObject m_NewRowRecycler = null!;

    [Bound]
    public SceneObject m_Parent = null!;

    private List<JxLocalItemInfo> m_CurrentItemInfos = [];

    /// <summary>Added to the recycler's row index, which counts downwards from 0.</summary>
    private int m_OffsetLineValue;

    /// <summary>
    /// The last row, counted from 0: 7 items give 6 / 3 = 2. An empty list gives 0, because -1 / 3
    /// is cut to 0.
    /// </summary>
    private int LastRow => (m_CurrentItemInfos.Count - 1) / PerRow;

    public void LookUp2ItemID()
    {
        if (!int.TryParse(m_Input.Text, out var id))
            ShowMessage(Localization.Get("请输入正确的ID！"));
        else if (ItemIDConvertRealIndex(id) is { } row)
            JumpTo(row);
        else
            ShowMessage(Localization.Get("没有找到该物品！"));
    }

    public void ScrollBarOnClidckUp() => JumpTo((int)(m_ListScrollBar.Value * LastRow));

    public void CloseDisplayBox() => m_DisplayBox.Enabled = false;

    protected override void OnCreate()
    {
        CloseDisplayBox();
        JxItemDataMgr.SharedInstance.LoadLocalItemsData();
        JxAtlasResMgr.SharedInstance.LoadAllAtlasRes();
        m_CurrentItemInfos = JxItemDataMgr.SharedInstance.GetLocalItemList();
    }

    protected override void OnStart() => JumpTo(0);

    /// <summary>The row of an item. The id 0 stands for the top.</summary>
    private int? ItemIDConvertRealIndex(int id) =>
        id == 0 ? 0
        : m_CurrentItemInfos.FindIndex(item => item.m_id == id) is >= 0 and var index ? index / PerRow
        : null;

    private void JumpTo(int row)
    {
        // Negative like the recycler's own index: after a jump to row 5 the offset is -5, so index
        // 0 shows row 5 and index -1 shows row 6.
        m_OffsetLineValue = -row;
        m_Parent.DestroyChildren();
        var view = m_NewRowRecycler.Instantiate(m_Parent);
        var recycler = view.Child<RecyclingContent>("RowRecycler");
        (recycler.ItemPlaced, recycler.MinIndex, recycler.MaxIndex) = (OnUpdateItem, -LastRow, 0);
        // Comes last, so that the recycler has its callback and limits by then.
        view.SetActive(true);
    }

    /// <summary>Past the table's end the rows start over.</summary>
    private void OnUpdateItem(SceneObject row, int index, int realIndex)
    {
        var first = PerRow * Math.Abs(m_OffsetLineValue + realIndex);
        for (var column = 0; column < PerRow; column++)
        {
            // With 7 items, row 2 starts at entry 6, and its cells show entries 6, 0 and 1.
            var entry = (first + column) % m_CurrentItemInfos.Count;
            var (cell, item) = (row.Child($"Cell{column}"), m_CurrentItemInfos[entry]);
            cell.Child<Label>("ID").Text = $"{item.m_id}";
            cell.Child<Label>("Present").Text = item.m_desc;
            // Rows are reused, so the icon of the item shown before has to go first.
            cell.Child("Sprite").DestroyChildren();
            JxUIItemRewardSlot.Create(item.m_id, 1, cell.Child("Sprite"));
            // The row as a share of the last row, from 0 to 1. Math.Max keeps a list of a single
            // row from dividing by zero.
            m_ListScrollBar.Value = (float)(entry / PerRow) / Math.Max(LastRow, 1);
        }
    }

    private void ShowMessage(string text)
    {
        (m_DisplayBox.Text, m_DisplayBox.Enabled) = (text, true);
        CallLater(CloseDisplayBox, MessageSeconds);
    }
}
