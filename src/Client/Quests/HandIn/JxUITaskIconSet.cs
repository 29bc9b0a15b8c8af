/*
 * Draws an item's picture, looked up in its atlas by the item's id, and its count.
 */
namespace Fernreach.Client.Quests.HandIn;

/// <summary>The icon and amount of a <see cref="JxTaskItemSlot"/>.</summary>
public sealed class JxUITaskIconSet : Component
{
    [Bound]
    public Label m_amountLabel = null!;

    [Bound]
    private Sprite m_iconSprite = null!;

    public void SetInfo(JxUIItemBaseItem item)
    {
        m_iconSprite.Atlas = JxAtlasResMgr.SharedInstance.GetItemAtlas(item.m_localItem);
        m_iconSprite.SpriteName = $"{item.m_id}";
        // Without m_pbItem the text is empty, not 0.
        m_amountLabel.Text = $"{item.m_pbItem?.itemCount}";
    }
}
