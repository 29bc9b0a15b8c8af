/*
 * Describes the steps of a cut scene as plain data. Each sealed record holds the parameters of one
 * kind of step and passes its own enDialogueActionType to the ActionMode constructor, so that tag
 * and record type agree when a step is built. DialogueMode keeps the records in playing order, and
 * the ActionControl classes for camera and characters take the matching record as their
 * constructor argument.
 */
namespace Fernreach.Client.Quests.Cutscenes;

public enum enDialogueActionType
{
    None,
    NPC_Move,
    NPC_Dialogue,
    NPC_Act,
    NPC_Create,
    NPC_Destroy,
    UI_Set,
    UI_Cinema,
    Camera_Move,
    Camera_Reset,
    Camera_Record,
    Camera_Bind,
    Effect_Play,
    NPC_Visible,
    NPC_Exclamation,
}

/// <summary>A parsed scene: its steps in order, and what to call after the last.</summary>
public sealed record DialogueMode(List<IActionMode> v_Action, Callback? v_FinishCallback);

/// <summary>One step of a scene. Characters are named "Self" or by the id of an NPC that the scene has created.</summary>
public interface IActionMode
{
    enDialogueActionType v_Type { get; }
}

public abstract record ActionMode(enDialogueActionType v_Type) : IActionMode;

/// <summary>
/// v_Dicretion is applied on arrival, not while walking: it is the way the character is turned once
/// the move has ended.
/// </summary>
public sealed record ActionMode_NPCMove(string v_NpcName, Vector3 v_TargetPos, Vector3 v_Dicretion)
    : ActionMode(enDialogueActionType.NPC_Move);

public sealed record ActionMode_NPCDialogue(string v_NpcName, string v_Context)
    : ActionMode(enDialogueActionType.NPC_Dialogue);

/// <summary>
/// v_DelayTime passes before the clip starts, and a negative one counts as 0.
/// </summary>
public sealed record ActionMode_NPCAct(string v_NpcName, string v_Act, float v_DelayTime, bool v_Loop)
    : ActionMode(enDialogueActionType.NPC_Act);

public sealed record ActionMode_NPCCreate(
    string v_NpcName,
    Vector3 v_TargetPos,
    Vector3 v_Dicretion,
    float v_LocalScale
) : ActionMode(enDialogueActionType.NPC_Create);

public sealed record ActionMode_NPCDestroy(string v_NpcName) : ActionMode(enDialogueActionType.NPC_Destroy);

public sealed record ActionMode_UISet(bool v_IsVisible) : ActionMode(enDialogueActionType.UI_Set);

public sealed record ActionMode_UICinema(bool v_IsOpen) : ActionMode(enDialogueActionType.UI_Cinema);

public sealed record ActionMode_CameraMove(Vector3 v_TargetPos, float v_SpendTime)
    : ActionMode(enDialogueActionType.Camera_Move);

/// <summary>
/// Carries no position, because the place to go back to is taken from the stack that Camera_Record
/// steps fill.
/// </summary>
public sealed record ActionMode_CameraReset() : ActionMode(enDialogueActionType.Camera_Reset);

public sealed record ActionMode_CameraRecord() : ActionMode(enDialogueActionType.Camera_Record);

public sealed record ActionMode_CameraBind(string v_BindNpcName) : ActionMode(enDialogueActionType.Camera_Bind);

/// <summary>With no live time the effect stays.</summary>
public sealed record ActionMode_EffectPlay(string v_EffectName, Vector3 v_Pos, float v_LiveTime)
    : ActionMode(enDialogueActionType.Effect_Play)
{
    public string v_EffectPath => "Effects/" + v_EffectName;
}

public sealed record ActionMode_NPCVisible(bool v_OtherPlayerVisible, bool v_OtherNPCVisible)
    : ActionMode(enDialogueActionType.NPC_Visible);

/// <summary>
/// A v_HoldTime of 0 or less is replaced by 1.
/// </summary>
public sealed record ActionMode_NPCExclamation(string v_NpcName, float v_HoldTime)
    : ActionMode(enDialogueActionType.NPC_Exclamation);
