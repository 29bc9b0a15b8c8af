/*
 * Reports battles left early and turns the server's replies into result pages. NetworkProc picks
 * an action by message type and runs it only if the reply is accepted; a refused one leads back to
 * the city. Stage, arena, trial and boss results take win or loss from the shared battle store,
 * duels and team matches from the reply itself. The pages sit on the panel that ShowResultPanel
 * switches on, and leaving goes through BackToCity, which broadcasts that the scene should close.
 */
using static Fernreach.Client.Battle.Control.JxInstanceType;

namespace Fernreach.Client.Battle.Hud;

// Turns the server's answer to a battle's report into its result screen, and leaves the battle.
public partial class JxBattleUICtrl
{
    public const int PvpWon = 1,
        PvpLost = 2;

    // The server's numbers for the networked modes.
    private const int GymMatch = 4,
        MatchWithOwnResult = 6,
        GymTeamMatch = 8,
        TeamMatch = 16,
        TeamDungeon = 17;
    /// <summary>
    /// Compared with loseCause, which is looked at for winner and loser alike: it says how the
    /// match ended, not who left.
    /// </summary>
    public const int LostByLeaving = 1;

    /// <summary>
    /// Read anew from the store at each use, so the outcome must be there before a reply is
    /// handled.
    /// </summary>
    private static bool IsWin => JxBattleDataMgr.SharedInstance.m_battleIsWin;

    /// <summary>Reports a battle that is left before its end. False when its kind has no such report.</summary>
    public static bool InterruptNetworkProc()
    {
        if (JxBattleDataMgr.CurrType == E_PVP)
        {
            var arena = new EndChallengeCS();
            // Writes the cards' state into the message, so it has to come before the request.
            JxBattleEntityManager.SetAllCardInfoForStorage(arena);
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_RECHARGE_ARENAS_MSG_1604, arena);
            return true;
        }
        if (JxBattleDataMgr.CurrType == E_TYPE_DRAGON_CORRIDOR)
        {
            // Only a local broadcast goes out here and no request, hence the false.
            Messenger.Broadcast(JxMacro.CST_ACTIVITYMGR_DATA, 103);
            return false;
        }
        if (!JxBattleDataMgr.SharedInstance.IsPveCurrInstance())
            return false;
        // Leaving is reported as NotWon, together with the turns played so far.
        var stage = new PassLevelCS
        {
            remainCardNum = JxBattleEntityManager.NotWon,
            roundCount = JxBattleDataMgr.m_staTurnCount,
        };
        JxBattleEntityManager.SetAllCardInfoForStorage(stage);
        // Sent again if it is lost: nothing else ends the battle of whoever has fled. Its overlay would only flicker over the escape.
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_BATTLE_RESULT_1203, stage);
        JxWaitingWindow.HideWaitingWindow();
        return true;
    }

    public static void BackToCity() => Messenger.Broadcast(JxMacro.CST_BATTLE_CLOSE_SCENE);

    /// <summary>
    /// Does the same as BackToCity, so both buttons of the pause panel take one way out.
    /// </summary>
    public static void BackToMap() => BackToCity();

    [Unused]
    public static void Rechallenge() => BackToCity();

    [Unused]
    public static void GotoNextStage() => BackToMap();

    /// <summary>
    /// Once the panel is active, NetworkProc drops further duel and team results, so call this only
    /// when a page is about to be filled.
    /// </summary>
    private JxBattleResultPanel ShowResultPanel()
    {
        m_battleResultPanel.SetActive(true);
        return m_battleResultPanel.Require<JxBattleResultPanel>();
    }

    /// <summary>
    /// Shows a defeat without a server reply, from an empty PassLevelSC and with no caught card.
    /// For kinds other than these three it does nothing.
    /// </summary>
    private void ShowLostPanel()
    {
        if (JxBattleDataMgr.CurrType is E_TYPE_NORMAL or E_TYPE_DRAGON_CORRIDOR or E_STAR_PALACE)
            ShowResultPanel().ShowPveResultPanel(new(), false, null, false);
    }

    private void NetworkProc(RspMsgCntx msgCntx)
    {
        // The switch only chooses an action. The body is read inside it, after Accept has agreed.
        // The guard of the first arm covers both of its message types and must stay above their
        // ordinary arms, or a repeated result would fill the page again.
        Action? show = msgCntx.msgType switch
        {
            // A server that has crashed sends again what it cannot know to have arrived. The page would measure the change anew, as none.
            ProtocolId.E_REAL_PVP_BATTLE_RESULT_1904
            or ProtocolId.E_REAL_PVP_BATTLE_RESULT_1905 when m_battleResultPanel.IsActive => null,
            ProtocolId.E_BATTLE_RESULT_1203 => () => ShowStageResult(msgCntx.Read<PassLevelSC>()),
            ProtocolId.E_RECHARGE_ARENAS_MSG_1604 => () => ShowArenaResult(msgCntx.Read<EndChallengeSC>()),
            ProtocolId.E_REAL_PVP_BATTLE_RESULT_1904 => () => ShowDuelResult(msgCntx.Read<PVPBattleResult>()),
            ProtocolId.E_REAL_PVP_BATTLE_RESULT_1905 => () => ShowTeamResult(msgCntx.Read<PVPBattleResult2>()),
            ProtocolId.E_CHAMPION_BATTLE_END_2503 => () =>
                ShowResultPanel().ShowChampionResultPanel(msgCntx.Read<GetChampionInfoSC>(), IsWin),
            ProtocolId.E_MYTHICAL_ANIMAL_BATTLE_RESULT_22011 => () => ShowTrialResult(msgCntx.Read<DogzTrialInfoSC>()),
            ProtocolId.E_DATLYBOSS_FIGHT_FINISH_251070 => () => ShowBossResult(msgCntx.Read<DailyBossEndFightSC>()),
            ProtocolId.E_DUPCIONOREXP_OVER_251073 => () => ShowZoneResult(msgCntx.Read<GoldExpZoneEndFightSC>()),
            ProtocolId.E_GUILD_POINT_251109 => () => ShowGuildWarResult(msgCntx.Read<AddGuildWarRankInfoSC>()),
            _ => null,
        };
        // Messages that are not for this screen leave before Accept is called on them.
        if (show is null)
            return;
        // A refused reply brings no result page, so the battle is closed instead of leaving the
        // player in it.
        if (msgCntx.Accept())
            show();
        else
            BackToCity();
    }

    private void ShowStageResult(PassLevelSC result)
    {
        var store = JxBattleDataMgr.SharedInstance;
        var battle = JxBattleDataMgr.Battle;
        // Before the list that the server sends after the reply, which counts this battle too.
        if (IsWin && battle.m_type == E_TYPE_NPC)
            JxInstanceDataMgr.SharedInstance.SetFinishedLevelStar(battle.m_localLevelInfo.m_id, result.score);
        // An escape gets no page. A battle broken off for a reason skips the closing lines but
        // still gets its page, which then tells the reason.
        if (store.m_isEscapeBattle)
            BackToCity();
        else if (battle.m_type == E_TYPE_NPC && store.m_brokenOffReason is null)
            StartRoutine(ShowAfterClosingLines(result));
        else
            ShowStagePage(result);
    }

    private IEnumerator ShowAfterClosingLines(PassLevelSC result)
    {
        // The page waits until the lines have been spoken.
        yield return ClosingLines.Speak(Object.Parent!, IsWin);
        ShowStagePage(result);
    }

    private void ShowStagePage(PassLevelSC result)
    {
        var store = JxBattleDataMgr.SharedInstance;
        var battle = JxBattleDataMgr.Battle;
        // Only these battles put their rewards into the store; the page receives the whole reply
        // in either case.
        if (battle.m_type == E_TYPE_NORMAL || battle.m_isMythAnimalBattle)
            store.SetRewardList(result.reward);
        var panel = ShowResultPanel();
        panel.ShowPveResultPanel(result, IsWin, m_catchCardInfo, false);
        // Looked up after the panel has been filled; if it holds no such page, the reason goes
        // unsaid.
        if (store.m_brokenOffReason is { } reason)
            panel.GetInChildren<JxBattleResultPvePanel>()?.SayBrokenOff(reason);
        JxTutorialMgr.CheckAndDoBattleEndTutorial();
        if (IsWin && battle.m_type == E_TYPE_NPC)
            JxSdkMgr.SubmitEvent(JxSdkMgr.CST_EVENT_NAME_PASS_LEVEL, battle.m_localLevelInfo.m_name);
        Messenger.Broadcast(JxMacro.CST_BATTLE_FINISHED_IS_RECORD);
        // Success is judged by the score here, not by IsWin: 1 or more counts as a level
        // succeeded.
        JxStatisticsSdk.LevelFinish(result.score >= 1 ? JxStatisticsSdk.level_succeed : JxStatisticsSdk.level_failure);
    }

    private void ShowArenaResult(EndChallengeSC result)
    {
        ShowResultPanel().ShowArenaResultPanel(result, IsWin);
        VirtualPvpView.GetSingleton()?.OnBattleOverSet();
    }

    private void ShowDuelResult(PVPBattleResult result)
    {
        // This type gets no page here, and its controls are left as they are.
        if (result.battleType == MatchWithOwnResult)
            return;
        var panel = ShowResultPanel();
        HideMatchControls();
        // Anything but PvpLost counts as won, so 0 would be shown as a victory just like 1.
        bool won = result.result != PvpLost;
        if (result.battleType == GymMatch)
            panel.ShowRoadMuseumPvpResultPanel(result, won);
        else
            panel.ShowRealPvpResultPanel(result, won, 0);
        // When someone left, the winner is told on the result page and the loser in a window,
        // whose text depends on whether he gave up himself.
        if (result.loseCause != LostByLeaving)
            return;
        if (won)
            panel.GetInChildren<PvpResultPage>()?.TellOfDeparture();
        else
            Notify("WARNING", JxLocalization.Get(MatchCases.HasGivenUp ? "DUEL_GIVEN_UP" : "BATTLE_RS_ARENA_TIP_4"));
    }

    private void ShowTeamResult(PVPBattleResult2 results)
    {
        if (results.battleType is not (GymTeamMatch or TeamMatch or TeamDungeon))
            return;
        if (results.battleType != GymTeamMatch)
            HideMatchControls();
        // The reply lists several players; without an entry for the own one there is no page.
        if (results.items.Find(item => item.playerId == JxPlayer.sharedInstance.GetId()) is not { } own)
            return;
        bool won = own.result != PvpLost;
        // Recast as a duel's result, so that the duel pages can show it. The outcome is narrowed
        // to PvpWon or PvpLost: an own result of 0 becomes 1.
        var result = new PVPBattleResult { battleType = results.battleType, result = won ? PvpWon : PvpLost };
        // The gym page is given only type and outcome; level, score and cause are copied for the
        // other two types alone.
        if (results.battleType == GymTeamMatch)
        {
            ShowResultPanel().ShowRoadMuseumPvpResultPanel(result, won);
            return;
        }
        (result.level, result.score, result.loseCause) = (own.level, own.score, own.loseCause);
        ShowResultPanel().ShowRealPvpResultPanel(result, won, 0);
    }

    private void ShowTrialResult(DogzTrialInfoSC result)
    {
        // The page is handed nothing but win or loss, so the rewards go into the store before it
        // opens.
        JxBattleDataMgr.SharedInstance.SetRewardList(result.items);
        ShowResultPanel().ShowCommonResultPanel(IsWin);
    }

    private void ShowBossResult(DailyBossEndFightSC result)
    {
        JxBattleDataMgr.SharedInstance.SetRewardList(result.rewards);
        ShowResultPanel().ShowCommonResultPanel(IsWin);
    }

    private void ShowZoneResult(GoldExpZoneEndFightSC result)
    {
        JxBattleDataMgr.SharedInstance.SetRewardList(result.rewards);
        // Opened as won whatever IsWin holds; the page gets the reply itself besides the stored
        // rewards.
        ShowResultPanel().ShowCionExpResultPanel(result, true);
    }

    private void ShowGuildWarResult(AddGuildWarRankInfoSC result)
    {
        // A result marked as cheating shows no page; the battle is left once the window is
        // confirmed.
        if (result.isCheat == 1)
        {
            Notify("BE_GUILD_CHEAT_TITLE", JxLocalization.Get("BE_GUILD_CHEAT_TIP"), BackToCity);
            return;
        }
        string? key = (GuildWarEnd)JxUIDataMgr.Instance.m_gulidWarOverStyle switch
        {
            GuildWarEnd.Fought => "ACTIVITY_TITLE_856",
            GuildWarEnd.TurnLimit => "ACTIVITY_TITLE_858",
            GuildWarEnd.WarClosed => "ACTIVITY_TITLE_857",
            _ => null,
        };
        // Put back after it has been read, so that the next war does not inherit this one's
        // ending.
        JxUIDataMgr.Instance.m_gulidWarOverStyle = (int)GuildWarEnd.Fought;
        Notify("ACTIVITY_TITLE_855", key is null ? "" : Localization.Format(key, result.hurtNum));
        ShowResultPanel().ShowCommonResultPanel(IsWin);
    }

    private static void HideMatchControls()
    {
        Messenger.Broadcast(JxMacro.RTP_SHOW_SELF_COUNT_DOWN, false);
        Messenger.Broadcast(JxMacro.RTP_SHOW_OPPONENT_COUNT_DOWN, false);
        Messenger.Broadcast(JxMacro.CST_HIDE_BATTLE_UI, true, true);
    }

    /// <summary>
    /// Without a callback, confirming does nothing beyond the window itself.
    /// </summary>
    private static void Notify(string titleKey, string text, Callback? confirmed = null) =>
        JxQueryWindow.ShowQueryWindow(
            JxLocalization.Get(titleKey),
            text,
            JxLocalization.Get("GOT_IT"),
            JxLocalization.Get("CANCEL"),
            confirmed,
            null,
            isOneBtn: true
        );
}
