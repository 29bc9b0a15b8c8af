/*
 * Shows a mount's training state and sends the request for its next level. SetData stores the
 * mode, draws everything through SetMode and lets store changes redraw the costs alone. Drawing
 * the costs also decides whether OnClickUpgrade may send its request. An accepted reply raises the
 * level in the shared mode, and the full redraw follows one frame later, with the newly reached
 * node shining.
 */
namespace Fernreach.Client.Items.Mounts;

/// <summary>Opens the <see cref="UIMountUpgrade"/>.</summary>
public class WP_MountUpgrade : WindowPopupModeBase
{
    public required MountMode v_Mode;

    public override string v_PrefabPath => "Windows/MountGradePupop";
}

/// <summary>Trains a mount: its level, the nodes of its stage, and the price of the next level.</summary>
public class UIMountUpgrade : ListeningPopup
{
    private const int LastStage = 5;

    private static readonly Color[] StageColors =
    [
        Color.FromRgb(0x586380),
        Color.FromRgb(0x586380),
        Color.FromRgb(0x0B852E),
        Color.FromRgb(0x134DA5),
        Color.FromRgb(0x7724B0),
        Color.FromRgb(0xC41A3E),
    ];

    [Bound]
    public Label m_Level = null!;

    [Bound]
    public Label m_Next = null!;

    [Bound]
    public SceneObject m_nextRow = null!;

    [Bound]
    public Grid m_Grid = null!;

    [Bound]
    public SceneObject m_CostPanel = null!;

    [Bound]
    public SceneObject m_topNote = null!;

    [Bound]
    public List<UINode> m_AllNode = [];
    private MountMode m_Mode = null!;
    private bool m_IsCanGrade;

    /// <summary>
    /// Serves as an index into v_AttrInfoList; a mount without a server record counts as level 0.
    /// </summary>
    private int Level => m_Mode.v_ServerMount?.level ?? 0;

    /// <summary>
    /// With 10 rows, level 8 still has a next row at index 9, while level 9 is the top.
    /// </summary>
    private bool HasNext => Level + 1 < m_Mode.v_AttrInfoList.Count;

    /// <summary>
    /// A level beyond the table falls back to the last row, and an empty table to a blank row, so
    /// callers need no null check.
    /// </summary>
    private JxMountAttributeInfo Current =>
        m_Mode.v_AttrInfoList.ElementAtOrDefault(Level) ?? m_Mode.v_AttrInfoList.LastOrDefault() ?? new();

    /// <summary>Transparent for an unknown stage.</summary>
    [Unused]
    public static Color GetMountLevelColor(int stage) => StageColors.ElementAtOrDefault(stage);

    /// <summary>
    /// Stage 0 gives 2 and stage 3 gives 5; a stage outside 0 to 5 counts as stage 5 and gives 7.
    /// </summary>
    [Unused]
    public static int GetMountStageLevelCount(int stage) => (stage is >= 0 and <= LastStage ? stage : LastStage) + 2;

    public override void SetData(WindowPopupModeBase data)
    {
        m_Mode = ((WP_MountUpgrade)data).v_Mode;
        SetMode(isUpgrade: false);
        this.DrawFromStores(ShowCosts);
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_MOUNT_UPGRADE_MOUNT_1443 || !msg.Accept())
            return;
        // The reply's content is not read: its acceptance alone counts as one level gained. The
        // mount must have a server record here.
        m_Mode.v_ServerMount!.level++;
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_RB_STRENGTHEN);
        StartRoutine(ShowUpgrade);
    }

    /// <summary>Waits for the item update that follows the reply.</summary>
    private IEnumerator ShowUpgrade()
    {
        yield return null;
        SetMode(isUpgrade: true);
    }

    private void SetMode(bool isUpgrade)
    {
        m_Level.Text = Current.m_mountLevelText;
        // The current row's bonus already counts, so the offer is the row after it.
        m_Next.Text = HasNext ? m_Mode.v_AttrInfoList[Level + 1].m_attributeDes : "";
        m_nextRow.SetActive(HasNext);
        m_CostPanel.SetActive(HasNext);
        m_topNote.SetActive(!HasNext);
        ShowCosts();
        SetNode(Current, isUpgrade);
    }

    private void ShowCosts()
    {
        // Must be set before the loop, because each CreateItem can only turn it off. At the top
        // level it stays false whatever the player holds.
        m_IsCanGrade = HasNext;
        // Stores may call this again and again, so the old icons have to go before new ones are
        // added.
        m_Grid.Object.DestroyChildren();
        foreach (var (id, need) in Current.Costs())
            CreateItem(id, need);
        m_Grid.Arrange();
    }

    private void CreateItem(int itemId, int need)
    {
        int held = JxUIDataMgr.Instance.GetPbItemNum(itemId);
        string amount = (ItemId)itemId is ItemId.E_GOLD or ItemId.E_CRYSTAL
            ? $"{need}"
            : Localization.Format("ACTIVITY_TITLE_232", held, need);
        // Holding 3 of 5 is red and blocks the upgrade; holding exactly 5 is green.
        m_Grid.AddCost(itemId, need).SetAmountLabelText($"{(held < need ? "[FF0000]" : "[00FF00]")}{amount}[-]");
        m_IsCanGrade &= held >= need;
    }

    private void SetNode(JxMountAttributeInfo current, bool isUpgrade)
    {
        m_AllNode.ForEach(node => node.F_SetVisible(false));
        if (JxPersonalityDataMgr.SharedInstance.F_GetMountLevelColor(current.m_stage) is not { } stage)
            return;
        // Pairs the rows of this stage, in table order, with the node numbers of m_nodeDisplay,
        // which count from 1. With "2,4,5" the first row goes to m_AllNode[1] and the third to
        // m_AllNode[4]. Zip stops at the shorter side, and a number without a node is skipped.
        foreach (
            var (row, number) in m_Mode
                .v_AttrInfoList.Where(row => row.m_stage == current.m_stage)
                .Zip(stage.m_nodeDisplay.Split(','))
        )
        {
            m_AllNode
                .ElementAtOrDefault(JxUtils.ParseInt(number) - 1)
                ?.F_SetMode(
                    stage.m_starColor,
                    row.m_mountLevel <= current.m_mountLevel,
                    row.m_attributeDes,
                    isUpgrade && row == current
                );
        }
    }

    private void OnClickUpgrade()
    {
        if (m_IsCanGrade)
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_MOUNT_UPGRADE_MOUNT_1443,
                new MountUpgradeCS { mountId = m_Mode.Id }
            );
        else
            JxPopupWindow.ShowText("ACTIVITY_TITLE_762");
    }
}
