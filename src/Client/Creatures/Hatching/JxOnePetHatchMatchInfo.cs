/*
 * Draws one room from an entry and, if the room is locked, from its unlock row; the entry's state
 * decides which labels and buttons appear. JxPetApplicationMatchPanel makes the cells anew
 * whenever its lists change, so a cell does not listen for replies. OnUpdate keeps the countdown
 * moving, and the clicks open a popup or send a request with the id kept from SetData.
 */
namespace Fernreach.Client.Creatures.Hatching;

/// <summary>A room of the hatch home: in use, free or locked.</summary>
public sealed class JxOnePetHatchMatchInfo : Component
{
    [Bound]
    private Label m_HatchTimeLabel = null!,
        m_stateLabel = null!,
        m_unLockTips = null!,
        m_ItemValue = null!;

    [Bound]
    private Sprite m_ItemIcon = null!;

    [Bound]
    private JxUICharacterBaseSlot Pet_1 = null!,
        Pet_2 = null!;

    [Bound]
    private SceneObject m_pair = null!,
        Content_2 = null!,
        ButtonShow = null!,
        m_LockTag = null!,
        mAddHatchButton = null!,
        ImmediateButton = null!,
        m_ItemLock = null!;

    private PetHatchInfo m_Info = new();
    /// <summary>
    /// Set for a locked room only; an open one leaves it at 0.
    /// </summary>
    private int m_RoomId;

    /// <param name="lockedRoom">Null for a room that is open.</param>
    public static void Create(SceneObject parent, PetHatchInfo info, JxLocalHatchUnLockInfo? lockedRoom) =>
        ResourceMgr.CreateUiPrefab<JxOnePetHatchMatchInfo>("JxOnePetHatchMatchInfo", parent).SetData(info, lockedRoom);

    public void SetData(PetHatchInfo info, JxLocalHatchUnLockInfo? lockedRoom)
    {
        var state = (m_Info = info).m_HatachState;
        m_pair.SetActive(info.matchPet != null);
        Pet_1.ShowBare(info.matchPet.AsCard());
        Pet_2.ShowBare(info.applicationPet.AsCard());
        m_stateLabel.Key = state switch
        {
            HatchState.WaitForMatch => "NG_Pet_Wait_Hatch",
            HatchState.Hatching => "NG_Pet_Hatching",
            HatchState.Applied => "NG_Pet_Hatch_Applied",
            _ => "NEST_HATCHED",
        };
        m_HatchTimeLabel.SetActive(state != HatchState.HatchFinsh);
        // An entry waiting for a match and an application waiting for an answer share this
        // content, but only the former can be shown in the chat, through the button below.
        Content_2.SetActive(state is HatchState.WaitForMatch or HatchState.Applied);
        ButtonShow.SetActive(state == HatchState.WaitForMatch);
        ImmediateButton.SetActive(state == HatchState.Hatching);
        // UnLock marks an open room with nothing in it. Whether a room is locked is told by
        // lockedRoom, not by the state.
        mAddHatchButton.SetActive(state == HatchState.UnLock);
        m_LockTag.SetActive(lockedRoom != null);
        if (lockedRoom == null)
            return;
        m_RoomId = lockedRoom.m_roomId;
        // A room is opened by an item or by a VIP level. With m_unlockItem above 0 the price is
        // shown; with m_unlockItem 0 and m_unlockVip 3, the text is formatted with 3.
        m_ItemLock.SetActive(lockedRoom.m_unlockItem > 0);
        if (lockedRoom.m_unlockItem > 0)
            HatchViews.ShowPrice(m_ItemIcon, m_ItemValue, lockedRoom.m_unlockItem, lockedRoom.m_unlockItemNum);
        else
            m_unLockTips.Text = Localization.Format("NG_Pet_Hatch_Lock_Vip", lockedRoom.m_unlockVip);
    }

    /// <summary>
    /// TimeText is read again at each update, so the time runs on without another SetData.
    /// </summary>
    protected override void OnUpdate() => m_HatchTimeLabel.Text = m_Info.TimeText;

    private static void OnClickMatch() => HatchViews.OpenPublishing();

    /// <summary>
    /// Hands over the entry object itself, so the popup's time and price follow the same countdown
    /// as this cell.
    /// </summary>
    private void OnClickImmediate() =>
        WindowPopupBase.F_Create<JxPetHatchImmediateWindow>(new WP_PetHatchImmediateData { info = m_Info });

    private void OnClickUnlock() =>
        WindowPopupBase.F_Create<JxPetHatchUnLockWindow>(new WP_PetHatchUnLockData { roomId = m_RoomId });

    /// <summary>
    /// Changes nothing in the cell; it is redrawn when the panel next gets the player's entries.
    /// </summary>
    private void OnClickCancel() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_PET_HATCH_CANCEL_1476,
            new CancelHatchCardCS { hatchId = m_Info.m_Id }
        );

    private void OnClickShow()
    {
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_LAST_CHAT_MSG_5007,
            new ItemExhibitionCS { itemType = ChatRules.HatchRequest, hatchId = m_Info.m_Id }
        );
        // Set right after the request, without looking at a reply.
        JxUIDataMgr.Instance.m_bShowPetHatch = true;
    }
}
