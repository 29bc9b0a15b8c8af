/*
 * Shows a creature's present and next quality with the costs and the level needed, and carries out
 * the raise. SetData takes the card and F_Update draws it. BreakListen notes the team's power and
 * sends the request, and an accepted reply leads after 0.1 seconds to PlaySuccEff. That announces
 * the change, redraws from showCard, shows the power against m_oldPowerValue and runs the effect
 * for two seconds.
 */
namespace Fernreach.Client.Creatures.Growth;

/// <summary>Raises a creature's quality.</summary>
public class JxUICharacterUpgradePanel : WindowPopupBase
{
    /// <summary>The creature's new record follows the reply.</summary>
    private const float RefreshDelay = 0.1f;
    private const float EffectSeconds = 2;

    [Bound]
    public UIBreakFrame m_BreakFrame = null!;

    [Bound]
    public Label m_upgradeNeedLvLabel = null!;

    [Bound]
    public Grid m_breakExpendNode = null!;

    [Bound]
    public SceneObject m_breakbtn = null!;

    [Bound]
    public SceneObject m_abilityNode = null!;

    [Bound]
    public SceneObject m_abilityMaxState = null!;

    [Bound]
    public SceneObject m_updradeQualityBtnRed = null!;

    [Bound]
    public SceneObject m_effectRoot = null!;

    private readonly List<JxUICharacterAbilityChangeItem> m_attrItemList = [];
    private Card showCard = null!;
    private SceneObject? m_objEff;
    private int m_oldPowerValue;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    public override void SetData(WindowPopupModeBase data)
    {
        // The data must be a WP_UpgradeData, or the cast throws. The redraw below reads the field
        // when it runs, so it follows a card that F_Update has put there since.
        showCard = ((WP_UpgradeData)data).v_Card;
        this.DrawFromStores(() => F_Update(showCard));
    }

    public void F_Update(Card card)
    {
        showCard = card;
        SetLabelTips(card);
        var (isAtLimit, needLv) = (IsAtLimit(card), Store.GetCharacterUpgradeLv(card.cardId, card.quality));
        m_upgradeNeedLvLabel.Text = isAtLimit
            ? Localization.Get("UPGRADE_LIMIT")
            : Localization.Format("UPGRADE_NEED_LV", needLv);
        // With a need of 30, a creature at 28 sees the text and one at 30 does not. At the limit
        // it is shown whatever the level.
        m_upgradeNeedLvLabel.SetActive(isAtLimit || card.level < needLv);
        m_breakbtn.SetActive(!isAtLimit);
        // At the limit, or when the store has no list, the costs are empty. ShowCosts is still
        // called, with nothing to show.
        var costs = isAtLimit ? [] : Store.GetCharacterUpgradeExpendList(card.cardId, card.quality) ?? [];
        GrowthViews.ShowCosts(m_breakExpendNode, costs.Select(item => (item.m_itemId, item.m_itemAmount)));
        ChangeAbilityData(card);
        SetUpgradeQualityRedPoint(card);
    }

    public void ChangeAbilityData(Card card)
    {
        (m_abilityMaxState.IsActive, m_abilityNode.IsActive) = (IsAtLimit(card), !IsAtLimit(card));
        // The comparison is skipped at the limit, where there is no higher quality to compare
        // with.
        if (m_abilityNode.IsActive)
            GrowthViews.ShowStatChange(m_abilityNode, m_attrItemList, card, Raised(card));
    }

    public void SetUpgradeQualityRedPoint(Card card) =>
        GrowthViews.ShowRedDot(
            m_updradeQualityBtnRed,
            enCharacterWindowsType.Upgrade,
            card,
            JxCharacterRedPointDataMgr.GetInstance().CheckUpgradeQualityRedPoint(card)
        );

    public void PlaySuccEff()
    {
        // The next step is dearer, which a slow double click has not read.
        m_breakbtn.Require<HitBox>().Rest();
        Messenger.Broadcast(JxMacro.CST_CHARACTER_UPDATE_RED_POINT);
        GrowthViews.AnnounceChange(showCard);
        F_Update(showCard);
        JxCharacterWindow.AddPowerWindow(m_oldPowerValue);
        // Turned off and on again, so that an effect still showing from the last raise starts
        // over.
        HideEffect();
        m_objEff?.SetActive(true);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_RB_UPGRADE);
        // Drops the hide left from an earlier raise. With raises at 0 and 1.5 seconds, the first
        // hide would come at 2 and cut the second effect to half a second.
        CancelCall(HideEffect);
        CallLater(HideEffect, EffectSeconds);
    }

    protected override void OnCreate() => m_objEff = JxCharacterWindow.LoadEff("Effects/Common/3100005", m_effectRoot);

    /// <summary>
    /// Replies are heard while the window is enabled.
    /// </summary>
    protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);

    /// <summary>
    /// The larger number is the limit, so a card's own cap can raise it above the constant but not
    /// lower it.
    /// </summary>
    private static bool IsAtLimit(Card card) =>
        card.quality >= Math.Max(card.qualityCapped, JxCharacterDataMgr.CST_MAX_QUALITY_LV);

    private static Card Raised(Card card) => GrowthViews.Preview(card, copy => copy.quality++);

    private void SetLabelTips(Card card)
    {
        m_BreakFrame.SetHeadInfo(card, bIsCur: true);
        m_BreakFrame.SetHeadInfo(Raised(card), bIsCur: false);
    }

    private void HideEffect() => m_objEff?.SetActive(false);

    private void BreakListen()
    {
        // Read before the request, because PlaySuccEff needs the power from before the raise.
        m_oldPowerValue = JxTeamsData.TeamPower;
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_CHARACTER_UPGRADE_QUALITY_1404,
            new CardUpQualityCS { cardId = showCard.id }
        );
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // Accept is called for this window's own reply and not for others, as the type is tested
        // first.
        if (msg.msgType == ProtocolId.E_CHARACTER_UPGRADE_QUALITY_1404 && msg.Accept())
            CallLater(PlaySuccEff, RefreshDelay);
    }
}
