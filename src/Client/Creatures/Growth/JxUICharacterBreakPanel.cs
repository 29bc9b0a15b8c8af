/*
 * Shows what the next star costs and gives a creature, and carries out the raise. F_Update draws
 * the page from a card and the star table. DoBreakEvent notes the team's power and sends the
 * request, NetworkProc hears the reply, StarLvUp plays the effect, and DelayToLvUp redraws and
 * tells the other views 0.3 seconds later. The power noted before the request is kept in
 * m_oldPowerValue until that last step, which hands it to the power window.
 */
namespace Fernreach.Client.Creatures.Growth;

/// <summary>The star page.</summary>
public class JxUICharacterBreakPanel : GrowthPage
{
    /// <summary>Lets the effect begin before the numbers change.</summary>
    private const float RefreshDelay = 0.3f;

    private static readonly Color Met = Color.FromBytes(59, 149, 76);
    private static readonly Color Lacking = Color.FromBytes(230, 81, 59);

    [Bound]
    public Grid m_upgradeStarItemNode = null!;

    [Bound]
    public Grid m_currStarNode = null!;

    [Bound]
    public Grid m_nextStarNode = null!;

    [Bound]
    public Label m_currNameLabel = null!;

    [Bound]
    public Label m_nextNameLabel = null!;

    [Bound]
    public Label m_needSpeLvLabel = null!;

    [Bound]
    public SceneObject m_abilityNode = null!;

    [Bound]
    public SceneObject m_abilityNull = null!;

    [Bound]
    public SceneObject m_stuffPanel = null!;

    [Bound]
    public SceneObject m_TitleObj = null!;

    [Bound]
    public SceneObject m_upgradeStarBtnRed = null!;

    [Bound]
    private HitBox _raise = null!;

    private readonly List<JxUICharacterAbilityChangeItem> m_attrItemList = [];
    private int m_oldPowerValue;

    public void Show(JxUICharacterBaseItem item) => F_Update(item.m_pbCharacter);

    /// <summary>
    /// Draws the card it is given and does not assign m_ShowCard, which the request and the delayed
    /// redraw use.
    /// </summary>
    public override void F_Update(Card card)
    {
        var species = JxCharacterDataMgr.SpeciesOf(card);
        // A null step stands for an unknown species, a card at its cap or a star the table has no
        // step for. All three end in the same view, with the stuff and ability nodes hidden and
        // m_abilityNull shown.
        var step = species == null || IsAtCap(card) ? null : Store.Table.StarStep(species, card.star);
        SetStar(card);
        m_abilityNull.SetActive(step == null);
        JxUtils.ActiveGameObjects([m_stuffPanel, m_abilityNode], step != null);
        GrowthViews.SetStarNum(card.star, m_currStarNode);
        // A card at star 3 with a step shows 3 and 4; without a step both rows show 3.
        GrowthViews.SetStarNum(step == null ? card.star : card.star + 1, m_nextStarNode);
        JxCharacterDataMgr.SetNameByQuality(card, species, m_currNameLabel);
        JxCharacterDataMgr.SetNameByQuality(card, species, m_nextNameLabel);
        if (step != null)
        {
            GrowthViews.ShowCosts(
                m_upgradeStarItemNode,
                step.m_itemList.Select(item => (item.m_itemId, item.m_amount))
            );
            ChangeAbilityData(card);
            m_needSpeLvLabel.Text = Localization.Format(
                "BREAK_NEED_SPE_LV",
                Localization.Format("AWAKE_3", step.m_needSpeLv)
            );
            // A creature awakened to 2 meets a need of 2 and gets the Met colour, one at 1 gets
            // Lacking. A need of 0 hides the label altogether.
            m_needSpeLvLabel.Color = card.awakenLevel >= step.m_needSpeLv ? Met : Lacking;
            m_needSpeLvLabel.SetActive(step.m_needSpeLv > 0);
        }
        SetUpgradeStarRedPoint(card);
    }

    public void SetUpgradeStarRedPoint(Card card) =>
        GrowthViews.ShowRedDot(
            m_upgradeStarBtnRed,
            enCharacterWindowsType.UpgradeStar,
            card,
            JxCharacterRedPointDataMgr.GetInstance().CheckUpgradeStarRedPoint(card)
        );

    public void StarLvUp()
    {
        // The next star is dearer, which a slow double click has not read.
        _raise.Rest();
        JxCharacterWindow.PlayEff(Details?.m_updataStarEffGo);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_CHARACTER_ABILITY_BREAK);
        CallLater(DelayToLvUp, RefreshDelay);
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        // The type is tested first, so Accept is not called on replies that belong to other
        // requests.
        if (msg.msgType == ProtocolId.E_CHARACTER_UPGRADE_STAR_1405 && msg.Accept())
            StarLvUp();
    }

    /// <summary>
    /// The larger of the two numbers is the limit, so a card's own cap can lift it above the
    /// constant but not bring it below.
    /// </summary>
    private static bool IsAtCap(Card card) =>
        card.star >= Math.Max(card.starCapped, JxCharacterDataMgr.CST_MAX_STAR_LV);

    /// <summary>The title speaks of stars to come, so it goes at the highest.</summary>
    private void SetStar(Card card) =>
        m_TitleObj.SetActive(card.star < JxUtils.ParseInt(Localization.Get("TQF_CHANGE_STAR_MAX_LV")));

    /// <summary>
    /// Compares the card with a preview one star higher. F_Update calls this when a step exists, so
    /// the star shown is one that can be reached.
    /// </summary>
    private void ChangeAbilityData(Card card) =>
        GrowthViews.ShowStatChange(
            m_abilityNode,
            m_attrItemList,
            card,
            GrowthViews.Preview(card, copy => copy.star++),
            isLong: true
        );

    private void DoBreakEvent()
    {
        // At the cap the player gets a message and no request leaves, so m_oldPowerValue stays as
        // it was.
        if (IsAtCap(m_ShowCard))
        {
            JxPopupWindow.ShowText("STAR_LV_UP");
            return;
        }
        // Has to be read before the raise takes effect, or the power window would have no earlier
        // value to compare with.
        m_oldPowerValue = JxTeamsData.TeamPower;
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_CHARACTER_UPGRADE_STAR_1405,
            new CardUpStarCS { cardId = m_ShowCard.id }
        );
    }

    private void DelayToLvUp()
    {
        // m_ShowCard is read when the delay ends, so the page shows whatever that card holds by
        // then.
        F_Update(m_ShowCard);
        GrowthViews.AnnounceChange(m_ShowCard);
        Messenger.Broadcast(JxMacro.CST_CHARACTER_STAR_LV_UP);
        Messenger.Broadcast(JxMacro.CST_CHARACTER_UPDATE_RED_POINT);
        JxCharacterWindow.AddPowerWindow(m_oldPowerValue);
    }
}
