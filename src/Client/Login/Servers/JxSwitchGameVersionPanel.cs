/*
 * Describes the free and the deluxe version and lets the player choose one. OnCreate wires the
 * buttons and fills in the tips, as rows or as one joined label depending on m_uiType. Both
 * buttons lead to Choose, which only broadcasts the choice in the login scene, but elsewhere
 * records it and returns to the login.
 */
namespace Fernreach.Client.Login.Servers;

/// <summary>Presents the two versions of the game side by side, in the login scene and in the settings.</summary>
public sealed class JxSwitchGameVersionPanel : Component
{
    /// <summary>
    /// Tips are numbered from 1, so the free version uses the keys FREE_VER_TIPS_1 to
    /// FREE_VER_TIPS_5.
    /// </summary>
    private const int MAX_TIPS_ITEM = 5;
    private const string FreeTips = "FREE_VER_TIPS_";
    private const string DeluxeTips = "DELUXE_VER_TIPS_";

    /// <summary>0 is the full layout, with a picture and a row for each line; any other has one label a version.</summary>
    public int m_uiType;
    /// <summary>
    /// Layout 0 needs the close button, the picture, both row templates and both grids; any other
    /// layout needs the two labels instead. Those of the other layout may stay null.
    /// </summary>
    public SceneObject? m_closeBtn;
    public Picture? m_bgTex;
    public SceneObject? m_freeTipsItem;
    public SceneObject? m_deluxeTipsItem;
    public Grid? m_freeTipsGrid;
    public Grid? m_deluxeTipsGrid;
    public Label? m_freeTipsLb;
    public Label? m_deluxeTipsLb;

    [Bound]
    private SceneObject m_freeBtn = null!;

    [Bound]
    private SceneObject m_deluxeBtn = null!;

    public void ClosePanel() => Object.SetActive(false);

    protected override void OnCreate()
    {
        m_freeBtn.OnClick(OnFreeBtnEvent);
        m_deluxeBtn.OnClick(OnDeluxeBtnEvent);
        if (m_uiType != 0)
        {
            m_freeTipsLb!.Text = string.Join('\n', Tips(FreeTips));
            m_deluxeTipsLb!.Text = string.Join('\n', Tips(DeluxeTips));
            // Leaves before the close button is wired, as this layout need not have one.
            return;
        }
        // If the file can't be loaded, the background keeps its present texture and size.
        if (JxFileUtils.CreateTextureFromFile("switch_game_ver_bg.png") is { } picture)
            (m_bgTex!.Texture, m_bgTex.Size) = (picture, new Vector2(picture.Width, picture.Height));
        m_closeBtn!.OnClick(ClosePanel);
        AddRows(m_freeTipsGrid!, m_freeTipsItem!, "freeItem", FreeTips);
        AddRows(m_deluxeTipsGrid!, m_deluxeTipsItem!, "deluxeItem", DeluxeTips);
    }

    protected override void OnEnable() =>
        m_deluxeBtn.GetInChildren<Label>(true)!.Text = Localization.Get("DUP_BTN_ENTER");

    private static IEnumerable<string> Tips(string prefix) =>
        Enumerable.Range(1, MAX_TIPS_ITEM).Select(line => Localization.Get(prefix + line));

    /// <summary>
    /// Copies the template once for each tip, naming the copies from 1, as in freeItem1, and
    /// switches each on after its text is set.
    /// </summary>
    private static void AddRows(Grid grid, SceneObject template, string name, string prefix)
    {
        foreach (var (index, tip) in Tips(prefix).Index())
        {
            var row = template.Instantiate(grid.Object);
            row.Name = name + (index + 1);
            row.GetInChildren<Label>(true)!.Text = tip;
            row.SetActive(true);
        }
        grid.ArrangeLater();
    }

    private void OnFreeBtnEvent() => Choose(false, "DELUXE_VER_TIPS_03");

    private void OnDeluxeBtnEvent() => Choose(true, "DELUXE_VER_TIPS_02");

    /// <summary>
    /// The login scene gets the broadcast even if that version is already chosen. Elsewhere the
    /// same version only shows a message.
    /// </summary>
    private void Choose(bool second, string alreadyThereKey)
    {
        if (Scene.Name == JxAppManager.GetLoginWindowSceneName())
        {
            Messenger.Broadcast(JxMacro.SWITCH_SERVER_LIST, second);
            ClosePanel();
        }
        else if (second == JxAppManager.m_staCurrEnterDeluxeVer)
            JxPopupWindow.ShowText(alreadyThereKey);
        else
        {
            (JxAppManager.m_needAutoLoginGameServer, JxAppManager.m_staCurrEnterDeluxeVer) = (true, second);
            // Both static flags are set before this call, so that they already hold when the login
            // scene starts.
            JxAppManager.GobackToLoginWindow();
        }
    }
}
