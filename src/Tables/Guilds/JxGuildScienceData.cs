/*
 * Lays out guild sciences as columns of one protobuf-net row per level: the level picks the row,
 * and the science picks the properties. Many sciences take two columns, a value and a partner
 * ending in Experience or Condition, while the fruit tree takes a whole group. A new science
 * therefore needs new properties, not new rows. There is no lookup by science id, so the caller
 * must know which property it wants.
 */
namespace Fernreach.Tables.Guilds;

/// <summary>The value and experience of every guild science at one level.</summary>
[ProtoContract]
public sealed partial class JxGuildScienceData : Extensible
{
    /// <summary>
    /// Selects the row for one science at a time. If one science is at level 3 and another at level
    /// 5, the first is read from row 3 and the second from row 5.
    /// </summary>
    [ProtoMember(1)]
    public int m_scienceLv { get; set; }

    [ProtoMember(2)]
    public int m_guildHall { get; set; }

    [ProtoMember(3)]
    public int m_guildHallExperience { get; set; }

    /// <summary>
    /// A float, unlike m_guildHall, so it can hold a fraction; casting it to int would turn 0.5
    /// into 0.
    /// </summary>
    [ProtoMember(4)]
    public float m_petResearch { get; set; }

    [ProtoMember(5)]
    public int m_petResearchCondition { get; set; }

    /// <summary>
    /// Has no Experience or Condition partner: m_petGuard follows at once. Code cannot assume that
    /// columns alternate between value and requirement.
    /// </summary>
    [ProtoMember(6)]
    public float m_guardianGuard { get; set; }

    [ProtoMember(7)]
    public float m_petGuard { get; set; }

    [ProtoMember(8)]
    public int m_petGuardExperience { get; set; }

    /// <summary>
    /// The fruit tree's columns are not contiguous. Tags 9 to 15 are followed by m_fruitTreeName at
    /// 18, then by m_fruitTreeFlower and m_fruitTreeGains at 45 and 46.
    /// </summary>
    [ProtoMember(9)]
    public int m_fruitTree { get; set; }

    [ProtoMember(10)]
    public int m_fruitTreeExperience { get; set; }

    [ProtoMember(11)]
    public int m_fruitTreeRewardId { get; set; }

    [ProtoMember(12)]
    public int m_fruitTreeSproutingTime { get; set; }

    [ProtoMember(13)]
    public int m_fruitTreeMatureTime { get; set; }

    [ProtoMember(14)]
    public int m_fruitTreeMatureFrequency { get; set; }

    [ProtoMember(15)]
    public int m_fruitTreeNumber { get; set; }

    /// <summary>
    /// Tags from 16 up need two bytes in the serialised data instead of one, which affects size but
    /// not meaning.
    /// </summary>
    [ProtoMember(16)]
    public int m_guildGuard { get; set; }

    [ProtoMember(17), DefaultValue("")]
    public string m_dorpShow { get; set; } = "";

    [ProtoMember(18), DefaultValue("")]
    public string m_fruitTreeName { get; set; } = "";

    [ProtoMember(19)]
    public int m_mainReceive { get; set; }

    [ProtoMember(20)]
    public int m_mainReceiveExperience { get; set; }

    [ProtoMember(21)]
    public int m_extendKnapsack { get; set; }

    [ProtoMember(22)]
    public int m_extendKnapsackExperience { get; set; }

    [ProtoMember(23)]
    public int m_petRecovery { get; set; }

    [ProtoMember(24)]
    public int m_petRecoveryExperience { get; set; }

    [ProtoMember(25)]
    public float m_contribution { get; set; }

    [ProtoMember(26)]
    public int m_contributionExperience { get; set; }

    [ProtoMember(27)]
    public int m_strengthen { get; set; }

    [ProtoMember(28)]
    public int m_strengthenExperiencee { get; set; }

    [ProtoMember(29)]
    public float m_allianceChallenge { get; set; }

    [ProtoMember(30)]
    public int m_allianceChallengeExperience { get; set; }

    [ProtoMember(31)]
    public float m_warChampion { get; set; }

    [ProtoMember(32)]
    public int m_warChampionExperience { get; set; }

    [ProtoMember(33)]
    public float m_warCenter { get; set; }

    [ProtoMember(34)]
    public int m_warCenterExperience { get; set; }

    [ProtoMember(35)]
    public float m_competeTrain { get; set; }

    [ProtoMember(36)]
    public int m_competeTrainExperience { get; set; }

    [ProtoMember(37)]
    public float m_epicPet { get; set; }

    [ProtoMember(38)]
    public int m_epicPetExperience { get; set; }

    [ProtoMember(39)]
    public int m_counterpart { get; set; }

    [ProtoMember(40)]
    public int m_counterpartExperience { get; set; }

    [ProtoMember(41)]
    public int m_spirit { get; set; }

    /// <summary>
    /// Partner of m_spirit. It ends in Condition, as for m_petResearch and m_fatigue, where other
    /// sciences use Experience, so matching partners by suffix must allow for both.
    /// </summary>
    [ProtoMember(42)]
    public int m_spiritCondition { get; set; }

    [ProtoMember(43)]
    public int m_fatigue { get; set; }

    [ProtoMember(44)]
    public int m_fatigueCondition { get; set; }

    [ProtoMember(45)]
    public int m_fruitTreeFlower { get; set; }

    /// <summary>
    /// Uses the highest tag, 46, so the next column takes 47. Reusing or shifting a tag would load
    /// existing data into the wrong property.
    /// </summary>
    [ProtoMember(46)]
    public int m_fruitTreeGains { get; set; }
}
