/*
 * Brings a unit onto the field, from its ball or as a wild creature, and ties it to the battle's
 * messages while it is there. DoAppear and DoFieldAppear switch the object on and change the
 * state; the two state-enter methods prepare the hidden unit in WaitInTheWings and start a timed
 * routine that reveals it with StepOut. JoinField and LeaveField are a pair around _whileOnField,
 * which is set just while the unit listens. The routines fix the order of texts, camera, HP bar
 * and entry effects.
 */
using static Fernreach.Client.Battle.Staging.JxMainCameraController;

namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    private const string BallOpeningEffect = "Effects/Common/110004";
    /// <summary>
    /// Handed to the lock screen. The waits written out in EnterFromBall add up to 5.23 seconds at
    /// most, with a thrown ball and a ward to read, so longer waits there must be weighed against
    /// this.
    /// </summary>
    private const float LongestEntry = 10;

    /// <summary>A ward must have been read before the next line takes its place.</summary>
    private const float WardReadingSeconds = 2;

    /// <summary>Sends the creature out of its ball.</summary>
    public void DoAppear()
    {
        m_playerEntity.SetCurrWavePool(this);
        Object.SetActive(true);
        m_stateMachine.ChangeState(new JxCharacterEntity_AppearState());
    }

    /// <summary>Lets a wild creature step out of the field.</summary>
    public void DoFieldAppear()
    {
        Object.SetActive(true);
        m_stateMachine.ChangeState(new JxCharacterEntity_FieldAppearState());
    }

    /// <summary>Gives the unit its place and its facing among more than two sides.</summary>
    public void TakeSeat(Vector3 position, float yaw)
    {
        Object.LocalPosition = m_prepareCombatPos = position;
        m_avatar.LocalEulerAngles = Yaw(yaw);
        SetDefaultAvatarRotationY(yaw);
        // Kept in m_effRotationY as well, so that a later reset of the effect root returns to this
        // seat's angle.
        SetTeamPvpEffRootRotation(m_effRotationY = yaw + EffectYaw);
    }

    /// <summary>The unit's trainer has left the battle: it counts as fainted, and nobody has beaten it.</summary>
    public void LeaveWithTrainer()
    {
        // A unit already dead is only switched off, so its removal and its buffs are not handled
        // again here.
        if (!IsInDeadState)
        {
            m_currHp = HpOffset;
            SetBattleState(JxEntityBattleState.E_DEAD);
            RemoveFromEntityList();
            HandleBuffInEnemyWhenDead();
            ClearAllBuffers();
        }
        Object.SetActive(false);
    }

    /// <summary>Takes the healing that a fallen team-mate left for the next creature.</summary>
    public void DoHealingWish()
    {
        if (!m_playerEntity.IsNeedToDoHealingWish())
            return;
        RemoveAllExcBuffer();
        SetCurrHp(GetDefaultHp(), updateview: true, checkDead: true);
        if (m_playerEntity.IsNeedHealingAllPP())
            RestoreAllPP();
        // Both marks are cleared, or the next creature to enter would be healed as well.
        m_playerEntity.SetNeedToHealingWish(false, false);
    }

    private static void MoveCamera(AnimationType type, int userData = 0) =>
        Messenger.Broadcast(JxMacro.BATTLE_DO_CAMERA_ANIM, type, userData);

    private static void PlaceCameraFor(JxLocalCharacterInfo species) =>
        Messenger.Broadcast(
            JxMacro.BATTLE_CAMERA_SWITCH_POSITION_MODE,
            (PositionMode)species.m_battleCameraMode,
            species.m_battleCameraArgs
        );

    private void PlaceCameraForMegaForm()
    {
        // Without a mega form, or with one in normal mode, no camera message is sent.
        if (IsPlayers && m_megaCharInfo is { m_battleCameraMode: not (int)PositionMode.E_NORMAL })
            PlaceCameraFor(m_megaCharInfo);
    }

    private void JoinField()
    {
        // A second call while on the field does nothing; otherwise the handlers would be added
        // twice and answer each message twice.
        if (_whileOnField != null)
            return;
        m_isCharacteristicTraced = m_isPowerTrick = false;
        _whileOnField = new BusListeners()
            .Add<int>(JxMacro.CST_BATTLE_TURN_START, TurnStart)
            .Add<int>(JxMacro.CST_BATTLE_TURN_END, TurnEnd)
            .Add<BattleWeatherType, BattleWeatherType, BattleWeatherType, int>(
                JxMacro.WEATHER_CHANGE,
                WeatherChangeProc
            )
            .Add<BuffType>(JxMacro.BATTLE_REMOVE_BUFFER_IN_BATTLING, RemoveBuffer)
            .Add<AnimationType, int>(JxMacro.BATTLE_DO_CAMERA_ANIM, DoCameraAnimation)
            .Add<JxCharacterEntity>(JxMacro.E_BATTLE_DOWN_OR_DEAD, SomeOneDownOrDead);
    }

    /// <summary>Ends the unit's say in the turns, its weather and its hold on others.</summary>
    private void LeaveField()
    {
        if (_whileOnField == null)
            return;
        _whileOnField.Clear();
        // Null marks the unit as off the field and lets JoinField register it again.
        _whileOnField = null;
        m_isAssuranceEffective = m_isCharacteristicTraced = m_isPowerTrick = false;
        EndOwnWeather();
        // Sent after the handlers are gone, so the unit does not answer the news of its own
        // departure.
        Messenger.Broadcast(JxMacro.E_BATTLE_DOWN_OR_DEAD, this);
    }

    private void ShowHpBar(bool show) => Messenger.Broadcast(JxMacro.CST_BATTLE_SHOW_HP_BAR, this, show);

    private void AppearStateEnter()
    {
        JxLockScreenWindow.Create(LongestEntry);
        m_playerEntity.SetCurrCharacterEntity(this);
        WaitInTheWings();
        Messenger.Broadcast(JxMacro.BATTLE_SHOW_CHARACTER, this);
        (m_battleTurnCount, m_battleTurnEndCount) = (1, 0);
        StartRoutine(EnterFromBall);
    }

    /// <summary>
    /// Unlike the entry from the ball, this takes no screen lock and leaves the turn counters
    /// alone.
    /// </summary>
    private void FieldAppearStateEnter()
    {
        WaitInTheWings();
        StartRoutine(EnterFromField);
    }

    private void WaitInTheWings()
    {
        // A revived unit may come back before it has been switched off.
        StopRoutine(Faint);
        JoinField();
        // Must be asked before the state becomes E_APPEAR below, which would hide that the unit
        // had been dead.
        if (IsInDeadState)
            ResetCharacteristicId();
        InitCom(reload: false);
        Hide(true);
        SetBattleState(JxEntityBattleState.E_APPEAR);
        m_isFirstAppear = true;
        m_appearTime++;
    }

    private IEnumerator EnterFromBall()
    {
        if (HasTrainer && !IsPlayers)
            BattleTips.Show("BATTLE_DLG_011", m_mastersName, m_characterName);
        else
            TipAlone(HasTrainer ? "BATTLE_DLG_001" : "BATTLE_DLG_004");
        yield return Wait.Seconds(0.21f);

        // Without a trainer's figure there is no throw to show: no camera move, and the ball opens
        // after 0.6 seconds instead of 1.22.
        bool isThrown = m_playerEntity.IsAvatarExist();
        if (isThrown)
        {
            m_playerEntity.PlayThrowPetballAnim();
            yield return Wait.Seconds(0.02f);
            MoveCamera(
                IsPlayers ? AnimationType.E_PLAYER_THROW_BALL_START : AnimationType.E_ENEMY_THROW_BALL_START,
                m_localCharacter.m_battleCameraMode
            );
        }
        yield return Wait.Seconds(isThrown ? 1.2f : 0.6f);
        OpenBall();
        yield return Wait.Seconds(0.8f);

        ShowHpBar(true);
        Messenger.Broadcast(JxMacro.BATTLE_NPC_CHANGE_CHARACTER, this);
        StepOut();
        if (HasTrainer || IsPlayers)
            Cry();
        if (isThrown)
        {
            if (IsPlayers)
                m_playerEntity.DoFadeIn();
            yield return Wait.Seconds(IsPlayers ? 0.2f : 0.8f);
            MoveCamera(IsPlayers ? AnimationType.E_PLAYER_THROW_BALL_FIN : AnimationType.E_ENEMY_THROW_BALL_FIN);
        }
        // Follows ShowHpBar, so the refill happens with the bar in view.
        DoHealingWish();
        yield return Wait.Seconds(0.2f);
        if (!HasTrainer && !IsPlayers && JxBattleDataMgr.Ward is { } ward)
        {
            JxGameUtils.ShowBattleTips(ward.m_buffDesc);
            yield return Wait.Seconds(WardReadingSeconds);
        }

        // The unit is idle before its item, its characteristic and the field get their say, in
        // that order.
        ChangeToIdleState();
        DoFirstAppearEquipmentBuffProc();
        JxCharacteristicMgr.AppearCharacteristicProc(this);
        Field.DoAppearProc(this, m_appearByBatonPass);
        // Cleared only after DoAppearProc has been given it, so that it does not carry over to the
        // next entry.
        m_appearByBatonPass = false;
        // Switched off, not destroyed: OpenBall creates it once and then reuses it.
        JxUtils.ActiveGameObject(m_appearEff, false);
    }

    private IEnumerator EnterFromField()
    {
        yield return null;
        StepOut();
        // The pause is left out in scenes that hide the grass.
        if (!JxSceneDataMgr.SharedInstance.IsCurrSceneHideGrasses())
            yield return Wait.Seconds(1.2f);
        TipAlone("BATTLE_DLG_004");
        JxBattleItemMgr.TellIfNoRoom();
        ShowHpBar(true);
        DoFirstAppearEquipmentBuffProc();
        JxCharacteristicMgr.AppearCharacteristicProc(this);
        yield return Wait.Seconds(0.5f);
        MoveCamera(AnimationType.E_FIELD_APPEAR_END);
        ChangeToIdleState();
    }

    private void OpenBall()
    {
        if (m_isMega)
            PlaceCameraForMegaForm();
        else if (IsPlayers)
            PlaceCameraFor(m_localCharacter);
        if (m_appearEff == null)
        {
            m_appearEff = JxUtils.CreateGameObject(BallOpeningEffect, Object);
            // Relative to the unit's object. Skipped when the effect could not be created; the
            // field then stays null and the next entry tries again.
            m_appearEff?.LocalPosition = new(-0.95f, 0.19f, IsPlayers ? -0.5f : -0.23f);
        }
        JxUtils.ActiveGameObject(m_appearEff, true);
        if (HasTrainer || IsPlayers)
            PlaySound("RB_SE_PETBALL_Throw");
    }

    private void StepOut()
    {
        Hide(false);
        PlayAnimation(IdleClip, 0, loop: true);
    }
}
