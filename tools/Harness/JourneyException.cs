namespace Fernreach.Harness;

/// <summary>The game did not do what a journey or script asked for.</summary>
public sealed class JourneyException(string message, Exception? cause = null) : Exception(message, cause);
