namespace Fernreach.Protocol.Creatures;

/// <summary>A group of creatures placed together in the fetters facility.</summary>
[ProtoContract]
public sealed class Group : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int groupId { get; set; }

    /// <summary>Instance ids by slot, joined by commas; 0 is an empty slot.</summary>
    [ProtoMember(2), DefaultValue("")]
    public string info { get; set; } = "";
}

/// <summary>The player's groups (1741).</summary>
[ProtoContract]
public sealed class GroupsInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<Group> groups { get; } = [];
}

/// <summary>Sets all slots of a group, in the form of <c>Group.info</c> (1742).</summary>
[ProtoContract]
public sealed class UpdateGroupCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int groupId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string info { get; set; } = "";
}

/// <summary>One fetter of the handbook.</summary>
[ProtoContract]
public sealed class FettersInfo : Extensible
{
    [ProtoMember(1)]
    public int fettersId { get; set; }

    /// <summary>0 while it is not active.</summary>
    [ProtoMember(2)]
    public int fettersLv { get; set; }

    /// <summary>The creature placed for each required species; below 1 for an empty place.</summary>
    [ProtoMember(3)]
    public List<long> cardIds { get; } = [];
}

/// <summary>One group of fetters.</summary>
[ProtoContract]
public sealed class PetBookFettersInfoList : Extensible
{
    [ProtoMember(1)]
    public int petBookFettersId { get; set; }

    /// <summary>Above 0 when the group is open, despite the name.</summary>
    [ProtoMember(2)]
    public int @lock { get; set; }

    [ProtoMember(3)]
    public List<FettersInfo> FettersInfos { get; } = [];
}

/// <summary>All groups of fetters (251104).</summary>
[ProtoContract]
public sealed class PetBookFettersInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<PetBookFettersInfoList> petBookFettersInfoList { get; } = [];
}

/// <summary>One bonus of all fetters together.</summary>
[ProtoContract]
public sealed class PetBookFettersAttr : Extensible
{
    /// <summary>13 skill power, 14 damage taken, 15 damage dealt; lower values are stats.</summary>
    [ProtoMember(1)]
    public int addType { get; set; }

    [ProtoMember(2)]
    public int petElement { get; set; }

    [ProtoMember(3)]
    public float addValue { get; set; }
}

/// <summary>The bonuses of all fetters and the combat power that they give (251107).</summary>
[ProtoContract]
public sealed class PetBookFettersAttrSC : Extensible
{
    [ProtoMember(1)]
    public List<PetBookFettersAttr> petBookFettersAttr { get; } = [];

    [ProtoMember(2)]
    public float FightingCapacity { get; set; }
}
