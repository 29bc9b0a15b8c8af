namespace Fernreach.Protocol.Creatures;

/// <summary>The value of one stat.</summary>
[ProtoContract]
public sealed class Ability : Extensible
{
    /// <summary>1 HP, 2 physical attack, 3 physical defence, 4 special attack, 5 special defence, 6 speed.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int value { get; set; }

    [ProtoMember(3)]
    public int baseStatId { get; set; }
}

/// <summary>One saved set of individual values.</summary>
[ProtoContract]
public sealed class Abilities : Extensible
{
    [ProtoMember(1)]
    public List<Ability> ability { get; } = [];
}

/// <summary>Multipliers of both attacks, both defences and maximum HP, each applied when above 0.</summary>
[ProtoContract]
public sealed class AbilityFix : Extensible
{
    [ProtoMember(1)]
    public float totalDamageFix { get; set; }

    [ProtoMember(2)]
    public float totalDefenceFix { get; set; }

    [ProtoMember(3)]
    public float totalHpFix { get; set; }
}

/// <summary>The stat multipliers that come from one source, numbered like those of <c>Card</c>.</summary>
[ProtoContract]
public sealed class battleAttributeAdd : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int moduleId { get; set; }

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
}

/// <summary>A fetter bonus that battles apply by element.</summary>
[ProtoContract]
public sealed class FettersbattleAttributeAdd : Extensible
{
    /// <summary>13 skill power, 14 damage taken, 15 damage dealt.</summary>
    [ProtoMember(1)]
    public int type { get; set; }

    /// <summary>A multiplier, applied when above 0.</summary>
    [ProtoMember(2)]
    public float value { get; set; }

    /// <summary>99 stands for every element.</summary>
    [ProtoMember(3)]
    public int petElement { get; set; }
}

/// <summary>An item that a creature holds.</summary>
[ProtoContract]
public sealed class Equipment : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int strengthenLevel { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int strengthenExp { get; set; }

    /// <summary>Slot 1 or 2; battles use slot 1.</summary>
    [ProtoMember(4, IsRequired = true)]
    public int pos { get; set; }
}

/// <summary>A learned skill.</summary>
[ProtoContract]
public sealed class Skill : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int skillId { get; set; }

    [ProtoMember(2)]
    public int level { get; set; }

    /// <summary>Power points left.</summary>
    [ProtoMember(3)]
    public int pp { get; set; }

    /// <summary>It is in the battle set.</summary>
    [ProtoMember(4)]
    public bool @using { get; set; }

    /// <summary>Place in the battle set, lowest first.</summary>
    [ProtoMember(5)]
    public int order { get; set; }
}

/// <summary>One rune, worn or in the bag.</summary>
[ProtoContract]
public sealed class Rune : Extensible
{
    /// <summary>Instance id.</summary>
    [ProtoMember(1, IsRequired = true)]
    public long id { get; set; }

    /// <summary>Id in the rune table.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int runeId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int runeLevel { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int runeExp { get; set; }
}

/// <summary>How many runes of one suit a creature wears.</summary>
[ProtoContract]
public sealed class RuneSuit : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int runeSuitType { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int num { get; set; }
}

/// <summary>A creature's state in one legend quest.</summary>
[ProtoContract]
public sealed class legendQuest : Extensible
{
    [ProtoMember(1)]
    public int questId { get; set; }

    /// <summary>0 locked, 1 in progress, 2 reward waiting, 3 done.</summary>
    [ProtoMember(2)]
    public int questStatu { get; set; }

    /// <summary>Progress towards the goal.</summary>
    [ProtoMember(3)]
    public int process { get; set; }
}

/// <summary>An unlocked mega form.</summary>
[ProtoContract]
public sealed class MegaEvolveInfo : Extensible
{
    /// <summary>Species id of the form.</summary>
    [ProtoMember(70, IsRequired = true)]
    public int megaCardId { get; set; }

    [ProtoMember(71, IsRequired = true)]
    public int megaLevel { get; set; }

    [ProtoMember(72, IsRequired = true)]
    public int megaExp { get; set; }
}
