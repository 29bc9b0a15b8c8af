namespace Fernreach.Client.Util.Sounds;

/// <summary>The sounds of what happens anywhere in the game, whichever window shows it.</summary>
public partial class JxSoundMgr
{
    private readonly List<WindowFrame> m_openedWindows = [];
    private bool m_hasClosedWindow;

    private void OnWindowShown(WindowFrame window) => m_openedWindows.Add(window);

    /// <summary>One that was shown in the same frame is not heard.</summary>
    private void OnWindowHidden(WindowFrame window) => m_hasClosedWindow |= !m_openedWindows.Remove(window);

    protected override void OnLateUpdate()
    {
        // Where one window takes another's place, only the new one is heard.
        if (m_openedWindows.Count > 0)
            PlayUiSeByAb(UISoundEffectType.E_COMMON_WINDOW_POPUP);
        else if (m_hasClosedWindow)
            PlayUiSeByAb(UISoundEffectType.E_COMMON_WINDOW_CLOSE);
        m_openedWindows.Clear();
        m_hasClosedWindow = false;
    }

    private static void OnPlayerLevelUp(int level) => PlayUiSeByAb(UISoundEffectType.E_COMMON_ACCOUNT_LV_UP);

    /// <summary>A victory has a tune of its own. A defeat ends the battle's, so that nobody loses to a march.</summary>
    private static void OnBattleFinished(bool lost)
    {
        if (!lost)
            return;
        PlayUiSeByAb(UISoundEffectType.E_BATTLE_FAILED);
        PlayBgMsc(SoundNames.ConsolingTrack);
    }
}
