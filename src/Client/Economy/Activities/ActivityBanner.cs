namespace Fernreach.Client.Economy.Activities;

/// <summary>The picture over an activity's page, with its name, what it is about and when it runs.</summary>
public sealed class ActivityBanner : Component
{
    /// <summary>More letters have no room beside the name: the times of day of three meals.</summary>
    private const int LongPeriod = 40;

    [Bound]
    private Picture m_picture = null!;

    [Bound]
    private Label m_name = null!,
        m_label = null!,
        m_ActivityTime = null!;

    /// <summary>Where a long period stands, under what the activity is about.</summary>
    [Bound]
    private Label _longTime = null!;

    /// <summary>Shows the picture of that name, or the plain banner if there is none.</summary>
    public static void SetAbTxture(Picture m_Texture, string? m_TextureName) =>
        m_Texture.Texture = JxFileUtils.CreateTextureFromFile($"{m_TextureName}.png")
            ?? JxFileUtils.CreateTextureFromFile("activity_banner_01.png");

    public void Show(string? picture, string? name, string? intro, string period)
    {
        SetAbTxture(m_picture, picture);
        bool isLong = period.Length > LongPeriod;
        (m_name.Text, m_label.Text) = (name, intro);
        (m_ActivityTime.Text, _longTime.Text) = isLong ? ("", period.Trim()) : (period, "");
        _longTime.SetActive(isLong);
    }
}
