namespace Fernreach.Protocol.Pve;

/// <summary>Reports the end of a battle (1203).</summary>
[ProtoContract]
public sealed class PassLevelCS : Extensible
{
    /// <summary>The round count, not a time; 0 for a battle left early.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int useTime { get; set; }

    /// <summary>After a win, how many of the player's waves were wiped out; -1 otherwise.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int remainCardNum { get; set; }

    /// <summary>Total damage dealt by the player's creatures.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int damageCount { get; set; }

    /// <summary>1 until the first turn has begun.</summary>
    [ProtoMember(4)]
    public int roundCount { get; set; }

    [ProtoMember(11)]
    public List<CurrCard> currCard { get; } = [];

    /// <summary>Eaten berries first, then items from the bag.</summary>
    [ProtoMember(12)]
    public List<UsedItem> usedItem { get; } = [];
}

/// <summary>One of the player's creatures as a battle leaves it.</summary>
[ProtoContract]
public sealed class CurrCard : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2)]
    public int hp { get; set; }

    [ProtoMember(3)]
    public int exp { get; set; }

    [ProtoMember(4)]
    public int level { get; set; }

    [ProtoMember(5)]
    public List<UsedSkill> usedSkill { get; } = [];

    [ProtoMember(6)]
    public List<Buff> buff { get; } = [];

    [ProtoMember(7)]
    public List<Ability> hardAbility { get; } = [];
}

/// <summary>A skill as a battle leaves it.</summary>
[ProtoContract]
public sealed class UsedSkill : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int skillId { get; set; }

    /// <summary>Uses left, not uses spent.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int times { get; set; }
}

/// <summary>An item consumed in battle.</summary>
[ProtoContract]
public sealed class UsedItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }

    /// <summary>For a bag item, how many are left; 0 for a berry.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int num { get; set; }

    /// <summary>The creature that held the berry; 0 for a bag item.</summary>
    [ProtoMember(3)]
    public long cardId { get; set; }
}

/// <summary>A status of a creature.</summary>
[ProtoContract]
public sealed class Buff : Extensible
{
    /// <summary>The status type.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int buffId { get; set; }

    /// <summary>Its duration; in <c>CatchPetCS</c>, the turns for which it has been active.</summary>
    [ProtoMember(2)]
    public int rounds { get; set; }
}

/// <summary>The combat power of one team member, as the client computes it.</summary>
[ProtoContract]
public sealed class CardFightingCapacity : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cardId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int fightingCapacity { get; set; }
}

/// <summary>What a battle earned (1203).</summary>
[ProtoContract]
public sealed class PassLevelSC : Extensible
{
    /// <summary>Stars, 0 to 3; 0 is a failure.</summary>
    [ProtoMember(1)]
    public int score { get; set; }

    [ProtoMember(2)]
    public List<ItemMsg> reward { get; } = [];

    /// <summary>Experience gathered so far towards the cap <c>gainExpLimit</c>.</summary>
    [ProtoMember(3)]
    public int gainExpCount { get; set; }

    [ProtoMember(4)]
    public int gainExpLimit { get; set; }

    [ProtoMember(5)]
    public int gainExp { get; set; }

    [ProtoMember(6)]
    public List<PassLevelAddExp> addExps { get; } = [];

    /// <summary>On top of <c>gainExp</c>.</summary>
    [ProtoMember(7)]
    public int monthCardAddExp { get; set; }

    [ProtoMember(8)]
    public int monthCardAddGold { get; set; }
}

/// <summary>The experience that one creature gained.</summary>
[ProtoContract]
public sealed class PassLevelAddExp : Extensible
{
    [ProtoMember(1)]
    public long cardPId { get; set; }

    [ProtoMember(2)]
    public int addExp { get; set; }
}
