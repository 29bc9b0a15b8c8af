namespace Fernreach.Protocol.Social;

/// <summary>A stack of desserts in a home.</summary>
[ProtoContract]
public sealed class HomeDessert : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int num { get; set; }
}

/// <summary>Makes a dessert.</summary>
[ProtoContract]
public sealed class HomeDessertMakeCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>The count after making one.</summary>
[ProtoContract]
public sealed class HomeDessertMakeSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int times { get; set; }
}

/// <summary>Eats a dessert.</summary>
[ProtoContract]
public sealed class HomeDessertEatCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2)]
    public bool main { get; set; }
}

/// <summary>The desserts after eating one.</summary>
[ProtoContract]
public sealed class HomeDessertEatSC : Extensible
{
    [ProtoMember(1)]
    public List<HomeDessert> mainDesserts { get; } = [];

    [ProtoMember(2)]
    public List<HomeDessert> guestDesserts { get; } = [];

    [ProtoMember(3, IsRequired = true)]
    public int times { get; set; }
}

/// <summary>The desserts for the owner and for guests.</summary>
[ProtoContract]
public sealed class HomeDessertEatInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<HomeDessert> mainDesserts { get; } = [];

    [ProtoMember(2)]
    public List<HomeDessert> guestDesserts { get; } = [];

    [ProtoMember(3, IsRequired = true)]
    public int times { get; set; }
}

/// <summary>Whether there are desserts for the owner and for guests.</summary>
[ProtoContract]
public sealed class HomeDessertExistSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool mainExist { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool guestExist { get; set; }
}
