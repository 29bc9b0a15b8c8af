/*
 * Holds the protobuf rows of the champion tower, its sweep, the floor rewards, the tide texts and
 * the four kings. The logic lives in extension methods: TowerRules.Contents turns a floor's reward
 * into item stacks, and ChallengeRules.HoldsCourtOn reads a king's open days. Several fields pack
 * a list into one text, which readers must split themselves.
 */
namespace Fernreach.Tables.Modes;

/// <summary>A chest of the champion tower. Rows are taken by position.</summary>
[ProtoContract]
public sealed partial class JxChampionChestInfo : Extensible
{
    [ProtoMember(1)]
    public int m_champtionOrder { get; set; }

    [ProtoMember(2)]
    public int m_battleChatId { get; set; }

    /// <summary>
    /// A float goes out as a fixed 32-bit value, unlike the int fields around it, which are
    /// variable-length, so changing the type changes the stored form.
    /// </summary>
    [ProtoMember(3)]
    public float m_difficultyCoefficientLess { get; set; }

    [ProtoMember(4)]
    public float m_difficultyCoefficientBigest { get; set; }

    [ProtoMember(5)]
    public int m_chaptionRewardNum { get; set; }

    [ProtoMember(6)]
    public int m_champtionRewardId { get; set; }

    [ProtoMember(7)]
    public int m_specialChatID { get; set; }

    /// <summary>"x;y;z".</summary>
    [ProtoMember(8), DefaultValue("")]
    public string m_chestPos { get; set; } = "";

    /// <summary>1 copper, 2 silver, 3 gold.</summary>
    [ProtoMember(9)]
    public int m_chestType { get; set; }

    [ProtoMember(10)]
    public int m_npcNormalChatId { get; set; }

    /// <summary>Item ids separated by ";".</summary>
    [ProtoMember(11), DefaultValue("")]
    public string m_dorpShow { get; set; } = "";
}

/// <summary>Settings of the champion sweep.</summary>
[ProtoContract]
public sealed partial class JxChampionSaoInfo : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string m_resetTime { get; set; } = "";

    [ProtoMember(2)]
    public int m_resetNum { get; set; }

    [ProtoMember(3)]
    public int m_sweepNumer { get; set; }

    [ProtoMember(4)]
    public int m_sweepItemId { get; set; }

    [ProtoMember(5)]
    public int m_sweepItemNumber { get; set; }
}

/// <summary>The rewards of a tower floor.</summary>
[ProtoContract]
public sealed partial class JxTowerReward : Extensible
{
    [ProtoMember(1)]
    public int layerId { get; set; }

    /// <summary>
    /// Contents lists these stacks first and appends the tide reward only if the tide is won and
    /// that reward is present. Two stacks and a won tide give three entries; equal item ids are not
    /// merged.
    /// </summary>
    [ProtoMember(4)]
    public List<TowerRewardItem> m_towerRewardList { get; } = [];

    /// <summary>Extra while the floor's tide is active.</summary>
    [ProtoMember(5)]
    public TowerRewardItem? m_tideReward { get; set; }

    /// <summary>An item stack.</summary>
    [ProtoContract]
    public sealed partial class TowerRewardItem : Extensible
    {
        /// <summary>
        /// Numbering starts at 2 here, and the floor's own numbers jump from 1 to 4. Closing these
        /// gaps would stop existing data from loading correctly.
        /// </summary>
        [ProtoMember(2)]
        public int m_id { get; set; }

        /// <summary>
        /// Copied unchanged into the stack's item count, so a 0 still yields a stack, of no items.
        /// </summary>
        [ProtoMember(3)]
        public int m_amount { get; set; }
    }
}

/// <summary>The text of an element tide.</summary>
[ProtoContract]
public sealed partial class JxelementTide : Extensible
{
    [ProtoMember(1)]
    public int m_tideId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_description { get; set; } = "";
}

/// <summary>One of the four kings.</summary>
[ProtoContract]
public sealed partial class JxLocalFourKingInfo : Extensible
{
    [ProtoMember(1)]
    public int m_orderId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_raidName { get; set; } = "";

    /// <summary>
    /// Day numbers from 1 to 7, compared modulo 7 with DayOfWeek: 7 becomes 0, which is Sunday, and
    /// 1 stays Monday. A text without numbers opens the king on no day.
    /// </summary>
    [ProtoMember(3), DefaultValue("")]
    public string m_openDays { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_textDescription { get; set; } = "";

    /// <summary>Four NPC ids, by difficulty.</summary>
    [ProtoMember(5)]
    public List<int> m_levelList { get; } = [];

    [ProtoMember(6)]
    public List<int> m_levelUnlockConditionList { get; } = [];

    [ProtoMember(7), DefaultValue("")]
    public string m_modelName { get; set; } = "";
}
