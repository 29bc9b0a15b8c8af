namespace Fernreach.Server.Handling;

/// <summary>What answers a request.</summary>
/// <param name="Turn">
/// How many requests of this player the server had answered by then, this one included; 0 if no player has asked.
/// </param>
public sealed record Reply(List<ReplyFrame> Frames, long Turn = 0);
