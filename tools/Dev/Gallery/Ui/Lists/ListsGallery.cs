/*
 * Puts the shared list controls side by side on one blank screen. Controls builds a single set of
 * tab records and hands it to the tab bar, the endless list and the loop list, so that all three
 * draw the same data with the same cell prefab. The helpers don't depend on one another; each
 * places its control at fixed coordinates, so moving one can make it overlap its neighbours.
 */
namespace Fernreach.Dev.Gallery.Ui.Lists;

/// <summary>The shared list, tab and sort controls.</summary>
public static class ListsGallery
{
    private const string Cell = "PageTabItem";
    /// <summary>
    /// Number of different icons and names to cycle through. The remainder keeps ids within 0 to
    /// 17: id 17 gives 17, id 18 gives 0 and id 40 gives 4.
    /// </summary>
    private const int Elements = 18;

    [Shown(GalleryStart.Empty)]
    public static void Controls()
    {
        var screen = BlankScreen.Create("Lists");
        // Forty records are more than any of the lists can show at once, so there is something to
        // scroll. ToList fixes them, so every control gets the same instances.
        var tabs = Enumerable
            .Range(1, 40)
            .Select(id => new PageTabInfo
            {
                Id = id,
                IconName = $"element_{id % Elements}",
                TabName = Localization.Get($"ELEMENT_TYPE_EX_{id % Elements}"),
            })
            .ToList();
        AddSorting(screen);
        AddTabBar(screen, tabs);
        AddEndlessList(screen, tabs);
        AddLoopList(screen, tabs);
    }

    private static void AddSorting(SceneObject screen)
    {
        var sort = ResourceMgr.CreateUiPrefab<JxSortController>("SortController", screen);
        sort.Object.LocalPosition = new Vector3(-280, 310, 0);
        sort.Init([new() { Id = 1, SortName = "Price" }, new() { Id = 3, SortName = "Level" }], null);
        sort.Show();
        // Clicks the popup's own button so that its choices are shown unfolded.
        JxUIPopupList
            .CreateCardListSort(null, screen, new Vector3(0, 310, 0), 20, isNeedLevel: true)
            .Child("PopupBtn")
            .SendClick();
    }

    private static void AddTabBar(SceneObject screen, List<PageTabInfo> tabs)
    {
        var bar = JxPageTabController.Create(
            Cell,
            screen,
            new Vector3(-520, 150, 0),
            64,
            new Vector4(0, -200, 180, 480),
            tabs,
            null,
            Axes.Vertical
        )!;
        bar.SetTabStyle(isHideBg: true, isChangeLabelColor: true, isChangeIconColor: false);
        // Selects index 2 without treating it as a click, while the red point below goes on index
        // 0, so the selected and the marked tab are different ones.
        bar.SetTab(2, isClick: false);
        bar.TabList[0].SetReadPoint(true);
    }

    private static void AddEndlessList(SceneObject screen, List<PageTabInfo> tabs)
    {
        // Three columns of 172 fill the clip width of 516 exactly. Seven rows of 64 make 448, a
        // little more than the height of 420, so the last row is cut off and no gap shows at the
        // bottom. Changing one of these numbers means checking the others.
        var endless = new JxEndlessScrollView.Info
        {
            m_maxColShow = 3,
            m_maxRowShow = 7,
            m_itemHeight = 64,
            m_subItemWidth = 172,
            m_clipRegion = new Vector4(0, 0, 516, 420),
            m_onSubItemUpate = (row, _, _, index, position) =>
            {
                // The list calls this for each cell with its index into the data. The cell is
                // created under its row, moved to the position the list worked out, and returned
                // to the list.
                var cell = JxPageTabItem.Create(Cell, row, tabs[index], null)!.Object;
                cell.LocalPosition = position;
                return cell;
            },
        };
        JxEndlessScrollView
            .Create(endless, screen, new Vector3(-120, -60, 0), Vector3.One)
            .Require<JxEndlessScrollView>()
            .Refresh(tabs.Count, 2, true);
    }

    private static void AddLoopList(SceneObject screen, List<PageTabInfo> tabs)
    {
        // Two cells spaced 172 apart take up 344, which fits the view's width of 360.
        var loop = new LoopListBaseInfo
        {
            Target = screen,
            PrefabName = Cell,
            LineCount = 2,
            ItemSpace = 172,
            WrapHeight = 64,
            ViewSize = new Vector4(400, -60, 360, 420),
            GridPos = new Vector2(314, 116),
        };
        // Only the constructor's effect is wanted, so the manager itself is discarded. The same
        // Bind serves for both callbacks, since a cell is filled the same way in either case.
        _ = new LoopListMgr<PageTabInfo, JxPageTabItem>(loop, tabs, Bind, Bind);

        static void Bind(JxPageTabItem cell, PageTabInfo info) => cell.Init(info, null);
    }
}
