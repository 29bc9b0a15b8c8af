/*
 * Shows either the menu of item kinds or the slots of one kind. The kind buttons and OnEnable lead
 * to ShowItemList, which takes its stacks from ListedStacks, fills the grid and then shrinks the
 * bar's ground to fit; BackToMenu returns to the kinds. The store's m_isLastTimeUsePetball, set
 * when a ball is used and cleared by another item or a manual skill, makes the next opening go
 * straight to the balls. NetworkProc rebuilds the ball list when the bag changes while that list
 * is on show.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>The command bar's bag: four kinds of item, and the list of one kind.</summary>
public class JxBattleBackpackPanel : BattleListener
{
    private const float RowHeight = 116;
    private const int MostRows = 2;
    /// <summary>
    /// Shorter lists are padded with empty slots up to this number, and longer ones get the second
    /// row.
    /// </summary>
    private const int FewestSlots = 4;

    /// <summary>These are listed even when the player has none, so that they can be bought on the spot.</summary>
    private static readonly int[] BasicBalls = [100200001, 100200002, 100200003];

    [Bound]
    public SceneObject m_itemBackBtn = null!;

    [Bound]
    public SceneObject m_ppHpTypeBtn = null!;

    [Bound]
    public SceneObject m_statusTypeBtn = null!;

    [Bound]
    public SceneObject m_battleTypeBtn = null!;

    [Bound]
    public SceneObject m_ballTypeBtn = null!;

    [Bound]
    public SceneObject m_itemListRoot = null!;

    [Bound]
    public Grid m_typesMenuRoot = null!;

    [Bound]
    public Grid m_itemGrisCS = null!;

    [Bound]
    public ScrollView m_itemScrollView = null!;

    [Bound]
    public JxBattleBottomRightBarPanel m_parentRightBarPanel = null!;
    /// <summary>
    /// Keeps its value after a return to the menu, so it tells what was listed last, not what is on
    /// show.
    /// </summary>
    private BattleUseType m_currShowType;

    /// <summary>A trial takes only things of its own, and the player has none.</summary>
    public static bool IsUseless =>
        IsTrial
        && !JxItemDataMgr
            .SharedInstance.GetPbItemList()
            .Exists(stack => IsForTrials(JxItemDataMgr.SharedInstance.GetLocalItemInfo(stack.itemId)));

    private static bool IsTrial => JxBattleDataMgr.CurrType == JxInstanceType.E_TYPE_MYTHICAL;

    public bool IsMenuShow() => m_typesMenuRoot.Object.IsActive;

    /// <summary>The stacks that a battle offers of one kind, in the order of the list.</summary>
    public static List<ItemMsg> ListedStacks(BattleUseType type)
    {
        var items = JxItemDataMgr.SharedInstance;
        // An item without a local row is left out. In a trial only trial items pass, and elsewhere
        // only the others.
        var stacks = items
            .GetPbItemList()
            .FindAll(stack =>
                items.GetLocalItemInfo(stack.itemId) is { } row
                && row.m_useType == (int)type
                && IsTrial == IsForTrials(row)
            );
        if (type != BattleUseType.E_PETBALL)
            return stacks;
        // Outside a trial, a player who owns just 100200002 gets empty entries for the other two,
        // and the sort by falling id gives 100200003, 100200002, 100200001.
        var lacking = BasicBalls.Where(id => !items.CheckIfContainPbItem(id)).Select(CreateEmptyItemMsg);
        return [.. stacks.Concat(lacking).OrderByDescending(stack => stack.itemId)];
    }

    public static ItemMsg CreateEmptyItemMsg(int itemId) => new() { itemId = itemId };

    /// <returns>Whether there is any item in the list.</returns>
    public bool ShowItemList(BattleUseType type)
    {
        m_currShowType = type;
        // Has to run before SetRows, because it puts the ground back to the full list size from
        // which SetRows subtracts.
        ShowMenu(false);
        m_itemGrisCS.Object.DestroyChildren();
        var stacks = ListedStacks(type);
        // Balls are named from slot_000 on, the other kinds from slot_004 on.
        int firstNumber = type == BattleUseType.E_PETBALL ? 0 : FewestSlots;
        // Three stacks still make four slots; the fourth is created with null.
        for (int index = 0; index < Math.Max(stacks.Count, FewestSlots); index++)
            JxUIBattleUsingItemSlot.Create(stacks.ElementAtOrDefault(index), m_itemGrisCS.Object).Object.Name =
                $"slot_{firstNumber + index:d3}";
        m_itemGrisCS.Arrange();
        m_itemScrollView.ResetPosition();
        SetRows(stacks.Count > FewestSlots ? MostRows : 1);
        return stacks.Count > 0;
    }

    public void BackToMenu()
    {
        // Few hold anything that only helps in battle, so its kind is offered to those who do.
        m_battleTypeBtn.SetActive(ListedStacks(BattleUseType.E_BATTLE).Count > 0);
        m_typesMenuRoot.Arrange();
        ShowMenu(true);
    }

    protected override void OnCreate()
    {
        Store.m_isLastTimeUsePetball = false;
        m_ppHpTypeBtn.OnClick(() => ShowItemList(BattleUseType.E_HP_PP));
        m_statusTypeBtn.OnClick(() => ShowItemList(BattleUseType.E_STATUS));
        m_battleTypeBtn.OnClick(() => ShowItemList(BattleUseType.E_BATTLE));
        m_ballTypeBtn.OnClick(() => ShowItemList(BattleUseType.E_PETBALL));
        m_itemBackBtn.OnClick(BackToMenu);
        Listen<JxUIBattleUsingItemSlot>(JxMacro.CST_BATTLE_PRE_USING_ITEM, PreUsingItem);
        Listen<JxCharacterEntity>(JxMacro.CST_BATTLE_DO_MANUAL_SKILL, DoManualSkill);
        Listen(JxMacro.CST_BATTLE_SHOW_SKILL_PANEL, ShowPanel);
        Listen<RspMsgCntx>(JxMacro.CST_NETWORK_CMD, NetworkProc);
    }

    protected override void OnEnable()
    {
        // ShowItemList returns false when nothing is listed, and the menu then replaces the empty
        // list it has already put up.
        if (!Store.m_isLastTimeUsePetball || !ShowItemList(BattleUseType.E_PETBALL))
            BackToMenu();
    }

    private static bool IsForTrials(JxLocalItemInfo? row) => row?.Kind == ItemType.E_MYTHICAL_BATTLE_ITEM;

    private void ShowMenu(bool isMenu)
    {
        m_typesMenuRoot.SetActive(isMenu);
        m_itemListRoot.SetActive(!isMenu);
        m_parentRightBarPanel.SetBackpackBtnSpt(isMenu);
    }

    /// <summary>Lowers the ground, and the list with it, when one row is enough.</summary>
    private void SetRows(int rows)
    {
        // For one row, missing is (2 - 1) * 116 = 116: the ground shrinks from 250 to 134, the
        // list root moves to -116 and the back button to 58. For two rows it is 0. The ground's
        // size is changed relative to its present value, so a second call without ShowMenu in
        // between would shrink it again.
        float missing = (MostRows - rows) * RowHeight;
        var ground = m_parentRightBarPanel.m_rightBottomBg;
        ground.Size -= new Vector2(0, missing);
        m_itemListRoot.LocalPosition = new(0, -missing, 0);
        m_itemBackBtn.LocalPosition = m_itemBackBtn.LocalPosition with { Y = missing / 2 };
    }

    /// <summary>
    /// An empty slot has no item data; the comparison with null gives false.
    /// </summary>
    private void PreUsingItem(JxUIBattleUsingItemSlot slot) =>
        Store.m_isLastTimeUsePetball = slot.m_itemData?.m_localItem.m_useType == (int)BattleUseType.E_PETBALL;

    private void DoManualSkill(JxCharacterEntity unit) => Store.m_isLastTimeUsePetball = false;

    private void ShowPanel() => m_itemGrisCS.ArrangeLater();

    private void NetworkProc(RspMsgCntx msg)
    {
        // A hidden list needs no rebuild, and rebuilding it while the menu is open would throw the
        // player out of the menu.
        bool showsBalls = m_currShowType == BattleUseType.E_PETBALL && !IsMenuShow() && Object.IsActive;
        if (msg.msgType == ProtocolId.E_UPDATE_BACKPACK_7002 && msg.Ok && showsBalls)
            ShowItemList(BattleUseType.E_PETBALL);
    }
}
