/*
 * Keeps a trail of item ids whose last entry decides what is shown. Opening the panel, tapping a
 * material, going back and forging with one key all go through ShowAt, which cuts or extends the
 * trail and then draws either a recipe or the places where the item is found. ShowCounts refreshes
 * the amount and chooses between the plain and the one-key button. Forge sends the request, and
 * NetworkProc takes the reply, setting the flag that the one-key routine waits for and announcing
 * a success.
 */
namespace Fernreach.Client.Items.Forging;

/// <summary>
/// Forges an item from its materials. A tap on a material follows it to its own recipe, or to the places where it is
/// found; the trail leads back.
/// </summary>
public partial class JxEquipmentCompoundPanel : Component
{
    private static JxEquipmentCompoundPanel? m_self;

    [Bound]
    public SceneObject m_compoundState = null!;

    [Bound]
    public JxUIItemBaseSlot m_needCompoundEquipmentSlot = null!;

    [Bound]
    public Label m_needCompoundEquipmentName = null!;

    [Bound]
    public Grid m_compoundMateralNodeGrid = null!;

    [Bound]
    public Label m_expendGoldLabel = null!;

    [Bound]
    public Label m_expendOreLabel = null!;

    [Bound]
    public AmountPicker m_amount = null!;

    [Bound]
    public SceneObject m_compoundBtn = null!;

    [Bound]
    public SceneObject m_oneKeyCompoundBtn = null!;

    [Bound]
    public SceneObject m_backCompoundBtn = null!;

    [Bound]
    public JxWherePanel m_GetEquipmentState = null!;

    [Bound]
    public Label m_needGetEquipmentName = null!;

    [Bound]
    public Grid m_compoundNodeGrid = null!;

    [Bound]
    public SceneObject m_currEquipmentSlot = null!;

    /// <summary>The shapes that join one, two, three and four materials to the item.</summary>
    public List<SceneObject> m_lines = [];

    /// <summary>The item that the panel was opened for, then the materials that were followed. The last is shown.</summary>
    private readonly List<int> m_compoundEquipmentList = [];

    private static JxItemDataMgr Store => JxItemDataMgr.SharedInstance;
    private static JxPlayer Player => JxPlayer.sharedInstance;
    private int m_compoundEquipmentId => m_compoundEquipmentList.LastOrDefault();
    private JxLocalEquipmentForging? Recipe => Store.GetEquipmentForgingInfo(m_compoundEquipmentId);
    private int m_CurrentCompoundNum => m_amount.Amount;
    /// <summary>
    /// The scarcest material sets the limit. Needing 2 and 3 while holding 7 and 8 allows 3 and 2,
    /// so the limit is 2. A material with a needed amount of 0 counts as 0, which avoids a division
    /// by zero, and a missing recipe or an empty material list also gives 0.
    /// </summary>
    private int m_MaxCompoundNum =>
        Recipe?.m_matItemList.Min(need => (int?)(need.m_amount > 0 ? Held(need) / need.m_amount : 0)) ?? 0;
    private int _nExpendGold => Recipe?.m_forgingNeedGold ?? 0;

    /// <summary>While nothing can be forged, the price is that of one.</summary>
    private long PricedCount => Math.Max(m_CurrentCompoundNum, 1);
    private long m_needCompoundGoldNum => PricedCount * _nExpendGold;

    public static JxEquipmentCompoundPanel? GetInstance() => m_self;

    public static JxEquipmentCompoundPanel CreateEquipmentCompound(SceneObject parent, JxUIItemBaseSlot slot)
    {
        var panel = ResourceMgr.CreateUiPrefab<JxEquipmentCompoundPanel>("EquipmentCompoundWindow_UIRoot", parent);
        panel.ShowAt(0, slot.GetItemSerId());
        panel.DrawFromStores(panel.ShowCounts);
        return panel;
    }

    public int GetTargetItemId() => m_compoundEquipmentId;

    /// <summary>
    /// From a trail of three this goes to step 1, the second item. With a single item it stays at
    /// step 0 and draws that item again.
    /// </summary>
    public void BackCompoundBtnListen() => GoBackTo(Math.Max(m_compoundEquipmentList.Count - 2, 0));

    protected override void OnCreate()
    {
        m_self = this;
        (m_amount.Held, m_amount.Changed) = (() => m_MaxCompoundNum, ShowPrice);
    }

    /// <summary>
    /// The tapped material is shown at the step just past the end of the trail, so nothing is cut
    /// and the item before it stays there to return to.
    /// </summary>
    protected override void OnEnable() =>
        this
            .WhileEnabled.AddReplies(NetworkProc)
            .Add<JxUIItemBaseSlot>(JxMacro.CST_NEED_COMPOUND_EQUIPMENTCLICK, slot =>
                ShowAt(m_compoundEquipmentList.Count, slot.GetItemSerId())
            );

    protected override void OnDestroy()
    {
        // A newer panel may already have registered itself, and its reference must survive the end
        // of this one.
        if (m_self == this)
            m_self = null;
        // The one-key state lives in the shared store and would outlast the panel.
        ForgetOneKey();
    }

    private static int Held(JxLocalEquipmentForging.MaterialItem need) => Store.GetBackpackItemAmount(need.m_id);

    private static string PriceText(long price, int owned) =>
        owned < price ? Localization.Format("NOT_ENOUGH_GOLD_FORGING", Amounts.Grouped(price)) : Amounts.Grouped(price);

    /// <summary>A price of nothing has no line.</summary>
    private static void ShowCost(Label label, long price, string text)
    {
        label.Text = text;
        label.Object.Parent!.SetActive(price > 0);
    }

    private static void Forge(int itemId, int count) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_FORGING_EQUIPMENT_1141,
            new StartForgingCS { itemId = itemId, num = count }
        );

    /// <summary>
    /// The id is read from the trail before ShowAt runs, which is needed because ShowAt removes
    /// that very entry and adds it again.
    /// </summary>
    private void GoBackTo(int step) => ShowAt(step, m_compoundEquipmentList[step]);

    /// <summary>Cuts the trail to a length, and shows an item as its next step.</summary>
    private void ShowAt(int step, int itemId)
    {
        // A step may be at most the trail's length, or RemoveRange throws. With a trail of A, B,
        // C, step 1 and item B leave A, B; step 3 and item D give A, B, C, D.
        m_compoundEquipmentList.RemoveRange(step, m_compoundEquipmentList.Count - step);
        m_compoundEquipmentList.Add(itemId);
        ShowTrail();
        // Recipe is looked up from the last id in the trail, so it is right only once the trail
        // has been changed above.
        m_compoundState.SetActive(Recipe != null);
        m_GetEquipmentState.SetActive(Recipe == null);
        if (Recipe is { } recipe)
            InitCompoundEquipment(recipe);
        else
            GetEquipmentWay(itemId);
    }

    private void GetEquipmentWay(int itemId)
    {
        m_needGetEquipmentName.Text = JxItemDataMgr.GetItemNameByQuality(itemId);
        m_GetEquipmentState.SetWherePanel(itemId);
    }

    private void ShowTrail()
    {
        m_backCompoundBtn.SetActive(m_compoundEquipmentList.Count > 1);
        m_compoundNodeGrid.Object.DestroyChildren();
        foreach (var (step, itemId) in m_compoundEquipmentList.Index())
            m_compoundNodeGrid
                .AddRow(m_currEquipmentSlot, $"Step{step}")
                .Require<JxEquipmentCompoundSlot>()
                .Show(itemId, step, isLast: step == m_compoundEquipmentList.Count - 1, GoBackTo);
        m_compoundNodeGrid.Arrange();
    }

    private void InitCompoundEquipment(JxLocalEquipmentForging recipe)
    {
        m_needCompoundEquipmentSlot.Create(recipe.m_equipmentId);
        m_needCompoundEquipmentName.Text = JxItemDataMgr.GetItemNameByQuality(recipe.m_equipmentId);
        m_compoundMateralNodeGrid.Object.DestroyChildren();
        recipe.m_matItemList.ForEach(need => JxMateralCompoundSlot.Create(m_compoundMateralNodeGrid.Object, need));
        m_compoundMateralNodeGrid.Arrange();
        // The shape at index 0 is for one material, so three materials light index 2 alone. A
        // count beyond the list lights none.
        foreach (var (index, line) in m_lines.Index())
            line.SetActive(index + 1 == recipe.m_matItemList.Count);
        m_amount.Set(1);
        ShowCounts();
    }

    /// <summary>
    /// Redraws what depends on the player's stock and leaves the trail alone. The current count is
    /// set again rather than 1, so a refresh does not discard the player's choice.
    /// </summary>
    private void ShowCounts()
    {
        m_amount.Set(m_CurrentCompoundNum);
        // This is more than a query: PlanOneKey first clears the one-key state in the store, then
        // works out the plan anew. The two buttons exclude each other, and an empty plan leaves
        // the plain one.
        var isOneKey = PlanOneKey().Count > 0;
        m_oneKeyCompoundBtn.SetActive(isOneKey);
        m_compoundBtn.SetActive(!isOneKey);
    }

    private void ShowPrice()
    {
        // The multiplication binds before the fallback, so a missing recipe makes the whole
        // product null and the price 0. With 200 ore for one, a count of 3 costs 600 and a count
        // of 0 still shows 200.
        var (ore, owned) = (PricedCount * Recipe?.m_forgingNeedOrc ?? 0, Player.GetCityOre());
        ShowCost(m_expendGoldLabel, m_needCompoundGoldNum, PriceText(m_needCompoundGoldNum, Player.GetGold()));
        ShowCost(
            m_expendOreLabel,
            ore,
            owned < ore ? Localization.Format("NOT_ENOUGH_MATERIAL", owned, ore) : $"{owned}/{ore}"
        );
    }

    /// <summary>Checks the price of one; the server checks that of the chosen count.</summary>
    private void CompoundEquipment()
    {
        // No recipe, or one without materials, sends nothing. After that gold, materials and ore
        // are checked in this order, and only the first shortage is reported.
        if (Recipe is not { m_matItemList.Count: > 0 } recipe)
            return;
        if (Player.GetGold() < _nExpendGold)
            JxPopupWindow.ShowText("GOLD_INSUFFICIENT");
        else if (recipe.m_matItemList.Exists(need => Held(need) < need.m_amount))
            JxPopupWindow.ShowText("MATERIAL_NUM_INSUFFICIENT");
        else if (Player.GetCityOre() < recipe.m_forgingNeedOrc)
            JxPopupWindow.ShowText("ORE_NUM_INSUFFICIENT");
        else
        {
            // A slow double click would make as many again.
            m_compoundBtn.Require<HitBox>().Rest();
            Forge(recipe.m_equipmentId, m_CurrentCompoundNum);
        }
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_FORGING_EQUIPMENT_1141)
            return;
        // Set for a refusal as well as a success, since the one-key routine waits until this is no
        // longer null; a false ends its run.
        _wasForged = msg.Accept();
        if (_wasForged == true)
            FinishCompoundEquipment();
    }

    private void FinishCompoundEquipment()
    {
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_EQUIPMENT_FORGING);
        // Read now and not inside the delayed call, because the trail may show another item by
        // then, as it does when one key moves on to its next recipe.
        var itemId = GetTargetItemId();
        // By then the store has taken in the update that follows the reply.
        CallLater(() => Messenger.Broadcast(JxMacro.CST_COMPOUND_SUCC, itemId), 0);
    }
}
