namespace Fernreach.Client.Creatures.Talents;

/// <summary>The talents that strengthen all the player's creatures, on three pages, and the exchange that pays for them.</summary>
public class JxPetPotencyWindow : JxUIWindow
{
    private static readonly Vector3 GoldPlace = new(540, 320, 0);

    [Bound]
    public JxPetPotencyBasicPanel m_basicPanel = null!;

    [Bound]
    public JxPetPotencySkillPanel m_skillPanel = null!;

    [Bound]
    public JxPetPotencyGodPanel m_godPanel = null!;

    [Bound]
    public JxPetExchangePanel m_exchangePanel = null!;
    private readonly List<Talent> m_globalPbDataList = [];

    public static void Create() =>
        JxUIWindowMgr.CreateWindow(
            JxWindowID.E_WINDOW_ID_POTENCY_WINDOW,
            ResourceMgr.CreateUiPrefab("PetPotencyWindow")
        );

    protected override void OnCreate() => Messenger.AddListener<RspMsgCntx>(JxMacro.CST_NETWORK_CMD, NetWorkHandle);

    protected override void OnStart()
    {
        JxPetPotencyPropertyMgr.GetInstance().GetPetPotencyPbData();
        JxGoldComponent.Create(Object, GoldPlace, hideAddBtn: false);
        ShowTalents();
    }

    protected override void OnDestroy() => Messenger.RemoveListener<RspMsgCntx>(JxMacro.CST_NETWORK_CMD, NetWorkHandle);

    private void NetWorkHandle(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_PET_EXCHANGE_220031 && msg.Accept())
            m_exchangePanel.FinishExchange();
        else if (msg.msgType == ProtocolId.E_PROMOTE_DATA_22003 && msg.Accept(out TalentsSC reply))
        {
            m_globalPbDataList.RemoveAll(held => reply.talents.Exists(talent => talent.skillId == held.skillId));
            m_globalPbDataList.AddRange(reply.talents);
            ShowTalents();
        }
    }

    private void ShowTalents()
    {
        foreach (var page in (PotencyPage[])[m_basicPanel, m_skillPanel, m_godPanel])
            page.UpgradeHandle(m_globalPbDataList);
    }

    private void BasicBtnListen() => m_basicPanel.JumpPanel();

    private void SkillBtnListen() => m_skillPanel.JumpPanel();

    private void GodBtnListen() => m_godPanel.JumpPanel();

    private void CloseBtnListen()
    {
        Messenger.Broadcast(JxMacro.CLOSE_CHARACTER_WINDOW_UPDATE_CITY_FORMATION);
        CloseThisWindow();
    }
}
