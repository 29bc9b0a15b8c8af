namespace Fernreach.Client.World.Actors;

public delegate void JoystickEventHandler(Joystick joystick);

/// <summary>The on-screen stick. The walking keys push it too, whenever a finger could reach it.</summary>
public sealed class Joystick : Component, IPressHandler, IDragHandler
{
    private const float ThumbShare = 0.55f;
    private const float FadeSeconds = 0.5f;

    /// <summary>The opacity for a player who walks by the keys and has no use for it.</summary>
    private const float KeysAlpha = 0.25f;

    public bool isLimitInCircle = true;
    public int radius = 100;

    /// <summary>The opacity while the stick is not held.</summary>
    public float minAlpha = 0.3f;

    private readonly List<string> keys = [];

    [Bound]
    private Widget root = null!;

    [Bound]
    private Widget areaTexture = null!;

    [Bound]
    private Widget touchTexture = null!;

    [Bound]
    private Camera m_camera = null!;

    private bool _isPushedByKeys,
        _isBehindBattle;

    /// <summary>The stick was pressed or moved.</summary>
    public static event JoystickEventHandler? On_JoystickMoveStart;

    /// <summary>Raised on every frame in which the stick is held.</summary>
    public static event JoystickEventHandler? On_JoystickHolding;
    public static event JoystickEventHandler? On_JoystickMoveEnd;

    public static Joystick? SharedInstance
    {
        get => field.OrNull();
        private set;
    }

    /// <summary>The thumb's offset, as a share of the radius.</summary>
    public Vector2 JoystickAxis { get; private set; }
    public Vector2 LastJoystickAxis { get; private set; }

    /// <summary>The stick points up.</summary>
    [Unused]
    public bool TouchUpArea => JoystickAxis.Y > 0;
    public bool IsForBid { get; private set; }
    public bool IsHolding { get; private set; }

    /// <summary>False while the stick is hidden, or a window or a lock lies over it.</summary>
    public bool IsWithinReach => Pointer.HitAt(Window.ToScreen(Object.Position))?.Object == Object;

    private WindowRoot Window => WindowRoot.Of(Object)!;

    /// <summary>The angle of an axis, clockwise from up.</summary>
    [Unused]
    public static float Axis2Angle(Vector2 axis, bool inDegree = true) =>
        MathF.Atan2(axis.X, axis.Y) * (inDegree ? Maths.RadToDeg : 1);

    [Unused]
    public float Axis2Angle(bool inDegree = true) => Axis2Angle(JoystickAxis, inDegree);

    public void OnPress(bool isDown)
    {
        // A finger that leaves a blocked stick must not be remembered as holding it.
        if (!isDown && IsHolding)
            Release();
        else if (isDown && !IsForBid)
        {
            _isPushedByKeys = false;
            Push(FingerOffset());
        }
    }

    public void OnDrag(Vector2 delta)
    {
        if (!IsForBid && IsHolding)
            Push(FingerOffset());
    }

    /// <param name="isSetForbidden">Whether the stick is also blocked, when released, or else unblocked.</param>
    public void ReleasePressState(bool isRelease, bool isSetForbidden)
    {
        if (isSetForbidden)
            IsForBid = isRelease;
        if (isRelease)
            Release();
    }

    public void StopMove() => ReleasePressState(true, false);

    /// <returns>The key with which <see cref="ActivizeJosystick"/> lifts this block.</returns>
    public string ForbidJosystick()
    {
        keys.Add(Guid.NewGuid().ToString());
        IsForBid = true;
        return keys[^1];
    }

    public void ActivizeJosystick(string? key)
    {
        keys.RemoveAll(held => held == key);
        IsForBid = keys.Count > 0;
    }

    public void SetJoystickSize(int size)
    {
        root.Size = areaTexture.Size = new(2 * size);
        touchTexture.Size = new((int)(2 * size * ThumbShare));
    }

    public void Lighting(float alpha)
    {
        Object.Get<AlphaTween>()?.Enabled = false;
        root.Alpha = alpha;
    }

    public void FadeOut(float fromAlpha, float toAlpha)
    {
        Lighting(fromAlpha);
        Object.TweenAlpha(toAlpha, FadeSeconds, Ease.Linear);
    }

    protected override void OnCreate()
    {
        SharedInstance = this;
        JxAppManager.SetCameraViewportRect(m_camera);
        SetJoystickSize(radius);
        Lighting(minAlpha);
        this.WhileAlive.Add(JxMacro.CST_BATTLE_OPEN_SCENE, OnBattleOpened);
        this.WhileAlive.Add(JxMacro.CST_BATTLE_CLOSE_SCENE, OnBattleClosed);
    }

    protected override void OnUpdate()
    {
        // Whatever hides the main screen, such as a talk, hides the stick.
        m_camera.Enabled = !_isBehindBattle && JxCityMainUICtrl.GetInstance()?.IsShown != false;
        if (_isPushedByKeys || !IsHolding)
            FollowKeys();
        if (IsHolding && !IsForBid)
            On_JoystickHolding?.Invoke(this);
    }

    // A hidden stick hears nothing of the finger's leaving.
    protected override void OnDisable() =>
        (IsHolding, _isPushedByKeys, touchTexture.Object.LocalPosition) = (false, false, Vector3.Zero);

    private Vector2 FingerOffset() => Object.InverseTransformPoint(Window.ToWorld(Input.PointerPosition)).XY;

    private void FollowKeys()
    {
        if (Input.Stick != Vector2.Zero && !IsForBid && IsWithinReach)
        {
            _isPushedByKeys = true;
            Push(Input.Stick * radius);
        }
        else if (_isPushedByKeys)
            Release();
    }

    private void Push(Vector2 offset)
    {
        if (isLimitInCircle && offset.Length() > radius)
            offset = offset.Normalized * radius;
        Lighting(_isPushedByKeys ? KeysAlpha : 1);
        touchTexture.Object.LocalPosition = new(offset, 0);
        (LastJoystickAxis, JoystickAxis, IsHolding) = (JoystickAxis, offset / radius, true);
        On_JoystickMoveStart?.Invoke(this);
    }

    private void Release()
    {
        bool wasKeys = _isPushedByKeys;
        (JoystickAxis, IsHolding, _isPushedByKeys) = (Vector2.Zero, false, false);
        On_JoystickMoveEnd?.Invoke(this);
        touchTexture.Object.LocalPosition = Vector3.Zero;
        FadeOut(root.Alpha, wasKeys ? KeysAlpha : minAlpha);
    }

    private void OnBattleOpened()
    {
        m_camera.Enabled = false;
        _isBehindBattle = true;
        if (IsHolding)
            Release();
    }

    private void OnBattleClosed() => _isBehindBattle = false;
}
