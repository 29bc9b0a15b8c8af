namespace Fernreach.Client.Creatures.Growth;

/// <summary>The awakening page: kin fill a creature's bar, and a full bar buys its next awakening level.</summary>
public class JxCharacterAwakePanel : GrowthPage
{
    /// <summary>The creature's new record follows the reply.</summary>
    private const float RefreshDelay = 0.1f;
    private const float CelebrationSeconds = 3;

    [Bound]
    public JxUICharacterBaseSlot m_beforeSlot = null!;

    [Bound]
    public JxUICharacterBaseSlot m_afterSlot = null!;

    [Bound]
    public SceneObject m_abilityNode = null!;

    [Bound]
    public SceneObject m_abilityMaxState = null!;

    [Bound]
    public SceneObject AwakeProgressGo = null!;

    [Bound]
    public SceneObject m_awakenBtnPoint = null!;

    [Bound]
    public SceneObject Node0 = null!;

    [Bound]
    public SceneObject Node1 = null!;

    [Bound]
    public SceneObject Node2 = null!;

    [Bound]
    public SceneObject Box0 = null!;

    [Bound]
    public SceneObject Box1 = null!;

    [Bound]
    public SceneObject Box2 = null!;

    [Bound]
    public Grid m_costGrid = null!;

    [Bound]
    public Grid m_StarsGrid = null!;

    [Bound]
    public Sprite SliceBg = null!;

    [Bound]
    public Slider AwakeSlice = null!;

    [Bound]
    public Label m_TopTitle = null!;

    [Bound]
    public Label LabelExp = null!;

    [Bound]
    public Label NextShowTip = null!;

    [Bound]
    public Label m_needLvLabel = null!;

    [Bound]
    public SceneObject m_synthesisRow = null!;

    [Bound]
    public Label m_fragmentsLabel = null!;

    private readonly List<JxUICharacterAbilityChangeItem> m_attrItemList = [];
    private JxCharacterExpendSlotPanel? m_choosePanel;
    private JxAwakenSuccPanel? m_succPanel;

    /// <summary>The creature as it was when its last awakening was asked for.</summary>
    private Card? _beforeAwakening;
    private float m_value;
    private int m_oldPowerValue;

    public JxLocalCharacterAwakeCondition? GetCondition { get; private set; }

    public override void F_Update(Card card)
    {
        GrowthViews.ShowRedDot(
            m_awakenBtnPoint,
            enCharacterWindowsType.Awake,
            card,
            JxCharacterRedPointDataMgr.GetInstance().CheckAwakenRedPoint(card)
        );
        if (JxCharacterDataMgr.SpeciesOf(card) is not { } species)
            return;
        var highest = Store.GetCardMaxAwakeLv(species.m_petRank);
        m_TopTitle.Text = Localization.Format("AWAKE_0", highest);
        GetCondition = card.awakenLevel < highest ? Store.Table.AwakeningStep(species, card.awakenLevel) : null;
        JxUtils.ActiveGameObjects([m_abilityNode, AwakeProgressGo], GetCondition != null);
        m_abilityMaxState.SetActive(GetCondition == null);
        var next =
            GetCondition == null
                ? card
                : GrowthViews.Preview(card, copy => (copy.awakenLevel, copy.awakenExp) = (copy.awakenLevel + 1, 0));
        SetCharacterSlot(m_beforeSlot, card);
        SetCharacterSlot(m_afterSlot, next);
        if (GetCondition is not { } step)
            return;
        GrowthViews.ShowStatChange(m_abilityNode, m_attrItemList, card, next);
        GrowthViews.ShowStars(m_StarsGrid, step.m_needStars);
        GrowthViews.ShowCosts(m_costGrid, step.m_expendItemList.Select(item => (item.m_itemId, item.m_itemAmount)));
        m_needLvLabel.Text = Localization.Format("UPGRADE_NEED_LV", step.m_needLv);
        SetExpSlice(species, card, step);
        ShowFragments(species);
    }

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
        JxPopupFrame.F_CreateCan(
            new() { itemId = species.m_synthesisPropId, itemCount = species.m_synthesisPropNumber },
            new() { cardId = Store.F_GetAllPetModeNameList(species.m_id)[0] },
            Localization.Get("CANCEL"),
            Localization.Get("CONFIRM"),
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
            m_choosePanel?.RemoveEaten();
            CallLater(EatPetExpSuccess, RefreshDelay);
        }
    }

    protected override void OnDestroy()
    {
        m_choosePanel.OrNull()?.Object.Destroy();
        m_succPanel.OrNull()?.Object.Destroy();
    }

    private static void SetCharacterSlot(JxUICharacterBaseSlot slot, Card card)
    {
        slot.Create(card);
        slot.GetIconSetCS()?.m_nameLabel.Text = Localization.Format("AWAKE_3", card.awakenLevel);
    }

    private void SetExpSlice(JxLocalCharacterInfo species, Card card, JxLocalCharacterAwakeCondition step)
    {
        AwakeSlice.Value = m_value = (float)card.awakenExp / step.m_needExp;
        LabelExp.Text = $"{card.awakenExp}/{step.m_needExp}";

        // The first stage is the start of the bar, and no node.
        var stages = Store.GetListByLv(species.m_petRank, card.awakenLevel).Skip(1).Take(2).ToList();
        (SliceBg.SpriteName, (SceneObject Box, SceneObject Light)[] nodes) = stages.Count switch
        {
            0 => ("slice_bg", []),
            1 => ("slice_bg2", [(Box0, Node0)]),
            _ => ("slice_bg1", new[] { (Box1, Node1), (Box2, Node2) }),
        };
        JxUtils.ActiveGameObjects([Box0, Box1, Box2], false);
        foreach (var (node, stage) in nodes.Zip(stages))
        {
            node.Box.SetActive(true);
            node.Light.SetActive(stage.m_awakenPercentage <= m_value);
        }
        NextShowTip.Text = stages.Find(stage => stage.m_awakenPercentage > m_value) is { } ahead
            ? Localization.Format("AWAKE_NEXT_ADD_TIP1", (int)(ahead.m_awakenPercentage * 100))
            : Localization.Get("AWAKE_NEXT_ADD_TIP");
    }

    private void ShowFragments(JxLocalCharacterInfo species)
    {
        var items = JxItemDataMgr.SharedInstance;
        m_synthesisRow.SetActive(species.m_synthesisPropId > 0);
        if (species.m_synthesisPropId > 0)
            m_fragmentsLabel.Text = Localization.Format(
                "AWAKE_FRAGMENTS",
                items.GetLocalItemInfo(species.m_synthesisPropId)?.m_name,
                items.GetBackpackItemAmount(species.m_synthesisPropId),
                species.m_synthesisPropNumber
            );
    }

    private void ExplainNode(int node) => JxPopupWindow.ShowText($"AWAKE_NODE_TIP{node}");

    private void AwakeListen()
    {
        if (m_value < 1)
        {
            JxPopupWindow.ShowText("AWAKE_EAT_TIP2");
            return;
        }
        (m_oldPowerValue, _beforeAwakening) = (GrowthViews.TeamPower, JxCharacterDataMgr.CloneCardInfo(m_ShowCard));
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_CHARACTER_AWAKE_1415,
            new CardAwakenCS { type = (int)AwakeningAction.Awaken, awakenCardId = m_ShowCard.id }
        );
    }

    private void EatBtnClick()
    {
        if (m_value >= 1)
            JxPopupWindow.ShowText("AWAKE_EAT_TIP1");
        else if (Store.GetPbCharacterList().FindAll(IsEdible) is { Count: > 0 } kin)
            (m_choosePanel ??= JxCharacterExpendSlotPanel.Create(this)).InitPanel(m_ShowCard, kin);
        else
            JxPopupWindow.ShowText("AWAKE_NULL_EAT_PET");
    }

    private bool IsEdible(Card other) =>
        other.id != m_ShowCard.id
        && JxCharacterDataMgr.SpeciesOf(m_ShowCard) is { } eater
        && JxCharacterDataMgr.SpeciesOf(other) is { } species
        && GetCondition?.Accepts(eater, species, other) == true;

    private void EatPetExpSuccess()
    {
        F_Update(m_ShowCard);
        m_choosePanel.OrNull()?.SuccessEatPet();
    }

    private void AwakenSucc()
    {
        if (Details is { } details)
        {
            JxGOKillSelf.Create(
                JxEffectProperty.CreateUiEffect(details.m_avatarRoot, "Effects/UI/RB_Eff_UIEff_RbUI_StarIncrease"),
                CelebrationSeconds
            );
            JxCharacterWindow.PlayEff(details.m_awakeEffGo);
        }
        JxLockScreenWindow.Create(CelebrationSeconds);
        ShowResult();
    }

    private void ReplaceAwakenCharacter()
    {
        ShowResult();
        JxPopupWindow.ShowText("REPLACE_CHARACTER");
        // Going back to the old nature is announced in the same way, and needs no second look.
        if (_beforeAwakening is { } before && before.personalityId != m_ShowCard.personalityId)
            (m_succPanel ??= ResourceMgr.CreateUiPrefab<JxAwakenSuccPanel>("AwakenSuccPanel")).Show(before, m_ShowCard);
    }

    private void ShowResult()
    {
        GrowthViews.AnnounceChange(m_ShowCard);
        F_Update(m_ShowCard);
        JxCharacterWindow.AddPowerWindow(m_oldPowerValue);
    }
}
