namespace Fernreach.Client.Battle.Staging;

/// <summary>Follows a move: with a cut to its user where its profile asks for a camera of its own, else by leaning in.</summary>
public class JxBattleSkillCameraMgr : BattleListener
{
    /// <summary>By how much of its field of view the camera leans in, and how long that takes from beginning to end.</summary>
    private const float Lean = 0.1f,
        LeanSeconds = 1.6f;

    [Bound]
    public Camera m_mainCamera = null!;
    private SceneObject? m_shot;
    private float _restingView,
        _view;

    protected override void OnCreate() => Listen<int, int>(JxMacro.E_Battle_StartSkillCameraControl, StartShot);

    protected override void OnStart() => _restingView = _view = m_mainCamera.FieldOfView;

    private void StartShot(int camp, int cameraType)
    {
        EndShot();
        float seconds = cameraType switch
        {
            2 or 7 => 2,
            3 or 4 or 6 => 1.5f,
            5 => 1.2f,
            _ => 0,
        };
        if (seconds == 0)
        {
            StopRoutine(LeanIn);
            StartRoutine(LeanIn);
            return;
        }
        m_shot = JxUtils.CreateGameObject(
            $"Effects/camera/camera_{(camp == (int)CampType.E_PLAYER ? "mine" : "enemy")}_{cameraType}",
            Object
        );
        m_mainCamera.Enabled = false;
        CallLater(EndShot, seconds);
    }

    private IEnumerator LeanIn()
    {
        // It begins where the last move has left it. A close-up that takes the camera meanwhile keeps it.
        float elapsed = 0;
        while (elapsed < LeanSeconds && m_mainCamera.FieldOfView == _view)
        {
            elapsed += Clock.Delta;
            float share = MathF.Sin(MathF.PI * Math.Min(elapsed / LeanSeconds, 1));
            float wanted = _restingView * (1 - Lean * share);
            m_mainCamera.FieldOfView = _view = Maths.MoveTowards(_view, wanted, _restingView * Clock.Delta);
            yield return null;
        }
        if (m_mainCamera.FieldOfView == _view)
            m_mainCamera.FieldOfView = _restingView;
        _view = _restingView;
    }

    private void EndShot()
    {
        if (m_shot is null)
            return;
        CancelCall(EndShot);
        m_shot.Destroy();
        (m_shot, m_mainCamera.Enabled) = (null, true);
    }
}
