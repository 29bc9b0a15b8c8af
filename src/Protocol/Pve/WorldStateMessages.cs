namespace Fernreach.Protocol.Pve;

/// <summary>The in-game clock (2081).</summary>
[ProtoContract]
public sealed class GetGameTimeSC : Extensible
{
    [ProtoMember(1)]
    public int hour { get; set; }

    [ProtoMember(2)]
    public int minute { get; set; }

    [ProtoMember(3)]
    public int second { get; set; }

    [ProtoMember(4)]
    public int timeRate { get; set; }
}

/// <summary>The weather of every check point (2091).</summary>
[ProtoContract]
public sealed class GetWeatherSC : Extensible
{
    [ProtoMember(1)]
    public List<Weather> weathers { get; } = [];
}

/// <summary>The weather of one check point.</summary>
[ProtoContract]
public sealed class Weather : Extensible
{
    [ProtoMember(1)]
    public int checkPointId { get; set; }

    /// <summary>Also names the effect; 0 for none.</summary>
    [ProtoMember(2)]
    public int weatherId { get; set; }
}

/// <summary>The statues of the scene (2014).</summary>
[ProtoContract]
public sealed class GetStatuesSC : Extensible
{
    [ProtoMember(1)]
    public List<StatueInfo> infos { get; } = [];
}

/// <summary>The statue of a ranked player.</summary>
[ProtoContract]
public sealed class StatueInfo : Extensible
{
    /// <summary>The ranking. Types 9 and 10 are worshipped, the others liked.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    [ProtoMember(2)]
    public PlayerSceneInfo? playerSceneInfo { get; set; }

    [ProtoMember(3)]
    public ChallengeTarget? target { get; set; }

    [ProtoMember(4)]
    public float x { get; set; }

    [ProtoMember(5)]
    public float y { get; set; }

    [ProtoMember(6)]
    public float z { get; set; }

    /// <summary>Side on which its creature stands: 1 left, otherwise right.</summary>
    [ProtoMember(7)]
    public int dir { get; set; }

    [ProtoMember(8)]
    public int areaId { get; set; }

    [ProtoMember(9)]
    public int titleId { get; set; }

    /// <summary>Yaw in degrees.</summary>
    [ProtoMember(10)]
    public int direction { get; set; }
}

/// <summary>The branch maps (2031).</summary>
[ProtoContract]
public sealed class FeederLineMapsSC : Extensible
{
    [ProtoMember(1)]
    public List<FeederLineMap> maps { get; } = [];
}

/// <summary>A map that must be bought, and whose creatures change from period to period.</summary>
[ProtoContract]
public sealed class FeederLineMap : Extensible
{
    /// <summary>Scene id.</summary>
    [ProtoMember(1)]
    public int map { get; set; }

    /// <summary>It is bought and open.</summary>
    [ProtoMember(2)]
    public bool opening { get; set; }

    [ProtoMember(3)]
    public int goodsId { get; set; }

    /// <summary>The current group of creatures.</summary>
    [ProtoMember(4)]
    public int groupingId { get; set; }

    /// <summary>Seconds left of the period.</summary>
    [ProtoMember(5)]
    public int remainingTime { get; set; }

    [ProtoMember(6)]
    public int nextGroupingId { get; set; }

    [ProtoMember(7)]
    public List<AppearPet> groupingPets { get; } = [];

    [ProtoMember(8)]
    public List<AppearPet> nextGroupingPets { get; } = [];
}

/// <summary>A creature of a branch map and its grass field.</summary>
[ProtoContract]
public sealed class AppearPet : Extensible
{
    /// <summary>Id in the enemy table.</summary>
    [ProtoMember(1)]
    public int petId { get; set; }

    [ProtoMember(2)]
    public int grassId { get; set; }
}

/// <summary>The mythical creatures that have appeared. The client does not read it.</summary>
[ProtoContract]
public sealed class MythicalAppearSC : Extensible
{
    [ProtoMember(1)]
    public List<int> enemyIdList { get; } = [];
}

/// <summary>The exchanges left at the temple. The client does not read it.</summary>
[ProtoContract]
public sealed class GetTempleInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int remainingExchangeNum { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int remainingTime { get; set; }
}
