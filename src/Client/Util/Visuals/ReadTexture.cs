namespace Fernreach.Client.Util.Visuals;

/// <summary>Fills the picture widget beside it from a texture file.</summary>
public class ReadTexture : Component
{
    public string m_textureName = "";

    /// <summary>The texture is lettering, of which each language has its own.</summary>
    public bool m_isTextTexuture;

    /// <summary>Setting it shows that texture; one that cannot be loaded leaves the picture as it is.</summary>
    public string TextureName
    {
        get => m_textureName;
        set
        {
            m_textureName = value;
            Show(false);
        }
    }

    private Picture m_UiTexture => Require<Picture>();

    protected override void OnCreate()
    {
        if (m_UiTexture.Texture == null && m_textureName.Length > 0)
            Show(m_isTextTexuture);
    }

    protected override void OnDestroy() => Get<Picture>()?.Texture = null;

    private void Show(bool isLettering)
    {
        if (JxFileUtils.CreateTextureFromFile(m_textureName, isLettering) is { } texture)
            m_UiTexture.Texture = texture;
        else
            Log.Missing("texture", m_textureName);
    }
}
