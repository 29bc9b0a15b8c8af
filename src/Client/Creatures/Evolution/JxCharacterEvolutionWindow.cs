/*
 * Runs the evolution show as a chain of routines. Show starts the looped sound, puts the old form
 * on the stage and starts Fade, which removes that form, while OnStart starts Spin beside it. When
 * Spin ends, CreateMode brings in the next form, sets m_evType to EV_AFTER and starts Drop. Finish
 * restores the scene's music, destroys the window and hands the next species id to the callback.
 */
namespace Fernreach.Client.Creatures.Evolution;

/// <summary>The show of an evolution: the old form spins away and the new one drops in. It changes nothing itself.</summary>
public class JxCharacterEvolutionWindow : Component
{
    private const string Effect = "110005";
    private const float ShowSpeed = 1.5f;
    private const float ModelScale = 150;
    private const float GlowAfter = 0.5f;
    private const float VanishAfter = 4.5f;
    private const float SpinSeconds = 10;
    private const float SpinSpeed = 200;
    private const float SpinPerFrame = 10;
    private const float DropAfter = 2.5f;
    private const float DropSeconds = 0.5f;

    private static readonly Vector3 WindowPlace = new(0, 500, 0);
    private static readonly Vector3 Ground = new(0, 16, 0);
    private static readonly Vector3 Sky = new(0, 1400, 0);

    [Bound]
    public SceneObject m_avtarRoot = null!;

    [Bound]
    public SceneObject m_effectRoot = null!;

    [Bound]
    public SceneObject m_storyBtn = null!;

    [Bound]
    public SceneObject m_skipBtn = null!;

    [Bound]
    public SceneObject m_evolutionNode = null!;

    [Bound]
    public SceneObject m_BG = null!;

    [Bound]
    public Label m_storyLabel = null!;

    private SceneObject? m_superiorAvatar;
    private Callback<int>? m_finishCallBack;
    private int m_cardId;
    private List<int> m_AllEvoList = [];
    private Type m_evType;
    /// <summary>
    /// True while the looped sound of Show is still to be stopped.
    /// </summary>
    private bool _isHumming;

    public enum Type
    {
        EV_BEFORE,
        EV_AFTER,
    }

    public static void Create(List<int> line, Card card, Callback<int>? onFinished)
    {
        var window = ResourceMgr.CreateUiPrefab<JxCharacterEvolutionWindow>("EvolutionPanel");
        window.Object.LocalPosition = WindowPlace;
        window.Show(line, card, onFinished);
    }

    public void Show(List<int> line, Card card, Callback<int>? onFinished)
    {
        JxSoundMgr.StopBgMusic();
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_RB_EVOLUTIONING, isLoop: true);
        _isHumming = true;
        (m_AllEvoList, m_cardId, m_finishCallBack, m_evType) = (line, card.cardId, onFinished, Type.EV_BEFORE);
        m_BG.SetActive(true);
        m_storyLabel.Text = Localization.Format("EVOLUTION_CONTEXT", NameOf(m_cardId));
        CreateMode(m_cardId, playIdle: false, isNext: false);
        StartRoutine(Fade);
    }

    /// <summary>0 when the line has no form after the creature's.</summary>
    public int GetNextEvoCardId() => m_AllEvoList.SkipWhile(id => id != m_cardId).ElementAtOrDefault(1);

    /// <summary>
    /// Show passes false for both flags to place the old form; Spin passes true for both to bring
    /// in the new one.
    /// </summary>
    public void CreateMode(int cardId, bool playIdle, bool isNext)
    {
        m_superiorAvatar = GrowthViews.ShowModel(m_avtarRoot, cardId, enScaleUI.scalePetEvolution, ModelScale);
        // The new form starts at height 1400, and Drop later moves it down to 16.
        m_superiorAvatar?.LocalPosition = isNext ? Sky : Ground;
        if (playIdle)
        {
            JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_RB_EVOLUTION_SUCC);
            // KeepIdle takes over the returned player and starts the idle clip whenever nothing is
            // playing, so idling follows this first clip.
            StartRoutine(KeepIdle(JxUtils.PlayAnimation(m_superiorAvatar, JxAvatarMgr.Speact, false)));
            m_storyLabel.Text = Localization.Format("EVOLUTION_FINISH", NameOf(m_cardId), NameOf(cardId));
            // From here on, StatEvolutionListen and OnCloseWindow end the show.
            m_evType = Type.EV_AFTER;
        }
        if (isNext)
            StartRoutine(Drop);
    }

    /// <summary>
    /// OnStart calls this to begin the spin. Once the new form is in, the same call closes the
    /// window instead.
    /// </summary>
    public void StatEvolutionListen()
    {
        if (m_evType == Type.EV_AFTER)
        {
            Finish();
            return;
        }
        m_BG.SetActive(false);
        StartRoutine(Spin);
    }

    public void OnSkip()
    {
        // A skip can come in the middle of the spin, when the looped sound is still on.
        StopHumming();
        Finish();
    }

    public void OnCloseWindow()
    {
        // Before the new form is in, a close request does nothing.
        if (m_evType == Type.EV_AFTER)
            Finish();
    }

    protected override void OnStart()
    {
        // The time scale belongs to the clock and not to this window, so OnDestroy has to set it
        // back to 1.
        Clock.TimeScale = ShowSpeed;
        ResourceMgr.CreateEffectByAb(m_effectRoot, Vector3.Zero, Effect);
        StatEvolutionListen();
    }

    /// <summary>The session may end during the show, and the sound would go on at the login.</summary>
    protected override void OnDestroy()
    {
        Clock.TimeScale = 1;
        StopHumming();
    }

    private static string NameOf(int species) =>
        JxCharacterDataMgr.SharedInstance.GetLocalCharacter(species)?.m_name ?? "";

    private static IEnumerator KeepIdle(ClipPlayer? clips)
    {
        while (clips != null)
        {
            if (!clips.IsPlaying())
                JxUtils.PlayAnimation(clips, JxAvatarMgr.Idle, false);
            yield return null;
        }
    }

    private IEnumerator Fade()
    {
        yield return Wait.Seconds(GlowAfter);
        m_evolutionNode.SetActive(true);
        JxUtils.PlayAnimation(m_superiorAvatar, JxAvatarMgr.Idle, true);
        yield return Wait.Seconds(VanishAfter);
        // The old form goes 5 seconds after Show (0.5 + 4.5), inside the 10 seconds of Spin. It
        // has to go before Spin calls CreateMode, because the new form is put under the same root
        // and would be destroyed with it.
        m_avtarRoot.DestroyChildren();
    }

    private IEnumerator Spin()
    {
        for (var (elapsed, frames) = (Clock.Delta, 1); elapsed <= SpinSeconds; elapsed += Clock.Delta, frames++)
        {
            // The angle adds a part for time and a part for frames: after 1 second and 60 frames
            // it is 200 + 600 = 800 degrees.
            m_avtarRoot.LocalEulerAngles = new(0, elapsed * SpinSpeed + frames * SpinPerFrame, 0);
            yield return null;
        }
        // The loop is stopped before CreateMode plays the sound of success.
        StopHumming();
        // The root still has the last angle of the spin, which the new model under it would take
        // on.
        m_avtarRoot.LocalEulerAngles = Vector3.Zero;
        CreateMode(GetNextEvoCardId() is > 0 and var next ? next : m_cardId, playIdle: true, isNext: true);
    }

    /// <summary>
    /// Spin, OnSkip and OnDestroy can all come here, so the flag lets only the first call stop the
    /// sound. A later one could cut off a sound started since, such as the one that
    /// JxUIEvolution.FinishEvolution plays.
    /// </summary>
    private void StopHumming()
    {
        if (_isHumming)
            JxSoundMgr.StopUiSoundEffect();
        _isHumming = false;
    }

    /// <summary>The way on is offered only once the new form stands on the stage.</summary>
    private IEnumerator Drop()
    {
        // The buttons change places 3 seconds after the new form is made: 2.5 of waiting and 0.5
        // of falling.
        yield return Wait.Seconds(DropAfter);
        m_superiorAvatar?.TweenPosition(Ground, DropSeconds).Unscaled = false;
        yield return Wait.Seconds(DropSeconds);
        m_storyBtn.SetActive(true);
        m_skipBtn.SetActive(false);
    }

    private void Finish()
    {
        // A second press on a window already being destroyed must not run the callback again.
        if (Object.IsDoomed)
            return;
        JxSceneMgr.Instance?.PlayCurrentSceneBgmRes(loop: true, needReplay: true);
        Object.Destroy();
        // The callback receives 0 when the line ends with the creature's species.
        m_finishCallBack?.Invoke(GetNextEvoCardId());
    }
}
