namespace Fernreach.Tables.Creatures;

/// <summary>Root of the model material table.</summary>
[ProtoContract]
public sealed partial class JxModelMatDataContex : Extensible
{
    [ProtoMember(1)]
    public List<DataInfo> m_dataList { get; } = [];

    /// <summary>Shading of one model variant. Each text holds nine values separated by "|".</summary>
    [ProtoContract]
    public sealed partial class DataInfo : Extensible
    {
        [ProtoMember(1), DefaultValue("")]
        public string m_modelName { get; set; } = "";

        /// <summary>1 for the flash variant.</summary>
        [ProtoMember(2)]
        public int m_flash { get; set; }

        [ProtoMember(3), DefaultValue("")]
        public string m_sceneData { get; set; } = "";

        [ProtoMember(4), DefaultValue("")]
        public string m_uiData { get; set; } = "";

        [ProtoMember(5), DefaultValue("")]
        public string battleData { get; set; } = "";
    }
}

/// <summary>Effects that a model always carries.</summary>
[ProtoContract]
public sealed partial class JxLocalAvatarBodyEffectInfo : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string m_avatarName { get; set; } = "";

    [ProtoMember(2)]
    public List<EffectInfo> m_infoList { get; } = [];

    /// <summary>An effect hung on a named bone.</summary>
    [ProtoContract]
    public sealed partial class EffectInfo : Extensible
    {
        [ProtoMember(1)]
        public int m_effectType { get; set; }

        [ProtoMember(2), DefaultValue("")]
        public string m_boneName { get; set; } = "";

        [ProtoMember(3), DefaultValue("")]
        public string m_effectName { get; set; } = "";
    }
}

/// <summary>Levels at which the slots of a crystal type open.</summary>
[ProtoContract]
public sealed partial class JxLocalRbZCrystalSlotInfo : Extensible
{
    [ProtoMember(1)]
    public int m_zCrystalType { get; set; }

    [ProtoMember(2)]
    public List<int> m_needLockLv { get; } = [];
}

/// <summary>Slot positions of a crystal type.</summary>
[ProtoContract]
public sealed partial class JxLOcalRbZCrystalPosInfo : Extensible
{
    [ProtoMember(1)]
    public int m_ZCrystalType { get; set; }

    [ProtoMember(2)]
    public List<PbVector3> m_ZCrystalPosList { get; } = [];
}
