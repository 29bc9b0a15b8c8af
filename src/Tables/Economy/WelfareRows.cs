namespace Fernreach.Tables.Economy;

/// <summary>Root of the activity table.</summary>
[ProtoContract]
public sealed partial class JxLocalActiviyInfo : Extensible
{
    [ProtoMember(1)]
    public List<JxLimMonActGetScore> m_limMonGetScore { get; } = [];

    [ProtoMember(2)]
    public List<JxLocalOnLineReward> m_onlineRewardList { get; } = [];

    [ProtoMember(3)]
    public List<JxSignInData> m_signInDataList { get; } = [];
}

/// <summary>Scoring of the limited creature event.</summary>
[ProtoContract]
public sealed partial class JxLimMonActGetScore : Extensible
{
    [ProtoMember(1)]
    public int m_type { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_activityDes { get; set; } = "";

    [ProtoMember(3)]
    public int m_costGetScores { get; set; }

    [ProtoMember(4)]
    public int m_costExternScores { get; set; }

    [ProtoMember(5)]
    public int m_getExternScoresNum { get; set; }
}

/// <summary>A step of the online gift.</summary>
[ProtoContract]
public sealed partial class JxLocalOnLineReward : Extensible
{
    /// <summary>The progress value that the server reports for it.</summary>
    [ProtoMember(1)]
    public int m_OnlineTime { get; set; }

    /// <summary>Drop id.</summary>
    [ProtoMember(2)]
    public int m_OnlineRewardId { get; set; }
}

/// <summary>A day of the sign-in calendar. Rows are taken by position.</summary>
[ProtoContract]
public sealed partial class JxSignInData : Extensible
{
    [ProtoMember(1)]
    public int m_signInDays { get; set; }

    [ProtoMember(2)]
    public int m_signInItems { get; set; }

    [ProtoMember(3)]
    public int m_signInItemCount { get; set; }

    [ProtoMember(4)]
    public int m_signInvipLvNeed { get; set; }

    [ProtoMember(5)]
    public int m_signInIsVipDouble { get; set; }

    [ProtoMember(6)]
    public int m_signInMonth { get; set; }
}

/// <summary>Root of the creature shop table.</summary>
[ProtoContract]
public sealed partial class JxLocalPetShopAllInfo : Extensible
{
    [ProtoMember(1)]
    public List<JxLocalPetShopUpdate> m_LocalPetShopInfoList { get; } = [];
}

/// <summary>How the creature shop refreshes.</summary>
[ProtoContract]
public sealed partial class JxLocalPetShopUpdate : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string m_refreshCdTime { get; set; } = "";

    /// <summary>Price of each successive refresh.</summary>
    [ProtoMember(2)]
    public List<int> m_refreshCost { get; } = [];
}
