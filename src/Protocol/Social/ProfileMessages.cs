namespace Fernreach.Protocol.Social;

/// <summary>Asks for another player's profile (8100).</summary>
[ProtoContract]
public sealed class SeeOtherPlayerInfoCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(2)]
    public int serverId { get; set; }

    /// <summary>Set when the player is viewed from a hall.</summary>
    [ProtoMember(3)]
    public int gymId { get; set; }

    [ProtoMember(4)]
    public bool isFairFight { get; set; }

    /// <summary>The ranking from which the player is viewed.</summary>
    [ProtoMember(5)]
    public int rankingsType { get; set; }
}

/// <summary>Another player's profile (8100).</summary>
[ProtoContract]
public sealed class HPSeeOtherPlayerInfoSC : Extensible
{
    [ProtoMember(1)]
    public ChallengeTarget? playerInfo { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool isFriend { get; set; }

    /// <summary>On the player's blacklist.</summary>
    [ProtoMember(3, IsRequired = true)]
    public bool isShield { get; set; }
}

/// <summary>The player's handbook entries and wins (251009).</summary>
[ProtoContract]
public sealed class PersonalInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int petBookCount { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int pvpWinCount { get; set; }
}

/// <summary>Changes the portrait, given by name (6003).</summary>
[ProtoContract]
public sealed class ResetIconCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? iconUrl { get; set; }
}

/// <summary>The new portrait (6003).</summary>
[ProtoContract]
public sealed class ResetIconSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? iconUrl { get; set; }
}

/// <summary>Changes the portrait frame (6004).</summary>
[ProtoContract]
public sealed class ResetIconFrameCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int iconFrame { get; set; }
}

/// <summary>What the next change of name costs (6006).</summary>
[ProtoContract]
public sealed class GetResetNameConsumeSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int num { get; set; }
}

/// <summary>Changes the player's name (6002).</summary>
[ProtoContract]
public sealed class ResetNameCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? resetName { get; set; }
}

/// <summary>A player in the scene, perhaps the local one, has a new name (6002).</summary>
[ProtoContract]
public sealed class ResetNameSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string resetName { get; set; } = "";
}

/// <summary>Sets the push notifications for activities and for routine events (6001).</summary>
[ProtoContract]
public sealed class SettingCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int actPush { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int nolPush { get; set; }
}

/// <summary>Asks for the push settings. The client does not send it.</summary>
[ProtoContract]
public sealed class GetSettingInfoCS : Extensible;

/// <summary>The push settings, as in <c>SettingCS</c> (6005).</summary>
[ProtoContract]
public sealed class GetSettingInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int actPush { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int nolPush { get; set; }
}

/// <summary>Reports a bug (6201).</summary>
[ProtoContract]
public sealed class SendBugMsgCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? bugStr { get; set; }
}

/// <summary>Redeems a code (6101).</summary>
[ProtoContract]
public sealed class SendCDKeyCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? cdkey { get; set; }
}

/// <summary>The code has been redeemed (6101).</summary>
[ProtoContract]
public sealed class SendCDKeySC : Extensible
{
    /// <summary>Species of a creature that it granted; 0 for none.</summary>
    [ProtoMember(1)]
    public int cardId { get; set; }
}
