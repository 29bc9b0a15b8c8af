/*
 * Static calls reach three sound channels through m_self, which OnStart sets and OnDestroy clears.
 * A clip is found by turning its path into a package name, opening that package or taking it from
 * m_seAbDict, and loading the clip from it. Events for clicks, windows, level-ups and finished
 * battles feed the same methods. Sounds asked for through PlayUiSeByAb also mark a moment, which
 * OnLateUpdate uses to hold back window, gain and level-up sounds.
 */
namespace Fernreach.Client.Util.Sounds;

/// <summary>
/// Plays all audio on three channels: music, effects, and the sounds of the interface and of dialogue. Before the
/// component's first frame every call does nothing.
/// </summary>
public partial class JxSoundMgr : Component
{
    public const string UiSoundFolder = "Sounds/SoundEffect/UI/";

    private static JxSoundMgr? m_self;

    /// <summary>
    /// Opened packages by the file name given to OpenPackage, for single clips and shared packages
    /// alike.
    /// </summary>
    private readonly Dictionary<string, AssetPackage> m_seAbDict = [];
    private SoundChannel m_seAudioSource = null!;
    private SoundChannel m_bgAudioSource = null!;
    private SoundChannel m_uiAudioSource = null!;

    public static JxSoundMgr? SharedInstance => m_self;

    /// <summary>Plays a clip that has a package of its own, such as "Sounds/SoundEffect/Hit".</summary>
    public static void PlaySeByAb(string? path, bool isLoop = false)
    {
        if (m_self == null || string.IsNullOrEmpty(path) || m_self.GetAbAudioClip(path) is not { } clip)
            return;
        // The folder in the path picks the channel: "Sounds/SoundEffect/Hit" goes to the effects,
        // anything under "Sounds/SoundEffect/UI/" to the interface, which has its own stop call.
        var channel =
            path.Contains("/UI/") || path.Contains("/Dialog/") ? m_self.m_uiAudioSource : m_self.m_seAudioSource;
        if (isLoop)
            PlayLooping(channel, clip);
        else
            channel.PlayOneShot(clip);
    }

    public static void PlayUiSeByAb(UISoundEffectType type, bool isLoop = false)
    {
        // Marking the moment silences window sounds in this frame and gain or level-up sounds for
        // MomentSeconds. Clicks and window sounds call PlayUi directly, so they hold nothing back.
        m_self?.NoteMoment();
        PlayUi(type, isLoop);
    }

    private static void PlayUi(UISoundEffectType type, bool isLoop = false)
    {
        if (SoundNames.Clip(type) is { } clip)
            PlaySeByAb(UiSoundFolder + clip, isLoop);
        else
            Log.Error($"There is no sound for {type}.");
    }

    /// <summary>Plays a clip of a shared package: "shout" holds the creatures' cries, "base" the sounds of battle.</summary>
    public static void PlaySeByBigPackage(string? clipName, string packageName)
    {
        if (m_self != null && !string.IsNullOrEmpty(clipName))
            m_self.m_seAudioSource.PlayOneShot(m_self.GetBigPackageAudioClip(clipName, packageName));
    }

    public static void StopSoundEffect() => m_self?.m_seAudioSource.Stop();

    public static void StopUiSoundEffect() => m_self?.m_uiAudioSource.Stop();

    /// <summary>
    /// Sets the channel only. FadeToTrack works from JxAppManager.m_musicVolumeSize and overwrites
    /// this value while it runs, so a lasting change must reach that field too.
    /// </summary>
    public static void SetMusicVolume(float volume) => m_self?.m_bgAudioSource.Volume = volume;

    public static void SetSoundVolume(float volume)
    {
        m_self?.m_seAudioSource.Volume = volume;
        m_self?.m_uiAudioSource.Volume = volume;
    }

    /// <summary>Muted music goes on changing tracks, so the right one is heard when it is switched on again.</summary>
    public static void SetMusicMute(bool mute) => m_self?.m_bgAudioSource.Mute = mute;

    public static void SetSoundMute(bool mute)
    {
        m_self?.m_seAudioSource.Mute = mute;
        m_self?.m_uiAudioSource.Mute = mute;
    }

    /// <summary>Lets the effects keep up with a battle that is sped up.</summary>
    public void SetAudioPitch(float value) => m_seAudioSource.Pitch = value;

    protected override void OnStart()
    {
        (m_seAudioSource, m_bgAudioSource, m_uiAudioSource) = (
            Object.Add<SoundChannel>(),
            Object.Add<SoundChannel>(),
            Object.Add<SoundChannel>()
        );
        // Must follow the creation of the channels, which static calls use once m_self is set, and
        // precede the four setters below, which would otherwise do nothing.
        m_self = this;
        SetMusicVolume(JxAppManager.m_musicVolumeSize);
        SetSoundVolume(JxAppManager.m_soundVolumeSize);
        SetMusicMute(!PlayerSettings.IsMusicOn);
        SetSoundMute(!PlayerSettings.IsSoundOn);
        this.WhileAlive.Add(JxMacro.CST_CLEAR_AUDIO_AB, ClearSeAbDict);
        this.WhileAlive.Add(JxMacro.DISABLE_GAME_SOUND, DisableGameSound);
        this.WhileAlive.Add<int>(JxMacro.CST_PLAYER_LEVEL_UP, OnPlayerLevelUp);
        this.WhileAlive.Add<bool>(JxMacro.CST_BATTLE_FINISHED, OnBattleFinished);
        // OnDestroy removes these three handlers one for one; a handler added here needs its
        // counterpart there.
        Pointer.Clicked += PlayClick;
        WindowFrame.Shown += OnWindowShown;
        WindowFrame.Hidden += OnWindowHidden;
    }

    protected override void OnDestroy()
    {
        m_self = null;
        Pointer.Clicked -= PlayClick;
        WindowFrame.Shown -= OnWindowShown;
        WindowFrame.Hidden -= OnWindowHidden;
    }

    private static void PlayClick(SceneObject clicked) => PlayUi(UISoundEffectType.E_COMMON_BUTTON_CLICK);

    private static void PlayLooping(SoundChannel channel, SoundClip clip, float from = 0f)
    {
        // Whatever the channel was playing ends here. WatchTrack passes the seconds already
        // elapsed as the start, so a track found silent after 3 seconds resumes at 3.
        channel.Stop();
        (channel.Clip, channel.Loop, channel.Time) = (clip, true, from);
        channel.Play();
    }

    /// <summary>
    /// "Sounds/SoundEffect/Hit" becomes "/AssetBundles/Sounds/SoundEffect/Hit.assetbundle".
    /// PlayBgMsc appends the result to the data path to see whether a track was downloaded.
    /// </summary>
    public static string PackageOf(string path) => $"/AssetBundles/{path}.assetbundle";

    /// <summary>
    /// Logs a missing clip under the given name and passes the null on, so the caller decides what
    /// to do.
    /// </summary>
    private static SoundClip? Expect(SoundClip? clip, string name)
    {
        if (clip == null)
            Log.Missing("sound", name);
        return clip;
    }

    private SoundClip? GetAbAudioClip(string path) => Expect(OpenPackage(PackageOf(path))?.LoadMain<SoundClip>(), path);

    private SoundClip? GetBigPackageAudioClip(string name, string packageName) =>
        Expect(OpenPackage(ResourceMgr.mAssetBundlePath + packageName)?.Load<SoundClip>(name), $"{packageName}/{name}");

    private AssetPackage? OpenPackage(string fileName)
    {
        // Only a package that opened is stored, so a failed one is tried again at the next
        // request.
        if (
            !m_seAbDict.TryGetValue(fileName, out var package)
            && (package = JxFileUtils.CreateAssetBundle(fileName)) != null
        )
            m_seAbDict[fileName] = package;
        return package;
    }

    private void ClearSeAbDict() => m_seAbDict.Clear();

    private void DisableGameSound() => Object.SetActive(false);
}
