/*
 * Shows the grades of a creature's special move and sends requests to learn the next one or to
 * change the perk of a learned one. InitData loads the creature and its grade rows, and must run
 * before OnStart paints them through ShowWin. A click on a node puts its row on view with
 * ShowWinInfoByNode, and UpBtnClick acts on that row. An accepted reply leads, after a short
 * delay, to Refresh, which loads the creature again and repaints. The learned grade is always read
 * from m_card, so replacing the card is what moves the window on.
 */
namespace Fernreach.Client.Creatures.Skills;

/// <summary>Raises a creature's special move grade by grade, and chooses its perks.</summary>
public class ZSkillWin : Component
{
    /// <summary>The creature's new record follows the reply.</summary>
    private const float RefreshDelay = 0.2f;

    [Bound]
    public SceneObject UpBtn = null!,
        NodeArrow = null!,
        NodeSource = null!,
        m_costItemSlot = null!,
        SkillToggleSource = null!;

    [Bound]
    public Grid NodeGrid = null!,
        MetItemGrid = null!,
        ToggleGrid = null!;

    [Bound]
    public Label UpBtnLbl = null!,
        SkillName = null!,
        SkillLv = null!,
        PowerValue = null!,
        HitRateValue = null!,
        LbDesc = null!,
        NormalNodeDes = null!,
        m_elementLabel = null!;

    [Bound]
    public Sprite m_elementSpriteBg = null!,
        m_elementSpriteFlower = null!;

    /// <summary>Beside a grade that the next upgrade brings, with the perk that is marked by then.</summary>
    [Bound]
    private SceneObject m_notLearned = null!;
    private readonly List<ZSkillNode> m_nodeList = [];
    private List<ZSkillToggle> _toggles = [];
    private List<JxLocalZMoveInfo> m_curZMoveList = [];
    private JxLocalActiveSkillInfo? m_curSkillInfo;

    /// <summary>The grade to learn next, or the last when all are learned.</summary>
    private JxLocalZMoveInfo? m_curMaxLvZMoveInfo;
    /// <summary>
    /// The row on view, on which the button acts. Null until ShowWinInfoByNode first runs.
    /// </summary>
    private JxLocalZMoveInfo? m_curChooseZMoveInfo;
    private Card m_card = null!;

    public int CurrentSkillLv => m_card.zSkillGrade;
    /// <summary>
    /// The number of rows stands for the top grade, so the grades must run from 1 without a gap.
    /// </summary>
    public int MaxSkillLv => m_curZMoveList.Count;

    /// <summary>
    /// With 10 rows, a creature at grade 3 gives 4, and one at grade 10 stays at 10. With no rows
    /// it is 0, which matches none.
    /// </summary>
    private int TargetLevel => Math.Min(CurrentSkillLv + 1, MaxSkillLv);

    public static void CreatWindow(Card card) => ResourceMgr.CreateUiPrefab<ZSkillWin>("ZSkillShowRoot").InitData(card);

    public void InitData(Card card)
    {
        // Falls to 0 when the species, or the character that SpeciesFor points to, is not found.
        var moveId = JxCharacterDataMgr.SpeciesOf(card) is { } species
            ? JxCharacterDataMgr
                .SharedInstance.GetLocalCharacter(JxLocalZMoveInfo.SpeciesFor(card, species))
                ?.m_zSkillId
                ?? 0
            : 0;
        (m_card, m_curZMoveList) = (card, JxSkillDataMgr.SharedInstance.GetZSkillListById(moveId));
        m_curMaxLvZMoveInfo = m_curZMoveList.Find(row => row.m_skillGrade == TargetLevel);
        m_curSkillInfo = JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(moveId);
    }

    public void ShowWin()
    {
        // Without a move or a row for the target grade the window stays unfilled.
        if (m_curSkillInfo == null || m_curMaxLvZMoveInfo == null)
            return;
        SkillName.Text = m_curSkillInfo.m_name;
        SetSkillElement(m_curSkillInfo.m_elementType);
        ShowSkillNode(TargetLevel);
        ShowWinInfoByNode(m_curMaxLvZMoveInfo);
    }

    /// <param name="index">The node's place, from 0. Grades after the next one cannot be looked at.</param>
    public void NodeClick(int index)
    {
        // Relies on rows sorted by grade, so that index 0 is grade 1. At grade 3 the target is 4:
        // indexes 0 to 3 open, and 4 is ignored.
        if (index < TargetLevel)
            ShowWinInfoByNode(m_curZMoveList[index]);
    }

    protected override void OnCreate() =>
        this.WhileAlive.AddReplies(NetworkProc).Add(JxMacro.CloseBack_Compound, CloseWin);

    protected override void OnStart() => ShowWin();

    private void CloseWin() => Object.Destroy();

    private bool IsLearned(JxLocalZMoveInfo row) => row.m_skillGrade <= CurrentSkillLv;

    private void SetSkillElement(int type)
    {
        (m_elementSpriteFlower.SpriteName, m_elementSpriteBg.SpriteName) = ($"element_{type}", $"skill_small_bg{type}");
        m_elementLabel.Text = JxEffortValueDataMgr.GetPropertyString(type);
    }

    private void ShowSkillNode(int lv)
    {
        // Only missing nodes are made, so a refresh reuses those on the strip. Index comes before
        // Skip so that new nodes still get their place in the whole list.
        foreach (var (index, row) in m_curZMoveList.Index().Skip(m_nodeList.Count))
        {
            m_nodeList.Add(NodeGrid.AddCopy<ZSkillNode>(NodeSource));
            m_nodeList[^1].Init(index + 1, row, this);
        }
        NodeGrid.Arrange();
        m_nodeList.ForEach(node => node.Show(lv));
    }

    /// <summary>
    /// Needs ShowSkillNode to have run: First throws if no node has the grade, and the position is
    /// right only once the grid is arranged.
    /// </summary>
    private void ShowLittleArrow(JxLocalZMoveInfo row) =>
        NodeArrow.Position = m_nodeList.First(node => node.SkillLv == row.m_skillGrade).Object.Position;

    private void ShowSkillLv(int lv) => SkillLv.Text = Localization.Format("LEVEL", lv);

    private void ShowWinInfoByNode(JxLocalZMoveInfo row)
    {
        m_curChooseZMoveInfo = row;
        ShowLittleArrow(row);
        ShowSkillLv(row.m_skillGrade);
        (PowerValue.Text, HitRateValue.Text) = (
            jxSkillInfoPanel.Power(row.m_power),
            jxSkillInfoPanel.Accuracy(row.m_hitRate)
        );
        (LbDesc.Text, NormalNodeDes.Text) = (row.m_skillDesc, row.m_isNode ? "" : row.m_interfaceDesc);
        m_notLearned.IsActive = !IsLearned(row);
        ShowSkillAbility(row);
        // A learned ordinary grade has nothing left to buy, so button and price vanish. A learned
        // node keeps both, for exchanging its perk.
        UpBtn.IsActive = MetItemGrid.Object.IsActive = row.m_isNode || !IsLearned(row);
        UpBtnLbl.Key = IsLearned(row) ? "DUP_EXCHANGE" : "UPGRADE";
        CreateUpgradeItems(row);
    }

    /// <summary>The price of learning a grade, or, once it is learned, of changing its perk.</summary>
    private void CreateUpgradeItems(JxLocalZMoveInfo row) =>
        MetItemGrid.ShowPrice(
            m_costItemSlot,
            (IsLearned(row) ? row.m_buffMetList : row.m_costMetList)
                .Where(cost => cost.m_costId != 0)
                .Select(cost => (cost.m_costId, cost.m_costNum))
        );

    private void ShowSkillAbility(JxLocalZMoveInfo row)
    {
        ToggleGrid.Object.DestroyChildren();
        _toggles = row.m_buff.ConvertAll(_ => ToggleGrid.AddCopy<ZSkillToggle>(SkillToggleSource));
        foreach (var (toggle, buffId) in _toggles.Zip(row.m_buff))
        {
            toggle.Show(buffId);
            var isOwned = m_card.zSkillBuffIds.Contains(buffId);
            if (isOwned)
                toggle.AddActiveText();
            // An owned perk starts marked. On a grade not yet learned the first one is marked too,
            // so that an upgrade has a perk to send without a choice being made.
            if (isOwned || (toggle == _toggles[0] && !IsLearned(row)))
                toggle.UiToggle.Value = true;
        }
    }

    private void UpBtnClick()
    {
        if (m_curChooseZMoveInfo is not { } row)
            return;
        // 0 when the grade offers no perks or none is marked.
        var buffId = _toggles.Find(toggle => toggle.IsToggleActive)?.GetBuffId ?? 0;
        // Asking for a perk the creature already has ends in a message, and no request is sent.
        // Otherwise a learned grade is named in the exchange request. The upgrade request names no
        // grade, because the only unlearned row that can be on view is the next one.
        if (row.m_isNode && m_card.zSkillBuffIds.Contains(buffId))
            JxPopupWindow.ShowText("ZSKILL_BUFF_REPEAT");
        else if (IsLearned(row))
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_Z_SKILL_CHOOSEBUFF_22015,
                new ZSkillChooseBuffCS
                {
                    petId = m_card.id,
                    skillGrade = row.m_skillGrade,
                    buffId = buffId,
                }
            );
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_Z_SKILL_UPGRADE_22014,
                new ZSkillUpgradeCS { petId = m_card.id, buffId = buffId }
            );
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        var isUpgrade = msg.msgType == ProtocolId.E_Z_SKILL_UPGRADE_22014;
        // The type is tested first, so Accept is called only for this window's two replies.
        if ((isUpgrade || msg.msgType == ProtocolId.E_Z_SKILL_CHOOSEBUFF_22015) && msg.Accept())
            CallLater(() => Refresh(isUpgrade), RefreshDelay);
    }

    private void Refresh(bool isUpgrade)
    {
        // Keeps the old card if the store no longer has the creature.
        InitData(JxCharacterDataMgr.SharedInstance.GetPbCard(m_card.id) ?? m_card);
        ShowSkillNode(TargetLevel);
        // A slow double click would take the next grade's first perk before anybody has read which there are.
        UpBtn.Require<HitBox>().Rest();
        // After an upgrade the view moves to the new target: going from grade 3 to 4 shows 5.
        // After a perk exchange it stays on the same grade.
        if ((isUpgrade ? m_curMaxLvZMoveInfo : m_curChooseZMoveInfo) is { } row)
            ShowWinInfoByNode(row);
    }
}
