namespace Fernreach.Protocol.Creatures;

/// <summary>
/// One creature: the player's own, an opponent's or a prize. A multiplier applies only when it is above 0.
/// </summary>
[ProtoContract]
public sealed class Card : Extensible
{
    /// <summary>Instance id, by which stores, formations and requests name the creature.</summary>
    [ProtoMember(1, IsRequired = true)]
    public long id { get; set; }

    /// <summary>Species id.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int cardId { get; set; }

    /// <summary>Experience within the current level.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int exp { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int strengthenExp { get; set; }

    [ProtoMember(7, IsRequired = true)]
    public int strengthenLevel { get; set; }

    [ProtoMember(8, IsRequired = true)]
    public int star { get; set; }

    [ProtoMember(9)]
    public List<Equipment> equipments { get; } = [];

    /// <summary>Every learned skill. Those in use form the battle set.</summary>
    [ProtoMember(10)]
    public List<Skill> skills { get; } = [];

    [ProtoMember(11)]
    public List<Rune> runes { get; } = [];

    [ProtoMember(12)]
    public List<RuneSuit> runeSuits { get; } = [];

    /// <summary>Individual values; a stat without an entry counts 0.</summary>
    [ProtoMember(13)]
    public List<Ability> individualAbility { get; } = [];

    /// <summary>0 none, 1 male, 2 female.</summary>
    [ProtoMember(14)]
    public int gender { get; set; }

    [ProtoMember(15)]
    public int personalityId { get; set; }

    /// <summary>0 counts as 1.</summary>
    [ProtoMember(16)]
    public int quality { get; set; }

    [ProtoMember(17)]
    public int individualAbilityResetTimes { get; set; }

    /// <summary>The player has protected it from being released, consumed or handed in.</summary>
    [ProtoMember(18)]
    public bool locked { get; set; }

    [ProtoMember(19)]
    public int resumeTimes { get; set; }

    [ProtoMember(20)]
    public int remainingResumeTime { get; set; }

    /// <summary>Carried from one battle to the next; 0 is fainted.</summary>
    [ProtoMember(21)]
    public int hp { get; set; }

    /// <summary>It follows the player in the world.</summary>
    [ProtoMember(22)]
    public bool following { get; set; }

    /// <summary>Nickname; empty shows the species name.</summary>
    [ProtoMember(23), DefaultValue("")]
    public string name { get; set; } = "";

    /// <summary>Statuses that outlast a battle.</summary>
    [ProtoMember(24)]
    public List<Buff> buff { get; } = [];

    /// <summary>Effort values.</summary>
    [ProtoMember(25)]
    public List<Ability> hardAbility { get; } = [];

    [ProtoMember(26)]
    public int characteristicId { get; set; }

    /// <summary>Saved sets of individual values; the first is the one offered for restoring.</summary>
    [ProtoMember(27)]
    public List<Abilities> individualAbilitiesHistory { get; } = [];

    [ProtoMember(28)]
    public int fightingCapacity { get; set; }

    [ProtoMember(30)]
    public int hpPercent { get; set; }

    [ProtoMember(31)]
    public int mpPercent { get; set; }

    [ProtoMember(32)]
    public float robotRatio { get; set; }

    [ProtoMember(33)]
    public AbilityFix? abilityFix { get; set; }

    /// <summary>This and the six fields after it are multipliers, despite their names.</summary>
    [ProtoMember(34)]
    public float hpMaxAdd { get; set; }

    [ProtoMember(35)]
    public float physicalDamageAdd { get; set; }

    [ProtoMember(36)]
    public float physicalDefenceAdd { get; set; }

    [ProtoMember(37)]
    public float specialDamageAdd { get; set; }

    [ProtoMember(38)]
    public float specialDefenceAdd { get; set; }

    [ProtoMember(39)]
    public float speedAdd { get; set; }

    [ProtoMember(40)]
    public float skillStrengthAdd { get; set; }

    [ProtoMember(41)]
    public List<battleAttributeAdd> battleAttributes { get; } = [];

    [ProtoMember(42)]
    public int awakenLevel { get; set; }

    /// <summary>A level-up unlocked a skill that does not fit into the battle set.</summary>
    [ProtoMember(43)]
    public bool skillRedPoint { get; set; }

    /// <summary>This and the five fields after it are added after the multipliers.</summary>
    [ProtoMember(44)]
    public int hpAddValue { get; set; }

    [ProtoMember(45)]
    public int physicalDamageAddValue { get; set; }

    [ProtoMember(46)]
    public int physicalDefenceAddValue { get; set; }

    [ProtoMember(47)]
    public int specialDamageAddValue { get; set; }

    [ProtoMember(48)]
    public int specialDefenceAddValue { get; set; }

    [ProtoMember(49)]
    public int speedAddValue { get; set; }

    /// <summary>The chosen evolution branch.</summary>
    [ProtoMember(50)]
    public int branchId { get; set; }

    [ProtoMember(51)]
    public List<FettersbattleAttributeAdd> fettersbattleAttributeAdd { get; } = [];

    [ProtoMember(52)]
    public int awakenExp { get; set; }

    [ProtoMember(53)]
    public int zSkillGrade { get; set; }

    [ProtoMember(54)]
    public int zSkillPP { get; set; }

    /// <summary>In a draft: this creature's choice of skills has been saved.</summary>
    [ProtoMember(55)]
    public bool select { get; set; }

    /// <summary>Its own base stats. When there are any, they replace all those of the species.</summary>
    [ProtoMember(56)]
    public List<Ability> ability { get; } = [];

    /// <summary>Base-stat draws left.</summary>
    [ProtoMember(57)]
    public int remainAbilityNum { get; set; }

    [ProtoMember(58)]
    public int hardAbilityCapped { get; set; }

    /// <summary>The star cap, when above 8.</summary>
    [ProtoMember(59)]
    public int starCapped { get; set; }

    /// <summary>The quality cap, when above 15.</summary>
    [ProtoMember(60)]
    public int qualityCapped { get; set; }

    /// <summary>The highest possible individual value.</summary>
    [ProtoMember(61)]
    public int individualAbilityCapped { get; set; }

    [ProtoMember(62)]
    public int extraPP { get; set; }

    [ProtoMember(63)]
    public List<legendQuest> legendQuest { get; } = [];

    /// <summary>Node reached within the current star; star 8 with node 9 is the top.</summary>
    [ProtoMember(64)]
    public int starNode { get; set; }

    /// <summary>The nature that the last awakening replaced, while it can still be taken back. Only the server reads it.</summary>
    [ProtoMember(65)]
    public int personalityFlushId { get; set; }

    /// <summary>Breedings left.</summary>
    [ProtoMember(66, IsRequired = true)]
    public int hatchTimes { get; set; }

    /// <summary>Breedings added so far.</summary>
    [ProtoMember(67, IsRequired = true)]
    public int addHatchTimes { get; set; }

    /// <summary>It is breeding now, and so can be neither used nor given away.</summary>
    [ProtoMember(68, IsRequired = true)]
    public bool inHatch { get; set; }

    /// <summary>It was bred.</summary>
    [ProtoMember(69, IsRequired = true)]
    public bool isHatch { get; set; }

    /// <summary>Species of the chosen mega form; 0 while mega evolution is locked.</summary>
    [ProtoMember(70, IsRequired = true)]
    public int megaCardId { get; set; }

    /// <summary>One entry per unlocked mega form.</summary>
    [ProtoMember(71)]
    public List<MegaEvolveInfo> megaInfo { get; } = [];

    [ProtoMember(72)]
    public float height { get; set; }

    /// <summary>Replaces the weight of the species when above 0.</summary>
    [ProtoMember(73)]
    public float weight { get; set; }

    [ProtoMember(74)]
    public int chainCatchNum { get; set; }

    [ProtoMember(75)]
    public int effects { get; set; }

    [ProtoMember(76)]
    public List<int> zSkillBuffIds { get; } = [];
}
