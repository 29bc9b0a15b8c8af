/*
 * Keeps static turn counters and reacts to battle messages while the component lives: a pause
 * message sets m_isPause, a queue clear zeroes the elapsed time, and a wave clear puts the wave's
 * count back to 1.
 */
namespace Fernreach.Client.Battle.Control;

/// <summary>The counters of timed turns. Battles are fought in untimed ones, so the counters keep their starting values.</summary>
public class JxBattleTurnMgr : Component
{
    public const float CST_TURN_DURATION = 1.6f;

    public static int m_staTurnCount = 1;
    public static int m_staCurrWaveTurnCount = 1;
    public static float m_staCurrTurnPercent;
    public bool m_isPause;
    public float m_elapsedTime;

    protected override void OnCreate()
    {
        this.WhileAlive.Add<bool, int>(JxMacro.CST_ATB_PAUSE, PauseEvent)
            .Add(JxMacro.CST_CLEAR_QUEUE_PORTRAIT, ClearRunningTime)
            .Add<int>(JxMacro.CST_BATTLE_WAVE_CLEAR, WaveClear);
        // The counters are static and outlive the component, so they are reset here as well as in
        // OnDestroy.
        m_staTurnCount = m_staCurrWaveTurnCount = 1;
        m_staCurrTurnPercent = 0;
    }

    protected override void OnDestroy() => m_staTurnCount = m_staCurrWaveTurnCount = 1;

    private void PauseEvent(bool isPause, int id) => m_isPause = isPause;

    private void ClearRunningTime() => m_elapsedTime = m_staCurrTurnPercent = 0;

    private static void WaveClear(int index) => m_staCurrWaveTurnCount = 1;
}
