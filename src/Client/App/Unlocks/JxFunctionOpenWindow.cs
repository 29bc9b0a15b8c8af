/*
 * Builds an announcement from a prefab, hides it and adds it to the main screen's m_openPanelList
 * to wait its turn. A click on the cover asks the main screen to go on with the queue, then
 * destroys the window. Living rises in OnCreate and falls in OnDestroy; JxFunctionOpen reads it,
 * so hidden windows count as showing too.
 */
namespace Fernreach.Client.App.Unlocks;

/// <summary>Announces a function that has opened. The main screen queues these and shows one at a time.</summary>
public class JxFunctionOpenWindow : Component
{
    private const float FirstScale = 0.2f;
    private const float GrowSeconds = 1;
    private static readonly SystemType[] Pictured =
    [
        SystemType.E_TASK,
        SystemType.E_DARGON,
        SystemType.E_START,
        SystemType.E_PLUNDER_WAR,
    ];

    [Bound]
    public Label m_openNameLabel = null!;

    [Bound]
    public Label m_openContentLabel = null!;

    [Bound]
    public Picture m_openBuildName = null!;

    [Bound]
    public SceneObject m_coverBg = null!;

    [Bound]
    public SceneObject m_openPanel = null!;
    public int m_functionOpenType;

    /// <summary>How many there are, with those that wait their turn.</summary>
    public static int Living { get; private set; }

    public static void Create(int openType)
    {
        var window = ResourceMgr.CreateUiPrefab<JxFunctionOpenWindow>("FunctionOpenRoot", null);
        window.SetActive(false);
        window.GetOpenName(openType);
        window.InitOpenIcon(openType);
        JxCityMainUICtrl.GetInstance()?.m_openPanelList.Add(window.Object);
        window.m_functionOpenType = openType;
        JxUISystem.Instance.AddTweenSprintNew(window.m_openPanel, GrowSeconds, new(FirstScale), Vector3.One);
    }

    public void SendCreateSucces(int openType) => JxFunctionOpen.GetInstance().SendFunctionOpen(openType);

    /// <summary>
    /// The type is matched to a row's m_systemType; without such a row the name is null.
    /// </summary>
    public void GetOpenName(int openType)
    {
        m_openNameLabel.Text = JxFunctionOpenDataMgr.GetInstance().GetOpenBuildingName(openType);
        m_openContentLabel.Text = Localization.Get(
            openType == (int)SystemType.E_TASK ? "NEW_FUNCITON" : "NEW_BUILDING"
        );
    }

    /// <summary>A function without a picture of its own leaves the open padlock showing.</summary>
    public void InitOpenIcon(int openType)
    {
        if (Pictured.Contains((SystemType)openType))
            GetOpenBuildNameLoad($"Texture/FunctionOpen/{openType}");
        // Runs with or without a new texture, and has to follow the choice, since the size is
        // taken from the texture in place.
        m_openBuildName.SetNativeSize();
    }

    public void GetOpenBuildNameLoad(string load) => m_openBuildName.Texture = BuiltInAssets.Load<Texture>(load);

    protected override void OnCreate()
    {
        m_coverBg.OnClick(CoverBGListen);
        Living++;
    }

    protected override void OnDestroy()
    {
        // Falls before the broadcasts, so a listener that asks JxFunctionOpen gets a count without
        // this window.
        Living--;
        Messenger.Broadcast<JxTutorialInfo?>(JxMacro.CST_FINISHED_TUTORIAL, null);
        Messenger.Broadcast(JxMacro.CST_FINISHED_WEAK_TUTORIAL, true);
    }

    private void CoverBGListen()
    {
        // Asked while this window still exists and is still counted in Living.
        JxCityMainUICtrl.GetInstance()?.StartCreateOpenWindow();
        Object.Destroy();
    }
}
