namespace Fernreach.Client.Ui.RedDots;

/// <summary>The red-dot nodes that templates can name. Each stands for its name as text.</summary>
public enum RedKey
{
    empty,
    taskIcon,
    taskMainBtn,
    taskDayBtn,
    taskAchBtn,
    taskRewardBtn,
    taskAchGet,
    taskDayGet,
    missionsDone,
}

/// <summary>Shows the dot of a button while its node of the red-dot tree is lit. It asks once a second.</summary>
public sealed class JxRedPoint : Component
{
    public RedKey key;
    public SceneObject? view;

    private string _id = "";
    private long _checkTime;

    public static JxRedPointManager<string> GetInstance() => JxRedPointManager<string>.GetInstance();

    public static bool Register(string id, string? parent, bool enable) => GetInstance().Register(id, parent, enable);

    public static bool Register(RedKey id, string? parent, bool enable) => Register(id.ToString(), parent, enable);

    public static bool Register(string id, RedKey parent, bool enable) => Register(id, parent.ToString(), enable);

    public static bool Register(RedKey id, RedKey parent, bool enable) => Register(id, parent.ToString(), enable);

    [Unused]
    public static bool Unregister(string id) => GetInstance().Unregister(id);

    [Unused]
    public static bool Unregister(RedKey id) => Unregister(id.ToString());

    public static bool checkEnable(string id) => GetInstance().IsEnabled(id);

    public static bool checkEnable(RedKey id) => checkEnable(id.ToString());

    public void setRedId(RedKey key)
    {
        if (key != RedKey.empty)
            setRedId(key.ToString());
    }

    public void setRedId(string id) => _id = id;

    public void SetEnable(bool enable) => view.OrNull()?.SetActive(enable);

    /// <summary>Brings the dot up to date, unless that was done less than a second ago.</summary>
    public void Refresh()
    {
        // A clock that was set back must not stop the checks until it has caught up.
        if (
            string.IsNullOrEmpty(_id)
            || view == null
            || Math.Abs(Clock.Now.Ticks - _checkTime) < TimeSpan.TicksPerSecond
        )
            return;
        _checkTime = Clock.Now.Ticks;
        SetEnable(checkEnable(_id));
    }

    protected override void OnStart()
    {
        setRedId(key);
        SetEnable(false);
    }

    protected override void OnUpdate() => Refresh();

    [ForgetsPlayer]
    private static void ForgetPlayer() => GetInstance().Release();
}
