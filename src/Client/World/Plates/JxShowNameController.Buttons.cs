/*
 * Runs the buttons of a name plate: left, middle, right, and a flag that takes the middle one's
 * place for tasks and alerts. The shorter Show methods all end in ShowInteractionBtn, which stores
 * the callbacks, sets the sprites and may start a timer that hides them. A click hides the buttons
 * if asked to and then runs the stored callback. Whether the middle button or the flag is active
 * also counts in the rest of the class, where it raises the name's rank and claims room for the
 * flag. PlaceButtons is called from there while the name moves.
 */
namespace Fernreach.Client.World.Plates;

// Three buttons in a row, and in the middle one's place a flag for tasks and alerts.
public sealed partial class JxShowNameController
{
    private const float AutoHideSeconds = 1;

    /// <summary>
    /// Indexed by the value of InteractionType, so a new member needs its sprite at the same
    /// position: TaskSideFinish is 10 and gives side_finish.
    /// </summary>
    private static readonly string[] InteractionSprites =
    [
        "",
        "pickup_bg",
        "pickup_bg",
        "exclamation_bg",
        "fishing_bg",
        "addfriend_bg",
        "checkplayer_bg",
        "vs_bg",
        "make_point",
        "main_unfinish",
        "side_finish",
        "main_finish",
        "side_receive",
    ];

    [Bound]
    public Sprite IntercationBtn1 = null!;

    [Bound]
    public Sprite IntercationBtn2 = null!;

    [Bound]
    public Sprite IntercationBtn3 = null!;

    [Bound]
    public Sprite m_intercationFlagBtn = null!;

    /// <summary>
    /// The middle button and the flag share m_Interaction2.
    /// </summary>
    private Callback? m_Interaction1,
        m_Interaction2,
        m_Interaction3;
    private bool m_isHide = true;

    public enum InteractionType
    {
        None,
        Dialog,
        PickUpItem,
        TriggerEvent,
        Fishing,
        AddFriend,
        CheckPlayerInfo,
        InteractionVs,
        CheckPoint,
        TaskUnFinish,
        TaskSideFinish,
        TaskMainFinish,
        TaskSideReceive,
    }

    /// <summary>
    /// A value beyond the table gives an empty name instead of an exception.
    /// </summary>
    public static string GetInteractionSpriteName(InteractionType type) =>
        InteractionSprites.ElementAtOrDefault((int)type) ?? "";

    /// <summary>
    /// The range relies on the four task members standing together, from 9 to 12; a member put
    /// between them would count as a flag too.
    /// </summary>
    public static bool IsTaskIntercation(InteractionType type) =>
        type
            is InteractionType.TriggerEvent
                or (>= InteractionType.TaskUnFinish and <= InteractionType.TaskSideReceive);

    /// <summary>The flag that an NPC shows for a task.</summary>
    public static InteractionType GetInteractionType(TaskData? task)
    {
        if (task is null or { State: TaskState.TASK_STATE_COMPLETE or TaskState.TASK_STATE_LOCK })
            return InteractionType.None;
        // An offer gets the same flag for a story task as for a side task, as the kind is looked
        // at only below.
        if (task.State == TaskState.TASK_STATE_NOTRECEIVE)
            return InteractionType.TaskSideReceive;
        var isReady = JxTaskItem.CheckTaskComponent(task, isCheck: true);
        if (task.Kind != TaskKind.TASK_TYPE_MAIN)
            return isReady ? InteractionType.TaskSideFinish : InteractionType.TaskUnFinish;
        // A story task that asks for a visit counts as finished before it is ready, provided the
        // scene knows the NPC to be visited. If it does not, the flag stays TaskUnFinish.
        return
            isReady
            || (
                JxTaskModel.Of(task) is { conditionType: TaskConditions.Visit } visit
                && JxSceneDataMgr.SharedInstance.GetNpcInfo(visit.conditionArgs) != null
            )
            ? InteractionType.TaskMainFinish
            : InteractionType.TaskUnFinish;
    }

    public static void SetInteractionBtn(Sprite button, InteractionType type)
    {
        if (type == InteractionType.None)
            button.SetActive(false);
        else
            Show(button, GetInteractionSpriteName(type));
    }

    public void ShowInteractionOne(
        InteractionType type,
        Callback? callback = null,
        bool isHide = false,
        bool autoHide = false
    ) => ShowInteractionTwo(type, callback, InteractionType.None, null, isHide, autoHide);

    /// <summary>
    /// The second button is the right one; the left and, for a flag type, the plain middle one are
    /// hidden.
    /// </summary>
    public void ShowInteractionTwo(
        InteractionType type,
        Callback? callback,
        InteractionType secondType,
        Callback? secondCallback,
        bool isHide,
        bool autoHide
    ) => ShowInteractionBtn(type, callback, InteractionType.None, null, secondType, secondCallback, isHide, autoHide);

    /// <summary>Sets the middle, left and right buttons. The talk button never displaces a flag.</summary>
    /// <param name="isHide">A click hides them.</param>
    /// <param name="autoHide">They go by themselves after a moment.</param>
    public void ShowInteractionBtn(
        InteractionType type2,
        Callback? callback2,
        InteractionType type1,
        Callback? callback1,
        InteractionType type3,
        Callback? callback3,
        bool isHide,
        bool autoHide
    )
    {
        // Returns before anything is changed, so the flag keeps its callback, and a timer that is
        // running goes on.
        if (type2 == InteractionType.Dialog && m_intercationFlagBtn.Object.IsActive)
            return;
        // A timer left from an earlier call would hide the new buttons too soon.
        StopRoutine(AutoHide);
        (m_isHide, m_Interaction1, m_Interaction2, m_Interaction3) = (isHide, callback1, callback2, callback3);
        SetInteractionBtn(IntercationBtn1, type1);
        SetInteractionBtn(IntercationBtn3, type3);
        var isFlag = IsTaskIntercation(type2);
        SetInteractionBtn(IntercationBtn2, isFlag ? InteractionType.None : type2);
        // A flag type shows the flag and hides the middle button, and None hides both. Another
        // type, such as Fishing, sets the middle button and leaves the flag as it is.
        if (isFlag || type2 == InteractionType.None)
            SetInteractionBtn(m_intercationFlagBtn, type2);
        if (autoHide)
            StartRoutine(AutoHide);
    }

    public void HideInteractionBtn(bool close)
    {
        if (!close)
            return;
        foreach (
            var button in (ReadOnlySpan<Sprite>)
                [IntercationBtn1, IntercationBtn2, IntercationBtn3, m_intercationFlagBtn]
        )
            button.SetActive(false);
    }

    public void ClickIntercationBtn(SceneObject clicked)
    {
        // Hides first, because the callback may show the next set of buttons on this same plate.
        HideInteractionBtn(m_isHide);
        if (clicked == IntercationBtn1.Object)
            m_Interaction1?.Invoke();
        else if (clicked == IntercationBtn2.Object || clicked == m_intercationFlagBtn.Object)
            m_Interaction2?.Invoke();
        else if (clicked == IntercationBtn3.Object)
            m_Interaction3?.Invoke();
    }

    /// <summary>A title and a raised name lift the buttons, which would cover them.</summary>
    private void PlaceButtons() =>
        Object.Child("Interaction").LocalPosition =
            Vector3.Up
            * (
                Math.Max(m_namePanel.Object.LocalPosition.Y, 0)
                + (m_TitleSprite.Object.IsActive ? m_TitleSprite.Height : 0)
            );

    private IEnumerator AutoHide()
    {
        // The wait can be cut short by StopRoutine, so each new showing with autoHide gets its
        // full second. When it ends, the flag goes along with the three buttons, whatever m_isHide
        // says.
        yield return Wait.Seconds(AutoHideSeconds);
        HideInteractionBtn(true);
    }
}
