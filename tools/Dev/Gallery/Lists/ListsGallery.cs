/*
 * Builds the shared list controls by hand under one window root, without a game, and leaves them
 * side by side. Forty made-up tabs feed the tab bar, the endless scroll view and the loop list
 * alike, and the two lists draw them with the same kind of cell. The callbacks for choosing or
 * sorting are null, since the controls are there to be looked at.
 */
namespace Fernreach.Dev.Gallery.Lists;

/// <summary>The shared list, tab and sort controls.</summary>
public static class ListsGallery
{
    private const string Cell = "PageTabItem";

    [Shown(GalleryStart.Empty)]
    public static void Controls()
    {
        WidgetAssets.EnsureTexts();
        var screen = new SceneObject("Lists").Add<WindowRoot>().Object;
        screen.Add<Sprite>(backdrop =>
            (backdrop.SpriteName, backdrop.Size) = ("backdrop", new Vector2(Screen.DesignWidth, Screen.DesignHeight))
        );
        var sort = ResourceMgr.CreateUiPrefab<JxSortController>("SortController", screen);
        sort.Object.LocalPosition = new Vector3(-280, 310, 0);
        sort.Init([new() { Id = 1, SortName = "Price" }, new() { Id = 3, SortName = "Level" }], null);
        sort.Show();
        // The click on its button unfolds the list, which would otherwise stay closed.
        JxUIPopupList
            .CreateCardListSort(null, screen, new Vector3(0, 310, 0), 20, isNeedLevel: true)
            .Child("PopupBtn")
            .SendClick();

        var tabs = Enumerable
            .Range(1, 40)
            .Select(id => new PageTabInfo
            {
                Id = id,
                IconName = "icon_leaf",
                TabName = $"Tab {id}",
            })
            .ToList();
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
        bar.SetTab(2, isClick: false);
        bar.TabList[0].SetReadPoint(true);

        // Three columns of 172 fill the clip width of 516 exactly. Seven rows of 64 make 448, more
        // than the clip height of 420, so a row is cut at the edge.
        var endless = new JxEndlessScrollView.Info
        {
            m_maxColShow = 3,
            m_maxRowShow = 7,
            m_itemHeight = 64,
            m_subItemWidth = 172,
            m_clipRegion = new Vector4(0, 0, 516, 420),
            m_onSubItemUpate = (row, _, _, index, position) =>
            {
                // The index goes straight into the tabs, so the count given to Refresh must not
                // exceed the size of that list.
                var cell = JxPageTabItem.Create(Cell, row, tabs[index], null)!.Object;
                cell.LocalPosition = position;
                return cell;
            },
        };
        JxEndlessScrollView
            .Create(endless, screen, new Vector3(-120, -60, 0), Vector3.One)
            .Require<JxEndlessScrollView>()
            .Refresh(tabs.Count, 2, true);

        // Two columns of 172 take 344 of the 360 in width. Centred on x = 400, the left one has
        // its middle at 400 - 86 = 314, the x of GridPos.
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
        _ = new LoopListMgr<PageTabInfo, JxPageTabItem>(loop, tabs, Bind, Bind);

        // Serves as both callbacks of the loop list, so a cell is filled from its tab in the same
        // way whichever of them is called.
        static void Bind(JxPageTabItem cell, PageTabInfo info) => cell.Init(info, null);
    }
}
