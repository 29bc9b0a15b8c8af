/*
 * Passes server messages about the world on to the managers that keep or show their data. Store
 * serves JxAppManager and OnMainScreen serves JxCityMainUICtrl, each picking its cases by message
 * type. Neither keeps any state of its own.
 */
namespace Fernreach.Client.World.Scenes;

/// <summary>The messages about the world and who walks in it, heard whichever window is open.</summary>
internal static class WorldCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        // Accept is part of the case guard, so when it returns false no case matches and the
        // message changes nothing here.
        switch (msg.msgType)
        {
            case ProtocolId.E_ChangeSurfPet_1445 when msg.Accept(out ChangeSurfPetSC surf):
                Messenger.Broadcast(JxMacro.Update_ScenesurfingPet, surf.playerId, surf.petId);
                break;
            case ProtocolId.E_PLAYEROWNMAPS7012 when msg.Accept(out UnLockMapGoodsIds maps):
                // Saved before the broadcast, so that listeners already find the new maps.
                JxPersonalityDataMgr.SharedInstance.SaveBuyMapInfo(maps.goodsIds);
                Messenger.Broadcast(JxMacro.BuyMapSuccess, true);
                break;
            // Accepted without reading a body, as nothing here uses one.
            case ProtocolId.E_GET_SCENE_ENEMY_UPDATE_2012:
                msg.Accept();
                break;
            case ProtocolId.E_BRANCH_MAP_2031 when msg.Accept(out FeederLineMapsSC branches):
                JxBranchMapDataMgr.Instance.SetData(branches.maps);
                break;
            case ProtocolId.E_GAME_TIME_2081 when msg.Accept(out GetGameTimeSC time):
                UIWeatherMgr.F_SetGameTime(time);
                break;
            case ProtocolId.E_GAME_WEATHER_2091 when msg.Accept(out GetWeatherSC weather):
                UIWeatherMgr.F_SetWeather(weather);
                break;
        }
    }

    [CasesOf<JxCityMainUICtrl>]
    private static void OnMainScreen(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_PET_FOLLOW_2008 when msg.Accept(out ChangeFollowingPetSC follower):
                ChangeFollower(follower);
                break;
        }
    }

    private static void ChangeFollower(ChangeFollowingPetSC change)
    {
        // Another player's change goes to the scene only and must not reach the stored id of our
        // own follower.
        if (change.playerId != JxPlayer.sharedInstance.GetId())
        {
            JxSceneMgr.Instance?.ChangeOtherFollowPet(change);
            return;
        }
        JxMainPlayerController.SharedInstance?.ChangeFollowPet(change.followingPetId);
        // Stored even when there is no controller to show the change.
        JxPlayer.sharedInstance.SetFollowPetId(change.followingPetId);
    }
}
