namespace Fernreach.Client.World.Actors;

/// <summary>The factory of the world's actors.</summary>
public partial class JxCharacterControllerMgr
{
    public static void CreateGrassPet(GrassCardInfoSC cards) => Pending.Feature();
}
