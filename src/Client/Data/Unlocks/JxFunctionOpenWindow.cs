/*
 * Builds the window that announces an opened function and moves the queue on when it closes.
 * Create fills a hidden window and adds it to the main screen's m_openPanelList. CoverBGListen
 * starts the next one or clears the shared flag that OnCreate sets, then destroys this window, and
 * OnDestroy reports both tutorials as finished.
 */
namespace Fernreach.Client.Data.Unlocks;

/// <summary>Announces a function that has opened. The main screen queues these and shows one at a time.</summary>
public class JxFunctionOpenWindow : Component
{
    private const int TaskFunction = 2008;
    private const float FirstScale = 0.2f;
    /// <summary>
    /// Only these types show a picture; 4002, for example, loads FunctionOpen_4002.png.
    /// </summary>
    private static readonly int[] Pictured = [TaskFunction, 4001, 4002, 4003];

    [Bound]
    public Label m_openNameLabel = null!;

    [Bound]
    public Label m_openContentLabel = null!;

    [Bound]
    public Picture m_openBuildName = null!;

    [Bound]
    public SceneObject m_openPanel = null!;
    public int m_functionOpenType;

    public static void Create(int openType)
    {
        var window = ResourceMgr.CreateUiPrefab<JxFunctionOpenWindow>("FunctionOpenRoot", null);
        window.SetActive(false);
        window.m_functionOpenType = openType;
        window.m_openNameLabel.Text = JxFunctionOpenDataMgr.GetInstance().GetOpenBuildingName(openType);
        // Both texts are lookup keys, so their spelling has to match the localisation table.
        window.m_openContentLabel.Text = Localization.Get(openType == TaskFunction ? "NEW_FUNCITON" : "NEW_BUILDING");
        window.m_openBuildName.SetActive(Pictured.Contains(openType));
        if (Pictured.Contains(openType))
            window.m_openBuildName.Texture = JxFileUtils.CreateTextureFromFile($"FunctionOpen_{openType}.png");
        JxUISystem.Instance.AddTweenSprintNew(window.m_openPanel, 1, new(FirstScale), Vector3.One);
        JxCityMainUICtrl.GetInstance()?.m_openPanelList.Add(window.Object);
    }

    public void SendCreateSucces() => JxFunctionOpen.GetInstance().SendFunctionOpen(m_functionOpenType);

    protected override void OnCreate() => JxFunctionOpen.m_isShowFunctionOpenPanel = true;

    protected override void OnDestroy()
    {
        // The type is written out because a bare null gives the compiler nothing to infer it from.
        Messenger.Broadcast<JxTutorialInfo?>(JxMacro.CST_FINISHED_TUTORIAL, null);
        Messenger.Broadcast(JxMacro.CST_FINISHED_WEAK_TUTORIAL, true);
    }

    private void CoverBGListen()
    {
        // While windows are waiting the flag stays true.
        if (JxCityMainUICtrl.GetInstance() is { m_openPanelList.Count: > 0 } city)
            city.StartCreateOpenWindow();
        else
            JxFunctionOpen.m_isShowFunctionOpenPanel = false;
        Object.Destroy();
    }
}
