/*
 * Holds the story chapters as protobuf rows, with no logic of their own. The data is one tree: the
 * root lists chapters, a chapter lists its levels, a level its waves, and a wave its enemies. The
 * serializer matches fields by member number, so renaming a property is harmless to stored data,
 * while changing or reusing a number misreads it. Fields missing from the data keep their initial
 * values: 0, an empty text, an empty list or null.
 */
namespace Fernreach.Tables.Modes;

/// <summary>Root of the chapter table.</summary>
[ProtoContract]
public sealed partial class JxLocalChapterList : Extensible
{
    /// <summary>
    /// There is no setter: the serializer adds rows to this list, so merging a second table into
    /// the same root appends to it instead of replacing it.
    /// </summary>
    [ProtoMember(1)]
    public List<JxLocalChapterInfo> m_dataList { get; } = [];
}

/// <summary>A story chapter.</summary>
[ProtoContract]
public sealed partial class JxLocalChapterInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_name { get; set; } = "";

    /// <summary>
    /// A plain number, not a reference, so following it means a search of the chapters by id; it
    /// reads 0 when the data leaves it out.
    /// </summary>
    [ProtoMember(3)]
    public int m_nextChapterId { get; set; }

    [ProtoMember(4)]
    public List<JxLocalLevelInfo> m_levelInfoList { get; } = [];

    /// <summary>
    /// Null when the data has no such message, unlike the lists, which are then empty.
    /// </summary>
    [ProtoMember(5)]
    public JxLocalChapterRewardInfo? m_rewardInfo { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string m_worldMap { get; set; } = "";

    [ProtoMember(7), DefaultValue("")]
    public string m_battleMap { get; set; } = "";
}

/// <summary>A chapter's star chests.</summary>
[ProtoContract]
public sealed partial class JxLocalChapterRewardInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public List<Reward> m_rewardList { get; } = [];

    /// <summary>One chest.</summary>
    [ProtoContract]
    public sealed partial class Reward : Extensible
    {
        [ProtoMember(1)]
        public int m_needStars { get; set; }

        [ProtoMember(2)]
        public int m_rewardId { get; set; }
    }
}

/// <summary>A level. Battle launchers also build one to describe their enemies.</summary>
[ProtoContract]
public sealed partial class JxLocalLevelInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_name { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_desc { get; set; } = "";

    /// <summary>
    /// Repeats the owner's id although the level already sits in that chapter's list. Nothing here
    /// keeps the two in step, so code that builds or moves a level has to set it.
    /// </summary>
    [ProtoMember(4)]
    public int m_chapterId { get; set; }

    [ProtoMember(5)]
    public List<JxLocalWaveInfo> m_waveList { get; } = [];

    [ProtoMember(6)]
    public int m_dropReference { get; set; }

    [ProtoMember(7)]
    public int m_nextLevelId { get; set; }

    [ProtoMember(8)]
    public int m_apCost { get; set; }

    [ProtoMember(9)]
    public int m_combineSkillDefaultFury { get; set; }

    [ProtoMember(10)]
    public int m_superSkillDefaultFury { get; set; }

    [ProtoMember(11)]
    public int m_enemySuperSkillDefaultFury { get; set; }

    [ProtoMember(12)]
    public int m_extendRewardDropId { get; set; }

    [ProtoMember(13)]
    public int m_battleScoreValue { get; set; }
}

/// <summary>A wave of enemies.</summary>
[ProtoContract]
public sealed partial class JxLocalWaveInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public int m_formationType { get; set; }

    /// <summary>
    /// Stays empty, not null, for a wave without enemies.
    /// </summary>
    [ProtoMember(3)]
    public List<EnemyInfo> m_enemyList { get; } = [];

    [ProtoMember(4)]
    public int m_startDialog { get; set; }

    [ProtoMember(5)]
    public int m_endDialog { get; set; }

    /// <summary>One enemy of a wave.</summary>
    [ProtoContract]
    public sealed partial class EnemyInfo : Extensible
    {
        [ProtoMember(1)]
        public int m_id { get; set; }

        [ProtoMember(2)]
        public int m_pos { get; set; }

        [ProtoMember(3)]
        public int m_personalityId { get; set; }

        [ProtoMember(4)]
        public int m_sex { get; set; }

        /// <summary>Its individual values.</summary>
        [ProtoMember(5)]
        public JxLocalAbilityInfo? m_personalAbility { get; set; }

        /// <summary>
        /// Null unless the data or the code that builds the enemy supplies it, so check before
        /// reading through it.
        /// </summary>
        [ProtoMember(6)]
        public JxLocalEnemyInfo? m_localEnemyInfo { get; set; }
    }
}
