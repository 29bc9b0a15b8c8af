namespace Fernreach.Client.Ui.Motion;

/// <summary>What the game does to every sprite as it is created.</summary>
public static class SpriteVariants
{
    private const string LetteringAtlasMark = "_Text_";

    /// <summary>Swaps in the sprite's review variant where there is one, and gives lettering its own size.</summary>
    public static void Apply(Sprite sprite)
    {
        if (
            JxAppManager.GetPrefabReviewAffix() is { Length: > 0 } affix
            && sprite.Find(sprite.SpriteName + affix) != null
        )
            sprite.SpriteName += affix;
        sprite.AutoNativeSize |= sprite.Atlas?.Name.Contains(LetteringAtlasMark) == true;
    }
}
