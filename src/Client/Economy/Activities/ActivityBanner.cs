namespace Fernreach.Client.Economy.Activities;

/// <summary>The picture over an activity's page, with its name, what it is about and when it runs.</summary>
public sealed class ActivityBanner : Component
{
    [Bound]
    private Picture m_picture = null!;

    [Bound]
    private Label m_name = null!,
        m_label = null!,
        m_ActivityTime = null!;

    /// <summary>Shows the picture of that name, or the plain banner if there is none.</summary>
    public static void SetAbTxture(Picture m_Texture, string? m_TextureName) =>
        m_Texture.Texture = JxFileUtils.CreateTextureFromFile($"{m_TextureName}.png")
            ?? JxFileUtils.CreateTextureFromFile("activity_banner_01.png");

    public void Show(string? picture, string? name, string? intro, string period)
    {
        SetAbTxture(m_picture, picture);
        (m_name.Text, m_label.Text, m_ActivityTime.Text) = (name, intro, period);
    }
}
