/*
 * Runs the battle HUD from creation to teardown and reacts to messages sent by the rest of the
 * battle. OnCreate subscribes the handlers and publishes the instance through m_self. OnStart then
 * fills in the modes, the chat menu and the trial counter, or cuts the HUD down for a first
 * battle. Hiding and showing passes through HideBattleUI, which records the wish in m_staIsHide
 * and restarts Fade, the routine that reads it. OnDestroy puts back the state that outlives the
 * HUD: the time scale, the static fields and the sound pitch.
 */
using static Fernreach.Client.Battle.Control.JxInstanceType;
using static Fernreach.Client.Battle.Staging.JxMainCameraController;

namespace Fernreach.Client.Battle.Hud;

/// <summary>The battle's HUD. This file holds its life, its camera and its fade.</summary>
public partial class JxBattleUICtrl : BattleListener
{
    /// <summary>
    /// Alpha moved per unit of Clock.Delta: going from 1 down to HiddenAlpha covers 0.99 and takes
    /// about a quarter of a unit.
    /// </summary>
    private const float FadeSpeed = 4;
    private const float HiddenAlpha = 0.01f;
    private const int WavesPerTrialFloor = 10;

    private static JxBattleUICtrl? m_self;
    /// <summary>
    /// Static, so it would carry over into the next battle if OnDestroy did not set it back to
    /// false.
    /// </summary>
    public static bool m_staIsHide;

    [Bound]
    public Camera m_camera = null!;

    [Bound]
    public Panel m_battleUiPanel = null!;

    [Bound]
    public SceneObject m_battleUIPanel = null!;

    [Bound]
    public SceneObject m_battleResultPanel = null!;

    [Bound]
    public PositionTween m_btnsTw = null!;

    [Bound]
    public PositionTween m_dialogsTw = null!;
    public SceneObject? m_animalTrialUI;
    public Label? m_animalTrialNum;
    public SceneObject? m_megaBtn;

    /// <summary>The creature caught in this battle.</summary>
    public Card? m_catchCardInfo;

    public static JxBattleUICtrl? SharedInstance => m_self;

    public void HideBattleUI(bool hide, bool hideDroppingItem)
    {
        BindButtons(!hide);
        // The effects of auto play and of higher speed are touched only while those modes are on,
        // so showing the HUD again does not light an effect for a mode that is off.
        if (JxBattleDataMgr.GetIsAutoPlay())
            m_autoPlayEff.SetActive(!hide);
        if (m_currSpeed > 1)
            m_speedUpEff?.SetActive(!hide);
        m_lootPanel.SetActive(!hide);
        m_staIsHide = hide;
        // The flag is set first because Fade picks its goal from it. The running fade is stopped
        // so that two routines do not pull the same alpha in opposite directions.
        StopRoutine(Fade);
        StartRoutine(Fade);
    }

    public void ActiveCamera(bool isActive)
    {
        m_camera.Enabled = isActive;
        if (!isActive)
            return;
        // Switching on also releases the two tweens that OnEnable holds back and replays the
        // weather animation if weather is showing. Switching off touches the camera alone.
        m_btnsTw.Enabled = m_dialogsTw.Enabled = true;
        if (m_isShowWeather)
            ShowWeatherAnimation(true);
    }

    protected override void OnCreate()
    {
        ShowWeatherAnimation(false);
        Listen<bool>(JxMacro.CST_BATTLE_FINISHED, BattleFinished);
        Listen<bool, bool>(JxMacro.CST_HIDE_BATTLE_UI, HideBattleUI);
        Listen<bool, bool>(JxMacro.CST_HIDE_BATTLE_UI_AND_MAP, HideBattleUI);
        Listen<bool>(JxMacro.CST_BATTLE_ACTIVE_UI_CAMERA, ActiveCamera);
        Listen<RspMsgCntx>(JxMacro.CST_NETWORK_CMD, NetworkProc);
        Listen<int>(JxMacro.CST_BATTLE_WAVE_CLEAR, WaveClear);
        Listen(JxMacro.CST_BATTLE_SHOW_LOST_PANEL, ShowLostPanel);
        Listen<BattleWeatherType, BattleWeatherType, BattleWeatherType, int>(JxMacro.WEATHER_CHANGE, WeatherProc);
        Listen<BattleWeatherType, int>(JxMacro.WEATHER_TURN_UPDATE, UpdateWeatherInfo);
        Listen<AnimationType, int>(JxMacro.BATTLE_DO_CAMERA_ANIM, DoMainCameraAnimation);
        m_self = this;
        JxAppManager.SetCameraViewportRect(m_camera);
        // In a normal instance the camera starts switched off, and the handlers above, such as
        // ActiveCamera, can turn it on later.
        if (Store.m_currInstanceInfo?.m_type == E_TYPE_NORMAL)
            m_camera.Enabled = false;
    }

    protected override void OnEnable()
    {
        m_btnsTw.Enabled = m_dialogsTw.Enabled = false;
        this.WhileEnabled.Add<Card, bool>(JxMacro.E_GET_CHARACTER_SUCC_IN_SHOW_WINDOW, GetCharacterSuccProc);
    }

    protected override void OnStart()
    {
        RegBtnsEvent();
        if (JxAppManager.m_staIsFirstBattle)
        {
            // A first battle is played by hand with fewer buttons. The early return also skips
            // restoring auto play and speed, the chat menu and the trial counter.
            JxBattleDataMgr.SetIsAutoPlay(false);
            JxUtils.ActiveGameObjects([.. ColumnButtons, m_pullOffToggle.Object], false);
            m_settingBtn?.SetActive(false);
            return;
        }
        RestoreAutoPlay();
        RestoreSpeed();
        ShowBattleChatOption();
        m_animalTrialUI?.SetActive(JxBattleDataMgr.CurrType == E_TYPE_MYTHICAL);
        // Has to follow the line that activates the trial panel, because WaveClear does nothing
        // while that panel is inactive.
        WaveClear(0);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Clock.TimeScale = 1;
        // Cleared only if it still points here, so a newer HUD that has already registered itself
        // keeps its reference.
        if (m_self == this)
            m_self = null;
        m_staIsHide = false;
        CloseWeatherCard();
        JxSoundMgr.StopSoundEffect();
        JxSoundMgr.SharedInstance.OrNull()?.SetAudioPitch(1);
    }

    private void GetCharacterSuccProc(Card card, bool isSentToMail) => m_catchCardInfo = card;

    private void DoMainCameraAnimation(AnimationType type, int userData)
    {
        // Only the mega evolution animation concerns this camera: a userData of 0 switches it off
        // and any other value switches it on.
        if (type == AnimationType.E_MEGA_EVO)
            m_camera.Enabled = userData != 0;
    }

    private void WaveClear(int waveIndex)
    {
        if (m_animalTrialUI?.IsActive != true)
            return;
        // Wave indexes count from 0 within a floor, so index 10 hides the panel, and later calls
        // then stop at the check above. The number runs on across floors: floor 3 with index 4
        // gives (3 - 1) * 10 + 1 + 4 = 25.
        m_animalTrialUI.SetActive(waveIndex < WavesPerTrialFloor);
        m_animalTrialNum?.Text =
            $"{(JxUIDataMgr.Instance.m_animalTrialFloor - 1) * WavesPerTrialFloor + 1 + waveIndex}";
    }

    private void ShowBattleChatOption()
    {
        // Selects the row of the chat table for this kind of battle. 0 means no chat menu, which
        // is also the result for a double PvE battle in single mode.
        int chatType = JxBattleDataMgr.CurrType switch
        {
            E_REAL_PVP or E_FairBattle => 1,
            E_PVP_ROYAL => 2,
            E_PVP_MULTY => 3,
            E_PVE_DOUBLE when !JxDupMgr.IsSingleMode => 4,
            _ => 0,
        };
        if (chatType == 0)
            return;
        var menu = ResourceMgr.CreateUiPrefab<JxBattleSeleFaceMgr>(
            Store.IsRoyalPvp() ? "SeleFaceRoot2" : "SeleFaceRoot",
            m_battleUiPanel.Object
        );
        menu.Object.LocalPosition = Store.IsRoyalPvp() ? new(-600, 60, 0) : new(617, 8, 0);
        var table = JxPersonalityDataMgr.SharedInstance.Data;
        var ids = table.m_fightChatTypeList.Find(row => row.m_fightchatType == chatType)?.m_fightchatContent.Split(',')
            ?? [];
        // Ids without a row in the table come back as null and are dropped by OfType, so "3,7"
        // with no row 7 offers one entry. A missing chat type gives an empty menu.
        menu.Init([
            .. ids.Select(id => table.m_fightChatIdList.Find(row => row.m_fightchatId == JxUtils.ParseInt(id)))
                .OfType<JxFightChatIdInfo>(),
        ]);
    }

    private IEnumerator Fade()
    {
        if (m_staIsHide)
            m_megaBtn?.SetActive(false);
        // The goal is fixed when the routine starts, so a change of m_staIsHide needs a restart.
        // The exact comparison in the loop ends because MoveTowards stops on the goal and does not
        // overshoot.
        float goal = m_staIsHide ? HiddenAlpha : 1;
        while (m_battleUiPanel.Alpha != goal)
        {
            m_battleUiPanel.Alpha = Maths.MoveTowards(m_battleUiPanel.Alpha, goal, Clock.Delta * FadeSpeed);
            yield return null;
        }
    }
}
