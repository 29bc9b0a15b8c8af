/*
 * Runs the battle's button column and pause panel, and keeps speed and auto-play in step with the
 * stored preferences. BindButtons attaches or clears the click handlers and places the column;
 * RestoreAutoPlay and RestoreSpeed read the stored choices, and the click handlers write them
 * back. m_currSpeed is the speed chosen, Clock.TimeScale the one in force: SetBattleSpeed carries
 * the first over to the second, except in a real PvP battle, which it runs at CST_GAME_SPEED_X2.
 * RegBtnsEvent creates the speed-up effect, so SetBattleSpeed can light it only afterwards.
 */
using static Fernreach.Client.Battle.Control.JxInstanceType;

namespace Fernreach.Client.Battle.Hud;

// The column of speed, auto-play and escape buttons, and the pause panel.
public partial class JxBattleUICtrl
{
    /// <summary>
    /// The gear that ShowGear labels 2x runs the clock at 1.5.
    /// </summary>
    public const float CST_GAME_SPEED_X2 = 1.5f;
    public const string CST_BT_PULL_OFF_FLAG_NAME = "BtPullOffFlag";
    private const string AutoPlayKey = "AutoPlay";
    private const string SpeedKey = "BattleSpeed";
    private const int LastLevelAtWalkingPace = 4;
    /// <summary>
    /// Heights belong to places in ColumnButtons, not to particular buttons: Zip pairs them in
    /// order and stops at the shorter list, so an escape button that stands alone takes -76 instead
    /// of -258.
    /// </summary>
    private static readonly float[] ColumnHeights = [-76, -170, -258];

    [Bound]
    public SceneObject m_escapeBtn = null!;

    [Bound]
    public SceneObject m_speedBtnGO = null!;

    [Bound]
    public SceneObject m_autoPlayBtnGO = null!;

    [Bound]
    public SceneObject m_autoPlayEff = null!;

    [Bound]
    public SceneObject m_pausePanel = null!;

    [Bound]
    public Button m_speedBtnCS = null!;

    [Bound]
    public Button m_autoPlayBtnCS = null!;

    [Bound]
    public Label m_escapeLabel = null!;

    [Bound]
    public Label m_speedLabel = null!;

    [Bound]
    public Label m_autoPlayLabel = null!;

    [Bound]
    public Sprite m_speedTxtSprite = null!;

    [Bound]
    public Toggle m_pullOffToggle = null!;
    public SceneObject? m_continueBtn,
        m_settingBtn,
        m_backToCityBtn,
        m_backToMapBtn;
    public float m_currSpeed = CST_GAME_SPEED_X2;
    private SceneObject? m_speedUpEff;

    /// <summary>The number of the next attempt to escape.</summary>
    private int m_escapeTime = 1;
    private float m_ScreenTriggerTime = 1.5f;

    /// <summary>Auto-play may be switched.</summary>
    private bool m_isOpenSpeedUp;

    /// <summary>A battle of more than two sides has one speed and is played by hand.</summary>
    private SceneObject[] ColumnButtons =>
        Store.IsMultyPvp() ? [m_escapeBtn] : [m_speedBtnGO, m_autoPlayBtnGO, m_escapeBtn];

    public void ContinuePlay() => Clock.TimeScale = m_currSpeed;

    public void OnPullOffToggleEvent()
    {
        if (!Enabled)
            return;
        bool isOpen = m_pullOffToggle.Value;
        // 0 stands for an open column and 1 for a folded one; BindButtons reads it the same way.
        Preferences.SetInt(CST_BT_PULL_OFF_FLAG_NAME, isOpen ? 0 : 1);
        // On folding, a button slides to height 0 and is switched off only on arrival, or the
        // slide would not be seen.
        foreach (var (button, height) in ColumnButtons.Zip(ColumnHeights))
            JxMoveTowards.Create(button, 700, 500, new(0, isOpen ? height : 0, 0), arrived =>
                arrived.SetActive(isOpen)
            );
    }

    private void RegBtnsEvent()
    {
        BindButtons(true);
        if (JxBattleEntityManager.IsEscapeDefeat || Store.IsRealPvp())
            m_escapeLabel.Text = Localization.Get("BATTLE_GIVE_UP");
        m_weatherBg.OnPress((_, isDown) => OnPressWeatherBtn(isDown));
        m_weatherBg.Require<HitBox>().TellsWhenHeld = true;
        m_speedUpEff = JxUtils.CreateGameObject("Effects/Common/100002", m_speedBtnGO);
        m_speedUpEff?.SetActive(false);
        // The dungeon's commands cannot tell a partner of an apex form.
        if (!JxAppManager.IsApCheck() && (!Store.IsTeamPve() || JxDupMgr.IsSingleMode))
            m_megaBtn = JxBattleMegaEvoBtn.Create(
                Object.Child("Camera/BattlePanel/BottomRightBar/Root"),
                new(171, -15, 0)
            );
    }

    /// <summary>
    /// With false it passes null to clear the handlers and leaves the toggle and the column as they
    /// are. Buttons that are null are skipped.
    /// </summary>
    private void BindButtons(bool isListening)
    {
        (SceneObject? Button, Action Handler)[] bindings =
        [
            (m_escapeBtn, EscapeBtnEvent),
            (m_speedBtnGO, SpeedBtnEvent),
            (m_autoPlayBtnGO, AutoPlayBtnEvent),
            (m_continueBtn, ContinuePlayBtnEvent),
            (m_settingBtn, SystemSettingBtnEvent),
            (m_backToCityBtn, BackToCityBtnEvent),
            (m_backToMapBtn, BackToMapBtnEvent),
        ];
        foreach (var (button, handler) in bindings)
            button?.OnClick(isListening ? handler : null);
        if (!isListening)
            return;
        bool isOpen = Preferences.GetInt(CST_BT_PULL_OFF_FLAG_NAME) == 0;
        m_pullOffToggle.SetSilently(isOpen);
        // Puts the buttons straight where the slide of OnPullOffToggleEvent would end.
        foreach (var (button, height) in ColumnButtons.Zip(ColumnHeights))
        {
            button.LocalPosition = new(0, isOpen ? height : 0, 0);
            button.SetActive(isOpen);
        }
    }

    private void RestoreAutoPlay()
    {
        // Until this check passes, the stored choice is wiped, so the battle starts by hand.
        if (!JxInstanceDataMgr.SharedInstance.CheckFirstNpcOpen())
            Preferences.SetInt(AutoPlayKey, 0);
        m_isOpenSpeedUp = true;
        // These kinds start by hand whatever is stored. In E_PVP and E_TYPE_NORMAL the player may
        // still switch auto-play on later, as AutoPlayBtnEvent does not refuse them.
        bool startsByHand = Store.IsRealPvp() || JxBattleDataMgr.CurrType is E_PVP or E_TYPE_NORMAL;
        SetAutoPlay(Preferences.GetInt(AutoPlayKey) > 0 && !startsByHand);
    }

    /// <summary>
    /// Changes the flag and its signs together, but neither stores nor broadcasts; AutoPlayBtnEvent
    /// adds both when the player switches.
    /// </summary>
    private void SetAutoPlay(bool isOn)
    {
        JxBattleDataMgr.SetIsAutoPlay(isOn);
        m_autoPlayLabel.Text = isOn
            ? $"[a8ffff]{JxLocalization.Get("AUTO")}[-]"
            : $"[fffad0]{JxLocalization.Get("MANUAL")}[-]";
        m_autoPlayEff.SetActive(isOn);
        m_autoPlayBtnCS.NormalSprite = isOn ? "auto_btn_icon" : "manual_btn_icon";
    }

    private void RestoreSpeed()
    {
        // Up to level 4 the stored speed is ignored, and 0 counts as no choice, so both cases give
        // 1. At level 5 a stored 1.5 is used.
        float stored = JxPlayer.sharedInstance.GetLv() > LastLevelAtWalkingPace ? Preferences.GetFloat(SpeedKey) : 0;
        m_currSpeed = stored == 0 ? 1 : stored;
        ShowGear(Store.IsRealPvp() ? CST_GAME_SPEED_X2 : m_currSpeed);
        m_ScreenTriggerTime = JxBattleManager.GetlashScreenType() ? 3.5f : 1.5f;
        // The button shows its gear at once, while the clock takes up the speed only after this
        // delay. False, because a restored speed need not be stored again.
        CallLater(() => SetBattleSpeed(false), m_ScreenTriggerTime);
    }

    private void SetBattleSpeed(bool writeVal)
    {
        Clock.TimeScale = Store.IsRealPvp() ? CST_GAME_SPEED_X2 : m_currSpeed;
        ShowGear(Clock.TimeScale);
        // A real PvP battle has its fixed speed by now; pitch, effect and stored speed follow
        // m_currSpeed and are left alone.
        if (Store.IsRealPvp())
            return;
        JxSoundMgr.SharedInstance?.SetAudioPitch(m_currSpeed);
        m_speedUpEff?.SetActive(m_currSpeed > 1);
        if (writeVal && !JxAppManager.m_staIsFirstBattle)
            Preferences.SetFloat(SpeedKey, m_currSpeed);
    }

    private void ShowGear(float speed)
    {
        // Other speeds leave label and sprite unchanged. 1 gives 1x and speed_btn_icon_1, 1.5
        // gives 2x and speed_btn_icon_2.
        if (speed is not (1 or CST_GAME_SPEED_X2))
            return;
        int gear = speed == 1 ? 1 : 2;
        (m_speedLabel.Text, m_speedTxtSprite.SpriteName) = ($"{gear}x", $"speed_btn_icon_{gear}");
    }

    /// <summary>
    /// The number is sent before it is raised: the first click sends 1, the second 2.
    /// </summary>
    private void EscapeBtnEvent() => Messenger.Broadcast(JxMacro.CST_BATTLE_DO_ESCAPE, m_escapeTime++);

    private void SpeedBtnEvent()
    {
        if (Store.IsRealPvp())
        {
            JxPopupWindow.ShowText("REAL_PVP_CANT_SPEED_UP");
            return;
        }
        // A speed that is neither gear, as an odd stored value would be, falls back to 1.
        m_currSpeed = m_currSpeed == 1 ? CST_GAME_SPEED_X2 : 1;
        SetBattleSpeed(true);
    }

    private void AutoPlayBtnEvent()
    {
        if (!m_isOpenSpeedUp)
            JxPopupWindow.ShowText("OPEN_AUTO_PLAY");
        else if (JxBattleDataMgr.CurrType == E_REAL_PVP)
            JxPopupWindow.ShowText("AUTO_PLAY_TIP_3");
        else if (JxBattleDataMgr.CurrType == E_FairBattle)
            JxPopupWindow.ShowText("AthleticsLeague_Tips8");
        else
        {
            bool isOn = !JxBattleDataMgr.GetIsAutoPlay();
            SetAutoPlay(isOn);
            Preferences.SetInt(AutoPlayKey, isOn ? 1 : 0);
            // Sent after the flag is set, so a listener that reads GetIsAutoPlay finds the new
            // state.
            Messenger.Broadcast(JxMacro.CST_BATTLE_AUTO_PLAY, isOn);
        }
    }

    private void ContinuePlayBtnEvent()
    {
        m_pausePanel.SetActive(false);
        ContinuePlay();
    }

    private void SystemSettingBtnEvent() => JxSystemSettingWindow.CreateSettingPanel();

    private void BackToCityBtnEvent() => LeaveEarly(BackToCity);

    private void BackToMapBtnEvent() => LeaveEarly(BackToMap);

    private void LeaveEarly(Action leave)
    {
        // The report is built from the battle's current data, so it goes out before the scene is
        // asked to close.
        InterruptNetworkProc();
        m_pausePanel.SetActive(false);
        leave();
    }
}
