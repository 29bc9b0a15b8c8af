/*
 * Leads a creature from its line and price to the show of its evolution. F_Update stores the card
 * and calls SelectionPet, which rebuilds the line and redraws the scroll view and the price; a
 * branch chosen in the popup arrives there too, by broadcast. An accepted reply goes from
 * NetworkProc to UpgradeQualitySucc, which opens the show. When that ends, FinishEvolution reads
 * the creature again and redraws the page.
 */
namespace Fernreach.Client.Creatures.Evolution;

/// <summary>A creature's line and the price of its next step.</summary>
public class JxUIEvolution : GrowthPage
{
    [Bound]
    public SceneObject m_RedObj = null!;

    public List<int> v_CurrentEvoList = [];

    private JxUIEvolutionScrollView? m_SrollView;
    private JxUIEvoluitionProp? m_Prop;
    private int fight;

    public override void F_Update(Card card)
    {
        m_ShowCard = card;
        m_RedObj.SetActive(DotTable.IsLit(Dot.Evolution, card));
        Messenger.Broadcast(JxMacro.CST_UPDATE_SPRITE_BTN_RED);
        SelectionPet(card.cardId, card.branchId, needMove: true);
    }

    public void SelectionPet(int cardId, int branchId, bool needMove)
    {
        // A chosen branch decides the line: species 5 with branch 7 asks for the line of 7, and
        // with branch 0 for that of 5. The list has to be set before F_SetExpentProp, which reads
        // it through this page.
        v_CurrentEvoList = Store.F_GetAllPetModeNameList(branchId != 0 ? branchId : cardId);
        m_SrollView?.F_ShowRB(v_CurrentEvoList, m_ShowCard.cardId, needMove, m_ShowCard.id);
        m_Prop?.F_SetExpentProp(m_ShowCard);
    }

    /// <summary>The creature's new record follows the reply, so the show still finds its old species.</summary>
    public void UpgradeQualitySucc(List<int> line)
    {
        // The team's power is noted before the show, and Wait hands this earlier value to
        // AddPowerWindow afterwards.
        fight = JxTeamsData.TeamPower;
        Messenger.Broadcast(JxMacro.HideEvolutionPopup, false);
        JxCharacterEvolutionWindow.Create(line, m_ShowCard, FinishEvolution);
        // Without a following creature in the team, the work ends here with the show already open.
        if (JxTeamsData.SharedInstance.GetPveTeamCardList().Find(card => card.following) is not { id: > 0 } follower)
            return;
        JxPlayer.sharedInstance.SetPetFollowSerdId([follower.id]);
        // Both conditions are needed: the follower has a mega form, and that form is the one
        // following now.
        bool isMega = follower.megaCardId > 0 && JxPlayer.sharedInstance.GetFollowPetId() == follower.megaCardId;
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_PET_FOLLOW_2008,
            new ChangeFollowingPetCS { cardId = follower.id, isMega = isMega }
        );
    }

    public void FinishEvolution(int evolvedSpeciesId)
    {
        Messenger.Broadcast(JxMacro.HideEvolutionPopup, true);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_CHARACTER_UPGRADE);
        Messenger.Broadcast(JxMacro.CST_CHARACTER_UPDATE_RED_POINT);
        // The creature is looked up by its own id, which finds it under its new species; if the
        // store has no such card, the old record is shown.
        var evolved = Store.GetPbCard(m_ShowCard.id) ?? m_ShowCard;
        GrowthViews.AnnounceChange(evolved);
        F_Update(evolved);
        Wait();
    }

    public void Wait() => JxCharacterWindow.AddPowerWindow(fight);

    protected override void NetworkProc(RspMsgCntx msg)
    {
        // Accept is called for the evolution reply alone, and a reply it turns down starts no
        // show.
        if (msg.msgType == ProtocolId.E_CHARACTER_EVOLUTION_1409 && msg.Accept())
            UpgradeQualitySucc(v_CurrentEvoList);
    }

    protected override void OnCreate() =>
        (m_SrollView, m_Prop) = (new(Object.Child("ScrollView")), new(Object.Child("Info"), this));

    protected override void OnEnable()
    {
        base.OnEnable();
        // The types have to match the broadcast in JxUIEvoCard.Select, which sends species, branch
        // and needMove.
        this.WhileEnabled.Add<int, int, bool>(JxMacro.E_SELECT_EVOLUTIOM_RB, SelectionPet);
        Messenger.Broadcast(JxMacro.CHARACTER_PANEL_SHOW, false);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Pairs with the false sent in OnEnable.
        Messenger.Broadcast(JxMacro.CHARACTER_PANEL_SHOW, true);
    }
}
