namespace Fernreach.Protocol.Creatures;

/// <summary>Asks what can be met around the player (1461).</summary>
[ProtoContract]
public sealed class IncenseInfoCS : Extensible
{
    /// <summary>Nearest first.</summary>
    [ProtoMember(1)]
    public List<GrassInfo> infos { get; } = [];
}

/// <summary>A grass field and the player's distance from its edge.</summary>
[ProtoContract]
public sealed class GrassInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int grassId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int distance { get; set; }
}

/// <summary>The creatures that an incense drew, and those that live nearby (1461, 2020).</summary>
[ProtoContract]
public sealed class IncenseInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<Enemy> enemies { get; } = [];

    [ProtoMember(3)]
    public int catchAllCostCrystal { get; set; }

    [ProtoMember(5)]
    public int killAllCostCrystal { get; set; }

    [ProtoMember(7)]
    public int findCostCrystal { get; set; }

    /// <summary>0 or 1 rebuilds the list of enemies; any other value updates it in place.</summary>
    [ProtoMember(8)]
    public int optition { get; set; }

    /// <summary>Find tickets held.</summary>
    [ProtoMember(9)]
    public int volume { get; set; }

    /// <summary>The creatures that can be met nearby.</summary>
    [ProtoMember(10)]
    public List<IncensePet> pets { get; } = [];

    /// <summary>Catch tickets held.</summary>
    [ProtoMember(11)]
    public int catchVolumn { get; set; }

    [ProtoMember(12)]
    public int safariOneMeetVolume { get; set; }

    [ProtoMember(13)]
    public int safariOneCatchVolume { get; set; }

    [ProtoMember(14)]
    public int safariOneMeetCostCrystal { get; set; }

    [ProtoMember(15)]
    public int safariOneCatchCostCrystal { get; set; }

    [ProtoMember(16)]
    public int safariOneMeetCostCoin { get; set; }

    [ProtoMember(17)]
    public List<int> grassIds { get; } = [];
}

/// <summary>A creature that can be met nearby, and at what time of day.</summary>
[ProtoContract]
public sealed class IncensePet : Extensible
{
    /// <summary>Species id.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int petId { get; set; }

    [ProtoMember(2)]
    public int distance { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string beginTime { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string endTime { get; set; } = "";

    [ProtoMember(5)]
    public int level { get; set; }

    [ProtoMember(6)]
    public int enemyId { get; set; }
}

/// <summary>Burns an incense (1462).</summary>
[ProtoContract]
public sealed class IncenseUsingItemCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }
}

/// <summary>Answers <c>IncenseUsingItemCS</c>.</summary>
[ProtoContract]
public sealed class IncenseUsingItemSC : Extensible;

/// <summary>Asks what it costs to catch or defeat the selected creatures at once (14611).</summary>
[ProtoContract]
public sealed class IncenseGetOneClickCostCS : Extensible
{
    /// <summary><c>Enemy.id</c> values, as in the other incense requests.</summary>
    [ProtoMember(1)]
    public List<int> enemyPids { get; } = [];
}

/// <summary>The two prices (14611).</summary>
[ProtoContract]
public sealed class IncenseGetOneClickCostSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int catchAllCostCrystal { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int killAllCostCrystal { get; set; }
}

/// <summary>Defeats the selected creatures at once (1463).</summary>
[ProtoContract]
public sealed class IncenseKillAllCS : Extensible
{
    [ProtoMember(1)]
    public List<int> enemyPids { get; } = [];
}

/// <summary>The result of defeating them (1463).</summary>
[ProtoContract]
public sealed class IncenseKillAllSC : Extensible
{
    [ProtoMember(1)]
    public PassLevelSC? sc { get; set; }
}

/// <summary>Catches the selected creatures at once (1464).</summary>
[ProtoContract]
public sealed class IncenseCatchAllCS : Extensible
{
    [ProtoMember(1)]
    public List<int> enemyPids { get; } = [];
}

/// <summary>Starts a battle against a drawn creature (1465).</summary>
[ProtoContract]
public sealed class IncenseStartCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int enemyPid { get; set; }
}

/// <summary>Creatures that can no longer be met (1468).</summary>
[ProtoContract]
public sealed class DisappearSC : Extensible
{
    /// <summary><c>IncensePet.enemyId</c> values.</summary>
    [ProtoMember(1)]
    public List<int> petIds { get; } = [];
}

/// <summary>Asks what an incense costs in fatigue. The client does not send it.</summary>
[ProtoContract]
public sealed class IncenseUsingItemCostSpCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }
}

/// <summary>Answers <c>IncenseUsingItemCostSpCS</c>.</summary>
[ProtoContract]
public sealed class IncenseUsingItemCostSpSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int costSp { get; set; }
}

/// <summary>Catches left, by species. The client does not read it.</summary>
[ProtoContract]
public sealed class CatchRemainSC : Extensible
{
    [ProtoMember(1)]
    public List<CatchRemainInfo> infos { get; } = [];
}

/// <summary>Catches left of one species.</summary>
[ProtoContract]
public sealed class CatchRemainInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int petId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int remain { get; set; }
}
