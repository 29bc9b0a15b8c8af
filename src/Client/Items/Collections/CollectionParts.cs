namespace Fernreach.Client.Items.Collections;

/// <summary>What the pages of the collections share.</summary>
public static class CollectionParts
{
    /// <summary>Stands a person on a holder, in place of whoever stood there.</summary>
    public static void ShowPerson(this SceneObject holder, string? modelName, float scale)
    {
        holder.DestroyChildren();
        if (JxAvatarMgr.SharedInstance.CreateUiAvatarWithAnimation(modelName, 0) is not { } model)
            return;
        model.AttachTo(holder);
        model.LocalScale = new(scale);
    }

    /// <summary>Lists what an unlock costs: of gold the price, of anything else also how much is held.</summary>
    public static void ShowCosts(this Grid grid, params (int Id, int Need)[] costs)
    {
        grid.Object.DestroyChildren();
        foreach (var (id, need) in costs.Where(cost => cost.Id != 0))
            grid.AddCost(id, need)
                .SetAmountLabelText(
                    id == (int)ItemId.E_GOLD ? $"{need}" : $"{JxUIDataMgr.Instance.GetPbItemNum(id)}/{need}"
                );
    }

    /// <summary>Asks before an unlock that takes crystals. Without the other things that it takes, the answer says what is missing.</summary>
    public static void AskToUnlock((int Id, int Need)[] costs, Callback unlock)
    {
        int crystals = costs.Where(cost => cost.Id == (int)ItemId.E_CRYSTAL).Sum(cost => cost.Need);
        if (
            crystals == 0
            || costs.Any(cost =>
                cost.Id is not (0 or (int)ItemId.E_CRYSTAL) && JxUIDataMgr.Instance.GetPbItemNum(cost.Id) < cost.Need
            )
        )
            unlock();
        else
            JxUISystem.Instance.AskForCrystals("UNLOCK", () => crystals, "COLLECTION_UNLOCK_ASK", unlock);
    }

    /// <summary>Adds an item that something costs. A click tells where it is found.</summary>
    public static JxUIItemBaseSlot AddCost(this Grid grid, int itemId, int need)
    {
        grid.ArrangeLater();
        var slot = JxUIItemBaseSlot.F_Create(
            new() { itemId = itemId, itemCount = need },
            JxUIBreakMatSlot.TellSource,
            grid.Object,
            Vector3.One,
            true
        );
        // A click would also mark it, as if it could be chosen.
        slot.m_isCanBeClick = false;
        return slot;
    }

    /// <summary>The caption of a button that buys goods of the mall; null when it does not list them.</summary>
    public static string? PriceText(int goodsId) =>
        JxCrystalMallDataMgr.SharedInstance.GetMallItemInfo(goodsId) is { } goods
            ? Localization.Format("Figure_3", goods.costCount)
            : null;
}
