/*
 * Lets the player choose a hero and a name, and sends both to the server. OnCreate places the two
 * models, wires the buttons and starts with the male hero and a random name. Each choice goes
 * through Choose, which keeps gender and model name in step and shades the other hero. Confirming
 * checks the name, leaves the model name with CreationRuleMgr and sends the request.
 */
namespace Fernreach.Client.Login.Creation;

/// <summary>Where a new player picks one of the two heroes and a name.</summary>
public sealed class PlayerCreatorPanel : Component
{
    /// <summary>
    /// Limits the input field and is checked again on confirming.
    /// </summary>
    private const int MaxNameLength = 8;
    private const float WaitingSeconds = 2f;
    private const float UnchosenScale = 0.85f;

    /// <summary>The hero not chosen is smaller and stands in light shade.</summary>
    private static readonly Color Greyed = new(0.82f, 0.8f, 0.82f, 1f);

    [Bound]
    public TextInput m_playerCInput = null!;

    /// <summary>The panel's entrance, for templates that have one.</summary>
    [Unused]
    public ClipPlayer? m_ShowAni;

    [Bound]
    private SceneObject m_playerCRandNameBtn = null!;

    [Bound]
    private SceneObject m_MakePlayerBoyBtn = null!;

    [Bound]
    private SceneObject m_MakePlayerGirlBtn = null!;

    [Bound]
    private SceneObject m_MakeOKBtn = null!;

    [Bound]
    private SceneObject m_maleAvatarNode = null!;

    [Bound]
    private SceneObject m_femaleAvatarNode = null!;

    /// <summary>
    /// Changes only together with m_Modename, in Choose, as the request carries both.
    /// </summary>
    private int m_PlayerGender;
    private string m_Modename = HeroModels.Male;
    private SceneObject? m_maleAvatar;
    private SceneObject? m_femaleAvatar;

    [Unused]
    public void ShowFinish() => JxUtils.PlayAnimation(m_ShowAni, JxAvatarMgr.Idle, true);

    protected override void OnCreate()
    {
        m_maleAvatar = CreateAvatar(HeroModels.Male, m_maleAvatarNode);
        m_femaleAvatar = CreateAvatar(HeroModels.Female, m_femaleAvatarNode);
        m_playerCRandNameBtn.OnClick(RandPlayerName);
        m_MakePlayerBoyBtn.OnClick(OnClickBoyBtn);
        m_MakePlayerGirlBtn.OnClick(OnClickGirlBtn);
        m_MakeOKBtn.OnClick(OnClickMakeOKBtn);
        // Comes after both models are placed, because Choose scales and tints them.
        OnClickBoyBtn();
        m_playerCInput.Limit = MaxNameLength;
        RandPlayerName();
    }

    protected override void OnEnable()
    {
        // CreationRuleMgr hides and shows this panel, so the idle clips are started again whenever
        // it is enabled.
        JxUtils.PlayAnimation(m_maleAvatar, JxAvatarMgr.Idle, true);
        JxUtils.PlayAnimation(m_femaleAvatar, JxAvatarMgr.Idle, true);
    }

    private static SceneObject? CreateAvatar(string modelName, SceneObject node)
    {
        var model = Heroes.Place(modelName, node);
        // A model that could not be created stays null, and the rest of the panel works without
        // it.
        if (model != null)
            JxUtils.SetLayer(model, JxAvatarMgr.UiLayer);
        return model;
    }

    private static void SetAvatarGray(bool isGray, SceneObject? model)
    {
        model?.LocalScale = new(isGray ? UnchosenScale : 1f);
        // Inactive parts are tinted too. For a null model the list is empty and nothing happens.
        foreach (var part in model?.GetAllInChildren<ModelRenderer>(true) ?? [])
            part.Material.Color = isGray ? Greyed : Color.White;
    }

    private void OnClickBoyBtn() => Choose(Heroes.Male, HeroModels.Male);

    private void OnClickGirlBtn() => Choose(Heroes.Female, HeroModels.Female);

    private void Choose(int gender, string modelName)
    {
        (m_PlayerGender, m_Modename) = (gender, modelName);
        // Choosing the girl gives the male model scale 0.85 and the grey tint, and puts the female
        // back to scale 1 and white.
        SetAvatarGray(gender != Heroes.Male, m_maleAvatar);
        SetAvatarGray(gender != Heroes.Female, m_femaleAvatar);
    }

    /// <summary>To the login, as the player may have a character in the other edition or another realm.</summary>
    private static void OnClickBack() => JxAppManager.GobackToLoginWindow();

    /// <summary>
    /// The present text is passed in so that the new name differs from it. When none is found the
    /// field is emptied, and the player has to type one.
    /// </summary>
    private void RandPlayerName() =>
        m_playerCInput.Text = JxNameRandom.SharedInstance.GetRandName(m_playerCInput.Text) ?? "";

    private void OnClickMakeOKBtn()
    {
        // AcceptName itself tells the player what is wrong when the name is empty or longer than
        // 8.
        if (Heroes.AcceptName(m_playerCInput.Text, m_playerCInput.Text.Length > MaxNameLength))
            SendCreatePlayer();
    }

    private void SendCreatePlayer()
    {
        JxWaitingWindow.ShowWaitingWindow(WaitingSeconds);
        // Stored before the request goes out, so that the second phase knows which hero to show.
        CreationRuleMgr.GetInstance()?.m_ModeName = m_Modename;
        Heroes.Create(m_playerCInput.Text, m_PlayerGender, m_Modename);
    }
}
