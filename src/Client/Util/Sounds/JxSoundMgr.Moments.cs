namespace Fernreach.Client.Util.Sounds;

/// <summary>
/// The sounds of what happens anywhere in the game, whichever window shows it. They give way to a sound that was made for
/// the moment: a finished task pays items, may raise the level and opens a window, and is heard as one tune.
/// </summary>
public partial class JxSoundMgr
{
    /// <summary>What a moment brings may arrive a little later, with the server's answer.</summary>
    private const float MomentSeconds = 1;

    private readonly List<WindowFrame> m_openedWindows = [];
    private bool m_hasClosedWindow;
    private bool m_hasLevelledUp;
    private bool m_hasGained;
    private bool m_hasMoment;

    /// <summary>
    /// Where one window takes another's place, only the new one is heard. The old one goes at the end of the frame, and so is
    /// noticed in the next.
    /// </summary>
    private bool m_isReplacing;
    private float m_lastMoment = -MomentSeconds;

    /// <summary>The player has received something.</summary>
    public static void NoteGain() => m_self?.m_hasGained = true;

    private void NoteMoment() => (m_hasMoment, m_lastMoment) = (true, Clock.UnscaledTime);

    private void OnPlayerLevelUp(int level) => m_hasLevelledUp = true;

    private void OnWindowShown(WindowFrame window) => m_openedWindows.Add(window);

    /// <summary>One that was shown in the same frame is not heard.</summary>
    private void OnWindowHidden(WindowFrame window) => m_hasClosedWindow |= !m_openedWindows.Remove(window);

    protected override void OnLateUpdate()
    {
        bool isNews = Clock.UnscaledTime - m_lastMoment >= MomentSeconds;
        if (m_hasLevelledUp && isNews)
            PlayUiSeByAb(UISoundEffectType.E_COMMON_ACCOUNT_LV_UP);
        else if (m_hasGained && isNews)
            PlayUiSeByAb(UISoundEffectType.E_MINE_COLLECT);
        else if (m_openedWindows.Count > 0 && !m_hasMoment)
            PlayUi(UISoundEffectType.E_COMMON_WINDOW_POPUP);
        else if (m_hasClosedWindow && !m_hasMoment && !m_isReplacing)
            PlayUi(UISoundEffectType.E_COMMON_WINDOW_CLOSE);
        m_isReplacing = m_hasMoment || m_openedWindows.Count > 0;
        m_openedWindows.Clear();
        m_hasClosedWindow = m_hasLevelledUp = m_hasGained = m_hasMoment = false;
    }

    /// <summary>A victory has a tune of its own. A defeat ends the battle's, so that nobody loses to a march.</summary>
    private static void OnBattleFinished(bool lost)
    {
        if (!lost)
            return;
        PlayUiSeByAb(UISoundEffectType.E_BATTLE_FAILED);
        PlayBgMsc(SoundNames.ConsolingTrack);
    }
}
