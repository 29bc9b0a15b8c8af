/*
 * Performs the steps that act on characters. Apart from creating, destroying and changing
 * visibility, they look their character up by name through DialogueControl when they run, so an
 * NPC must have been created before a step names it. A step ends by calling Finish, either at once
 * or from the callback of a navigation, a timer or the dialogue popup. Where the character to act
 * on is missing, moving, acting and exclaiming return without it, and the scene stops there until
 * it is skipped. F_Cancel undoes or stops what the step has begun, except for destroying, which
 * has no undo.
 */
namespace Fernreach.Client.Quests.Cutscenes;

/// <summary>Creates an NPC on the player's layer, which no step hides.</summary>
public sealed class ActionControl_NPCCreate(ActionMode_NPCCreate step) : ActionControl
{
    private const float NamePlateDelay = 0.05f;

    /// <summary>
    /// The NPCs that scenes have created, by name. It is static because the steps are separate
    /// objects and share it.
    /// </summary>
    public static readonly Dictionary<string, JxCharacterControllerBase> v_AllCloneEntity = [];

    private JxCharacterControllerBase? m_Control;

    public override void F_Execute()
    {
        // A key whose value is null counts as free, which is why the entry is written below with
        // the indexer: Add would throw on the leftover key.
        if (v_AllCloneEntity.GetValueOrDefault(step.v_NpcName) != null)
        {
            Complain($"{step.v_NpcName} is there already.");
            return;
        }
        m_Control = DialogueControl.F_CreateNPC(step.v_NpcName, step.v_TargetPos, step.v_Dicretion);
        if (m_Control == null)
            return;
        m_Control.Object.LocalScale = Vector3.One * step.v_LocalScale;
        JxCommon.ChangedAllChildrenLayer(m_Control.Object, JxTagLayer.Layer_Player);
        // The name plate is fetched and given its layer separately, a moment after the NPC.
        // F_Cancel does not stop this timer, so the callback has to cope with an NPC that has
        // gone.
        DelayControl.F_Create(NamePlateDelay, DelaySetTitleLayer);
        v_AllCloneEntity[step.v_NpcName] = m_Control;
        Finish();
    }

    public override void F_Cancel()
    {
        if (v_AllCloneEntity.ContainsKey(step.v_NpcName))
            DialogueControl.F_DestroyNPC(step.v_NpcName);
    }

    private void DelaySetTitleLayer()
    {
        if (m_Control.OrNull()?.GetNameController is { } plate)
            JxCommon.ChangedAllChildrenLayer(plate.Object, JxTagLayer.Layer_Player);
    }
}

/// <summary>
/// Does not override F_Cancel, so a skip does not bring the NPC back.
/// </summary>
public sealed class ActionControl_NPCDestroy(ActionMode_NPCDestroy step) : ActionControl
{
    public override void F_Execute()
    {
        DialogueControl.F_DestroyNPC(step.v_NpcName);
        Finish();
    }
}

public sealed class ActionControl_NPCMove(ActionMode_NPCMove step) : ActionControl
{
    /// <summary>
    /// Stays null if the character was not found, and F_Cancel then has nothing to restore.
    /// </summary>
    private JxCharacterControllerBase? m_Control;
    private Vector3 m_OldPos;
    private Vector3 m_OldDirection;

    public override void F_Execute()
    {
        if ((m_Control = DialogueControl.F_GetEntityControl(step.v_NpcName)) == null)
            return;
        (m_OldPos, m_OldDirection) = (m_Control.Object.Position, m_Control.GetCurrDirection());
        // Falls back to "move" both when the clip player has no "run" and when there is no clip
        // player at all.
        m_Control.PlayAnimation(m_Control.GetInChildren<ClipPlayer>()?["run"] != null ? "run" : "move", isLoop: true);
        m_Control.StartAutoNavigate(step.v_TargetPos, MoveFinish);
    }

    public override void F_Cancel()
    {
        if (m_Control == null)
            return;
        // Position and direction go back to those noted before the walk, even if the step had
        // already finished. The player's own controller is stopped with an explicit idle state,
        // other characters without one.
        m_Control.Object.Position = m_OldPos;
        m_Control.SetCurrDirection(m_OldDirection);
        if (m_Control is JxMainPlayerController player)
            player.StopMove(CharacterState.IDLE);
        else
            m_Control.StopMove();
    }

    /// <summary>
    /// The character may have gone while it walked. Finish is called regardless, so that the scene
    /// goes on.
    /// </summary>
    private void MoveFinish()
    {
        m_Control.OrNull()?.SetAgentDirection(step.v_Dicretion);
        m_Control.OrNull()?.PlayRest();
        Finish();
    }
}

/// <summary>Plays a clip once through, even a looping one, and goes back to idling.</summary>
public sealed class ActionControl_NPCAct(ActionMode_NPCAct step) : ActionControl
{
    /// <summary>
    /// Holds the timer of the delay first and that of the clip afterwards, so F_Cancel stops
    /// whichever was started last.
    /// </summary>
    private DelayControl? m_DelayControl;

    public override void F_Execute() =>
        m_DelayControl = DelayControl.F_Create(Math.Max(step.v_DelayTime, 0), DelayCallback);

    public override void F_Cancel() => m_DelayControl.OrNull()?.F_Stop();

    private void DelayCallback()
    {
        // Looked up only after the delay, so it finds the character as it is now, not as it was
        // when the step began.
        if (DialogueControl.F_GetEntityControl(step.v_NpcName) is not { } character)
            return;
        // PlayAnimation returns the time to wait, and the step ends after it whether or not v_Loop
        // is set.
        m_DelayControl = DelayControl.F_Create(character.PlayAnimation(step.v_Loop, step.v_Act), () =>
        {
            Finish();
            character.OrNull()?.PlayRest();
        });
    }
}

public sealed class ActionControl_NPCDialogue(ActionMode_NPCDialogue step) : ActionControl
{
    private const int MillisecondsPerLine = 500;

    /// <summary>
    /// Finish is handed to the popup, which thereby decides when the step ends. The speaker is
    /// passed on without a check for null.
    /// </summary>
    public override void F_Execute() =>
        UIDialoguePopup.F_Create(
            DialogueControl.F_GetEntityControl(step.v_NpcName),
            step.v_Context,
            MillisecondsPerLine,
            Finish
        );

    public override void F_Cancel() => UIDialoguePopup.m_inst?.F_Clear();
}

public sealed class ActionControl_NPCExclamation(ActionMode_NPCExclamation step) : ActionControl
{
    private DelayControl? m_DelayControl;

    public override void F_Execute()
    {
        if (DialogueControl.F_GetEntityControl(step.v_NpcName) is not { } character)
            return;
        character.GetNameController?.ShowInteractionBtn(
            JxShowNameController.InteractionType.TriggerEvent,
            null,
            default,
            null,
            default,
            null,
            isHide: true,
            autoHide: true
        );
        // A hold time of 2.5 is used as it is, while 0 or -1 becomes 1.
        m_DelayControl = DelayControl.F_Create(step.v_HoldTime > 0 ? step.v_HoldTime : 1, () =>
        {
            Finish();
            character.OrNull()?.GetNameController?.HideInteractionBtn(true);
        });
    }

    public override void F_Cancel() => m_DelayControl.OrNull()?.F_Stop();
}

public sealed class ActionControl_NPCVisible(ActionMode_NPCVisible step) : ActionControl
{
    public override void F_Execute()
    {
        SetOtherPlayerVisible(step.v_OtherPlayerVisible);
        SetOtherNPCVisible(step.v_OtherNPCVisible);
        Finish();
    }

    /// <summary>
    /// No earlier visibility is stored; each flag is simply inverted. A step that hid other players
    /// with false shows them again with true.
    /// </summary>
    public override void F_Cancel()
    {
        SetOtherPlayerVisible(!step.v_OtherPlayerVisible);
        SetOtherNPCVisible(!step.v_OtherNPCVisible);
    }

    /// <summary>
    /// Pets have a layer of their own and are switched together with the players, or they would be
    /// left standing without them.
    /// </summary>
    private static void SetOtherPlayerVisible(bool isVisible)
    {
        DialogueMgr.ShowLayer(JxTagLayer.Layer_OtherPlayer, isVisible);
        DialogueMgr.ShowLayer(JxTagLayer.Layer_Pet, isVisible);
    }

    private static void SetOtherNPCVisible(bool isVisible) => DialogueMgr.ShowLayer(JxTagLayer.Layer_Npc, isVisible);
}
