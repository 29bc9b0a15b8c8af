namespace Fernreach.Tables.Accounts;

/// <summary>Experience needed to leave an account level.</summary>
[ProtoContract]
public sealed partial class JxLocalUserLvExpInfo : Extensible
{
    [ProtoMember(1)]
    public int m_lv { get; set; }

    [ProtoMember(2)]
    public int m_exp { get; set; }
}

/// <summary>Action points at an account level.</summary>
[ProtoContract]
public sealed partial class JxLocalApInfo : Extensible
{
    [ProtoMember(1)]
    public int m_lv { get; set; }

    /// <summary>Cap of natural recovery.</summary>
    [ProtoMember(2)]
    public int m_currLvMaxAp { get; set; }

    [ProtoMember(3)]
    public int m_maxMaxAp { get; set; }

    /// <summary>Granted on reaching the level.</summary>
    [ProtoMember(4)]
    public int m_apPerLvAdd { get; set; }

    /// <summary>Seconds per point.</summary>
    [ProtoMember(5)]
    public int m_apRecoverTime { get; set; }

    [ProtoMember(6)]
    public int m_apRecoverNum { get; set; }
}

/// <summary>Fatigue rules. An encounter needs both costs in hand.</summary>
[ProtoContract]
public sealed partial class JxLocalTiredInfo : Extensible
{
    /// <summary>The cap.</summary>
    [ProtoMember(1)]
    public int m_caughtPointCount { get; set; }

    [ProtoMember(2)]
    public int m_encountersCost { get; set; }

    [ProtoMember(3)]
    public int m_battleCompleteCost { get; set; }
}

/// <summary>Stamina rules.</summary>
[ProtoContract]
public sealed partial class JxLocalSpInfo : Extensible
{
    [ProtoMember(1)]
    public int m_spMaxCount { get; set; }

    [ProtoMember(2)]
    public int m_spMaxCountExpend { get; set; }

    [ProtoMember(3)]
    public int m_spPerLvAdd { get; set; }

    [ProtoMember(4)]
    public int m_spRecoverTime { get; set; }

    [ProtoMember(5)]
    public int m_spRecoverNum { get; set; }
}

/// <summary>Limits of the friend list and of gifts.</summary>
[ProtoContract]
public sealed partial class JxFriendInfo : Extensible
{
    [ProtoMember(1)]
    public int m_maxFriend { get; set; }

    [ProtoMember(2)]
    public int m_sendFriendShipNum { get; set; }

    [ProtoMember(3)]
    public int m_getFriendShipNum { get; set; }

    [ProtoMember(4)]
    public int m_getAmountByDay { get; set; }

    [ProtoMember(5)]
    public int m_sendAmountByDay { get; set; }

    [ProtoMember(6)]
    public int m_sendPowerEachTime { get; set; }

    [ProtoMember(7)]
    public int m_getPowerEachTime { get; set; }

    [ProtoMember(8)]
    public int m_getTimesEachFriend { get; set; }

    [ProtoMember(9)]
    public int m_sendTimesEachFriend { get; set; }
}

/// <summary>A title that the hall ladder awards.</summary>
[ProtoContract]
public sealed partial class JxlocalTitleInfo : Extensible
{
    [ProtoMember(1)]
    public int m_TitleId { get; set; }

    [ProtoMember(2)]
    public int m_TitleType { get; set; }

    [ProtoMember(3)]
    public int m_TitleGrade { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string m_TitleName { get; set; } = "";
}

/// <summary>When the town may start showing notices.</summary>
[ProtoContract]
public sealed partial class JxLocalBillboardCond : Extensible
{
    [ProtoMember(1)]
    public int m_condId { get; set; }

    /// <summary>Once a later main task is held.</summary>
    [ProtoMember(2)]
    public int m_questFinId { get; set; }
}

/// <summary>Walking speed of world actors.</summary>
[ProtoContract]
public sealed partial class JxLocalCharacterMoveSpeedInfo : Extensible
{
    [ProtoMember(1)]
    public bool m_isOpen { get; set; }

    [ProtoMember(2)]
    public int m_rqrLv { get; set; }

    [ProtoMember(3)]
    public float m_normalSpeed { get; set; }

    [ProtoMember(4)]
    public float m_speedRate { get; set; }
}

/// <summary>Constants of a formula: row 3 holds the damage spread, row 4 the combat-power weights.</summary>
[ProtoContract]
public sealed partial class JxGameDataValue : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public float m_number1 { get; set; }

    [ProtoMember(3)]
    public float m_number2 { get; set; }

    [ProtoMember(4)]
    public float m_number3 { get; set; }

    [ProtoMember(5)]
    public float m_number4 { get; set; }

    [ProtoMember(6)]
    public float m_number5 { get; set; }

    [ProtoMember(7)]
    public float m_number6 { get; set; }

    [ProtoMember(8)]
    public float m_number7 { get; set; }

    [ProtoMember(9)]
    public float m_number8 { get; set; }

    [ProtoMember(10)]
    public float m_number9 { get; set; }

    [ProtoMember(11)]
    public float m_number10 { get; set; }
}

/// <summary>A starter creature.</summary>
[ProtoContract]
public sealed partial class JxGameInitSelectPet : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public int m_petId { get; set; }
}
