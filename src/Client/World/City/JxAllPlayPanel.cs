/*
 * Shows a window with two pages, adventures and contests, of which at most one is visible. Create
 * stores the wanted page before it registers the window, and OnStart then shows that page and
 * wires the buttons. SwitchPanel fills a page from Modes the first time it is shown. The number of
 * draft entries left is brought in separately, by a routine that UpdatePvPJdlsData starts on the
 * open window.
 */
namespace Fernreach.Client.World.City;

/// <summary>The pages of the mode hub.</summary>
public enum AllPlayEnum
{
    PVE,
    PVP,
    NONE,
}

/// <summary>The mode hub: one page of adventures, one of contests against other players.</summary>
public sealed class JxAllPlayPanel : JxUIWindow
{
    public const int PvpSort = 1,
        PveSort = 2;

    private static JxAllPlayPanel? m_self;

    [Bound]
    private JxUIEnterWinPVE m_pvePart = null!;

    [Bound]
    private JxUIEnterWinPVP m_pvpPart = null!;

    [Bound]
    private SceneObject m_pveObj = null!,
        m_pvpObj = null!,
        m_btnPVE = null!,
        m_btnPVP = null!,
        m_closeBtn = null!;

    [Bound]
    private Sprite m_title = null!;

    [Bound]
    private Label m_titleLabel = null!;

    private AllPlayEnum m_type = AllPlayEnum.NONE;
    private bool m_pveInit,
        m_pvpInit;

    /// <summary>The draft's tile has not been told how many entries are left.</summary>
    private bool m_firstGoGame;

    public static JxAllPlayPanel? GetInstance() => m_self.OrNull();

    public static void Create(AllPlayEnum type)
    {
        var hub = ResourceMgr.CreateUiPrefab<JxAllPlayPanel>("JxAllPlayPanel");
        hub.m_type = type;
        // The prefab already exists at this point, so a refused window has to be destroyed here.
        if (!JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_PVP_PVE, hub.Object))
            hub.Object.Destroy();
    }

    public static void UpdatePvPJdlsData()
    {
        if (GetInstance() is not { Object.IsActive: true } hub)
            return;
        hub.m_firstGoGame = true;
        // Stopping first keeps a single routine waiting when several updates come in the same
        // frame.
        hub.StopRoutine(hub.UpJdlsData);
        hub.StartRoutine(hub.UpJdlsData);
    }

    public void OpenPvPPanel() => SwitchPanel(AllPlayEnum.PVP);

    public void OpenPvEPanel() => SwitchPanel(AllPlayEnum.PVE);

    public void ClosePanel() => JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_PVP_PVE);

    public void SwitchPanel(AllPlayEnum type)
    {
        // Each button shows along with its own page and leads to the other one: on the PVE page
        // m_btnPVE is visible, and its click opens PVP. NONE hides both pages and leaves the title
        // as it is.
        m_pveObj.IsActive = m_btnPVE.IsActive = type == AllPlayEnum.PVE;
        m_pvpObj.IsActive = m_btnPVP.IsActive = type == AllPlayEnum.PVP;
        if (type == AllPlayEnum.PVE)
        {
            (m_title.SpriteName, m_titleLabel.Key) = ("NG_TZWF", "CITY_ADVENTURE");
            if (!m_pveInit)
                m_pvePart.F_Show(Modes(PveSort));
            m_pveInit = true;
        }
        else if (type == AllPlayEnum.PVP)
        {
            (m_title.SpriteName, m_titleLabel.Key) = ("NG_ArenaPlay", "CITY_ARENA");
            if (!m_pvpInit)
                m_pvpPart.F_Show(Modes(PvpSort));
            m_pvpInit = true;
        }
    }

    protected override void OnCreate()
    {
        m_self = this;
        JxUIDataMgr.Instance.m_Target = new();
    }

    protected override void OnStart()
    {
        SwitchPanel(m_type);
        m_btnPVE.OnClick(OpenPvPPanel);
        m_btnPVP.OnClick(OpenPvEPanel);
        m_closeBtn.OnClick(ClosePanel);
    }

    /// <summary>
    /// Gives a new list in rising order of m_activeAccountLv. Rows of equal level keep the order of
    /// the table, because OrderBy is stable.
    /// </summary>
    public static List<JxLocalSystemActiveInfo> Modes(int sort) =>
        [
            .. JxPersonalityDataMgr
                .SharedInstance.Data.m_localSystemActiveInfoList.Where(row => row.m_systemSort == sort)
                .OrderBy(row => row.m_activeAccountLv),
        ];

    private IEnumerator UpJdlsData()
    {
        yield return null;
        // If the contests page is hidden after the wait of one frame, the count is not set and the
        // flag stays up.
        if (!m_firstGoGame || !m_pvpObj.IsActive)
            yield break;
        m_pvpPart.SetJdlsTimes(JxJdlsWindow.EntriesLeft);
        m_firstGoGame = false;
    }
}
