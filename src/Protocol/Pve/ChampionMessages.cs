namespace Fernreach.Protocol.Pve;

/// <summary>The player's climb of the champion tower (2501, 2503, 2506).</summary>
[ProtoContract]
public sealed class GetChampionInfoSC : Extensible
{
    /// <summary>Floors passed, which is also the index of the next floor.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int lastPassId { get; set; }

    /// <summary>Resets used, despite the name.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int leftRestTimes { get; set; }

    /// <summary>Per floor: 0 while its chest has not been collected.</summary>
    [ProtoMember(4)]
    public List<int> rewardStatus { get; } = [];

    [ProtoMember(6)]
    public Formation? formation { get; set; }

    /// <summary>The player's creatures with the HP that they have left in the tower.</summary>
    [ProtoMember(7)]
    public List<Card> alivePet { get; } = [];

    /// <summary>The defenders of all floors.</summary>
    [ProtoMember(8)]
    public ChampionTargetList? tartgets { get; set; }

    /// <summary>The travelling merchant is present.</summary>
    [ProtoMember(9, IsRequired = true)]
    public bool blackmanShow { get; set; }

    /// <summary>The defender of the next floor.</summary>
    [ProtoMember(10)]
    public ChampionTarget? tartget { get; set; }

    /// <summary>Per floor.</summary>
    [ProtoMember(11)]
    public List<ElementTide> elementTideStatus { get; } = [];
}

/// <summary>The defenders, one per floor.</summary>
[ProtoContract]
public sealed class ChampionTargetList : Extensible
{
    [ProtoMember(1)]
    public List<ChampionTarget> targets { get; } = [];

    [ProtoMember(2)]
    public List<Card> alivePet { get; } = [];
}

/// <summary>The defender of a floor.</summary>
[ProtoContract]
public sealed class ChampionTarget : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(2)]
    public string? name { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string iconUrl { get; set; } = "";

    [ProtoMember(5, IsRequired = true)]
    public int iconFrame { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int fightingCapacity { get; set; }

    [ProtoMember(7, IsRequired = true)]
    public int mainBuildingLevel { get; set; }

    [ProtoMember(8)]
    public Formation? formation { get; set; }

    [ProtoMember(9)]
    public List<Card> defCards { get; } = [];

    [ProtoMember(10)]
    public int weeklyPassBest { get; set; }

    [ProtoMember(11)]
    public int weeklyPassTotal { get; set; }

    [ProtoMember(13)]
    public int light { get; set; }

    [ProtoMember(14)]
    public int vipLv { get; set; }

    [ProtoMember(15, IsRequired = true)]
    public bool robot { get; set; }

    [ProtoMember(16)]
    public float robotRatio { get; set; }

    /// <summary>Name of the avatar model.</summary>
    [ProtoMember(17), DefaultValue("")]
    public string modelUrl { get; set; } = "";
}

/// <summary>The element tide of a floor.</summary>
[ProtoContract]
public sealed class ElementTide : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int tideId { get; set; }

    /// <summary>1 once its bonus has been won.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int state { get; set; }
}

/// <summary>Attacks a floor (2502).</summary>
[ProtoContract]
public sealed class EnterChampionBattleCS : Extensible
{
    /// <summary>Index of the floor, from 0.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int enterId { get; set; }

    /// <summary>Instance ids of the attackers.</summary>
    [ProtoMember(2)]
    public List<long> petIs { get; } = [];

    [ProtoMember(3)]
    public List<CardFightingCapacity> fights { get; } = [];
}

/// <summary>Answers <c>EnterChampionBattleCS</c>.</summary>
[ProtoContract]
public sealed class EnterChampionBattleSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> reward { get; } = [];
}

/// <summary>Reports a tower battle, with both sides as it leaves them (2503).</summary>
[ProtoContract]
public sealed class EndChampionBattleCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool isWin { get; set; }

    [ProtoMember(2)]
    public List<Card> myPetState { get; } = [];

    [ProtoMember(3)]
    public Formation? formation { get; set; }

    [ProtoMember(4)]
    public List<Card> enemyPetState { get; } = [];

    /// <summary>Index of the floor, from 0.</summary>
    [ProtoMember(5)]
    public int enterId { get; set; }
}

/// <summary>The outcome of a tower battle. The server answers with <c>GetChampionInfoSC</c> instead.</summary>
[ProtoContract]
public sealed class EndChampionBattleSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool isWin { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int lastPassId { get; set; }
}

/// <summary>Collects a floor's chest (2504).</summary>
[ProtoContract]
public sealed class GetChampionChestsCS : Extensible
{
    /// <summary>The floor, from 1.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int chestId { get; set; }
}

/// <summary>The chest's contents and the state of all chests (2504).</summary>
[ProtoContract]
public sealed class GetChampionChestsSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> reward { get; } = [];

    [ProtoMember(2)]
    public List<int> rewardStatus { get; } = [];
}

/// <summary>Collects every waiting chest (2509).</summary>
[ProtoContract]
public sealed class ReceiveAllChampionRewardCS : Extensible;

/// <summary>Whether the travelling merchant is present (2508).</summary>
[ProtoContract]
public sealed class ChampionBroadCastSC : Extensible
{
    [ProtoMember(1)]
    public bool blackmanShow { get; set; }
}

/// <summary>Sweeps the tower (251062).</summary>
[ProtoContract]
public sealed class ChampionSweepCS : Extensible;

/// <summary>The climb after a sweep (251062).</summary>
[ProtoContract]
public sealed class ChampionSweepSC : Extensible
{
    [ProtoMember(1)]
    public GetChampionInfoSC? info { get; set; }
}

/// <summary>Sets the tower team; the formation's type stays 0 (2507).</summary>
[ProtoContract]
public sealed class UpdateMyChampionFormationCS : Extensible
{
    [ProtoMember(1)]
    public Formation? formation { get; set; }
}

/// <summary>The tower team now in force (2507).</summary>
[ProtoContract]
public sealed class UpdateMyChampionFormationSC : Extensible
{
    [ProtoMember(1)]
    public Formation? formation { get; set; }
}

/// <summary>What a creature has left in the tower. No message carries it.</summary>
[ProtoContract]
public sealed class ChampionPetState : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long petId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int cardId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int hp { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int mp { get; set; }
}

/// <summary>Collects the weekly chest. The client does not send it.</summary>
[ProtoContract]
public sealed class GetWeeklyChampionChestsCS : Extensible;

/// <summary>The contents of the weekly chest.</summary>
[ProtoContract]
public sealed class GetWeeklyChampionChestsSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> reward { get; } = [];

    [ProtoMember(2)]
    public List<int> rewardStatus { get; } = [];
}
