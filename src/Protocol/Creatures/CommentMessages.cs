namespace Fernreach.Protocol.Creatures;

/// <summary>A player's comment on a species.</summary>
[ProtoContract]
public sealed class CommentInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long id { get; set; }

    /// <summary>The writer.</summary>
    [ProtoMember(2, IsRequired = true)]
    public long targetPlayerId { get; set; }

    /// <summary>The text.</summary>
    [ProtoMember(3, IsRequired = true)]
    public string? describe { get; set; }

    /// <summary>The held item that the writer recommends.</summary>
    [ProtoMember(4, IsRequired = true)]
    public int carryId { get; set; }

    [ProtoMember(5)]
    public List<int> skills { get; } = [];

    [ProtoMember(6, IsRequired = true)]
    public int likes { get; set; }

    /// <summary>Dislikes.</summary>
    [ProtoMember(7, IsRequired = true)]
    public int treadOn { get; set; }

    [ProtoMember(8, IsRequired = true)]
    public long time { get; set; }

    /// <summary>The reader's own vote, as a value of <c>EComOpType</c>.</summary>
    [ProtoMember(9)]
    public int isOp { get; set; }

    [ProtoMember(10)]
    public bool isReport { get; set; }

    [ProtoMember(11, IsRequired = true)]
    public string? targetPlayerName { get; set; }

    /// <summary>Name of the writer's portrait sprite.</summary>
    [ProtoMember(12, IsRequired = true)]
    public string? iconUrl { get; set; }

    [ProtoMember(13, IsRequired = true)]
    public int SrvId { get; set; }
}

/// <summary>Asks for the comments on a species (1490).</summary>
[ProtoContract]
public sealed class GetCardCommentInfosCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int cardId { get; set; }
}

/// <summary>The comments on a species (1490).</summary>
[ProtoContract]
public sealed class GetCardCommentInfosSC : Extensible
{
    [ProtoMember(1)]
    public List<CommentInfo> infos { get; } = [];
}

/// <summary>Posts a comment on a species (1491).</summary>
[ProtoContract]
public sealed class CommentCardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int cardId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? describe { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int carryId { get; set; }

    [ProtoMember(4)]
    public List<int> skills { get; } = [];
}

/// <summary>Votes on a comment or reports it (1492).</summary>
[ProtoContract]
public sealed class CardCommentOperationCS : Extensible
{
    /// <summary>The voter, despite the name.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int targetId { get; set; }

    /// <summary>Species id.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int cardId { get; set; }

    /// <summary>The comment.</summary>
    [ProtoMember(3, IsRequired = true)]
    public long id { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public EComOpType opType
    {
        get;
        set => field = CmdSerializer.Declared(value);
    }
}

/// <summary>A vote on a comment.</summary>
public enum EComOpType
{
    NONE = 0,
    LIKES = 1,
    TREAD_ON = 2,
    REPORT = 3,
}
