namespace Fernreach.Protocol.Pve;

/// <summary>Creates a party with the sender as captain (251013).</summary>
[ProtoContract]
public sealed class TeamCreateCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int mapId { get; set; }

    /// <summary>Area id of the dungeon.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int checkPointId { get; set; }

    /// <summary>Lowest level that may join.</summary>
    [ProtoMember(3)]
    public int levelLimit { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string introduce { get; set; } = "";

    /// <summary>Difficulty, 1 to 3.</summary>
    [ProtoMember(5)]
    public int diff { get; set; }

    /// <summary>The party is private.</summary>
    [ProtoMember(6)]
    public bool secret { get; set; }

    [ProtoMember(7)]
    public int teamType { get; set; }
}

/// <summary>Asks for the parties that wait at a dungeon (251014).</summary>
[ProtoContract]
public sealed class TeamWaitingListCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int checkpointId { get; set; }
}

/// <summary>The parties that wait at a dungeon (251014).</summary>
[ProtoContract]
public sealed class TeamWaitingListSC : Extensible
{
    [ProtoMember(1)]
    public List<TeamWaitingInfo> infos { get; } = [];

    /// <summary>The highest difficulty open to the player there.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int diff { get; set; }
}

/// <summary>Applies to a party (251024).</summary>
[ProtoContract]
public sealed class TeamApplyCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>The party applied to (251024).</summary>
[ProtoContract]
public sealed class TeamApplySC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>The players who have applied to the party (251015).</summary>
[ProtoContract]
public sealed class TeamApplyListSC : Extensible
{
    [ProtoMember(1)]
    public List<TeamPlayer> players { get; } = [];
}

/// <summary>Accepts an applicant (251016).</summary>
[ProtoContract]
public sealed class AgreeApplyCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>Refuses an applicant (251026).</summary>
[ProtoContract]
public sealed class RefuseApplyCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>The refused applicant (251026).</summary>
[ProtoContract]
public sealed class RefuseApplySC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>The friends and guild members who can be invited (251017).</summary>
[ProtoContract]
public sealed class TeamInvitePlayerListSC : Extensible
{
    [ProtoMember(1)]
    public List<TeamInviteInfo> friendInfos { get; } = [];

    [ProtoMember(2)]
    public List<TeamInviteInfo> guildInfos { get; } = [];
}

/// <summary>Invites a player (251018).</summary>
[ProtoContract]
public sealed class TeamInviteCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>The invited player (251018).</summary>
[ProtoContract]
public sealed class TeamInviteSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>Whether invitations are waiting (251019).</summary>
[ProtoContract]
public sealed class TeamHasInvitedSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool hasInvited { get; set; }
}

/// <summary>The parties that have invited the player (251020).</summary>
[ProtoContract]
public sealed class TeamInvitedListSC : Extensible
{
    [ProtoMember(1)]
    public List<TeamInfo> info { get; } = [];
}

/// <summary>Accepts a party's invitation (251021).</summary>
[ProtoContract]
public sealed class TeamAcceptInvitedCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>The player has joined (251021).</summary>
[ProtoContract]
public sealed class TeamAcceptInvitedSC : Extensible
{
    /// <summary>It is a dungeon party.</summary>
    [ProtoMember(1)]
    public bool doubleZone { get; set; }
}

/// <summary>Refuses a party's invitation (251025).</summary>
[ProtoContract]
public sealed class RefuseInviteCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int teamId { get; set; }
}

/// <summary>The refused party (251025).</summary>
[ProtoContract]
public sealed class RefuseInviteSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int teamId { get; set; }
}

/// <summary>Removes a member (251022).</summary>
[ProtoContract]
public sealed class TeamKickOffCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>Leaves the party (251023).</summary>
[ProtoContract]
public sealed class TeamOverCS : Extensible
{
    /// <summary>In the middle of a run.</summary>
    [ProtoMember(1)]
    public bool escape { get; set; }
}

/// <summary>Sets whether the member is ready (251058).</summary>
[ProtoContract]
public sealed class TeamMateReadyCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool confirm { get; set; }
}

/// <summary>Whether the member is ready (251058).</summary>
[ProtoContract]
public sealed class TeamMateReadySC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool confirm { get; set; }
}

/// <summary>The captain starts or stops choosing another dungeon (251059).</summary>
[ProtoContract]
public sealed class TeamMasterChangeStatusCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool status { get; set; }
}

/// <summary>Whether the captain is choosing another dungeon (251059).</summary>
[ProtoContract]
public sealed class TeamMasterChangeStatusSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool status { get; set; }
}

/// <summary>Sets the party's dungeon and terms (251060).</summary>
[ProtoContract]
public sealed class TeamMasterChangeCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int checkPointId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int diff { get; set; }

    [ProtoMember(3)]
    public int levelLimit { get; set; }

    [ProtoMember(4)]
    public bool secret { get; set; }
}

/// <summary>The party's new dungeon and terms (251060).</summary>
[ProtoContract]
public sealed class TeamMasterChangeSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int checkPointId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int diff { get; set; }

    [ProtoMember(3)]
    public int levelLimit { get; set; }

    [ProtoMember(4)]
    public bool secret { get; set; }
}

/// <summary>The member agrees to set out, or not (251030).</summary>
[ProtoContract]
public sealed class TeamConfirmCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool confirm { get; set; }
}

/// <summary>Whether the party sets out (251030).</summary>
[ProtoContract]
public sealed class TeamConfirmSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool confirm { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public bool start { get; set; }
}

/// <summary>A partner starts or stops following a captain (251031).</summary>
[ProtoContract]
public sealed class TeamChangeFollowSC : Extensible
{
    /// <summary>The captain.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    /// <summary>The partner who starts following.</summary>
    [ProtoMember(2)]
    public List<PlayerSceneInfo> players { get; } = [];

    /// <summary>When nobody starts, the partner who stops.</summary>
    [ProtoMember(3)]
    public List<int> playerId { get; } = [];
}

/// <summary>A member has lost contact, or is back (251064).</summary>
[ProtoContract]
public sealed class TeamOfflineSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool offline { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int id { get; set; }
}
