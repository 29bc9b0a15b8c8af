using System.Collections;

namespace Fernreach.Client.Quests.Tutorials;

public abstract partial class TutorialPlayer
{
    private const string PointerEffect = "Effects/UI/RB_Eff_UI_GuideUI_Tips_01";
    private const int DimmingWidth = 320;
    private const int DimmingHeight = 180;

    [Bound]
    public Picture m_uiTexture = null!;

    [Bound]
    public HitBox m_hilitedCollider = null!;

    [Bound]
    public SceneObject m_maskRoot = null!;

    [Bound]
    public SceneObject m_rightArrow = null!,
        m_topRightArrow = null!,
        m_topArrow = null!,
        m_topLeftArrow = null!;

    [Bound]
    public SceneObject m_leftArrow = null!,
        m_bottomLeftArrow = null!,
        m_bottomArrow = null!,
        m_bottomRightArrow = null!;

    /// <summary>The one that pointed last.</summary>
    private static TutorialPlayer? _latest;

    private Texture m_tex2D = null!;
    private SceneObject m_btnsEff = null!;
    private SceneObject? m_tempCloneTarget;

    /// <summary>Whether a tutorial or a hint points at something on the screen.</summary>
    public static bool IsPointing => _latest.OrNull()?.m_hilitedCollider.Object.IsActiveInHierarchy == true;

    /// <summary>Pointing, or talking, which dims everything else.</summary>
    public static bool IsTeaching => IsPointing || JxStoryWindow.GetInstance() is { IsActiveAndEnabled: true };

    /// <summary>By direction from 1, each with the side of the target on which it stands.</summary>
    private (SceneObject Arrow, Vector2 Side)[] Arrows =>
        [
            (m_rightArrow, new(1, 0)),
            (m_topRightArrow, new(1, 1)),
            (m_topArrow, new(0, 1)),
            (m_topLeftArrow, new(-1, 1)),
            (m_leftArrow, new(-1, 0)),
            (m_bottomLeftArrow, new(-1, -1)),
            (m_bottomArrow, new(0, -1)),
            (m_bottomRightArrow, new(1, -1)),
        ];

    /// <summary>Whether an object belongs to the picture of the target that lies above the dimming.</summary>
    public bool IsCopy(SceneObject member) => m_tempCloneTarget != null && member.IsInside(m_tempCloneTarget);

    protected virtual string ArrowText(JxTutorialStep step) => step.m_desc;

    /// <summary>Where the step puts its highlight instead of over the target, if anywhere.</summary>
    protected virtual Vector2? FixedPlace(JxTutorialStep step) => null;

    /// <summary>Takes away what points at the target, and leaves the dimming.</summary>
    protected void StopPointing()
    {
        m_tempCloneTarget.OrNull()?.Destroy();
        m_btnsEff.SetActive(false);
        m_hilitedCollider.Object.SetActive(false);
        foreach (var (arrow, _) in Arrows)
            arrow.SetActive(false);
    }

    protected void HideStep()
    {
        StopPointing();
        m_maskRoot.SetActive(false);
    }

    private void CreateDimming()
    {
        var pixels = new byte[DimmingWidth * DimmingHeight * 4];
        for (var alpha = 3; alpha < pixels.Length; alpha += 4)
            pixels[alpha] = byte.MaxValue;
        m_uiTexture.Texture = m_tex2D = new Texture(DimmingWidth, DimmingHeight, pixels);
        m_btnsEff = JxEffectProperty.CreateUiEffect(m_maskRoot, PointerEffect);
    }

    private void ShowStep(JxTutorialStep step, SceneObject target)
    {
        var box = target.Get<HitBox>()?.LocalRect;
        if (step.m_maskWidth == 0 && box is { } measured)
            (step.m_maskWidth, step.m_maskHeight) = ((int)measured.Width, (int)measured.Height);
        var size = new Vector2(step.m_maskWidth, step.m_maskHeight);
        var pixel = JxUtils.GetScreenPos(target).XY;
        var origin = Object.Require<WindowRoot>().ToDesignUnits(pixel);
        // The target's origin need not be the middle of its box.
        var toMiddle = box?.Center ?? Vector2.Zero;
        ActiveArrow(step, origin + toMiddle, size);

        var place = FixedPlace(step) ?? origin;
        if (step.m_needMask)
            ShowCopy(target, place);
        m_btnsEff.SetActive(step.m_isEffActive);
        m_btnsEff.SiblingIndex = m_maskRoot.ChildCount - 1;
        m_btnsEff.LocalPosition = m_hilitedCollider.Object.LocalPosition = new(place + toMiddle, 0);
        m_hilitedCollider.Size = size;
        m_hilitedCollider.Object.SetActive(true);
        _latest = this;
    }

    private void FollowTarget()
    {
        StopRoutine(PointAnew);
        StartRoutine(PointAnew);
    }

    /// <summary>By the second frame whatever stands at an edge of the window has moved with it.</summary>
    private IEnumerator PointAnew()
    {
        yield return null;
        yield return null;
        if (!m_hilitedCollider.Object.IsActive || m_currTarget.OrNull() is not { } target)
            yield break;
        StopPointing();
        ShowStep(m_currTutorialStep!, target);
    }

    private void ActiveArrow(JxTutorialStep step, Vector2 middle, Vector2 size)
    {
        if (step.m_arrowRotation < 0 || step.m_arrowRotation > Arrows.Length)
            return;
        var (arrow, side) = Arrows[Math.Max(step.m_arrowRotation - 1, 0)];
        var shift = new Vector2(step.m_arrowPosX, step.m_arrowPosY);
        arrow.LocalPosition = new(step.m_arrowPosX != 0 ? shift : middle + shift + side * size / 2, 0);
        arrow.SetActive(true);
        arrow.GetInChildren<Label>()!.Text = ArrowText(step);
    }

    /// <summary>A picture of the target above the dimming; it takes no input.</summary>
    private void ShowCopy(SceneObject target, Vector2 place)
    {
        m_tempCloneTarget = target.CopyAsPrototype();
        foreach (var box in m_tempCloneTarget.GetAllInChildren<HitBox>(includeInactive: true))
            box.Enabled = false;
        m_tempCloneTarget.Get<ScreenAnchor>()?.DestroyNow();
        m_tempCloneTarget.Get<Button>()?.Tints = false;
        // What is only words, as a tab at the side, could not be read on the dimming.
        if (m_tempCloneTarget.Get<Sprite>() is { SpriteName: "" } ground)
            ground.SpriteName = "side_tab";
        (m_tempCloneTarget.LocalPosition, m_tempCloneTarget.LocalScale) = (new(place, 0), Vector3.One);
        m_tempCloneTarget.EnterScene(m_maskRoot);
    }
}
