namespace Fernreach.Client.World.Scenes;

// What the server reports about the scene, and the load that follows a scene message.
public partial class JxSceneDataMgr
{
    /// <summary>These four ids all stand for the first scene.</summary>
    private const int FirstAlias = 110000001,
        LastAlias = 110000004;

    /// <summary>The seconds after which a leader who travels hears that the mate is still busy.</summary>
    private const float PatienceOfLeader = 4;

    /// <summary>Where the server has the player already, while they are still busy here.</summary>
    private SceneSC? _nextScene;

    /// <returns>False when the loading screen refuses.</returns>
    public static bool LoadScene(string sceneName, bool isLoadTileMap, bool isloginFlash) =>
        AsyncLoadingScene.LoadingScene(sceneName, isLoadTileMap, isloginFlash) != null;

    /// <summary>Forgets a scene that waits to be loaded, as it would replace the login scene.</summary>
    public static void CancelPendingLoad()
    {
        if (m_self is not { } store)
            return;
        store._nextScene = null;
        JxAppManager.v_Instance.StopRoutine(store.DelayTansfer);
        JxAppManager.v_Instance.StopRoutine(store.KeepAskingToLoad);
    }

    public string GetRealEngineSceneId() => $"{FindArea(m_CurrentSceneId)?.m_areaResName ?? m_CurrentSceneId}";

    public void ToLoadMap() => LoadWhenPossible(withTransition: false);

    private static bool IsOwn(int playerId) => playerId == JxPlayer.sharedInstance.GetId();

    private static void LoadSceneFinish()
    {
        if (AsyncLoadingScene.CurrentLoadScene != JxAppManager.LoginSceneName)
        {
            ResourceMgr.CreateUiPrefab("sceneobj")?.Name = "SceneObj";
            ResourceMgr.CreateUiPrefab("CurrencyBar");
            if (SharedInstance.IsCurAreaType(AreaType.SceneType_Duplicate))
                ResourceMgr.CreateUiPrefab("DupHud");
            else if (SharedInstance.IsCurAreaType(AreaType.SceneType_Champion))
                ResourceMgr.CreateUiPrefab("TowerHud");
        }
    }

    private static void ChangeMount(MountSC mount)
    {
        var showsMounts = !CheckAreaTypeIfSociaty();
        if (IsOwn(mount.playerId))
        {
            var petId = JxSceneMgr.MountCreatureOf(mount.mountingPetId);
            JxPlayer.sharedInstance.SetMountPetId(petId);
            if (showsMounts)
                JxMainPlayerController.SharedInstance?.ChangeRide(petId);
        }
        else if (showsMounts)
            JxSceneMgr.Instance?.ChangeOtherMountPet(mount);
    }

    private static void ChangeSkin(SkinInfoSyncS change)
    {
        var model = JxUIDataMgr.Instance.GetPlayerAvatarName(change.skinInfo?.titleId ?? 0);
        if (string.IsNullOrEmpty(model))
            return;
        if (!IsOwn(change.playerId))
            JxSceneMgr.Instance?.ChangeOtherPlayerAvatar(change.playerId, model);
        else if (JxMainPlayerController.SharedInstance?.ChangeAvatar(model) == true)
        {
            JxPlayer.sharedInstance.SetPortrait(model);
            JxPlayer.sharedInstance.m_avatarName = model;
        }
    }

    private static void Rename(ResetNameSC change)
    {
        if (IsOwn(change.playerId))
            JxMainPlayerController.SharedInstance?.ChangeName(change.resetName ?? "");
        else
            JxSceneMgr.Instance?.ChangePlayerShowName(change);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_MOUNT_RIDE_MOUNT_1441 when msg.Accept(out MountSC mount):
                ChangeMount(mount);
                break;
            case ProtocolId.E_GetSceneCS_2001 when msg.Accept(out SceneSC scene):
                HearOfScene(scene);
                break;
            case ProtocolId.E_GetScenePosInfoCS_2004
                when msg.Accept(out ScenePosInfoSC positions) && _nextScene == null:
                JxSceneMgr.Instance?.UpdateOtherPlayerInfo(positions.playerPosInfo);
                break;
            case ProtocolId.E_EnterSceneCS_2005:
                SettleTransmit(msg.Accept());
                break;
            case ProtocolId.E_ReceiveAreaRewardCS_2011 when msg.Accept(out ReceiveAreaRewardSC rewards):
                GetAreaRewardList(rewards.areaReceivedRewards);
                break;
            case ProtocolId.E_STATUE_INFO_2014 or ProtocolId.E_SOCIATY_STATUE_9022:
                msg.Accept();
                break;
            case ProtocolId.E_RANKING_TITLE_LIST_2203 when msg.Accept(out RankingTitleListSC titles):
                rangKingList = titles.titles;
                Messenger.Broadcast(JxMacro.CST_UPDATE_TITLE);
                break;
            case ProtocolId.E_PLAYERSELECT_2301 when msg.Accept(out SkinInfoSyncS skin):
                ChangeSkin(skin);
                break;
            case ProtocolId.E_CONFIRM_RENAME_MSG_6002 when msg.Accept(out ResetNameSC name):
                Rename(name);
                break;
        }
    }

    /// <summary>
    /// A partner is taken along once they have read or chosen to the end. Who has asked for the journey themselves goes at once,
    /// and in a dungeon there is no staying behind.
    /// </summary>
    private void HearOfScene(SceneSC scene)
    {
        _nextScene = scene;
        if (JxAppManager.v_Instance.GetFirstEnterGame)
            EnterNextScene();
        else if (JxMainPlayerController.m_finishTransmit && !IsCurAreaType(AreaType.SceneType_Duplicate))
        {
            Attention.WhenFree(EnterNextScene);
            if (_nextScene != null)
                JxAppManager.v_Instance.CallLater(TellLeader, PatienceOfLeader);
        }
        else
            Attention.AfterBattle(EnterNextScene);
    }

    /// <summary>The map on which the player is already, but for a battle or a window on the last one; else null.</summary>
    public JxLocalRBAreaInfo? NextArea => _nextScene is { } scene ? GetAreaInfo(scene.sceneId) : null;

    private void TellLeader()
    {
        if (_nextScene != null)
            JxTeamDataMgr.Instance.TellBusy();
    }

    /// <summary>Only the last of the scenes that came meanwhile is still the right one.</summary>
    private void EnterNextScene()
    {
        if (_nextScene is not { } scene)
            return;
        _nextScene = null;
        SwitchScene(scene);
    }

    private void SwitchScene(SceneSC scene)
    {
        // Whoever wished to travel has settled by then what they arrive on; a partner is taken along as they stand.
        bool isTakenAlong = JxMainPlayerController.m_finishTransmit;
        JxMainPlayerController.m_finishTransmit = false;
        if (_isLeavingBranchMap && GetCurrentAreaInfo() is { } left)
            Attention.WhenFree(() => JxPopupWindow.ShowText("MAP_PASS_ENDED", left.m_areaName));
        (m_CurrentSceneId, _isLeavingBranchMap) = (scene.sceneId, false);
        UpdateBranchMap();
        if (m_CurrentSceneId is >= FirstAlias and <= LastAlias)
            m_CurrentSceneId = CST_FIRST_SCENE_ID;

        (PlayerInfoList, PickUpList, m_UnLockBarriersIds) = (
            scene.playerSceneInfo,
            scene.pickupItem,
            scene.areaBarrier
        );
        foreach (var own in PlayerInfoList.Where(player => IsOwn(player.id)))
            TakeOwnEntry(own, isTakenAlong);
        GetAreaRewardList(scene.areaReceivedRewards);
        GetRecordSceneIdList(scene.recordSceneIds);
        UIWeatherMgr.F_SetWeather();
        Messenger.Broadcast(JxMacro.CST_SWITCH_SCENE);

        if (JxAppManager.v_Instance.GetFirstEnterGame)
            ToLoadMap();
        else
            JxAppManager.v_Instance.StartRoutine(DelayTansfer);
    }

    private void TakeOwnEntry(PlayerSceneInfo own, bool isTakenAlong)
    {
        m_currentCheckPointId = own.checkPointId == 0 ? CST_FIRST_SCENE_ID : own.checkPointId;
        if (JxMainPlayerController.SharedInstance is { } player)
        {
            player.SetPortalPoint(new(own.x, own.y, own.z), own.dir);
            if (isTakenAlong)
                player.m_IsTpWater = own.surfPetId != 0;
            CameraMgr.SharedInstance.SetLookTarget(player.Object);
        }
        else
            JxInteractionDataMgr.SharedInstance.InitData(own.isShieldFight, own.isRingFight);
    }

    private IEnumerator DelayTansfer()
    {
        var transition = ScreenTransition.Close();
        yield return Wait.Seconds(ScreenTransition.ClosingSeconds);
        LoadWhenPossible(withTransition: true);
        yield return null;
        JxUtils.DestroyGo(transition);
    }

    private void LoadWhenPossible(bool withTransition)
    {
        JxAppManager.v_Instance.StopRoutine(KeepAskingToLoad);
        JxAppManager.v_Instance.StartRoutine(KeepAskingToLoad(withTransition));
    }

    // The store already holds the new scene, so a refused load must not be forgotten.
    private IEnumerator KeepAskingToLoad(bool withTransition)
    {
        while (AsyncLoadingScene.mStaIsLoadingNow)
            yield return null;
        while (!LoadScene(GetRealEngineSceneId(), isLoadTileMap: true, withTransition))
        {
            yield return null;
            yield return Wait.Until(() =>
                JxExternalResDownloadDataMgr.SharedInstance.IsNewestVer() && !AsyncLoadingScene.mStaIsLoadingNow
            );
        }
    }
}
