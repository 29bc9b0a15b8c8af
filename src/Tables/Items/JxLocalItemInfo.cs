namespace Fernreach.Tables.Items;

/// <summary>One kind of item.</summary>
[ProtoContract]
public sealed partial class JxLocalItemInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    /// <summary>An <see cref="ItemType"/>.</summary>
    [ProtoMember(2)]
    public int m_type { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_name { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_desc { get; set; } = "";

    /// <summary>Icon number, the item's id when below 1; a species id for creature items.</summary>
    [ProtoMember(5)]
    public int m_iconName { get; set; }

    [ProtoMember(6)]
    public int m_maxAmount { get; set; }

    /// <summary>An <see cref="ItemQuality"/>.</summary>
    [ProtoMember(7)]
    public int m_qulity { get; set; }

    /// <summary>Drop that a chest holds, or whose first amount a potion gives.</summary>
    [ProtoMember(8)]
    public int m_packageReference { get; set; }

    [ProtoMember(9)]
    public int m_propertyReference { get; set; }

    [ProtoMember(10)]
    public int m_sellPrice { get; set; }

    [ProtoMember(11)]
    public int m_sellPriceType { get; set; }

    [ProtoMember(12)]
    public int m_buyPrice { get; set; }

    [ProtoMember(13)]
    public int m_buyPriceType { get; set; }

    /// <summary>The species that a creature item stands for.</summary>
    [ProtoMember(14)]
    public int m_characterId { get; set; }

    [ProtoMember(15)]
    public JxLocalEquipmentInfo? m_equipmentProperty { get; set; }

    /// <summary>Where to get it: source codes or NPC ids.</summary>
    [ProtoMember(16)]
    public List<int> m_droppingLevelList { get; } = [];

    /// <summary>Sources for the detail windows; may also name chests.</summary>
    [ProtoMember(17)]
    public List<int> m_droppingAreaList { get; } = [];

    [ProtoMember(18)]
    public List<int> m_equipableCharacterList { get; } = [];

    [ProtoMember(19)]
    public List<int> m_compoundItemList { get; } = [];

    [ProtoMember(20)]
    public int m_requireLv { get; set; }

    /// <summary>A <see cref="BattleUseType"/>.</summary>
    [ProtoMember(21)]
    public int m_useType { get; set; }

    /// <summary>A fragment to be forged into something else.</summary>
    [ProtoMember(22)]
    public bool m_isPiece { get; set; }

    [ProtoMember(23)]
    public JxLocalItemWembballEffect? m_petballEffectInfo { get; set; }

    [ProtoMember(24)]
    public JxLocalItemMedicineEffect? m_medicineEffectInfo { get; set; }

    [ProtoMember(25)]
    public JxLocalItemEquipEffect? m_equipEffectInfo { get; set; }

    [ProtoMember(26)]
    public int m_bookType { get; set; }

    [ProtoMember(27)]
    public int m_iconIndex { get; set; }

    [ProtoMember(28)]
    public int m_petFragmentType { get; set; }

    [ProtoMember(29)]
    public float m_equipmentStar { get; set; }

    /// <summary>1 offers the exchange button.</summary>
    [ProtoMember(30)]
    public int m_exchangeType { get; set; }

    [ProtoMember(31)]
    public JxLocalItemZCrystalEffect? m_ZCrystalEffInfo { get; set; }

    /// <summary>Cannot be auctioned.</summary>
    [ProtoMember(32)]
    public bool m_isBinding { get; set; }

    /// <summary>Lowest auction price.</summary>
    [ProtoMember(33)]
    public int m_startingPrice { get; set; }

    [ProtoMember(34)]
    public int m_auctionCouponCost { get; set; }

    [ProtoMember(35), DefaultValue("")]
    public string m_nameFake { get; set; } = "";

    [ProtoMember(36), DefaultValue("")]
    public string m_descFake { get; set; } = "";
}
