namespace Fernreach.Tables.Accounts;

/// <summary>A player title.</summary>
[ProtoContract]
public sealed partial class JxTitleInfo : Extensible
{
    [ProtoMember(1)]
    public int m_titleID { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_titleName { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_titleResource { get; set; } = "";

    /// <summary>1 collection, 2 fight, 3 activity, 4 time-limited, 5 system.</summary>
    [ProtoMember(4)]
    public int m_titleType { get; set; }

    [ProtoMember(5)]
    public int m_titleOrder { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string m_tieltDescribe { get; set; } = "";

    /// <summary>Days it lasts; below 1 for ever.</summary>
    [ProtoMember(7)]
    public int m_titlePrescription { get; set; }

    [ProtoMember(8)]
    public int m_titleUnlockCodition { get; set; }
}

/// <summary>A badge.</summary>
[ProtoContract]
public sealed partial class JxBadgeInfo : Extensible
{
    [ProtoMember(1)]
    public int m_badgeId { get; set; }

    /// <summary>Number of the sprite "Badge_n".</summary>
    [ProtoMember(2)]
    public int m_badgeResource { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_badgeName { get; set; } = "";

    [ProtoMember(4)]
    public int m_badgeType { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string m_badgeTypeName { get; set; } = "";

    [ProtoMember(6)]
    public int m_badgeUnlockId { get; set; }

    /// <summary>Picture above the wearer's head.</summary>
    [ProtoMember(7)]
    public int m_titleResource { get; set; }

    /// <summary>Bonus once unlocked.</summary>
    [ProtoMember(8)]
    public int m_foreverAdditionId { get; set; }

    /// <summary>Bonus while worn.</summary>
    [ProtoMember(9)]
    public int m_wearAdditionId { get; set; }

    [ProtoMember(10), DefaultValue("")]
    public string m_skillDescribe { get; set; } = "";

    [ProtoMember(11), DefaultValue("")]
    public string m_badgeDescribe { get; set; } = "";

    [ProtoMember(12), DefaultValue("")]
    public string m_titleDescribe { get; set; } = "";

    /// <summary>Badge that must be unlocked before this one is listed.</summary>
    [ProtoMember(13)]
    public int m_badgePreId { get; set; }
}

/// <summary>How a badge is unlocked.</summary>
[ProtoContract]
public sealed partial class JxBadgeConditionInfo : Extensible
{
    [ProtoMember(1)]
    public int m_unLockId { get; set; }

    [ProtoMember(2)]
    public int m_unLockType { get; set; }

    /// <summary>Progress needed.</summary>
    [ProtoMember(3)]
    public int m_unLockArges_1 { get; set; }

    [ProtoMember(4)]
    public int m_unLockArges_2 { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string m_unlockAnimation { get; set; } = "";
}

/// <summary>A badge's bonus. In the creature and attribute fields 99 means all.</summary>
[ProtoContract]
public sealed partial class JxBadgeAdditionInfo : Extensible
{
    [ProtoMember(1)]
    public int m_additionId { get; set; }

    [ProtoMember(2)]
    public int m_additionPet1 { get; set; }

    [ProtoMember(3)]
    public int m_additionPet2 { get; set; }

    /// <summary>Stat 1 to 6.</summary>
    [ProtoMember(4)]
    public int m_additionType { get; set; }

    [ProtoMember(5)]
    public int m_additionPetAttribute { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string m_additionDescribe { get; set; } = "";

    [ProtoMember(7)]
    public float m_additionValue { get; set; }

    [ProtoMember(8), DefaultValue("")]
    public string m_additionIcon { get; set; } = "";

    [ProtoMember(9)]
    public int m_percentage { get; set; }
}

/// <summary>A look of the player's avatar.</summary>
[ProtoContract]
public sealed partial class JxCharacterSkinData : Extensible
{
    [ProtoMember(1)]
    public int m_SkinId { get; set; }

    [ProtoMember(2)]
    public int m_SkinOrder { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_SkinName { get; set; } = "";

    /// <summary>Model name.</summary>
    [ProtoMember(4), DefaultValue("")]
    public string m_SkinResource { get; set; } = "";

    [ProtoMember(5)]
    public int m_SkinUnlockCodition { get; set; }
}

/// <summary>How a skin is unlocked.</summary>
[ProtoContract]
public sealed partial class JxSkinConditionData : Extensible, IUnlockCondition
{
    [ProtoMember(1)]
    public int m_unLockConditionID { get; set; }

    /// <summary>0 free, 1 items, 2 purchase, 3 task, 4 area, 5 handbook count, 6 wins.</summary>
    [ProtoMember(2)]
    public int m_conditionType { get; set; }

    /// <summary>The id or number that kinds 2 to 6 ask for.</summary>
    [ProtoMember(3)]
    public int m_specialCost { get; set; }

    [ProtoMember(4)]
    public int m_item1Cost { get; set; }

    [ProtoMember(5)]
    public int m_item1Number { get; set; }

    [ProtoMember(6)]
    public int m_item2Cost { get; set; }

    [ProtoMember(7)]
    public int m_item2Number { get; set; }
}
