/*
 * Shows a main task in a window with its own camera, which is off while a battle scene is open.
 * Create makes the window only for a task that exists; OnCreate publishes it through getInstance
 * and OnDestroy withdraws it, so callers must expect null.
 */
namespace Fernreach.Client.Quests.Tracker;

/// <summary>A small screen of its own that names the current main task.</summary>
public sealed class JxCityTaskWindow : Component
{
    private static JxCityTaskWindow? m_self;

    [Bound]
    private JxCityMainTaskItem m_MainTask = null!;

    [Bound]
    private Camera m_camera = null!;

    public JxCityMainTaskItem? MainTask => m_MainTask.OrNull();

    public static JxCityTaskWindow? getInstance() => m_self;

    public static void Create(TaskData? task)
    {
        if (task != null)
            ResourceMgr.CreateUiPrefab<JxCityTaskWindow>("CityTaskWindow_UIRoot").ShowCityTaskPanel(task);
    }

    public void ShowCityTaskPanel(TaskData? task)
    {
        // Comparing with false tells a row that refused the task, which is destroyed, from a
        // missing row, where nothing is done. The window itself stays.
        if (MainTask?.InitWith(task) == false)
            m_MainTask.Object.Destroy();
    }

    protected override void OnCreate()
    {
        m_self = this;
        JxAppManager.SetCameraViewportRect(m_camera);
        this.WhileAlive.Add(JxMacro.CST_BATTLE_OPEN_SCENE, () => m_camera.Enabled = false)
            .Add(JxMacro.CST_BATTLE_CLOSE_SCENE, () => m_camera.Enabled = true)
            .Add<bool>(JxMacro.CST_CITY_TASK_WINDOW, isShown => Object.SetActive(isShown));
    }

    protected override void OnDestroy() => m_self = null;
}

/// <summary>The one row of the <see cref="JxCityTaskWindow"/>.</summary>
public sealed class JxCityMainTaskItem : JxTaskItem
{
    public override bool ResetView()
    {
        if (!base.ResetView())
            return false;
        // The button's look is set here only for a running or locked task; other states keep what
        // the base class has set.
        if (m_taskBtn != null && m_data.State is TaskState.TASK_STATE_RUN or TaskState.TASK_STATE_LOCK)
            JxTaskBtn.setBtnActive(m_taskBtn.Object, m_data.state);
        return true;
    }
}
