namespace Fernreach.Client.Util.Timers;

/// <summary>Runs one callback after a delay, on an object of its own that it then destroys.</summary>
public class Timing : Component
{
    private Callback? m_CallBack;

    public static void F_Timing(float time, Callback? callback) =>
        new SceneObject("定时器:" + callback).Add<Timing>().SetTiming(time, callback);

    public void SetTiming(float time, Callback? callback)
    {
        m_CallBack = callback;
        CallLater(TimingCallBack, time);
    }

    private void TimingCallBack()
    {
        m_CallBack?.Invoke();
        Object.Destroy();
    }
}
