/*
 * Binds the sound, picture and crowd controls to PlayerSettings. F_SetModel shows the current
 * values and then attaches the handlers. Sound, frame rate and crowd size take effect while the
 * player changes them; the guild choice waits for F_SettingSet, which the popup calls as it is
 * destroyed.
 */
namespace Fernreach.Client.App.Settings;

/// <summary>The sound, picture and crowd page of the system popup.</summary>
public sealed class JxUISystemPopup_Setting(SceneObject group)
{
    private readonly Slider m_musicSlider = group.Child<Slider>("Sound/MusicSlider");
    private readonly Slider m_soundSlider = group.Child<Slider>("Sound/SoundSlider");
    private readonly Toggle m_musicSwitch = group.Child<Toggle>("Sound/MusicToggle");
    private readonly Toggle m_soundSwitch = group.Child<Toggle>("Sound/SoundToggle");
    private readonly Toggle m_togglePicLow = group.Child<Toggle>("Picture/Toggle1");
    private readonly Toggle m_togglePicMiddle = group.Child<Toggle>("Picture/Toggle2");
    private readonly Toggle m_togglePicHeight = group.Child<Toggle>("Picture/Toggle3");
    private readonly Toggle m_togglePicPerfect = group.Child<Toggle>("Picture/Toggle4");
    private readonly Slider m_sameScreenNums = group.Child<Slider>("SameScreen/Slider");
    private readonly Label m_showPeopleNum = group.Child<Label>("SameScreen/ShowNum");
    private readonly Toggle m_toggleShowGuildPlayer = group.Child<Toggle>("SameScreen/ToggleShowGuild");
    /// <summary>
    /// Read at construction, before the slider can alter the live count, so that F_SettingSet can
    /// compare the two.
    /// </summary>
    private readonly int m_oldPlayerCount = JxSceneDataMgr.playerDisplayCount;

    public void F_SetModel()
    {
        // Music that is off shows as volume 0, whatever level is stored: a stored 0.7 appears as 0
        // with the switch off. The handlers come later in this method, so that this displayed 0 is
        // not saved over the 0.7.
        m_musicSwitch.Value = (m_musicSlider.Value = PlayerSettings.IsMusicOn ? JxAppManager.m_musicVolumeSize : 0) > 0;
        m_soundSwitch.Value = (m_soundSlider.Value = PlayerSettings.IsSoundOn ? JxAppManager.m_soundVolumeSize : 0) > 0;
        (m_sameScreenNums.Value, m_showPeopleNum.Text) = (PlayerSettings.PlayerAmountShare, $"{m_oldPlayerCount}");
        m_toggleShowGuildPlayer.Value = PlayerSettings.AlwaysShowsGuild;
        PlayerSettings.BindFrameRates(m_togglePicLow, m_togglePicMiddle, m_togglePicHeight, m_togglePicPerfect);

        m_musicSwitch.OnClick(IsOpenMusic);
        m_soundSwitch.OnClick(IsOpenSound);
        m_musicSlider.Changed = MusicChange;
        m_soundSlider.Changed = SoundChange;
        m_sameScreenNums.Changed = PlayerAmountChange;
    }

    public void F_SettingSet() => PlayerSettings.Send(m_oldPlayerCount, m_toggleShowGuildPlayer.Value);

    // Here on and off are the volumes 1 and 0, and the switches follow the sliders.
    private void IsOpenMusic() => m_musicSlider.Value = m_musicSwitch.Value ? 1 : 0;

    private void IsOpenSound() => m_soundSlider.Value = m_soundSwitch.Value ? 1 : 0;

    /// <summary>
    /// The share is scaled and cut to a whole number: with a maximum of 50, 0.58 gives 29.
    /// </summary>
    private void PlayerAmountChange(float share) => PlayerSettings.UpdatePlayerAmountData(share, m_showPeopleNum);

    /// <summary>
    /// Also does the work for IsOpenMusic, which only moves the slider. Dragging to 0 turns the
    /// music off and any volume above 0 turns it on, so volume and switch cannot disagree.
    /// </summary>
    private void MusicChange(float volume)
    {
        PlayerSettings.SetMusicVolume(volume);
        PlayerSettings.SwitchMusic(m_musicSwitch.Value = volume > 0);
    }

    private void SoundChange(float volume)
    {
        PlayerSettings.SetSoundVolume(volume);
        PlayerSettings.SwitchSound(m_soundSwitch.Value = volume > 0);
    }
}
