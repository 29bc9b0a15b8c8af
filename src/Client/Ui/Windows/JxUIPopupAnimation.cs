/*
 * Runs one routine from creation: it scales X and Y up to m_scaleTo, back down to 1, and then
 * calls back. Hiding the object midway restores full size, and the callback is not called.
 */
namespace Fernreach.Client.Ui.Windows;

/// <summary>Grows its object a little too far and lets it settle, in real time.</summary>
public class JxUIPopupAnimation : Component
{
    private const float GrowthPerSecond = 3;
    private const float SettlingPerSecond = 0.5f;

    public Vector3 m_scaleFrom = new(0.2f, 0.2f, 1);
    public Vector3 m_scaleTo = new(1.05f, 1.05f, 1);
    public Callback? m_popupFinCB;

    public static JxUIPopupAnimation Create(SceneObject go, Callback? cb = null) =>
        go.Add<JxUIPopupAnimation>(animation => animation.m_popupFinCB = cb);

    public static JxUIPopupAnimation Create(SceneObject go, Vector3 from, Vector3 to, Callback? cb) =>
        go.Add<JxUIPopupAnimation>(animation => animation.SetInfo(from, to, cb));

    public void SetInfo(Vector3 from, Vector3 to, Callback? cb) =>
        (m_scaleFrom, m_scaleTo, m_popupFinCB) = (from, to, cb);

    // Hiding the object ends the routine, which must not leave it small for good.
    protected override void OnDisable()
    {
        // An object that is being destroyed is left alone.
        if (!IsDoomed)
            Object.LocalScale = Vector3.One;
    }

    protected override void OnCreate() => StartRoutine(Popup);

    private IEnumerator Popup()
    {
        Object.LocalScale = m_scaleFrom;
        // X alone decides when each phase ends. With the default scales, growing takes about 0.85
        // / 3 = 0.28 s and settling 0.05 / 0.5 = 0.1 s.
        while (Object.LocalScale.X < m_scaleTo.X)
        {
            yield return null;
            Grow(GrowthPerSecond);
        }
        // The last step can overshoot, so the exact scale is set after each loop.
        Object.LocalScale = m_scaleTo;
        while (Object.LocalScale.X >= 1)
        {
            yield return null;
            Grow(-SettlingPerSecond);
        }
        Object.LocalScale = Vector3.One;
        m_popupFinCB?.Invoke();
    }

    private void Grow(float perSecond) => Object.LocalScale += new Vector3(1, 1, 0) * perSecond * Clock.UnscaledDelta;
}
