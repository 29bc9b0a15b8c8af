/*
 * Each enabling starts a routine that grows the object past full size and settles it back;
 * disabling stops it midway.
 */
namespace Fernreach.Client.Ui.Motion;

/// <summary>Pops its object in whenever it is shown, whatever the speed of the game.</summary>
public sealed class JxTweenScaleInOut : Component
{
    private const float StartScale = 0.2f;
    private const float PeakScale = 1.2f;

    public float m_zoomInSpeed = 8;
    public float m_zoomOutSpeed = 1;

    protected override void OnEnable() => StartRoutine(Pop);

    protected override void OnDisable() => StopRoutine(Pop);

    private IEnumerator Pop()
    {
        // At the default speeds growing takes 1.0 / 8, about 0.13 seconds, and shrinking 0.2 / 1,
        // about 0.2.
        for (var scale = StartScale; scale < PeakScale; scale += Clock.UnscaledDelta * m_zoomInSpeed)
        {
            Object.LocalScale = new Vector3(scale, scale, 1);
            yield return null;
        }
        for (var scale = PeakScale; scale > 1; scale -= Clock.UnscaledDelta * m_zoomOutSpeed)
        {
            Object.LocalScale = new Vector3(scale, scale, 1);
            yield return null;
        }
        // The last size the loop sets is still above 1, so the exact one is set here.
        Object.LocalScale = Vector3.One;
    }
}
