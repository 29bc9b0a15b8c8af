namespace Fernreach.Client.Battle.Staging;

/// <summary>The battle's camera.</summary>
public partial class JxMainCameraController : Component
{
    public Camera m_mainCamera = null!;

    public enum AnimationType
    {
        E_PLAYER_ATTACK_START,
        E_PLAYER_ATTACK_FIN,
        E_PLAYER_HURT,
        E_VICTORY,
        E_PLAYER_THROW_BALL_START,
        E_PLAYER_THROW_BALL_FIN,
        E_ENEMY_THROW_BALL_START,
        E_ENEMY_THROW_BALL_FIN,
        E_FIELD_APPEAR_START,
        E_FIELD_APPEAR_END,
        E_CATCH_RB_SUCC_START,
        E_CATCH_RB_SUCC_END,
        E_CATCH_RB_FAIL_START,
        E_CATCH_RB_FAIL_END,
        E_MEGA_EVO,
    }

    public enum PositionMode
    {
        E_NORMAL = 1,
        E_FAR = 2,
        E_CUSTOM = 3,
        E_MAX = 4,
    }

    public static JxMainCameraController? self => Pending.Feature<JxMainCameraController?>(null);
}
