namespace Fernreach.Tables.World;

/// <summary>A group of portals.</summary>
[ProtoContract]
public sealed partial class JxLocalAreaPortal : Extensible
{
    [ProtoMember(1)]
    public int m_areaPortalListId { get; set; }

    [ProtoMember(2)]
    public List<AreaPortal> m_AreaPortalList { get; } = [];

    /// <summary>Where a named portal leads.</summary>
    [ProtoContract]
    public sealed partial class AreaPortal : Extensible
    {
        [ProtoMember(1), DefaultValue("")]
        public string m_portalName { get; set; } = "";

        /// <summary>The target area.</summary>
        [ProtoMember(2)]
        public int m_areaId { get; set; }

        /// <summary>The portal of the target's layout at which the player arrives.</summary>
        [ProtoMember(3), DefaultValue("")]
        public string m_targetPortalName { get; set; } = "";

        [ProtoMember(4), DefaultValue("")]
        public string m_position { get; set; } = "";

        [ProtoMember(5), DefaultValue("")]
        public string m_PortalResName { get; set; } = "";

        [ProtoMember(6)]
        public float m_portalScale { get; set; }
    }
}

/// <summary>An obstacle that stands until the server reports it unlocked.</summary>
[ProtoContract]
public sealed partial class JxLocalBarrier : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public int m_areaId { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_name { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_ResName { get; set; } = "";

    [ProtoMember(5)]
    public int m_type { get; set; }

    [ProtoMember(6)]
    public int m_UnLockId { get; set; }

    /// <summary>The pick-up it guards; 0 for none.</summary>
    [ProtoMember(7)]
    public int m_RewardId { get; set; }
}

/// <summary>The look and place of an item lying in the world.</summary>
[ProtoContract]
public sealed partial class JxLocalPickUpItem : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    /// <summary>1 is marked locked while guarded.</summary>
    [ProtoMember(2)]
    public int m_type { get; set; }

    /// <summary>Ball texture; empty hides the ball.</summary>
    [ProtoMember(3), DefaultValue("")]
    public string m_modelName { get; set; } = "";

    /// <summary>"x,y,z".</summary>
    [ProtoMember(4), DefaultValue("")]
    public string m_appearPos { get; set; } = "";

    [ProtoMember(5), DefaultValue("")]
    public string m_boxEffect { get; set; } = "";

    [ProtoMember(6), DefaultValue("")]
    public string m_pickUpEffect { get; set; } = "";

    /// <summary>Where it lies. Only the server needs to know, so the field's number is out of the way of the others.</summary>
    [ProtoMember(100)]
    public int AreaId { get; set; }
}

/// <summary>Root of the sky colour table.</summary>
[ProtoContract]
public sealed partial class JxLocalDataMode : Extensible
{
    [ProtoMember(1)]
    public List<JxLocalSkyColor> m_SkyColorData { get; } = [];
}

/// <summary>The light of one game hour.</summary>
[ProtoContract]
public sealed partial class JxLocalSkyColor : Extensible
{
    /// <summary>The hour, 0 to 23.</summary>
    [ProtoMember(1)]
    public int m_House { get; set; }

    /// <summary>"red;green;blue", 0 to 255.</summary>
    [ProtoMember(2), DefaultValue("")]
    public string m_Color { get; set; } = "";
}
