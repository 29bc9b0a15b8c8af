/*
 * Shows the servers of the chosen game version in a scrolling grid and reports the one that the
 * player confirms. Create makes the panel hidden; ShowPanel must then supply the list, the present
 * server and the callback. A tap on a row only changes the selection held here, and the confirm
 * button checks it and invokes the callback. The static methods that draw a server's name and
 * state depend on no panel instance.
 */
namespace Fernreach.Client.Login.Servers;

/// <summary>The list in which the player picks a game server, at login and from the settings.</summary>
public sealed class JxServerSelectPanel : Component
{
    private const int ServersThatFit = 6;

    /// <summary>
    /// Sprite and label effect for each known state. States 1 and 2 share a sprite, so ShowState
    /// also greys it for maintenance.
    /// </summary>
    private static readonly Dictionary<int, (string Sprite, Color Effect)> StateLooks = new()
    {
        [1] = ("serverState1", Color.FromBytes(23, 138, 45)),
        [GameServers.InMaintenance] = ("serverState1", Color.FromBytes(80, 80, 80)),
        [3] = ("serverState2", Color.FromBytes(180, 89, 23)),
        [4] = ("serverState3", Color.FromBytes(175, 32, 21)),
    };

    [Bound]
    private SceneObject m_backBtn = null!;

    [Bound]
    private SceneObject m_confirmBtn = null!;

    [Bound]
    private SceneObject m_serverItemPref = null!;

    /// <summary>
    /// The row above the list for the present server. It is made once and then reused by each
    /// ShowPanel, while the list below is rebuilt.
    /// </summary>
    private SceneObject? m_currServerItem;
    private SceneObject? m_endlessView;
    private Callback<ServerItem>? m_onSelectCallback;
    private List<ServerItem> m_serverInfoList = [];
    private ServerItem? m_selectedServerInfo;
    /// <summary>
    /// Index into m_serverInfoList, which holds only the chosen version's servers, not into the
    /// list given to ShowPanel. It is -1 if the selected server is not among them.
    /// </summary>
    private int m_currSelectedItemIdx;

    public static JxServerSelectPanel Create(SceneObject parent)
    {
        var panel = ResourceMgr.CreateUiPrefab<JxServerSelectPanel>("ServerSelectPanel");
        panel.Object.AttachTo(parent).SetActive(false);
        return panel;
    }

    public static void UpdateServerItem(SceneObject? serverItem, ServerItem serverItemInfo, bool isSelected)
    {
        if (serverItem == null)
            return;
        serverItem.Child<Label>("NameLabel").Text = serverItemInfo.srvName;
        serverItem.Child<Sprite>("SelectSprite").Enabled = isSelected;
        ShowState(serverItem.Child<Sprite>("StateSprite"), serverItemInfo.state);
    }

    public static void ShowState(Sprite sprite, int state)
    {
        var label = sprite.GetInChildren<Label>(true)!;
        label.Text = Localization.Get("SERVER_STATE_" + state);
        sprite.Grey = state == GameServers.InMaintenance;
        // An unknown state is logged and keeps the sprite and effect colour it had, though its
        // text and greyness have already been set.
        if (StateLooks.TryGetValue(state, out var look))
            (sprite.SpriteName, label.EffectColor) = look;
        else
            Log.Error($"A server has the unknown state {state}.");
    }

    public void ShowPanel(
        List<ServerItem>? serverInfoList,
        ServerItem? selectedServerInfo,
        Callback<ServerItem>? confirmCallback
    )
    {
        Object.SetActive(true);
        (m_serverInfoList, m_selectedServerInfo, m_onSelectCallback) = (
            GameServers.OfChosenVersion(serverInfoList),
            selectedServerInfo,
            confirmCallback
        );
        // Without a selected server, or with one of the other version, this gives -1 and no row is
        // marked.
        m_currSelectedItemIdx = m_serverInfoList.FindIndex(server => server.srvId == selectedServerInfo?.srvId);
        if (selectedServerInfo != null)
        {
            m_currServerItem ??= CreateServerItem(
                selectedServerInfo,
                Object.Child("TopSet/CurrServerLabel"),
                new(115, -46, 0),
                false
            );
            UpdateServerItem(m_currServerItem, selectedServerInfo, false);
        }

        // The old view was built for the former list and its count, so it is replaced rather than
        // refilled.
        m_endlessView?.Destroy();
        var grid = new JxEndlessScrollView.Info
        {
            m_maxSubItem = m_serverInfoList.Count,
            m_maxColShow = 3,
            m_maxRowShow = 3,
            m_itemHeight = 80,
            m_subItemWidth = 246,
            m_clipRegion = new(0, 0, 780, 246),
            m_uiPanelDepth = 12,
            m_onSubItemUpate = OnUpdateEndlessItem,
        };
        m_endlessView = JxEndlessScrollView.Create(grid, Object, new(20, -70, 0), Vector3.One);
        // Dragging is forced from 7 servers on; with 6 or fewer the scroll view keeps its own
        // setting.
        if (m_serverInfoList.Count > ServersThatFit)
            m_endlessView.GetInChildren<ScrollView>()!.DragWhenFits = true;
    }

    public void HidePanel() => Object.SetActive(false);

    protected override void OnCreate()
    {
        m_backBtn.OnClick(HidePanel);
        m_confirmBtn.OnClick(OnSelectServerEvent);
    }

    private SceneObject CreateServerItem(ServerItem serverItemInfo, SceneObject parent, Vector3 pos, bool isSelected)
    {
        var row = m_serverItemPref.Instantiate(parent);
        row.LocalPosition = pos;
        row.SetActive(true);
        UpdateServerItem(row, serverItemInfo, isSelected);
        return row;
    }

    /// <summary>
    /// Builds the row for one cell of the grid. An index past the end yields null: with 7 servers,
    /// 0 to 6 give rows and 7 gives none.
    /// </summary>
    private SceneObject? OnUpdateEndlessItem(
        SceneObject go,
        int wrapIndex,
        int realIndex,
        int subItemIndex,
        Vector3 subItemPos
    )
    {
        if (m_serverInfoList.ElementAtOrDefault(subItemIndex) is not { } server)
            return null;
        var row = CreateServerItem(server, go, subItemPos, subItemIndex == m_currSelectedItemIdx);
        // OnClickServerItem parses this name back into the index, so it must remain a plain
        // number.
        row.Name = $"{subItemIndex}";
        row.OnClick(OnClickServerItem);
        return row;
    }

    private void OnClickServerItem(SceneObject row)
    {
        // The index is stored as well as the marks being changed, because rows built later by
        // scrolling take their mark from it.
        m_currSelectedItemIdx = JxUtils.ParseInt(row.Name);
        m_selectedServerInfo = m_serverInfoList[m_currSelectedItemIdx];
        // Searches only inside the scrolling view, so the row of the present server above it is
        // not touched.
        foreach (
            var mark in m_endlessView!.GetAllInChildren<Sprite>().Where(sprite => sprite.Object.Name == "SelectSprite")
        )
            mark.Enabled = mark.Object.Parent!.Name == row.Name;
    }

    /// <summary>
    /// With no selection, or with a server in maintenance, the player gets a message and the panel
    /// stays open. Otherwise the callback runs first and the panel is hidden after it.
    /// </summary>
    private void OnSelectServerEvent()
    {
        if (m_selectedServerInfo is not { } server)
            JxPopupWindow.ShowText("SERVER_NONE_SELECTED");
        else if (server.state == GameServers.InMaintenance)
            JxQueryWindow.Tell("JXDRAGONCORRIDOR_TITLE_6", server.maintainText);
        else
        {
            m_onSelectCallback?.Invoke(server);
            HidePanel();
        }
    }
}
