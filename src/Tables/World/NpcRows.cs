namespace Fernreach.Tables.World;

/// <summary>A non-player character. Chat fields are story-chat ids; the map's layout places it.</summary>
[ProtoContract]
public sealed partial class JxLocalNpc : Extensible
{
    /// <summary>For a trainer, also the stage id.</summary>
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public int m_areaId { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_name { get; set; } = "";

    /// <summary>Offset beside a wild boss, as "x;y;z".</summary>
    [ProtoMember(4), DefaultValue("")]
    public string m_pos { get; set; } = "";

    [ProtoMember(5)]
    public int m_battleChatBefore { get; set; }

    [ProtoMember(6)]
    public int m_battleChatId { get; set; }

    [ProtoMember(7)]
    public int m_normalChatId { get; set; }

    /// <summary>An <see cref="NpcType"/>.</summary>
    [ProtoMember(8)]
    public int m_type { get; set; }

    [ProtoMember(9)]
    public int m_petListId { get; set; }

    [ProtoMember(10)]
    public int m_firstDropId { get; set; }

    [ProtoMember(11)]
    public int m_dropListId { get; set; }

    /// <summary>Enemy ids of its story battle, one per wave.</summary>
    [ProtoMember(12)]
    public List<int> m_petList { get; } = [];

    /// <summary>Model and portrait.</summary>
    [ProtoMember(13), DefaultValue("")]
    public string m_NpcResName { get; set; } = "";

    /// <summary>-1 for no limit.</summary>
    [ProtoMember(14)]
    public int m_ChallengeTimesPerDay { get; set; }

    [ProtoMember(15)]
    public int m_apCost { get; set; }

    [ProtoMember(16)]
    public int m_battleChatAfter { get; set; }

    /// <summary>0 stands, 1 wanders, 2 to 5 pace up, down, left, right.</summary>
    [ProtoMember(17)]
    public int m_npcCruiseMode { get; set; }

    [ProtoMember(18)]
    public int m_npcBarrierCondition { get; set; }

    [ProtoMember(19)]
    public int m_npcBarrierChatId { get; set; }

    [ProtoMember(20)]
    public int m_speChat { get; set; }

    /// <summary>Feature opened when its dialogue ends.</summary>
    [ProtoMember(21)]
    public int m_funcType { get; set; }

    /// <summary>Unless 0, it is left out of the chapter's stage list.</summary>
    [ProtoMember(22)]
    public int m_movieTouchNpc { get; set; }

    [ProtoMember(23)]
    public int m_checkPointId { get; set; }

    [ProtoMember(24)]
    public bool m_isNewAI { get; set; }

    [ProtoMember(25)]
    public int m_battleFailChatAfter { get; set; }

    /// <summary>1 marks an elite stage.</summary>
    [ProtoMember(26)]
    public int m_speType { get; set; }

    /// <summary>Present only while one of these tasks is held; empty for always.</summary>
    [ProtoMember(27)]
    public List<int> m_npcShowTaskList { get; } = [];

    [ProtoMember(28)]
    public int m_petListId2 { get; set; }

    [ProtoMember(29)]
    public int m_petListId3 { get; set; }

    [ProtoMember(30)]
    public int m_petListId4 { get; set; }

    [ProtoMember(31)]
    public int m_petListId5 { get; set; }

    [ProtoMember(32)]
    public int m_petListId6 { get; set; }

    [ProtoMember(33)]
    public int m_dropListId2 { get; set; }

    [ProtoMember(34)]
    public int m_dropListId3 { get; set; }

    [ProtoMember(35)]
    public int m_refreshTime { get; set; }

    /// <summary>Level cap on the player's creatures; 0 for none.</summary>
    [ProtoMember(36)]
    public int m_maxLv { get; set; }

    [ProtoMember(37), DefaultValue("")]
    public string m_NpcFakeResName { get; set; } = "";
}

/// <summary>A team of enemies.</summary>
[ProtoContract]
public sealed partial class JxLocalNpcPet : Extensible
{
    [ProtoMember(1)]
    public int m_petListId { get; set; }

    [ProtoMember(2)]
    public List<int> m_pet { get; } = [];

    [ProtoMember(3)]
    public int m_recommendForce { get; set; }
}
