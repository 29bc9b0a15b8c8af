namespace Fernreach.Client.World.Maps;

/// <summary>How far a following camera may go in each direction.</summary>
public sealed record CameraPosLimit(float m_Left, float m_Right, float m_Up, float m_Down);

/// <summary>The camera of the world. It never turns, and keeps a fixed offset from what it looks at.</summary>
public sealed class CameraMgr : Component
{
    private const float FieldOfView = 30f;
    private const float m_Distance = 19.8f;
    private const float ZoomPerStep = 0.015f;
    private const float FadedTreeAlpha = 0.3f;
    private const float ResetDuring = 1.5f;
    private const float RecoverLockSeconds = 30f;
    private const int ZoomViewAmount = 500;
    private const int m_zoomViewSpeed = 40;
    private const float ZoomViewPause = 0.01f;
    private const int LayersHiddenInTalk =
        1 << JxTagLayer.Layer_Pet
        | 1 << JxTagLayer.Layer_OtherPlayer
        | 1 << JxTagLayer.Layer_UI
        | 1 << JxTagLayer.Layer_PickUpItem;

    private static readonly Vector3 m_DefaultDir = new(0, 10.8f, -14);
    private static readonly Vector2 LimitOffZ = new(-13, -6);
    private static CameraMgr? m_slef;

    /// <summary>Stops the following, while a scripted scene moves the camera.</summary>
    public bool m_DontUpdate;

    private SceneObject? m_lookTarget;
    private (Vector3 Position, float Zoom)? _saved;
    private bool m_reseting;
    private bool m_isZoomView;
    private float m_elapse;
    private Callback? m_recoverFinishCallBcak;
    private bool _isWanted = true,
        _isBehindBattle;

    /// <summary>Made on first use.</summary>
    public static CameraMgr SharedInstance =>
        m_slef.OrNull() ?? ResourceMgr.CreateBuiltIn("Prefabs/Player/FollowCamera")!.Add<CameraMgr>();

    /// <summary>The camera if there is one, for those who have no need to make it.</summary>
    public static CameraMgr? Existing => m_slef.OrNull();

    public Camera Camera { get; private set; } = null!;

    /// <summary>For whoever turns the camera by hand.</summary>
    [Unused]
    public bool ManuallyRotate { get; set; }

    /// <summary>The zoom offset, which only the recovering glide heeds.</summary>
    public float CameraZDis { get; private set; }

    public Vector3 GetMoveTargetPos(Vector3 point) =>
        point + (m_DefaultDir.Normalized * m_Distance).WithY(m_DefaultDir.Y);

    public void SetLookTarget(SceneObject? target) => (Camera.LayerMask, m_lookTarget) = (Physics.AllLayers, target);

    public void UpdatePosition(SceneObject? target)
    {
        if (!m_DontUpdate && target != null)
            Object.Position = GetMoveTargetPos(target.Position);
    }

    public void F_SetDontUpdateState(bool state) => m_DontUpdate = state;

    /// <summary>Whether whatever lies over the world lets it be seen. Behind a battle it stays dark in any case.</summary>
    public void ActiveSceneCamera(bool active)
    {
        _isWanted = active;
        Camera.Enabled = _isWanted && !_isBehindBattle;
    }

    /// <summary>Hides whatever could stand between two people who talk.</summary>
    public void HideLayer() => Camera.LayerMask &= ~LayersHiddenInTalk;

    public void SaveState() => _saved = (Object.Position, CameraZDis);

    public void RestState(SceneObject? target)
    {
        SetLookTarget(target);
        if (_saved is { } saved)
            (Object.Position, CameraZDis) = saved;
        _saved = null;
    }

    public void ChangeViewZoff(float offz, bool clamp)
    {
        CameraZDis += offz * ZoomPerStep;
        if (clamp)
            CameraZDis = Math.Clamp(CameraZDis, LimitOffZ.X, LimitOffZ.Y);
    }

    /// <summary>Starts a glide back to no zoom, which <see cref="LateUpdate_RY"/> carries out.</summary>
    public void Recover(Callback? callback, bool zoom)
    {
        JxLockScreenWindow.Create(RecoverLockSeconds);
        if (zoom)
            SaveState();
        (m_recoverFinishCallBcak, m_isZoomView, m_reseting, m_elapse) = (callback, zoom, true, 0);
    }

    /// <summary>One frame of following at the zoom offset instead of the fixed distance.</summary>
    [Unused]
    public void LateUpdate_RY()
    {
        if (m_lookTarget == null)
            return;
        if (m_reseting)
            CameraZDis = Maths.Lerp(CameraZDis, 0, (m_elapse += Clock.Delta) / ResetDuring);
        Object.Position = m_lookTarget.Position + new Vector3(0, m_DefaultDir.Y, CameraZDis);
        if (!m_reseting || ResetDuring - m_elapse >= 1)
            return;
        m_reseting = false;
        if (m_isZoomView)
            StartRoutine(ZoomView);
        else
            JxLockScreenWindow.Hide();
    }

    protected override void OnCreate()
    {
        (m_slef, Camera) = (this, Object.Require<Camera>());
        Camera.FieldOfView = FieldOfView;
        Object.KeepAcrossScenes();
        this.WhileAlive.Add(JxMacro.CST_BATTLE_OPEN_SCENE, OpenScene)
            .Add(JxMacro.CST_BATTLE_CLOSE_SCENE, CloseScene)
            .Add<bool>(JxMacro.E_ACTIVE_SCENE_CAMERA, ActiveSceneCamera);
        JxAppManager.SetCameraViewportRect(Camera);
    }

    protected override void OnLateUpdate() => UpdatePosition(m_lookTarget);

    protected override void OnTriggerEnter(Collider other) => FadeTree(other.Object, FadedTreeAlpha);

    protected override void OnTriggerExit(Collider other) => FadeTree(other.Object, 1);

    private static void FadeTree(SceneObject tree, float alpha)
    {
        if (tree.Tag == JxTagLayer.TreeTag && tree.Get<MeshRenderer>() is { } renderer)
            UIBarrierChangeAlpha.SetAlpha(renderer.Material, alpha);
    }

    private void OpenScene() => FollowBattle(isOpen: true);

    private void CloseScene() => FollowBattle(isOpen: false);

    private void FollowBattle(bool isOpen)
    {
        _isBehindBattle = isOpen;
        ActiveSceneCamera(_isWanted);
    }

    private IEnumerator ZoomView()
    {
        for (var left = ZoomViewAmount; left >= 0; left -= m_zoomViewSpeed)
        {
            ChangeViewZoff(m_zoomViewSpeed, clamp: false);
            yield return Wait.Seconds(ZoomViewPause);
        }
        (var finished, m_recoverFinishCallBcak) = (m_recoverFinishCallBcak, null);
        finished?.Invoke();
        JxLockScreenWindow.Hide();
    }
}
