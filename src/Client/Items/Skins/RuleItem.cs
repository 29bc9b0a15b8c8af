/*
 * Ties one carousel cell to a skin and switches its selected look. SetMode has to run before
 * GetMode is used, since the cell has no skin until then.
 */
namespace Fernreach.Client.Items.Skins;

/// <summary>A cell of the outfit carousel.</summary>
public class RuleItem(SceneObject cell)
{
    private const float ModelScale = 140;

    private CharacterSkinXml m_Mode = null!;

    public SceneObject GetSelf() => cell;

    public CharacterSkinXml GetMode() => m_Mode;

    public void SetMode(CharacterSkinXml skin)
    {
        m_Mode = skin;
        cell.Child("Play").ShowPerson(skin.m_SkinResource, ModelScale);
    }

    public void SetSelect(bool isSelect)
    {
        cell.Child("Select").SetActive(isSelect);
        cell.Child("BaseBg").SetActive(!isSelect);
    }
}
