namespace Fernreach.Client.Modes.Pvp;

/// <summary>The messages about live matches, heard whichever window is open.</summary>
internal static class MatchCases
{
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
                TellOfLoss(duel.score);
                break;
            case ProtocolId.E_REAL_PVP_BATTLE_RESULT_1905
                when msg.Ok
                    && !JxBattleManager.IsInBattleScene()
                    && msg.Read<PVPBattleResult2>().items.Find(JxUIRoyalSettlement.IsOwn)
                        is { loseCause: JxBattleUICtrl.LostByLeaving } own:
                TellOfLoss(own.score + own.gainScore);
                break;
        }
    }

    /// <summary>Somebody who was cut off during a match hears of it once they are back in the world.</summary>
    private static void TellOfLoss(int score) =>
        Attention.WhenFree(() => JxQueryWindow.Tell(Localization.Format("PVP_LEFT_LAST", $"{score:N0}")));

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
