/*
 * Keeps the time and the price of one hatching up to date while the player decides. The entry
 * comes from the room's cell and is read again and again, not copied into fields. The window
 * closes by itself when the time is up or the server's list no longer has the entry as hatching,
 * and also after confirming.
 */
namespace Fernreach.Client.Creatures.Hatching;

/// <summary>Offers to end a hatching at once, for crystals, until it has ended or the partner has paid for that.</summary>
public sealed class JxPetHatchImmediateWindow : ListeningPopup
{
    [Bound]
    private Label m_time = null!,
        m_cost = null!;

    private PetHatchInfo _entry = new();

    public override void SetData(WindowPopupModeBase data)
    {
        _entry = ((WP_PetHatchImmediateData)data).info;
        int perMinute = JxItemDataMgr.SharedInstance.GetHatchPriceByRare(_entry.matchPet?.cardId ?? 0);
        // One minute is added, so the price never falls below one minute's worth: with perMinute 2
        // and m_Time 120, it is 2 * (120 / 60 + 1) = 6.
        this.Follow(() => perMinute * (_entry.m_Time / 60 + 1), price => m_cost.Text = $"{price}");
    }

    protected override void OnUpdate()
    {
        m_time.Text = _entry.TimeText;
        if (_entry.m_Time == 0)
            F_Close();
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        // Find gives null when the entry is gone, and null fails the pattern just as another state
        // does, so both cases close the window.
        if (
            msg is { msgType: ProtocolId.E_PET_HATCH_GET_HATCHINFO_1483, Ok: true }
            && msg.Read<GetMyHatchInfoSC>().myHatchCards.Find(entry => entry.hatchId == _entry.m_Id)
                is not { state: (int)HatchState.Hatching }
        )
            F_Close();
    }

    private void OnClickConfirm()
    {
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_PET_HATCH_IMMEDIATE_1478,
            new CompleteHatchCardCS { hatchId = _entry.m_Id }
        );
        F_Close();
    }
}
