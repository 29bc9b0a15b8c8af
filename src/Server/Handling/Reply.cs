namespace Fernreach.Server.Handling;

/// <summary>What answers a request.</summary>
/// <param name="Turn">
/// How many requests of this player the server had answered by then, this one included; 0 if no player has asked.
/// </param>
/// <param name="HasChanged">Whether the request has changed anything. What is asked all the time, such as a step, does not count.</param>
public sealed record Reply(List<ReplyFrame> Frames, long Turn = 0, bool HasChanged = false);
