/*
 * Lists the open mounts of the local table, joined with the server's records of them, and shows
 * the one that is clicked. Enabling the window asks for the mounts and for the player's record;
 * the mount reply fills the shared pool through UpdateData, and Draw passes that pool to the right
 * panel. A click there sets the current mode and hands it to the left panel. Disabling empties the
 * pool, so the next opening builds its entries anew.
 */
namespace Fernreach.Client.Items.Mounts;

/// <summary>The mount tab of the appearance and collection windows: a list, and the chosen mount.</summary>
public class MountWindow : Component
{
    private static readonly List<MountMode> s_pool = [];

    private MountLeftPanel m_LeftPanel = null!;
    private MountRightPanel m_RightPanel = null!;

    private MountMode? m_CurrentMode;
    private int m_oldPower;

    /// <summary>It may come before the mounts.</summary>
    private PersonalInfoSC? _record;

    public static List<MountMode> GetMountList()
    {
        // The table is read only while the pool is empty; later calls keep the same entries and
        // renew just their best creature.
        if (s_pool.Count == 0)
            s_pool.AddRange(
                JxPersonalityDataMgr
                    .SharedInstance.MountLocalInfos.Where(row => row.m_isOpen > 0)
                    .Select(row => new MountMode(row))
            );
        s_pool.ForEach(GetMaxLevelAndFight);
        return s_pool;
    }

    public static List<MountMode> UpdateData(MountListSC reply)
    {
        // GetMountList comes first because it fills the pool that the check below searches. Find
        // gives null for a mount that the reply leaves out, and a null v_ServerMount means that it
        // is not owned.
        GetMountList().ForEach(mode => mode.v_ServerMount = reply.mounts.Find(mount => mount.mountId == mode.Id));
        foreach (var unknown in reply.mounts.Where(mount => !s_pool.Exists(mode => mode.Id == mount.mountId)))
            Log.Error($"The mount table does not list mount {unknown.mountId}.");
        return s_pool;
    }

    /// <returns>Whether some mount carries a red dot.</returns>
    public static bool F_UpdateDataAndNotityUnlock(MountListSC reply)
    {
        UpdateData(reply);
        Messenger.Broadcast(JxMacro.E_Update_Drill_MountRedPoint, reply.mountId.Count > 0);
        return reply.mountId.Count > 0;
    }

    [Unused]
    public static bool IsHaveUnLock(List<MountMode> list) =>
        list.Exists(mode => mode.v_ServerMount == null && MountItem.F_IsUnLock(mode));

    public void SetMode(List<MountMode> list) => m_RightPanel.F_SetMode(list, m_CurrentMode);

    protected override void OnCreate()
    {
        m_LeftPanel = new(Object.Child("Left"));
        m_RightPanel = new(Object.Child("Right"), OnClickMountItem);
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(NetworkProc);
        this.DrawFromStores(Draw);
        // Taken before the requests go out, so that ShowPowerChange has a value to compare with.
        m_oldPower = JxTeamsData.TeamPower;
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_MOUNT_1440);
        HttpMgr.HttpCmdRequest(ProtocolId.E_PLAYERINFO_251009);
    }

    protected override void OnDisable()
    {
        m_LeftPanel.F_Clear();
        s_pool.Clear();
    }

    /// <summary>The mounts and the player's record come one after the other, and creatures, items and wins at any time.</summary>
    private void Draw()
    {
        // Without this return, GetMountList below would fill the pool itself and show entries that
        // no mount reply has marked as owned. A record that comes first waits in _record.
        if (s_pool.Count == 0)
            return;
        if (_record is { } record)
            s_pool.ForEach(mode =>
                (mode.v_handBookCount, mode.v_pvpWinCount) = (record.petBookCount, record.pvpWinCount)
            );
        SetMode(GetMountList());
    }

    private static void GetMaxLevelAndFight(MountMode mode)
    {
        // With levels 3, 7 and 7 the later 7 wins, since OrderBy keeps equal cards in their order.
        // Without a card, level and id are both 0.
        var best = JxCharacterDataMgr
            .SharedInstance.GetCardsOfSpecies(mode.v_MountInfo.m_petId)
            .OrderBy(card => card.level)
            .LastOrDefault();
        (mode.v_MaxLevel, mode.v_CardId) = (best?.level ?? 0, best?.id ?? 0);
    }

    private void OnClickMountItem(MountMode mode) => m_LeftPanel.F_SetMode(m_CurrentMode = mode);

    private IEnumerator ShowPowerChange()
    {
        yield return null;
        yield return null;
        // Arguments are evaluated from left to right, so the old power is passed on before the
        // field takes the new one for the next comparison.
        JxCombatPowerUpdateWindow.Create(m_oldPower, m_oldPower = JxTeamsData.TeamPower);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_MOUNT_1440 when msg.Accept(out MountListSC mounts):
                F_UpdateDataAndNotityUnlock(mounts);
                JxPersonalityDataMgr.SharedInstance.ServerMountData = mounts.mounts;
                StartRoutine(ShowPowerChange);
                break;
            case ProtocolId.E_PLAYERINFO_251009 when msg.Accept(out PersonalInfoSC record):
                _record = record;
                break;
            case ProtocolId.E_MOUNT_RIDE_MOUNT_1441 or ProtocolId.E_MOUNT_UNLOCK_MOUNT_1442:
                msg.Accept();
                break;
        }
    }
}
