namespace Fernreach.Client.World.Scenes;

// Asking the server for another scene.
public partial class JxSceneDataMgr
{
    /// <summary>Whether the player surfed before the journey that now awaits its answer.</summary>
    private bool? _surfedBeforeTransmit;

    /// <param name="isBuyMapSuccess">Skips the portal shortcut, the lock, the right to travel and the question.</param>
    /// <returns>Whether the player is on the way: walking to a portal, being asked, or waiting for the server.</returns>
    public static bool TransmitToTargetScene(int sceneId, bool isBuyMapSuccess = false, bool isShowTips = true)
    {
        if (sceneId == 0 || !JxMainPlayerController.MayGo())
            return false;
        string? whyElsewhere = null;
        if (!isBuyMapSuccess)
        {
            if (SeekTransmitPos(sceneId))
                return true;
            if (!ContentConditionForCheckPointId(sceneId))
            {
                whyElsewhere = WhyClosed(SharedInstance.GetAreaInfo(sceneId)!);
                sceneId = CheckTransmitByAround(sceneId);
            }
            if (sceneId == 0 || !CheckRightToTravel())
                return false;
        }

        var store = SharedInstance;
        if (store.GetAreaInfo(sceneId) is not { } area || OfferEntry(area))
            return false;
        store.targetAreaInfo = area;
        if (!isBuyMapSuccess && isShowTips && store.IsShowTransmitTips)
        {
            store.ShowTransmit(whyElsewhere);
            return true;
        }
        if (whyElsewhere != null)
            JxPopupWindow.ShowPopupWindow(whyElsewhere);
        store.TransmitToTarget();
        return true;
    }

    /// <summary>Sends the player to an area's arrival point with no question, unless entry has to be bought first.</summary>
    public static void TransmitToTargetForSceneId(int checkPointId)
    {
        if (
            checkPointId != 0
            && JxMainPlayerController.MayGo()
            && SharedInstance.GetAreaInfo(checkPointId) is { } area
            && !OfferEntry(area)
        )
            SendTransmitMessage(area);
    }

    public static void SendTransmitMessage(JxLocalRBAreaInfo area) =>
        SendTransmitMessage(
            area.m_id,
            JxUtils.ParseVector3(area.m_checkPointTransferPos),
            area.m_id,
            area.m_isWaterPos
        );

    public static void SendTransmitMessage(int sceneId, Vector3 point, int checkPointId, bool isTpWater)
    {
        var player = JxMainPlayerController.SharedInstance;
        SharedInstance._surfedBeforeTransmit ??= player?.IsSurfing;
        PrepareArrival(isTpWater);
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_EnterSceneCS_2005,
            new EnterSceneCS
            {
                sceneId = sceneId,
                checkPointId = checkPointId,
                x = point.X,
                y = point.Y,
                z = point.Z,
                dir = player?.Object.EulerAngles.Y ?? 0,
            }
        );
    }

    public static void SendVisitNpcMessage(int npcId) =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_VisitNPCCS_2010, new VisitNPCCS { npcId = npcId });

    /// <summary>Walks the player to this map's portal to an area, if it has one.</summary>
    public static bool SeekTransmitPos(int areaId) => SeekTransmitPos(JxSceneMgr.Instance?.GetTransmitName(areaId));

    public static bool SeekTransmitPos(string? transmitName)
    {
        if (JxSceneMgr.FindPortal(transmitName) == null || !JxMainPlayerController.MayGo())
            return false;
        JxMainPlayerController.SharedInstance?.F_SetFollowTargetNull();
        JxSceneMgr.SeekTransmitPos(transmitName);
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL);
        return true;
    }

    /// <summary>The first open neighbour of an area. With none it says so and gives 0.</summary>
    public static int CheckTransmitByAround(int areaId)
    {
        if (GetAreaPortalList(areaId)?.Find(portal => ContentConditionForCheckPointId(portal.m_areaId)) is { } way)
            return way.m_areaId;
        JxPopupWindow.ShowText("MAP_NOT_OPEN");
        return 0;
    }

    /// <summary>Offers what an open area asks for before it lets the player in: today's pass, or its map.</summary>
    /// <returns>Whether something is missing.</returns>
    public static bool OfferEntry(JxLocalRBAreaInfo area)
    {
        if (
            JxBranchMapDataMgr.Instance.GetBranchMapInfo(area.m_id) is not { opening: false } branch
            || !ContentConditionForCheckPointId(area.m_id)
        )
            return OfferMapIfUnbought(area);
        JxBranchMapWindow.Create(branch, BranchMapOpenType.Current);
        return true;
    }

    private static bool OfferMapIfUnbought(JxLocalRBAreaInfo area)
    {
        if (
            SharedInstance.GetUnLockCondition(area.m_unlockCondition) is not { m_id: > 0, m_unLockCost: > 0 } condition
            || JxPersonalityDataMgr.SharedInstance.IsHasBuyThisMap(condition.m_unLockCost)
        )
            return false;
        (m_lockMapId, m_isComingToMapId) = (condition.m_unLockCost, area.m_id);
        JxQueryWindow.Ask("DO_LOOK", Localization.Get("MAPLOCK_TIPS1"), GoToBuyMapPanel);
        return true;
    }

    public static void GoToBuyMapPanel() =>
        WindowPopupBase.F_Create<JxBuyMapPanel>(new WP_BuyMapData { v_commodityID = m_lockMapId });

    public static string QuestionAbout(JxLocalRBAreaInfo? area) =>
        area == null
            ? Localization.Get("TRANSMIT_TO_TARGET")
            : Localization.Format(
                area.m_id == JxSceneMgr.Instance?.AreaInfo?.m_id ? "TRANSMIT_TO_ENTRANCE" : "TRANSMIT_TO_AREA",
                area.m_areaName
            );

    /// <param name="reason">Why the player is to go there, when they have named another place.</param>
    public void ShowTransmit(string? reason = null) =>
        AskBeforeTransmit(targetAreaInfo, TransmitToTarget, CancelTransmit, reason);

    public void AskBeforeTransmit(
        JxLocalRBAreaInfo? area,
        Callback confirmed,
        Callback? cancelled,
        string? reason = null
    ) =>
        JxQueryWindow.ShowQueryWindow(
            Localization.Get("TRANSMIT"),
            reason == null ? QuestionAbout(area) : $"{reason}\n{QuestionAbout(area)}",
            Localization.Get("TRANSMIT"),
            null,
            Localization.Get("NEXT_TIME_NO_MORE"),
            confirmed,
            cancelled,
            CheckNoLongerDisplay,
            isCheck: true,
            isOneBtn: false
        );

    public void TransmitToTarget()
    {
        if (targetAreaInfo != null)
            SendTransmitMessage(targetAreaInfo);
    }

    public void CancelTransmit()
    {
        Messenger.Broadcast(JxMacro.CST_CLICK_CITY_TASK_ITEM, 0);
        JxMainPlayerController.SharedInstance?.SetNoneSeekType();
        Messenger.Broadcast(JxMacro.E_SEEK_TO_PVP_NPC, 0, false);
    }

    private static void PrepareArrival(bool onWater)
    {
        JxMainPlayerController.SharedInstance?.m_IsTpWater = onWater;
        SurfingMgr.RequestSurfing(onWater);
    }

    /// <summary>The surfing creature was changed for the destination, so a player who stays gets back what they had.</summary>
    private void SettleTransmit(bool isAllowed)
    {
        if (isAllowed)
            JxMainPlayerController.m_finishTransmit = false;
        else
        {
            _isLeavingBranchMap = false;
            if (_surfedBeforeTransmit is { } surfed && surfed != JxMainPlayerController.SharedInstance?.m_IsTpWater)
                PrepareArrival(surfed);
        }
        _surfedBeforeTransmit = null;
    }

    private static void BuyMapSuccessEvent(bool isSuccess)
    {
        if (isSuccess && JxMainPlayerController.SharedInstance is { IsTouchProtal: true })
            TransmitToTargetScene(m_isComingToMapId, isBuyMapSuccess: true);
    }

    /// <summary>The story grants the right in time; until then a month card does, which is offered.</summary>
    private static bool CheckRightToTravel()
    {
        var tasks = JxTaskController.GetInstance();
        if (JxMonthCardDataMgr.Instance.MonthCardFunctionIsOpen(MonthCardPerk.MapTransmit) || tasks.IsCanTransmit())
            return true;
        var taskName = JxTaskDataMgr.SharedInstance.GetTaskInfo(tasks.CanTransmitTaskId)?.questName ?? "";
        JxMonthCardWindow.OfferFor(MonthCardPerk.MapTransmit, taskName, "MONTH_CARD_FUCN_TIPS_1");
        return false;
    }
}
