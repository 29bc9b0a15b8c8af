namespace Fernreach.Tables.Accounts;

/// <summary>When a game function opens.</summary>
[ProtoContract]
public sealed partial class JxLocalSystemActiveInfo : Extensible
{
    [ProtoMember(1)]
    public int m_systemId { get; set; }

    /// <summary>A <see cref="SystemType"/>.</summary>
    [ProtoMember(2)]
    public int m_systemType { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_systemName { get; set; } = "";

    [ProtoMember(4)]
    public int m_activeAccountLv { get; set; }

    [ProtoMember(5)]
    public int m_openOrder { get; set; }

    /// <summary>Main task to finish first; 0 for none.</summary>
    [ProtoMember(6)]
    public int m_activeQuestId { get; set; }

    [ProtoMember(7)]
    public int m_activeBattleLvId { get; set; }

    [ProtoMember(8)]
    public int m_guideId { get; set; }

    [ProtoMember(9)]
    public int m_enterBattleLvId { get; set; }

    [ProtoMember(10)]
    public int m_beginSubTitle { get; set; }

    [ProtoMember(11)]
    public int m_endSubTitle { get; set; }

    /// <summary>Group in the mode hub: 1 against players, 2 against the world.</summary>
    [ProtoMember(12)]
    public int m_systemSort { get; set; }

    [ProtoMember(13), DefaultValue("")]
    public string m_systemDesc { get; set; } = "";

    [ProtoMember(14)]
    public int m_systemIcon { get; set; }
}
