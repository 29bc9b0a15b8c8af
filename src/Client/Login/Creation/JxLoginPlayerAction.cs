/*
 * Places the professor and broadcasts the four lines, which JxLoginDialogPanel types. Init starts
 * the routine, and CST_LOGIN_NEXT_DIALOG, sent by that panel at a tap, restarts it one line
 * further on. The position lives in m_curDialogIndex, so it outlasts a restart.
 */
namespace Fernreach.Client.Login.Creation;

/// <summary>The professor's part of the opening. The lines go on by themselves, or sooner at a tap.</summary>
public sealed class JxLoginPlayerAction : Component
{
    private const string ProfessorModel = "rbg_npc_professor";
    private const int m_totalDialogNum = 4;
    private const float LinePause = 2f;
    private const float CrossFade = 0.2f;
    private const float ContainerScale = 0.8f;
    private static readonly Vector3 ContainerPosition = new(0, 0.01f, 0);

    /// <summary>The line on screen.</summary>
    private int m_curDialogIndex = 1;

    private SceneObject? m_set;

    public void Init()
    {
        // Without a professor model the lines still run, and so the opening can still reach its
        // end.
        if (JxAvatarMgr.SharedInstance.CreateAvatar(ProfessorModel, 0, true) is { } professor)
        {
            professor.AttachTo(Object.Child("Penson")).Add<JxPetAnimationRecovery>();
            JxGameEntityUtils.PlayAnimation(professor.Get<ClipPlayer>(), "interact_1", CrossFade, true, 1f);
            var container = ResourceMgr.CreateUiPrefab("CharacterContainer")!.AttachTo(professor);
            (container.LocalPosition, container.LocalScale) = (ContainerPosition, new(ContainerScale));
        }
        // Does nothing if LoginOpening has already had the set built.
        BuildSet();
        m_curDialogIndex = 1;
        StartRoutine(PlayerAnAction);
    }

    /// <summary>The creatures already perform in the set in which the professor will stand.</summary>
    public void BuildSet() => m_set ??= CreationSet.Build(Object);

    protected override void OnCreate() => this.WhileAlive.Add(JxMacro.CST_LOGIN_NEXT_DIALOG, DoNextDialog);

    private IEnumerator PlayerAnAction()
    {
        // Counts in the field and doesn't reset it, so a restarted routine goes on from the line
        // that DoNextDialog chose.
        for (; m_curDialogIndex <= m_totalDialogNum; m_curDialogIndex++)
        {
            Messenger.Broadcast(
                JxMacro.CST_LOGIN_DIALOG_SHOW,
                LoginDialogType.SecondSteType,
                m_curDialogIndex,
                m_curDialogIndex == m_totalDialogNum
            );
            yield return Wait.Seconds(LinePause);
        }
    }

    private void DoNextDialog()
    {
        m_curDialogIndex++;
        StopRoutine(PlayerAnAction);
        StartRoutine(PlayerAnAction);
    }
}
