/*
 * Draws the adventure board one area at a time and spends stars on its nodes. OnStart asks for the
 * board; NetworkProc keeps the answer in m_PBNodeInfo, and Refresh rebuilds nodes, links and star
 * count from it and the local rows. Tabs change _areaId and refresh too. Lighting all is a chain
 * through the server: OnClickLightAll raises one node, and the answer starts the next raise while
 * the stars suffice.
 */
namespace Fernreach.Client.Modes.Adventure;

/// <summary>The adventure board, where the stars of the stages buy bonuses for every creature.</summary>
public sealed class JxPVEAdventurePanel : JxUIWindow
{
    private const int NodeDiameter = 90;

    [Bound]
    private Label m_StarLabel = null!;

    [Bound]
    private SceneObject m_LinePref = null!,
        m_OneNodePref = null!,
        m_NodeGrid = null!,
        m_LeftButtonPre = null!;

    [Bound]
    private Grid m_LeftButtonGrid = null!;

    /// <summary>
    /// The nodes of the selected area in the order of the local rows. Links and m_CanActive depend
    /// on that order.
    /// </summary>
    private readonly List<JxOneAdventureInfo> m_NodeInfo = [];
    private CheckPointChallengeInfoSC m_PBNodeInfo = new();
    /// <summary>
    /// Stays 0 until a tab is selected, which NetworkProc takes as the sign that the tabs are still
    /// to be built.
    /// </summary>
    private int _areaId;

    /// <summary>Whether the answer to a raise asks for the next, as long as there are stars.</summary>
    private bool _lightsAll;

    private static List<JxLocalCoorDinatesInfo> Rows => JxSceneDataMgr.SharedInstance.GetLocalInstanceCoordinatesList();

    /// <summary>The first node that is not at its top: of the selected area, or else of the board.</summary>
    private JxOneAdventureInfo? NextNode =>
        Rows.OrderBy(row => row.m_Id != _areaId)
            .Select(row => new JxOneAdventureInfo(row, GetNodeLV(row.m_NodeId)))
            .FirstOrDefault(node => !node.IsMaxed);

    public static void Create() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_PVE_ADVENTURE);

    /// <summary>
    /// A node without an entry from the server is at level 0.
    /// </summary>
    public int GetNodeLV(int nodeId) => m_PBNodeInfo.infos.Find(node => node.nodeId == nodeId)?.level ?? 0;

    /// <summary>The stars that the whole of the selected area takes.</summary>
    [Unused]
    public int GetAllPointStars() =>
        m_NodeInfo.Sum(node =>
            JxSceneDataMgr
                .SharedInstance.GetLocalNodeInfoList()
                .Where(level => level.m_NodeAttributeId == node.m_AttributeId)
                .Sum(level => level.m_Cost)
        );

    protected override void OnStart() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_CHECK_POINT_CHALLENGE_1214, new CheckPointChallengeInfoCS());

    protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_CHECK_POINT_CHALLENGE_1214 when msg.Accept(out CheckPointChallengeInfoSC board):
                m_PBNodeInfo = board;
                // A later board answer must not add the tabs a second time.
                if (_areaId == 0)
                    SetData();
                Refresh();
                break;
            case ProtocolId.E_CHECK_POINT_CHALLENGE_LEVELUP_1215:
                bool goesOn = _lightsAll;
                // Cleared before the answer is checked, so a refused raise ends the chain.
                _lightsAll = false;
                if (!msg.Accept(out CheckPointChallengeUpLevelSC raised))
                    break;
                if (raised.info is [var entry, ..])
                {
                    // The old entry goes first, since GetNodeLV reads the first match and would
                    // otherwise go on giving the old level.
                    m_PBNodeInfo.infos.RemoveAll(node => node.nodeId == entry.nodeId);
                    m_PBNodeInfo.infos.Add(entry);
                }
                m_PBNodeInfo.stars = raised.stars;
                // Only the chain turns the page, for NextNode may have gone on to another area.
                if (goesOn && Rows.Find(row => row.m_NodeId == raised.info.FirstOrDefault()?.nodeId) is { } spentOn)
                    TurnTo(spentOn.m_Id);
                Refresh();
                // With 3 stars a node that costs 3 is raised, and one that costs 4 stops the
                // chain. On a full board NextNode is null, the comparison is false and the chain
                // ends without a message.
                if (goesOn && NextNode?.m_Cost <= m_PBNodeInfo.stars)
                    OnClickLightAll();
                break;
            case ProtocolId.E_CHECK_POINT_CHALLENGE_RESET_1216:
                // Only accepts the answer; levels and stars are not touched here.
                msg.Accept();
                break;
        }
    }

    /// <summary>
    /// Makes one tab for each area, named by its position, which is how TurnTo finds it.
    /// </summary>
    private void SetData()
    {
        foreach (var (index, area) in Rows.DistinctBy(row => row.m_Id).Index())
        {
            var tab = m_LeftButtonGrid.AddRow(m_LeftButtonPre, $"{index}");
            tab.GetAllInChildren<Label>(includeInactive: true).ForEach(label => label.Text = area.m_AreaName);
            // A tab being switched off passes the present area, which UpdateAdventure ignores. The
            // handler is attached before the value is set, so that selecting the first tab can
            // reach it.
            tab.Require<Toggle>().Changed += isOn => UpdateAdventure(isOn ? area.m_Id : _areaId);
            tab.Require<Toggle>().Value = index == 0;
        }
    }

    /// <summary>Shows the page where stars have just been spent, which may be another than the one on the screen.</summary>
    private void TurnTo(int areaId)
    {
        int page = Rows.DistinctBy(row => row.m_Id).ToList().FindIndex(row => row.m_Id == areaId);
        m_LeftButtonGrid.Object.Child($"{page}").Require<Toggle>().Value = true;
    }

    private void UpdateAdventure(int areaId)
    {
        if (areaId == _areaId)
            return;
        _areaId = areaId;
        Refresh();
    }

    private void Refresh()
    {
        m_NodeInfo.Clear();
        // Each node is added before the next is examined, so LastOrDefault is its predecessor.
        // With nodes at 5/5, 2/5 and 0/5, the first two can be raised and the third can't; the
        // first of an area has no predecessor and always can.
        foreach (var row in Rows.Where(row => row.m_Id == _areaId))
            m_NodeInfo.Add(
                new(row, GetNodeLV(row.m_NodeId)) { m_CanActive = m_NodeInfo.LastOrDefault()?.IsMaxed ?? true }
            );
        m_NodeGrid.DestroyChildren();
        foreach (var (index, node) in m_NodeInfo.Index())
            CreateNode(node, index);
        m_StarLabel.Text = $"{m_PBNodeInfo.stars}";
    }

    private void CreateNode(JxOneAdventureInfo info, int index)
    {
        // A node at index 2 with a branch number of 2 is linked to those at 3 and 4. Near the end
        // of the area, Take yields fewer.
        foreach (var next in m_NodeInfo.Skip(index + 1).Take(info.m_BranchNum))
            CreateLine(info.m_Pos, next.m_Pos);
        var node = m_OneNodePref.CopyUnder(m_NodeGrid, $"{index}");
        node.LocalPosition = info.m_Pos;
        // 0 is untouched, 1 is begun and 2 is at the top.
        node.Child<Sprite>("State").SpriteName = $"adventure_state{(info.m_Lv == 0 ? 0 : info.IsMaxed ? 2 : 1)}";
        node.Child<Sprite>("Type").SpriteName = $"adventure_type{info.BonusAt(info.m_Lv)?.m_Type}";
        node.Child<Label>("Num").Text = $"{info.m_Lv}/{info.m_MaXLv}";
        node.Child("Next").IsActive = info is { m_CanActive: true, IsMaxed: false };
        node.OnClick(() => OnClickNode(info, node));
    }

    private static void OnClickNode(JxOneAdventureInfo info, SceneObject node) =>
        WindowPopupBase.F_Create<OneAdventureInfoTipsPopup>(
            new WP_OneAdventureInfoPopupData(info, JxUtils.GetScreenPos(node).XY)
        );

    /// <summary>
    /// Lays a line midway between two nodes, turned towards the second. From (0, 0) to (200, 0) it
    /// sits at (100, 0) with angle 0 and width 200 - 90 = 110, leaving out half a node at each end.
    /// </summary>
    private void CreateLine(Vector3 from, Vector3 to)
    {
        var (line, span) = (m_LinePref.CopyUnder(m_NodeGrid), to - from);
        line.LocalPosition = (from + to) / 2;
        line.LocalEulerAngles = new(0, 0, float.RadiansToDegrees(MathF.Atan2(span.Y, span.X)));
        line.Require<Sprite>().Width = (int)span.Length() - NodeDiameter;
    }

    private void OnClickAttribute() =>
        WindowPopupBase.F_Create<JxPVEShowAttributePanel>(new WP_PVEAttributeData(m_NodeInfo));

    /// <summary>Raises node after node, those of the selected area first. Without a star, the server says what is missing.</summary>
    private void OnClickLightAll()
    {
        if (NextNode is not { } node)
        {
            JxPopupWindow.ShowText("BOARD_FULL");
            return;
        }
        // Must be set before the request, as the answer's handler reads it to decide whether to go
        // on.
        _lightsAll = true;
        node.Raise();
    }

    /// <summary>
    /// The request is sent only from the question's callback.
    /// </summary>
    private void OnClickReset() =>
        JxQueryWindow.Ask("BOARD_RESET", Localization.Get("BOARD_RESET_QUESTION"), () =>
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_CHECK_POINT_CHALLENGE_RESET_1216,
                new CheckPointChallengeResetCS()
            )
        );
}
