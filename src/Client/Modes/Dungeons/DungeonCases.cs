namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The messages about dungeons and parties, heard whichever window is open.</summary>
internal static class DungeonCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_TEAM_BE_INVITE_251019 when msg.Accept(out TeamHasInvitedSC invitation):
                JxCityMainUICtrl.m_isHaveTeamInvite = invitation.hasInvited;
                JxCityMainUICtrl.GetInstance()?.ShowTeamInviteFlag();
                break;
            case ProtocolId.E_DUP_BATTLE_251036 when msg.Accept(out DoubleZoneChallengeSC challenge):
                JxQueryWindow.HideWindowProc();
                JxInstanceItem.GoTeamPVEBattle(challenge, JxSceneDataMgr.SharedInstance.GetNpcInfo(challenge.id));
                break;
        }
    }

    [CasesOf<JxUISystem>]
    private static void OnSystem(JxUISystem system, RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_ACTIVITY_MSG_1241
                when msg.Accept(out GetDragonRaidInfoSC raids) && system.WindowNamed("JxActivity") == null:
                system.m_JxActivityMgr.m_DragonDate1.Set(raids);
                break;
        }
    }
}
