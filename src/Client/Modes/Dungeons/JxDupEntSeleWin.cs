/*
 * Lets two partners settle a dungeon entry together. Clicks send requests, and NetworkProc moves
 * the difficulty mark or closes the window when the replies come in. Names, ready mark and button
 * label come from the shared team store instead: Show repaints them whenever the store raises
 * Changed. OnCreate relies on the gate that Create has checked, and GoThrough uses that gate to
 * choose where the journey leads.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The entry window at the dungeon's door: the captain chooses the difficulty, the mate gets ready, and both go in.</summary>
public sealed class JxDupEntSeleWin : Component
{
    public const int Ready = 1,
        NotReady = 2;

    /// <summary>
    /// Third value of the same confirm field. NetworkProc closes the window on any value other than
    /// Ready and NotReady, so a new answer that should keep it open must be excluded there.
    /// </summary>
    private const int Gone = 3;

    [Bound]
    private Label _title = null!,
        _enterLabel = null!;

    [Bound]
    private DifficultyChips _difficulties = null!;

    [Bound]
    private PartyMemberView _captain = null!,
        _mate = null!;

    [Bound]
    private Sprite _readyMark = null!;

    private DoubleZoneEnterReadySC _gate = new();

    private static JxTeamDataMgr Store => JxTeamDataMgr.Instance;

    /// <summary>Shows the window anew, unless one of the two has turned away meanwhile.</summary>
    public static void Create()
    {
        // Must come before the prefab is created: a window still open destroys itself on this
        // message, and a new one, listening since OnCreate, would do the same.
        Messenger.Broadcast(JxMacro.E_TEAM_CLOSE_ADVENWIN);
        if (Store is { Gate: not null, Partner: not null })
            ResourceMgr.CreateUiPrefab("DupEntSeleWin");
    }

    protected override void OnCreate()
    {
        _gate = Store.Gate!;
        _title.Text = DungeonViews.Area.m_mapName;
        (_difficulties.LockedKey, _difficulties.ReasonKey) = ("DUP_BTN_LOCK_TIP", "DUP_GATE_LOCKED");
        _difficulties.Ask = Select;
        Mark(_gate.diff);
        this.WhileAlive.AddReplies(NetworkProc).Add(JxMacro.E_TEAM_CLOSE_ADVENWIN, () => Object.Destroy());
        // The store is shared and does not belong to this window, so OnDestroy has to take the
        // handler off again. Show is called once by hand because Changed reports only later
        // changes.
        Store.Changed += Show;
        Show();
    }

    protected override void OnDestroy() => Store.Changed -= Show;

    /// <summary>Takes the player through the door. One that no map has leads to where every journey to the dungeon ends.</summary>
    public void GoThrough()
    {
        Object.Destroy();
        var scenes = JxSceneDataMgr.SharedInstance;
        // Both lookups have to succeed. A known portal whose area is unknown also ends in the else
        // branch.
        if (scenes.GetAreaPortalInfo(_gate.gate) is { } door && scenes.GetAreaInfo(door.m_areaId) is { } area)
            JxSceneDataMgr.SendTransmitMessage(
                area.m_id,
                RbMapDataMgr.GetPortalSubPoint(area.m_id, door.m_targetPortalName),
                area.m_id,
                area.m_isWaterPos
            );
        else
            JxSceneDataMgr.SendTransmitMessage(DungeonViews.Area);
    }

    /// <summary>
    /// The server counts from 0, so Easy is sent as 0 and the level after it as 1. Mark adds Easy
    /// again on the way back.
    /// </summary>
    private static void Select(int difficulty) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_DUP_CHOOSE_DIFFCULT_251033,
            new DoubleZoneEnterSelectCS { diff = difficulty - DungeonRules.Easy }
        );

    private static void Answer(int answer) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_DUP_COMFIRM_CANCEL_251034,
            new DoubleZoneEnterConfirmCS { confirm = answer }
        );

    private void Show()
    {
        // The store may change after the party or partner is gone. The window then keeps what it
        // last showed.
        if (Store is not { Party: { } party, Partner: not null })
            return;
        _captain.Show(party.players.Find(player => player.id == party.masterId)!);
        _mate.Show(party.players.Find(player => player.id != party.masterId)!);
        _readyMark.SpriteName = Store.IsMateReady ? "prepare" : "unPrepare";
        _difficulties.RefusalKey = Store.IsCaptain ? null : "DUP_MEMBER_NOT_SELECT";
        _enterLabel.Key =
            Store.IsCaptain ? "DUP_BTN_ENTER"
            : Store.IsMateReady ? "CANCEL"
            : "DUP_BTN_READLY";
    }

    /// <summary>Marks a difficulty, which is counted from 0 here. What is none of the first two is the hardest.</summary>
    private void Mark(int index) =>
        _difficulties.Show(
            index is 0 or 1 ? DungeonRules.Easy + index : DungeonRules.Hardest,
            DungeonRules.Easy + _gate.diff
        );

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_DUP_CHOOSE_DIFFCULT_251033 when msg.Accept(out DoubleZoneEnterSelectSC choice):
                // Moves only the first argument of the chips' Show. The second stays at the gate's
                // own difficulty, whatever is chosen.
                Mark(choice.diff);
                break;
            // Ready and NotReady fall through without effect here, as the ready mark follows the
            // store. The popup appears only if the partner left, not for the player's own
            // departure.
            case ProtocolId.E_DUP_COMFIRM_CANCEL_251034
                when msg.Ok && msg.Read<DoubleZoneEnterConfirmSC>() is { confirm: not (Ready or NotReady) } leaving:
                if (leaving.id == Store.Partner?.id)
                    JxPopupWindow.ShowText("DUP_ADVERSE_CLOSE_WIN");
                Object.Destroy();
                break;
        }
    }

    private void EnterBtnClick()
    {
        if (!Store.IsCaptain)
            Answer(Ready);
        else if (Store.IsMateReady)
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_DUP_ENTER_251035, new DoubleZoneEnterCS());
        else
            JxPopupWindow.ShowText("DUP_MEMBER_NOT_READLY");
    }

    /// <summary>
    /// Only sends the answer. The window stays until NetworkProc handles the reply.
    /// </summary>
    private void CloseBtnClick() => Answer(Gone);
}
