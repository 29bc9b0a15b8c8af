namespace Fernreach.Protocol.Creatures;

/// <summary>An egg in the incubator.</summary>
[ProtoContract]
public sealed class Egg : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long id { get; set; }

    /// <summary>Seconds until it can be opened.</summary>
    [ProtoMember(2, IsRequired = true)]
    public long remainTime { get; set; }

    /// <summary>0 not yet chosen, 1 male, otherwise female.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int gender { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public string? name { get; set; }

    /// <summary>The player may still choose the gender.</summary>
    [ProtoMember(5, IsRequired = true)]
    public bool selectGender { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int quality { get; set; }
}

/// <summary>All eggs; in answer to an action, the egg concerned comes first (252090).</summary>
[ProtoContract]
public sealed class IncubateInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<Egg> eggs { get; } = [];
}

/// <summary>Acts on an egg (252092).</summary>
[ProtoContract]
public sealed class IncubatorActionCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public ActionType type
    {
        get;
        set => field = CmdSerializer.Declared(value);
    }

    [ProtoMember(2)]
    public long eggId { get; set; }

    /// <summary>The new name, when renaming.</summary>
    [ProtoMember(3), DefaultValue("")]
    public string name { get; set; } = "";

    /// <summary>1 male or 2 female, when choosing the gender.</summary>
    [ProtoMember(4)]
    public int sex { get; set; }

    // No action has the value 0, so a request whose type was never set must not go out.
    [ProtoBeforeSerialization]
    private void RequireType() => CmdSerializer.Declared(type);
}

/// <summary>What the incubator is asked to do with an egg.</summary>
public enum ActionType
{
    SELECT_SEX = 1,
    CHANGE_NAME = 2,

    /// <summary>Ends the countdown at once.</summary>
    GET_HATCH = 3,
    OPEN_EGG = 4,
}

/// <summary>Lights the incubator's red dot when the list is not empty (252093).</summary>
[ProtoContract]
public sealed class IncubatorRedPointSC : Extensible
{
    [ProtoMember(1)]
    public List<long> cardIds { get; } = [];
}

/// <summary>Breeds an egg from two of the player's creatures (252091).</summary>
[ProtoContract]
public sealed class StartIncubateCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long maleId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public long femaleId { get; set; }
}

/// <summary>The new egg (252091).</summary>
[ProtoContract]
public sealed class StartIncubateSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public Egg? egg { get; set; }
}
