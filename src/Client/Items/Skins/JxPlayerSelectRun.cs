/*
 * Lists every skin in a row and offers to wear, unlock or buy the selected one. OnStart builds the
 * cells from the local table and then asks the server for the owned skins; each accepted reply
 * goes into the shared SkinInfo through RulePanel.Store, and the buttons are redrawn from there. A
 * change of the player's own skin also leads to a check of the team's power.
 */
namespace Fernreach.Client.Items.Skins;

/// <summary>The outfit tab of the collection window: a row of skins, to wear or to buy for crystals.</summary>
public class JxPlayerSelectRun : Component
{
    private const float ModelScale = 140;
    private const int WearCooldown = 5;

    public int m_needVip = SkinSale.VipLevel;
    public int m_needDiamond = SkinSale.Crystals;

    [Bound]
    public Grid m_grid = null!;

    [Bound]
    public SceneObject m_outBtn = null!;

    [Bound]
    public SceneObject m_hasOutBtn = null!;

    [Bound]
    public SceneObject m_buyBtn = null!;

    /// <summary>Takes the place of the offer for an outfit that has been earned.</summary>
    [Bound]
    private SceneObject _unlock = null!;

    [Bound]
    public Label m_vipShow = null!;

    [Bound]
    public Label m_diamondShow = null!;
    /// <summary>
    /// The cells by skin id.
    /// </summary>
    private readonly Dictionary<int, SceneObject> m_DicObjIcon1 = [];
    /// <summary>
    /// The selected skin, which the request to wear or buy takes at the moment it is sent.
    /// </summary>
    private int OpenId;
    /// <summary>
    /// The team power last shown to the player, against which the next change is measured.
    /// </summary>
    private int m_oldFight;
    /// <summary>
    /// The clock time from which the wear button works again.
    /// </summary>
    private float m_wearFreeAt;

    private static SkinInfo Skins => JxUIDataMgr.Instance.m_SkinInfo;

    protected override void OnStart()
    {
        m_oldFight = JxTeamsData.TeamPower;
        (m_vipShow.Text, m_diamondShow.Text) = ($"{m_needVip}", $"{m_needDiamond}");
        InitUIData();
    }

    protected override void OnEnable() => this.WhileEnabled.AddReplies(OnPlayerSelectResp);

    private void InitUIData()
    {
        // The cells come from the local table and need no reply; the reply only refreshes icons
        // and buttons.
        SetPlayers();
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PLAYERSELECT_2300, new GetPetIllustrationsCS());
    }

    private void SetPlayers()
    {
        foreach (var skin in JxUIDataMgr.Instance.m_CharacterSkinXml.Values)
        {
            var cell = m_DicObjIcon1[skin.m_SkinId] = ResourceMgr
                .CreateUiPrefab<HitBox>("JxPlayerSelectIcon", m_grid.Object)
                .Object;
            cell.Name = $"{m_DicObjIcon1.Count}";
            cell.Child("Model").ShowPerson(skin.m_SkinResource, ModelScale);
            cell.Child<Label>("Name").Text = cell.Child<Label>("Name1").Text = skin.m_SkinName;
            cell.OnClick(() => OnClickGetBtn(skin.m_SkinId));
        }
        m_grid.Arrange();
        // An empty table gives id 0 here, which matches no cell.
        OnClickGetBtn(m_DicObjIcon1.Keys.FirstOrDefault());
    }

    private void OnClickGetBtn(int skinId)
    {
        foreach (var (id, cell) in m_DicObjIcon1)
        {
            JxUtils.ActiveGameObjects([cell.Child("Name1"), cell.Child("Effect")], id == skinId);
            cell.Child("Name").SetActive(id != skinId);
        }
        SetLeftUIData(OpenId = skinId);
    }

    private void SetLeftUIData(int skinId)
    {
        // The worn mark depends on titleId alone, not on the selection. Of the four button states
        // below exactly one is shown: wear, already worn, unlock for an earned skin, or buy.
        foreach (var (id, cell) in m_DicObjIcon1)
            cell.Child("Icon1").SetActive(id == Skins.titleId);
        bool isOwned = Skins.skinIds.Contains(skinId);
        m_outBtn.SetActive(isOwned && skinId != Skins.titleId);
        m_hasOutBtn.SetActive(isOwned && skinId == Skins.titleId);
        bool isEarned = !isOwned && JxPersonalityDataMgr.SharedInstance.RuleSkinRedContainId(skinId);
        _unlock.SetActive(isEarned);
        m_buyBtn.SetActive(!isOwned && !isEarned);
    }

    private void OnClickOutButton()
    {
        // The wait starts with the press, not with the reply. Pressed at 100, the button is free
        // at 105; a press at 102.3 has 2.7 seconds left and is told 3, as the rest is rounded up.
        if (Clock.Time < m_wearFreeAt)
        {
            JxPopupWindow.ShowText("ACTIVITY_TITLE_767", Maths.CeilToInt(m_wearFreeAt - Clock.Time));
            return;
        }
        m_wearFreeAt = Clock.Time + WearCooldown;
        BuyPlayer();
    }

    private void OnClickBuyButton()
    {
        // The VIP level is checked first, and too low a level leads to an offer to visit the shop.
        // Otherwise the purchase is asked about only if OpenRechargeDiamond returns true for the
        // price.
        if (JxPlayer.sharedInstance.GetVipLv() < m_needVip)
            JxQueryWindow.Ask(
                "DO_VISIT_SHOP",
                Localization.Get("ACTIVITY_TITLE_185"),
                JxUISystem.Instance.GoToShopDiamond
            );
        else if (JxUISystem.Instance.OpenRechargeDiamond(m_needDiamond))
            JxQueryWindow.Ask("SHOP_BUY", Localization.Format("ACTIVITY_TITLE_184", m_needDiamond), BuyPlayer);
    }

    /// <summary>One request both wears a skin that is owned and buys one that is not. One that has been earned costs nothing.</summary>
    private void BuyPlayer() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PLAYERSELECT_2301, new ChangeSkinIdCS { skinId = OpenId });

    private void OnPlayerSelectResp(RspMsgCntx msg)
    {
        if (
            msg.msgType is not (ProtocolId.E_PLAYERSELECT_2300 or ProtocolId.E_PLAYERSELECT_2301)
            || !msg.Accept(out SkinInfoSyncS reply)
        )
            return;
        bool isList = msg.msgType == ProtocolId.E_PLAYERSELECT_2300;
        // A change of skin carries the id of the player it concerns, and other players' changes
        // must not touch this player's data. The list is taken without that test.
        if (!isList && reply.playerId != JxPlayer.sharedInstance.GetId())
            return;
        // Must precede the redraw, which reads the owned and worn skins from the shared store.
        RulePanel.Store(reply, isList);
        SetLeftUIData(OpenId);
        if (!isList)
            StartRoutine(ChangeRightUIs);
    }

    private IEnumerator ChangeRightUIs()
    {
        // Yields once, so that the power is read after the reply handler has returned.
        yield return null;
        UpdataPlayerFright();
        Messenger.Broadcast(JxMacro.CST_UPDATE_TEAM_FORMATION);
    }

    private void UpdataPlayerFright()
    {
        int power = JxTeamsData.TeamPower;
        // Arguments are evaluated from left to right, so the window gets the old power before the
        // field is overwritten: from 1200 to 1500 it receives 1200 and 1500, and the field ends at
        // 1500.
        if (power != m_oldFight)
            JxCombatPowerUpdateWindow.Create(m_oldFight, m_oldFight = power);
    }
}
