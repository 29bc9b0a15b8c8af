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
    private readonly BusListeners _listeners = new();
    private readonly List<ZSkillNode> m_nodeList = [];
    private List<ZSkillToggle> _toggles = [];
    private List<JxLocalZMoveInfo> m_curZMoveList = [];
    private JxLocalZMoveInfo? m_curChooseZMoveInfo;
    private Card m_card = null!;

    public int CurrentSkillLv => m_card.zSkillGrade;
    public int MaxSkillLv => m_curZMoveList.Count;

    /// <summary>The grade to learn next, or the last when all are learned.</summary>
    private JxLocalZMoveInfo Target => m_curZMoveList[Math.Min(CurrentSkillLv, MaxSkillLv - 1)];

    public static void CreatWindow(Card card) => ResourceMgr.CreateUiPrefab<ZSkillWin>("ZSkillShowRoot").InitData(card);

    public void InitData(Card card)
    {
        var moveId = JxCharacterDataMgr.SharedInstance.GetLocalCharacter(JxLocalZMoveInfo.SpeciesFor(card))?.m_zSkillId
            ?? 0;
        (m_card, m_curZMoveList) = (card, JxSkillDataMgr.SharedInstance.GetZSkillListById(moveId));
        if (MaxSkillLv == 0 || JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(moveId) is not { } move)
            return;
        SkillName.Text = move.m_name;
        SetSkillElement(move.m_elementType);
        foreach (var row in m_curZMoveList)
        {
            m_nodeList.Add(NodeGrid.AddCopy<ZSkillNode>(NodeSource));
            m_nodeList[^1].Init(row, this);
        }
        NodeGrid.Arrange();
        ShowWinInfoByNode(Target);
    }

    public void NodeClick(JxLocalZMoveInfo row)
    {
        if (row.m_skillGrade <= Target.m_skillGrade)
            ShowWinInfoByNode(row);
    }

    protected override void OnCreate() => _listeners.AddReplies(NetworkProc).Add(JxMacro.CloseBack_Compound, CloseWin);

    protected override void OnDestroy() => _listeners.Clear();

    private void CloseWin() => Object.Destroy();

    private bool IsLearned(JxLocalZMoveInfo row) => row.m_skillGrade <= CurrentSkillLv;

    private void SetSkillElement(int type)
    {
        (m_elementSpriteFlower.SpriteName, m_elementSpriteBg.SpriteName) = ($"element_{type}", $"skill_small_bg{type}");
        m_elementLabel.Text = JxEffortValueDataMgr.GetPropertyString(type);
    }

    private void ShowWinInfoByNode(JxLocalZMoveInfo row)
    {
        m_curChooseZMoveInfo = row;
        m_nodeList.ForEach(node => node.Show(Target.m_skillGrade));
        NodeArrow.Position = m_nodeList.First(node => node.SkillLv == row.m_skillGrade).Object.Position;
        (SkillLv.Text, LbDesc.Text) = (Localization.Format("LEVEL", row.m_skillGrade), row.m_skillDesc);
        (PowerValue.Text, HitRateValue.Text) = ($"{row.m_power}", jxSkillInfoPanel.Accuracy(row.m_hitRate));
        NormalNodeDes.Text = row.m_isNode ? "" : row.m_interfaceDesc;
        ShowSkillAbility(row);

        var canAct = row.m_isNode || !IsLearned(row);
        var price =
            !canAct ? []
            : IsLearned(row) ? row.m_buffMetList
            : row.m_costMetList;
        MetItemGrid.ShowPrice(
            m_costItemSlot,
            price.Where(cost => cost.m_costId != 0).Select(cost => (cost.m_costId, cost.m_costNum))
        );
        UpBtn.SetActive(canAct);
        UpBtnLbl.Key = IsLearned(row) ? "DUP_EXCHANGE" : "UPGRADE";
    }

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
            if (isOwned || (toggle == _toggles[0] && !IsLearned(row)))
                toggle.UiToggle.Value = true;
        }
    }

    private void UpBtnClick()
    {
        if (m_curChooseZMoveInfo is not { } row)
            return;
        var buffId = _toggles.Find(toggle => toggle.UiToggle.Value)?.GetBuffId ?? 0;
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
        if (msg.msgType == ProtocolId.E_Z_SKILL_UPGRADE_22014 && msg.Accept())
            CallLater(() => ShowWinInfoByNode(Target), RefreshDelay);
        else if (msg.msgType == ProtocolId.E_Z_SKILL_CHOOSEBUFF_22015 && msg.Accept())
            CallLater(() => ShowWinInfoByNode(m_curChooseZMoveInfo ?? Target), RefreshDelay);
    }
}
