/*
 * Holds the star node boards as protobuf rows that refer to each other by id. A group's row gives
 * one content id per star, so star 3 uses entry 2; that id leads to a board, whose nodes name
 * their requirement, costs and gain by further ids. The ProtoMember numbers are the wire format:
 * renumbering one would make existing data land in the wrong member or get lost.
 */
namespace Fernreach.Tables.Growth;

/// <summary>The node boards of a group of species.</summary>
[ProtoContract]
public sealed partial class LocalStarConditionInfo : Extensible
{
    [ProtoMember(1)]
    public int mStarConditionId { get; set; }

    /// <summary>Entry s - 1 serves star s.</summary>
    [ProtoMember(2)]
    public List<int> mStarContentIdList { get; } = [];
}

/// <summary>The node board of one star.</summary>
[ProtoContract]
public sealed partial class LocalStarContentInfo : Extensible
{
    [ProtoMember(1)]
    public int mStarContentId { get; set; }

    /// <summary>
    /// The declared default and the initializer must agree: protobuf-net leaves out a value equal
    /// to the default, and the reader then keeps what the initializer set.
    /// </summary>
    [ProtoMember(2), DefaultValue("")]
    public string mPanelResource { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string mNodePos { get; set; } = "";

    /// <summary>
    /// Stored on its own, not derived from mStarLvInfoList, so a change to that list does not carry
    /// over.
    /// </summary>
    [ProtoMember(4)]
    public int mNodeNum { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string mNodeColor { get; set; } = "";

    /// <summary>
    /// Has no setter because the deserializer adds the nodes to the existing list.
    /// </summary>
    [ProtoMember(6)]
    public List<StarLvInfo> mStarLvInfoList { get; } = [];

    /// <summary>One node: its requirement, costs and gain.</summary>
    [ProtoContract]
    public sealed partial class StarLvInfo : Extensible
    {
        /// <summary>
        /// Matches mLvUnlockId of a requirement row.
        /// </summary>
        [ProtoMember(1)]
        public int mLvUnlockConditionId { get; set; }

        /// <summary>
        /// Matches mLvCostId of a cost row.
        /// </summary>
        [ProtoMember(2)]
        public int mLvCostId { get; set; }

        [ProtoMember(3)]
        public int mLvCostOtherId { get; set; }

        /// <summary>
        /// Matches mStarLvAbilityId of a gain row.
        /// </summary>
        [ProtoMember(4)]
        public int mLvAbilityId { get; set; }
    }
}

/// <summary>What a node requires.</summary>
[ProtoContract]
public sealed partial class LocalStarLvUnlockInfo : Extensible
{
    [ProtoMember(1)]
    public int mLvUnlockId { get; set; }

    /// <summary>
    /// A number absent from the data reads as 0, as do those below.
    /// </summary>
    [ProtoMember(2)]
    public int mPetBasicLvReq { get; set; }

    [ProtoMember(3)]
    public int mPetUpgradeLvReq { get; set; }

    [ProtoMember(4)]
    public int mPetIndividualLvReq { get; set; }

    [ProtoMember(5)]
    public int mpetMomentRequire { get; set; }
}

/// <summary>What a node costs.</summary>
[ProtoContract]
public sealed partial class LocalStarLevelCostInfo : Extensible
{
    [ProtoMember(1)]
    public int mLvCostId { get; set; }

    [ProtoMember(2)]
    public List<CostItem> mCostItemList { get; } = [];

    /// <summary>An item stack.</summary>
    [ProtoContract]
    public sealed partial class CostItem : Extensible
    {
        [ProtoMember(1)]
        public int mItemId { get; set; }

        [ProtoMember(2)]
        public int mNum { get; set; }
    }
}

/// <summary>What a node adds to the stats.</summary>
[ProtoContract]
public sealed partial class LocalStarLvAbilityInfo : Extensible
{
    [ProtoMember(1)]
    public int mStarLvAbilityId { get; set; }

    [ProtoMember(2)]
    public float mAtk1 { get; set; }

    [ProtoMember(3)]
    public float mSpeAtk1 { get; set; }

    [ProtoMember(4)]
    public float mDef1 { get; set; }

    [ProtoMember(5)]
    public float mSpeDef1 { get; set; }

    [ProtoMember(6)]
    public float mHp1 { get; set; }

    [ProtoMember(7)]
    public float mSpeed1 { get; set; }
}
