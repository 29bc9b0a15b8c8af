namespace Fernreach.Client.World.Actors;

/// <summary>A creature that stands in the world as an opponent.</summary>
public partial class JxEnemyController : JxCharacterControllerBase
{
    public int GetEnemyId() => Pending.Feature(0);

    public int GetLocalEnemyId() => Pending.Feature(0);
}
