/*
 * Sets its position to the player's plus OffsetPos in each update, clamped to a rectangle when
 * IsInRoom is set and a limit has been given. Battles only switch the camera component off and on,
 * so the object goes on following meanwhile.
 */
namespace Fernreach.Client.World.Maps;

/// <summary>A camera that keeps a fixed offset from the player and, in a room, stays inside a rectangle.</summary>
public sealed class JxFollowPlayer : Component
{
    private const float CameraDepth = -100;

    public Vector3 OffsetPos = new(0, 10, -13);

    private SceneObject? m_Player;
    private CameraPosLimit? m_PosLimit;

    public bool IsInRoom { get; set; }

    /// <summary>The figure that a staged scene carries, or else the player's own.</summary>
    public SceneObject? Player =>
        m_Player = m_Player.OrNull()
            ?? Scene.Find("SelfPlayer(Clone)/Player")
            ?? JxMainPlayerController.SharedInstance?.Object;

    /// <summary>
    /// Null keeps the earlier limit; to lift it, clear IsInRoom.
    /// </summary>
    [Unused]
    public void SetPosLimit(CameraPosLimit? posLimit) => m_PosLimit = posLimit ?? m_PosLimit;

    public void DoOpenBattleSceneEvent() => Object.Get<Camera>()?.Enabled = false;

    public void DoCloseBattleSceneEvent() => Object.Get<Camera>()?.Enabled = true;

    protected override void OnStart()
    {
        this.WhileAlive.Add(JxMacro.CST_BATTLE_OPEN_SCENE, DoOpenBattleSceneEvent);
        this.WhileAlive.Add(JxMacro.CST_BATTLE_CLOSE_SCENE, DoCloseBattleSceneEvent);
        if (Object.Get<Camera>() is not { } camera)
            return;
        camera.Depth = CameraDepth;
        JxAppManager.SetCameraViewportRect(camera);
    }

    protected override void OnUpdate()
    {
        if (Player is not { } player)
            return;
        // The limits bound the camera, not the player: with the player at Z 0 and the offset of
        // -13, an m_Down of -10 holds the camera at -10. Height is never clamped.
        var place = player.Position + OffsetPos;
        Object.Position =
            IsInRoom && m_PosLimit is { } room
                ? new(
                    Maths.Clamp(place.X, room.m_Left, room.m_Right),
                    place.Y,
                    Maths.Clamp(place.Z, room.m_Down, room.m_Up)
                )
                : place;
    }
}
