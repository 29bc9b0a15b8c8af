using static Fernreach.Client.Battle.Rules.JxFieldBufferType;
using static Fernreach.Tables.Moves.BuffType;

namespace Fernreach.Client.Battle.Units;

// Whether a status takes hold. Every status, whatever gives it, passes through AddBufferInner.
public partial class JxCharacterEntity
{
    /// <summary>The duration of a status that does not run out.</summary>
    public const int UntilRemoved = -1;

    /// <summary>Gives a status unless something guards against it; for a stage change, the value is the number of stages.</summary>
    public JxCharacterBuffer? Receive(
        BuffType type,
        JxCharacterEntity? creator,
        float value = 0,
        int turns = UntilRemoved,
        float chance = 1
    ) => AddBufferDynamic(type, turns, creator, chance, value);

    /// <summary>Gives a status that comes from no table row. A rate of exactly 1 makes no draw.</summary>
    public JxCharacterBuffer? AddBufferDynamic(
        BuffType bufftype,
        int durationturn,
        JxCharacterEntity? creater,
        float rate,
        float value,
        bool ignoreFullMetalBody = false,
        bool needCheckCharacteristic = true
    )
    {
        var record = new JxCharacterProfBuffInfo
        {
            m_hitRate = rate,
            m_durationTurn = durationturn,
            m_buffType = (int)bufftype,
            m_buffValue = value,
        };
        if (rate != 1 && !JxGameUtils.ProbabilityHappend(rate))
            return null;
        if (
            needCheckCharacteristic
            && JxCharacteristicMgr.PreAddBuffCharacteristicProc(record, creater, this, 0, ignoreFullMetalBody)
        )
            return null;
        return needCheckCharacteristic ? AddAnswered(record, creater, 0) : AddBuffer(record, creater, 0);
    }

    public JxCharacterBuffer? AddBuffer(JxCharacterProfBuffInfo record, JxCharacterEntity? creator, int skillpower) =>
        AddBufferInner(JxCharacterBuffer.Info.Create(record), creator, skillpower);

    /// <summary>Gives the statuses of a move at once, unless the unit has left the field.</summary>
    public void AddBufferList(List<JxCharacterProfBuffInfo> records, JxCharacterEntity? creator, int skillpower) =>
        StartRoutine(AddBuffListNow(records, creator, skillpower));

    public IEnumerator AddBuffListNow(List<JxCharacterProfBuffInfo> records, JxCharacterEntity? creator, int skillpower)
    {
        foreach (var record in records.ToArray())
        {
            if (IsBarredByMode(record.Type))
                continue;
            // The roll was drawn when the move was used; halving it doubles the chance.
            bool isGraced = creator != null && skillpower > 0 && creator.Has(Characteristic.SereneGrace);
            float roll = isGraced ? record.m_rate * 0.5f : record.m_rate;
            if (
                record.m_hitRate >= roll
                && !JxCharacteristicMgr.PreAddBuffCharacteristicProc(record, creator, this, skillpower, false)
            )
                AddAnswered(record, creator, skillpower);
        }
        yield return null;
    }

    /// <param name="skillpower">The power of the move that carries the status; 0 for any other source.</param>
    /// <returns>The new or restarted status; null when it was refused or became a field effect.</returns>
    public JxCharacterBuffer? AddBufferInner(JxCharacterBuffer.Info? info, JxCharacterEntity? creator, int skillpower)
    {
        if (info == null || Refuses(info, creator, skillpower))
            return null;
        SwapLoweredStat(info, creator);
        var type = info.Type;
        if (FindBuffer(type, info.m_id) is { } present)
        {
            present.RestartBuff(info, creator);
            return present;
        }
        CheckAndCreateCommonBuffEff(type);
        CheckAndCreateCommonDebuffEff(type);
        if (JxCharacterBuffer.IsFieldEffect(type))
        {
            CreateFieldEffect(info, creator ?? this);
            return null;
        }
        var status = StatusKinds.Of(type).AddTo(Object);
        status.SetInfo(this, info, creator);
        m_buffList.Add(status);
        if (Has(Characteristic.QuickFeet) && JxCharacterBuffer.IsExceptionBuffer(info.Type))
            TipAlone("BATTLE_DLG_130");
        return status;
    }

    public bool TypeImmuneBuffer(BuffType type) =>
        type switch
        {
            Burn => IsContainElementType(JxRBElementType.E_FIRE),
            Freeze => IsIceType(),
            Paralysis => IsContainElementType(JxRBElementType.E_ELECTRIC),
            Poison => HasNaturalElement(JxRBElementType.E_POISON) || HasNaturalElement(JxRBElementType.E_STEEL),
            _ => false,
        };

    /// <summary>True when sunlight, or the major status that the unit already has, keeps this one out.</summary>
    public bool ExceptionBuffHandle(BuffType type)
    {
        if (type == Freeze && IsInSun)
            return true;
        if (!HasMajorStatus || !(type == Yawn || JxCharacterBuffer.IsExceptionBuffer(type)))
            return false;
        var present = FindExpceptionDebufferType();
        return present == type
            ? Refuse("BATTLE_DLG_BUFFER_03", NameOf(type))
            : Refuse("BATTLE_DLG_BUFFER_11", NameOf(present), NameOf(type));
    }

    private JxCharacterBuffer? AddAnswered(JxCharacterProfBuffInfo record, JxCharacterEntity? creator, int skillpower)
    {
        var status = AddBuffer(record, creator, skillpower);
        if (status != null)
            JxCharacteristicMgr.ReactToAilment(record.Type, creator, this);
        return status;
    }

    private static string NameOf(BuffType type) => JxCharacterBuffer.GetBuffName(type);

    private bool Refuses(JxCharacterBuffer.Info info, JxCharacterEntity? creator, int skillpower)
    {
        var type = info.Type;
        // A fainted unit holds only what its record brought, which has no creator.
        if (IsInDeadState && creator != null)
            return true;
        if (JxGameEntityUtils.HandleFieldBufferForSelf(info, creator, this))
            return true;
        if (type == KnockOff && !CanBeDisarmed)
            return true;
        if (TypeImmuneBuffer(type))
        {
            if (skillpower == 0)
                BattleTips.Show("BATTLE_DLG_030");
            return true;
        }
        if (ExceptionBuffHandle(type))
            return true;
        if (type == Sleep && IsUnder(JxFieldBuffer_ElectricTerrain) && IsInGround(this))
            return Refuse("BATTLE_TIP_0037");
        if (IsBarredByMode(type))
            return true;
        if (JxBattleDataMgr.IsBattleNpcBalanceBuff(type, this))
            return Refuse("BATTLE_TIP_0037", NameOf(type));
        if (JxGameEntityUtils.IsBufferImmuneBuffer(this, info, out string tip))
        {
            if (tip != "")
                JxGameUtils.ShowBattleTips(tip, null);
            return true;
        }
        return BerriesCanStopBuffer(type) && !Has(KnockOff) && ConsumeBerries();
    }

    private bool IsBarredByMode(BuffType type) =>
        (JxBattleDataMgr.IsMythicalPveImmuneBuff(type, m_eCamp) || JxBattleDataMgr.IsGuildPveImmuneBuff(type, m_eCamp))
        && Refuse("BATTLE_TIP_0035", NameOf(type));

    /// <summary>Says why something has no effect on the unit, and answers true.</summary>
    private bool Refuse(string key, params object?[] values)
    {
        TipAlone(key, values);
        return true;
    }

    private void SwapLoweredStat(JxCharacterBuffer.Info info, JxCharacterEntity? creator)
    {
        if (
            creator == null
            || creator == this
            || !JxCharacterBuffer.IsReduceAbilityBuffer(info.Type)
            || !Holds(EquipmentType.E_ABILITY_DOWN_SWAP)
        )
            return;
        info.m_buffType += IncreasePhysicalAtkLv - DecreasePhysicalAtkLv;
        info.m_buffValue = -info.m_buffValue;
        TipAlone("BATTLE_DLG_EQ_0019");
    }

    private void CreateFieldEffect(JxCharacterBuffer.Info info, JxCharacterEntity creator)
    {
        if (info.Type == Uproar && SideHas(JxFieldBuffer_Uproar))
            return;
        CreateOn(creator.m_playerEntity);
        if (info.Type == QuickGuard && creator.m_playerEntity.m_teamMatePlayerEntity is { } partner)
            CreateOn(partner);

        void CreateOn(JxBattlePlayerEntity side) =>
            Field.CreateFieldBuffer(
                side.GetBattleIndex(),
                (JxFieldBufferType)info.m_buffType,
                info.m_durationTurn,
                JxBattleDataMgr.m_staTurnCount,
                creator
            );
    }
}
