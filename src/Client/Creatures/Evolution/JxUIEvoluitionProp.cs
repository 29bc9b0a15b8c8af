/*
 * Shows the price of the next step and sends the request for it. JxUIEvolution calls
 * F_SetExpentProp on each redraw, which stores the card and the needed level that the click
 * handlers use. The line is read from the owner's v_CurrentEvoList each time, so the owner has to
 * set it before that call. The reply to the request is handled in JxUIEvolution.
 */
namespace Fernreach.Client.Creatures.Evolution;

/// <summary>The price of an evolution and its buttons.</summary>
public sealed class JxUIEvoluitionProp
{
    private readonly JxUIEvolution m_EvolutionControl;
    private readonly SceneObject m_MaxEvolutionTips;
    private readonly SceneObject EvolutionObj;
    private readonly SceneObject _branchBtn;
    private readonly Grid _costs;
    private readonly Label _note;
    private Card m_CurrentCard = null!;
    private int m_NeedLv;

    public JxUIEvoluitionProp(SceneObject root, JxUIEvolution owner)
    {
        m_EvolutionControl = owner;
        (m_MaxEvolutionTips, EvolutionObj) = (root.Child("NullState"), root.Child("EvolutionBtn"));
        (_branchBtn, _costs) = (root.Child("BranchBtn"), root.Child<Grid>("Costs"));
        _note = root.Child<Label>("Note");
        EvolutionObj.OnClick(OnClickEvolution);
        _branchBtn.OnClick(OfferBranches);
    }

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    private List<int> Line => m_EvolutionControl.v_CurrentEvoList;

    private bool IsAtFork => Store.F_IsBranchCard(m_CurrentCard.cardId, Line);

    private int NextForm => Line.SkipWhile(id => id != m_CurrentCard.cardId).ElementAtOrDefault(1);

    public void F_SetExpentProp(Card card)
    {
        (m_CurrentCard, m_NeedLv) = (card, Store.GetEvolutionNeedLv(card.cardId));
        // Being final depends on the creature's rank, not on its place in the line.
        var isFinal = Store.GetPetRankLv(card) >= JxLocalCharacterInfo.FinalRank;
        m_MaxEvolutionTips.SetActive(isFinal);
        EvolutionObj.SetActive(!isFinal);
        // A press on the grey button still says why.
        var isTooYoung = card.level < m_NeedLv;
        var button = EvolutionObj.Require<Button>();
        (button.Text, EvolutionObj.Require<Sprite>().Grey) = (
            isTooYoung ? Localization.Format("EVOLUTION_FROM", m_NeedLv) : Localization.Get("EVOLUTION_GO"),
            isTooYoung
        );
        _branchBtn.SetActive(IsAtFork);
        _note.Text =
            !isFinal && Store.IsZSkillMegaCardId(NextForm)
                ? Localization.Format("EVOLUTION_SIGNATURE", Store.GetLocalCharacter(NextForm)?.m_name ?? "")
                : "";
        // A final form has no costs and a missing list counts as empty, but ShowCosts is called in
        // either case.
        var costs = isFinal ? [] : Store.GetEvolutionExpendItemList(card.cardId) ?? [];
        GrowthViews.ShowCosts(_costs, costs.Select(item => (item.m_itemId, item.m_itemAmount)));
    }

    public void OnClickEvolution()
    {
        // The needed level itself is enough: with 20 needed, level 20 goes on and level 19 gets
        // the message.
        if (m_CurrentCard.level < m_NeedLv)
        {
            JxPopupWindow.ShowText("LEVLE_INSUFFICIENT");
        }
        else if (IsAtFork)
        {
            // The next form in the line counts as the chosen branch. It is recorded and sent
            // before the question is asked, so only the evolution itself waits for the answer.
            JxUIEvoSelection.ChooseBranch(m_CurrentCard, NextForm);
            JxQueryWindow.Ask(
                "ROSTER_TAB_EVOLVE",
                Localization.Format("EVO_Attri_Card_Tips", Store.GetLocalCharacter(NextForm)?.m_name ?? ""),
                GoOnEvolution
            );
        }
        else
        {
            GoOnEvolution();
        }
    }

    /// <summary>
    /// This only asks the server; the creature's form is not changed here.
    /// </summary>
    public void GoOnEvolution() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_CHARACTER_EVOLUTION_1409,
            new CardEvolutionCS { cardId = m_CurrentCard.id }
        );

    /// <summary>
    /// NextForm goes in as the selection, so the popup opens with the branch of the present line
    /// marked.
    /// </summary>
    private void OfferBranches() =>
        JxUIEvoSelection.F_Create(
            new(
                m_CurrentCard.cardId,
                NextForm,
                Store.F_GetBranchList(m_CurrentCard.cardId, Line).Value,
                m_CurrentCard.id
            )
        );
}
