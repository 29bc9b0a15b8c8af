/*
 * Gives a model in a window some idle life through two routines that OnEnable starts afresh: one
 * closes and reopens the eyes, the other breaks into the looping idle clip. Both work on what
 * OnCreate has gathered, the renderers for the face and the clip player for the body. Blink is
 * static, so a caller with other renderers can run the same rhythm.
 */
namespace Fernreach.Client.World.Models;

/// <summary>Keeps a model in a window alive: it idles, blinks, and now and then shows off.</summary>
public class JxUIAvatarAnimation : Component
{
    public const float BlinkSeconds = 0.1f;

    private const float CrossFade = 0.2f;

    private static readonly (float Least, float Most) BlinkPause = (3f, 6f);
    private static readonly (float Least, float Most) SpeactPause = (6f, 10f);

    public SurfaceRenderer[]? m_SMRendererArr;

    private ClipPlayer? m_animation;

    /// <summary>The seconds until the next blink.</summary>
    public static float NextBlink => Rng.Range(BlinkPause.Least, BlinkPause.Most);

    /// <summary>Shuts a model's eyes for a moment every few seconds.</summary>
    public static IEnumerator Blink(SurfaceRenderer[]? parts)
    {
        while (true)
        {
            yield return Wait.Seconds(NextBlink);
            JxCharacterDataMgr.SetEmoji(parts, EmojiType.E_EYE_CLOSE);
            yield return Wait.Seconds(BlinkSeconds);
            JxCharacterDataMgr.SetEmoji(parts, EmojiType.E_NORMAL);
        }
    }

    public void StartOrStopBlink(bool start)
    {
        // Stopping first keeps a second call from leaving two blink routines side by side.
        StopRoutine(CheckAndDoBlink);
        if (start)
            StartRoutine(CheckAndDoBlink);
    }

    protected override void OnCreate()
    {
        // Renderers assigned beforehand are kept; otherwise the children are searched.
        m_SMRendererArr ??= [.. Object.GetAllInChildren<ModelRenderer>(true)];
        m_animation = Object.Get<ClipPlayer>();
    }

    protected override void OnEnable()
    {
        StartOrStopBlink(true);
        StopRoutine(CheckAndDoSpeact);
        StartRoutine(CheckAndDoSpeact);
        JxGameEntityUtils.PlayAnimation(m_animation, JxAvatarMgr.Idle, 0f, true, 1f);
    }

    private IEnumerator CheckAndDoBlink() => Blink(m_SMRendererArr);

    private IEnumerator CheckAndDoSpeact()
    {
        // Without a clip player this ends at once, and only the blinking goes on.
        while (m_animation != null)
        {
            yield return Wait.Seconds(Rng.Range(SpeactPause.Least, SpeactPause.Most));
            JxGameEntityUtils.PlayAnimation(m_animation, JxAvatarMgr.Speact, CrossFade, false, 1f);
            // The idle clip must wait until the single-shot clip has ended, or it would cut it
            // off.
            yield return Wait.While(() => m_animation.IsPlaying(JxAvatarMgr.Speact));
            JxGameEntityUtils.PlayAnimation(m_animation, JxAvatarMgr.Idle, 0f, true, 1f);
        }
    }
}
