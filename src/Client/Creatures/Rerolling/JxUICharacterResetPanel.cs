namespace Fernreach.Client.Creatures.Rerolling;

/// <summary>Draws a creature's individual values anew. Up to five can be locked, each at a price.</summary>
public class JxUICharacterResetPanel : WindowPopupBase
{
    private const int CST_MAX_LOCK_COUNT = 5,
        LastPicture = 7;
    private const float EffectSeconds = 0.8f;

    /// <summary>The creature's new record follows the reply.</summary>
    private const float RecordDelay = 0.1f;

    /// <summary>The radar's fill by stage; the last serves all later ones.</summary>
    private static readonly (int R, int G, int B, float Alpha)[] StageColours =
    [
        (34, 154, 127, 0.6f),
        (58, 116, 199, 0.75f),
        (122, 64, 208, 0.7f),
        (207, 149, 11, 0.6f),
        (198, 56, 43, 0.7f),
    ];

    [Bound]
    public Grid m_resetItemNode = null!;

    [Bound]
    public SceneObject m_matItemPrefab = null!,
        m_abilityMode = null!,
        m_effectNode = null!;

    [Bound]
    public JxUICharacterDrawAblityLine m_meshNode = null!;

    [Bound]
    public JxCharacterCopyValue m_copyValue = null!;

    [Bound]
    public Picture m_resetAbilityBg = null!;

    [Bound]
    public Label m_MaxLabel = null!,
        m_MinLabel = null!,
        m_stageLabel = null!;

    /// <summary>By stat. Each is the lock button, with the children "Value" and "LockSprite".</summary>
    [Bound]
    public Dictionary<PBCardAblityType, SceneObject> m_captions = [];
    private readonly BusListeners _listeners = new();
    private readonly List<int> m_lockIdList = [];
    private List<int> m_abilityList = [];
    private SceneObject? m_resetSuccEff;
    private Card m_ShowCard = null!;
    private JxLocalCharacterResetInfo? m_resetInfo;
    private int m_oldResetStage,
        m_oldPowerValue;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;
    private static PBCardAblityType[] PanelOrder => JxLocalCharacterResetInfo.Order;

    public override void SetData(WindowPopupModeBase data) => F_Update(((WP_ResetData)data).v_Card);

    public Card F_GetShowCard() => m_ShowCard;

    public void F_Update(Card card)
    {
        m_ShowCard = card;
        var values = JxLocalCharacterResetInfo.ValuesOf(card);
        var stage = Store.GetResetAblityValueStage(values);
        if (m_oldResetStage < stage)
            m_lockIdList.Clear();
        (m_oldResetStage, m_resetInfo) = (stage, Store.GetCharacterResetInfo(stage));
        if (m_resetInfo == null)
            return;
        SetDrawColorBg(stage);
        (m_MinLabel.Text, m_MaxLabel.Text) = ($"{m_resetInfo.m_resetMin}", $"{m_resetInfo.m_resetMax}");
        ShowLocks(m_resetInfo);
        SetAbilityLabel(values);
        m_meshNode.SetAbilityPoint(values);
    }

    protected override void OnCreate()
    {
        m_resetSuccEff = JxCharacterWindow.LoadEff("Effects/Common/3100006", m_effectNode);
        foreach (var (stat, caption) in m_captions)
            caption.OnClick(() => AddLockAttr(stat));
    }

    protected override void OnEnable() =>
        _listeners
            .AddReplies(NetworkProc)
            .Add<List<int>>(JxMacro.E_UPDATE_RESET, SetAbilityLabel)
            .Add(JxMacro.E_GETPATH_CLOSE_OTHER_WIN, F_Close);

    protected override void OnDisable() => _listeners.Clear();

    private void SetDrawColorBg(int stage)
    {
        var (red, green, blue, alpha) = StageColours[Math.Min(stage, StageColours.Length) - 1];
        m_meshNode.m_shape.Color = m_meshNode.m_shape.OutlineColor = new Color(
            red / 255f,
            green / 255f,
            blue / 255f,
            alpha
        );
        m_resetAbilityBg.Texture = JxFileUtils.CreateTextureFromFile($"reset_value_{Math.Min(stage, LastPicture)}.png");
        m_stageLabel.Text = Localization.Format("REROLL_STAGE", stage);
    }

    private void SetAbilityLabel(List<int> values)
    {
        foreach (var (stat, value) in PanelOrder.Zip(values))
            m_captions[stat].Child<Label>("Value").Text = $"{value}";
    }

    private bool IsAttrLocked(PBCardAblityType stat) => m_lockIdList.Contains((int)stat);

    private void AddLockAttr(PBCardAblityType stat)
    {
        if (m_resetInfo == null)
            return;
        if (IsAttrLocked(stat))
            m_lockIdList.Remove((int)stat);
        else if (m_lockIdList.Count < CST_MAX_LOCK_COUNT)
            m_lockIdList.Add((int)stat);
        else
            JxPopupWindow.ShowText("RESET_TIP_02");
        ShowLocks(m_resetInfo);
    }

    private void ShowLocks(JxLocalCharacterResetInfo stage)
    {
        var open = m_lockIdList.Count < CST_MAX_LOCK_COUNT ? "unlock" : "invalid_lock";
        foreach (var (stat, caption) in m_captions)
            caption.Child<Sprite>("LockSprite").SpriteName = IsAttrLocked(stat) ? "locked" : open;
        m_resetItemNode.ShowPrice(
            m_matItemPrefab,
            stage.CostWith(m_lockIdList.Count).Select(cost => (cost.m_itemId, cost.m_itemAmount))
        );
    }

    private void ResetListen()
    {
        if (m_resetInfo is not { } stage)
            return;
        var (values, price) = (JxLocalCharacterResetInfo.ValuesOf(m_ShowCard), stage.CostWith(m_lockIdList.Count));
        int CostIn(ItemId currency) => price.Find(cost => cost.m_itemId == (int)currency)?.m_itemAmount ?? 0;

        if (values.Min() >= Store.GetMaxStageResetInfo()?.m_resetMax)
            JxPopupWindow.ShowText("ABLITY_VALUE6");
        else if (
            !JxItemDataMgr.IsCostGoldEnough(CostIn(ItemId.E_GOLD))
            || !JxItemDataMgr.IsCrystalEnough(CostIn(ItemId.E_CRYSTAL))
        )
            return;
        else if (PanelOrder.Zip(values).Any(pair => pair.Second == stage.m_resetMax && !IsAttrLocked(pair.First)))
            JxQueryWindow.Ask(Localization.Get("NG_CharacterResetTips1"), ResetCallBack);
        else
            ResetCallBack();
    }

    private void ResetCallBack()
    {
        m_abilityList = JxLocalCharacterResetInfo.ValuesOf(m_ShowCard);
        m_oldPowerValue = JxTeamsData.SharedInstance.GetTeamsCombatPower(TeamType.E_TYPE_PVE);
        var request = new CardResetIndividualAbilityCS { cardId = m_ShowCard.id };
        request.lockAttrs.AddRange(m_lockIdList);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_CHARACTER_RESET_1410, request);
    }

    private void CopyListen()
    {
        m_abilityMode.SetActive(false);
        m_copyValue.Object.SetActive(true);
        m_copyValue.Show();
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        Action? react = msg.msgType switch
        {
            ProtocolId.E_CHARACTER_RESET_1410 => ResetSucc,
            ProtocolId.E_COPY_ABILITY_1426 => DelayCopyAbility,
            ProtocolId.E_RESTORE_ABILITY_1427 => DelayRestoreAbility,
            _ => null,
        };
        if (react != null && msg.Accept())
            CallLater(react, RecordDelay);
    }

    private void ResetSucc()
    {
        Messenger.Broadcast(JxMacro.CST_CHARACTER_UPDATE_RED_POINT);
        AnnounceChange();
        Messenger.Broadcast(JxMacro.CST_UPDATE_TEAM_FORMATION);
        m_meshNode.MoveNextPoint(
            m_abilityList,
            JxLocalCharacterResetInfo.ValuesOf(m_ShowCard),
            m_ShowCard.individualAbilityCapped
        );
        JxCharacterWindow.AddPowerWindow(m_oldPowerValue);
    }

    private void DelayCopyAbility()
    {
        AnnounceChange();
        m_copyValue.m_copyMeshMode.MoveNextPoint(m_copyValue.CurrentValues);
        m_copyValue.SetCopyActive(true);
    }

    private void DelayRestoreAbility()
    {
        AnnounceChange();
        m_copyValue.m_currMeshMode.MoveNextPoint(m_copyValue.CurrentValues);
    }

    private void AnnounceChange()
    {
        m_resetSuccEff?.SetActive(true);
        CallLater(() => m_resetSuccEff?.SetActive(false), EffectSeconds);
        Messenger.Broadcast(JxMacro.CST_CHARACTER_CHANGE_SUCC, m_ShowCard.id);
        F_Update(m_ShowCard);
    }
}
