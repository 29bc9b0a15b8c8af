namespace Fernreach.Protocol.Economy;

/// <summary>An unlocked formula, named by the item that it makes.</summary>
[ProtoContract]
public sealed class Formula : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>The unlocked formulas (260000).</summary>
[ProtoContract]
public sealed class FormulaListInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<Formula> infos { get; } = [];
}

/// <summary>Compounds one item (260001).</summary>
[ProtoContract]
public sealed class FormulaComposeCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>The item obtained (260001).</summary>
[ProtoContract]
public sealed class FormulaComposeSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>Formulas just unlocked (260002). A push, despite the name.</summary>
[ProtoContract]
public sealed class FormulaUnlockCS : Extensible
{
    [ProtoMember(1)]
    public List<int> id { get; } = [];
}
