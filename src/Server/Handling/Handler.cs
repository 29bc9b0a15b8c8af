using System.Diagnostics.CodeAnalysis;

namespace Fernreach.Server.Handling;

/// <summary>Answers messages that need no player, such as those of the login server. An instance lives for one request.</summary>
public abstract class Handler
{
    public Call Call { get; internal set; } = null!;

    protected GameTables Tables => Call.Tables;
    protected DateTimeOffset Now => Call.Now;
    protected Random Random => Call.Options.LuckSeed is { } seed ? field ??= new(seed + LuckOf) : Call.Random;

    /// <summary>Gives everybody another luck while it is seeded.</summary>
    private protected virtual int LuckOf => 0;

    /// <summary>Refuses the request unless the condition holds. The text is shown to the player.</summary>
    protected static void Require([DoesNotReturnIf(false)] bool condition, string text)
    {
        if (!condition)
            throw new Refusal(text);
    }

    /// <summary>Puts the request's own answer here, after the frames pushed so far, instead of first.</summary>
    protected virtual void Reply(object? message = null) => Call.Reply(message);

    /// <summary>Adds a frame for the client to receive.</summary>
    protected virtual void Push(ProtocolId id, object? message = null) => Call.Frames.Add(ReplyFrame.Of(id, message));
}
