/*
 * Runs once from OnStart as a timed routine: it takes the first mesh renderer below it, lowers the
 * alpha of that material's tint step by step, and then destroys itself.
 */
namespace Fernreach.Client.World.Maps;

/// <summary>Fades a model almost away in steps, and then removes itself.</summary>
public sealed class UIBarrierChangeAlpha : Component
{
    private const int Steps = 9;
    private const float StepSeconds = 0.2f;
    private const float StepAlpha = 0.1f;

    public static void SetAlpha(Material material, float alpha) =>
        material.SetColor(
            Material.SceneryTintProperty,
            material.GetColor(Material.SceneryTintProperty).WithAlpha(alpha)
        );

    protected override void OnStart() => StartRoutine(Fade);

    private IEnumerator Fade()
    {
        var material = GetInChildren<MeshRenderer>()?.Material;
        // With no renderer or material the loop is skipped and Destroy follows at once.
        for (var step = 1; material != null && step <= Steps; step++)
        {
            yield return Wait.Seconds(StepSeconds);
            // Alpha is counted from the step number, so it reads 0.9 after 0.2 seconds and 0.1
            // after the ninth step, at 1.8 seconds.
            SetAlpha(material, 1 - step * StepAlpha);
        }
        Destroy();
    }
}
