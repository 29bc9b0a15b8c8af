namespace Fernreach.Desktop.Windowing;

/// <summary>The window cannot be opened or drawn in. The message is one line for the player.</summary>
public sealed class DisplayException(string message) : Exception(message);
