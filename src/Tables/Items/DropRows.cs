/*
 * Holds two independent kinds of reward row for protobuf-net. JxLocalItemDrop is a numbered reward
 * that owns a list of stacks, while JxItemRewardInfo names one item directly, along with its
 * weight and account level range. Neither draws or adds up anything; that is left to the code that
 * reads them.
 */
namespace Fernreach.Tables.Items;

/// <summary>A numbered list of item stacks: the game's general reward.</summary>
[ProtoContract]
public sealed partial class JxLocalItemDrop : Extensible
{
    [ProtoMember(1)]
    public int m_dropId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_desc { get; set; } = "";

    /// <summary>
    /// Starts as an empty list, so a drop without stacks can be looped over without a null check.
    /// Stacks are not merged: item 7 listed with 2 and again with 3 stays two entries.
    /// </summary>
    [ProtoMember(3)]
    public List<DropInfo> m_dropInfoList { get; } = [];

    /// <summary>One stack of a drop.</summary>
    [ProtoContract]
    public sealed partial class DropInfo : Extensible
    {
        [ProtoMember(1)]
        public int m_itemId { get; set; }

        [ProtoMember(2)]
        public int m_amount { get; set; }

        [ProtoMember(3)]
        public float m_dropRate { get; set; }
    }
}

/// <summary>An entry of the lottery's preview.</summary>
[ProtoContract]
public sealed partial class JxItemRewardInfo : Extensible
{
    [ProtoMember(1)]
    public int m_orderId { get; set; }

    [ProtoMember(2)]
    public int m_itemId { get; set; }

    [ProtoMember(3)]
    public int m_itemQuality { get; set; }

    [ProtoMember(4)]
    public int m_rewardType { get; set; }

    [ProtoMember(5)]
    public int m_accountLvMin { get; set; }

    /// <summary>
    /// Upper end of the range that m_accountLvMin starts. If the data leaves it out it reads as 0,
    /// not as unlimited, giving a range such as 10 to 0.
    /// </summary>
    [ProtoMember(6)]
    public int m_accountLvMax { get; set; }

    [ProtoMember(7)]
    public int m_rewardWeight { get; set; }

    /// <summary>1 items, 2 creatures, 3 equipment.</summary>
    [ProtoMember(8)]
    public int m_Type { get; set; }
}
