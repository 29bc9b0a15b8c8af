/*
 * Shows an item's icon in a frame picked by quality, and can grey both. Create places the prefab,
 * SetData picks the sprites, and SetGray or ResetOriginAtlas sets the shade separately.
 */
namespace Fernreach.Client.Creatures.Machines;

/// <summary>A slate or a material in the frame of its quality.</summary>
public class JxOneMachineSkillIcon : Component
{
    [Bound]
    public Label m_Num = null!;

    [Bound]
    public Sprite m_SpriteBg = null!;

    [Bound]
    public Sprite m_SpriteSkillIcon = null!;

    public static JxOneMachineSkillIcon Create(SceneObject parent, Vector3 scale, Vector3 position)
    {
        var icon = ResourceMgr.CreateUiPrefab<JxOneMachineSkillIcon>("JxOneMachineSkillIcon", parent);
        (icon.Object.LocalScale, icon.Object.LocalPosition) = (scale, position);
        return icon;
    }

    /// <summary>
    /// The frame follows the quality passed in, not the one in the item's data.
    /// </summary>
    public void SetData(int id, int quality)
    {
        m_SpriteSkillIcon.ShowItemIcon(JxItemDataMgr.SharedInstance.GetLocalItemInfo(id));
        m_SpriteBg.SpriteName = JxItemDataMgr.GetQualityFrameSprite(quality);
    }

    public void SetGray() => m_SpriteBg.Grey = m_SpriteSkillIcon.Grey = true;

    /// <summary>
    /// Cells are refreshed in place, so the grey must be taken back when a slate is no longer
    /// locked.
    /// </summary>
    public void ResetOriginAtlas() => m_SpriteBg.Grey = m_SpriteSkillIcon.Grey = false;

    [Unused]
    public void ShowNumber(bool show, int num)
    {
        m_Num.SetActive(show);
        m_Num.Text = $"{num}";
    }
}
