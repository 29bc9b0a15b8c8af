/*
 * Drives the battle camera from two messages. SwitchCameraPositionMode moves it to a pose and
 * records the mode in a static field, while DoCameraAnimation cuts to effects with cameras of
 * their own or runs the mega close-up. CutTo and CutBack form a pair, the first turning the main
 * camera off and a shot on, the second undoing this, so a start type needs its matching end type.
 * The resting pose and field of view are read in OnCreate, before anything moves the camera, and
 * serve for the way back.
 */
namespace Fernreach.Client.Battle.Staging;

/// <summary>The battle camera. It moves to suit the player's creature and lends the screen to throws and close-ups.</summary>
public class JxMainCameraController : BattleListener
{
    public const float CST_CAMERA_MOVE_SPEED = 4;
    private const int FirstBall = 100200001;
    private const int FirstTexturedBall = 100200002;
    private const int TexturedBalls = 22;
    private const int PlainBall = 100200005;
    private const float CloseUpFieldOfView = 15,
        CloseUpPitch = 8,
        CloseUpDistance = 17;
    private static readonly Vector3 FAR_POS = new(-13.6f, 3.3f, -6.4f),
        FAR_ROTATION = new(6.5f, 62, 0);
    private static readonly Vector3 ROYAL_FAR_POS = new(-12.34f, 8.91f, -14.66f),
        ROYAL_FAR_ROTATION = new(17.95f, 41.55f, 0);
    /// <summary>
    /// Played one after another by MegaCloseUp, each weaker than or as long as the one before, for
    /// 2.6 seconds in all.
    /// </summary>
    private static readonly (float Amplitude, float Seconds)[] MegaShakes = [(0.1f, 1), (0.08f, 1), (0.06f, 0.6f)];

    /// <summary>The colours of the orbs' icons, in the order of their ids: five common kinds, then one for each element.</summary>
    // csharpier-ignore
    private static readonly uint[] BallTints =
    [
        0xB4DC82, 0xF09C66, 0x7C8CF0, 0x3F8490, 0xFFA898, 0xB0B4BC, 0xDC6D57, 0x87BBEE, 0xB270D6, 0xD19857, 0xB2A380, 0x9EBD4A,
        0x8374C0, 0x87A3B4, 0xFF8250, 0x56B3F4, 0x64C774, 0xF5BA30, 0xF577A0, 0x5DCBDA, 0x647ADE, 0x7A7283, 0xF693D3,
    ];

    public enum PositionMode
    {
        E_NORMAL = 1,
        E_FAR = 2,
        E_CUSTOM = 3,
        E_MAX = 4,
    }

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

    public static PositionMode m_staCurrPositionMode = PositionMode.E_NORMAL;

    [Bound]
    public Camera m_mainCamera = null!;
    public SceneObject? m_npcFailCameraRoot;
    private SceneObject m_playerThrowBallGroup = null!,
        m_enemyThrowBallGroup = null!,
        m_catchSuccEff = null!,
        m_catchFailEff = null!;
    private SceneObject? m_currCatchFailEff,
        m_fieldAppearEff;
    private Vector3 CST_ORG_POS,
        CST_ORG_ROTATION;
    private float m_orgFieldOfView;

    public static JxMainCameraController? self { get; private set; }

    /// <summary>
    /// The tint is picked by the distance from FirstBall: 100200007 gives index 6. The 23 tints
    /// cover the ids up to 100200023, and an id outside this range is clamped to the first or last
    /// tint, so even an id of 0 gets a colour.
    /// </summary>
    public static void ReplacePetball(SceneObject go, int ballItemId)
    {
        // Ids from 100200002 to 100200023 have a texture named after their last two digits, so
        // 100200007 uses RB_Other_Ball7. PlainBall lies inside that range but takes the stock
        // texture, as does an id outside it.
        bool hasOwn = ballItemId is >= FirstTexturedBall and < FirstTexturedBall + TexturedBalls and not PlainBall;
        JxGameUtils.ReplacePetball(
            go,
            hasOwn ? $"Texture/Balls/RB_Other_Ball{ballItemId % 100}" : "Texture/Balls/RB_Other_PetBall"
        );
        // The stock orb is painted by its vertices, so its kinds differ by a tint.
        go.FindDeep("Ball")
            ?.GetInChildren<SurfaceRenderer>(true)
            ?.Material.Color = Color.FromRgb(BallTints[Math.Clamp(ballItemId - FirstBall, 0, BallTints.Length - 1)]);
    }

    [Unused]
    public void CameraMoveBack() => MoveTo(CST_ORG_POS, Object.LocalEulerAngles);

    /// <summary>
    /// When Store.IsMultyPvp holds, a change passes only if Store.IsRoyalPvp holds too and the mode
    /// is E_NORMAL or E_FAR. The word "or" joins the two patterns here, not two conditions, so
    /// E_FAR alone does not get past the royal check.
    /// </summary>
    public void SwitchCameraPositionMode(PositionMode mode, string? userData)
    {
        // The other poses are made for a field with two ends.
        if (Store.IsMultyPvp() && !(Store.IsRoyalPvp() && mode is PositionMode.E_NORMAL or PositionMode.E_FAR))
            return;
        switch (mode)
        {
            case PositionMode.E_NORMAL:
                MoveTo(CST_ORG_POS, CST_ORG_ROTATION);
                break;
            // The guarded case has to stand before the plain E_FAR, which would otherwise take
            // both.
            case PositionMode.E_FAR when Store.IsRoyalPvp():
                MoveTo(ROYAL_FAR_POS, ROYAL_FAR_ROTATION);
                break;
            case PositionMode.E_FAR:
                MoveTo(FAR_POS, FAR_ROTATION);
                break;
            case PositionMode.E_CUSTOM:
                MoveToCustomPose(userData);
                break;
            default:
                // E_MAX or an undefined value moves nothing, and returning here keeps the recorded
                // mode as it was.
                return;
        }
        m_staCurrPositionMode = mode;
    }

    public void DoCameraAnimation(AnimationType type, int userData)
    {
        // Types without a case, such as E_VICTORY or E_PLAYER_HURT, leave the camera alone.
        switch (type)
        {
            case AnimationType.E_PLAYER_THROW_BALL_START:
                CutTo(m_playerThrowBallGroup);
                break;
            case AnimationType.E_PLAYER_THROW_BALL_FIN:
                CutBack(m_playerThrowBallGroup);
                break;
            case AnimationType.E_ENEMY_THROW_BALL_START:
                CutTo(m_enemyThrowBallGroup);
                break;
            case AnimationType.E_ENEMY_THROW_BALL_FIN:
                CutBack(m_enemyThrowBallGroup);
                break;
            case AnimationType.E_CATCH_RB_SUCC_START:
                CutTo(m_catchSuccEff, userData);
                break;
            case AnimationType.E_CATCH_RB_SUCC_END:
                CutBack(m_catchSuccEff);
                break;
            case AnimationType.E_CATCH_RB_FAIL_START:
                // Each failed catch plays a fresh copy, and the inactive template stays ready for
                // the next one.
                CutTo(m_currCatchFailEff = m_catchFailEff.Instantiate(Object.Parent), userData);
                break;
            case AnimationType.E_CATCH_RB_FAIL_END:
                // The copy is hidden before it is destroyed, because CutBack works on the object
                // itself and also turns the main camera on again.
                CutBack(m_currCatchFailEff);
                JxUtils.DestroyGo(m_currCatchFailEff);
                break;
            case AnimationType.E_MEGA_EVO:
                // Zero starts the close-up and another value ends it. The routine is stopped in
                // both cases, since a tremble still running would go on writing the camera's
                // position over the restored pose.
                StopRoutine(MegaCloseUp);
                if (userData == 0)
                    StartRoutine(MegaCloseUp);
                else
                    Pose(CST_ORG_POS, CST_ORG_ROTATION, m_orgFieldOfView);
                break;
            case AnimationType.E_FIELD_APPEAR_START:
                ShowFieldAppearance();
                break;
            // Without an effect there was no cut, so there is nothing to undo.
            case AnimationType.E_FIELD_APPEAR_END when m_fieldAppearEff != null:
                CutBack(m_fieldAppearEff);
                break;
        }
    }

    [Unused]
    public IEnumerator DoFlashPetball()
    {
        yield return Wait.Seconds(1);
        m_enemyThrowBallGroup.SetActive(true);
    }

    protected override void OnCreate()
    {
        self = this;
        (CST_ORG_POS, CST_ORG_ROTATION, m_orgFieldOfView) = (
            m_mainCamera.Object.LocalPosition,
            m_mainCamera.Object.LocalEulerAngles,
            m_mainCamera.FieldOfView
        );
        Listen<AnimationType, int>(JxMacro.BATTLE_DO_CAMERA_ANIM, DoCameraAnimation);
        Listen<PositionMode, string?>(JxMacro.BATTLE_CAMERA_SWITCH_POSITION_MODE, SwitchCameraPositionMode);
        if (m_npcFailCameraRoot is not null)
            JxAppManager.SetCameraViewportRect(m_npcFailCameraRoot, true);
        m_playerThrowBallGroup = CreateShot("Effects/Common/trundle_playerlayer");
        m_enemyThrowBallGroup = CreateShot("Effects/Common/trundle_enemyplayer");
        m_catchSuccEff = CreateShot("Effects/UI/RB2_Eff_UIEff_CatchSuccess");
        m_catchFailEff = CreateShot("Effects/UI/RB2_Eff_UIEff_CatchFail");
        JxAppManager.SetCameraViewportRect(m_mainCamera);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Another controller may have put itself here since, and its reference must survive the
        // end of this one.
        if (self == this)
            self = null;
        // The field is static and outlives the battle, so the next one would otherwise begin with
        // this one's last mode.
        m_staCurrPositionMode = PositionMode.E_NORMAL;
    }

    private SceneObject CreateShot(string path)
    {
        // The variant ending in _1 is used only if IsFakeModel holds and that asset exists, else
        // the plain path. The shot hangs beside this object and not under it, so the camera's
        // moves do not carry it along.
        var shot = JxUtils.CreateGameObject(
            JxPlatformDataMgr.SharedInstance.IsFakeModel() && BuiltInAssets.Exists($"{path}_1") ? $"{path}_1" : path,
            Object.Parent
        )!;
        // Shots have to begin inactive, as a throw group left active would keep CutBack from
        // turning the main camera on.
        shot.SetActive(false);
        return shot;
    }

    /// <summary>Hands the screen to an effect that has a camera of its own.</summary>
    private void CutTo(SceneObject shot, int? ballItemId = null)
    {
        m_mainCamera.Enabled = false;
        shot.SetActive(true);
        JxAppManager.SetCameraViewportRect(shot, true);
        // The review check comes first and overrides a given ball. Otherwise only the catches name
        // one; throws and the field effect pass null and keep the ball they have.
        if (JxAppManager.IsApCheck())
            JxAppManager.SetBallTexForReview(shot);
        else if (ballItemId is { } ball)
            ReplacePetball(shot, ball);
    }

    private void CutBack(SceneObject? shot)
    {
        // The shot is switched off first because the next step reads which throw groups are
        // active. If the enemy's throw is still running when the player's ends, the main camera
        // stays off until the second one ends too.
        JxUtils.ActiveGameObject(shot, false);
        // Both trainers may be throwing at once.
        m_mainCamera.Enabled = !m_playerThrowBallGroup.IsActive && !m_enemyThrowBallGroup.IsActive;
    }

    /// <summary>
    /// If the battle names no effect or it cannot be created, the main camera stays on and the
    /// white fade still plays.
    /// </summary>
    private void ShowFieldAppearance()
    {
        JxLockScreenWindow.Create(8);
        JxUtils.DestroyGo(m_fieldAppearEff);
        if (
            JxBattleDataMgr.Battle.m_fieldAppearEffPath is { } path
            && (m_fieldAppearEff = JxUtils.CreateGameObject(path, Object.Parent)) is { } effect
        )
            CutTo(effect);
        JxFadeInOutWindow.CreateDefaultFadeOut(JxFadeInOutWindow.ColorType.E_WHITE);
    }

    private void MoveToCustomPose(string? userData)
    {
        if (string.IsNullOrEmpty(userData))
            return;
        // The text "1;2;3;10;90;0" means position (1, 2, 3), pitch 10, yaw 90 and roll 0. Empty
        // entries are dropped, so a closing semicolon does no harm; numbers after the sixth are
        // ignored, and fewer than six are logged without a move.
        if (
            userData.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(JxUtils.ParseFloat).ToArray()
            is [var x, var y, var z, var pitch, var yaw, var roll, ..]
        )
            MoveTo(new(x, y, z), new(pitch, yaw, roll));
        else
            Log.Error($"The camera's place {userData} is not six numbers.");
    }

    /// <summary>
    /// The angles apply at once, and only the position glides.
    /// </summary>
    private void MoveTo(Vector3 position, Vector3 angles)
    {
        Object.LocalEulerAngles = angles;
        JxMoveTowards.Create(Object, CST_CAMERA_MOVE_SPEED, 1, position, null, false);
    }

    private void Pose(Vector3 position, Vector3 angles, float fieldOfView) =>
        (m_mainCamera.Object.LocalPosition, m_mainCamera.Object.LocalEulerAngles, m_mainCamera.FieldOfView) = (
            position,
            angles,
            fieldOfView
        );

    private IEnumerator MegaCloseUp()
    {
        if (Store.IsMultyPvp() && Store.GetSelfPlayerEntity()?.m_currCharacterEntity is { } unit)
        {
            var eye = m_mainCamera.Object;
            eye.EulerAngles = new(CloseUpPitch, unit.GetDefaultAvatarRotationY(), 0);
            // The eye backs off 17 units along its own view from a point one unit above the
            // creature, which puts that point in the middle of the picture. The angles must be set
            // first, because Forward follows from them.
            eye.Position = unit.Object.Position + Vector3.Up - CloseUpDistance * eye.Forward;
            m_mainCamera.FieldOfView = CloseUpFieldOfView;
        }
        else
            Pose(new(11.99f, 1.55f, 0), new(0, -90, 0), CloseUpFieldOfView);
        // Each tremble ends at the place where it began, so the next one starts from the same
        // pose. The close-up then holds until E_MEGA_EVO comes with a value other than 0.
        foreach (var (amplitude, seconds) in MegaShakes)
            yield return JxBattleShakeScreen.Tremble(m_mainCamera.Object, new(amplitude), seconds);
    }
}
