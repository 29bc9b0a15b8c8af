namespace Fernreach.Client.Modes.Pvp;

/// <summary>The messages about live matches, heard whichever window is open.</summary>
internal static class MatchCases
{
    /// <summary>
    /// The player has read that the last match was called off. A server that stops cannot know whether that has arrived, and says it again once
    /// it is back.
    /// </summary>
    private static bool _knowsOfVoidMatch;

    /// <summary>The player has left the last duel of their own will, and was told what that costs.</summary>
    public static bool HasGivenUp { get; set; }

    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_REAL_PVP_MATCH_RESULT_1902 when msg.Ok:
                JxGameUtils.CreateGameRandom(msg.Read<PVPMatchResultSC>().randomSeed);
                Forget();
                break;
            case var _ when IsResult(msg):
                if (!Attention.BattleIsOpen && (msg.Ok || !_knowsOfVoidMatch) && NewsOf(msg) is { } news)
                    Tell(news);
                _knowsOfVoidMatch |= !msg.Ok;
                break;
        }
    }

    [ForgetsPlayer]
    private static void Forget() => _knowsOfVoidMatch = HasGivenUp = false;

    /// <summary>Also for a void match, which is an error under the same id.</summary>
    public static bool IsResult(RspMsgCntx msg) =>
        msg.msgType is ProtocolId.E_REAL_PVP_BATTLE_RESULT_1904 or ProtocolId.E_REAL_PVP_BATTLE_RESULT_1905;

    /// <summary>
    /// What to tell somebody who was cut off from a match, or had to leave it before its result. A friendly battle has no score and counts for
    /// nothing; the League and the Draft Cup have none either, but count wins.
    /// </summary>
    private static string? NewsOf(RspMsgCntx msg)
    {
        if (!msg.Ok)
            return msg.Error.msg;
        var (won, left, score, countsWins) = (false, false, 0, false);
        if (msg.msgType == ProtocolId.E_REAL_PVP_BATTLE_RESULT_1904)
        {
            var duel = msg.Read<PVPBattleResult>();
            (won, left, score) = (
                duel.result != JxBattleUICtrl.PvpLost,
                duel.loseCause == JxBattleUICtrl.LostByLeaving,
                duel.score
            );
            countsWins = score == 0 && duel.battleType == (int)LadderBattle.Fair;
        }
        else if (msg.Read<PVPBattleResult2>().items.Find(JxUIRoyalSettlement.IsOwn) is { } own)
            (won, left, score) = (
                own.result == JxBattleUICtrl.PvpWon,
                own.loseCause == JxBattleUICtrl.LostByLeaving,
                own.score + own.gainScore
            );
        string news = Localization.Get(
            won ? "PVP_WON_LAST"
            : left && !HasGivenUp ? "PVP_LEFT_LAST"
            : "PVP_LOST_LAST"
        );
        return score > 0 ? $"{news} {Localization.Format("PVP_SCORE_NOW", $"{score:N0}")}"
            : countsWins && (won || !HasGivenUp) ? news
            : null;
    }

    /// <summary>It may come over the lobby, from which the next match is sought, but not before the player is in the world.</summary>
    private static void Tell(string news)
    {
        if (JxCityMainUICtrl.GetInstance() == null)
            Attention.WhenFree(() => JxQueryWindow.Tell("LAST_MATCH", news));
        else
            Attention.BetweenQuestions(() => JxQueryWindow.Tell("LAST_MATCH", news));
    }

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
