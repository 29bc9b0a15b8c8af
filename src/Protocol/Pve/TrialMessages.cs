namespace Fernreach.Protocol.Pve;

/// <summary>A trial battle to fight.</summary>
[ProtoContract]
public sealed class DogzTrialStartBattleSC : Extensible
{
    [ProtoMember(1)]
    public int floor { get; set; }

    [ProtoMember(2)]
    public List<Enemy> enemy { get; } = [];

    [ProtoMember(3)]
    public List<int> buffIds { get; } = [];
}

/// <summary>Reports a trial battle (22011).</summary>
[ProtoContract]
public sealed class DogzTrialEndBattleCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool isWin { get; set; }

    [ProtoMember(2)]
    public List<UsedItem> items { get; } = [];
}

/// <summary>What a trial battle has brought (22011).</summary>
[ProtoContract]
public sealed class DogzTrialInfoSC : Extensible
{
    [ProtoMember(1)]
    public bool isCan { get; set; }

    [ProtoMember(2)]
    public int floor { get; set; }

    [ProtoMember(3)]
    public bool isGet { get; set; }

    [ProtoMember(4)]
    public int itemId { get; set; }

    [ProtoMember(5)]
    public List<ItemMsg> items { get; } = [];

    [ProtoMember(6)]
    public List<EnemyMap> enemys { get; } = [];

    [ProtoMember(7)]
    public int historyMaxFloor { get; set; }

    [ProtoMember(8)]
    public List<ItemMsg> keyItems { get; } = [];
}

/// <summary>The species on one trial floor.</summary>
[ProtoContract]
public sealed class EnemyMap : Extensible
{
    [ProtoMember(1)]
    public int floor { get; set; }

    [ProtoMember(2)]
    public List<int> petId { get; } = [];
}

/// <summary>Uses trial keys. The client does not send it.</summary>
[ProtoContract]
public sealed class DogzTrialKeyCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int floor { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int num { get; set; }
}

/// <summary>Asks for the next floor of the trial (22010).</summary>
[ProtoContract]
public sealed class DogzTrialStartBattleCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }

    [ProtoMember(2)]
    public List<long> petIs { get; } = [];

    [ProtoMember(3)]
    public List<CardFightingCapacity> fights { get; } = [];
}

/// <summary>Claims a trial reward. The client does not send it.</summary>
[ProtoContract]
public sealed class DogzTrialAwardCS : Extensible
{
    [ProtoMember(1)]
    public int type { get; set; }
}
