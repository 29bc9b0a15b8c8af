namespace Fernreach.Client.Ui.Dialogs;

/// <summary>One rising notice, which fades after a second.</summary>
public class JxComeUpTipsItem : Component
{
    private const float StaySeconds = 1;
    private const float FadeSeconds = 0.3f;

    protected override void OnStart() => StartRoutine(FadeAway);

    // Its window may hide first, which ends the routine.
    protected override void OnDisable()
    {
        Leave();
        Object.Destroy();
    }

    /// <summary>Takes the line off the list of its window.</summary>
    protected virtual void Leave() => JxComeUpTipsWindow.m_self?.m_tipsList.Remove(Object);

    private IEnumerator FadeAway()
    {
        yield return Wait.Seconds(StaySeconds);
        Object.TweenAlpha(0, FadeSeconds);
        yield return Wait.Seconds(FadeSeconds);
        Object.SetActive(false);
    }
}
