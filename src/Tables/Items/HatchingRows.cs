namespace Fernreach.Tables.Items;

/// <summary>Hatching rules of one rarity.</summary>
[ProtoContract]
public sealed partial class JxLocalHatchInfo : Extensible
{
    /// <summary>A <see cref="PetRare"/>.</summary>
    [ProtoMember(1)]
    public int m_quality { get; set; }

    [ProtoMember(2)]
    public int m_hatchCostItem { get; set; }

    [ProtoMember(3)]
    public int m_hatchCostNum { get; set; }

    /// <summary>Minutes.</summary>
    [ProtoMember(4)]
    public int m_hatchTime { get; set; }

    /// <summary>Crystals that skip a whole hatch.</summary>
    [ProtoMember(5)]
    public int m_timeCostGem { get; set; }

    [ProtoMember(6)]
    public int m_addHatchTimes { get; set; }

    [ProtoMember(7)]
    public int m_addTimesItem { get; set; }

    [ProtoMember(8)]
    public int m_addTimesItemNum { get; set; }
}

/// <summary>A hatching room.</summary>
[ProtoContract]
public sealed partial class JxLocalHatchUnLockInfo : Extensible
{
    [ProtoMember(1)]
    public int m_roomId { get; set; }

    [ProtoMember(2)]
    public int m_unlockVip { get; set; }

    /// <summary>Below 1 when the VIP level opens it.</summary>
    [ProtoMember(3)]
    public int m_unlockItem { get; set; }

    [ProtoMember(4)]
    public int m_unlockItemNum { get; set; }
}
