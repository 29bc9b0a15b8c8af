namespace Fernreach.Engine.Tests.Effects;

public sealed class ParticleEmitterTests : EngineTest
{
    [Theory]
    [InlineData(0.25f, 0, true)]
    [InlineData(0.5f, 5, true)]
    [InlineData(1.25f, 11, true)]
    [InlineData(1.75f, 6, true)]
    [InlineData(2.75f, 0, false)]
    public void Particles_come_after_the_delay_and_die_of_age(float seconds, int alive, bool isPlaying)
    {
        var emitter = new SceneObject().Add<ParticleEmitter>(made =>
            (made.Delay, made.Burst, made.Rate, made.Life, made.Variation) = (0.5f, 5, 8, 1, 0)
        );
        GameLoop.StepFor(seconds, 0.125f);
        Assert.Equal((alive, isPlaying), (emitter.ParticleCount, emitter.IsPlaying));
    }

    [Fact]
    public void An_effect_plays_again_when_it_is_switched_on_and_leaves_the_games_rolls_alone()
    {
        float firstRoll = Rng.Value;
        Rng.Seed(1);
        var emitter = new SceneObject().Add<ParticleEmitter>(made => made.Burst = 3);
        GameLoop.StepFor(2);
        emitter.SetActive(false);
        emitter.SetActive(true);
        GameLoop.Step();
        Assert.Equal(3, emitter.ParticleCount);
        Assert.Equal(firstRoll, Rng.Value);
    }
}
