/*
 * Draws one species-bound talent in the scrolling grid and passes a click on to the panel, which
 * does the selecting. SetIcon is static because the description panel draws its portrait and frame
 * with it too.
 */
namespace Fernreach.Client.Creatures.Talents;

/// <summary>A talent shown by the portrait of its species.</summary>
public class JxPetPotencyGodItem : Component, IClickHandler
{
    [Bound]
    public Sprite m_characterPortrait = null!,
        m_bg = null!;

    [Bound]
    public Label m_levelLabel = null!;

    [Bound]
    public SceneObject m_checkState = null!;

    [Bound]
    public JxPetPotencyGodPanel m_godPanel = null!;

    /// <summary>
    /// The panel finds the selected entry by reference, so a click must hand back this very object
    /// and not a copy.
    /// </summary>
    private JxPetPotencyGodPanel.GodItemInfo m_currItemInfo = null!;

    /// <param name="frame">Takes the colour of the species' rarity.</param>
    public static void SetIcon(int petId, Sprite portrait, Sprite? frame = null)
    {
        // A species missing from the table leaves the portrait and the frame as they were.
        if (JxCharacterDataMgr.SharedInstance.GetLocalCharacter(petId) is not { } species)
            return;
        portrait.Atlas = JxAtlasResMgr.SharedInstance.GetCharacterPortraitAtlas(
            species.m_modelName,
            species.m_isFlash != 0
        );
        portrait.SpriteName = species.m_modelName;
        frame?.SpriteName = JxItemDataMgr.GetQualityFrameSprite(species.m_rare);
    }

    public void Create(JxPetPotencyGodPanel.GodItemInfo info)
    {
        m_currItemInfo = info;
        m_levelLabel.Text = $"Lv.{info.m_level}";
        m_checkState.SetActive(info.m_isCheck);
        SetIcon(info.m_localInfo.m_bandPetId, m_characterPortrait, m_bg);
    }

    public void OnClick() => m_godPanel.ClickGodItem(m_currItemInfo);
}
