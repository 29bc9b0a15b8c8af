/*
 * Fills a team slot's picture from an item, using one model name for both atlas and sprite.
 */
namespace Fernreach.Client.Creatures.Icons;

/// <summary>The picture in a team slot.</summary>
public class JxUITeamIconSet : Component
{
    [Bound]
    public Sprite m_bgSprite = null!;

    [Bound]
    public Sprite m_iconSprite = null!;

    [Bound]
    public Sprite m_maskSprite = null!;

    [Bound]
    public Sprite m_isNewSprite = null!;

    [Bound]
    public Label m_amountLabel = null!;

    public void SetData(JxUICharacterBaseItem item)
    {
        // The creature's model comes before the enemy's, and an item with neither gets an empty
        // name. Without a creature the flash test below is false, since null is not greater than
        // 0.
        var model = item.m_localCharacter?.m_modelName ?? item.m_localEnemyInfo?.m_modelName ?? "";
        m_iconSprite.Atlas = JxAtlasResMgr.SharedInstance.GetCharacterPortraitAtlas(
            model,
            item.m_localCharacter?.m_isFlash > 0
        );
        (m_iconSprite.SpriteName, m_amountLabel.Text) = (model, "");
    }
}
