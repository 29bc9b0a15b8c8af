/*
 * Holds the protobuf-net rows for fixed exchanges, summon pool entries and nature rerolls, which
 * the root of the species table keeps in separate lists. The rows have no logic of their own, and
 * links such as the reroll's cost ids are bare ints, so a mistyped id still loads. Serialized data
 * knows a field by its tag number and not by its name: a property can be renamed without touching
 * stored data, but its number must stay and must not pass to another meaning. An int missing from
 * the data reads as 0, just like a stored 0.
 */
namespace Fernreach.Tables.Creatures;

/// <summary>Settings of the fixed creature exchange.</summary>
[ProtoContract]
public sealed partial class JxLocalRbStaticExchangeConfig : Extensible
{
    [ProtoMember(1)]
    public int m_rbStaticExchangeType { get; set; }

    [ProtoMember(2)]
    public bool m_isChoosen { get; set; }

    [ProtoMember(3)]
    public int m_energyPerTimes { get; set; }

    [ProtoMember(4)]
    public int m_criticalRate { get; set; }

    [ProtoMember(5)]
    public int m_maxEnergy { get; set; }

    [ProtoMember(6)]
    public int m_refreshCostId { get; set; }

    [ProtoMember(7)]
    public int m_refreshCostNum { get; set; }

    [ProtoMember(8)]
    public int m_refreshCostIdSingle { get; set; }

    [ProtoMember(9)]
    public int m_refreshCostNumSingle { get; set; }

    [ProtoMember(10)]
    public int m_exchangeTimes { get; set; }

    [ProtoMember(11)]
    public int m_prayCostId { get; set; }

    [ProtoMember(12)]
    public int m_prayCostNum { get; set; }
}

/// <summary>A fixed exchange of several species for one.</summary>
[ProtoContract]
public sealed partial class JxLocalRbStaticExchange : Extensible
{
    [ProtoMember(1)]
    public int m_changeGroupId { get; set; }

    [ProtoMember(2)]
    public int m_changeType { get; set; }

    [ProtoMember(3)]
    public int m_changeGroupWeight { get; set; }

    [ProtoMember(4)]
    public int m_targetPetId { get; set; }

    /// <summary>
    /// A species has no count beside it, so one that is wanted twice can only be listed twice. The
    /// list has no setter: entries are added to the instance made here.
    /// </summary>
    [ProtoMember(5)]
    public List<SourcePetIdList> m_petIdList { get; } = [];

    /// <summary>A species handed in.</summary>
    [ProtoContract]
    public sealed partial class SourcePetIdList : Extensible
    {
        /// <summary>
        /// Tags need to be unique only within their own message, so numbering starts again at 1 in
        /// this nested type.
        /// </summary>
        [ProtoMember(1)]
        public int m_sourcePetId { get; set; }
    }
}

/// <summary>A weighted entry of a summon pool.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterRewardInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public int m_quality { get; set; }

    [ProtoMember(3)]
    public int m_type { get; set; }

    [ProtoMember(4)]
    public int m_orderId { get; set; }

    [ProtoMember(5)]
    public int m_summonWeight { get; set; }
}

/// <summary>Names the costs of rerolling a creature's nature.</summary>
[ProtoContract]
public sealed partial class JxLocalPetCharacterClear : Extensible
{
    [ProtoMember(1)]
    public int m_petCharacterClearId { get; set; }

    [ProtoMember(2)]
    public int m_costRbId { get; set; }

    /// <summary>
    /// These three ids count from 0, while the slots of an item cost row count from 1; don't match
    /// them by suffix.
    /// </summary>
    [ProtoMember(3)]
    public int m_costItemId_0 { get; set; }

    [ProtoMember(4)]
    public int m_costItemId_1 { get; set; }

    [ProtoMember(5)]
    public int m_costItemId_2 { get; set; }

    [ProtoMember(6)]
    public int m_petCharacterCtrl { get; set; }
}

/// <summary>Up to three item stacks paid for a reroll.</summary>
[ProtoContract]
public sealed partial class JxLocalPetCharacterItemCost : Extensible
{
    [ProtoMember(1)]
    public int m_costItemId { get; set; }

    /// <summary>
    /// Slot n keeps its item at tag 2n and its count at 2n + 1, so slot 3 uses 6 and 7. A fourth
    /// slot would go on with 8 and 9.
    /// </summary>
    [ProtoMember(2)]
    public int itemId_1 { get; set; }

    [ProtoMember(3)]
    public int itemCount_1 { get; set; }

    [ProtoMember(4)]
    public int itemId_2 { get; set; }

    [ProtoMember(5)]
    public int itemCount_2 { get; set; }

    [ProtoMember(6)]
    public int itemId_3 { get; set; }

    [ProtoMember(7)]
    public int itemCount_3 { get; set; }
}

/// <summary>Creatures paid for a reroll, by rarity.</summary>
[ProtoContract]
public sealed partial class JxLocalPetCharacterRbCost : Extensible
{
    [ProtoMember(1)]
    public int costRbId { get; set; }

    /// <summary>
    /// The key takes tag 1, which puts QualityCount_n at tag n + 1: QualityCount_6 is tag 7.
    /// </summary>
    [ProtoMember(2)]
    public int QualityCount_1 { get; set; }

    [ProtoMember(3)]
    public int QualityCount_2 { get; set; }

    [ProtoMember(4)]
    public int QualityCount_3 { get; set; }

    [ProtoMember(5)]
    public int QualityCount_4 { get; set; }

    [ProtoMember(6)]
    public int QualityCount_5 { get; set; }

    [ProtoMember(7)]
    public int QualityCount_6 { get; set; }
}
