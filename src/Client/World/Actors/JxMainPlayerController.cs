namespace Fernreach.Client.World.Actors;

/// <summary>The player's own figure in the world.</summary>
public partial class JxMainPlayerController : JxPlayerControllerBase
{
    public static bool m_finishTransmit = true;

    public bool m_IsTpWater;
    public bool m_IsAniSurfing = true;
    public bool isMove;

    public bool IsTouchProtal => Pending.Feature(false);

    public static JxMainPlayerController? SharedInstance => Pending.Feature<JxMainPlayerController?>(null);

    /// <summary>Starts the walk to a grass area, and says whether there is a way.</summary>
    public bool PathFindingToGrassArea(int grassId) => Pending.Feature(false);

    public void SetPortalPoint(Vector3 point, float dir) => Pending.Feature();

    public void UpMainPlayerPos() => Pending.Feature();

    public void SetNoneSeekType() => Pending.Feature();

    public void F_SetFollowTargetNull() => Pending.Feature();
}
