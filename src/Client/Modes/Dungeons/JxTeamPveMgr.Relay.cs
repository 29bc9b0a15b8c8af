/*
 * Carries the fight's commands and its result between this client and the server. Connect reports
 * readiness, and the reply brings the seed and starts the fight. SendActionReq then sends one
 * side's command as JSON, and HandleNet turns a full step of such records into actions for the
 * base driver to play. A result is held until the replay allows it, shown by OnUpdate, and
 * broadcast to the dungeon when the arena is destroyed.
 */
using static Fernreach.Tables.Modes.JxBattleActionType;

namespace Fernreach.Client.Modes.Dungeons;

// The commands travel through the game server as JSON, and so does the end of the fight.
public sealed partial class JxTeamPveMgr
{
    /// <summary>
    /// The longest a result waits behind a replay, counted in real time from its arrival: one that
    /// comes at 100 is shown soon after 120 at the latest.
    /// </summary>
    private const float LongestReplaySeconds = 20;

    [Bound]
    private SceneObject _bossPicture = null!;

    [Bound]
    private Label _closingTip = null!;

    /// <summary>
    /// Null until the first result is accepted. It then keeps later ones out and tells OnDestroy
    /// that there is something to broadcast.
    /// </summary>
    private DoubleZoneChallengeFinishSC? m_Result;
    /// <summary>
    /// Has a value only while a result is held back; ShowResult clears it.
    /// </summary>
    private float? _resultDueAt;
    private long _seed;
    private bool _hasGivenUp,
        _wasAway;

    /// <summary>From the arrival of a step until this client sends its next command.</summary>
    private bool _isReplaying;

    /// <summary>The player's creature has taken its apex form in this step, which only somebody who plays alone can do.</summary>
    private bool _hasEvolved;

    /// <summary>The player's side is out, and the partner fights on.</summary>
    private bool m_IsDealOpenAI => !IsHaveLifeRB([m_selfPlayerEntity]);

    private static int NpcId => Battle.m_npcInfo!.m_id;

    public void F_CloseInterface() => Messenger.Broadcast(JxMacro.CST_BATTLE_CLOSE_SCENE);

    protected override void Connect()
    {
        // Listening starts before the request goes out, so the reply cannot be missed.
        this.WhileAlive.Add<RspMsgCntx>(JxMacro.CST_NETWORK_CMD_GLOBAL, NetListener);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_DUP_BATTLE_REDEAY_251053, new DoubleZoneChallengeReadyCS());
    }

    protected override void OnUpdate()
    {
        // Without a replay the result shows at once. Otherwise it waits until the fight is over,
        // the player is to choose or replace a creature, or the time limit has passed.
        if (_resultDueAt is { } due && (!_isReplaying || IsOver || IsChoosing || IsReplacing || Clock.RealTime > due))
            ShowResult(m_Result!);
    }

    /// <summary>The dungeon goes on once the arena is gone, whether its countdown or the player closed the result.</summary>
    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (m_Result != null)
            Messenger.Broadcast(JxMacro.E_TEAM_PVE_BATTLE_FINISH, m_Result.id, m_Result.win);
    }

    protected override void SendActionReq(
        JxBattlePlayerEntity side,
        JxBattleActionType type,
        List<PVPRoundKilled>? kills
    )
    {
        _isReplaying = false;
        // A turn that ends with a camp out reports the end of the fight in place of a command. If
        // both camps are out, the players have lost, since only their survival counts as a win.
        if (type == TURN_END && CheckGameOver())
        {
            SendGameOverReq(NpcId, IsHaveLifeRB(SidesOf(CampType.E_PLAYER)));
            return;
        }
        var record = new JxTeamPveRoundPlayerData { actionBattleIndex = side.m_battleIndex, type = (int)type };
        // For anything but a turn's end, the given type gives way to the command stored in the
        // side. That is why the foe's code may pass NONE after SetBattleCmdInfo.
        if (type != TURN_END)
            (record.type, record.skillId, record.targetBattleIndexes) = (
                (int)side.m_battleActionType,
                side.m_currUseSkillId,
                [.. side.m_targetList]
            );
        // A switch names the incoming creature by its card id and targets the side's own index.
        if (side is { IsSwitching: true, m_changeCharacterEntity: { } incoming })
            (record.cardId, record.targetBattleIndex) = ((int)incoming.m_cardInfo.id, side.m_battleIndex);
        if (side == m_selfPlayerEntity)
        {
            // Remembered at sending, because HandleNet needs it when the step comes back.
            _hasEvolved = JxDupMgr.IsSingleMode && m_model.m_isMegaEvoThisTurn;
            if (!JxDupMgr.IsSingleMode && !m_IsDealOpenAI)
                Messenger.Broadcast(JxMacro.RTP_SHOW_OPPONENT_COUNT_DOWN, true);
        }
        SendActionReq(side.m_battleIndex, record);
    }

    /// <summary>Its requests offer to be sent again, so nobody is stuck.</summary>
    protected override void AwaitResult() => Object.GetOrAdd<PushPoller>();

    /// <summary>
    /// A camp is out only when all its sides are, so a player whose partner still stands does not
    /// end the fight.
    /// </summary>
    protected override bool CheckGameOver() =>
        !IsHaveLifeRB(SidesOf(CampType.E_PLAYER)) || !IsHaveLifeRB(SidesOf(CampType.E_ENEMY));

    protected override string GiveUpQuestion =>
        JxTeamDataMgr.Instance.Partner is { } partner && !JxDupMgr.IsSingleMode
            ? Localization.Format("DUP_GIVE_UP_ASK", partner.name)
            : base.GiveUpQuestion;

    /// <summary>It loses the fight for both.</summary>
    protected override void GiveUp()
    {
        // Set before the result can arrive, so that WhyBrokenOff does not blame the partner for
        // the player's own choice.
        _hasGivenUp = true;
        GameOver();
        SendGameOverReq(NpcId, isWin: false);
    }

    private static List<JxBattlePlayerEntity> SidesOf(CampType camp) => Sides.FindAll(side => side.m_campType == camp);

    /// <summary>
    /// An empty list counts as having no life left, because TrueForAll is true for it.
    /// </summary>
    private static bool IsHaveLifeRB(List<JxBattlePlayerEntity> sides) => !sides.TrueForAll(CheckPlayerDead);

    /// <summary>
    /// Sends a bare record without skill or targets, for a side that has nothing to choose.
    /// </summary>
    private static void SendActionReq(int battleIndex, JxBattleActionType type) =>
        SendActionReq(battleIndex, new JxTeamPveRoundPlayerData { actionBattleIndex = battleIndex, type = (int)type });

    private static void SendActionReq(int battleIndex, JxTeamPveRoundPlayerData record) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_DUP_BATTLE_251037,
            new DoubleZoneBroadcastCS { battbleIndex = battleIndex, msg = JxStringUtils.JsonSerialize(record) }
        );

    private static void SendGameOverReq(int npcId, bool isWin) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_DUP_BATTLE_FINISH_251038,
            new DoubleZoneChallengeFinishCS { id = npcId, win = isWin }
        );

    private void NetListener(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_DUP_BATTLE_REDEAY_251053
                when msg.Accept(out DoubleZoneChallengeReadySC start) && start.ready:
                _seed = start.seed;
                // The seed must be stored first, as DoPrepareProc seeds the generator with it.
                BeginWhenBuilt();
                break;
            case ProtocolId.E_DUP_BATTLE_251037 when msg.Accept(out DoubleZoneBroadcastSC step):
                // A step is played only when it holds at least as many records as the fight has
                // sides by DungeonRules; a shorter list is passed over.
                if (step.msg.Count >= DungeonRules.SidesWith(Battle.m_pvePlayerList.Count))
                    HandleNet(step.msg);
                break;
            case ProtocolId.E_DUP_BREAK_CONTACT_MSG_251064 when msg.Accept(out TeamOfflineSC contact):
                // Once set, it stays set, even when later messages concern the partner.
                _wasAway |= contact.id == JxPlayer.sharedInstance.GetId();
                break;
            case ProtocolId.E_DUP_BATTLE_FINISH_251038 when msg.Accept(out DoubleZoneChallengeFinishSC result):
                if (result.statement && m_Result == null)
                    HoldResult(result);
                break;
        }
    }

    private void HandleNet(List<string> records)
    {
        var step = new PVPRoundActionsSC();
        foreach (var record in JxTeamPveRoundData.Read(records).actions)
        {
            // The apex form is not taken from the record but from what this client noted when
            // sending, and for the player's own side only.
            var action = new PVPAction
            {
                actionBattleIndex = record.actionBattleIndex,
                type = record.type,
                skillId = record.skillId,
                cardId = record.cardId,
                isMega = _hasEvolved && record.actionBattleIndex == m_selfPlayerEntity.m_battleIndex,
            };
            action.targetBattleIndexes.AddRange(record.targetBattleIndexes);
            step.actions.Add(action);
        }
        // Raised before the step is played, so that a result arriving meanwhile is held back.
        _isReplaying = true;
        E_REAL_PVP_ACTION_LIST_10014(step);
    }

    /// <summary>The partner's client may report a loss while this one is still playing the last round.</summary>
    private void HoldResult(DoubleZoneChallengeFinishSC result)
    {
        // A fight that was abandoned before this client had joined it is not named.
        (m_Result, result.id) = (result, NpcId);
        _resultDueAt = Clock.RealTime + LongestReplaySeconds;
    }

    /// <summary>A fight that is lost while both camps stand was broken off, by the partner unless the player did it.</summary>
    private string? WhyBrokenOff(DoubleZoneChallengeFinishSC result)
    {
        // No reason is given for a win, for the player's own surrender, or for a loss in which a
        // camp is really out.
        if (result.win || _hasGivenUp || CheckGameOver())
            return null;
        string foe = Battle.m_npcInfo!.m_name;
        // The partner is named only if this player was never reported away; otherwise the text
        // speaks of an absence.
        return !_wasAway && JxTeamDataMgr.Instance.Partner is { } partner
            ? Localization.Format("DUP_FIGHT_LEFT", partner.name, foe)
            : Localization.Format("DUP_FIGHT_AWAY", foe);
    }

    private void ShowResult(DoubleZoneChallengeFinishSC result)
    {
        // Cleared first, or OnUpdate would show the result again in the next frame.
        _resultDueAt = null;
        GameOver();
        m_model.m_battleIsWin = result.win;
        BattleLog.End(result.win ? "won" : "lost");
        var outcome = new PassLevelSC();
        outcome.reward.AddRange(result.reward);
        m_model.SetRewardList(outcome.reward);

        var panel = JxBattleUICtrl.SharedInstance!.m_battleResultPanel;
        panel.SetActive(true);
        // The page may still be inactive at this point, so the search has to include inactive
        // objects.
        var page = panel.GetInChildren<JxBattleResultPvePanel>(includeInactive: true)!;
        (page.m_BossTexture, page.m_CloseTips) = (_bossPicture, _closingTip);
        _closingTip.SetActive(true);
        panel.Require<JxBattleResultPanel>().ShowPveResultPanel(outcome, result.win, null, result.boos);
        var reason = WhyBrokenOff(result);
        // Marks the run as undecided when the fight was broken off, and clears the mark after a
        // regular end.
        JxDupMgr.instance?.IsUndecided = reason != null;
        if (reason != null)
            page.SayBrokenOff(reason);
    }
}
