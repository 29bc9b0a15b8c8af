/*
 * Passes taps and the mouse wheel on to the world while touch is open. OnUpdate remembers where
 * the held pointer last met a collider, and a click broadcasts that remembered point, not the
 * pointer's position at release. Two messages switch touch off or on through OpenOrClose, where
 * true means closed.
 */
namespace Fernreach.Client.World.Maps;

/// <summary>A widget behind the controls that turns taps into touches of the world and the wheel into zoom.</summary>
public sealed class RotateCameraBtn : GameBehaviour
{
    private const float ZoomPerWheel = 100f;

    private Vector3 m_touchPos;
    private bool isCloseTouch;

    public static RotateCameraBtn? Instance
    {
        // OrNull makes a destroyed widget read as null, so callers need only a null check.
        get => field.OrNull();
        private set;
    }

    public bool Drag { get; private set; }

    public void OpenOrClose(bool close) => isCloseTouch = close;

    protected override void OnCreate()
    {
        base.OnCreate();
        Instance = this;
        this.OnDragStart(_ => Drag = true);
        this.OnDragEnd(_ => Drag = false);
        this.OnClick(OnClickView);
        this.WhileAlive.Add<bool>(JxMacro.DIALOG_START_OR_END, OpenOrClose);
        this.WhileAlive.Add<bool>(JxMacro.CST_RESET_CAMERA, OpenOrClose);
    }

    protected override void OnUpdate(float delta)
    {
        if (isCloseTouch)
            return;
        var view = CameraMgr.SharedInstance;
        var pointer = new Vector3(Input.PointerPosition, 0);
        // A pointer that hits nothing leaves the earlier point in place, and the next click
        // reports that one.
        if (Input.PointerHeld && Physics.Raycast(view.Camera.ScreenPointToRay(Input.PointerPosition), out _))
            m_touchPos = pointer;
        if (Input.Wheel != 0)
            view.ChangeViewZoff(Input.Wheel * ZoomPerWheel, clamp: true);
    }

    private void OnClickView()
    {
        if (!isCloseTouch)
            Messenger.Broadcast(JxMacro.CST_PLAYER_ON_TOUCH_SCREEN, m_touchPos, false);
    }
}
