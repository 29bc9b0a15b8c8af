/*
 * Create opens the window for one patch; OnCreate asks for the shop and OnStart for the
 * surroundings. The shop's reply and the grass news each lead to Init, which works out the
 * creatures, orbs and price afresh. The catch button sends the request, and its accepted reply
 * marks the slots and asks about the surroundings again. Whatever must wait for the slot animation
 * goes through the queue of m_row.
 */
namespace Fernreach.Client.Creatures.Catching;

/// <summary>Catches the creatures of a bright patch at once.</summary>
public sealed class JxQuickCatchWindow : Component
{
    private const float CaughtSeconds = 1;

    [Bound]
    private SlotRow m_row = null!;

    [Bound]
    private SceneObject m_infoGroup = null!,
        m_empty = null!;

    [Bound]
    private Label CostLabel = null!;

    private UIOneCatchInfoPanel _orbs = null!;
    private AdventurerShopSC? mAdventurerShop;

    /// <summary>What has come since the window opened. The world is given it a moment later.</summary>
    private GrassCardInfoSC? _news;
    private int mGrassId;
    private int mCostNum;
    private List<Enemy> m_Mode = [];
    /// <summary>
    /// How the creatures of m_Mode look once caught, worked out at the click and held back until
    /// the catch is accepted.
    /// </summary>
    private List<Enemy> m_CatchMode = [];

    public static void Create(int grassId) =>
        ResourceMgr.CreateUiPrefab<JxQuickCatchWindow>("QuickCatch_UI_Root").Show(grassId);

    public static void RequestInfo()
    {
        if (JxMainPlayerController.SharedInstance is { } player)
            GroupCatch.AskAboutSurroundings(player);
    }

    public void Show(int grassId) => mGrassId = grassId;

    protected override void OnCreate()
    {
        _orbs = new(m_infoGroup);
        this.DrawFromStores(SetPetBallCount);
        this.WhileAlive.AddReplies(NetworkProc);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_RISKER_SHOP_MSG_1121, 0);
    }

    protected override void OnStart() => RequestInfo();

    private void Init()
    {
        m_Mode = GroupCatch.InPatch(mGrassId, _news);
        m_row.CreateItem(m_Mode, canClick: false);
        m_empty.SetActive(m_Mode.Count == 0);
        SetCostBallCount(m_Mode);
        mCostNum = GroupCatch.GetCost(m_Mode);
        CostLabel.Text = $"{mCostNum}";
    }

    private void SetPetBallCount() => _orbs.F_UpdateItemNum();

    private void SetCostBallCount(List<Enemy> enemyList) =>
        _orbs.F_SetMode(GroupCatch.NeedingOrbsInPatch(enemyList), mAdventurerShop);

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RISKER_SHOP_MSG_1121 when msg.Accept(out AdventurerShopSC shop):
                mAdventurerShop = shop;
                Init();
                break;
            case ProtocolId.E_GrassCardInfo_2018 when msg.Accept(out GrassCardInfoSC news):
                _news = news;
                // Queued and not called, so that a rebuild waits for slots still being drawn or
                // marked. Init then adds its own steps to the queue that is being played.
                m_row.Then(Init);
                break;
            case ProtocolId.E_CATCHGRASSCARD_2020 when msg.Accept():
                m_row.UpdateItem(m_CatchMode);
                // The pause follows the step: RequestInfo runs as soon as the slots are marked,
                // and the row then holds for one second, so a quick answer cannot wipe the caught
                // slots at once.
                m_row.Then(RequestInfo, CaughtSeconds);
                break;
            case ProtocolId.E_INSCENSE_ONECATCH_1464:
                msg.Accept();
                break;
        }
    }

    private void OnClickQuickCatch()
    {
        // Compared with the price from the last Init; gold equal to it is enough.
        if (JxPlayer.sharedInstance.GetGold() < mCostNum)
        {
            JxPopupWindow.ShowText("GOLD_NOT_ENOUGH");
            return;
        }
        m_CatchMode = GroupCatch.AsCaught(m_Mode);
        HttpMgr.HttpCmdRequest(ProtocolId.E_CATCHGRASSCARD_2020, new CatchGrassCardCS { grassId = mGrassId });
    }

    private void OnCloseWindow() => Object.Destroy();
}
