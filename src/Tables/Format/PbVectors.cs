namespace Fernreach.Tables.Format;

/// <summary>A point or size in a plane.</summary>
[ProtoContract]
public sealed partial class PbVector2 : Extensible
{
    [ProtoMember(1)]
    public float x { get; set; }

    [ProtoMember(2)]
    public float y { get; set; }
}

/// <summary>A point, size or set of Euler angles in space.</summary>
[ProtoContract]
public sealed partial class PbVector3 : Extensible
{
    [ProtoMember(1)]
    public float x { get; set; }

    [ProtoMember(2)]
    public float y { get; set; }

    [ProtoMember(3)]
    public float z { get; set; }
}
