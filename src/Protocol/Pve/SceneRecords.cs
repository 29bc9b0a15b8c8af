namespace Fernreach.Protocol.Pve;

/// <summary>All that is needed to show a player in the world.</summary>
[ProtoContract]
public sealed class PlayerSceneInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int lv { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int vipLv { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string modelName { get; set; } = "";

    [ProtoMember(6)]
    public int gender { get; set; }

    /// <summary>Just created: stands at the scene's starting point, whatever the position says.</summary>
    [ProtoMember(7)]
    public bool isCreate { get; set; }

    [ProtoMember(11)]
    public int hp { get; set; }

    [ProtoMember(12)]
    public float x { get; set; }

    [ProtoMember(13)]
    public float y { get; set; }

    [ProtoMember(14)]
    public float z { get; set; }

    /// <summary>Yaw in degrees.</summary>
    [ProtoMember(15)]
    public float dir { get; set; }

    /// <summary>Species that follows the player; 0 for none.</summary>
    [ProtoMember(16)]
    public int followingPetId { get; set; }

    /// <summary>A mount id; 0 on foot.</summary>
    [ProtoMember(17)]
    public int mountingPetId { get; set; }

    [ProtoMember(18)]
    public int buildingCategory { get; set; }

    [ProtoMember(19)]
    public int fishingState { get; set; }

    /// <summary>Refuses invitations to fight.</summary>
    [ProtoMember(20)]
    public bool isShieldFight { get; set; }

    [ProtoMember(21), DefaultValue("")]
    public string allianceName { get; set; } = "";

    [ProtoMember(22)]
    public int mountingTimes { get; set; }

    [ProtoMember(23)]
    public bool isRingFight { get; set; }

    /// <summary>For the local player, 0 stands for the first town.</summary>
    [ProtoMember(24)]
    public int checkPointId { get; set; }

    /// <summary>The party partner. Decoding caps the nesting at <c>CmdSerializer.MaxDepth</c>.</summary>
    [ProtoMember(25)]
    public List<PlayerSceneInfo> teammates { get; } = [];

    /// <summary>A marker on the name plate; 0 for none.</summary>
    [ProtoMember(26)]
    public int type { get; set; }

    [ProtoMember(27)]
    public int badgeId { get; set; }

    /// <summary>Not 0 while surfing.</summary>
    [ProtoMember(28)]
    public int surfPetId { get; set; }
}

/// <summary>Where a player is.</summary>
[ProtoContract]
public sealed class PlayerPosInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2)]
    public float x { get; set; }

    [ProtoMember(3)]
    public float y { get; set; }

    [ProtoMember(4)]
    public float z { get; set; }

    /// <summary>Yaw in degrees.</summary>
    [ProtoMember(5)]
    public float dir { get; set; }

    [ProtoMember(6)]
    public int hp { get; set; }

    [ProtoMember(8)]
    public int buildingCategory { get; set; }

    [ProtoMember(9)]
    public int fishingState { get; set; }

    [ProtoMember(10)]
    public int checkPointId { get; set; }
}

/// <summary>Something lying in the scene.</summary>
[ProtoContract]
public sealed class PickupItem : Extensible
{
    /// <summary>Id in the pick-up table, which gives its model and position.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int itemId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int itemNum { get; set; }

    [ProtoMember(4)]
    public float x { get; set; }

    [ProtoMember(5)]
    public float y { get; set; }

    [ProtoMember(6)]
    public float z { get; set; }
}

/// <summary>An opposing creature.</summary>
[ProtoContract]
public sealed class Enemy : Extensible
{
    /// <summary>Id of this appearance.</summary>
    [ProtoMember(1)]
    public int id { get; set; }

    /// <summary>Id in the enemy table.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int enemyId { get; set; }

    [ProtoMember(3)]
    public int personalityId { get; set; }

    [ProtoMember(4)]
    public int gender { get; set; }

    /// <summary>Species id.</summary>
    [ProtoMember(5)]
    public int petId { get; set; }

    [ProtoMember(6)]
    public int level { get; set; }

    [ProtoMember(7)]
    public int star { get; set; }

    [ProtoMember(8)]
    public int quality { get; set; }

    [ProtoMember(11)]
    public List<Ability> individualAbility { get; } = [];

    [ProtoMember(12)]
    public float x { get; set; }

    [ProtoMember(13)]
    public float y { get; set; }

    [ProtoMember(14)]
    public float z { get; set; }

    [ProtoMember(15)]
    public float dir { get; set; }

    /// <summary>0 still there, 1 defeated, 2 caught.</summary>
    [ProtoMember(16)]
    public int state { get; set; }

    /// <summary>An enemy of type 2 fights only players of at least its level.</summary>
    [ProtoMember(17)]
    public int type { get; set; }

    [ProtoMember(18)]
    public int dropId { get; set; }

    [ProtoMember(19)]
    public int recommendPower { get; set; }

    /// <summary>Name of the area in which it stands.</summary>
    [ProtoMember(20), DefaultValue("")]
    public string posDesc { get; set; } = "";

    [ProtoMember(21)]
    public int inbreakId { get; set; }

    /// <summary>Seconds until it leaves the world.</summary>
    [ProtoMember(22)]
    public int remainingTime { get; set; }

    /// <summary>When above 0, the value of all six stat addends in trials and guild wars.</summary>
    [ProtoMember(23)]
    public float dogzTrialFloor { get; set; }
}
