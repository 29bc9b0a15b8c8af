/*
 * Plays clips on a SoundChannel without a sound device and measures the result by pulling samples
 * from SoundMixer. The mixer is shared state that outlasts a test, so the constructor first drains
 * it. Loudest moves the mix on by a tenth of a second per call, which makes the order of calls
 * matter.
 */
namespace Fernreach.Engine.Tests.Audio;

public class SoundChannelTests : EngineTest
{
    // The mixer keeps the end of what was heard before.
    public SoundChannelTests() => SoundMixer.Mix(new float[4 * SoundMixer.SampleRate * SoundMixer.Channels]);

    /// <summary>
    /// 100 samples at 100 a second last one second, at half of full level. Going through ToAsset
    /// and Read tests the stored form as well.
    /// </summary>
    private static readonly SoundClip Hum = SoundClip.Read(
        new SoundClip("hum", 100, [.. Enumerable.Repeat<short>(short.MaxValue / 2, 100)]).ToAsset()
    );

    /// <summary>
    /// At pitch 2 the clip lasts 0.5 seconds, so at 0.8 it plays only if it loops.
    /// </summary>
    [Theory]
    [InlineData(1f, false, true)]
    [InlineData(2f, false, false)]
    [InlineData(2f, true, true)]
    public void A_clip_ends_by_the_clock_with_no_sound_device(float pitch, bool loop, bool stillPlaying)
    {
        var channel = new SceneObject().Add<SoundChannel>(c => (c.Clip, c.Pitch, c.Loop) = (Hum, pitch, loop));
        channel.Play();
        GameLoop.StepFor(0.8f);
        Assert.Equal(stillPlaying, channel.IsPlaying);
    }

    [Fact]
    public void One_shots_add_up_under_the_volume_and_deactivation_silences_them()
    {
        var channel = new SceneObject().Add<SoundChannel>(c => c.Volume = 0.5f);
        channel.PlayOneShot(Hum);
        channel.PlayOneShot(Steady(0.5f), 0.5f);
        // 0.5 * (0.5 * 1 + 0.5 * 0.5) = 0.375.
        Assert.Equal(0.375f, Loudest(), 0.001f);
        channel.SetActive(false);
        // This tenth may still hold the end of the sound, so only the next one must be silent.
        Loudest();
        Assert.Equal(0f, Loudest());
    }

    [Fact]
    public void Several_hits_at_once_are_one_sound_and_many_sounds_do_not_clip()
    {
        var channel = new SceneObject().Add<SoundChannel>();
        for (int hit = 0; hit < 4; hit++)
            channel.PlayOneShot(Hum, 0.5f + 0.1f * hit);
        // The same clip counts once, at its loudest: 0.8 * 0.5 = 0.4.
        Assert.Equal(0.4f, Loudest(), 0.001f);
        // Steady makes a new clip per call, so these do add up, to a plain sum of 2.4 that the
        // mixer must press below 1.
        for (int other = 0; other < 4; other++)
            channel.PlayOneShot(Steady(0.5f));
        Assert.InRange(Loudest(), 0.85f, 0.95f);
    }

    private static SoundClip Steady(float level) =>
        new("steady", 100, [.. Enumerable.Repeat((short)(level * short.MaxValue), 100)]);

    /// <summary>The loudest sample of the next tenth of a second.</summary>
    private static float Loudest()
    {
        var buffer = new float[SoundMixer.SampleRate * SoundMixer.Channels / 10];
        SoundMixer.Mix(buffer);
        return buffer.Max(MathF.Abs);
    }
}
