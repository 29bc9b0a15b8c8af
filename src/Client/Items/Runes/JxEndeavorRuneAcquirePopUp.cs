/*
 * Shows the kinds of rune on the left and, for the chosen one, its details on the right together
 * with the player's spare runes. CreateWindow passes the spare runes in through SetData; a later
 * rune list from the server replaces them, and the kind on show is drawn again.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>The player's spare runes, which the catalogue counts.</summary>
public class WP_EndeavorRuneAcquireInfoData : WindowPopupModeBase
{
    public List<EndeavorItemMode> v_List = [];

    public override string v_PrefabPath => "EndeavorRuneAcquirePopUp";
}

/// <summary>The catalogue of all kinds of rune, and where each is found.</summary>
public class JxEndeavorRuneAcquirePopUp : WindowPopupBase
{
    [Bound]
    public UIEndeavorRuneAcquireLeftPanel m_leftPanel = null!;

    [Bound]
    public UIEndeavorRuneAcquireRightPanel m_rightPanel = null!;

    private List<EndeavorItemMode> m_runeList = [];
    private EndeavorItemMode? _shown;

    public static void CreateWindow(List<EndeavorItemMode> runes)
    {
        WP_EndeavorRuneAcquireInfoData data = new() { v_List = runes };
        var window = ResourceMgr.CreateUiPrefab<JxEndeavorRuneAcquirePopUp>(data.v_PrefabPath);
        // The prefab exists before the window manager is asked, so it has to be destroyed when the
        // manager does not take it.
        if (JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_RuneAcquire, window.Object))
            window.SetData(data);
        else
            window.Object.Destroy();
    }

    public override void SetData(WindowPopupModeBase data)
    {
        m_runeList = ((WP_EndeavorRuneAcquireInfoData)data).v_List;
        // The callback reads m_runeList at the time of the click, so it uses the newest list. It
        // also keeps the kind in _shown for NetworkProc.
        m_leftPanel.F_Init(kind => m_rightPanel.F_ShowItemInfo(_shown = kind, m_runeList));
    }

    public override void F_Close() => JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_RuneAcquire);

    protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);

    /// <summary>A pouch that is opened from here changes the counts.</summary>
    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg is not { msgType: ProtocolId.E_EADEAVOR_GETLIST_1701, Ok: true })
            return;
        m_runeList = EndeavorData.F_TransformData(msg.Read<RuneListSC>().runes);
        if (_shown != null)
            m_rightPanel.F_ShowItemInfo(_shown, m_runeList);
    }
}
