/*
 * Hosts the character, mount and badge panels and shows the one whose tab is chosen. Opening on a
 * given tab stores it in JxFunTypeBtn.FirstOpenType and then creates the window, and OnStart
 * builds two panels and one tab button for each enum value. A button broadcasts its type as
 * CST_FUNCTION_COLLECT_TYPE, and the window, which listens while it is enabled, answers with
 * ChangeFunPanel.
 */
namespace Fernreach.Client.Items.Collections;

/// <summary>The tabs of the collection window. Their names are also their text keys.</summary>
public enum FunCollectTypeBtns
{
    FUNCOLLECT_TYPE_CHARACTER = 1,
    FUNCOLLECT_TYPE_MOUNT = 2,
    FUNCOLLECT_TYPE_BADGE = 6,
}

/// <summary>The collection window.</summary>
public class JxFunCollectWin : JxUIWindow
{
    [Bound]
    public SceneObject FunTypeBtnModel = null!;

    [Bound]
    public Grid FunTypeBtnGrid = null!;

    [Bound]
    public SceneObject FuntionRoot = null!;

    [Bound]
    public Label LbTitle = null!;

    [Bound]
    public SceneObject m_mountPanel = null!;
    private SceneObject m_characterPanel = null!;
    private SceneObject m_badgePanel = null!;

    /// <summary>
    /// Leaves FirstOpenType as it was, so the window opens on the tab that was last set there, or
    /// on the character tab if none was.
    /// </summary>
    public static void Create() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_JXFUNCTIONCOLLECT);

    public static void CreateWinByCharacter() => CreateOn(FunCollectTypeBtns.FUNCOLLECT_TYPE_CHARACTER);

    public static void CreateWinFirstBadge() => CreateOn(FunCollectTypeBtns.FUNCOLLECT_TYPE_BADGE);

    public void ChangeFunPanel(FunCollectTypeBtns type)
    {
        m_characterPanel.SetActive(type == FunCollectTypeBtns.FUNCOLLECT_TYPE_CHARACTER);
        m_mountPanel.SetActive(type == FunCollectTypeBtns.FUNCOLLECT_TYPE_MOUNT);
        m_badgePanel.SetActive(type == FunCollectTypeBtns.FUNCOLLECT_TYPE_BADGE);
        LbTitle.Text = Localization.Get($"{type}");
    }

    public void ClosePanel()
    {
        CloseThisWindow();
        JxGetBadgeWindowData.GetInstance().ResetType();
    }

    protected override void OnStart()
    {
        m_characterPanel = ResourceMgr.CreateUiPrefab<JxPlayerSelectRun>("JxPlayerSelect", FuntionRoot).Object;
        m_badgePanel = JxBadgePanel.Create(FuntionRoot);
        // The panels have to exist before this loop, because Init clicks the first tab's button at
        // once and ChangeFunPanel uses all three panels.
        foreach (var type in Enum.GetValues<FunCollectTypeBtns>())
            FunTypeBtnGrid.AddRow(FunTypeBtnModel, $"{type}").Require<JxFunTypeBtn>().Init(type);
    }

    protected override void OnEnable() =>
        this.WhileEnabled.Add<FunCollectTypeBtns>(JxMacro.CST_FUNCTION_COLLECT_TYPE, ChangeFunPanel);

    private static void CreateOn(FunCollectTypeBtns tab)
    {
        JxFunTypeBtn.FirstOpenType = tab;
        Create();
    }
}
