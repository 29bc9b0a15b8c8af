/*
 * Keeps a grid of collection cards in step with the server. Enabling the window asks for the list,
 * and the reply fills the cards. A click on an unlocked card asks for its details, which open
 * HandBookSecondaryPanel or refresh the one already open. The reply to a level-up is handled here
 * too: it updates the card, the panel and a popup. Replies about one collection are taken to
 * concern m_SelectCollect, which the last click has set.
 */
namespace Fernreach.Client.Creatures.Handbook;

/// <summary>The cards of the handbook's collections. It also hears the replies for the detail window that lies over it.</summary>
public sealed class HandBookCollectionMainMgr : JxUIResearchBase
{
    /// <summary>The bag's update follows the reply.</summary>
    private const float UpdateDelay = 0.04f;

    [Bound]
    private Grid m_Grid = null!;

    [Bound]
    private SceneObject m_HandBookClone = null!;

    private readonly List<HandBookItem> m_HandBookItem = [];
    private Collect? m_SelectCollect;
    private OpenPetCollectSC m_OpenPetCollectSC = new();

    public void SetHandBookItem(List<Collect> HandBookItemList)
    {
        // Cards are rebuilt only when their number changes. Otherwise they are reused by position
        // and just receive new data, though their objects keep the names of the first build.
        if (m_HandBookItem.Count != HandBookItemList.Count)
        {
            m_HandBookItem.Clear();
            m_Grid.Object.DestroyChildren();
            foreach (var collect in HandBookItemList)
            {
                var card = m_Grid.AddRow(m_HandBookClone, $"Collection{collect.id}").Require<HandBookItem>();
                // The handler takes the card and not the collection, because a reused card may
                // hold another collection by the time it is clicked.
                card.OnClick(() => OnClickHandBook(card));
                m_HandBookItem.Add(card);
            }
            m_Grid.Arrange();
        }
        foreach (var (card, collect) in m_HandBookItem.Zip(HandBookItemList))
            card.SetHandBookItem(collect);
    }

    protected override void OnCreate() =>
        this.WhileAlive.AddReplies(OnNetMeg).Add<int>(JxMacro.CST_PLAYER_LEVEL_UP, _ => AskAgain());

    protected override void OnEnable() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_HandBook_Main_260003, 0);

    private static void CloseWindow() => JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_HANDBOOKCOLLECT);

    /// <summary>A new species fills a collection, and a higher level opens one.</summary>
    private void AskAgain()
    {
        // A hidden window need not ask, since OnEnable does so when it is shown again.
        if (Object.IsActiveInHierarchy)
            HttpMgr.HttpCmdRequest(ProtocolId.E_HandBook_Main_260003, 0);
    }

    private void OnClickHandBook(HandBookItem card)
    {
        // Set before the request, as the reply is dropped while nothing is selected.
        m_SelectCollect = card.GetHandBookInfo();
        if (m_SelectCollect.unlock)
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_HandBook_Open_260004,
                new OpenPetCollectCS { id = m_SelectCollect.id }
            );
        else
            JxPopupWindow.ShowPopupWindow(card.LockReason);
    }

    private void OnNetMeg(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_HandBook_Main_260003 when msg.Accept(out PetCollectSC list):
                SetHandBookItem(list.collect);
                break;
            case ProtocolId.E_GET_CHARACTER_LIST_1401:
                AskAgain();
                break;
            case ProtocolId.E_HandBook_Open_260004
                when msg.Accept(out OpenPetCollectSC details) && m_SelectCollect != null:
                if (HandBookSecondaryPanel.GetHandBookInstance() is { } open)
                    open.SetPanelInfo(m_SelectCollect.id, details);
                else
                    HandBookSecondaryPanel.Create(m_SelectCollect.id, details);
                break;
            case ProtocolId.E_HandBook_LevelUp_260005
                when msg.Accept(out OpenPetCollectSC raised) && m_SelectCollect is { } collect:
                (collect.level, collect.progress) = (raised.level, raised.progress);
                // Looked up by id, because a list that arrived since the click may have given the
                // card another Collect object. The card then takes over the one updated here.
                m_HandBookItem.Find(card => card.GetHandBookInfo().id == collect.id)?.SetHandBookItem(collect);
                // Kept in a field because the delayed UpdateHandBookPanel takes no arguments.
                m_OpenPetCollectSC = raised;
                CallLater(UpdateHandBookPanel, UpdateDelay);
                WindowPopupBase.F_Create<HandBookGatherLevelUpWindow>(
                    new WP_HandBookGatherLevelUpData
                    {
                        v_id = collect.id,
                        v_level = raised.level,
                        v_CloseCallBack = UpdateFighting,
                    }
                );
                break;
        }
    }

    /// <summary>Tells what the last level has brought the team.</summary>
    private static void UpdateFighting()
    {
        // Runs when the popup closes. The panel holds the team's power from before the level-up,
        // so without the panel there is nothing to compare with and no window appears.
        if (HandBookSecondaryPanel.GetHandBookInstance() is { } panel)
            JxCharacterWindow.AddPowerWindow(panel.GetOldFighting());
    }

    /// <summary>
    /// The panel may have been closed during the delay, in which case nothing is drawn. The
    /// selection cannot be null here: the call is scheduled only once one exists, and it is never
    /// reset.
    /// </summary>
    private void UpdateHandBookPanel() =>
        HandBookSecondaryPanel.GetHandBookInstance()?.SetPanelInfo(m_SelectCollect!.id, m_OpenPetCollectSC);
}
