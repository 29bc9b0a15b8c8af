/*
 * Runs the rune window as three states: normal, strengthening and fusing. Clicks only send
 * requests or switch the state; a rune list from the server reaches Refresh, which rebuilds both
 * lists and draws the current state again. Replies to strengthening and to one-key equipping leave
 * a note in a field, which Refresh uses and then clears. The left panel holds the spare runes and
 * their marks, the right one the worn runes, the strengthening or the fusion.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>A creature, its runes and the player's spare ones.</summary>
public class WP_EndeavorData : WindowPopupModeBase
{
    /// <summary>The store's own record, which every update is copied into.</summary>
    public required Card v_CurrentCard;
    public List<EndeavorItemMode> v_List = [];
    public List<EndeavorItemMode> v_WearList = [];

    public override string v_PrefabPath => "JxWindowEndeavorPopup";
}

/// <summary>
/// The rune window: wearing, strengthening and fusing. Its lists change only when the server sends the runes anew, so
/// a refused request leaves everything where it was.
/// </summary>
public class JxWindowEndeavorPopUp : WindowPopupBase
{
    private const float FuseSeconds = 0.4f;

    [Bound]
    public UIEndeavorPopUpLeftPanel m_LeftPanel = null!;

    [Bound]
    public UIEndeavorPopUpRightPanel m_RightPanel = null!;

    private WP_EndeavorData m_Data = null!;
    private PanelState m_PanelState;

    /// <summary>The rune as the last strengthening has left it, until the list follows.</summary>
    private EndeavorItemMode? m_StrengthItemMode;
    /// <summary>
    /// Set when one-key equipping is accepted, so that the next Refresh can tell the player if
    /// nothing changed.
    /// </summary>
    private bool m_IsClickOneKey;

    private enum PanelState
    {
        Normal,
        Strength,
        Fuse,
    }

    private UIStrengthenPanel Strengthening => m_RightPanel.F_GetStrengthenPanel();

    public static void CreateWindow(Card card)
    {
        // The store's record is preferred because Refresh reads the worn runes from it again; the
        // given card serves only when the store has none.
        WP_EndeavorData data = new()
        {
            v_CurrentCard = JxCharacterDataMgr.SharedInstance.GetPbCard(card.id) ?? card,
            v_WearList = EndeavorData.F_GetWaarData(card),
        };
        var window = ResourceMgr.CreateUiPrefab<JxWindowEndeavorPopUp>(data.v_PrefabPath);
        if (JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_Endeavor, window.Object))
            window.SetData(data);
        else
            window.Object.Destroy();
    }

    public override void SetData(WindowPopupModeBase data)
    {
        m_Data = (WP_EndeavorData)data;
        m_RightPanel.m_WearPanel.ShowWearer(m_Data.v_CurrentCard);
        // The lists are not drawn here: the reply leads to Refresh, which draws them for the first
        // time.
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_EADEAVOR_GETLIST_1701);
    }

    /// <summary>Leaves strengthening or fusing, and only then the window.</summary>
    public override void F_Close()
    {
        // From strengthening or fusing it therefore takes two calls to close the window.
        if (m_PanelState != PanelState.Normal)
        {
            SetMode();
            return;
        }
        JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_Endeavor);
        // The creature window was hidden while the stats changed.
        JxCharacterWindow.GetInstance()?.F_Update();
    }

    protected override void OnCreate() => this.WhileAlive.AddReplies(NetworkProc);

    /// <summary>
    /// Gold and crystal are counted on the player, other items in the backpack; holding exactly the
    /// price is enough.
    /// </summary>
    private static bool CanPay((int ItemId, int Count) cost) =>
        cost.Count
        <= (ItemId)cost.ItemId switch
        {
            ItemId.E_GOLD => JxPlayer.sharedInstance.GetGold(),
            ItemId.E_CRYSTAL => JxPlayer.sharedInstance.GetCrystal(),
            _ => JxItemDataMgr.SharedInstance.GetBackpackItemAmount(cost.ItemId),
        };

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_EADEAVOR_GETLIST_1701 when msg.Accept(out RuneListSC list):
                Refresh(list.runes);
                break;
            case ProtocolId.E_EADEAVOR_STRONG_1704 when msg.Accept(out StrengthenRuneSC reply):
                OnStrengthened(reply);
                break;
            case ProtocolId.E_EADEAVOR_OneKey_1705:
                // A refusal stores false, so a later list brings no notice about one-key
                // equipping.
                m_IsClickOneKey = msg.Accept();
                break;
            case ProtocolId.E_EADEAVOR_WEAR_1702
            or ProtocolId.E_EADEAVOR_GETDOWN_1703
            or ProtocolId.E_EADEAVOR_Fuse_1706:
                msg.Accept();
                break;
        }
    }

    private void Refresh(List<Rune> unworn)
    {
        var worn = EndeavorData.F_GetWaarData(m_Data.v_CurrentCard);
        // Must run before v_WearList is replaced below, since it compares the old ids with the new
        // ones, in order. If they are the same, six worn runes (Max is 6) give the text for a full
        // set, and fewer give the other one.
        if (m_IsClickOneKey && worn.Select(rune => rune.Id).SequenceEqual(m_Data.v_WearList.Select(rune => rune.Id)))
            JxPopupWindow.ShowText(worn.Count == (int)enEndeavorPosType.Max ? "OneKeyEquip_Lull" : "OneKeyEquip_Null");
        (m_Data.v_List, m_Data.v_WearList) = (EndeavorData.F_TransformData(unworn), worn);
        // The strengthened rune from the reply goes before the panel's own entry, which still has
        // the old level and experience. Without such a reply the panel's entry is shown again.
        if (m_PanelState == PanelState.Strength)
            OnClickStrengthen(m_StrengthItemMode ?? Strengthening.F_GetMode());
        else if (m_PanelState == PanelState.Fuse)
            SetFuseMode();
        else
            SetMode();
        (m_IsClickOneKey, m_StrengthItemMode) = (false, null);
    }

    private void OnBtnClose() => F_Close();

    private void SetMode()
    {
        m_PanelState = PanelState.Normal;
        m_LeftPanel.F_SetMode(m_Data.v_List, OnOpenItemInfoPanel, OnClickFuseEvent);
        m_RightPanel.F_SetWearPanel(new(m_Data.v_WearList, OnOpenItemInfoPanel));
    }

    private void OnOpenItemInfoPanel(EndeavorItemMode rune)
    {
        // Contains compares references, so the entry must come from the present lists; a copy of a
        // worn rune would count as spare. A spare rune is passed on with the one worn in its slot,
        // a worn rune with null.
        var isWorn = m_Data.v_WearList.Contains(rune);
        F_Create<UIEndeavorItemInfoPupop>(
            new WP_EndeavorItemInfoData
            {
                v_ItemInfo = rune,
                v_IsWear = isWorn,
                v_WearPartItemInfo = isWorn ? null : m_RightPanel.F_GetItemModeByPos(rune.v_Pos),
                v_OnClickStrengthen = OnClickStrengthen,
                v_OnClickWear = OnClickWear,
                v_OnClickDown = OnClickDown,
            }
        );
    }

    private void OnClickWear(EndeavorItemMode rune) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_EADEAVOR_WEAR_1702,
            new InlayRuneCS { cardId = m_Data.v_CurrentCard.id, inlayRuneId = rune.Id }
        );

    private void OnClickDown(EndeavorItemMode rune) =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_EADEAVOR_GETDOWN_1703, new TakeRuneCS { takeRuneIds = rune.Id });

    private void OnClickOnKeyEquip() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_EADEAVOR_OneKey_1705,
            new OneKeyInlayRuneCS { cardId = m_Data.v_CurrentCard.id }
        );

    private void OnClickStrengthen(EndeavorItemMode rune)
    {
        m_PanelState = PanelState.Strength;
        // The rune itself is left out, so it cannot be its own material. At the last level of its
        // track AtLevel finds no next row, and isAtTop is true; the same holds for a rune that the
        // table does not know.
        m_LeftPanel.F_SetStrengthMode(
            m_Data.v_List.FindAll(other => other.Id != rune.Id),
            OnClickSelectStrengthItem,
            isAtTop: rune.AtLevel(rune.v_Level + 1) == null
        );
        m_RightPanel.F_SetSrengthenPanel(rune);
    }

    private void OnClickSelectStrengthItem()
    {
        // If the right panel answers false, the left panel shows its marks again and the player
        // gets a notice.
        if (m_RightPanel.F_SetSelectItemList(m_LeftPanel.F_GetSelectList()))
            return;
        m_LeftPanel.ShowMarks();
        JxPopupWindow.ShowText("IMPROVE_EXP_FULL");
    }

    private void OnStrengthened(StrengthenRuneSC reply)
    {
        m_StrengthItemMode = new(reply.rune);
        WP_EndeavorStrengthSuccessData success = new()
        {
            v_Rune = reply.rune,
            v_LevelBefore = Strengthening.F_GetMode().v_Level,
        };
        if (reply.isUpLv)
            Strengthening.F_OpenEffect(() => F_Create<UIEndeavorStrengthenSuccessPanel>(success));
        Strengthening.ResetCost();
    }

    private void OnClickFuseEvent()
    {
        m_PanelState = PanelState.Fuse;
        SetFuseMode();
    }

    private void SetFuseMode()
    {
        // Refresh calls this as well, so after a new rune list the fuse page starts again from 0
        // stars.
        m_LeftPanel.F_SetFuseMode(m_Data.v_List, 0);
        m_RightPanel.F_SetFusePanel(OnSelectFuseTargetBack, OnFuseBtnBack);
    }

    private void OnSelectFuseTargetBack(int star) => m_LeftPanel.F_SetFuseTargetSelect(star);

    private void OnFuseBtnBack(int star)
    {
        // A number of stars without a fusion row ends the click silently.
        if (EndeavorData.Table.Fusion(star) is not { } fusion)
            return;
        // The marks are taken now: they may change while the effect plays.
        var marked = m_LeftPanel.F_GetSelectList();
        FuseRuneCS request = new() { runeStar = star };
        request.runeId.AddRange(marked.Select(rune => rune.Id));
        // The checks run in order and stop at the first that fails: with 3 runes needed and 2
        // marked, the player hears of the number even if the price is also too high. Only then
        // comes the question, with a different text if a marked rune is above level 1.
        if (request.runeId.Count < fusion.m_fuseRuneNum)
            JxPopupWindow.ShowText("Rune_Fuse_Target05");
        else if (!UIFusePanel.PriceOf(fusion).All(CanPay))
            JxPopupWindow.ShowText("MAT_NOT_ENOUGH");
        else
            JxQueryWindow.Ask(
                "RUNES_FUSE",
                Localization.Get(
                    marked.Exists(rune => rune.v_Level > 1) ? "RUNES_FUSE_STRENGTHENED" : "Rune_Fuse_Target06"
                ),
                () => PlayEffect(request)
            );
    }

    private void PlayEffect(FuseRuneCS request)
    {
        m_RightPanel.SetFusePanelEffect(true);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_EQUIPMENT_FORGING);
        // The request leaves only after the effect has played for 0.4 seconds. It carries the ids
        // gathered at the click, so marks changed meanwhile have no influence.
        CallLater(
            () =>
            {
                m_RightPanel.SetFusePanelEffect(false);
                HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_EADEAVOR_Fuse_1706, request);
            },
            FuseSeconds
        );
    }
}
