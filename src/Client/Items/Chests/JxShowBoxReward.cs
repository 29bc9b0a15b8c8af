/*
 * SetLocalData builds an icon for each item, all hidden, and starts Reveal, which shows one every
 * 0.1 s and scrolls a long list along. Progress is kept in m_nowShowNum and m_nowShow, so a reveal
 * that was cut off by hiding the object goes on from there when it is enabled again. The close
 * button comes back at the end.
 */
namespace Fernreach.Client.Items.Chests;

/// <summary>Reveals received items one by one, in a window of its own or inside another.</summary>
public class JxShowBoxReward : Component
{
    private const string WindowName = "JxComeShowReward";
    private const int PerRow = 4;
    private const int CellSize = 130;
    private const float RevealSeconds = 0.1f;
    private const float m_upSpeed = 32.5f;

    /// <summary>Hidden until everything is shown.</summary>
    [Bound]
    public SceneObject m_closeBtn = null!;

    private readonly List<SceneObject> m_DicObj = [];
    private SceneObject? m_scrollView;
    private int m_nowShowNum;
    private bool m_nowShow;

    public static void CreatWindow(List<ItemMsg> items)
    {
        var show = ResourceMgr.CreateUiPrefab<JxShowBoxReward>($"Windows/{WindowName}");
        show.Object.Name = WindowName;
        show.SetLocalData(items);
    }

    public void SetLocalData(List<ItemMsg> items)
    {
        m_scrollView.OrNull()?.Destroy();
        m_DicObj.Clear();
        // Up to 4 items make one row, which stays at the origin. More move the grid up by 130 / 2
        // + 4 = 69.
        var gridPosition = items.Count <= PerRow ? Vector3.Zero : new(-1, CellSize / 2f + 4, 0);
        m_scrollView = JxUISystem.Instance.AddScrollView(
            1,
            Object,
            new(0, 25, 0),
            new(0, -9, 516, 2 * CellSize + 8),
            gridPosition,
            PerRow,
            CellSize,
            CellSize
        );
        var grid = m_scrollView.Child<Grid>("Grid");
        (grid.Pivot, grid.SkipInactive) = (Pivot.Top, false);
        foreach (var item in items)
        {
            var icon = JxRegnRun.Create(grid.Object, item);
            icon.Object.Child<Label>("Name2").Text = icon.m_itemData?.m_localItem.m_name ?? "";
            icon.Object.SetActive(false);
            m_DicObj.Add(icon.Object);
        }
        // The icons are still inactive here. They get their places because SkipInactive is false.
        grid.Arrange();
        (m_nowShowNum, m_nowShow) = (0, true);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_BATTLE_ITEM_REWARD);
        // The object may have been enabled before it had items, when OnEnable returned early, so
        // the reveal is started by hand.
        OnEnable();
    }

    public void Close()
    {
        // The object's name tells the two uses apart. CreatWindow sets it for a window of its own;
        // inside another window, the host is told by broadcast and does the closing.
        if (Object.Name != WindowName)
        {
            Messenger.Broadcast(JxMacro.CST_BACKPACK_REWARD_CLOSE, true);
            return;
        }
        Object.Destroy();
        Messenger.Broadcast(JxMacro.CST_BACKPACK_REWARD_JDLS_CLOSE, true);
    }

    protected override void OnEnable()
    {
        if (!m_nowShow)
            return;
        StopRoutine(Reveal);
        StartRoutine(Reveal);
    }

    private IEnumerator Reveal()
    {
        m_closeBtn.SetActive(false);
        do
        {
            // An empty list passes through the loop once without showing anything, and then gets
            // its close button.
            if (m_nowShowNum < m_DicObj.Count)
                ShowNext();
            yield return Wait.Seconds(RevealSeconds);
        } while (m_nowShowNum < m_DicObj.Count);
        m_nowShow = false;
        m_closeBtn.SetActive(true);
        if (m_DicObj.Count <= 2 * PerRow)
            yield break;
        // What counts most stands first, and has scrolled away in a long list.
        StopRoutine(ScrollOneRow);
        // ScrollOneRow has to be stopped before this, or a scroll still under way would move the
        // list off again.
        m_scrollView!.Require<ScrollView>().ResetPosition();
    }

    private void ShowNext()
    {
        var icon = m_DicObj[m_nowShowNum++];
        icon.SetActive(true);
        JxUISystem.Instance.AddTweenSprintNew(icon, RevealSeconds, new(2), Vector3.One);
        // Scrolls when a row from the second on is full and more icons follow. With 13 items that
        // is after the 8th and the 12th; with 12 items, only after the 8th.
        if (m_nowShowNum < 2 * PerRow || m_nowShowNum % PerRow != 0 || m_nowShowNum == m_DicObj.Count)
            return;
        StopRoutine(ScrollOneRow);
        StartRoutine(ScrollOneRow);
    }

    private IEnumerator ScrollOneRow()
    {
        var panel = m_scrollView!.Require<Panel>();
        var start = panel.Object.LocalPosition.XY;
        // Four steps of 32.5 make exactly one row of 130. A speed that does not divide CellSize
        // would stop short of the row.
        for (var distance = m_upSpeed; distance <= CellSize; distance += m_upSpeed)
        {
            panel.ScrollTo(start + new Vector2(0, distance));
            yield return null;
        }
    }
}
