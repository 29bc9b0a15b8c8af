/*
 * Shows fatigue against its maximum, and asks the server for new data once the recovery time has
 * run out or fatigue is full. CountTiredTime starts that wait, one at a time.
 */
namespace Fernreach.Client.World.City;

// The fatigue bar. The server regenerates; the screen only knows when to ask.
public sealed partial class JxCityMainUICtrl
{
    [Bound]
    private Label m_tiredLabel = null!;

    [Bound]
    private Sprite m_tiredSprite = null!;

    public static void SendTiredTime() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_GET_TIRED_DATA_9102, new RecoverFatigueCS());

    private void UpdateTired()
    {
        int max = JxUserDataMgr.SharedInstance.GetMaxTired();
        m_tiredLabel.Text = $"{Player.GetTired()}/{max}";
        // The maximum is taken as at least 1 to avoid a division by zero; 30 of 120 gives 0.25.
        m_tiredSprite.GetInParents<Slider>()!.Value = Player.GetTired() / (float)Math.Max(max, 1);
    }

    public void CountTiredTime()
    {
        if (JxGetTiredData.GetInstance().m_tiredRemainTime > 0 && !IsRoutineRunning(AwaitRecovery))
            StartRoutine(AwaitRecovery);
    }

    private IEnumerator AwaitRecovery()
    {
        var timer = JxGetTiredData.GetInstance();
        // A remaining time of 90 ends 90 seconds after m_lastTime. It is then zeroed, so
        // CountTiredTime starts no new wait until another time is stored.
        do yield return null;
        while (!JxGetTiredData.IsFull && Clock.RealTime - timer.m_lastTime < timer.m_tiredRemainTime);
        (timer.m_lastTime, timer.m_tiredRemainTime) = (Clock.RealTime, 0);
        SendTiredTime();
    }
}
