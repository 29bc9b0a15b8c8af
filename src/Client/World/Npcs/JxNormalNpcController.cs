namespace Fernreach.Client.World.Npcs;

/// <summary>An ordinary NPC.</summary>
public partial class JxNormalNpcController : JxNpcControllerBase;
