namespace Fernreach.Client.Creatures.Growth;

/// <summary>What the panels of growth have in common: models, prices, previews and announcements.</summary>
public static class GrowthViews
{
    public const float ModelScale = 130;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    /// <summary>Replaces whatever stands on an anchor with the model of a species.</summary>
    public static SceneObject? ShowModel(SceneObject anchor, int speciesId, enScaleUI screen, float scale = ModelScale)
    {
        anchor.DestroyChildren();
        var model = JxAvatarMgr.SharedInstance.CreateUiAvatarWithAnimation(speciesId)?.AttachTo(anchor);
        model?.LocalScale = new(scale * Store.F_GetScaleByCardIdAndUI(speciesId, screen));
        return model;
    }

    public static void ShowElements(List<JxCharacterPropertyItem> tags, JxLocalCharacterInfo species)
    {
        foreach (var (tag, element) in tags.Zip([species.m_elementType1, species.m_elementType2]))
        {
            tag.SetActive(element >= 0);
            if (element >= 0)
                tag.Create(Localization.Get($"ELEMENT_TYPE_EX_{element}"), $"element_type_{element}");
        }
        tags[0].Object.Parent!.Require<Grid>().Arrange();
    }

    /// <summary>Fills a grid with what a step costs, each item against what the player holds.</summary>
    public static void ShowCosts(Grid grid, IEnumerable<(int ItemId, int Amount)> costs)
    {
        grid.Object.DestroyChildren();
        foreach (var (index, (itemId, amount)) in costs.Where(cost => cost.ItemId != 0).Index())
        {
            var slot = ResourceMgr.CreateUiPrefab<JxUIBreakMatSlot>("GrowthCostSlot", grid.Object);
            slot.Object.Name = $"slot{index + 1}";
            slot.Create(JxItemDataMgr.SharedInstance.StackOrEmpty(itemId), amount);
        }
        grid.Arrange();
    }

    public static void SetStarNum(int num, Grid parent)
    {
        parent.Object.DestroyChildren();
        JxCommon.SetStarIcons(num, parent.Object);
        parent.Arrange();
    }

    /// <summary>A copy of a creature after a step of growth, with the multipliers that the server will then give it.</summary>
    public static Card Preview(Card card, Action<Card> step)
    {
        var next = JxCharacterDataMgr.CloneCardInfo(card);
        step(next);
        if (JxCharacterDataMgr.SpeciesOf(card) is not { } species)
            return next;
        next.hpMaxAdd += Gain(PBCardAblityType.E_HP);
        next.physicalDamageAdd += Gain(PBCardAblityType.E_PHYDMG);
        next.physicalDefenceAdd += Gain(PBCardAblityType.E_PHYDEF);
        next.specialDamageAdd += Gain(PBCardAblityType.E_SPECIAL_DMG);
        next.specialDefenceAdd += Gain(PBCardAblityType.E_SPECIAL_DEF);
        next.speedAdd += Gain(PBCardAblityType.E_SPEED);
        return next;

        float Gain(PBCardAblityType stat) =>
            Store.Table.GrowthShare(species, next, stat) - Store.Table.GrowthShare(species, card, stat);
    }

    public static void ShowStatChange(
        SceneObject grid,
        List<JxUICharacterAbilityChangeItem> rows,
        Card card,
        Card next,
        bool isLong = false
    )
    {
        if (rows.Count == 0)
            JxCharacterWindow.CreateChangeAblityItem(grid, rows, isLong);
        JxCharacterWindow.ChangeAbilityData(
            JxCharacterDataMgr.GetCharacterAbility(card),
            JxCharacterDataMgr.GetCharacterAbility(next),
            rows
        );
    }

    public static void AnnounceChange(Card card)
    {
        Messenger.Broadcast(JxMacro.CST_CHARACTER_CHANGE_SUCC, card.id);
        Messenger.Broadcast(JxMacro.CST_UPDATE_TEAM_FORMATION);
    }

    /// <summary>Sets the dot of a panel's button and of its tab, and lets the other dots follow.</summary>
    public static void ShowRedDot(SceneObject dot, enCharacterWindowsType tab, Card card, bool isShown)
    {
        dot.SetActive(isShown);
        JxCharacterWindow.GetInstance()?.SetToggleRedDot(tab, isShown);
        Messenger.Broadcast(JxMacro.CST_UPDATE_SPRITE_BTN_RED);
        Messenger.Broadcast(JxMacro.CST_UPDATE_FIELD_CARD_RED, card);
    }
}
