namespace Fernreach.Protocol.Creatures;

/// <summary>Effort points for one stat.</summary>
[ProtoContract]
public sealed class AddBaseStat : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int abilityType { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int value { get; set; }
}

/// <summary>Adds effort points to a creature (1451).</summary>
[ProtoContract]
public sealed class AddBaseStatCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2)]
    public List<AddBaseStat> add { get; } = [];
}

/// <summary>Answers <c>AddBaseStatCS</c> (1451).</summary>
[ProtoContract]
public sealed class AddBaseStatSC : Extensible;

/// <summary>Unlocks a stat for effort points (1452).</summary>
[ProtoContract]
public sealed class UnlockBaseStatCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int abilityType { get; set; }
}

/// <summary>Answers <c>UnlockBaseStatCS</c> (1452).</summary>
[ProtoContract]
public sealed class UnlockBaseStatSC : Extensible;

/// <summary>Resets a creature's effort values (1453).</summary>
[ProtoContract]
public sealed class ResetBaseStatCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }
}

/// <summary>Resets a creature's personality. The client uses none of the personality messages.</summary>
[ProtoContract]
public sealed class ResetPersonalityCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }
}

/// <summary>Rolls a new personality, leaving some out.</summary>
[ProtoContract]
public sealed class PetCharachterCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long petId { get; set; }

    [ProtoMember(2)]
    public List<int> blockPersonalityIds { get; } = [];

    [ProtoMember(3)]
    public List<long> rbCostIds { get; } = [];
}

/// <summary>The rolled personality.</summary>
[ProtoContract]
public sealed class PetCharachterSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int personalityId { get; set; }

    [ProtoMember(2)]
    public List<long> rbCostIds { get; } = [];
}

/// <summary>Settles a rolled personality.</summary>
[ProtoContract]
public sealed class PetCharachterClearCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long petId { get; set; }
}

/// <summary>Answers <c>PetCharachterClearCS</c>.</summary>
[ProtoContract]
public sealed class PetCharachterClearSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long getPetId { get; set; }
}

/// <summary>The grade of one potency skill.</summary>
[ProtoContract]
public sealed class Talent : Extensible
{
    [ProtoMember(1)]
    public int skillId { get; set; }

    [ProtoMember(2)]
    public int grade { get; set; }
}

/// <summary>Raises a potency skill by one grade, or with 0 asks for all of them (22003).</summary>
[ProtoContract]
public sealed class TalentsCS : Extensible
{
    [ProtoMember(1)]
    public int skillId { get; set; }
}

/// <summary>The player's potency skills (22003).</summary>
[ProtoContract]
public sealed class TalentsSC : Extensible
{
    [ProtoMember(1)]
    public List<Talent> talents { get; } = [];
}

/// <summary>Hands creatures in for potency (220031).</summary>
[ProtoContract]
public sealed class TalentPetExchangeCS : Extensible
{
    [ProtoMember(1)]
    public List<long> usingCardPIds { get; } = [];
}
