namespace Fernreach.Client.Creatures.Icons;

/// <summary>Carries a copy of an icon along with the pointer, in a window that has one.</summary>
public class JxUICursor : Component
{
    private const float CopyScale = 1.2f;
    private const int CopyDepth = 100;
    private static JxUICursor? instance;
    private SceneObject? m_copy;

    /// <summary>An icon is being held down. Holding does not pick it up, so a copy that is still carried is let go.</summary>
    public static void Set(SceneObject go) => Clear();

    public static void Clear()
    {
        if (instance == null)
            return;
        instance.m_copy.OrNull()?.Destroy();
        instance.Object.SetActive(false);
    }

    public void Hide() => Clear();

    [Unused]
    public void SetCopy(SceneObject go)
    {
        m_copy = go.Instantiate().AttachTo(Object);
        m_copy.LocalScale = new Vector3(CopyScale);
        m_copy.Get<JxUIBaseSlot>()?.Destroy();
        m_copy.Get<HitBox>()?.Destroy();
        m_copy.GetOrAdd<Widget>().Depth += CopyDepth;
    }

    protected override void OnCreate() => instance = this;

    protected override void OnStart() => Object.SetActive(false);

    protected override void OnEnable() => this.WhileEnabled.Add(JxMacro.CST_ONCLICK_EXT_PROC, Hide);

    protected override void OnUpdate()
    {
        if (WindowRoot.Of(Object) is { } root)
            Object.Position = root.ToWorld(
                Vector2.Clamp(Input.PointerPosition, Vector2.Zero, new Vector2(Screen.Width, Screen.Height))
            );
    }
}
