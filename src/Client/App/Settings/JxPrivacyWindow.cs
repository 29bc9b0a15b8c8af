/*
 * Leads the player through one or two legal texts in a single window. Create builds the window and
 * SetInfo shows the first text; each press of the agree button then either moves on to the policy
 * or stores the consent, runs the callback and destroys the window.
 */
namespace Fernreach.Client.App.Settings;

/// <summary>Shows the user agreement, the privacy policy or both in turn, and asks for consent. Refusing quits.</summary>
public sealed class JxPrivacyWindow : Component
{
    public const int BothDocuments = 0;
    public const int UserAgreement = 1;
    public const int PrivacyPolicy = 2;

    private const string ConsentKey = "PrivacyVal";

    [Bound]
    private SceneObject m_quitBtn = null!;

    [Bound]
    private SceneObject m_agreeBtn = null!;

    [Bound]
    private Label m_tipsLb = null!;

    [Bound]
    private Label m_titleLb = null!;

    // The built-in wordings, for a channel that ships none of its own.
    [Bound]
    private string m_texAsset = "";

    [Bound]
    private string m_companyTxtAsset = "";

    private Callback? m_onAgreeCb;
    private int m_showType;
    private int m_step;

    public static bool HasAgreed
    {
        get => Preferences.GetInt(ConsentKey) != 0;
        set => Preferences.SetInt(ConsentKey, value ? 1 : 0);
    }

    public static void Create(Callback? cb, int showType) =>
        ResourceMgr.CreateUiPrefab<JxPrivacyWindow>("PrivacyWindow_UI").SetInfo(cb, showType);

    public void SetInfo(Callback? cb, int showType)
    {
        (m_onAgreeCb, m_showType) = (cb, showType);
        // BothDocuments starts with the user agreement. Values other than 0 and 1 show the policy.
        Show(isPolicy: showType is not (BothDocuments or UserAgreement));
    }

    protected override void OnStart()
    {
        m_quitBtn.OnClick(OnQuitBtnEvent);
        m_agreeBtn.OnClick(OnAgreeBtnEvent);
    }

    private static void OnQuitBtnEvent() => Engine.Devices.App.Quit();

    private void Show(bool isPolicy)
    {
        var (title, file, builtIn) = isPolicy
            ? ("PRIVACY", "PrivacyText", m_companyTxtAsset)
            : ("PRIVACY_USER", "UserPrivacyText", m_texAsset);
        // With a privacy type other than 0, the user agreement is looked for at
        // /Xml/RC2/UserPrivacyText_1.rc2.
        var path = $"/Xml/RC2/{file}{(JxPlatformDataMgr.SharedInstance.GetPrivacyType() == 0 ? "" : "_1")}.rc2";
        m_titleLb.Text = Localization.Get(title);
        m_tipsLb.Text = ShippedFile.Exists(JxFileUtils.GetFilePath(path))
            ? JxFileUtils.ReadXmlFile(path, false)
            : builtIn;
        // Both texts share this label, so the policy would otherwise open where the agreement was
        // scrolled to.
        m_tipsLb.GetInParents<ScrollView>()?.ResetPosition();
    }

    private void OnAgreeBtnEvent()
    {
        // The step is counted for BothDocuments alone: the first press sees 0 and shows the
        // policy, the second sees 1 and goes on to consent. A single document is agreed to at the
        // first press.
        if (m_showType == BothDocuments && m_step++ == 0)
        {
            Show(isPolicy: true);
            return;
        }
        // Stored before the callback, which can therefore already rely on HasAgreed.
        HasAgreed = true;
        m_onAgreeCb?.Invoke();
        Object.Destroy();
    }
}
