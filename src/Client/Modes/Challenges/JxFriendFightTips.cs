/*
 * Announces unanswered challenges on the main screen with swinging blades and a tip that slides
 * out. On enabling it subscribes, returns to rest and asks the store to announce what is waiting;
 * that broadcast comes back through ReceiveNewInvite, which starts the animation and opens the
 * tip. Later updates put it back to rest once the store counts no waiting challenge. The number
 * and names shown are read from JxInteractionDataMgr in ShowTips, so the count carried by the
 * broadcast is not used.
 */
namespace Fernreach.Client.Modes.Challenges;

/// <summary>The main screen's way to challenges and rings. It stirs while a challenge waits for an answer.</summary>
public sealed class JxFriendFightTips : Component
{
    private const float TipSeconds = 5;

    [Bound]
    private Label tipsTextLabel = null!;

    /// <summary>Who waits for an answer.</summary>
    [Bound]
    private Label _names = null!;

    [Bound]
    private SceneObject showTipsBtn = null!,
        checkBtn = null!,
        m_VsObj = null!,
        m_EffectPar = null!;

    [Bound]
    private ScaleTween m_Animator = null!;

    /// <summary>Slides the tip out from behind its button.</summary>
    [Bound]
    private PositionTween tween = null!;

    /// <summary>Swing the two blades.</summary>
    [Bound]
    private RotationTween m_leftRotation = null!,
        m_rightRotation = null!;

    private bool m_IsShow;

    private static JxInteractionDataMgr Store => JxInteractionDataMgr.SharedInstance;

    protected override void OnCreate()
    {
        checkBtn.OnClick(OnClickCheckInfo);
        // Tied to the object's life rather than to its being enabled: Offer may have switched the
        // object off, and the level-up that unlocks challenges must still reach it.
        this.WhileAlive.Add<int>(JxMacro.CST_PLAYER_LEVEL_UP, _ => Offer());
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.Add<int>(JxMacro.CST_HAVE_NEW_INVITE, ReceiveNewInvite)
            .Add<FriendFightMsg>(JxMacro.CST_FRIEND_FIGHT_UPDATE, _ => CalmDownIfAnswered())
            .Add(JxMacro.CST_CLOSE_FIGHT_WINDOW, ResetRotation);
        // The reset comes before CheckNewInvite, which broadcasts to the listener added above; a
        // reset after it would still the blades and hide the tip again.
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

    private void PlayRotaionAnim() => Stir(true);

    private void ResetRotation()
    {
        Stir(false);
        m_Animator.Object.LocalScale = Vector3.One;
        m_leftRotation.Sample(0);
        m_rightRotation.Sample(0);
        ShowTips(false);
    }

    private void Stir(bool isLively)
    {
        m_VsObj.IsActive = m_EffectPar.IsActive = showTipsBtn.IsActive = isLively;
        m_Animator.Enabled = m_leftRotation.Enabled = m_rightRotation.Enabled = isLively;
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
        m_IsShow = isShown;
        tween.Play(forward: isShown);
        showTipsBtn.LocalEulerAngles = isShown ? new(0, 0, 180) : Vector3.Zero;
        int waiting = Store.HaveNewInvite();
        tipsTextLabel.Text =
            waiting < 1 ? Localization.Get("INVITE_TIPS_NONE") : Localization.Format("INVITE_TIPS", waiting);
        _names.Text = string.Join(", ", Store.Waiting.Select(fight => fight.name));
        // Stopping first gives a repeated call its full five seconds, and a tip closed by hand
        // leaves no timer behind that would toggle it open again.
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
