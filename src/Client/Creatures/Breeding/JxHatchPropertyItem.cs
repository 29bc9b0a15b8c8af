namespace Fernreach.Client.Creatures.Breeding;

/// <summary>One talent of a <see cref="TalentSheet"/>.</summary>
public sealed class JxHatchPropertyItem : Component
{
    [Bound]
    private Label m_nameLabel = null!,
        m_numLabel = null!;

    /// <param name="isFirst">There is no creature yet.</param>
    public void SetProperty(int index, int num, bool isFirst) =>
        SetProperty(index, isFirst ? TalentSheet.Unknown : $"{num}");

    public void SetProperty(int index, string text) =>
        (m_nameLabel.Key, m_numLabel.Text) = ($"PERSON_{index + 1}", text);
}
