namespace Fernreach.Client.World.Npcs;

/// <summary>The statue of a top player.</summary>
public partial class JxStatueController : JxPlayerControllerBase
{
    public void Init(StatueInfo info) => Pending.Feature();
}
