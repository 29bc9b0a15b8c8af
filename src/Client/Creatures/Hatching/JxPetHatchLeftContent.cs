/*
 * Pages through the player's rooms. SetData builds one slot for each room and Turn shows the view
 * of just one. Until the ids of the open rooms are known, SetData only asks for them; NetworkProc
 * stores the reply and calls SetData again with the entries kept in m_Infos. Entries come before
 * free rooms, so an index means the same room in m_StateInfos and m_Infos, except that free rooms
 * lie past the end of m_Infos. OnUpdate refreshes the countdown and the red dot.
 */
namespace Fernreach.Client.Creatures.Hatching;

/// <summary>The player's rooms, one at a time, with the countdown of the one on show.</summary>
public sealed class JxPetHatchLeftContent : Component
{
    [Bound]
    private SceneObject mOneHatchStateInfoPref = null!,
        m_rooms = null!,
        m_redDot = null!;

    [Bound]
    private Label m_timeLabel = null!,
        m_timeTips = null!,
        m_roomLabel = null!;

    [Bound]
    private Button _previous = null!,
        _next = null!;

    private readonly List<JxOnePetHatchStateInfo> m_StateInfos = [];
    private List<PetHatchInfo> m_Infos = [];

    /// <summary>Null until the server has told.</summary>
    private List<int>? m_UnLockRoomId;
    /// <summary>
    /// Kept within m_StateInfos by Turn; in m_Infos it may point past the end, so look-ups there
    /// use ElementAtOrDefault.
    /// </summary>
    private int m_ShowIndex;

    public void SetData(List<PetHatchInfo> infos)
    {
        // Has to be read before m_Infos is replaced. A free room gives 0.
        long shown = m_Infos.ElementAtOrDefault(m_ShowIndex)?.m_Id ?? 0;
        m_Infos = infos;
        m_rooms.DestroyChildren();
        m_StateInfos.Clear();
        if (m_UnLockRoomId == null)
        {
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PET_HATCH_UNLOCK_IDS_1479, new GetHatchUnlockCS());
            return;
        }
        // With 6 rooms in the table, 2 entries and 3 open ids, Min(6, Max(2, 3)) gives 3 pages. An
        // entry beyond the open ids still gets a page, but the table sets the limit.
        int rooms = Math.Min(
            JxItemDataMgr.SharedInstance.GetLocalHatchUnlockInfoList().Count,
            Math.Max(infos.Count, m_UnLockRoomId.Count)
        );
        for (int index = 0; index < rooms; index++)
            CreateOneHatchStateInfo(infos.ElementAtOrDefault(index) ?? new() { m_HatachState = HatchState.UnLock });
        // The nest that is looked at stays in view, wherever it now stands.
        int place = infos.FindIndex(entry => entry.m_Id == shown);
        // Turn takes a step, not a place: from index 1 to an entry now at 3 it is 2. If the entry
        // is gone the step is 0, which still redraws and pulls the index back into range.
        Turn(place < 0 ? 0 : place - m_ShowIndex);
    }

    /// <summary>
    /// Needed for the room ids: without this subscription SetData would ask and never get to build
    /// the rooms.
    /// </summary>
    protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);

    protected override void OnUpdate()
    {
        RefreshTime();
        SetRedDot(DotTable.IsLit(Dot.NestApplications));
    }

    private void SetRedDot(bool isShown) => m_redDot.SetActive(isShown);

    private void CreateOneHatchStateInfo(PetHatchInfo info)
    {
        // Named by the count before it is added, so the names start at Room0 and match the index.
        var slot = mOneHatchStateInfoPref
            .ShowCopy(m_rooms, $"Room{m_StateInfos.Count}")
            .Require<JxOnePetHatchStateInfo>();
        slot.Show(info);
        m_StateInfos.Add(slot);
    }

    private void RefreshTime()
    {
        // Null for a free room, which leaves the time blank and falls through to NEST_ROOM_FREE
        // below.
        var entry = m_Infos.ElementAtOrDefault(m_ShowIndex);
        m_timeLabel.Text = entry?.m_HatachState == HatchState.HatchFinsh ? "" : entry?.TimeText ?? "";
        m_timeTips.Text = Localization.Get(
            entry?.m_HatachState switch
            {
                HatchState.WaitForMatch => "NG_Pet_Hatch_Time_Tips02",
                HatchState.Hatching => "NG_Pet_Hatch_Time_Tips03",
                HatchState.Applied => "NEST_UNANSWERED",
                HatchState.HatchFinsh => "NEST_KEPT_OUT",
                _ => "NEST_ROOM_FREE",
            }
        );
    }

    private static void OnClickRule() => WindowPopupBase.F_Create<JxHatchPetRuleWindow>(new WP_HatchRuleData());

    private static void HatchHome() =>
        WindowPopupBase.F_Create<JxPetApplicationMatchPanel>(new WP_PetApplicationPanelData());

    private void OnClickLeft() => Turn(-1);

    private void OnClickRight() => Turn(1);

    private void Turn(int by)
    {
        // The inner Max is for an empty list: Count - 1 would be -1, and Math.Clamp throws when
        // the upper bound is below the lower.
        m_ShowIndex = Math.Clamp(m_ShowIndex + by, 0, Math.Max(m_StateInfos.Count - 1, 0));
        m_roomLabel.Text = Localization.Format("NEST_ROOM_OF", m_ShowIndex + 1, m_StateInfos.Count);
        (_previous.Interactable, _next.Interactable) = (m_ShowIndex > 0, m_ShowIndex < m_StateInfos.Count - 1);
        // Only the view is switched. The slot itself has to stay active, because its GetReward
        // does nothing on an inactive one and hidden rooms must go on asking.
        foreach (var (index, slot) in m_StateInfos.Index())
            slot.m_view.SetActive(index == m_ShowIndex);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_PET_HATCH_UNLOCK_IDS_1479 || !msg.Accept(out GetHatchUnlockSC rooms))
            return;
        m_UnLockRoomId = rooms.unLockIds;
        // The ids are known now, so this pass builds the rooms instead of asking again.
        SetData(m_Infos);
    }
}
