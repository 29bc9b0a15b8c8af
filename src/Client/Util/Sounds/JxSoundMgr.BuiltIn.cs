namespace Fernreach.Client.Util.Sounds;

[Unused]
public partial class JxSoundMgr
{
    /// <summary>Plays a clip that is built into the application.</summary>
    public static void PlaySE(string path) =>
        m_self?.m_seAudioSource.PlayOneShot(Expect(BuiltInAssets.Load<SoundClip>(path), path));
}
