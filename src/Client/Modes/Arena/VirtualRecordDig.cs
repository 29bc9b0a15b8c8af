/*
 * Lists the player's past arena battles in a popup. Opening it registers for replies and requests
 * the records; when they arrive, each is wrapped as RecordItemData and given a row in the grid.
 */
namespace Fernreach.Client.Modes.Arena;

/// <summary>The inputs of <see cref="VirtualRecordDig"/>.</summary>
public sealed class WP_VirtualRecordData : WindowPopupModeBase
{
    public override string v_PrefabPath => "VirtualPvp/ui_VirtualRecordDig";
}

/// <summary>The player's latest arena battles.</summary>
public sealed class VirtualRecordDig : WindowPopupBase
{
    /// <summary>
    /// Sent as the type of the request, to choose which records are returned.
    /// </summary>
    private const int ArenaRecords = 1;

    [Bound]
    private Grid m_grid = null!;

    [Bound]
    private SceneObject m_empty = null!;

    public override void SetData(WindowPopupModeBase data)
    {
        // Listening lasts as long as the popup lives, and starts before the request is sent.
        this.WhileAlive.AddReplies(OnVirtualPvPResponse);
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_RECHARGE_ARENAS_MSG_1605,
            new GetBattleRecordsCS { type = ArenaRecords }
        );
    }

    private void OnVirtualPvPResponse(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_RECHARGE_ARENAS_MSG_1605)
            OnReceivePlayerRecordList(msg);
    }

    private void OnReceivePlayerRecordList(RspMsgCntx msg)
    {
        if (msg.Accept(out BattleRecordsSC history))
            ViewRecordListUpdata(history.records.ConvertAll(record => new RecordItemData(record)));
    }

    private void ViewRecordListUpdata(List<RecordItemData> records)
    {
        // Set only once a reply is accepted, so the empty notice reflects an actual list of no
        // records.
        m_empty.SetActive(records.Count == 0);
        foreach (var record in records)
            ResourceMgr.CreateUiPrefab<RecordItemView>("VirtualPvp/Item/RecordItem", m_grid.Object).SetUIData(record);
        m_grid.Arrange();
    }
}
