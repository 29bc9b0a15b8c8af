namespace Fernreach.Engine.Tests.Audio;

public class SoundChannelTests : EngineTest
{
    private static readonly SoundClip Hum = SoundClip.Read(
        new SoundClip("hum", 100, [.. Enumerable.Repeat<short>(short.MaxValue / 2, 100)]).ToAsset()
    );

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
        channel.PlayOneShot(Hum, 0.5f);
        var buffer = new float[4];
        SoundMixer.Mix(buffer);
        Assert.Equal(0.375f, buffer[3], 0.001f);
        channel.SetActive(false);
        SoundMixer.Mix(buffer);
        Assert.Equal(0f, buffer[3]);
    }
}
