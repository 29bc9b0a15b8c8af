namespace Fernreach.Client.Items.Skins;

/// <summary>A cell of the outfit carousel.</summary>
public class RuleItem
{
    private const float ModelScale = 140;

    public RuleItem(SceneObject cell, CharacterSkinXml skin)
    {
        (Self, Mode) = (cell, skin);
        cell.Child("Play").ShowPerson(skin.m_SkinResource, ModelScale);
    }

    public SceneObject Self { get; }

    public CharacterSkinXml Mode { get; }

    public void SetSelect(bool isSelect)
    {
        Self.Child("Select").SetActive(isSelect);
        Self.Child("BaseBg").SetActive(!isSelect);
    }
}
