namespace Fernreach.Server.Handling;

/// <summary>
/// Marks the method that answers a message. Its parameter, if any, is the request (a record, or the bare int or bool).
/// What it returns, or an empty body, is the first frame of the reply, unless it calls <see cref="Handler.Reply"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class HandlesAttribute(ProtocolId id) : Attribute
{
    public ProtocolId Id => id;

    /// <summary>
    /// Says that running the request a second time does no harm, so its answer need not outlive the server. It spares the
    /// database what comes often or is long.
    /// </summary>
    public bool CanRepeat { get; init; }
}

/// <summary>
/// Marks a method that hears the game events of its parameter's type: in a <see cref="Feature"/> those of its player,
/// in any other <see cref="Handler"/> those of the server.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ListensAttribute : Attribute;

/// <summary>Marks a method of a <see cref="Feature"/> that pushes its share of the player's data at login.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class AtLoginAttribute(LoginPhase phase) : Attribute
{
    public LoginPhase Phase => phase;
}

/// <summary>
/// Marks a method of a <see cref="Feature"/> that tells the player what the calendar changes. When the day has turned, it
/// runs for everybody who is online, so that an open window shows what it would show if opened anew. One that
/// <see cref="HandlesAttribute">answers</see> a question runs for those who have asked it since they logged in.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RenewedAttribute : Attribute;

/// <summary>Marks a method of a <see cref="Feature"/> that adds its share to a prepared save and to those after it.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class PreparesAttribute(PreparedSave save) : Attribute
{
    public PreparedSave Save => save;

    /// <summary>Orders the shares of one save as the pushes of a login are ordered.</summary>
    public LoginPhase Phase { get; init; } = LoginPhase.Progress;
}
