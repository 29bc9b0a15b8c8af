namespace Fernreach.Client.Items.Chests;

/// <summary>The list of what a chest holds, as both chest windows draw it.</summary>
internal static class ChestContents
{
    private const int Columns = 5;
    private const int Rows = 2;
    private const int RowHeight = 130;
    private const int NameWidth = 120;

    /// <summary>A cell sits high in its row, above its name.</summary>
    private const int NameRoom = 16;

    /// <param name="shape">Gives the cell width, clip region and depth.</param>
    /// <param name="draw">Makes the cell of a content index under a row.</param>
    public static JxEndlessScrollView Create(
        Chest2 chest,
        JxEndlessScrollView.Info shape,
        SceneObject parent,
        Vector3 position,
        Func<SceneObject, int, SceneObject> draw
    )
    {
        parent.Find("EndlessScrollView(Clone)")?.Destroy();
        (shape.m_maxSubItem, shape.m_maxColShow, shape.m_maxRowShow, shape.m_itemHeight) = (
            CellCount(chest),
            Columns,
            Rows,
            RowHeight
        );
        shape.m_onSubItemUpate = (row, _, _, index, place) =>
        {
            var cell = index < chest.dropItem.Count ? draw(row, index) : null;
            cell?.LocalPosition = place.WithY(NameRoom + shape.m_clipRegion.Y);
            return cell;
        };
        var list = JxEndlessScrollView.Create(shape, parent, position, Vector3.One).Require<JxEndlessScrollView>();
        // Two whole rows fill the view, and nothing else would tell of a third.
        if (chest.dropItem.Count > Columns * Rows)
            list.m_uiPanel.Object.Add<ScrollMark>();
        return list;
    }

    /// <summary>Writes a slot's name in white, outlined in its quality's colour.</summary>
    public static void ShowName(JxUIItemBaseSlot slot, Label label)
    {
        (label.Text, label.Color, label.Width) = (slot.m_itemData?.m_localItem.m_name ?? "", Color.White, NameWidth);
        if (slot.GetItemQuality() > (int)ItemQuality.E_WHITE)
            label.EffectColor = JxItemDataMgr.GetItemEffectColor(slot.GetItemQuality());
    }

    private static int CellCount(Chest2 chest) => Math.Max(Columns * Rows, chest.dropItem.Count);
}
