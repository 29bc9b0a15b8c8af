namespace Fernreach.Client.World.Npcs;

/// <summary>An NPC who bars the road.</summary>
public partial class JxBlockNpcController : JxNpcControllerBase
{
    public bool PlayerEnterBlockArea() => Pending.Feature(true);
}
