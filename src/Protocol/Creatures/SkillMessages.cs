namespace Fernreach.Protocol.Creatures;

/// <summary>Teaches a creature a skill (1423).</summary>
[ProtoContract]
public sealed class CardStudySkillCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int studySkillId { get; set; }

    /// <summary>The skill to forget; 0 to fill a free place.</summary>
    [ProtoMember(3)]
    public int replaceSkillId { get; set; }
}

/// <summary>Sets the order of a creature's skills (1425).</summary>
[ProtoContract]
public sealed class SwapSkillOrderCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2)]
    public List<int> skillId { get; } = [];
}

/// <summary>Marks a creature that has unlocked a skill for which it has no room (251040).</summary>
[ProtoContract]
public sealed class SkillRedPointCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool redPoint { get; set; }
}

/// <summary>A machine that the player has studied.</summary>
[ProtoContract]
public sealed class TechnicalMachineInfo : Extensible
{
    /// <summary>Also the id of the machine's item.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int technicalMachineId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int quality { get; set; }
}

/// <summary>How far one quality tier of machines has been studied.</summary>
[ProtoContract]
public sealed class TechnicalMachineProgress : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int quality { get; set; }

    /// <summary>Per cent.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int progress { get; set; }
}

/// <summary>Asks for the studied machines (1433).</summary>
[ProtoContract]
public sealed class TechnicalMachineInfoCS : Extensible;

/// <summary>The studied machines and the progress of every tier (1433).</summary>
[ProtoContract]
public sealed class TechnicalMachineInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<TechnicalMachineInfo> infos { get; } = [];

    [ProtoMember(2)]
    public List<TechnicalMachineProgress> progresses { get; } = [];
}

/// <summary>Studies a machine from materials (1434).</summary>
[ProtoContract]
public sealed class TechnicalMachineStudyCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int technicalMachineId { get; set; }
}

/// <summary>The studied machine and the new progress of its tier (1434).</summary>
[ProtoContract]
public sealed class TechnicalMachineStudySC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int technicalMachineId { get; set; }

    [ProtoMember(2)]
    public TechnicalMachineProgress? progresse { get; set; }
}

/// <summary>Studies a machine by using its item (1435).</summary>
[ProtoContract]
public sealed class TechnicalMachineUseItemCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }
}

/// <summary>The used item and the new progress of its tier (1435).</summary>
[ProtoContract]
public sealed class TechnicalMachineUseItemSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }

    /// <summary>True makes the item panel offer to open the item the ordinary way.</summary>
    [ProtoMember(2, IsRequired = true)]
    public bool isUnlock { get; set; }

    [ProtoMember(3)]
    public TechnicalMachineProgress? progress { get; set; }
}
