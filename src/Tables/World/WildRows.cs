namespace Fernreach.Tables.World;

/// <summary>A wild creature that can be met in an area.</summary>
[ProtoContract]
public sealed partial class JxLocalAppearPet : Extensible
{
    /// <summary>Enemy id.</summary>
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public int m_areaId { get; set; }

    /// <summary>Id of its <see cref="JxLocalWeatherAppearWeight"/> profile.</summary>
    [ProtoMember(3)]
    public int m_appearWeight { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string m_appearType { get; set; } = "";

    [ProtoMember(5)]
    public int m_dropListId { get; set; }

    [ProtoMember(6)]
    public List<string> m_appearTime { get; } = [];

    /// <summary>Its patches; the player is guided to the first.</summary>
    [ProtoMember(7)]
    public List<int> m_grassId { get; } = [];

    [ProtoMember(8)]
    public int m_isShowOnMap { get; set; }

    [ProtoMember(9)]
    public int m_checkTagRotation { get; set; }

    [ProtoMember(10)]
    public int m_worldTagRotation { get; set; }

    [ProtoMember(11)]
    public PbVector3? m_tagWorldMapPos { get; set; }

    [ProtoMember(12)]
    public PbVector3? m_tagLocalMapPos { get; set; }

    [ProtoMember(13)]
    public int m_groupingId { get; set; }
}

/// <summary>A grass patch.</summary>
[ProtoContract]
public sealed partial class JxLocalRbGrassInfo : Extensible
{
    [ProtoMember(1)]
    public int m_grassId { get; set; }

    /// <summary>Area id.</summary>
    [ProtoMember(2)]
    public int m_belongCheckPoint { get; set; }

    [ProtoMember(3)]
    public float m_appearRate { get; set; }

    /// <summary>Creatures are seen openly instead of met by stepping in.</summary>
    [ProtoMember(4)]
    public bool m_obvious { get; set; }

    /// <summary>Its tufts are built.</summary>
    [ProtoMember(5)]
    public bool m_visible { get; set; }
}

/// <summary>Where a special creature lives.</summary>
[ProtoContract]
public sealed partial class JxLoaclSpecialPet : Extensible
{
    [ProtoMember(1)]
    public int m_petId { get; set; }

    [ProtoMember(2)]
    public int m_belongAreaId { get; set; }

    [ProtoMember(3)]
    public int m_checkPointId { get; set; }

    [ProtoMember(4)]
    public int m_rbGrassId { get; set; }

    [ProtoMember(5)]
    public int m_checkTagRotation { get; set; }

    [ProtoMember(6)]
    public int m_worldTagRotation { get; set; }
}

/// <summary>The name and text of a weather.</summary>
[ProtoContract]
public sealed partial class JxGameWeather : Extensible
{
    [ProtoMember(1)]
    public int m_WeatherId { get; set; }

    [ProtoMember(2)]
    public int m_WeatherBuffId { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_WeatherCommonBuffName { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_WeatherBattleBuffName { get; set; } = "";

    [ProtoMember(5), DefaultValue("")]
    public string m_weatherName { get; set; } = "";

    [ProtoMember(6), DefaultValue("")]
    public string m_weatherMusic { get; set; } = "";

    [ProtoMember(7), DefaultValue("")]
    public string m_weatherDesc { get; set; } = "";
}

/// <summary>How hour and weather favour a creature.</summary>
[ProtoContract]
public sealed partial class JxLocalWeatherAppearWeight : Extensible
{
    [ProtoMember(1)]
    public int m_appearWeightId { get; set; }

    /// <summary>Hours 6 to 18.</summary>
    [ProtoMember(2)]
    public int m_dayWeight { get; set; }

    [ProtoMember(3)]
    public int m_nightWeight { get; set; }

    /// <summary>Weather id; 0 for none.</summary>
    [ProtoMember(4)]
    public int m_weatherType { get; set; }

    [ProtoMember(5)]
    public int m_weatherWeightAddition { get; set; }
}

/// <summary>A creature group of the branch maps.</summary>
[ProtoContract]
public sealed partial class JxLocalPetGroupInfo : Extensible
{
    [ProtoMember(1)]
    public int m_groupId { get; set; }

    [ProtoMember(2)]
    public int m_mapPrice { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_picName { get; set; } = "";

    /// <summary>With fewer hours left, buying asks first.</summary>
    [ProtoMember(4)]
    public int m_permitTime { get; set; }
}

/// <summary>A creature hunter.</summary>
[ProtoContract]
public sealed partial class JxLocalPetHunterInfo : Extensible
{
    [ProtoMember(1)]
    public int m_petId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_petName { get; set; } = "";

    [ProtoMember(3)]
    public int m_HuntingType { get; set; }

    [ProtoMember(4)]
    public int m_Weight { get; set; }

    [ProtoMember(5)]
    public int m_HotPet { get; set; }

    [ProtoMember(6)]
    public int m_Least { get; set; }

    [ProtoMember(7)]
    public int m_Most { get; set; }

    [ProtoMember(8)]
    public int m_HornID { get; set; }

    [ProtoMember(9)]
    public bool m_IsShowTips { get; set; }
}
