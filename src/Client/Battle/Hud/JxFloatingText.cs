/*
 * Spawns short-lived texts over the battlefield and animates them. The public methods choose a
 * template and go through InWorld to Spawn, which places, scales and turns the object and stores
 * its lifetime. OnStart then schedules the removal, and OnUpdate swells the text, holds it and
 * lets it rise and fade. Both work against the time scale, so a faster battle does not shorten the
 * texts.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>A text that swells, holds, then rises and fades. Its life is counted in real time.</summary>
public partial class JxFloatingText : Component
{
    private const string PlainTemplate = "testFloatingText";
    private const float WorldScale = 0.01f;
    private const int WorldFontSize = 48;
    private const float HoldSeconds = 0.5f;

    /// <summary>The opacity that a rising text loses in a second.</summary>
    private const float FadeSpeed = 0.6f;

    public Label? m_textLabel;
    public Sprite? m_textSprite;
    /// <summary>
    /// m_aSpeed is added to m_floatSpeed on every update of the rise, so the text climbs faster and
    /// faster. m_flyingTime is the whole life in seconds, swelling and holding included.
    /// </summary>
    public float m_floatSpeed = 3,
        m_aSpeed = 0.07f,
        m_alpha = 1,
        m_flyingTime = 0.3f;
    public bool m_needFlying = true,
        m_isUi;
    private float m_elapsedTime;

    public static void CreateFloatingText(SceneObject? parent, string text, Vector3 startPos, float flyingTime) =>
        InWorld(PlainTemplate, parent, text, startPos, flyingTime);

    public static void CreateNormalAttackText(SceneObject? parent, string text, Vector3 startPos, float flyingTime) =>
        InWorld("NormalAttackText", parent, text, startPos, flyingTime);

    public static void CreateHealingText(SceneObject? parent, string text, Vector3 startPos, float flyingTime) =>
        InWorld("HealingText", parent, text, startPos, flyingTime);

    /// <summary>
    /// The template must carry a component of type T. The lifetime is stored here and read in
    /// OnStart, so it has to be set before the object starts.
    /// </summary>
    protected static T Spawn<T>(string template, SceneObject? parent, Vector3 localPosition, float flyingTime)
        where T : JxFloatingText
    {
        var floating = JxUtils.CreateGameObject($"FloatingTexts/{template}", parent)!.Require<T>();
        (floating.Object.LocalPosition, floating.Object.LocalScale, floating.m_flyingTime) = (
            localPosition,
            new(WorldScale),
            flyingTime
        );
        // Takes over the main camera's rotation so that the text faces the viewer. Without a
        // camera rig it keeps the template's rotation.
        if (JxMainCameraController.self is { } rig)
            floating.Object.Rotation = rig.m_mainCamera.Object.Rotation;
        return floating;
    }

    protected void Show(string spriteName, string text)
    {
        m_textSprite?.SpriteName = spriteName;
        m_textSprite?.SetNativeSize();
        m_textLabel?.Text = text;
    }

    /// <summary>
    /// The delay runs on scaled time, so it is multiplied by the scale: at double speed, 1 second
    /// becomes 2 scaled ones, which pass in 1 real second. The scale is read once, at the start.
    /// </summary>
    protected override void OnStart() => Object.Destroy(m_flyingTime * Clock.TimeScale);

    protected override void OnUpdate()
    {
        // Unscaled time goes on during a pause, so without this check the text would keep moving
        // while the battle stands still.
        if (Clock.TimeScale == 0)
            return;
        m_elapsedTime += Clock.UnscaledDelta;
        float unit = m_isUi ? 1 : WorldScale;
        // Each update adds 0.018 of the base size to width and height until 1.1 is reached, which
        // takes six updates from 1. The rise waits for that and for HoldSeconds, which is counted
        // from the first update and not from the end of the swelling.
        if (Object.LocalScale.X < 1.1f * unit)
            Object.LocalScale += new Vector3(1, 1, 0) * (0.018f * unit);
        else if (m_elapsedTime > HoldSeconds)
        {
            m_floatSpeed += m_aSpeed;
            if (m_needFlying)
                Object.Position += Object.Up * (Clock.UnscaledDelta * m_floatSpeed);
            // From full opacity the text would need about 1.7 seconds to vanish, so a short
            // lifetime removes it while it can still be seen.
            Object.SetAlpha(m_alpha -= Clock.UnscaledDelta * FadeSpeed);
        }
    }

    /// <summary>The position is one on the field, which does not lie at the world's origin.</summary>
    private static void InWorld(string template, SceneObject? parent, string text, Vector3 position, float flyingTime)
    {
        var label = Spawn<JxFloatingText>(template, parent, position, flyingTime).m_textLabel!;
        (label.Text, label.FontSize) = (text, WorldFontSize);
    }
}
