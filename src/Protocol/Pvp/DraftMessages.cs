namespace Fernreach.Protocol.Pvp;

/// <summary>The player's state in the draft (251124).</summary>
[ProtoContract]
public sealed class BalanceBattleInfoSC : Extensible
{
    [ProtoMember(1)]
    public BalanceBattleInfo? info { get; set; }
}

/// <summary>The player's state in the draft.</summary>
[ProtoContract]
public sealed class BalanceBattleInfo : Extensible
{
    /// <summary>Entries bought today.</summary>
    [ProtoMember(1)]
    public int buyNum { get; set; }

    /// <summary>Not 0 while the player holds an entry.</summary>
    [ProtoMember(2)]
    public int state { get; set; }

    [ProtoMember(3)]
    public int playerId { get; set; }

    [ProtoMember(4)]
    public int ticketsNum { get; set; }

    [ProtoMember(5)]
    public int winNum { get; set; }

    [ProtoMember(6)]
    public int defeatNum { get; set; }

    [ProtoMember(7)]
    public int refreshNum { get; set; }

    [ProtoMember(8)]
    public int winNineNumTimes { get; set; }

    [ProtoMember(9)]
    public List<Card> cards { get; } = [];
}

/// <summary>The creatures on offer (251126).</summary>
[ProtoContract]
public sealed class GetRandomCardListInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<Card> randomCard { get; } = [];
}

/// <summary>Draws a group of offers anew (251127).</summary>
[ProtoContract]
public sealed class RefreshRandomCardListInfoCS : Extensible
{
    [ProtoMember(1)]
    public int groupId { get; set; }
}

/// <summary>Picks a creature from a group (251128).</summary>
[ProtoContract]
public sealed class SelectCardCS : Extensible
{
    [ProtoMember(1)]
    public int groupId { get; set; }

    [ProtoMember(2)]
    public int cardIndex { get; set; }
}

/// <summary>The creatures picked (251128).</summary>
[ProtoContract]
public sealed class SelectCardSC : Extensible
{
    [ProtoMember(1)]
    public List<Card> card { get; } = [];
}

/// <summary>Chooses the skills of a picked creature (251129).</summary>
[ProtoContract]
public sealed class SelectCardSkillCS : Extensible
{
    [ProtoMember(1)]
    public long cardId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string skills { get; set; } = "";
}

/// <summary>The picked creatures with their skills (251129).</summary>
[ProtoContract]
public sealed class SelectCardSkillSC : Extensible
{
    [ProtoMember(1)]
    public List<Card> card { get; } = [];
}

/// <summary>Searches for a draft match (251130).</summary>
[ProtoContract]
public sealed class BalanceBattleRequestMatchCS : Extensible
{
    [ProtoMember(1)]
    public List<CardFightingCapacity> fights { get; } = [];
}

/// <summary>Answers <c>BalanceBattleRequestMatchCS</c>.</summary>
[ProtoContract]
public sealed class BalanceBattleRequestMatchSC : Extensible;

/// <summary>Claims the reward of a finished draft (251131).</summary>
[ProtoContract]
public sealed class GetBalanceBattleRewardCS : Extensible;

/// <summary>The reward of the draft (251131).</summary>
[ProtoContract]
public sealed class GetBalanceBattleRewardSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> reward { get; } = [];
}
