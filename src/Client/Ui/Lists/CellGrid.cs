namespace Fernreach.Client.Ui.Lists;

/// <summary>An endless grid that is centred on an object and makes only the cells in view.</summary>
/// <param name="makeCell">Creates the cell of an index under a row.</param>
public sealed class CellGrid(
    SceneObject area,
    int columns,
    int rows,
    int cellWidth,
    int cellHeight,
    Func<SceneObject, int, SceneObject> makeCell
)
{
    private const int Margin = 4;
    private JxEndlessScrollView? _view;
    private int _count = -1;

    public int TopLine => _view?.TopLine ?? 0;

    /// <summary>Makes the cells anew, and scrolls to the line of one of them.</summary>
    public void Show(int count, int firstCell = 0)
    {
        _view ??= Create(count);
        _count = count;
        _view.Refresh(count, firstCell / columns, resetClipOffset: true);
    }

    /// <summary>Makes the cells anew and leaves the list where the player has scrolled it to.</summary>
    public void Redraw(int count)
    {
        if (count == _count)
            _view?.Refresh(count, -1, resetClipOffset: false);
        else
            Show(count, TopLine * columns);
    }

    public IEnumerable<T> Cells<T>()
        where T : Component => area.GetAllInChildren<T>();

    private JxEndlessScrollView Create(int count)
    {
        var info = new JxEndlessScrollView.Info
        {
            m_maxSubItem = count,
            m_maxColShow = columns,
            m_maxRowShow = rows,
            m_subItemWidth = cellWidth,
            m_itemHeight = cellHeight,
            m_clipRegion = new(0, 0, columns * cellWidth, rows * cellHeight + Margin),
            m_onSubItemUpate = (row, _, _, index, position) =>
            {
                var cell = makeCell(row, index);
                cell.LocalPosition = position;
                return cell;
            },
        };
        return JxEndlessScrollView.Create(info, area, Vector3.Zero, Vector3.One).Require<JxEndlessScrollView>();
    }
}
