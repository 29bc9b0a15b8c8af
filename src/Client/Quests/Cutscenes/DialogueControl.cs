/*
 * Plays a scene as a chain. ExecuteAction builds the control for one step, pushes it on a stack
 * and runs it; when the control calls back, a DelayControl leads to the step with the next index.
 * Past the last step, AllActionFinish tells the owner and frees the player, while F_Exit breaks
 * the chain with a flag and unwinds the stack. The static methods find, make and remove characters
 * by name, through a dictionary in ActionControl_NPCCreate that all scenes share.
 */
namespace Fernreach.Client.Quests.Cutscenes;

/// <summary>Runs the steps of one scene, each when the one before has finished.</summary>
public sealed class DialogueControl
{
    public const string Self = "Self";
    private const float StepPause = 0.01f;

    private readonly DialogueMode m_Mode;
    private readonly Stack<ActionControl> m_HaveExecute = [];
    private int m_ActionIndex;
    /// <summary>
    /// Stays set once F_Exit has run, so a pause already under way ends without starting another
    /// step.
    /// </summary>
    private bool _hasExited;

    /// <summary>Takes the world from the player and starts the scene.</summary>
    public DialogueControl(DialogueMode mode)
    {
        m_Mode = mode;
        JxMainPlayerController.SharedInstance?.F_SetJotickState(true);
        JxMainPlayerController.SharedInstance?.StopMove(CharacterState.IDLE);
        JxLockScreenWindow.Hide();
        DialogueMgr.F_SetUILayerVisible(false);
        // The first step runs before the constructor returns, so everything above must be done by
        // then.
        ExecuteAction(0);
    }

    /// <summary>
    /// Self stands for the player; other names must be in v_AllCloneEntity. An unknown name is
    /// logged and gives null, which callers have to handle.
    /// </summary>
    public static JxCharacterControllerBase? F_GetEntityControl(string npcName)
    {
        var character =
            npcName == Self
                ? JxMainPlayerController.SharedInstance
                : ActionControl_NPCCreate.v_AllCloneEntity.GetValueOrDefault(npcName);
        if (character == null)
            Log.Error($"Cut scene: nobody is called {npcName}.");
        return character.OrNull();
    }

    /// <summary>
    /// The name doubles as the numeric NPC id, so text that is not an integer gives null, as does a
    /// missing map. The new character is not entered in v_AllCloneEntity here, and until it is,
    /// F_GetEntityControl and F_DestroyNPC cannot find it.
    /// </summary>
    public static JxCharacterControllerBase? F_CreateNPC(string npcName, Vector3 pos, Vector3 direction)
    {
        if (!int.TryParse(npcName, out var id) || JxSceneMgr.Instance is not { } map)
            return null;
        var npc = JxCharacterControllerMgr.CreateNpcEntity(new RbMapNpcInfo { m_npcId = id }, map.m_tileMapRoot, []);
        if (npc != null)
            (npc.Object.Position, npc.Object.LocalEulerAngles, npc.Object.LocalScale) = (pos, direction, Vector3.One);
        return npc;
    }

    public static void F_DestroyNPC(string npcName)
    {
        if (ActionControl_NPCCreate.v_AllCloneEntity.Remove(npcName, out var npc))
            npc.OrNull()?.Object.Destroy();
        else
            Log.Error($"Cut scene: {npcName} is not there to leave.");
    }

    /// <summary>Gives back the stick, the camera and the name plates.</summary>
    public static void ReleasePlayer()
    {
        var player = JxMainPlayerController.SharedInstance;
        CameraMgr.Existing?.SetLookTarget(player?.Object);
        CameraMgr.Existing?.m_DontUpdate = false;
        DialogueMgr.F_SetUILayerVisible(true);
        player?.GoOnAfterScene();
    }

    /// <summary>Undoes the steps so far, the last first.</summary>
    public void F_Exit()
    {
        _hasExited = true;
        // Popping empties the stack, so a second call undoes nothing.
        while (m_HaveExecute.TryPop(out var control))
            control.F_Cancel();
    }

    private static ActionControl? ControlFor(IActionMode mode) =>
        mode switch
        {
            ActionMode_NPCMove step => new ActionControl_NPCMove(step),
            ActionMode_NPCDialogue step => new ActionControl_NPCDialogue(step),
            ActionMode_NPCAct step => new ActionControl_NPCAct(step),
            ActionMode_NPCCreate step => new ActionControl_NPCCreate(step),
            ActionMode_NPCDestroy step => new ActionControl_NPCDestroy(step),
            ActionMode_UISet step => new ActionControl_UISet(step),
            ActionMode_UICinema step => new ActionControl_UICinema(step),
            ActionMode_CameraMove step => new ActionControl_CameraMove(step),
            ActionMode_CameraReset => new ActionControl_CameraReset(),
            ActionMode_CameraRecord => new ActionControl_CameraRecord(),
            ActionMode_CameraBind step => new ActionControl_CameraBind(step),
            ActionMode_EffectPlay step => new ActionControl_EffectPlay(step),
            ActionMode_NPCVisible step => new ActionControl_NPCVisible(step),
            ActionMode_NPCExclamation step => new ActionControl_NPCExclamation(step),
            _ => null,
        };

    private void ExecuteAction(int actionIndex)
    {
        m_ActionIndex = actionIndex;
        if (actionIndex >= m_Mode.v_Action.Count)
        {
            AllActionFinish();
            return;
        }
        var step = m_Mode.v_Action[actionIndex];
        if (ControlFor(step) is not { } control)
        {
            Log.Error($"Cut scene: there is no step {step.v_Type}.");
            return;
        }
        // Pushed before it runs, so that a skip in the middle of a long step undoes that step too.
        // The callback is also set first, because a step may finish inside F_Execute.
        m_HaveExecute.Push(control);
        control.m_CallBack = ActionFinishCallback;
        control.F_Execute();
    }

    /// <summary>
    /// The next step follows only if the overlay still exists after the pause. A step that closes
    /// the overlay passes this test because the overlay lives on while it fades.
    /// </summary>
    private void ActionFinishCallback() => DelayControl.F_Create(StepPause, DelayOperation);

    private void DelayOperation()
    {
        if (!_hasExited)
            ExecuteAction(m_ActionIndex + 1);
    }

    private void AllActionFinish()
    {
        // For scenes started by DialogueMgr this empties its list, so IsPlaying is already false
        // when the player is released.
        m_Mode.v_FinishCallback?.Invoke();
        ReleasePlayer();
        JxTutorialMgr.Restart();
    }
}
