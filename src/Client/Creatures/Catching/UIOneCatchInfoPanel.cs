/*
 * Pairs four rows of widgets, Item1 to Item4, with the orbs for rarities 3 to 6, and works out
 * what a patch costs in each. F_SetMode gives a row its orb, its total need and its shop entry,
 * while F_UpdateItemNum recounts what the player owns against the need already stored. The static
 * methods do the sums and need no panel.
 */
namespace Fernreach.Client.Creatures.Catching;

/// <summary>The four kinds of orb: how many a catch needs, how many the player has, and where to buy more.</summary>
public sealed class UIOneCatchInfoPanel(SceneObject trans)
{
    private const int Kinds = 4;

    private readonly UIBallControl[] m_AllBall =
    [
        .. Enumerable.Range(1, Kinds).Select(row => new UIBallControl(trans.Child($"Item{row}"))),
    ];

    public bool HasEnough => m_AllBall.All(ball => ball.HasEnough);

    /// <param name="rare">Two less than the rarity.</param>
    public static ItemMsg? GetBallItemByCardRare(int rare)
    {
        if (GroupCatch.Prices is not { m_RareBallId.Count: JxLocalInscenseAutoPrice.Rarities } prices)
        {
            JxStringUtils.LogError("Catching a whole patch lacks an orb for some rarity.");
            return null;
        }
        // Row 1 arrives as rare 1 and asks for the price of rarity 3. A rarity outside 1 to
        // Rarities gives item -1 with count 0 in place of a lookup.
        var (itemId, count) = rare + 2 is >= 1 and <= JxLocalInscenseAutoPrice.Rarities
            ? prices.OrbsFor(rare + 2)
            : (-1, 0);
        return new() { itemId = itemId, itemCount = count };
    }

    public static ItemMsg GetRateItemMsg(int rare, List<Enemy> enemyList)
    {
        var orbs = GetBallItemByCardRare(rare) ?? new();
        // Price per creature times the free creatures of this orb rarity: at 2 orbs each, 3 free
        // ones need 6. The message was made for this call, so multiplying in place leaves the
        // price table alone.
        orbs.itemCount *= enemyList.Count(enemy =>
            enemy.state == (int)WildState.Free
            && JxLocalInscenseAutoPrice.OrbRarityOf(GroupCatch.RarityOf(enemy)) == rare + 2
        );
        return orbs;
    }

    public void F_SetMode(List<Enemy> enemyList, AdventurerShopSC? shopDataSC)
    {
        foreach (var (index, ball) in m_AllBall.Index())
            ball.F_SetMode(GetRateItemMsg(index + 1, enemyList), shopDataSC);
    }

    public void F_UpdateItemNum() => Array.ForEach(m_AllBall, ball => ball.UpdateItemNum());

    private sealed class UIBallControl(SceneObject trans)
    {
        private readonly Sprite m_BallIcon = trans.Child<Sprite>("Icon");
        private readonly Label m_HaveLabel = trans.Child<Label>("OwnLb");
        private readonly SceneObject m_BuyBtn = trans.Child("BtnAdd");
        private ItemMsg m_ItemMsg = new();
        private ShopItem? m_ShopItem;

        public bool HasEnough => Owned >= m_ItemMsg.itemCount;
        private int Owned => JxItemDataMgr.SharedInstance.GetBackpackItemAmount(m_ItemMsg.itemId);

        public void F_SetMode(ItemMsg itemMsg, AdventurerShopSC? shopDataSC)
        {
            // Stored first, because UpdateItemNum reads both the need and the item id from it.
            m_ItemMsg = itemMsg;
            m_BallIcon.ShowItemIcon(JxItemDataMgr.SharedInstance.GetLocalItemInfo(itemMsg.itemId));
            UpdateItemNum();
            m_ShopItem = shopDataSC?.itmes.Find(item => item.itemId == itemMsg.itemId);
            // Hidden without shop data or when the shop does not list the orb, which is what lets
            // OnClickBuyBtn take m_ShopItem as not null.
            m_BuyBtn.SetActive(m_ShopItem != null);
            m_BuyBtn.OnClick(OnClickBuyBtn);
        }

        private void OnClickBuyBtn() => JxPetBallBuyPanel.Create(m_ShopItem!);

        public void UpdateItemNum() =>
            m_HaveLabel.Text = Localization.Format(
                HasEnough ? "NG_IncenseNew4" : "NG_IncenseNew7",
                m_ItemMsg.itemCount,
                Owned
            );
    }
}
