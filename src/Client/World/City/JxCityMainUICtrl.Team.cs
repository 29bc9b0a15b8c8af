/*
 * Heals the player's team from the city screen. RecoverCharacter sends the player off with a
 * remark when all creatures are in full state, offers the month card or the walk to the doctor
 * when the perk is missing, and otherwise has the price in gold confirmed and sends the request.
 * Sound and effects wait for the server's answer, which reaches OnHealed through
 * OnBelongingsMessage.
 */
namespace Fernreach.Client.World.City;

// Healing from afar.
public sealed partial class JxCityMainUICtrl
{
    private const string HealEffect = "110011";
    private const float HealSeconds = 1.5f;

    [Bound]
    private Grid m_recoverEffectNode = null!;

    /// <summary>Says why nothing answers while the team is being healed.</summary>
    [Bound]
    private SceneObject m_healing = null!;

    /// <summary>
    /// Asks the team data on each use, so it is not a list kept by the screen.
    /// </summary>
    private static List<Card> Team => JxTeamsData.SharedInstance.GetPveTeamCardList();

    /// <summary>Offers healing on the spot to holders of the month card, and the way to the nurse to everybody.</summary>
    public static void RecoverCharacter()
    {
        if (JxCharacterDataMgr.IsAllPbCharacterListStateMax())
            JxPopupWindow.ShowPopupWindow(JxTeamsData.RemarkOnHealth("FULL_ALL_PET_STATE"));
        else if (!JxMonthCardDataMgr.Instance.MonthCardFunctionIsOpen(MonthCardPerk.RemoteRecovery))
            OfferCardOrWalk(MonthCardPerk.RemoteRecovery, "NO_MONTH_RECOVER", "GO_CHARACTER_CENTRE", GoToCentre);
        else
        {
            // The price shown comes from the local table; the request below is sent without an
            // amount.
            var price = JxPersonalityDataMgr.SharedInstance.GetLocalTypeValueInfo(TypedConstant.RemoteRecoveryGold);
            JxQueryWindow.ShowQueryWindow(
                Localization.Get("LONG_DISTANCE_RECOVER"),
                Localization.Get("COST_GOLD_RECOVER"),
                Localization.Get("ROSTER_HEAL"),
                Localization.Get("GO_CHARACTER_CENTRE"),
                () => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PET_RECOVER_1422, new CardResumeCS()),
                GoToCentre,
                isOneBtn: false,
                isCost: true,
                JxUtils.ParseInt(price?.m_nums),
                JxQueryWindow.CostType.E_GOLD,
                expendTitle: null,
                isbgClose: true
            );
        }
    }

    private static void GoToCentre()
    {
        if (JxCharacterWindow.GetInstance() != null)
            JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_CHARACTER);
        WalkToNpc(area => area.m_doctorNpc);
    }

    public void OnHealed()
    {
        JxPopupWindow.ShowText("RECOVER_SUCC");
        m_healing.SetActive(true);
        CallLater(() => m_healing.SetActive(false), HealSeconds);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_RB_RECOVER);
        // Effects left from an earlier healing go first. Then one is made for each team member,
        // and the grid is arranged once all are in it.
        m_recoverEffectNode.Object.DestroyChildren();
        foreach (var _ in Team)
            ResourceMgr
                .CreateEffectByAb(m_recoverEffectNode.Object, Vector3.Zero, HealEffect)
                .Add<DestroyAfterTime>()
                .lifetime = HealSeconds;
        m_recoverEffectNode.Arrange();
        // The notice, the effects and the lock share HealSeconds, so that they end together.
        JxLockScreenWindow.Create(HealSeconds);
    }
}
