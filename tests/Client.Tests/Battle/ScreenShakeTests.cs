namespace Fernreach.Client.Tests.Battle;

public sealed class ScreenShakeTests : EngineTest
{
    /// <summary>Six crossings are allowed: one in the first step, then one every tenth of a second.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(-1, 0)]
    [InlineData(0, 1)]
    [InlineData(1, 1)]
    public void A_shake_lasts_its_duration_on_any_axes(float x, float y)
    {
        const float Step = 0.007f;
        var shake = new SceneObject("Rig").Add<ScreenShake>();
        shake.StartShake(x, y, 0, duration: 0.5f, cycleTime: 0.1f, resistance: 0);

        float seconds = 0;
        for (; shake.m_started && seconds < 2; seconds += Step)
            shake.OnLateUpdate(Step);

        Assert.Equal(0.5f, seconds, 2 * Step);
    }
}
