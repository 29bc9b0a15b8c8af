namespace Fernreach.Client.World.Actors;

/// <summary>Another player in the scene.</summary>
public partial class JxOtherPlayerController : JxPlayerControllerBase
{
    public void UpdatePosition(PlayerPosInfo position) => Pending.Feature();
}
