/*
 * Plays a timed wave and then tells whoever opened the window. The WP_SurfingAnimation carries the
 * callback to SetData, which starts the routine that closes the panel and invokes it.
 */
namespace Fernreach.Client.World.Scenes;

/// <summary>Opens the <see cref="SurfingAnimationPanel"/>.</summary>
public sealed class WP_SurfingAnimation : WindowPopupModeBase
{
    public int v_SurfingPetId;
    public Callback? v_Callback;

    public override string v_PrefabPath => "UIWindows/SurfingAnimationPanel";
}

/// <summary>The wave that sweeps over the screen while the player mounts the surfing creature.</summary>
public sealed class SurfingAnimationPanel : WindowPopupBase
{
    private const float Seconds = 1.5f;

    [Bound]
    private SceneObject m_EffOne = null!;

    [Bound]
    private SceneObject m_EffTwo = null!;

    private Callback? m_Callback;

    public override void SetData(WindowPopupModeBase data)
    {
        m_Callback = ((WP_SurfingAnimation)data).v_Callback;
        // A second SetData starts the time over. Otherwise the first routine would close the panel
        // early and both would invoke the newer callback.
        StopRoutine(SurfingAnimation);
        StartRoutine(SurfingAnimation);
    }

    private IEnumerator SurfingAnimation()
    {
        // Switching off first restarts effects that are still active from an earlier showing.
        JxUtils.ActiveGameObjects([m_EffOne, m_EffTwo], false);
        JxUtils.ActiveGameObjects([m_EffOne, m_EffTwo], true);
        yield return Wait.Seconds(Seconds);
        F_Close();
        m_Callback?.Invoke();
    }
}
