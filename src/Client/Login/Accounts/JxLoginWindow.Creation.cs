/*
 * Leads a new account into role creation and sends off the name, gender and model chosen there.
 * OpenCreateAniUI is the entry, called when the game server reports an account without a player:
 * review mode shows the window's own form, while otherwise LoginOpening plays and then
 * m_OpenAnimation comes up. On the form, the gender buttons and the name field fill the state that
 * OnClickMakeOKBtn passes to Heroes.Create.
 */
namespace Fernreach.Client.Login.Accounts;

// The way into role creation, and the window's own plain form, which stands in for the creation scene in review mode.
public sealed partial class JxLoginWindow
{
    private const int MaxNameWidth = 16;
    private const float NameFadeSeconds = 0.3f;

    private const int FirstBattleStartDialog = 500020001;
    private const int FirstBattleEndDialog = 500020007;

    [Bound]
    private SceneObject m_playerCreatorPanel = null!;

    [Bound]
    private SceneObject m_MakePlayer = null!;

    [Bound]
    private SceneObject m_printNamePanel = null!;

    [Bound]
    private TextInput m_playerCInput = null!;

    [Bound]
    private SceneObject m_playerCRandNameBtn = null!;

    [Bound]
    private SceneObject m_playerCBackBtn = null!;

    [Bound]
    private SceneObject m_MakePlayerBoyBtn = null!;

    [Bound]
    private SceneObject m_MakePlayerGirlBtn = null!;

    [Bound]
    private SceneObject m_MakePlayerOKBtn = null!;

    /// <summary>
    /// Gender and model change as a pair in the two button handlers; the male defaults serve a
    /// player who presses OK without choosing.
    /// </summary>
    private int m_PlayerGender = Heroes.Male;
    private string m_Modename = HeroModels.Male;

    /// <summary>
    /// Counts UTF-16 units, so a character stored as a surrogate pair counts twice.
    /// </summary>
    public static int GetHanNumFromString(string text) => text.Length - GetABCNumFromString(text);

    public static int GetABCNumFromString(string text) => text.Count(char.IsAscii);

    [Unused]
    public static void StartFirstBattle()
    {
        var battle = JxInstanceItem.NewInfo(JxInstanceType.E_FIRST_BATTLE);
        battle.m_localLevelInfo.m_waveList.Add(
            new()
            {
                m_id = 1,
                m_startDialog = FirstBattleStartDialog,
                m_endDialog = FirstBattleEndDialog,
            }
        );
        JxAppManager.m_staIsFirstBattle = true;
        JxInstanceItem.GoBattle(battle);
    }

    public void ShowPrintNamePanel() => m_printNamePanel.TweenAlpha(1f, NameFadeSeconds);

    private void OpenCreateAniUI()
    {
        m_buttonPanel.SetActive(false);
        m_loginPanel.SetActive(false);
        IsSkip = false;
        ShowOwnForm(JxAppManager.IsApCheck());
        // Outside review mode ShowOwnForm(false) has just switched m_mainLogin on, so hiding it
        // must come after that call.
        m_mainLogin.SetActive(false);
        if (JxAppManager.IsApCheck())
            return;
        // The set stands behind this window, in the place of its picture.
        Object.Child("Camera/BgPanel").SetActive(false);
        LoginOpening.Play(() => m_OpenAnimation.SetActive(true));
    }

    private void ShowOwnForm(bool isShown)
    {
        m_mainLogin.SetActive(!isShown);
        m_playerCreatorPanel.SetActive(isShown);
        m_MakePlayer.SetActive(isShown);
        if (isShown)
            ShowPrintNamePanel();
    }

    private void OnClickBoyBtn() => (m_PlayerGender, m_Modename) = (Heroes.Male, HeroModels.Male);

    private void OnClickGirlBtn() => (m_PlayerGender, m_Modename) = (Heroes.Female, HeroModels.Female);

    private void RandPlayerName() =>
        m_playerCInput.Text = JxNameRandom.SharedInstance.GetRandName(m_playerCInput.Text) ?? "";

    private void OnClickMakeOKBtn()
    {
        var name = m_playerCInput.Text;
        // Non-ASCII characters count double: "ab" with three Han characters is 2 + 2 * 3 = 8 wide.
        // Eight Han characters just fit at 16; nine make 18, and AcceptName is told that the name
        // is too wide.
        if (Heroes.AcceptName(name, GetABCNumFromString(name) + 2 * GetHanNumFromString(name) > MaxNameWidth))
            Heroes.Create(name, m_PlayerGender, m_Modename);
    }

    private void PlayerCPanelBack()
    {
        // Undoes OpenCreateAniUI; ShowOwnForm(false) also brings m_mainLogin back.
        m_buttonPanel.SetActive(true);
        ShowOwnForm(false);
    }

    private void LoginGameServerSucc()
    {
        ShowOwnForm(false);
        JxQueryWindow.Tell("LOGIN_LOG_IN", "Login game server successful\nYou can purchase now");
    }
}
