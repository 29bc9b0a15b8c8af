namespace Fernreach.Client.Creatures.Growth;

/// <summary>Feeds a creature experience potions, a level or five at a time.</summary>
public class JxUIPopupExp : ListeningPopup
{
    /// <summary>The creature's new record and the new stock follow the reply.</summary>
    private const float RefreshDelay = 0.04f;
    private const float PowerDelay = 0.5f;

    [Bound]
    public Grid m_ScrollGrid = null!;

    [Bound]
    public Label m_Level = null!;

    [Bound]
    public ExpController m_ExpControl = null!;

    private readonly List<JxUIItemBaseSlot> _slots = [];
    private long m_CardId;
    private int m_CurrentExpItemId;
    private int _shownLevel;

    private static JxItemDataMgr Items => JxItemDataMgr.SharedInstance;

    public override void SetData(WindowPopupModeBase data)
    {
        var card = ((WP_ExpData)data).v_Card;
        m_CardId = card.id;
        SetItemList();
        SetTitle(card, bIsAddExp: false);
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_CHARACTER_UP_GREADE_1418 && msg.Accept())
            CallLater(LateUpdateInterface, RefreshDelay);
    }

    private void SetItemList()
    {
        m_ScrollGrid.Object.DestroyChildren();
        _slots.Clear();
        foreach (var potion in Items.GetExpPotionList())
        {
            var slot = ResourceMgr.CreateUiPrefab<JxUIItemBaseSlot>("ExpPotionChoice", m_ScrollGrid.Object);
            slot.Object.Name = JxUIItemBaseSlot.SlotName(potion.m_id);
            slot.Create(Items.StackOrEmpty(potion.m_id));
            slot.SetAmountLabelText(Items.GetBackpackItemAmount(potion.m_id));
            slot.m_OnClickCallBack = _ => Pick(potion.m_id);
            slot.Object.Child<Label>("Exp").Text =
                $"EXP+{Items.GetDropInfo(potion.m_packageReference)?.m_dropInfoList[0].m_amount}";
            _slots.Add(slot);
        }
        m_ScrollGrid.Arrange();
        Pick(m_CurrentExpItemId);
    }

    private void Pick(int itemId)
    {
        m_CurrentExpItemId = itemId;
        _slots.ForEach(slot => slot.F_SetSelectState(slot.GetItemSerId() == itemId));
    }

    private void OnClickLevelUp(int levels)
    {
        if (m_CurrentExpItemId == 0)
        {
            JxPopupWindow.ShowText("SWEEP_4");
            return;
        }
        var fight = JxTeamsData.SharedInstance.GetTeamsCombatPower(TeamType.E_TYPE_PVE);
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_CHARACTER_UP_GREADE_1418,
            new CardUpgradeByButtonCS
            {
                petId = m_CardId,
                itemId = m_CurrentExpItemId,
                level = levels,
            }
        );
        CallLater(() => JxCharacterWindow.AddPowerWindow(fight), PowerDelay);
    }

    private void LateUpdateInterface()
    {
        if (JxCharacterDataMgr.SharedInstance.GetPbCharacter(m_CardId) is not { } card)
            return;
        SetItemList();
        SetTitle(card, bIsAddExp: true);
        Messenger.Broadcast(JxMacro.E_Card_Up_Greade, card.cardId);
    }

    private void SetTitle(Card card, bool bIsAddExp)
    {
        m_Level.Text = $"Lv.{card.level}";
        m_ExpControl.F_SetModel(
            card.exp,
            JxCharacterDataMgr.SharedInstance.GetCurrLvNeedExp(card.level),
            bIsAddExp,
            card.level > _shownLevel,
            card.exp
        );
        _shownLevel = card.level;
    }

    private void OnClickClose()
    {
        ((WP_ExpData)v_Data).v_OnClickCancel?.Invoke(this);
        F_Close();
    }
}
