/*
 * Looks up the unit's statuses and takes them off again. Discard is the common last step: it takes
 * the effects away, destroys the status and drops it from the list. EndStatus first undoes what
 * the status did to the unit through SpecialBuffFinishedProc, a step that RemoveBuffer by type
 * leaves out. A status that runs out calls BuffFinished, which also clears the shared visual
 * effects when nothing needs them any more.
 */
namespace Fernreach.Client.Battle.Units;

// Finding and ending statuses; adding them is in the admission file.
public partial class JxCharacterEntity
{
    private const string RaisedStatsEffect = "Effects/Common/QZ_Eff_General_Buff_IncreaseBuff";
    private const string LoweredStatsEffect = "Effects/Common/QZ_Eff_General_Buff_DecreaseBuff";

    /// <summary>
    /// This is the live list, so a change made through it changes the unit.
    /// </summary>
    public List<JxCharacterBuffer> BufferList => m_buffList;

    public bool Chaos
    {
        get => m_isInChaos;
        set => m_isInChaos = value;
    }

    public bool HasMajorStatus => FindExpceptionDebuffer() is not null;

    /// <summary>
    /// The range relies on the order of BuffType: whatever is placed between frozen and sleep
    /// counts as unable to move.
    /// </summary>
    public static bool IsUnmovableDebuff(BuffType type) =>
        type is (>= BuffType.E_IN_FROZEN and <= BuffType.E_IN_SLEEP) or BuffType.E_IN_STUN;

    /// <summary>
    /// Gives the first match in the list, or null when there is none.
    /// </summary>
    public JxCharacterBuffer? FindBuffer(BuffType type) => m_buffList.Find(status => status.GetInfo().Type == type);

    public JxCharacterBuffer? FindBuffer(BuffType type, int id) =>
        m_buffList.Find(status => status.GetInfo().Type == type && status.GetInfo().m_id == id);

    public bool IsExistBuffer(BuffType type) => FindBuffer(type) is not null;

    /// <summary>Short for <see cref="IsExistBuffer"/>.</summary>
    public bool Has(BuffType type) => IsExistBuffer(type);

    [Unused]
    public bool IsContainBuffer(BuffType type, int id) => FindBuffer(type, id) is not null;

    /// <summary>The unit's major status: burn, freeze, paralysis, poison or sleep.</summary>
    public JxCharacterBuffer? FindExpceptionDebuffer() =>
        m_buffList.Find(status => JxCharacterBuffer.IsExceptionBuffer(status.GetInfo().Type));

    /// <summary>
    /// E_START stands for having no major status, so the result is never null.
    /// </summary>
    public BuffType FindExpceptionDebufferType() => FindExpceptionDebuffer()?.GetInfo().Type ?? BuffType.E_START;

    /// <inheritdoc cref="FindExpceptionDebuffer"/>
    public JxCharacterBuffer? HaveExceptionBuffer() => FindExpceptionDebuffer();

    /// <summary>Whether the unit is locked into what it is doing.</summary>
    public bool IsExistStiffBuffType() =>
        Has(BuffType.ContinuousSkill) || Has(BuffType.EnergyCharge) || Has(BuffType.Stiff) || Has(BuffType.Bide);

    [Unused]
    public bool IsInvinsible() => m_isInvinsible;

    [Unused]
    public bool IsInChaos() => m_isInChaos;

    public bool IsInTaunt() => m_isInTaunt;

    [Unused]
    public bool IsInSilence() => Has(BuffType.E_IN_SILENCE);

    public void ResetProtectBufferRate() => m_LastProtectBufferRate = 1;

    /// <summary>Removes the first status of a type.</summary>
    public void RemoveBuffer(BuffType type)
    {
        // A fainted unit keeps its statuses here; ClearAllBuffers works on it all the same.
        if (IsInDeadState || FindBuffer(type) is not { } status)
            return;
        // The message goes out before the status is taken apart and leaves the list.
        Messenger.Broadcast(JxMacro.CST_BATTLE_CLEAR_SPE_EXC_DEBUFF, this, type);
        Discard(status);
    }

    [Unused]
    public void RemoveBuffer(JxCharacterBuffer buffer) => RemoveBuffer(buffer.GetInfo().Type);

    /// <summary>Removes a status that has already taken its effects away.</summary>
    public void RemoveBuffer(BuffType type, int id)
    {
        // Skips RemoveBuffEffects, which the status must have seen to itself, and does not ask
        // whether the unit has fainted.
        if (FindBuffer(type, id) is not { } status)
            return;
        status.Destroy();
        RemoveBufferItemOnly(status);
    }

    /// <summary>
    /// Touches only the list; the caller has to destroy the status.
    /// </summary>
    public void RemoveBufferItemOnly(JxCharacterBuffer buffer) => m_buffList.Remove(buffer);

    public void RemoveAllExcBuffer()
    {
        foreach (
            var type in new[] { BuffType.Burn, BuffType.Sleep, BuffType.Freeze, BuffType.Paralysis, BuffType.Poison }
        )
            RemoveBuffer(type);
    }

    [Unused]
    public void RemoveUnmovableDebuff(BuffType type)
    {
        // The type only decides whether anything happens. If it is one of the group, every status
        // of the group ends, not just that one.
        if (IsUnmovableDebuff(type))
            EndStatuses(IsUnmovableDebuff);
    }

    public void RemoveAllDebuff() => EndStatuses(type => JxCharacterBuffer.IsDebuff(type));

    /// <summary>Drops what does not outlast a switch.</summary>
    public void RemoveAllLimitBuffers()
    {
        bool curesItself = Has(Characteristic.NaturalCure);
        // Walks a copy, because Discard takes entries out of the list during the loop.
        foreach (var status in m_buffList.ToArray())
        {
            // A poison's toxic build-up is reset even when the poison itself outlasts the switch.
            var type = status.GetInfo().Type;
            (status as JxPoisonBuffer)?.ResetToxic();
            if (!StatusKinds.Of(type).Outlasts(curesItself))
                Discard(status);
        }
    }

    public void ClearAllBuffers()
    {
        EndStatuses(_ => true);
        DropEffect(ref m_commonBuffEff);
        DropEffect(ref m_commonDebuffEff);
    }

    /// <summary>Called by a status that has run out.</summary>
    public void BuffFinished(BuffType type, int id)
    {
        // The unit is set right first, while the status is still listed. The effect checks come
        // last because they search the list, where the status that has run out would otherwise
        // keep its own effect alive.
        SpecialBuffFinishedProc(type);
        RemoveBuffer(type, id);
        CheckAndDestroyBuffEff();
        CheckAndDestroyDebuffEff();
    }

    /// <summary>Undoes what a status did to the unit itself.</summary>
    public void SpecialBuffFinishedProc(BuffType type)
    {
        // A fainted unit must not be sent back to idle or have its HP limit changed.
        if (IsInDeadState)
            return;
        if (type is BuffType.E_INCREASE_HP or BuffType.E_REDUCE_HP)
            UpdateHpLimit(0);
        else if (IsUnmovableDebuff(type))
            ChangeToIdleState();
        // Each flag survives unless its own type is ending: the end of a taunt clears m_isInTaunt
        // and leaves the other two.
        m_isInChaos &= type != BuffType.E_IN_CHAOS;
        m_isInTaunt &= type != BuffType.E_IN_TAUNT;
        m_isInvinsible &= type != BuffType.E_INVINSIBLE;
    }

    /// <summary>Frees the others from the traps of a unit that has fainted.</summary>
    public void HandleBuffInEnemyWhenDead()
    {
        // Goes through all the fighting units; the creator check spares traps set by someone else.
        foreach (var unit in Battle.GetFightingEntityList())
            unit.RemoveIfCreatedBy(BuffType.PartiallyTrapped, this);
    }

    /// <summary>
    /// Attraction and the ban on escaping last only as long as the unit that caused them is in the
    /// fight.
    /// </summary>
    public void SomeOneDownOrDead(JxCharacterEntity whichEntity)
    {
        RemoveIfCreatedBy(BuffType.Attract, whichEntity);
        RemoveIfCreatedBy(BuffType.CantEscape, whichEntity);
    }

    public void CheckAndCreateCommonBuffEff(BuffType type)
    {
        // One effect serves all raised-stat statuses, so a second such status adds nothing to the
        // view.
        if (m_commonBuffEff == null && JxCharacterBuffer.IsCommonBuff(type))
            m_commonBuffEff = JxUtils.CreateGameObject(RaisedStatsEffect, m_effectRoot);
    }

    public void CheckAndCreateCommonDebuffEff(BuffType type)
    {
        if (m_commonDebuffEff == null && JxCharacterBuffer.IsCommonDebuff(type))
            m_commonDebuffEff = JxUtils.CreateGameObject(LoweredStatsEffect, m_effectRoot);
    }

    public void CheckAndDestroyBuffEff()
    {
        // The effect stays while at least one status of its kind is left.
        if (!m_buffList.Exists(status => JxCharacterBuffer.IsCommonBuff(status.GetInfo().Type)))
            DropEffect(ref m_commonBuffEff);
    }

    public void CheckAndDestroyDebuffEff()
    {
        if (!m_buffList.Exists(status => JxCharacterBuffer.IsCommonDebuff(status.GetInfo().Type)))
            DropEffect(ref m_commonDebuffEff);
    }

    /// <summary>
    /// Only the first status of the type is checked, and one from another creator stays.
    /// </summary>
    private void RemoveIfCreatedBy(BuffType type, JxCharacterEntity creator)
    {
        if (FindBuffer(type) is { } status && ReferenceEquals(status.m_creator, creator))
            RemoveBuffer(type);
    }

    /// <summary>
    /// FindAll builds a new list, so EndStatus can remove entries from m_buffList while this one is
    /// walked.
    /// </summary>
    private void EndStatuses(Predicate<BuffType> match) =>
        m_buffList.FindAll(status => match(status.GetInfo().Type)).ForEach(EndStatus);

    /// <summary>
    /// Accepts null, so the result of a lookup can be passed straight in.
    /// </summary>
    private void EndStatus(JxCharacterBuffer? status)
    {
        if (status is null)
            return;
        SpecialBuffFinishedProc(status.GetInfo().Type);
        Discard(status);
    }

    private void Discard(JxCharacterBuffer status)
    {
        // The effects go while the status still exists; destroying it comes after.
        status.RemoveBuffEffects();
        status.Destroy();
        RemoveBufferItemOnly(status);
    }
}
