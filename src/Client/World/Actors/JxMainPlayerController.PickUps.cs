/*
 * Plays out a pick-up in three forms that share one frame: lock the screen, stoop, tell the
 * server, stand up, unlock. Items and chests are carried to the end by a coroutine. Task objects
 * go through followTarget and a progress bar instead, whose callback reports the object and sets
 * off to the task's NPC. The lock taken in Stoop is given back at the end of whichever path took
 * it.
 */
namespace Fernreach.Client.World.Actors;

// Stooping for items, chests and the objects of tasks. A rider takes them without getting down.
public sealed partial class JxMainPlayerController
{
    /// <summary>
    /// Far longer than the coroutines need: a chest waits longest, 0.8 + 1.5 + 0.5 = 2.8 seconds,
    /// and each path hides the lock itself.
    /// </summary>
    private const float PickUpLockSeconds = 30f;
    private const float StoopSeconds = 0.8f,
        RiseSeconds = 1f;
    private const float ChestOpeningSeconds = 1.5f,
        ChestRiseSeconds = 0.5f;
    /// <summary>
    /// Equal to an item's stoop and rise together, 0.8 + 1 = 1.8 seconds.
    /// </summary>
    private const float CollectSeconds = 1.8f;

    public void OnHandlePickUpItem(int itemId, SceneObject pickUpItem)
    {
        if (IsRoutineRunning(DestroyPickUpItem))
            return;
        Messenger.Broadcast<bool, SceneObject?>(JxMacro.SetInteractive, false, null);
        if (!m_isRide)
            LookAtTarget(pickUpItem);
        Stoop();
        StartRoutine(DestroyPickUpItem(itemId, pickUpItem));
    }

    public void OnHandleChestPickUpItem(JxChampionChest chest)
    {
        Stoop();
        StartRoutine(DestroyChestPickUpItem(chest));
    }

    public void F_PickUpTaskItem(SceneObject pickUpObj)
    {
        followTarget = pickUpObj;
        LookAtTarget(pickUpObj);
        Stoop();
        CallLater(OnPlayIdleAnim, CollectSeconds);
        JxShowTitleBarController.Instance?.Show(pickUpObj, OnHandleProgressFinish);
    }

    [Unused]
    public void DelayShowPopupTips(string? chat, float delayTime)
    {
        if (!string.IsNullOrEmpty(chat))
            CallLater(() => JxPopupWindow.ShowPopupWindow(chat), delayTime);
    }

    private void Stoop()
    {
        JxLockScreenWindow.Create(PickUpLockSeconds);
        StopRunning();
        if (!m_isRide)
            PlayAnimation(PickUpClip, false);
    }

    /// <summary>
    /// Chooses by isMove, so a player who is moving by the time the clip ends goes on running
    /// instead of freezing in the idle pose.
    /// </summary>
    private void OnPlayIdleAnim()
    {
        SetCurrentAniName();
        if (isMove)
            HandleEnterRun();
        else
            HandleEnterIdle();
    }

    private IEnumerator DestroyPickUpItem(int itemId, SceneObject item)
    {
        // The key has to be kept across the waits, because ActivizeJosystick takes it back at the
        // end.
        var key = Joystick.SharedInstance?.ForbidJosystick();
        if (!m_isRide)
            yield return Wait.Seconds(StoopSeconds);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PickupItemCS_2009, new PickupItemCS { id = itemId });
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_ITEM_PICK_UP);
        JxSceneMgr.Instance?.RemovePickUpItem(item);
        JxUtils.DestroyGo(item);
        yield return Wait.Seconds(RiseSeconds);
        OnPlayIdleAnim();
        Joystick.SharedInstance?.ActivizeJosystick(key);
        JxLockScreenWindow.Hide();
    }

    private IEnumerator DestroyChestPickUpItem(JxChampionChest chest)
    {
        if (!m_isRide)
            yield return Wait.Seconds(StoopSeconds);
        // In a Duplicate area the chest is known by the number in its object's name, elsewhere by
        // its Index, so the two requests are not interchangeable.
        if (Store.IsCurAreaType(AreaType.SceneType_Duplicate))
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_DUP_BoxReward_251050,
                new DoubleZoneBoxRewardCS { id = JxUtils.ParseInt(chest.Object.Name) }
            );
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_CHAMPION_REWARD_GET_2504,
                new GetChampionChestsCS { chestId = chest.Index }
            );
        chest.PlayChestAnimation();
        yield return Wait.Seconds(ChestOpeningSeconds);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_ITEM_PICK_UP);
        JxUtils.DestroyGo(chest.Object);
        yield return Wait.Seconds(ChestRiseSeconds);
        OnPlayIdleAnim();
        JxLockScreenWindow.Hide();
    }

    private void OnHandleProgressFinish()
    {
        JxLockScreenWindow.Hide();
        // F_PickUpTaskItem put the object here. If it was cleared while the bar ran, the lock is
        // lifted all the same, but nothing is reported and no walk starts.
        if (followTarget is not { } collected)
            return;
        var id = JxUtils.ParseInt(collected.Name);
        JxSceneDataMgr.SendVisitNpcMessage(id);
        (followTarget, isPickItem) = (null, false);
        StopRoutine(OnProgressFinishToNpc);
        StartRoutine(OnProgressFinishToNpc(id));
    }

    /// <summary>Sets off to whoever misses what was found.</summary>
    private IEnumerator OnProgressFinishToNpc(int objectId)
    {
        yield return null;
        ExitNavMesh();
        if (JxTaskController.GetInstance().TaskAskingFor(objectId) is { completeNpc: not 0 } task)
            SeekNpcForTask(task, task.completeNpc);
    }
}
