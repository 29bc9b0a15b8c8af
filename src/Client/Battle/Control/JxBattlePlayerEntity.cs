/*
 * Holds the state of one side in a battle and carries out its command each turn. Create builds the
 * side as a component on its own object, CreatePools then turns each wave's descriptions into
 * units, and AddEntity and RemoveEntity keep the list of those on the field. For a turn,
 * SetBattleCmdInfo stores the command and BeginAction performs it, through the acting unit,
 * through the caller's switch callback, or by just leaving the attacker queue. Side-wide statuses
 * sit in m_buffList, and deaths are logged with their turn. Some queries also look at
 * m_teamMatePlayerEntity, which may be null.
 */
namespace Fernreach.Client.Battle.Control;

/// <summary>One side of a battle: its team, its command for the turn, its side-wide statuses and its trainer.</summary>
public partial class JxBattlePlayerEntity : Component
{
    /// <summary>
    /// Multiplied by the partner's default HP, so 320 default HP give a loss of 20, however much is
    /// left.
    /// </summary>
    private const float SplashShare = 0.0625f;

    public record DeadInfo(JxCharacterEntity m_entity, int m_deadTurn);

    /// <summary>The unit that acts.</summary>
    public JxCharacterEntity? m_currCharacterEntity;

    /// <summary>The unit to switch in.</summary>
    public JxCharacterEntity? m_changeCharacterEntity;
    public JxBattleActionType m_battleActionType;
    public JxBattleActionType m_preBattleActionType;
    /// <summary>
    /// Set by BeginAction and cleared when SetBattleCmdInfo stores the next command.
    /// </summary>
    public bool m_isProcessingAction;
    public int m_currUseSkillId;
    public bool m_isSetCmdInfo;

    /// <summary>The battle indexes of the sides that the command aims at.</summary>
    public List<int> m_targetList = [];
    public int m_posIndex;
    public int m_battleIndex;
    public CampType m_campType;
    public bool m_isChangeFinished = true;
    public string m_playerName = "";
    public readonly List<JxBattleWavesPool> m_wavePoolList = [];
    public JxBattleWavesPool? m_currWavePool;
    public readonly List<DeadInfo> m_deadInfoList = [];
    public bool m_megaEvoFlag;

    /// <summary>The units on the field.</summary>
    public readonly List<JxCharacterEntity> m_currEntityList = [];
    /// <summary>
    /// Starts true, so a new side has no action outstanding until SetBattleCmdInfo sets it false;
    /// BeginAction sets it true again.
    /// </summary>
    public bool m_hadDoThisAction = true;
    public bool m_needProcessHealingWish;
    public bool m_needHealingAllPP;
    public JxBattlePlayerEntity? m_teamMatePlayerEntity;
    public bool m_isChangeCurrTurn;
    public readonly List<JxCharacterBuffer> m_buffList = [];

    /// <summary>The trainer's talents, in a battle of more than two sides.</summary>
    public List<Talent> m_talentList = [];

    /// <summary>
    /// Walks the pools in wave order each time it is read, so it covers units of every wave and
    /// reflects later changes to the pools.
    /// </summary>
    public IEnumerable<JxCharacterEntity> Team => m_wavePoolList.SelectMany(pool => pool.m_characterList);
    public bool IsSwitching => m_battleActionType == JxBattleActionType.CHANGE_RB;

    public static JxBattlePlayerEntity Create(
        CampType campType,
        int battleIndex,
        SceneObject container,
        string? playerName,
        int pPosIndex = -1
    )
    {
        // Creating the player's side also tells the battle data which battle index is its own.
        if (campType == CampType.E_PLAYER)
            JxBattleDataMgr.SharedInstance.F_SetSelfBattleindex(battleIndex);
        var sideObject = new SceneObject($"Player_{battleIndex}_{campType}", container)
        {
            LocalPosition = new(0, 0.01f, 0),
            Layer = container.Layer,
        };
        var side = sideObject.Add<JxBattlePlayerEntity>();
        side.m_battleIndex = battleIndex;
        side.m_campType = campType;
        // -1 means that no separate position was given: battle index 2 then also becomes position
        // 2.
        side.m_posIndex = pPosIndex == -1 ? battleIndex : pPosIndex;
        side.m_playerName = playerName ?? "";
        return side;
    }

    /// <summary>
    /// Replaces the stored command, so leaving out changeEntity clears a unit that was set to
    /// switch in before. The targets in m_targetList are not touched and have to be set separately.
    /// </summary>
    public void SetBattleCmdInfo(
        JxBattleActionType actionType,
        int skillId,
        JxCharacterEntity? actionEnity,
        JxCharacterEntity? changeEntity = null
    )
    {
        m_currCharacterEntity = actionEnity;
        m_changeCharacterEntity = changeEntity;
        m_battleActionType = actionType;
        m_isProcessingAction = false;
        m_currUseSkillId = skillId;
        m_hadDoThisAction = false;
        m_isSetCmdInfo = true;
        // With zero or below no skill is selected, and the unit keeps its earlier selection.
        if (skillId > 0)
            actionEnity?.SelectSkillById(skillId);
    }

    /// <summary>Carries out the command of a side that has reached the head of the queue.</summary>
    public void BeginAction(Action<JxCharacterEntity?, JxCharacterEntity>? startSwitch)
    {
        // Both flags are set before the branches, so the code called from them already sees the
        // action as begun.
        m_isProcessingAction = m_hadDoThisAction = true;
        // Comparing with false sends a missing unit, as well as one that must skip its turn, on to
        // the last branch.
        if (m_battleActionType == JxBattleActionType.USE_SKILL && m_currCharacterEntity?.IsSkipThisTurn() == false)
            m_currCharacterEntity.DoBattleAction();
        else if (IsSwitching && m_changeCharacterEntity is not null)
            startSwitch?.Invoke(m_currCharacterEntity, m_changeCharacterEntity);
        else
        {
            // A switch without a unit to bring in counts as finished at once; for another action
            // the flag keeps its value. The side leaves the queue here because no action was
            // started.
            m_isChangeFinished |= IsSwitching;
            JxBattleDataMgr.SharedInstance.RemoveAttackerQueueByEntity(this);
        }
    }

    /// <summary>
    /// Falls back on the incoming unit when nobody is on the field, so a side that only switches in
    /// still has a speed; with neither it is 0.
    /// </summary>
    public int GetSpeed() => (m_currCharacterEntity ?? m_changeCharacterEntity)?.GetSpeed() ?? 0;

    public Characteristic GetCharacteristicId() =>
        (m_currCharacterEntity ?? m_changeCharacterEntity)?.GetCharacteristicId() ?? 0;

    public JxSkillInfo? GetCurrUseSkillInfo() => m_currCharacterEntity?.GetCurrUseSkillInfo();

    public int GetCurrUseSkillPriority() => m_currCharacterEntity?.GetCurrUseSkillPriority() ?? 0;

    public void SetIsLastAttack(bool isLast) => m_currCharacterEntity?.m_isLastAttacker = isLast;

    public JxEntityBattleState GetBattleState() => m_currCharacterEntity?.m_battleState ?? JxEntityBattleState.E_IDLE;

    [Unused]
    public bool IsIdleOrDead() => m_currCharacterEntity?.IsIdleOrDead() ?? true;

    /// <summary>Who now stands on the field for the sides that the command aims at.</summary>
    public List<JxCharacterEntity> GetTargetEntityList() =>
        [
            .. m_targetList.SelectMany(index =>
                JxBattleDataMgr.SharedInstance.GetPlayerEntityByBattleIndex(index)?.m_currEntityList ?? []
            ),
        ];

    /// <summary>The same on every client, which a comparison of camps is only in the dungeon.</summary>
    public bool IsOpponentOf(JxBattlePlayerEntity other) =>
        JxBattleDataMgr.SharedInstance.IsTeamPve()
            ? other.m_campType != m_campType
            : other != this && other != m_teamMatePlayerEntity;

    public void SetCurrCharacterEntity(JxCharacterEntity? unit) => m_currCharacterEntity = unit;

    [Unused]
    public JxCharacterEntity? GetCurrCharacterEntity() => m_currCharacterEntity;

    public int GetBattleIndex() => m_battleIndex;

    [Unused]
    public CampType GetCampType() => m_campType;

    /// <summary>
    /// A side with no unit matches no ability here, not even the value 0 that GetCharacteristicId
    /// returns for it, because null equals no enum value.
    /// </summary>
    public bool IsOursideExistCharacteristic(Characteristic ability) =>
        m_currCharacterEntity?.GetCharacteristicId() == ability
        || m_teamMatePlayerEntity?.m_currCharacterEntity?.GetCharacteristicId() == ability;

    [Unused]
    public List<JxBattleWavesPool> GetWavesPoolList() => m_wavePoolList;

    [Unused]
    public JxBattleWavesPool? GetCurrWavePool() => m_currWavePool;

    public void SetCurrWavePool(JxBattleWavesPool pool) => m_currWavePool = pool;

    public JxBattleWavesPool? GetWavePoolByEntity(JxCharacterEntity unit) =>
        m_wavePoolList.Find(pool => pool.m_characterList.Contains(unit));

    /// <summary>
    /// Makes the unit's own wave the current one. A unit found in no pool gives false and leaves
    /// the current pool in place.
    /// </summary>
    public bool SetCurrWavePool(JxCharacterEntity unit)
    {
        var pool = GetWavePoolByEntity(unit);
        m_currWavePool = pool ?? m_currWavePool;
        return pool is not null;
    }

    /// <summary>Makes a pool of units for each wave, and announces the team.</summary>
    public void CreatePools(List<JxBattleWaveInfo> waves, SceneObject characterLayer, string mastersName)
    {
        // Without a wave there may be no first pool to read below, so the method stops here and no
        // team is announced.
        if (waves.Count == 0)
            return;
        foreach (var wave in waves)
        {
            // The index is the place the pool is about to take in m_wavePoolList: 0, 1 and 2 for
            // the first three waves.
            var pool = new JxBattleWavesPool { m_index = m_wavePoolList.Count, m_ownerPlayer = this };
            pool.m_characterList.AddRange(
                wave.m_characterList.Select(creature => CreateUnit(creature, characterLayer, mastersName))
            );
            if (pool.m_characterList.Exists(unit => unit.GetCurrHp() <= 0))
                pool.m_state = JxBattleWavesPool.State.E_ALL_DEAD;
            m_wavePoolList.Add(pool);
        }
        m_currWavePool = m_wavePoolList[0];

        // Between two sides the player always has the HUD's first place, whatever the battle indexes are.
        int hudPlace = JxBattleDataMgr.SharedInstance.IsMultyPvp() ? m_posIndex : (int)m_campType;
        Messenger.Broadcast(JxMacro.CST_BATTLE_INIT_RB_LIST, m_wavePoolList, hudPlace);
    }

    /// <summary>
    /// Needs creature.m_localCharacter, which Describe fills but CreateFromFile leaves null. The
    /// new unit points to this side but is not yet in a pool or on the field: CreatePools puts it
    /// in a pool, and AddEntity puts it on the field.
    /// </summary>
    public JxCharacterEntity CreateUnit(
        JxBattleWaveInfo.Property creature,
        SceneObject characterLayer,
        string mastersName
    )
    {
        var unit = JxBattleDataMgr.CreateCharacter(
            creature.m_standPos,
            creature.m_prefabName,
            creature.m_scriptName,
            m_campType,
            characterLayer,
            creature.m_localCharacter.m_isFlash
        ) ?? throw new InvalidDataException($"The battle profile names an unknown script, {creature.m_scriptName}.");
        unit.m_iconName = creature.m_iconName;
        unit.m_deadSoundEff = "Sounds/SoundEffect/base/QZ_CAudio_Action_Death";
        unit.m_effectInfoList.AddRange(creature.m_effectInfoList);
        unit.m_playerEntity = this;
        unit.m_mastersName = mastersName;
        unit.SetProperty(creature, m_campType);
        return unit;
    }

    /// <summary>
    /// A unit already on the field is not added twice, so one RemoveEntity is enough to take it
    /// off.
    /// </summary>
    public void AddEntity(JxCharacterEntity unit)
    {
        if (!m_currEntityList.Contains(unit))
            m_currEntityList.Add(unit);
    }

    public void RemoveEntity(JxCharacterEntity unit) => m_currEntityList.Remove(unit);

    public List<JxCharacterEntity> GetCurrEntityList() => m_currEntityList;

    /// <summary>
    /// Looks through the units of every wave, not just those on the field, and returns a new list.
    /// </summary>
    public List<JxCharacterEntity> GetDeathEntitys() => [.. Team.Where(unit => unit.IsDead())];

    public int GetDamageStatistics() => Team.Sum(unit => unit.m_damageStatistics);

    public void AddDeadInfo(JxCharacterEntity? unit, int currTurn)
    {
        if (unit is not null)
            m_deadInfoList.Add(new(unit, currTurn));
    }

    public bool IsCurrTurnExistDeathEntity(int turn) => m_deadInfoList.Exists(death => death.m_deadTurn == turn);

    /// <summary>
    /// In turn 5 this asks for deaths recorded under turn 4, on this side or its partner's. It
    /// relies on AddDeadInfo being given the same count that m_staTurnCount holds.
    /// </summary>
    public bool IsLastTurnExistDeathEntityOurSide()
    {
        int lastTurn = JxBattleDataMgr.m_staTurnCount - 1;
        return IsCurrTurnExistDeathEntity(lastTurn)
            || m_teamMatePlayerEntity?.IsCurrTurnExistDeathEntity(lastTurn) == true;
    }

    public void SetNeedToHealingWish(bool needed, bool healingPP) =>
        (m_needProcessHealingWish, m_needHealingAllPP) = (needed, healingPP);

    public bool IsNeedToDoHealingWish() => m_needProcessHealingWish;

    public bool IsNeedHealingAllPP() => m_needHealingAllPP;

    public void SetMegaEvoFlag(bool flag) => m_megaEvoFlag = flag;

    public bool GetMegaEvoFlag() => m_megaEvoFlag;

    public void DoMegaEvo() => UnitToEvolve()?.DoMegaEvo();

    public void ChangeAbilityByMega() => UnitToEvolve()?.ChangeAbilityByMega();

    /// <summary>
    /// Shared by both steps of the evolution: a missing unit is logged, and the null makes the
    /// caller do nothing.
    /// </summary>
    private JxCharacterEntity? UnitToEvolve()
    {
        if (m_currCharacterEntity is null)
            Log.Error("There is no creature on the field to take its apex form.");
        return m_currCharacterEntity;
    }

    /// <summary>
    /// Type and id must both match, so statuses of one type with different ids can run side by
    /// side.
    /// </summary>
    public JxCharacterBuffer? FindBuffer(BuffType type, int id) =>
        m_buffList.Find(status => status.GetInfo().Type == type && status.GetInfo().m_id == id);

    public bool IsExistBuffer(BuffType type) => m_buffList.Exists(status => status.GetInfo().Type == type);

    /// <summary>
    /// Only takes the status off the list; the component on the side's object is not touched here.
    /// </summary>
    public void RemoveBuffer(JxCharacterBuffer status) => m_buffList.Remove(status);

    public void AddBufferList(
        IEnumerable<JxCharacterProfBuffInfo> records,
        JxCharacterEntity creator,
        JxCharacterEntity target,
        JxBullet.Info? bulletInfo
    )
    {
        foreach (var record in records)
            AddBuffer(JxCharacterBuffer.Info.Create(record), creator, target, bulletInfo);
    }

    /// <summary>Adds a delayed attack, which waits on the side so that it strikes whoever is on the field by then.</summary>
    public JxCharacterBuffer? AddBuffer(
        JxCharacterBuffer.Info? info,
        JxCharacterEntity creator,
        JxCharacterEntity target,
        JxBullet.Info? bulletInfo
    )
    {
        if (info is null)
            return null;
        // The same status is restarted with the new info and creator instead of being stacked;
        // this call's target and bulletInfo are not used then.
        if (FindBuffer(info.Type, info.m_id) is { } running)
        {
            running.RestartBuff(info, creator);
            return running;
        }
        // Statuses of other kinds are not kept on the side, and the caller gets null for them.
        if (info.Type is not (BuffType.FutureSight or BuffType.DoomDesire))
            return null;
        var status = StatusKinds.Of(info.Type).AddTo(Object);
        status.SetInfo(target, info, creator);
        status.m_bulletInfo = bulletInfo;
        m_buffList.Add(status);
        return status;
    }

    /// <summary>A bursting flame that hits this side splashes its partner.</summary>
    public void DoFlameBurstProc(SkillId skillId)
    {
        // The partner is passed over when its side has no acting unit or when that unit has
        // MagicGuard. The minus sign below turns AddCurrHp into a loss.
        if (
            skillId == SkillId.FlameBurst
            && m_teamMatePlayerEntity?.m_currCharacterEntity is { } partner
            && partner.GetCharacteristicId() != Characteristic.MagicGuard
        )
            partner.AddCurrHp(-(partner.GetDefaultHp() * SplashShare));
    }
}
