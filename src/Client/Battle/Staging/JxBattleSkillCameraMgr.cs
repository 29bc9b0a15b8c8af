namespace Fernreach.Client.Battle.Staging;

/// <summary>Cuts to the user of a move whose profile asks for a camera of its own.</summary>
public class JxBattleSkillCameraMgr : BattleListener
{
    [Bound]
    public Camera m_mainCamera = null!;
    private SceneObject? m_shot;

    protected override void OnCreate() => Listen<int, int>(JxMacro.E_Battle_StartSkillCameraControl, StartShot);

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
            return;
        m_shot = JxUtils.CreateGameObject(
            $"Effects/camera/camera_{(camp == (int)CampType.E_PLAYER ? "mine" : "enemy")}_{cameraType}",
            Object
        );
        m_mainCamera.Enabled = false;
        CallLater(EndShot, seconds);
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
