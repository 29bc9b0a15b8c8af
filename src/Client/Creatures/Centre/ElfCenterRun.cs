using System.Collections;

namespace Fernreach.Client.Creatures.Centre;

/// <summary>The routines of the creature centre's hub.</summary>
public class ElfCenterRun : Component
{
    private const float StepTime = 0.1f,
        DrainPerStep = 0.1f;

    private Slider? m_UIProgressBar;

    [Unused]
    public void OpenElfCenterRun() => StartRoutine(ElfCenterRuning);

    [Unused]
    public void CloseElfCenterRune() => StopRoutine(ElfCenterRuning);

    [Unused]
    public void OpenElfCenterRun1(Slider bar)
    {
        m_UIProgressBar = bar;
        StartRoutine(ElfCenterRuning1);
    }

    [Unused]
    public void CloseElfCenterRune1() => StopRoutine(ElfCenterRuning1);

    [Unused]
    public void OpenElfCenterRun2() => StartRoutine(ElfCenterRuning2);

    [Unused]
    public void CloseElfCenterRune2() => StopRoutine(ElfCenterRuning2);

    [Unused]
    public void OpenElfCenterRun3() => StartRoutine(ElfCenterRuning3);

    [Unused]
    public void CloseElfCenterRune3() => StopRoutine(ElfCenterRuning3);

    public void OpenElfCenterRun4() => StartRoutine(ElfCenterRuning4);

    public void CloseElfCenterRune4() => StopRoutine(ElfCenterRuning4);

    protected override void OnEnable()
    {
        if (Object.Find("Body/MyComputer") is not { IsActive: true })
            return;
        CloseElfCenterRune4();
        OpenElfCenterRun4();
    }

    /// <summary>What a page does from time to time. The hub has nothing to renew.</summary>
    protected virtual IEnumerator ElfCenterRuning()
    {
        yield break;
    }

    private static IEnumerator Pause()
    {
        yield return Wait.Seconds(StepTime);
    }

    /// <summary>Takes one step off the bar, and goes on stepping only while it is empty. Else the page's own routine begins.</summary>
    private IEnumerator ElfCenterRuning1()
    {
        do
        {
            m_UIProgressBar!.Value = Math.Max(m_UIProgressBar.Value - DrainPerStep, 0);
            yield return Wait.Seconds(StepTime);
        } while (m_UIProgressBar.Value <= 0);
        CloseElfCenterRune();
        OpenElfCenterRun();
    }

    private IEnumerator ElfCenterRuning2() => Pause();

    private IEnumerator ElfCenterRuning3() => Pause();

    private IEnumerator ElfCenterRuning4() => Pause();
}
