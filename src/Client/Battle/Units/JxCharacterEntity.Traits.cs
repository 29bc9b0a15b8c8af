/*
 * Answers what a unit's characteristic, weight and elements are at this moment, which other battle
 * rules build on. Characteristic and elements each have a current value that moves may change and
 * a default to return to. GetCharacteristicId is the gate for the characteristic: Has, GetWeight,
 * IsInGround and EndOwnWeather go through it, so suppression applies to them without checks of
 * their own. Reading m_currCharacteristicId directly would bypass that. Elements sit in three
 * slots, the third of which has no default.
 */
using static Fernreach.Client.Battle.Rules.JxFieldBufferType;
using static Fernreach.Tables.Moves.Characteristic;

namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    /// <summary>The characteristics that count for nothing against an attacker who ignores characteristics.</summary>
    private static readonly HashSet<Characteristic> Ignorable =
    [
        BattleArmor,
        SandVeil,
        ThickFat,
        ShellArmor,
        TangledFeet,
        SnowCloak,
        Heatproof,
        Simple,
        DrySkin,
        Contrary,
        HeavyMetal,
        LightMetal,
        Multiscale,
        Overcoat,
        WonderSkin,
        MagicBounce,
        AromaVeil,
        FlowerVeil,
        FurCoat,
        Bulletproof,
        SweetVeil,
    ];

    // The ids by which a held item weighs its holder down or lifts it.
    private const int GroundingItemId = -1;
    private const int LiftingItemId = -2;

    public float FireElementCoe
    {
        get => m_fireElementCoe;
        set => m_fireElementCoe = value;
    }

    /// <summary>The characteristic in force, as the attacker meets it when one is given.</summary>
    public Characteristic GetCharacteristicId(JxCharacterEntity? attacker = null)
    {
        // Comes first, so a suppressed unit has no characteristic for anyone, with or without an
        // attacker.
        if (Has(BuffType.GastroAcid))
            return NONE;
        if (attacker == null)
            return m_currCharacteristicId;
        // An attacker of the mold breaker type cancels only what is in Ignorable, so Levitate,
        // which is not there, still comes back from here. ThousandMegaThunder cancels any
        // characteristic. The attacker's own one is looked up without an attacker, so the two
        // units do not query each other in circles.
        bool isIgnored = JxCharacteristicMgr.IsUserExistMoldBreakerType(attacker)
            ? Ignorable.Contains(m_currCharacteristicId)
            : attacker.Has(ThousandMegaThunder);
        return isIgnored ? NONE : m_currCharacteristicId;
    }

    /// <summary>Whether this is the characteristic in force.</summary>
    public bool Has(Characteristic characteristic, JxCharacterEntity? attacker = null) =>
        GetCharacteristicId(attacker) == characteristic;

    /// <summary>
    /// Replaces the default too, so a later reset returns to this value; SetCurrCharacteristicId
    /// lasts only until that reset.
    /// </summary>
    public void SetDefaultCharacteristicId(Characteristic cid) =>
        m_currCharacteristicId = m_defaultCharacteristicId = cid;

    public void ResetCharacteristicId() => m_currCharacteristicId = m_defaultCharacteristicId;

    public void SetCurrCharacteristicId(Characteristic id) => m_currCharacteristicId = id;

    public void ChangeCurrCharacteristicIdByTrace(Characteristic id)
    {
        m_currCharacteristicId = id;
        // Assigning the id alone would not trigger Intimidate, so its effect is run here by hand.
        if (id == Intimidate)
            JxCharacteristicMgr.IntimidateProc(this);
    }

    [Unused]
    public void ChangeCurrCharacteristicIdByMummy()
    {
        if (GetCharacteristicId() is not (Multiscale or StanceChange))
            m_currCharacteristicId = Mummy;
    }

    /// <summary>
    /// False under GastroAcid as well, since Has then sees NONE.
    /// </summary>
    public bool IsNeedToTrace() => !m_isCharacteristicTraced && Has(Trace);

    /// <summary>
    /// Both metal characteristics are in Ignorable, so a unit of weight 100 with HeavyMetal weighs
    /// 200, but 100 to a mold breaker.
    /// </summary>
    public float GetWeight(JxCharacterEntity? attacker = null) =>
        GetCharacteristicId(attacker) switch
        {
            HeavyMetal => m_weight * 2,
            LightMetal => m_weight * 0.5f,
            _ => m_weight,
        };

    public void SetWeight(float weight) => m_weight = weight;

    public JxRBElementType GetElement1() => m_element1;

    public JxRBElementType GetElement2() => m_element2;

    [Unused]
    public JxRBElementType GetElement3() => m_element3;

    [Unused]
    public void SetElement1(JxRBElementType type) => m_element1 = type;

    [Unused]
    public void SetElement2(JxRBElementType type) => m_element2 = type;

    [Unused]
    public void SetElement3(JxRBElementType type) => m_element3 = type;

    /// <summary>
    /// Unlike SetElement1, this checks the range and broadcasts the change; the same holds for the
    /// other two slots.
    /// </summary>
    public void ChangeElement1(JxRBElementType type) => ChangeElement(1, ref m_element1, type);

    public void ChangeElement2(JxRBElementType type) => ChangeElement(2, ref m_element2, type);

    public void ChangeElement3(JxRBElementType type) => ChangeElement(3, ref m_element3, type);

    /// <summary>
    /// Empties the third slot, and sends no broadcast.
    /// </summary>
    public void ResetElement() =>
        (m_element1, m_element2, m_element3) = (m_defaultElement1, m_defaultElement2, JxRBElementType.E_NONE);

    /// <summary>
    /// E_NONE marks an empty slot and must never match; otherwise IsExistSameElementType would find
    /// any two units with an empty slot alike.
    /// </summary>
    public bool IsContainElementType(JxRBElementType type) =>
        type != JxRBElementType.E_NONE && (HasNaturalElement(type) || m_element3 == type);

    public bool IsIceType() => IsContainElementType(JxRBElementType.E_ICE);

    public bool IsGroundType() => IsContainElementType(JxRBElementType.E_GROUND);

    public bool IsRockType() => IsContainElementType(JxRBElementType.E_ROCK);

    public bool IsSteelType() => IsContainElementType(JxRBElementType.E_STEEL);

    public bool IsExistSameElementType(JxCharacterEntity other) =>
        IsContainElementType(other.m_element1)
        || IsContainElementType(other.m_element2)
        || IsContainElementType(other.m_element3);

    /// <summary>Whether ground moves, terrains and hazards reach the unit.</summary>
    public bool IsInGround(JxCharacterEntity? attacker = null)
    {
        // Null without an item, which equals neither id below.
        int? itemId = GetEquipmetnItemInfo()?.m_id;
        // Grounding is tested first and wins: a flying unit under Ingrain counts as on the ground.
        if (
            Has(BuffType.SmackDown)
            || Has(BuffType.Ingrain)
            || IsUnder(JxFieldBuffer_Gravity)
            || itemId == GroundingItemId
        )
            return true;
        // Levitate is not in Ignorable, so handing the attacker to Has would not cover it for mold
        // breakers; the manager is asked separately.
        bool floats = Has(Levitate) && !JxCharacteristicMgr.IsIgnoreBeHitterCharacteristic(attacker);
        return !(
            floats
            || IsContainElementType(JxRBElementType.E_FLYING)
            || Has(BuffType.Telekinesis)
            || Has(BuffType.MagnetRise)
            || Has(BuffType.Fly)
            || itemId == LiftingItemId
        );
    }

    /// <summary>Whether the element is in one of the first two slots; the third is only ever added by moves.</summary>
    private bool HasNaturalElement(JxRBElementType type) => m_element1 == type || m_element2 == type;

    private void ChangeElement(int slotNumber, ref JxRBElementType slot, JxRBElementType type)
    {
        // Both bounds are accepted, so E_NONE can be used to empty a slot. Anything outside is
        // dropped without a broadcast.
        if (type is < JxRBElementType.E_NONE or > JxRBElementType.E_MAX)
            return;
        // Written before the broadcast, so that listeners who read the unit see the new element.
        slot = type;
        Messenger.Broadcast(JxMacro.BATTLE_CHANGE_TYPE, slotNumber, type, this);
    }

    /// <summary>A strong weather lasts only while a unit that brings it is on the field.</summary>
    private void EndOwnWeather()
    {
        var characteristic = GetCharacteristicId();
        BattleWeatherType? weather = characteristic switch
        {
            DeltaStream => BattleWeatherType.BWStrongWinds,
            DesolateLand => BattleWeatherType.BWExtremelyHarshSunlight,
            PrimordialSea => BattleWeatherType.BWHeavyRain,
            _ => null,
        };
        // The battle is asked about the same characteristic with this unit passed along; as long
        // as it reports one, the weather stays.
        if (weather != null && !Battle.IsCurrExistCharacteristic(characteristic, this))
            WeatherMgr.Instance.RemoveSpecialWeather(weather.Value);
    }
}
