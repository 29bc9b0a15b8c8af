namespace Fernreach.Client.World.Maps;

/// <summary>Tells which patch of grass a tuft belongs to.</summary>
public sealed class GrassInfoMode : Component
{
    public JxLocalRbGrassInfo? v_GrassMode;
}

/// <summary>A tuft of tall grass that sways, and shakes when somebody walks into it.</summary>
public sealed class RbGrassAnimation : Component
{
    private const int IdleType = 0;
    private const int ShakeType = 1;
    private const string Idle = "idle";
    private const string Shake = "shake";

    [Bound]
    private SceneObject m_staticGrass = null!;

    [Bound]
    private ClipPlayer m_animation = null!;

    private bool mPlaying;

    public bool IsInCamera() =>
        CameraMgr.Existing is not { } view
        || view.Camera.WorldToViewport(Object.Position) is { X: >= 0 and <= 1, Y: >= 0 and <= 1 };

    /// <param name="type">0 sways for good; any other shakes once.</param>
    public void PlayAnim(int type)
    {
        StopRoutine(CheckShakeFin);
        mPlaying = type != IdleType;
        JxUtils.PlayAnimation(m_animation, mPlaying ? Shake : Idle, isLoop: !mPlaying);
        if (mPlaying)
            StartRoutine(CheckShakeFin);
    }

    public void PlayShakeFinished()
    {
        if (mPlaying)
            PlayAnim(IdleType);
    }

    // Tufts are pooled, so each starts afresh whenever it is shown.
    protected override void OnEnable()
    {
        mPlaying = false;
        m_staticGrass.SetActive(!JxSceneDataMgr.SharedInstance.IsCurrSceneHideGrasses());

        // The delay keeps the tufts from swaying in step.
        CallLater(DelayPlayIdle, Rng.Value);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (
            other.Object.Tag is JxTagLayer.PlayerTag or JxTagLayer.GrassPet
            && !mPlaying
            && m_staticGrass.IsActive
            && IsInCamera()
        )
            PlayAnim(ShakeType);
    }

    private void DelayPlayIdle()
    {
        if (!mPlaying)
            PlayAnim(IdleType);
    }

    private IEnumerator CheckShakeFin()
    {
        while (m_animation.IsPlaying(Shake))
            yield return null;
        PlayShakeFinished();
    }
}
