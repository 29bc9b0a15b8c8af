namespace Fernreach.Client.Util.Timers;

/// <summary>Timers on game time, advanced once a frame. Starting an id replaces the timer that runs under it.</summary>
public class JxTimerMgr : Component
{
    private static JxTimerMgr? m_self;

    private readonly List<JxTimer> m_timerList = [];

    public delegate void TimerCallBack();

    public static void StartTimer(JxTimerID timerID, float delay, TimerCallBack callBack, bool repeate = false)
    {
        if (m_self == null)
            Log.Error($"There is nothing to run the timer {timerID} yet.");
        else
            m_self._StartTimer(timerID, delay, callBack, repeate);
    }

    public static void StopTimer(JxTimerID timerId) => m_self?._StopTimer(timerId);

    public void _StartTimer(JxTimerID timerID, float delay, TimerCallBack callBack, bool repeate = false)
    {
        _StopTimer(timerID);
        m_timerList.Add(new JxTimer(timerID, delay, callBack, repeate));
    }

    public void _StopTimer(JxTimerID timerID) => m_timerList.RemoveAll(timer => timer.timerID == timerID);

    protected override void OnCreate()
    {
        Object.KeepAcrossScenes();
        m_self = this;
    }

    // Callbacks change the list at once, and a timer that one of them starts already counts this frame.
    protected override void OnUpdate()
    {
        for (var index = 0; index < m_timerList.Count; index++)
        {
            var timer = m_timerList[index];
            timer.elapsed += Clock.Delta;
            if (timer.elapsed < timer.delay)
                continue;
            timer.elapsed = 0;
            timer.isSpent = !timer.repeate;
            Log.Guard(timer.callBack.Invoke, this);
        }
        m_timerList.RemoveAll(timer => timer.isSpent);
    }

    protected override void OnDestroy() => m_self = null;

    private sealed record JxTimer(JxTimerID timerID, float delay, TimerCallBack callBack, bool repeate)
    {
        public float elapsed;
        public bool isSpent;
    }
}
