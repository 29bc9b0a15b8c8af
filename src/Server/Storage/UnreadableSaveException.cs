namespace Fernreach.Server.Storage;

/// <summary>A save holds something that this version does not know, and which writing to it would lose.</summary>
public sealed class UnreadableSaveException(string reason, Exception? cause = null)
    : IOException($"This version of Fernreach cannot read the saved game, and has left it as it is: {reason}.", cause);
