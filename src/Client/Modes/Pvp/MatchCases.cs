namespace Fernreach.Client.Modes.Pvp;

/// <summary>The messages about live matches, heard whichever window is open.</summary>
internal static class MatchCases
{
    private static Routine? telling;

    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_REAL_PVP_MATCH_RESULT_1902 when msg.Ok:
                JxGameUtils.CreateGameRandom(msg.Read<PVPMatchResultSC>().randomSeed);
                break;
            // Friendly battles leave the score out.
            case ProtocolId.E_REAL_PVP_BATTLE_RESULT_1904
                when msg.Ok
                    && !JxBattleManager.IsInBattleScene()
                    && msg.Read<PVPBattleResult>()
                        is { result: JxBattleUICtrl.PvpLost, loseCause: JxBattleUICtrl.LostByLeaving, score: > 0 } duel:
                telling = JxAppManager.v_Instance.StartRoutine(TellOfLoss(duel.score));
                break;
            case ProtocolId.E_REAL_PVP_BATTLE_RESULT_1905
                when msg.Ok
                    && !JxBattleManager.IsInBattleScene()
                    && msg.Read<PVPBattleResult2>().items.Find(JxUIRoyalSettlement.IsOwn)
                        is { loseCause: JxBattleUICtrl.LostByLeaving } own:
                telling = JxAppManager.v_Instance.StartRoutine(TellOfLoss(own.score + own.gainScore));
                break;
        }
    }

    /// <summary>Somebody who was cut off during a match hears of it once they are back in the world.</summary>
    private static IEnumerator TellOfLoss(int score)
    {
        while (
            JxCityMainUICtrl.GetInstance() is null
            || AsyncLoadingScene.mStaIsLoadingNow
            || !JxMainPlayerController.m_finishTransmit
        )
            yield return null;
        JxQueryWindow.Tell(Localization.Format("PVP_LEFT_LAST", $"{score:N0}"));
    }

    /// <summary>Who leaves the game during a match has lost it before the next player logs in.</summary>
    [ForgetsPlayer]
    private static void ForgetPlayer() => telling?.Stop();

    [CasesOf<JxUISystem>]
    private static void OnSystem(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_PLUNDER_FIGHT_BACK_START_1632:
                msg.Accept();
                break;
        }
    }
}
