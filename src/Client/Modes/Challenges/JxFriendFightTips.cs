namespace Fernreach.Client.Modes.Challenges;

/// <summary>The main screen's way to challenges and rings. It stirs while a challenge waits for an answer.</summary>
public sealed class JxFriendFightTips : Component
{
    private const float TipSeconds = 5;

    [Bound]
    private Label tipsTextLabel = null!;

    [Bound]
    private SceneObject showTipsBtn = null!,
        m_VsObj = null!,
        m_EffectPar = null!;

    [Bound]
    private ScaleTween m_Animator = null!;

    private bool m_IsShow;

    private static JxInteractionDataMgr Store => JxInteractionDataMgr.SharedInstance;

    protected override void OnCreate() => this.WhileAlive.Add<int>(JxMacro.CST_PLAYER_LEVEL_UP, _ => Offer());

    protected override void OnEnable()
    {
        this.WhileEnabled.Add<int>(JxMacro.CST_HAVE_NEW_INVITE, ReceiveNewInvite)
            .Add<FriendFightMsg>(JxMacro.CST_FRIEND_FIGHT_UPDATE, _ => CalmDownIfAnswered())
            .Add(JxMacro.CST_CLOSE_FIGHT_WINDOW, ResetRotation);
        ResetRotation();
        Store.CheckNewInvite();
        Offer();
    }

    private void Offer() => Object.SetActive(JxInteractionDataMgr.OffersChallenges);

    private void ReceiveNewInvite(int count)
    {
        PlayRotaionAnim();
        ShowTips(true);
    }

    private void PlayRotaionAnim() => m_VsObj.IsActive = m_EffectPar.IsActive = m_Animator.Enabled = true;

    private void ResetRotation()
    {
        m_VsObj.IsActive = m_EffectPar.IsActive = m_Animator.Enabled = false;
        m_Animator.Object.LocalScale = Vector3.One;
        ShowTips(false);
    }

    private void CalmDownIfAnswered()
    {
        if (Store.HaveNewInvite() == 0)
            ResetRotation();
    }

    private void OnClickCheckInfo() => JxFriendFightWindow.Create();

    private void OnClickShowTips() => ShowTips(!m_IsShow);

    private void ShowTips(bool isShown)
    {
        showTipsBtn.IsActive = m_IsShow = isShown;
        int waiting = Store.HaveNewInvite();
        tipsTextLabel.Text =
            waiting < 1 ? Localization.Get("INVITE_TIPS_NONE") : Localization.Format("INVITE_TIPS", waiting);
        StopRoutine(HideTips);
        if (isShown)
            StartRoutine(HideTips);
    }

    private IEnumerator HideTips()
    {
        yield return Wait.Seconds(TipSeconds);
        OnClickShowTips();
    }
}
