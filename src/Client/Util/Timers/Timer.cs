namespace Fernreach.Client.Util.Timers;

/// <summary>One timer of <see cref="TimerMgr"/>.</summary>
public sealed class Timer
{
    private readonly object? m_arg;
    private float m_elapsed;
    private float m_interval;

    public Timer(TimerCallBack callback, float interval, bool repeat) =>
        (CallBack, m_interval, Repeat) = (callback, interval, repeat);

    public Timer(TimerCallBack1 callback, float interval, bool repeat, object? arg) =>
        (CallBack1, m_interval, Repeat, m_arg, CallBackArgNum) = (callback, interval, repeat, arg, 1);

    public bool Repeat { private get; set; }
    public bool Enable { get; set; } = true;
    public bool Pause { get; set; }
    public int CallBackArgNum { get; set; }
    public TimerCallBack? CallBack { get; }
    public TimerCallBack1? CallBack1 { get; }

    /// <summary>Whichever callback the timer has.</summary>
    internal Delegate Handler => (Delegate?)CallBack ?? CallBack1!;

    /// <summary>Takes a new period and counts it from now.</summary>
    public void SetDelay(float delay)
    {
        m_elapsed = 0;
        ResetDelay(delay);
    }

    /// <summary>Takes a new period and keeps the time already counted.</summary>
    public void ResetDelay(float delay)
    {
        m_interval = delay;
        Enable = true;
    }

    public void Update(float time)
    {
        // A timer belongs to an object; one without an owner could never be stopped with it.
        if (Handler.Target == null)
            Enable = false;
        m_elapsed += time;
        if (!Enable || m_elapsed <= m_interval)
            return;

        if (Repeat)
            m_elapsed = 0;
        else
            Enable = false;
        if (CallBackArgNum == 0)
            CallBack?.Invoke();
        else if (CallBackArgNum == 1)
            CallBack1?.Invoke(m_arg);
    }
}
