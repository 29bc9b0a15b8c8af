namespace Fernreach.Client.Modes.Challenges;

/// <summary>A full-screen window with no behaviour of its own.</summary>
public sealed class JxArenaWindow : JxUIWindow;
