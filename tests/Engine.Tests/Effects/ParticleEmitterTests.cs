/*
 * Runs ParticleEmitter through GameLoop steps and checks particle counts, random numbers and the
 * vertices made for drawing. The drawing tests place a camera, step the loop so that particles
 * exist, and then let a DrawList capture the scene. Variation or speed is set to zero where chance
 * would blur the expected result.
 */
namespace Fernreach.Engine.Tests.Effects;

public sealed class ParticleEmitterTests : EngineTest
{
    /// <summary>
    /// The burst of 5 comes at 0.5, and by 1.25 another 0.75 * 8 = 6 have followed. At 1.75 the
    /// burst has died of age, and the 6 left are those emitted from 0.875 to 1.5. The last of them
    /// is gone by 2.5, which ends the effect.
    /// </summary>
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
        // Seeding with 1 makes the first roll due again, provided the test began with that seed.
        // If the emitter drew from Rng, the last assertion would get a later roll.
        Rng.Seed(1);
        var emitter = new SceneObject().Add<ParticleEmitter>(made => made.Burst = 3);
        GameLoop.StepFor(2);
        emitter.SetActive(false);
        emitter.SetActive(true);
        GameLoop.Step();
        Assert.Equal(3, emitter.ParticleCount);
        Assert.Equal(firstRoll, Rng.Value);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    public void A_particle_that_stands_in_the_ground_has_faded_out_where_it_is_cut(float tilt)
    {
        const float Ground = -1;
        new SceneObject().Add<Camera>().Object.Position = new(0, 0, -10);
        // Ground is given as a depth below the emitter, hence the changed sign. A size of 6
        // reaches 3 units down, so the ground at -1 cuts the particle, and with both fades at 0
        // only the cut can lower its alpha.
        var emitter = new SceneObject().Add<ParticleEmitter>(made =>
            (made.Burst, made.Size, made.Speed, made.FadeIn, made.FadeOut, made.Ground) = (1, 6, 0, 0, 0, -Ground)
        );
        emitter.Object.EulerAngles = new(0, 0, tilt);
        GameLoop.Step();
        var list = new DrawList();
        list.Capture();

        var corners = list.EffectVertices.ToArray();
        Assert.All(corners, corner => Assert.True(corner.Position.Y >= Ground - 1e-4f));
        Assert.All(corners.Where(corner => corner.Position.Y < Ground + 1e-3f), corner =>
            Assert.Equal(0, corner.Color.A)
        );
        // Without this, the check above would also pass if no corner lay on the cut.
        Assert.Contains(corners, corner => corner.Position.Y < Ground + 1e-3f);
        Assert.Equal(255, corners.MaxBy(corner => corner.Position.Y).Color.A);
    }

    [Fact]
    public void Only_a_lit_particle_takes_the_colour_of_the_light()
    {
        new SceneObject().Add<Camera>().Object.Position = new(0, 0, -10);
        new SceneObject().Add<Light>(light => light.Color = new(0, 0, 1));
        foreach (var isLit in new[] { false, true })
            new SceneObject().Add<ParticleEmitter>(made => (made.Burst, made.Speed, made.Lit) = (1, 0, isLit));
        GameLoop.StepFor(0.2f);
        var list = new DrawList();
        list.Capture();

        // The light is pure blue: it takes the red from the lit particle, and the unlit one keeps
        // 255. Blue stays at 255 for both.
        Assert.Equal([0, 255], list.EffectVertices.ToArray().Select(corner => (int)corner.Color.R).Distinct().Order());
        Assert.All(list.EffectVertices.ToArray(), corner => Assert.Equal(255, corner.Color.B));
    }
}
