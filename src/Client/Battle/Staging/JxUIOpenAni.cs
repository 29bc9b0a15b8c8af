namespace Fernreach.Client.Battle.Staging;

/// <summary>Plays the opening clip of the model below it once, and then lets it idle.</summary>
public sealed class JxUIOpenAni : Component
{
    public string m_startAni = "";

    protected override void OnStart() => StartRoutine(Perform);

    private IEnumerator Perform()
    {
        if (GetInChildren<ClipPlayer>() is not { } animation)
            yield break;
        JxGameEntityUtils.PlayAnimation(animation, m_startAni, 0f, false, 1f);
        yield return Wait.While(() => animation.IsPlaying(m_startAni));
        JxGameEntityUtils.PlayAnimation(animation, JxAvatarMgr.Idle, 0f, true, 1f);
    }
}
