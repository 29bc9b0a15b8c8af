/*
 * Models star growth as protobuf-net contracts that store values and run no logic.
 * JxLocalCharacterStarCond owns an ordered list of steps, and an ItemList step owns its materials
 * in turn. The other two rows stand apart: one is a numbered list of ids, the other the stat rates
 * of one star. ProtoMember numbers identify the values in the serialised data, so they must stay
 * fixed, while a property can be renamed without touching that data.
 */
namespace Fernreach.Tables.Growth;

/// <summary>The star steps of a group of species.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterStarCond : Extensible
{
    [ProtoMember(1)]
    public int m_conditionId { get; set; }

    /// <summary>Entry k leads from star k + 1 to k + 2.</summary>
    [ProtoMember(2)]
    public List<ItemList> m_starItemList { get; } = [];

    /// <summary>One star step.</summary>
    [ProtoContract]
    public sealed partial class ItemList : Extensible
    {
        /// <summary>
        /// Does not give the star. That comes from the position in m_starItemList: index 0 is the
        /// step from star 1 to 2, whatever id is stored here.
        /// </summary>
        [ProtoMember(1)]
        public int m_listId { get; set; }

        [ProtoMember(2)]
        public int m_needGold { get; set; }

        /// <summary>Awakening level needed.</summary>
        [ProtoMember(3)]
        public int m_needSpeLv { get; set; }

        /// <summary>
        /// Has no setter, so the deserialiser adds to this instance; reading into an object that is
        /// already filled appends materials instead of replacing them.
        /// </summary>
        [ProtoMember(4)]
        public List<Item> m_itemList { get; } = [];
    }

    /// <summary>A material of a star step.</summary>
    [ProtoContract]
    public sealed partial class Item : Extensible
    {
        [ProtoMember(1)]
        public int m_itemId { get; set; }

        [ProtoMember(2)]
        public int m_amount { get; set; }
    }
}

/// <summary>A numbered list of star upgrades.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterStarUpgradeCntx : Extensible
{
    [ProtoMember(1)]
    public int m_upgradeId { get; set; }

    /// <summary>
    /// A 0 inside the list is written, unlike a 0 in a single int member, so the count and order of
    /// the ids survive a round trip.
    /// </summary>
    [ProtoMember(2)]
    public List<int> m_infoIdList { get; } = [];
}

/// <summary>Stat rates of one star.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterStarUpgradeAbility : Extensible
{
    /// <summary>The star.</summary>
    [ProtoMember(1)]
    public int m_id { get; set; }

    /// <summary>
    /// Reads as 0 when the data leaves it out, as do the eleven rates below, so a missing rate and
    /// a stored 0 look alike.
    /// </summary>
    [ProtoMember(2)]
    public float m_criticalRate { get; set; }

    [ProtoMember(3)]
    public float m_criticalDmg { get; set; }

    [ProtoMember(4)]
    public float m_dodge { get; set; }

    [ProtoMember(5)]
    public float m_weaknessAtk { get; set; }

    [ProtoMember(6)]
    public float m_blockRate { get; set; }

    [ProtoMember(7)]
    public float m_penetration { get; set; }

    [ProtoMember(8)]
    public float m_physicalAtkRate { get; set; }

    [ProtoMember(9)]
    public float m_magicalAtkRate { get; set; }

    [ProtoMember(10)]
    public float m_physicalDefRate { get; set; }

    [ProtoMember(11)]
    public float m_magicalDefRate { get; set; }

    [ProtoMember(12)]
    public float m_hpRate { get; set; }

    [ProtoMember(13)]
    public float m_speedRate { get; set; }
}
