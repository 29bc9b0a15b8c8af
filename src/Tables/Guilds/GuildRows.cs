/*
 * Stores the guild's rules as protobuf-net rows: levels, founding terms, sciences, and building
 * contributions with their rewards. The types only carry values; range checks and links between
 * rows are up to the code that reads them. Science data is split over three types:
 * JxGuildSUnlockData describes a science with its texts and icon, JxGuildSConditionData lists what
 * an unlock or upgrade requires, and JxGuildScienceSysData pairs a consumption with an experience
 * gain. Ids are bare ints, so an id missing from the data reads as 0.
 */
namespace Fernreach.Tables.Guilds;

/// <summary>A guild level.</summary>
[ProtoContract]
public sealed partial class JxGuildData : Extensible
{
    [ProtoMember(1)]
    public int m_guildGrade { get; set; }

    /// <summary>Experience needed to leave it.</summary>
    [ProtoMember(2)]
    public int m_nextGradeLv { get; set; }

    /// <summary>Member limit.</summary>
    [ProtoMember(3)]
    public int m_guildNumber { get; set; }

    [ProtoMember(4)]
    public int m_vicePresidentNumber { get; set; }

    /// <summary>
    /// Stored separately from m_iconID at tag 6. The row carries two icon numbers, and changing one
    /// leaves the other as it was.
    /// </summary>
    [ProtoMember(5)]
    public int m_guildIcon { get; set; }

    [ProtoMember(6)]
    public int m_iconID { get; set; }

    [ProtoMember(7)]
    public int m_welfare { get; set; }
}

/// <summary>The terms of founding a guild.</summary>
[ProtoContract]
public sealed partial class JxEstablishGuildData : Extensible
{
    [ProtoMember(1)]
    public int m_playerLv { get; set; }

    [ProtoMember(2)]
    public int m_costDiamonds { get; set; }

    /// <summary>
    /// A value of its own beside m_costDiamonds; neither is computed from the other, so a change of
    /// price may have to touch both.
    /// </summary>
    [ProtoMember(3)]
    public int m_costNumber { get; set; }

    [ProtoMember(4)]
    public int m_vipLv { get; set; }

    [ProtoMember(5)]
    public int m_applyGuild { get; set; }
}

/// <summary>One upgrade step of a guild science.</summary>
[ProtoContract]
public sealed partial class JxGuildScienceSysData : Extensible
{
    /// <summary>
    /// The row has no id or level, only this and the gain below. Which step it stands for must come
    /// from outside it, such as its position in a list, so reordering rows can change their
    /// meaning.
    /// </summary>
    [ProtoMember(1)]
    public int m_scienceUpgradeConsume { get; set; }

    [ProtoMember(2)]
    public int m_increaseExperience { get; set; }
}

/// <summary>A guild science.</summary>
[ProtoContract]
public sealed partial class JxGuildSUnlockData : Extensible
{
    [ProtoMember(1)]
    public int m_scienceId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_scienceName { get; set; } = "";

    [ProtoMember(3)]
    public int m_scienceIconId { get; set; }

    [ProtoMember(4)]
    public int m_scienceUnlockId { get; set; }

    /// <summary>
    /// Makes one point with iconPosY. Both are signed whole numbers, so negative positions can be
    /// stored, and a row without them lands at 0, 0.
    /// </summary>
    [ProtoMember(5)]
    public int iconPosX { get; set; }

    [ProtoMember(6)]
    public int iconPosY { get; set; }

    [ProtoMember(7)]
    public int m_scienceType { get; set; }

    [ProtoMember(8)]
    public int m_classify { get; set; }

    [ProtoMember(9), DefaultValue("")]
    public string m_unlockDescribe { get; set; } = "";

    [ProtoMember(10), DefaultValue("")]
    public string m_updataDescribe { get; set; } = "";

    [ProtoMember(11), DefaultValue("")]
    public string m_scienceEffectField { get; set; } = "";

    [ProtoMember(12), DefaultValue("")]
    public string m_scienceUpdataField { get; set; } = "";
}

/// <summary>What unlocks or upgrades a guild science.</summary>
[ProtoContract]
public sealed partial class JxGuildSConditionData : Extensible
{
    [ProtoMember(1)]
    public int m_updataId { get; set; }

    [ProtoMember(2)]
    public int m_unlockCondition { get; set; }

    /// <summary>
    /// Four pairs, m_unlockMaterial_n and m_item_n, are tied together only by their suffix. Pair n
    /// uses tags 2n + 1 and 2n + 2, so pair 3 sits at 7 and 8. A fifth pair could not follow this
    /// rule, because 11 and 12 are taken by m_unlockScienceId and m_exclusiveScienceRank; it would
    /// need tags above 13.
    /// </summary>
    [ProtoMember(3)]
    public int m_unlockMaterial_1 { get; set; }

    [ProtoMember(4)]
    public int m_item_1 { get; set; }

    [ProtoMember(5)]
    public int m_unlockMaterial_2 { get; set; }

    [ProtoMember(6)]
    public int m_item_2 { get; set; }

    [ProtoMember(7)]
    public int m_unlockMaterial_3 { get; set; }

    [ProtoMember(8)]
    public int m_item_3 { get; set; }

    [ProtoMember(9)]
    public int m_unlockMaterial_4 { get; set; }

    [ProtoMember(10)]
    public int m_item_4 { get; set; }

    [ProtoMember(11)]
    public int m_unlockScienceId { get; set; }

    [ProtoMember(12)]
    public int m_exclusiveScienceRank { get; set; }

    [ProtoMember(13)]
    public int m_exclusiveScienceId { get; set; }
}

/// <summary>A way to contribute to the guild's buildings.</summary>
[ProtoContract]
public sealed partial class JxGuildBuildingData : Extensible
{
    [ProtoMember(1)]
    public int m_guildBuildingType { get; set; }

    [ProtoMember(2)]
    public int m_costItemId { get; set; }

    [ProtoMember(3)]
    public int m_itemNum { get; set; }

    /// <summary>
    /// First of three results stored for one contribution. None is worked out from m_itemNum, so
    /// raising the item count leaves experience, contribution and activity unchanged until they are
    /// edited too.
    /// </summary>
    [ProtoMember(4)]
    public int m_guildExp { get; set; }

    [ProtoMember(5)]
    public int m_guildContribution { get; set; }

    [ProtoMember(6)]
    public int m_guildActive { get; set; }
}

/// <summary>A reward for contributing.</summary>
[ProtoContract]
public sealed partial class JxGuildBuildingRewardData : Extensible
{
    [ProtoMember(1)]
    public int m_buildingTime { get; set; }

    [ProtoMember(2)]
    public int m_buildingReward { get; set; }

    /// <summary>
    /// Only a number: the row does not contain the reward's contents, which have to be looked up by
    /// whoever reads it.
    /// </summary>
    [ProtoMember(3)]
    public int m_rewardId { get; set; }
}
