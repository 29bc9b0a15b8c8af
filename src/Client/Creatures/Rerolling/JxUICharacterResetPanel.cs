/*
 * Runs the screen on which a creature's values are drawn again. F_Update works out the card's
 * stage, drops locks that no longer apply and redraws colours, range, price and radar. Clicks on
 * the captions change the lock list, from which the price is worked out anew. ResetListen checks
 * limits, funds and unlocked top values before ResetCallBack remembers the old values and sends
 * the request. NetworkProc hears the reply, after which F_Update runs again and the radar moves
 * from the remembered values to the new ones.
 */
namespace Fernreach.Client.Creatures.Rerolling;

/// <summary>Draws a creature's individual values anew. Up to five can be locked, each at a price.</summary>
public partial class JxUICharacterResetPanel : WindowPopupBase
{
    private const int CST_MAX_LOCK_COUNT = 5,
        LastPicture = 7;

    /// <summary>The radar's fill by stage; the last serves all later ones.</summary>
    private static readonly (int R, int G, int B, float Alpha)[] StageColours =
    [
        (34, 154, 127, 0.6f),
        (58, 116, 199, 0.75f),
        (122, 64, 208, 0.7f),
        (207, 149, 11, 0.6f),
        (198, 56, 43, 0.7f),
    ];

    private static JxUICharacterResetPanel? m_Instance;

    [Bound]
    public Grid m_resetItemNode = null!;

    [Bound]
    public SceneObject m_matItemPrefab = null!,
        m_abilityMode = null!,
        m_resetBtnRedPoint = null!;

    [Bound]
    public JxUICharacterDrawAblityLine m_meshNode = null!;

    [Bound]
    public JxCharacterCopyValue m_copyValue = null!;

    [Bound]
    public Picture m_resetAbilityBg = null!;

    [Bound]
    private HitBox _draw = null!;

    [Bound]
    public Label m_MaxLabel = null!,
        m_MinLabel = null!,
        m_stageLabel = null!;

    /// <summary>By stat. Each is the lock button, with the children "Value" and "LockSprite".</summary>
    [Bound]
    public Dictionary<PBCardAblityType, SceneObject> m_captions = [];
    /// <summary>
    /// Stats as integers, the form in which ResetCallBack copies them into the request. AddLockAttr
    /// keeps the count at five or fewer, and the count sets the price.
    /// </summary>
    private readonly List<int> m_lockIdList = [];
    /// <summary>
    /// The values as they stood when the last draw was requested, in PanelOrder. They are where the
    /// radar's movement starts and what the new values are compared with.
    /// </summary>
    private List<int> m_abilityList = [];
    private Card m_ShowCard = null!;
    private JxLocalCharacterResetInfo? m_resetInfo;
    /// <summary>
    /// The stage is kept to notice a rise, the power to be handed to the power window after a draw,
    /// and the two costs for the check in ResetListen.
    /// </summary>
    private int m_oldResetStage,
        m_oldPowerValue,
        m_costGoldNum,
        m_costCrystal;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;
    private static PBCardAblityType[] PanelOrder => JxLocalCharacterResetInfo.Order;

    public static JxUICharacterResetPanel? GetResetWindow() => m_Instance.OrNull();

    public override void SetData(WindowPopupModeBase data) => F_Update(((WP_ResetData)data).v_Card);

    public Card F_GetShowCard() => m_ShowCard;

    public void F_Update(Card card)
    {
        m_ShowCard = card;
        var values = GetAbilityList(card);
        var stage = Store.GetResetAblityValueStage(values);
        // Only a rise in stage clears the locks. Drawing again within the same stage keeps them,
        // so the player need not set them each time.
        if (m_oldResetStage < stage)
            OpenAllLock();
        (m_oldResetStage, m_resetInfo) = (stage, Store.GetCharacterResetInfo(stage));
        // Without data for the stage the widgets stay as they were, and the null also makes
        // AddLockAttr and ResetListen return at once.
        if (m_resetInfo == null)
            return;
        // This must come before the price is shown, because the price depends on how many locks
        // remain.
        OpenNeedlessLocks(m_resetInfo);
        SetDrawColorBg(stage);
        (m_MinLabel.Text, m_MaxLabel.Text) = ($"{m_resetInfo.m_resetMin}", $"{m_resetInfo.m_resetMax}");
        UpdateResetNeedMatsItems(m_resetInfo);
        SetAbilityLabel(values);
        // A talent may exceed the stage's range, so the larger of the two sets the scale. With a
        // range up to 60 and a value of 75, the scale is PerfectTalent / 75 and the 75 still fits.
        SetDrawLineScale(Math.Max(m_resetInfo.m_resetMax, values.Max()));
        m_meshNode.SetAbilityPoint(values);
    }

    public void CheckResetRedPoint(Card card) =>
        GrowthViews.ShowRedDot(
            m_resetBtnRedPoint,
            enCharacterWindowsType.PersonalValue,
            card,
            JxCharacterRedPointDataMgr.GetInstance().CheckSelfValueRedPoint(card)
        );

    protected override void OnCreate()
    {
        m_Instance = this;
        m_resetSuccEff = JxCharacterWindow.LoadEff("Effects/Common/3100006", m_effFinish);
        foreach (var (stat, caption) in m_captions)
            caption.OnClick(() => AddLockAttr(stat));
    }

    /// <summary>
    /// The labels can also be set by a broadcast list, which must be in PanelOrder like the card's
    /// own values.
    /// </summary>
    protected override void OnEnable() =>
        this.WhileEnabled.AddReplies(NetworkProc).Add<List<int>>(JxMacro.E_UPDATE_RESET, SetAbilityLabel);

    protected override void OnDisable() => m_Instance = null;

    private static List<int> GetAbilityList(Card card) => JxLocalCharacterResetInfo.ValuesOf(card);

    /// <summary>Enlarges the radar until the highest value within reach touches its rim.</summary>
    private void SetDrawLineScale(int highest) =>
        m_meshNode.m_shape.Object.LocalScale = new((float)AbilityRadar.PerfectTalent / highest);

    private void SetDrawColorBg(int stage)
    {
        // Stages count from 1. Stage 7 gives min(7, 5) - 1 = 4, the last colour, but still has its
        // own picture; stage 9 shares both the last colour and picture 7.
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
        // Values are paired with stats by position, and m_captions needs an entry for each stat in
        // PanelOrder.
        foreach (var (stat, value) in PanelOrder.Zip(values))
            m_captions[stat].Child<Label>("Value").Text = $"{value}";
    }

    private bool IsAttrLocked(PBCardAblityType stat) => m_lockIdList.Contains((int)stat);

    private int ValueOf(PBCardAblityType stat) => GetAbilityList(m_ShowCard)[Array.IndexOf(PanelOrder, stat)];

    private void AddLockAttr(PBCardAblityType stat)
    {
        if (m_resetInfo == null)
            return;
        // Unlocking is tested first, so it works even when five locks are held. With a range up to
        // 60, a value of 61 is refused as it needs no lock, while 60 can be locked.
        if (IsAttrLocked(stat))
            m_lockIdList.Remove((int)stat);
        else if (ValueOf(stat) > m_resetInfo.m_resetMax)
            JxPopupWindow.ShowText("REROLL_SAFE");
        else if (m_lockIdList.Count < CST_MAX_LOCK_COUNT)
            m_lockIdList.Add((int)stat);
        else
            JxPopupWindow.ShowText("RESET_TIP_02");
        ShowLocks();
        UpdateResetNeedMatsItems(m_resetInfo);
    }

    private void OpenAllLock()
    {
        m_lockIdList.Clear();
        ShowLocks();
    }

    /// <summary>A talent above the range is safe, and each lock costs.</summary>
    private void OpenNeedlessLocks(JxLocalCharacterResetInfo stage)
    {
        // The comparison is strict: a value equal to the maximum keeps its lock, because a draw
        // could still lower it.
        m_lockIdList.RemoveAll(stat => ValueOf((PBCardAblityType)stat) > stage.m_resetMax);
        ShowLocks();
    }

    private void ShowLocks()
    {
        // The fifth lock changes the look of the unlocked captions too, so all of them are redrawn
        // after a change.
        var open = m_lockIdList.Count < CST_MAX_LOCK_COUNT ? "unlock" : "invalid_lock";
        foreach (var stat in PanelOrder)
            SetAttrLockSprite(stat, IsAttrLocked(stat) ? "locked" : open);
    }

    private void SetAttrLockSprite(PBCardAblityType type, string name) =>
        m_captions[type].Child<Sprite>("LockSprite").SpriteName = name;

    private void UpdateResetNeedMatsItems(JxLocalCharacterResetInfo stage)
    {
        var price = stage.CostWith(m_lockIdList.Count);
        m_resetItemNode.ShowPrice(m_matItemPrefab, price.Select(cost => (cost.m_itemId, cost.m_itemAmount)));
        (m_costGoldNum, m_costCrystal) = (CostIn(ItemId.E_GOLD), CostIn(ItemId.E_CRYSTAL));

        // A currency missing from the price counts as 0, so the check on funds asks for none of
        // it.
        int CostIn(ItemId currency) => price.Find(cost => cost.m_itemId == (int)currency)?.m_itemAmount ?? 0;
    }

    /// <summary>A value at the top of its range is not locked, and could be lost.</summary>
    private bool IsHasMaxStage() =>
        PanelOrder
            .Zip(GetAbilityList(m_ShowCard))
            .Any(pair => pair.Second == m_resetInfo?.m_resetMax && !IsAttrLocked(pair.First));

    /// <summary>
    /// If even the lowest value reaches the maximum of the last stage, there is nothing left to
    /// gain. Without data for that stage the comparison with null is false, and drawing stays
    /// possible.
    /// </summary>
    private bool IsMaxStageMax() => GetAbilityList(m_ShowCard).Min() >= Store.GetMaxStageResetInfo()?.m_resetMax;

    private void ResetListen()
    {
        if (m_resetInfo == null)
            return;
        // The order matters: a finished creature is turned away before funds are checked, and the
        // warning comes only when the draw can be paid for. With a maximum of 60, an unlocked 60
        // brings the question, while a locked one goes straight to the request.
        if (IsMaxStageMax())
            JxPopupWindow.ShowText("ABLITY_VALUE6");
        else if (!JxItemDataMgr.IsCostGoldEnough(m_costGoldNum) || !JxItemDataMgr.IsCrystalEnough(m_costCrystal))
            return;
        else if (IsHasMaxStage())
            JxQueryWindow.Ask("REROLL_DRAW", Localization.Get("NG_CharacterResetTips1"), ResetCallBack);
        else
            ResetCallBack();
    }

    private void ResetCallBack()
    {
        // Values and power are noted before sending, because FinishRestSucc needs the state from
        // before the draw.
        m_abilityList = GetAbilityList(m_ShowCard);
        m_oldPowerValue = JxTeamsData.TeamPower;
        var request = new CardResetIndividualAbilityCS { cardId = m_ShowCard.id };
        request.lockAttrs.AddRange(m_lockIdList);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_CHARACTER_RESET_1410, request);
    }

    private void CopyListen()
    {
        // The copy view takes the place of the normal one; its CloseListen swaps them back.
        m_abilityMode.SetActive(false);
        m_copyValue.Object.SetActive(true);
        m_copyValue.Show();
    }
}
