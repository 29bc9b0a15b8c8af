/*
 * Puts three server lists together into a page of rooms and a page of applications. SetData asks
 * for all three, and NetworkProc stores each one as it comes and redraws the pages that depend on
 * it. The rooms wait for m_UnLockIds and the applications for _applications, both null until told,
 * while m_Infos starts empty and is filled in by a later redraw. Replies to the player's actions
 * are accepted here but change no list; new lists do that.
 */
namespace Fernreach.Client.Creatures.Hatching;

/// <summary>The hatch home: all the player's rooms, and the applications to their entries.</summary>
public sealed class JxPetApplicationMatchPanel : ListeningPopup
{
    [Bound]
    private Grid m_roomGrid = null!,
        m_applicationGrid = null!;

    [Bound]
    private SceneObject m_noApplications = null!,
        m_redDot = null!;

    [Bound]
    private Toggle m_roomsTab = null!,
        m_applicationsTab = null!;

    // The three lists may arrive in any order.
    private List<PetHatchInfo> m_Infos = [];
    /// <summary>
    /// Null means not told yet, while an empty list would mean that no room is open.
    /// </summary>
    private List<int>? m_UnLockIds;
    private List<HatchApply>? _applications;

    public override void SetData(WindowPopupModeBase data)
    {
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PET_HATCH_APPLICATION_LIST_1473, new GetHatchApplyListCS());
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PET_HATCH_UNLOCK_IDS_1479, new GetHatchUnlockCS());
        JxPetHatchPanel.AskForOwnEntries();
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_PET_HATCH_APPLICATION_LIST_1473 when msg.Accept(out GetHatchApplyListSC list):
                // Whoever follows the red dot here finds what it stands for.
                if (_applications == null && list.applyList.Count > 0)
                    m_applicationsTab.Value = true;
                // Stored after the test above, which takes null for the first arrival; later lists
                // do not pull the player over to this tab.
                _applications = list.applyList;
                SetDataApplicationList();
                break;
            case ProtocolId.E_PET_HATCH_UNLOCK_IDS_1479 when msg.Accept(out GetHatchUnlockSC rooms):
                m_UnLockIds = rooms.unLockIds;
                SetDataHatchHome();
                break;
            case ProtocolId.E_PET_HATCH_GET_HATCHINFO_1483 when msg.Accept(out GetMyHatchInfoSC own):
                var entries = own.myHatchCards.ConvertAll(PetHatchInfo.Of);
                // Has to be worked out before m_Infos is replaced, since IsNewEgg compares with
                // the former entries.
                bool hasNewEgg = entries.Exists(IsNewEgg);
                m_Infos = entries;
                SetDataHatchHome();
                // The applications are drawn again too, because their rows take the player's
                // creature from m_Infos.
                SetDataApplicationList();
                // An accepted application is gone from its own page.
                if (hasNewEgg)
                    m_roomsTab.Value = true;
                break;
            case ProtocolId.E_PET_HATCH_ACCEPT_APPLICATION_1474
            or ProtocolId.E_PET_HATCH_CANCEL_1476
            or ProtocolId.E_PET_HATCH_IMMEDIATE_1478
            or ProtocolId.E_PET_HATCH_UNLOCK_1480:
                msg.Accept();
                break;
        }
    }

    /// <summary>
    /// True when a known entry has gone from WaitForMatch to Hatching. On the first arrival m_Infos
    /// is empty, so eggs that were there already do not switch the tab.
    /// </summary>
    private bool IsNewEgg(PetHatchInfo entry) =>
        entry.m_HatachState == HatchState.Hatching
        && m_Infos.Exists(known => known.m_Id == entry.m_Id && known.m_HatachState == HatchState.WaitForMatch);

    private void SetRedDot(bool isShown) => m_redDot.SetActive(isShown);

    private void SetDataHatchHome()
    {
        if (m_UnLockIds == null)
            return;
        m_roomGrid.Object.DestroyChildren();
        m_Infos.ForEach(entry => JxOnePetHatchMatchInfo.Create(m_roomGrid.Object, entry, null));
        // Open rooms beyond the entries are free: with 2 entries and 3 open ids, one free room is
        // added. With as many entries as ids, or more, none is.
        for (int free = m_Infos.Count; free < m_UnLockIds.Count; free++)
            JxOnePetHatchMatchInfo.Create(m_roomGrid.Object, new() { m_HatachState = HatchState.UnLock }, null);
        // Locked rooms come last: those of the local table whose id the server did not name.
        foreach (
            var room in JxItemDataMgr
                .SharedInstance.GetLocalHatchUnlockInfoList()
                .Where(room => !m_UnLockIds.Contains(room.m_roomId))
        )
            JxOnePetHatchMatchInfo.Create(m_roomGrid.Object, new(), room);
        // Arranged once all cells are in place.
        m_roomGrid.Arrange();
    }

    /// <summary>
    /// Runs for new applications and for new entries alike, so it starts from an empty grid each
    /// time.
    /// </summary>
    private void SetDataApplicationList()
    {
        if (_applications == null)
            return;
        m_applicationGrid.Object.DestroyChildren();
        m_noApplications.SetActive(_applications.Count == 0);
        SetRedDot(_applications.Count > 0);
        foreach (var application in _applications)
            JxOnePetMatchApplication.Create(
                m_applicationGrid.Object,
                application,
                m_Infos.Find(entry => entry.m_Id == application.hatchId)
            );
        m_applicationGrid.Arrange();
    }
}
