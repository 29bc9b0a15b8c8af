namespace Fernreach.Client.Economy.Lottery;

/// <summary>The icons of the temple's prizes.</summary>
public static class PrizeIcons
{
    private const string GlowPath = "Effects/UI/RB_Eff_UIEff_LotteryUI_ItemGet";

    /// <summary>Each colour of frame, its glow, and the highest number among the creatures' frames that has it.</summary>
    private static readonly (string Color, string Glow, int LastFrame)[] Rarities =
    [
        ("white", "Whiter", 1),
        ("green", "Green", 3),
        ("blue", "Blue", 6),
        ("purple", "Purple", 10),
        ("orange", "Orange", 13),
        ("red", "Red", int.MaxValue),
    ];

    public static SceneObject Creature(int speciesId, SceneObject parent)
    {
        // Made outside its parent, which may be hidden: a slot finds its frame only once it is active.
        var icon = JxUICharacterReviewSlot
            .CreateByCardInfo(
                new()
                {
                    cardId = speciesId,
                    star = 1,
                    hp = 1,
                },
                true
            )
            .AttachTo(parent);
        var slot = icon.Require<JxUICharacterReviewSlot>();
        slot.HideLvLabel(true);
        slot.SetStatusSprite(null);
        return icon;
    }

    /// <summary>The icon of a result, before a glow in the colour of its frame; null for an empty result.</summary>
    public static SceneObject? Result(LotteryMsg result, SceneObject parent)
    {
        if (result.cardId != 0)
        {
            var creature = Creature(result.cardId, parent);
            _ = int.TryParse(LastWord(creature.Child<Sprite>("BgSprite1")), out int frame);
            return AddGlow(creature, Rarities.First(rarity => frame <= rarity.LastFrame).Glow);
        }
        if (result.itemId == 0)
            return null;
        var item = JxRegnRun.Create(parent, new() { itemId = result.itemId, itemCount = result.count });
        return AddGlow(item.Object, Rarities.FirstOrDefault(rarity => rarity.Color == LastWord(item.bg)).Glow);
    }

    private static string LastWord(Sprite frame) => frame.SpriteName.Split('_')[^1];

    private static SceneObject AddGlow(SceneObject icon, string? color)
    {
        if (color != null)
        {
            var glow = JxEffectProperty.CreateUiEffect(icon, GlowPath + color);
            (glow.Name, glow.SiblingIndex) = ("TX", 0);
        }
        return icon;
    }
}
