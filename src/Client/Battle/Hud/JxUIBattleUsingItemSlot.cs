/*
 * Shows one bag item during battle, or an empty shaded place, and turns clicks into using or
 * buying it. The static Create builds the slot and decides whether it offers a purchase. That
 * choice lives on in the active state of m_buyBtn, which ClickHandler and UpdateInfos read later.
 * Uses are only announced by message, so the slot itself does not apply the item.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>One item in the battle's bag.</summary>
public class JxUIBattleUsingItemSlot : JxUIItemBaseSlot
{
    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Label m_des = null!;

    [Bound]
    public SceneObject m_shade = null!;

    [Bound]
    public SceneObject m_flower = null!;

    [Bound]
    public SceneObject m_buyBtn = null!;

    public static JxUIBattleUsingItemSlot Create(ItemMsg? item, SceneObject parent)
    {
        var slot = ResourceMgr.CreateUiPrefab<JxUIBattleUsingItemSlot>("UIBattleUsingItemSlot", parent);
        // A null item gives an empty place: the shade is on, the item's parts are off and no buy
        // button appears.
        slot.m_shade.SetActive(item is null);
        JxUtils.ActiveGameObjects(
            [slot.m_flower, slot.m_des.Object, slot.m_nameLabel.Object, slot.bg.Object],
            item is not null
        );
        slot.m_buyBtn.SetActive(item is not null && JxItem.CanBuyPetBall(item.itemId));
        if (item is null)
            return slot;
        // The item has to be set before the amount is written, because SetAmount reads the count
        // back from the slot.
        slot.Create(item);
        slot.SetName(JxItemDataMgr.GetItemNameByQuality(item.itemId));
        slot.GetIconSprite()?.Object.LocalScale = new(0.8f);
        slot.SetAmount();
        return slot;
    }

    public void SetName(string text) => m_nameLabel.Text = text;

    [Unused]
    public void SubItemAmount()
    {
        m_itemData?.m_pbItem.itemCount -= 1;
        UpdateSlotItemAmount();
        SetAmount();
    }

    protected override void Init()
    {
        base.Init();
        m_buyBtn.OnClick(OnBuyItemEvent);
    }

    /// <summary>
    /// The counts are read again whenever the skill panel is shown, as long as this slot is
    /// enabled.
    /// </summary>
    protected override void OnEnableProc() => this.WhileEnabled.Add(JxMacro.CST_BATTLE_SHOW_SKILL_PANEL, UpdateInfos);

    protected override void ClickHandler()
    {
        if (IsEmpty())
            return;
        // An item that cannot be bought is announced even at amount 0. Only a buyable one that has
        // run out leads to the shop instead.
        if (GetItemAmount() > 0 || !m_buyBtn.IsActive)
            Messenger.Broadcast(JxMacro.CST_BATTLE_PRE_USING_ITEM, this);
        else
            OnBuyItemEvent();
    }

    private void SetAmount() => m_des.Text = Localization.Format("AMOUNT_EX", GetItemAmount());

    private void UpdateInfos()
    {
        // A ball that can be bought keeps its place when it runs out.
        if (IsEmpty())
            return;
        // UpdateSlotItemAmount is left out for buyable items, and just their amount text is
        // refreshed.
        if (!m_buyBtn.IsActive)
            UpdateSlotItemAmount();
        SetAmount();
    }

    private void OnBuyItemEvent()
    {
        // An item the shop does not list only leaves an error in the log, and no panel opens.
        if (JxRiskerShopDataMgr.SharedInstance.GetShopItem(GetItemSerId()) is { } goods)
            JxPetBallBuyPanel.Create(goods);
        else
            Log.Error($"The shop does not sell item {GetItemSerId()}.");
    }
}
