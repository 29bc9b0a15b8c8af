namespace Fernreach.Protocol.Pve;

/// <summary>Collects a pick-up (2009).</summary>
[ProtoContract]
public sealed class PickupItemCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>The item or the creature that a pick-up held (2009).</summary>
[ProtoContract]
public sealed class PickupItemSC : Extensible
{
    [ProtoMember(1)]
    public ItemMsg? itemMsg { get; set; }

    [ProtoMember(2)]
    public Card? card { get; set; }
}

/// <summary>Reports a visit to an NPC (2010).</summary>
[ProtoContract]
public sealed class VisitNPCCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int npcId { get; set; }
}

/// <summary>Claims the reward of an area (2011). The client does not send it.</summary>
[ProtoContract]
public sealed class ReceiveAreaRewardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int sceneId { get; set; }
}

/// <summary>The areas whose reward has been taken, joined by underscores (2011).</summary>
[ProtoContract]
public sealed class ReceiveAreaRewardSC : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string areaReceivedRewards { get; set; } = "";
}

/// <summary>Claims a handbook reward. The client does not send it.</summary>
[ProtoContract]
public sealed class ReceiveWorldBookRewardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int progress { get; set; }
}

/// <summary>Answers <c>ReceiveWorldBookRewardCS</c>.</summary>
[ProtoContract]
public sealed class ReceiveWorldBookRewardSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int progress { get; set; }
}

/// <summary>Asks to open a barrier (2016).</summary>
[ProtoContract]
public sealed class UnlockBarrierCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int barrierId { get; set; }
}

/// <summary>The barrier that was opened (2016).</summary>
[ProtoContract]
public sealed class UnlockBarrierSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int barrierId { get; set; }
}

/// <summary>Reports that a scene dialogue starts (2017).</summary>
[ProtoContract]
public sealed class UnlockSceneDialogCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int sceneDialogId { get; set; }

    [ProtoMember(2)]
    public bool isDelete { get; set; }
}

/// <summary>The scene dialogues already played (2017).</summary>
[ProtoContract]
public sealed class UnlockSceneDialogSC : Extensible
{
    [ProtoMember(1)]
    public List<int> ids { get; } = [];
}
