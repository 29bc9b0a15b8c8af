/*
 * Drives the creation scene through a static instance that other panels reach. Enabling the scene
 * starts PlayFirstPhase, which builds the set and opens the name panel; CreationPlayTwo then swaps
 * that panel for the welcome and the chosen hero. PlayerAnAction and PlayerAnActionTwo don't touch
 * the dialogue box to show a line but broadcast it, and CreationLoginDialogPanel types it. Both
 * loops watch m_OneBool, which the skip buttons clear.
 */
namespace Fernreach.Client.Login.Creation;

/// <summary>
/// Runs the creation scene. Its first phase ends in the choice of hero and name; the second shows the hero that the
/// server has accepted, while the world loads.
/// </summary>
public sealed class CreationRuleMgr : Component
{
    private const int m_totalDialogTwoNum = 4;
    private const float SecondLinePause = 2f;

    /// <summary>The pause after each line of the first sequence.</summary>
    private static readonly float[] m_firstAnimationTimeList = [1f, 1.5f, 4f, 2.3f, 2.3f, 2.3f, 2.3f, 2.3f, 1.5f];
    private static CreationRuleMgr? m_self;

    [Bound]
    public SceneObject m_InputNamePanel = null!;
    /// <summary>
    /// Set by PlayerCreatorPanel just before it sends the creation request, and read by
    /// CreateSecondAvatar. While it is empty, no hero is placed.
    /// </summary>
    public string m_ModeName = "";

    /// <summary>Where the set is built when the scene is first shown.</summary>
    [Bound]
    private SceneObject m_set = null!;

    /// <summary>
    /// Kept so that enabling the scene again doesn't build a second set. If the build gave null,
    /// the next enabling tries again.
    /// </summary>
    private SceneObject? m_built;

    [Bound]
    private SceneObject m_DialoguePanel = null!;

    [Bound]
    private SceneObject m_AnimationOne = null!;

    [Bound]
    private SceneObject m_OneSkipBtn = null!;

    [Bound]
    private SceneObject m_TwoSkipBtn = null!;

    [Bound]
    private SceneObject m_secondAvatarNode = null!;

    /// <summary>What surrounds the chosen hero in the second phase.</summary>
    [Bound]
    private SceneObject m_welcome = null!;

    /// <summary>
    /// Stays set after CreationPlayTwo has invoked it, because the second skip button invokes it
    /// too.
    /// </summary>
    private Callback? m_callBack;

    /// <summary>False once the player has skipped the dialogue.</summary>
    private bool m_OneBool = true;

    public static CreationRuleMgr? GetInstance() => m_self;

    /// <returns>The scene's root, hidden.</returns>
    public static SceneObject Create()
    {
        var root = ResourceMgr.CreateUiPrefab<CreationRuleMgr>("CreateRole").Object;
        root.SetActive(false);
        root.Position = new(0, 5000, 0);
        return root;
    }

    /// <summary>
    /// Sets m_OneBool back to true, since a skip in the first phase leaves it false and
    /// PlayerAnActionTwo would then end before its first line.
    /// </summary>
    public void CreationPlayTwo(Callback? callBack)
    {
        (m_OneBool, m_callBack) = (true, callBack);
        m_welcome.SetActive(true);
        CreateSecondAvatar();
        m_InputNamePanel.SetActive(false);
        m_callBack?.Invoke();
    }

    public IEnumerator PlayerAnAction()
    {
        var total = m_firstAnimationTimeList.Length;
        for (var line = 1; line <= total && m_OneBool; line++)
        {
            Messenger.Broadcast(JxMacro.CreationRuleDialogue, CreationLoginType.FirstStepType, line, line == total);
            yield return Wait.Seconds(m_firstAnimationTimeList[line - 1]);
        }
    }

    public IEnumerator PlayerAnActionTwo()
    {
        for (var line = 1; line <= m_totalDialogTwoNum && m_OneBool; line++)
        {
            Messenger.Broadcast(
                JxMacro.CreationRuleDialogue,
                CreationLoginType.SecondSteType,
                line,
                line == m_totalDialogTwoNum
            );
            yield return Wait.Seconds(SecondLinePause);
        }
        // Reached after the last line's own pause, so four lines keep the box up for about 8
        // seconds.
        m_DialoguePanel.SetActive(false);
    }

    protected override void OnCreate()
    {
        Scene.Find("Map_Light")?.Get<Light>()?.Color = Color.White;
        m_self = this;
        m_OneSkipBtn.OnClick(OnClickOneSkipBtn);
        m_TwoSkipBtn.OnClick(OnClickTwoSkipBtn);
        JxAppManager.SetCameraViewportRect(Object, true);
    }

    protected override void OnEnable()
    {
        // Stopping first keeps a single run alive when the scene is enabled again before the last
        // run has ended.
        StopRoutine(PlayFirstPhase);
        StartRoutine(PlayFirstPhase);
    }

    protected override void OnDestroy()
    {
        // A newer scene may already have put itself in m_self, and destroying the older one must
        // not clear that.
        if (ReferenceEquals(m_self, this))
            m_self = null;
    }

    private IEnumerator PlayFirstPhase()
    {
        JxUtils.ActiveGameObjects([m_AnimationOne, m_OneSkipBtn, m_TwoSkipBtn], false);
        yield return null;
        m_built ??= CreationSet.Build(m_set);
        m_DialoguePanel.SetActive(false);
        m_InputNamePanel.SetActive(true);
    }

    private void CreateSecondAvatar()
    {
        if (m_ModeName.Length > 0)
            Heroes.Place(m_ModeName, m_secondAvatarNode);
    }

    private void OnClickOneSkipBtn()
    {
        // The flag ends the dialogue loop at its next check, and stopping the routines ends the
        // pause they may be waiting in.
        m_OneBool = false;
        StopRoutine(PlayFirstPhase);
        StopRoutine(PlayerAnAction);
        JxUtils.ActiveGameObjects([m_DialoguePanel, m_AnimationOne, m_OneSkipBtn], false);
        m_InputNamePanel.SetActive(true);
    }

    private void OnClickTwoSkipBtn()
    {
        m_OneBool = false;
        StopRoutine(PlayerAnActionTwo);
        JxUtils.ActiveGameObjects([m_DialoguePanel, m_TwoSkipBtn], false);
        m_callBack?.Invoke();
    }
}
