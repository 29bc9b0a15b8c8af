namespace Fernreach.Tables.Centre;

/// <summary>A capacity step of a store.</summary>
[ProtoContract]
public sealed partial class JxLocalComputerCapacityData : Extensible
{
    [ProtoMember(1)]
    public int m_storeContent { get; set; }

    [ProtoMember(2)]
    public int m_unlockGoldCost { get; set; }

    /// <summary>Goods id of the mall entry that sells it.</summary>
    [ProtoMember(3)]
    public int m_unlockMoneyCost { get; set; }

    /// <summary>1 backpack, 2 stack size, 3 creatures, 4 hatching.</summary>
    [ProtoMember(4)]
    public int m_storeType { get; set; }
}

/// <summary>A capacity step of the hatching store.</summary>
[ProtoContract]
public sealed partial class JxLocalHatchStoreData : Extensible
{
    [ProtoMember(1)]
    public int m_storeContent { get; set; }

    [ProtoMember(2)]
    public int m_unlockGoldCost { get; set; }
}

/// <summary>What a creature is exchanged for.</summary>
[ProtoContract]
public sealed partial class JxlocalPetExchangeData : Extensible
{
    [ProtoMember(1)]
    public int m_exchangePetId { get; set; }

    [ProtoMember(2)]
    public int m_petQuality { get; set; }

    [ProtoMember(3)]
    public List<JxLocalPetExchangeItem> m_petExchangeItemList { get; } = [];
}

/// <summary>An item stack of an exchange.</summary>
[ProtoContract]
public sealed partial class JxLocalPetExchangeItem : Extensible
{
    [ProtoMember(1)]
    public int m_itemId { get; set; }

    [ProtoMember(2)]
    public int m_itemNum { get; set; }
}

/// <summary>An exchange of items for coins.</summary>
[ProtoContract]
public sealed partial class JxCoinExchangeData : Extensible
{
    [ProtoMember(1)]
    public int m_exchangeType { get; set; }

    [ProtoMember(2)]
    public int m_itemQuality { get; set; }

    [ProtoMember(3)]
    public int m_exchangeQuality { get; set; }

    [ProtoMember(4)]
    public int m_exchangeNum { get; set; }

    [ProtoMember(5)]
    public int m_costId_1 { get; set; }

    [ProtoMember(6)]
    public int m_costNum_1 { get; set; }

    [ProtoMember(7)]
    public int m_costId_2 { get; set; }

    [ProtoMember(8)]
    public int m_costNum_2 { get; set; }

    [ProtoMember(9)]
    public int m_getCoinNum { get; set; }
}

/// <summary>Price and return of the n-th creature reset.</summary>
[ProtoContract]
public sealed partial class JxResetData : Extensible
{
    [ProtoMember(1)]
    public int m_RbResetOrder { get; set; }

    [ProtoMember(2)]
    public int m_RbResetPrice { get; set; }

    [ProtoMember(3)]
    public float m_RbResetReturn { get; set; }
}

/// <summary>Prices of resetting each side of a creature's growth.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterResetPriceInfo : Extensible
{
    [ProtoMember(1)]
    public int m_levelCost { get; set; }

    [ProtoMember(2)]
    public int m_qualityCost { get; set; }

    [ProtoMember(3)]
    public int m_awakenCost { get; set; }

    [ProtoMember(4)]
    public int m_starCost { get; set; }
}

/// <summary>An entry or tab of the help guide.</summary>
[ProtoContract]
public sealed partial class JxHelpGuideData : Extensible
{
    [ProtoMember(1)]
    public int m_helpGuideId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_helpGuideName { get; set; } = "";

    /// <summary>Icon number.</summary>
    [ProtoMember(3)]
    public int m_helpGuide { get; set; }

    [ProtoMember(4)]
    public int m_helpGuideLv { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string m_helpGuideIntroduce { get; set; } = "";
}

/// <summary>Puts an entry under a tab.</summary>
[ProtoContract]
public sealed partial class JxHelpGuideLogicData : Extensible
{
    /// <summary>The tab.</summary>
    [ProtoMember(1)]
    public int m_indexesId_1 { get; set; }

    /// <summary>The entry; up to three sub-entries follow.</summary>
    [ProtoMember(2)]
    public int m_indexesId_2 { get; set; }

    [ProtoMember(3)]
    public int m_indexesId_3_1 { get; set; }

    [ProtoMember(4)]
    public int m_indexesId_3_2 { get; set; }

    [ProtoMember(5)]
    public int m_indexesId_3_3 { get; set; }
}
