namespace Fernreach.Client.World.Npcs;

/// <summary>A statue as it is placed in the scene.</summary>
public partial class JxStatueControllerEntity : Component;
