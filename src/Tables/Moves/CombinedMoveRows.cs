/*
 * Maps passive skills, moves shared by a pair of creatures, the levels of such moves and fury
 * gains to protobuf messages, with no logic of their own. JxLocalSkillList is the root that holds
 * them: lists for the skills, shared moves and levels, a single message for the fury gains. Data
 * is matched by the ProtoMember numbers, so a property can be renamed freely, but changing or
 * reusing a number misreads existing tables. Extensible keeps fields whose numbers are unknown
 * here instead of dropping them.
 */
namespace Fernreach.Tables.Moves;

/// <summary>A passive skill.</summary>
[ProtoContract]
public sealed partial class JxLocalPassiveSkillInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public int m_skillType { get; set; }

    /// <summary>
    /// The initializer and DefaultValue must agree: an empty text is left out when writing, and the
    /// reader then keeps the "" set here.
    /// </summary>
    [ProtoMember(3), DefaultValue("")]
    public string m_name { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_desc { get; set; } = "";

    [ProtoMember(5)]
    public int m_iconId { get; set; }

    /// <summary>
    /// Has no setter because protobuf-net adds to the existing list; a passive without bonuses has
    /// an empty list, not null.
    /// </summary>
    [ProtoMember(6)]
    public List<Ability> m_abilityList { get; } = [];

    [ProtoMember(7)]
    public int m_targetTypeFlag { get; set; }

    [ProtoMember(8)]
    public int m_skillUpgradeId { get; set; }

    /// <summary>A stat bonus: a kind from 1 to 10 and a fraction.</summary>
    [ProtoContract]
    public sealed partial class Ability : Extensible
    {
        [ProtoMember(1)]
        public int m_type { get; set; }

        [ProtoMember(2)]
        public float m_value { get; set; }
    }
}

/// <summary>A move shared by a pair of creatures.</summary>
[ProtoContract]
public sealed partial class JxLocalCombineSkillInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_name { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_desc { get; set; } = "";

    /// <summary>
    /// One side of the pair; the other is m_secondCharacterInfoList, which carries number 19, so
    /// the two do not sit together in the data.
    /// </summary>
    [ProtoMember(4)]
    public List<CharacterInfo> m_firstCharacterInfoList { get; } = [];

    [ProtoMember(5)]
    public int m_intimacyNeed { get; set; }

    [ProtoMember(6)]
    public float m_trigRate { get; set; }

    [ProtoMember(7)]
    public int m_improveLvNeed { get; set; }

    [ProtoMember(8)]
    public int m_starLvNeed { get; set; }

    [ProtoMember(9)]
    public int m_roleLvNeed { get; set; }

    [ProtoMember(10)]
    public int m_skillId { get; set; }

    [ProtoMember(11)]
    public List<float> m_qteDamageList { get; } = [];

    [ProtoMember(12)]
    public int m_groupId { get; set; }

    [ProtoMember(13)]
    public float m_trigRateInc { get; set; }

    /// <summary>Size of the pair's gauge.</summary>
    [ProtoMember(14)]
    public float m_combineValueNeed { get; set; }

    [ProtoMember(15)]
    public float m_normalAtkAddFury { get; set; }

    [ProtoMember(16)]
    public float m_superSkillAddFury { get; set; }

    [ProtoMember(17)]
    public float m_killAddFury { get; set; }

    [ProtoMember(18)]
    public float m_intimacyAddFury { get; set; }

    [ProtoMember(19)]
    public List<CharacterInfo> m_secondCharacterInfoList { get; } = [];

    [ProtoMember(20)]
    public float m_sameQualityDmgBonus { get; set; }

    /// <summary>A species on one side of the pair.</summary>
    [ProtoContract]
    public sealed partial class CharacterInfo : Extensible
    {
        [ProtoMember(1)]
        public int m_id { get; set; }

        [ProtoMember(2)]
        public int m_attrId { get; set; }
    }
}

/// <summary>One level of combined moves. Rows are taken by position.</summary>
[ProtoContract]
public sealed partial class JxLocalCombineSkillUpgradeInfo : Extensible
{
    /// <summary>
    /// Does not select the row, since rows are taken by position; sorting the list or leaving out a
    /// level shifts the costs and bonuses of those after it.
    /// </summary>
    [ProtoMember(1)]
    public int m_level { get; set; }

    [ProtoMember(2)]
    public int m_goldCost { get; set; }

    [ProtoMember(3)]
    public int m_itemId { get; set; }

    [ProtoMember(4)]
    public int m_itemCost { get; set; }

    [ProtoMember(5)]
    public int m_damageBonus { get; set; }

    [ProtoMember(6)]
    public float m_buffHitRateBonus { get; set; }

    [ProtoMember(7)]
    public float m_buffValueBonus { get; set; }
}

/// <summary>Fury gains, in thousandths of a full gauge.</summary>
[ProtoContract]
public sealed partial class JxLocalFuryGenInfo : Extensible
{
    /// <summary>
    /// Thousandths, as are the gains below: 50 adds 50/1000, a twentieth of the gauge, and 1000
    /// fills it.
    /// </summary>
    [ProtoMember(1)]
    public float m_normalAtkAdd { get; set; }

    [ProtoMember(2)]
    public float m_normalSkillAdd { get; set; }

    [ProtoMember(3)]
    public float m_combineSkillAdd { get; set; }

    [ProtoMember(4)]
    public float m_beHitedAdd { get; set; }

    [ProtoMember(5)]
    public float m_killAdd { get; set; }
}
