/*
 * Runs the encounter with an NPC who bars the way, from the player's step into the box to the walk
 * home. An unbeaten trainer comes up to the player, and a visit leads to FinishCameraRecover,
 * which picks between letting go, refusing, offering a rematch and fighting. The result returns
 * through BattleOver or DupBattleOver, and OnHandleBack then sends the NPC home and the player
 * back or on. m_isPass carries the verdict between these steps, so it must be settled before the
 * closing lines are said, since the callbacks after them read it.
 */
namespace Fernreach.Client.World.Npcs;

/// <summary>An NPC who bars the way: a guard of the story, a trainer, or an opponent of the tower or a dungeon.</summary>
public sealed class JxBlockNpcController : JxNpcControllerBase
{
    private const float AlertSeconds = 1;
    private const float TalkDistance = 1;
    private const float ReusedTriggerDepth = 0.5f;

    private int m_battleIndex;
    private ChampionTarget? m_championTarget;
    private BoxCollider? m_blockTrigger;
    private bool m_isPass;
    /// <summary>
    /// Hears the result or the refusal of one dungeon battle; cleared on either, and before a new
    /// request, so that no result is handled twice.
    /// </summary>
    private BusListeners? _dungeonBattle;

    private static JxInstanceDataMgr Stages => JxInstanceDataMgr.SharedInstance;

    private bool IsInDungeon =>
        GetNpcType() is NpcType.NpcType_DupBoss or NpcType.NpcType_DupMonster or NpcType.NpcType_DupRareBoss;

    /// <summary>Whether a beaten trainer has rested, and has a battle left today.</summary>
    private bool IsReadyForRematch => Stages.IsPassTimeOut(GetNpcId()) && Stages.HasAttempts(m_localNpcInfo);

    /// <summary>The heading along which the player is sent back.</summary>
    private float m_backDir => (m_blockTrigger?.Object ?? Object).EulerAngles.Y;

    public override string GetNpcName() =>
        GetNpcType() == NpcType.NpcType_Champion && m_championTarget is { name: { } name } ? name : base.GetNpcName();

    /// <summary>Makes this an opponent of the champion tower.</summary>
    public void Init(ChampionTarget championInfo, int battleIndex, bool isPass)
    {
        (m_championTarget, m_battleIndex, m_isPass) = (championInfo, battleIndex, isPass);
        // The old model goes first, so a look that cannot be created leaves the NPC with its new
        // name and box but no model.
        m_avatarGo.OrNull()?.Destroy();
        ShowName(isPass);
        ChangeName($"{championInfo.name}  Lv.{championInfo.level}");
        m_blockTrigger?.Enabled = !isPass;
        if (JxEntityAppearence.CreateAppearence(championInfo.modelUrl ?? "", 0, true, false) is not { } look)
            return;
        m_avatarGo = Placement.At(Vector3.Zero, ModelTurn).Apply(look.Object, NpcGo);
        m_characterAnimation = m_avatarGo.Get<ClipPlayer>();
        SetTitleShowPoint();
    }

    /// <returns>False when the NPC is coming for the player, who must stop and wait.</returns>
    public bool PlayerEnterBlockArea()
    {
        // The first case that fits decides: in a duplicate area a player without a party is turned
        // back whoever stands here, a Normal NPC only has its condition read again, and an
        // unbeaten trainer sets off and makes the player wait.
        if (
            JxSceneDataMgr.SharedInstance.IsCurAreaType(AreaType.SceneType_Duplicate)
            && JxTeamDataMgr.Instance.Party == null
        )
            Messenger.Broadcast(JxMacro.CST_BACK_DIR, m_backDir);
        else if (GetNpcType() == NpcType.NpcType_Normal)
            CheckPassCondition();
        else if (GetNpcType() == NpcType.NpcType_Battle && !Stages.IsPassLevel(GetNpcId()))
        {
            CheckMove();
            return false;
        }
        return true;
    }

    public override void FastSkillNpc() => LetPass();

    protected override void OnStart()
    {
        base.OnStart();
        // CheckState sets up this box, so it has to be found first.
        m_blockTrigger = Object.Find<BoxCollider>("npcsub");
        CheckState();
        this.WhileAlive.Add<int, bool>(JxMacro.InstancePrepareSweepOver, PVEBattleOver);
        this.WhileAlive.Add(JxMacro.InstancePrepareUpdateNpc, FollowProgress);
    }

    protected override void OnReset(RbMapNpcInfo mapNpcInfo)
    {
        // The object now serves another NPC; a tower opponent left here would lend its name to
        // LetPass.
        m_championTarget = null;
        CheckState();
        if (m_blockTrigger is not { } trigger)
            return;
        var read = RbMapDataMgr.PbVector3ToVector3;
        new Placement(
            read(mapNpcInfo.m_subLocalPosition),
            read(mapNpcInfo.m_subLocalEulerAngle),
            read(mapNpcInfo.m_subLocalScale)
        ).Apply(trigger.Object, Object);
        (trigger.Size, trigger.Center) = (
            read(mapNpcInfo.m_subColliderSize).WithZ(ReusedTriggerDepth),
            read(mapNpcInfo.m_subColliderCenter)
        );
        (trigger.Object.Tag, trigger.Object.Layer) = (JxTagLayer.NpcEvent, JxTagLayer.Layer_Default);
    }

    protected override void OnArrived()
    {
        VisitNpc();
        followTarget = null;
    }

    protected override void OnMoveToTarget() => SwitchIdle();

    protected override void OnVisitNpc() => HandleBlockEvent();

    protected override void FinishCameraRecover()
    {
        // The condition may have been met since the last look, so it is read again before m_isPass
        // is used.
        if (GetNpcType() == NpcType.NpcType_Normal)
            CheckPassCondition();
        // The order matters: a passed NPC is left to the base class, a refusal comes before any
        // offer or battle, and a trainer who is ready for a rematch asks first instead of starting
        // the fight.
        if (m_isPass)
            base.FinishCameraRecover();
        else if (GetNpcType() == NpcType.NpcType_Normal)
            Say(Chat(m_localNpcInfo.m_npcBarrierChatId), OnHandleBack);
        else if (!CanFight(out var excuse))
            Say(excuse, OnHandleBack);
        else if (GetNpcType() == NpcType.NpcType_Battle && IsReadyForRematch)
            Say(Chat(m_localNpcInfo.m_battleChatId), OfferRematch);
        else
        {
            // Set here because these lines lead straight to the battle; a rematch sets it only
            // after the player has agreed.
            isEnterBattle = true;
            Say(Chat(IsInDungeon ? m_localNpcInfo.m_battleChatBefore : m_localNpcInfo.m_battleChatId), OnHandleBattle);
        }
    }

    protected override void OnHandleBattle()
    {
        if (IsInDungeon)
        {
            _dungeonBattle?.Clear();
            // Listening starts before the request is sent, so that neither a refusal nor a result
            // can come unheard.
            _dungeonBattle = this
                .WhileAlive.Add<int, bool>(JxMacro.E_TEAM_PVE_BATTLE_FINISH, DupBattleOver)
                .AddReplies(HearDupRefusal);
            JxDupMgr.instance?.RequestBattle(GetNpcId());
        }
        else if (GetNpcType() != NpcType.NpcType_Champion)
            base.OnHandleBattle();
        else if (JxChampionLoadMgr.instance is { mChampionTarget: { } opponent } tower)
        {
            AwaitBattleEnd();
            JxBattleManager.OnChampionBattle(m_battleIndex, tower.cardList, opponent);
        }
    }

    protected override void OnBattleRefused()
    {
        base.OnBattleRefused();
        // A refused battle ends like a lost one: the NPC goes home and, unless it is passed, the
        // player is sent back.
        OnHandleBack();
    }

    protected override void BattleOver() =>
        Conclude(JxBattleDataMgr.SharedInstance.m_battleIsWin, m_localNpcInfo.m_normalChatId, OnHandleBack);

    /// <summary>
    /// The NPC's own collider is off for the whole walk home; BackingStateExit turns it on again.
    /// </summary>
    protected override void BackingStateEnter() => m_selfCollider?.Enabled = false;

    protected override void BackingStateExecute()
    {
        if (PathFindingMove())
            StandAtHome();
    }

    protected override void BackingStateExit() => m_selfCollider?.Enabled = true;

    private static void ResumeMusic() => JxSceneMgr.Instance?.PlayCurrentSceneBgmRes();

    /// <summary>The player may only have come to talk. Whoever has not been beaten yet does not ask.</summary>
    private void OfferRematch() =>
        JxQueryWindow.Ask(
            "NPC_REMATCH",
            Localization.Format("NPC_REMATCH_ASK", GetNpcName(), m_localNpcInfo.m_apCost),
            () =>
            {
                // The answer can come after the NPC has been switched off, and then must start
                // nothing.
                if (!IsActiveAndEnabled)
                    return;
                isEnterBattle = true;
                FacePlayer();
                OnHandleBattle();
            }
        );

    private bool CheckChampionCondition(out List<string> excuse)
    {
        // A null reason means that the tower allows the fight; without a tower the answer is a
        // refusal.
        string? reason = JxChampionLoadMgr.instance is { } tower ? tower.RefusalOf(m_battleIndex) : "CHAMPION_NOPET_ON";
        excuse = reason == null ? [] : [Localization.Get(reason)];
        return reason == null;
    }

    private bool CanFight(out List<string> excuse)
    {
        if (GetNpcType() == NpcType.NpcType_Champion)
            return CheckChampionCondition(out excuse);
        if (!IsInDungeon)
            return CheckBattleCondition(out excuse);
        // The excuse is filled in even when the fight is allowed, so it only counts on false.
        // Without a dungeon manager the comparison is null != true, and the fight is allowed.
        excuse = [Localization.Get("DUP_CANT_BATTLE_BY_FORMAT_TIP")];
        return JxDupMgr.instance?.GetChangeFormationState() != true;
    }

    /// <summary>
    /// Works out m_isPass from the NPC's type, then sets the name and the box by it. A tower
    /// opponent keeps the m_isPass and the name display that Init gave it; a dungeon opponent
    /// counts as unbeaten after each call.
    /// </summary>
    private void CheckState()
    {
        if (GetNpcType() == NpcType.NpcType_Normal)
            CheckPassCondition();
        else if (GetNpcType() == NpcType.NpcType_Battle)
            CheckPassLevel();
        else if (IsInDungeon)
            m_isPass = false;
        if (GetNpcType() != NpcType.NpcType_Champion)
            ShowName(m_isPass || GetNpcType() == NpcType.NpcType_Normal);
        // A defender of the tower does not come for the player, so their box is a wall.
        m_blockTrigger?.IsTrigger = GetNpcType() != NpcType.NpcType_Champion;
        // A trainer who is ready for a rematch waits to be asked.
        m_blockTrigger?.Enabled = !m_isPass && !IsReadyForRematch;
    }

    /// <summary>A trainer may also be beaten from the stage window. The others know for themselves who has won.</summary>
    private void FollowProgress()
    {
        // For a dungeon opponent CheckState would put m_isPass back to false after a win.
        if (GetNpcType() == NpcType.NpcType_Battle)
            CheckState();
    }

    /// <summary>
    /// A null answer counts as leave to pass.
    /// </summary>
    private void CheckPassCondition() =>
        m_isPass = JxSceneDataMgr.SharedInstance.IsContentCondition(m_localNpcInfo.m_npcBarrierCondition) == null;

    /// <summary>
    /// A beaten trainer has m_isPass true while resting and false once a rematch is due, so that a
    /// visit reaches the offer. CheckState keeps the box off in both cases, so the way stays open.
    /// </summary>
    private void CheckPassLevel() => m_isPass = Stages.IsPassLevel(GetNpcId()) && !IsReadyForRematch;

    /// <summary>Notices the player, and sets off after a moment.</summary>
    private void CheckMove()
    {
        // The player is locked first, since the NPC sets off only AlertSeconds later.
        JxLockScreenWindow.Create(TalkLockSeconds);
        GetNameController?.ShowInteractionOne(
            JxShowNameController.InteractionType.TriggerEvent,
            BlockEventFinish,
            isHide: true,
            autoHide: true
        );
        JxSoundMgr.PlayBgMsc(BgMusicType.E_FIELD_APPEAR);
        CallLater(DelayMoveToTarget, AlertSeconds);
    }

    private void BlockEventFinish() => CheckTaskTitleShow();

    /// <summary>A trainer who finds no way to the player calls out from where they stand.</summary>
    private void DelayMoveToTarget()
    {
        // At 0.8 from the player the talk starts at once and no walk is tried. At 3 a walk is
        // tried, and OnArrived opens the talk at its end; if MoveToTarget returns false, the talk
        // opens here.
        if (CheckTargetDistance(MainPlayer?.Object) < TalkDistance || !MoveToTarget(MainPlayer?.Object))
            OnVisitNpc();
    }

    private void HandleBlockEvent()
    {
        // A visit during a talk is dropped, or its lines would start over.
        if (CheckState(CharacterState.DIALOG))
            return;
        FacePlayer();
        FinishCameraRecover();
    }

    private void Conclude(bool isWin, int winChatId, Callback finished)
    {
        base.BattleOver();
        // Passing is settled before the lines are said, because the callback after them reads
        // m_isPass; a loss leaves it as it was.
        if (isWin)
            LetPass();
        Say(Chat(isWin ? winChatId : m_localNpcInfo.m_battleFailChatAfter), finished);
    }

    private void LetPass()
    {
        PVEBattleOver(GetNpcId(), isPass: true);
        // Init showed an opponent as name and level, such as "name  Lv.12"; once beaten, only the
        // name stays.
        if (m_championTarget?.name is { } name)
            ChangeName(name);
    }

    private void PVEBattleOver(int npcId, bool isPass)
    {
        // The message can speak of another NPC, so each takes only its own id.
        if (npcId != GetNpcId())
            return;
        m_isPass = isPass;
        m_blockTrigger?.Enabled = false;
        ShowName(isPass);
    }

    private void HearDupRefusal(RspMsgCntx msg)
    {
        // Other replies and an accepted request are passed over; only a refusal ends the wait
        // here.
        if (msg.msgType != ProtocolId.E_DUP_BATTLE_251036 || msg.Ok)
            return;
        _dungeonBattle?.Clear();
        OnBattleRefused();
    }

    private void DupBattleOver(int npcId, bool isWin)
    {
        if (npcId != GetNpcId())
            return;
        _dungeonBattle?.Clear();
        // An undecided fight leaves m_isPass untouched, so DupBattleBack treats an opponent who
        // was unbeaten as after a loss.
        if (JxDupMgr.instance?.IsUndecided == true)
        {
            base.BattleOver();
            Say([Localization.Get("DUP_FOE_UNDECIDED")], DupBattleBack);
        }
        else
            Conclude(isWin, m_localNpcInfo.m_battleChatAfter, DupBattleBack);
    }

    private void DupBattleBack()
    {
        // Reached after the closing lines. Only a win is reported to the dungeon manager, and the
        // NPC then does not walk home.
        if (!m_isPass)
        {
            OnHandleBack();
            return;
        }
        ResumeMusic();
        JxDupMgr.instance?.BattleOver(GetNpcId());
    }

    private void OnHandleBack()
    {
        // The lock comes before HandleAfterBackEvent, which lifts it again for a player who may
        // pass.
        JxLockScreenWindow.Create(TalkLockSeconds);
        ResumeMusic();
        HandleAfterBackEvent();
        followTarget = null;
        // When no walk home can start, the NPC takes up its resting pose at once.
        if (!MoveToTarget(m_basePos, isBack: true))
            StandAtHome();
    }

    private void HandleAfterBackEvent()
    {
        GetNameController?.HideInteractionBtn(true);
        CheckTaskTitleShow();
        if (m_isPass)
            JxLockScreenWindow.Hide();
        else
            Messenger.Broadcast(JxMacro.CST_BACK_DIR, m_backDir);
        // Comes after the player has been sent back, and only for a Normal NPC who still bars the
        // way.
        if (!m_isPass && GetNpcType() == NpcType.NpcType_Normal)
            JxLockScreenWindow.Create(AlertSeconds);
    }

    private void StandAtHome()
    {
        // Only the heading is restored; the position stays where the walk ended.
        NpcGo.LocalEulerAngles = m_baseDir;
        SwitchIdle();
    }
}
