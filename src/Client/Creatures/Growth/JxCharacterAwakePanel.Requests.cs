/*
 * Sends the awakening page's requests and turns the replies into what the player sees. AwakeListen
 * notes the team's power and the creature's state before it asks, because the results are compared
 * with them later. NetworkProc sorts the replies and puts off the redraw by RefreshDelay, so that
 * the new record is there to be read. An awakening and a change of nature both end in ShowResult
 * and from there in F_Update, while a meal goes back to the choosing panel. The offered creature's
 * slot is filled by SetChooseSlot and emptied once the awakening has succeeded.
 */
namespace Fernreach.Client.Creatures.Growth;

public partial class JxCharacterAwakePanel
{
    private const float CelebrationSeconds = 3;
    private const int Awakening = 1,
        NatureChange = 2;

    /// <summary>Holds a creature that is offered with the awakening. Hidden until one is.</summary>
    [Bound]
    public SceneObject m_expendSlotNode = null!;

    [Bound]
    public SceneObject m_addSlotBtn = null!;

    [Bound]
    public JxChooseedCardSlot m_expendSlot = null!;

    /// <summary>
    /// Created on the first change of nature that has to be shown, then reused; OnDestroy removes
    /// it.
    /// </summary>
    private JxAwakenSuccPanel? m_succPanel;

    /// <summary>The creature as it was when its last awakening was asked for.</summary>
    private Card? _beforeAwakening;
    /// <summary>
    /// Team power from before the awakening request, which ShowResult hands to the power window.
    /// </summary>
    private int m_oldPowerValue;

    private JxCharacterExpendSlotPanel ChoosePanel => m_choosePanel ??= JxCharacterExpendSlotPanel.Create(this);

    public void SetChooseSlot(Card card)
    {
        // An equal awakening level is still accepted: for a shown creature at level 2, an offered
        // one at 2 passes and one at 3 is turned away.
        if (card.awakenLevel > m_ShowCard.awakenLevel)
        {
            JxPopupWindow.ShowText("AWAKE_LEVEL_TIPS");
            return;
        }
        SetAddExpendSlot(false);
        m_expendSlot.m_slotPanel = ChoosePanel;
        m_expendSlot.Create(card);
        m_expendSlot.GetIconSetCS()?.m_nameLabel.Text = "1/1";
    }

    public void SetAwakenSucc(JxUICharacterBaseItem item, int type)
    {
        // A change of nature skips the celebration and leaves the offered slot alone; only the
        // redraw at the end is shared.
        if (type == Awakening)
        {
            if (Details is { } details)
                JxGOKillSelf.Create(
                    JxEffectProperty.CreateUiEffect(details.m_avatarRoot, "Effects/UI/RB_Eff_UIEff_RbUI_StarIncrease"),
                    CelebrationSeconds
                );
            // Input stays locked for the same three seconds that the star effect is given.
            JxLockScreenWindow.Create(CelebrationSeconds);
            if (m_expendSlot.Object.IsActive)
            {
                // The slot still knows the offered creature here, so its id is read and removed
                // from the store before the slot is hidden.
                Store.RemovePbCard(m_expendSlot.GetItemSerId());
                SetAddExpendSlot(true);
            }
        }
        F_Update(item.m_pbCharacter);
    }

    public void PlayEff() => JxCharacterWindow.PlayEff(Details?.m_awakeEffGo);

    /// <summary>Offers to trade the fragments of the creature's line for a spare one of its first form.</summary>
    public void OnClickSynthesis()
    {
        if (
            JxCharacterDataMgr.SpeciesOf(m_ShowCard) is not { } species
            || !JxCharacterDataMgr.Holds(species.m_synthesisPropId, species.m_synthesisPropNumber)
        )
        {
            JxPopupWindow.ShowText("SPRITE_NOT_ENOUGH");
            return;
        }
        // The left button has no callback and only closes the frame. The right one sends the
        // item's id without an amount.
        JxPopupFrame.F_CreateCan(
            new() { itemId = species.m_synthesisPropId, itemCount = species.m_synthesisPropNumber },
            // Fragments never make a rare colour.
            new() { cardId = Store.F_GetAllPetModeNameList(species.m_cid)[0] },
            Localization.Get("CANCEL"),
            Localization.Get("AWAKE_SYNTHESIS"),
            null,
            () =>
                HttpMgr.HttpCmdWaitingRequest(
                    ProtocolId.E_CHARACTER_SYNTHESIS_251007,
                    new FragmentSynthesisCS { itemId = species.m_synthesisPropId }
                )
        );
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        // The type is tested first, so Accept is only called on replies that belong to this page.
        // The first two cases do not return; the type check further down ends them.
        if (msg.msgType == ProtocolId.E_CHARACTER_SYNTHESIS_251007 && msg.Accept())
        {
            JxPopupWindow.ShowText("AWAKE_SYNTHESIS_DONE");
            CallLater(() => F_Update(m_ShowCard), RefreshDelay);
        }
        if (msg.msgType == ProtocolId.E_CHANGE_CHARACTER_1416 && msg.Accept())
            CallLater(ReplaceAwakenCharacter, RefreshDelay);
        if (msg.msgType != ProtocolId.E_CHARACTER_AWAKE_1415 || !msg.Accept(out CardAwakenSC reply))
            return;
        if (reply.type == (int)AwakeningAction.Awaken)
        {
            CallLater(AwakenSucc, RefreshDelay);
        }
        else if (reply.type == (int)AwakeningAction.Feed)
        {
            // The eaten creatures leave the store at once, while the bar waits for the eater's new
            // record. RemoveEaten needs the ids kept by SendEatMsg.
            m_choosePanel?.RemoveEaten();
            CallLater(EatPetExpSuccess, RefreshDelay);
        }
    }

    private void AwakeListen()
    {
        if (m_value < 1)
        {
            JxPopupWindow.ShowText("AWAKE_EAT_TIP2");
            return;
        }
        (m_oldPowerValue, _beforeAwakening) = (JxTeamsData.TeamPower, JxCharacterDataMgr.CloneCardInfo(m_ShowCard));
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_CHARACTER_AWAKE_1415,
            new CardAwakenCS { type = (int)AwakeningAction.Awaken, awakenCardId = m_ShowCard.id }
        );
    }

    private void EatBtnClick()
    {
        if (m_value >= 1)
            JxPopupWindow.ShowText("AWAKE_EAT_TIP1");
        else
            OnClickRBItem();
    }

    private void OnClickRBItem()
    {
        // InitPanel does not open on an empty list, so the player is told here instead. The filter
        // is passed as a function, not as a finished list, so that the panel can ask again later.
        if (Store.GetPbCharacterList().Exists(IsEdible))
            ChoosePanel.Offer(m_ShowCard, () => Store.GetPbCharacterList().FindAll(IsEdible));
        else
            JxPopupWindow.ShowText("AWAKE_NULL_EAT_PET");
    }

    /// <summary>
    /// The button and the filled slot share one place, and exactly one of them is visible.
    /// </summary>
    private void SetAddExpendSlot(bool isEmpty) =>
        (m_expendSlotNode.IsActive, m_addSlotBtn.IsActive, m_expendSlot.Object.IsActive) = (true, isEmpty, !isEmpty);

    /// <summary>
    /// At the highest awakening level GetCondition is null, the comparison with true fails, and
    /// nothing counts as edible.
    /// </summary>
    private bool IsEdible(Card other) =>
        other.id != m_ShowCard.id
        && CreatureDuties.IsFreeOffTeam(other, CreatureUse.Meal)
        && JxCharacterDataMgr.SpeciesOf(m_ShowCard) is { } eater
        && JxCharacterDataMgr.SpeciesOf(other) is { } species
        && GetCondition?.Accepts(eater, species, other) == true;

    private void EatPetExpSuccess()
    {
        // F_Update comes first because it sets the condition from which SuccessEatPet draws the
        // panel's bars.
        F_Update(m_ShowCard);
        m_choosePanel.OrNull()?.SuccessEatPet();
    }

    private void AwakenSucc()
    {
        ShowResult(Awakening);
        PlayEff();
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_TOWER_BLESSING);
    }

    private void ReplaceAwakenCharacter()
    {
        // If no awakening was asked for on this page, _beforeAwakening is null and only the popup
        // appears.
        ShowResult(NatureChange);
        JxPopupWindow.ShowText("REPLACE_CHARACTER");
        // Going back to the old nature is announced in the same way, and needs no second look.
        if (_beforeAwakening is { } before && before.personalityId != m_ShowCard.personalityId)
            (m_succPanel ??= ResourceMgr.CreateUiPrefab<JxAwakenSuccPanel>("AwakenSuccPanel")).Show(before, m_ShowCard);
    }

    private void ShowResult(int type)
    {
        // Shared end of both results. By now m_ShowCard should hold the new record, which is why
        // callers arrive through CallLater.
        GrowthViews.AnnounceChange(m_ShowCard);
        SetAwakenSucc(JxUICharacterBaseItem.F_CreateBaseItem(m_ShowCard), type);
        JxCharacterWindow.AddPowerWindow(m_oldPowerValue);
    }
}
