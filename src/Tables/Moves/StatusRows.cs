namespace Fernreach.Tables.Moves;

/// <summary>A status that a move, held item or signature move can apply.</summary>
[ProtoContract]
public sealed partial class JxLocalBuffInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_name { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_desc { get; set; } = "";

    [ProtoMember(4)]
    public int m_iconId { get; set; }

    /// <summary>Turns; -1 and -2 never run out.</summary>
    [ProtoMember(5)]
    public int m_time { get; set; }

    /// <summary>A <see cref="BuffType"/>.</summary>
    [ProtoMember(6)]
    public int m_buffType { get; set; }

    /// <summary>1 physical, 2 special.</summary>
    [ProtoMember(7)]
    public int m_propertyType { get; set; }

    /// <summary>A fraction or a number of stages, by kind.</summary>
    [ProtoMember(8)]
    public float m_propertyValue { get; set; }

    [ProtoMember(9)]
    public int m_specialArgs { get; set; }

    [ProtoMember(10)]
    public bool m_isAutoClearAfterBattle { get; set; }

    /// <summary>2 and 4 travel with the hit; anything else goes to the user.</summary>
    [ProtoMember(11)]
    public int m_buffEffectType { get; set; }

    [ProtoMember(12)]
    public int m_maxTime { get; set; }

    [ProtoMember(13), DefaultValue("")]
    public string m_shortDes { get; set; } = "";

    /// <summary>Chance when chosen for a signature move.</summary>
    [ProtoMember(14)]
    public float m_zSkillBuffRate { get; set; }
}

/// <summary>The status slots of a move.</summary>
[ProtoContract]
public sealed partial class JxLocalBuffContext : Extensible
{
    [ProtoMember(1)]
    public int m_contextId { get; set; }

    [ProtoMember(2)]
    public List<Buff> m_buffList { get; } = [];

    /// <summary>One slot. It holds a whole copy of the status, and is empty without an id above 0.</summary>
    [ProtoContract]
    public sealed partial class Buff : Extensible
    {
        [ProtoMember(1)]
        public JxLocalBuffInfo? m_info { get; set; }

        /// <summary>Chance; 1 is certain.</summary>
        [ProtoMember(2)]
        public float m_trigRate { get; set; }

        /// <summary>An <see cref="AddType"/>.</summary>
        [ProtoMember(3)]
        public int m_trigType { get; set; }
    }
}
