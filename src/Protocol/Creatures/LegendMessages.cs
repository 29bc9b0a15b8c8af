namespace Fernreach.Protocol.Creatures;

/// <summary>Claims the reward of a creature's legend quest (251133).</summary>
[ProtoContract]
public sealed class getLegendQuestRewardCS : Extensible
{
    [ProtoMember(1)]
    public long cardId { get; set; }

    [ProtoMember(2)]
    public int legendQuestId { get; set; }
}

/// <summary>The items granted (251133).</summary>
[ProtoContract]
public sealed class getLegendQuestRewardSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> reward { get; } = [];
}
