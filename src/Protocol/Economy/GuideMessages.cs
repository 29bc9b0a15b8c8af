/*
 * Carries tutorial progress and function locks between client and server as protobuf messages that
 * hold data and no logic. Names ending in SC go to the client and those ending in CS to the
 * server. GuideInfoSC gives the finished state, which the guide reports then extend one id at a
 * time; GetModuleInfoSC gives the locks, OpenModuleSC announces later openings and
 * CompleteModuleCS acknowledges their notices. The ProtoMember numbers, not the property names,
 * identify the data on the wire, so a number must keep its meaning and type while both ends use
 * it.
 */
namespace Fernreach.Protocol.Economy;

/// <summary>The tutorials and recorded steps that the player has finished (6603).</summary>
[ProtoContract]
public sealed class GuideInfoSC : Extensible
{
    /// <summary>
    /// The list has no setter; protobuf-net adds the decoded ids to this instance. An empty list
    /// writes nothing, so a new player's message simply lacks the field.
    /// </summary>
    [ProtoMember(1)]
    public List<int> guideIds { get; } = [];

    [ProtoMember(2)]
    public List<int> setpIds { get; } = [];

    /// <summary>
    /// IsRequired makes protobuf-net write the value even when it is false, which it would
    /// otherwise leave out as a default.
    /// </summary>
    [ProtoMember(3, IsRequired = true)]
    public bool skipGuide { get; set; }
}

/// <summary>A tutorial is finished (6604).</summary>
[ProtoContract]
public sealed class GuideCompleteCS : Extensible
{
    /// <summary>-1 leaves all tutorials.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int guideId { get; set; }
}

/// <summary>A recorded step is passed (6605).</summary>
[ProtoContract]
public sealed class GuideStepCompleteCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int stepId { get; set; }
}

/// <summary>The player clicked the target of a step (6606).</summary>
[ProtoContract]
public sealed class GuideStepLogCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int actionId { get; set; }
}

/// <summary>Starts a tutorial. The client does not read it.</summary>
[ProtoContract]
public sealed class StartGuideSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int guideId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int stepId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public bool isSkip { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public bool isRecord { get; set; }
}

/// <summary>Completes a step. The client does not send it.</summary>
[ProtoContract]
public sealed class CompleteGuideCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int guideId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int stepId { get; set; }
}

/// <summary>Answers <c>CompleteGuideCS</c>.</summary>
[ProtoContract]
public sealed class CompleteGuideSC : Extensible
{
    /// <summary>
    /// Carries no guide or step id, so the answer can only be matched to its request by the
    /// exchange it belongs to. A false is still written, because the field is required.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public bool isComplete { get; set; }
}

/// <summary>
/// The lock of every function that the server gates: 0 is open (6701). Fields 22 to 38 are modules 1 to 17.
/// </summary>
[ProtoContract]
public sealed class GetModuleInfoSC : Extensible
{
    /// <summary>
    /// The locks are not marked required, so protobuf-net omits a 0. A lock missing from the
    /// message therefore reads as open, and a closed function has to be sent with a non-zero value.
    /// </summary>
    [ProtoMember(1)]
    public int bastion { get; set; }

    [ProtoMember(2)]
    public int smithy { get; set; }

    [ProtoMember(3)]
    public int school { get; set; }

    /// <summary>
    /// Number 4 is skipped here. If a payload carries it, Extensible keeps it as unknown data
    /// instead of failing.
    /// </summary>
    [ProtoMember(5)]
    public int temple { get; set; }

    [ProtoMember(6)]
    public int mshop { get; set; }

    [ProtoMember(7)]
    public int mine { get; set; }

    [ProtoMember(8)]
    public int trade { get; set; }

    [ProtoMember(9)]
    public int tower { get; set; }

    [ProtoMember(10)]
    public int player { get; set; }

    [ProtoMember(11)]
    public int packsack { get; set; }

    [ProtoMember(12)]
    public int task { get; set; }

    [ProtoMember(13)]
    public int friend { get; set; }

    [ProtoMember(14)]
    public int guild { get; set; }

    [ProtoMember(15)]
    public int shop { get; set; }

    [ProtoMember(16)]
    public int speedup { get; set; }

    [ProtoMember(17)]
    public int speedup2 { get; set; }

    [ProtoMember(18)]
    public int auto { get; set; }

    [ProtoMember(19)]
    public int xg12 { get; set; }

    [ProtoMember(20)]
    public int ldz { get; set; }

    [ProtoMember(21)]
    public int lhl { get; set; }

    /// <summary>
    /// From here to alliance the module id is the field number less 21: training is 22 - 21 = 1,
    /// hunting 26 - 21 = 5 and alliance 38 - 21 = 17.
    /// </summary>
    [ProtoMember(22)]
    public int training { get; set; }

    [ProtoMember(23)]
    public int achievement { get; set; }

    [ProtoMember(24)]
    public int dayTask { get; set; }

    [ProtoMember(25)]
    public int social { get; set; }

    [ProtoMember(26)]
    public int hunting { get; set; }

    [ProtoMember(27)]
    public int boss { get; set; }

    [ProtoMember(28)]
    public int arena { get; set; }

    [ProtoMember(29)]
    public int allianceCompetitive { get; set; }

    [ProtoMember(30)]
    public int friendlyShop { get; set; }

    [ProtoMember(31)]
    public int staticExchange { get; set; }

    [ProtoMember(32)]
    public int shiningExchange { get; set; }

    [ProtoMember(33)]
    public int miracleExchagne { get; set; }

    [ProtoMember(34)]
    public int summon { get; set; }

    [ProtoMember(35)]
    public int chat { get; set; }

    [ProtoMember(36)]
    public int optionalTask { get; set; }

    [ProtoMember(37)]
    public int champion { get; set; }

    [ProtoMember(38)]
    public int alliance { get; set; }

    /// <summary>
    /// Lies past the range that maps to modules 1 to 17, as do the fields after it.
    /// </summary>
    [ProtoMember(39)]
    public int blinkExchagne { get; set; }

    [ProtoMember(40)]
    public int support { get; set; }

    [ProtoMember(41)]
    public int regionalTask { get; set; }

    [ProtoMember(42)]
    public int inbreak { get; set; }
}

/// <summary>Modules that have just opened (6702).</summary>
[ProtoContract]
public sealed class OpenModuleSC : Extensible
{
    [ProtoMember(1)]
    public List<int> moduleId { get; } = [];
}

/// <summary>The unlock notice of a function has been shown (6703).</summary>
[ProtoContract]
public sealed class CompleteModuleCS : Extensible
{
    /// <summary>
    /// Holds a single id, whereas OpenModuleSC can list several, so acknowledging three opened
    /// modules takes three of these messages.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int moduleId { get; set; }
}
