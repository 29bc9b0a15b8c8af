/*
 * Asks the player to confirm, then sends one request for each creature and finishes once all of
 * them have been accepted. F_Create first checks that the storage has room for those who leave the
 * adventure team, then builds the window and fills it. OnConfirmListen sets the count of open
 * requests, NetworkProc counts it down, and DelayDownFormation updates the local data, tells the
 * listeners and destroys the window.
 */
namespace Fernreach.Client.Creatures.Teams;

/// <summary>Takes creatures off all their teams, so that they can be used for something else.</summary>
public class JxDownFormationWindow : Component
{
    /// <summary>The changed teams follow the reply.</summary>
    private const float EndingDelay = 0.1f;

    [Bound]
    public Label m_TitleLabel = null!;

    [Bound]
    public Label m_ContentLabel = null!;

    [Bound]
    public Label m_RightBtnLabel = null!;

    [Bound]
    public Grid m_Grid = null!;

    private List<Card> m_DownCards = [];
    /// <summary>
    /// Accepted replies still to come. Each confirmation sets it anew.
    /// </summary>
    private int _unanswered;

    public static void Create(Card card) =>
        F_Create(
            [card],
            Localization.Get("PET_FORMATION"),
            Localization.Get("PET_FORMATIONING"),
            Localization.Get("DOWN_FORMATION")
        );

    public static void F_Create(List<Card> cards, string? title, string? content, string? buttonName)
    {
        // Team members take no room in the storage, so they are subtracted here and those about to
        // leave are added below. With 200 owned, 6 in the team and 2 leaving, 194 + 2 = 196 must
        // fit. If no storage data is there, the comparison with null is false and the window
        // opens.
        var stored =
            JxCharacterDataMgr.SharedInstance.GetPbCharacterList().Count
            - JxTeamsData.SharedInstance.GetPveTeamHeroAmount();
        if (
            GetCanDownCard(cards).Count is > 0 and var leaving
            && stored + leaving > JxAppManager.v_Instance.m_Computerdata?.cardBagContent
        )
        {
            JxPopupWindow.ShowText("ACTIVITY_TITLE_54");
            return;
        }
        // An empty title replaces all three texts, even if the caller passed a content or a button
        // name.
        if (string.IsNullOrEmpty(title))
            (title, content, buttonName) = (
                Localization.Get("ACTIVITY_TITLE_50"),
                Localization.Get("RESEARCH_8"),
                Localization.Get("RESEARCH_9")
            );
        var window = CreateDownWindow();
        (window.m_TitleLabel.Text, window.m_ContentLabel.Text, window.m_RightBtnLabel.Text) = (
            title,
            content ?? "",
            buttonName ?? ""
        );
        window.ShowCard(cards);
    }

    public static JxDownFormationWindow CreateDownWindow() =>
        ResourceMgr.CreateUiPrefab<JxDownFormationWindow>("DownFormationWindow_UI_Root");

    public static List<Card> GetCanDownCard(List<Card> cards) =>
        cards.FindAll(JxCharacterDataMgr.SharedInstance.IsPetPveFormationing);

    public void ShowCard(List<Card> cards)
    {
        m_DownCards = cards;
        cards.ForEach(card => JxUICharacterReviewSlot.CreateByCardInfo(card, true, m_Grid.Object));
        m_Grid.Arrange();
    }

    protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);

    private void OnCloseListen() => Object.Destroy();

    private void OnConfirmListen()
    {
        // Set before the first request goes out, so that each reply finds the full count. With no
        // creatures no reply would ever come, so the window closes at once.
        _unanswered = m_DownCards.Count;
        if (_unanswered == 0)
            Object.Destroy();
        foreach (var card in m_DownCards)
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_DOWN_FORMATION_1503,
                new EasyShuttleOfExitFormationCS { petId = card.id }
            );
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // The order of the conditions matters: the count drops only for an accepted reply of this
        // kind. Three creatures need three accepted replies before the ending is scheduled.
        if (msg.msgType == ProtocolId.E_DOWN_FORMATION_1503 && msg.Accept() && --_unanswered == 0)
            CallLater(DelayDownFormation, EndingDelay);
    }

    private void DelayDownFormation()
    {
        var hub = JxUIDataMgr.Instance;
        // RemoveAll also gives the number removed, which picks the message at the end.
        var wasTraining =
            hub.GetTrainingCards().RemoveAll(card => JxCharacterWindow.IsRepeatSerdId(card.id, m_DownCards)) > 0;
        if (JxCharacterWindow.IsRepeatSerdId(hub.m_AllianceInfo.guardianId, m_DownCards))
            hub.m_AllianceInfo.guardianId = 0;
        // The flag is only ever raised here; one that is already set stays set.
        hub.m_downPet |= Scene.Find("JxFetters") != null;
        // Comes before the broadcast, so that listeners are called after the team data has been
        // told to update.
        JxTeamsData.SharedInstance.UpdateAllRealData();
        m_DownCards.ForEach(card => Messenger.Broadcast(JxMacro.DOWN_FORMATION_TEAM, card));
        JxPopupWindow.ShowText(wasTraining ? "DOWN_TRAINING" : "DOWN_FORMATION_SUCC");
        Object.Destroy();
    }
}
