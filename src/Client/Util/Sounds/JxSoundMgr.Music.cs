namespace Fernreach.Client.Util.Sounds;

public partial class JxSoundMgr
{
    /// <summary>Volume units a second.</summary>
    private const float FadeSpeed = 2.5f;
    private const float WatchSeconds = 5f;

    private SoundClip? m_currBgMscClip;

    /// <summary>Fades over to a fixed track of the chosen music set. Music always loops.</summary>
    public static void PlayBgMsc(BgMusicType type, bool isLoop = true)
    {
        var track = SoundNames.Track(type, JxSystemSettingWindow.IsNewMusic());
        Messenger.Broadcast(JxMacro.CST_SCENE_CLEAR_BGM_RES);
        PlayBgMsc(track, isLoop);
    }

    /// <summary>Fades over to a named track. Music always loops.</summary>
    public static void PlayBgMsc(string? name, bool isLoop = true)
    {
        if (m_self == null || JxAppManager.IsApCheck() || string.IsNullOrEmpty(name))
            return;
        var isDownloaded = File.Exists(JxAppManager.GetDataPath() + PackageOf(UiSoundFolder + name));
        m_self.m_currBgMscClip = m_self.GetAbAudioClip(
            UiSoundFolder + (isDownloaded ? name : SoundNames.PackagedTrack(name))
        );
        m_self.StopRoutine(m_self.FadeToTrack);
        m_self.StartRoutine(m_self.FadeToTrack);
    }

    public static void StopBgMusic()
    {
        m_self?.StopAllRoutines();
        m_self?.m_bgAudioSource.Stop();
    }

    private IEnumerator FadeToTrack()
    {
        if (m_currBgMscClip is { } clip)
        {
            if (JxAppManager.m_musicVolumeSize <= 0)
            {
                PlayLooping(m_bgAudioSource, clip);
                yield break;
            }

            for (var level = JxAppManager.m_musicVolumeSize; (level -= FadeSpeed * Clock.Delta) > 0; )
            {
                m_bgAudioSource.Volume = level;
                yield return null;
            }
            PlayLooping(m_bgAudioSource, clip);
            StopRoutine(WatchTrack);
            StartRoutine(WatchTrack(clip));
            for (var level = 0f; (level += FadeSpeed * Clock.Delta) < JxAppManager.m_musicVolumeSize; )
            {
                m_bgAudioSource.Volume = level;
                yield return null;
            }
        }

        // Also without a new track, since this run may have cut an earlier fade short.
        m_bgAudioSource.Volume = JxAppManager.m_musicVolumeSize;
    }

    /// <summary>Restarts a track that falls silent in its first seconds, where it would have been by then.</summary>
    private IEnumerator WatchTrack(SoundClip clip)
    {
        for (var elapsed = 0f; elapsed <= WatchSeconds; elapsed += Clock.Delta)
        {
            if (!m_bgAudioSource.IsPlaying)
            {
                PlayLooping(m_bgAudioSource, clip, elapsed);
                yield break;
            }
            yield return null;
        }
    }
}
