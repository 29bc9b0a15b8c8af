namespace Fernreach.Protocol.Pve;

/// <summary>Moves the player into a scene; <c>SceneSC</c> follows the reply (2005).</summary>
[ProtoContract]
public sealed class EnterSceneCS : Extensible
{
    /// <summary>0 leaves a dungeon or tower for wherever the server chooses.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int sceneId { get; set; }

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
    public int buildingCategory { get; set; }

    [ProtoMember(7)]
    public int checkPointId { get; set; }

    [ProtoMember(8)]
    public int homeId { get; set; }
}

/// <summary>Answers <c>EnterSceneCS</c> (2005).</summary>
[ProtoContract]
public sealed class EnterSceneSC : Extensible
{
    [ProtoMember(1)]
    public int sceneId { get; set; }

    [ProtoMember(2)]
    public float x { get; set; }

    [ProtoMember(3)]
    public float y { get; set; }

    [ProtoMember(4)]
    public float z { get; set; }

    [ProtoMember(5)]
    public float dir { get; set; }

    [ProtoMember(6)]
    public int buildingCategory { get; set; }

    [ProtoMember(8)]
    public int homeId { get; set; }
}

/// <summary>The scene that the player has entered (2001).</summary>
[ProtoContract]
public sealed class SceneSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int sceneId { get; set; }

    /// <summary>Includes the local player.</summary>
    [ProtoMember(2)]
    public List<PlayerSceneInfo> playerSceneInfo { get; } = [];

    [ProtoMember(3)]
    public List<PickupItem> pickupItem { get; } = [];

    /// <summary>Areas whose reward has been taken, joined by underscores.</summary>
    [ProtoMember(4), DefaultValue("")]
    public string areaReceivedRewards { get; set; } = "";

    /// <summary>Check points visited, joined by underscores.</summary>
    [ProtoMember(5), DefaultValue("")]
    public string recordSceneIds { get; set; } = "";

    /// <summary>Barriers unlocked.</summary>
    [ProtoMember(6)]
    public List<int> areaBarrier { get; } = [];
}

/// <summary>Reports where the player is (2003).</summary>
[ProtoContract]
public sealed class MoveCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public float x { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public float y { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public float z { get; set; }

    /// <summary>Yaw in degrees.</summary>
    [ProtoMember(4, IsRequired = true)]
    public float dir { get; set; }

    [ProtoMember(6)]
    public int buildingCategory { get; set; }

    [ProtoMember(7)]
    public int fishingState { get; set; }

    [ProtoMember(8)]
    public int checkPointId { get; set; }
}

/// <summary>Polls for the positions of the other players (2004).</summary>
[ProtoContract]
public sealed class GetScenePosInfoCS : Extensible
{
    [ProtoMember(1)]
    public bool isHeartbeat { get; set; }
}

/// <summary>The positions of the other players (2004).</summary>
[ProtoContract]
public sealed class ScenePosInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<PlayerPosInfo> playerPosInfo { get; } = [];
}

/// <summary>Asks for the full records of players (2002).</summary>
[ProtoContract]
public sealed class GetScenePlayerInfoCS : Extensible
{
    [ProtoMember(1)]
    public List<int> playerId { get; } = [];
}

/// <summary>The records asked for (2002).</summary>
[ProtoContract]
public sealed class ScenePlayerInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<PlayerSceneInfo> playerSceneInfo { get; } = [];
}

/// <summary>The enemies that stand in the world, now and next (2012).</summary>
[ProtoContract]
public sealed class SceneEnemyUpdateSC : Extensible
{
    [ProtoMember(1)]
    public List<Enemy> enemies { get; } = [];

    [ProtoMember(2)]
    public List<int> removedEnemyIds { get; } = [];

    [ProtoMember(3)]
    public bool refresh { get; set; }

    [ProtoMember(4)]
    public int remainingTime { get; set; }

    [ProtoMember(5)]
    public List<Enemy> nextEnemies { get; } = [];

    [ProtoMember(6)]
    public int nextRemainingTime { get; set; }
}

/// <summary>Attacks an enemy that stands in the world (2061).</summary>
[ProtoContract]
public sealed class SceneStartBattleCS : Extensible
{
    /// <summary>An <c>Enemy.id</c>.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int enemyPId { get; set; }
}

/// <summary>Asks how many other players are shown (251028).</summary>
[ProtoContract]
public sealed class GetSceneVisiblePlayersCS : Extensible;

/// <summary>How many other players are shown, 0 to 30, and whether guild members always are (251028).</summary>
[ProtoContract]
public sealed class GetSceneVisiblePlayersSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int n { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool alwaySeeGuild { get; set; }
}

/// <summary>Sets how many other players are shown (2013).</summary>
[ProtoContract]
public sealed class SetSceneVisiblePlayersCS : Extensible
{
    [ProtoMember(1)]
    public int n { get; set; }

    [ProtoMember(2)]
    public bool alwaySeeGuild { get; set; }
}

/// <summary>Sets whether a friend is always shown (251027).</summary>
[ProtoContract]
public sealed class AlwaySeeFriendCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool alwaySee { get; set; }
}

/// <summary>Answers <c>AlwaySeeFriendCS</c> (251027).</summary>
[ProtoContract]
public sealed class AlwaySeeFriendSC : Extensible;

/// <summary>Chooses the creature that follows the player; 0 for none (2008).</summary>
[ProtoContract]
public sealed class ChangeFollowingPetCS : Extensible
{
    [ProtoMember(1)]
    public long cardId { get; set; }

    [ProtoMember(2)]
    public bool isMega { get; set; }
}

/// <summary>A player in the scene has changed follower (2008).</summary>
[ProtoContract]
public sealed class ChangeFollowingPetSC : Extensible
{
    [ProtoMember(1)]
    public int playerId { get; set; }

    /// <summary>Species id, that of the mega form if it follows as one; 0 for none.</summary>
    [ProtoMember(2)]
    public int followingPetId { get; set; }

    [ProtoMember(3)]
    public bool isMega { get; set; }
}
