namespace Fernreach.Protocol.Social;

/// <summary>The player's badges, or the badge that another player wears (2400).</summary>
[ProtoContract]
public sealed class BadgeInfoSyncS : Extensible
{
    [ProtoMember(1)]
    public List<BadgeInfo> badgeInfo { get; } = [];

    /// <summary>0 when the list is complete; otherwise it holds only changes.</summary>
    [ProtoMember(2)]
    public int badgeInfoSync { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int useBadgeId { get; set; }

    /// <summary>0 for the local player.</summary>
    [ProtoMember(4)]
    public int playerId { get; set; }
}

/// <summary>A badge, unlocked once its progress reaches the count needed.</summary>
[ProtoContract]
public sealed class BadgeInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int badgeId { get; set; }

    [ProtoMember(2)]
    public int progress { get; set; }

    [ProtoMember(3)]
    public int needCount { get; set; }
}

/// <summary>Wears a badge (2401).</summary>
[ProtoContract]
public sealed class ChooseBadgeIdCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int badgeId { get; set; }
}

/// <summary>The titles owned and the one worn (2200).</summary>
[ProtoContract]
public sealed class TitleInfoSyncS : Extensible
{
    [ProtoMember(1)]
    public List<TitleInfo> titleInfo { get; } = [];

    [ProtoMember(2, IsRequired = true)]
    public int titleId { get; set; }

    [ProtoMember(3)]
    public int titleInfoChanged { get; set; }
}

/// <summary>An owned title.</summary>
[ProtoContract]
public sealed class TitleInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int titleId { get; set; }

    /// <summary>Its remaining lifetime, when above 0.</summary>
    [ProtoMember(2)]
    public long titleTimeLimit { get; set; }
}

/// <summary>Wears a title (2201).</summary>
[ProtoContract]
public sealed class ChooseTitleIdCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int titleId { get; set; }
}

/// <summary>Who holds the ranking titles (2203).</summary>
[ProtoContract]
public sealed class RankingTitleListSC : Extensible
{
    [ProtoMember(1)]
    public List<RankingTitle> titles { get; } = [];
}

/// <summary>A ranking title and its holder.</summary>
[ProtoContract]
public sealed class RankingTitle : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int titleId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? icon { get; set; }
}

/// <summary>The player's skins (2300), or a player's change of skin (2301).</summary>
[ProtoContract]
public sealed class SkinInfoSyncS : Extensible
{
    [ProtoMember(1)]
    public SkinInfo? skinInfo { get; set; }

    [ProtoMember(2)]
    public int skinChanged { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(4)]
    public SkinReadInfo? readInfo { get; set; }
}

/// <summary>The skins owned and the one worn.</summary>
[ProtoContract]
public sealed class SkinInfo : Extensible
{
    [ProtoMember(1)]
    public List<int> skinIds { get; } = [];

    /// <summary>The skin worn, despite the name.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int titleId { get; set; }
}

/// <summary>The skins gained and not yet looked at.</summary>
[ProtoContract]
public sealed class SkinReadInfo : Extensible
{
    [ProtoMember(1)]
    public List<int> skinId { get; } = [];
}

/// <summary>Wears or buys a skin (2301).</summary>
[ProtoContract]
public sealed class ChangeSkinIdCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int skinId { get; set; }
}

/// <summary>Unlocks a skin (2302).</summary>
[ProtoContract]
public sealed class UnLockSkinCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int skinId { get; set; }
}

/// <summary>The unlocked skin (2302).</summary>
[ProtoContract]
public sealed class UnLockSkinSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int skinId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int code { get; set; }
}
