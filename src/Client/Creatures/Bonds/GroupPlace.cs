namespace Fernreach.Client.Creatures.Bonds;

/// <summary>A place in a group: its member, or a faded sample of the species that it waits for.</summary>
public class GroupPlace : Component
{
    private const float SampleAlpha = 0.55f;

    [Bound]
    public JxUICharacterBaseSlot m_sample = null!;

    [Bound]
    public JxUICharacterBaseSlot m_member = null!;

    public void ShowSample(int speciesId, int stars)
    {
        m_sample.ShowSpecies(speciesId, named: true);
        var picture = m_sample.GetIconSetCS()!;
        picture.m_iconSprite.Alpha = SampleAlpha;
        picture.SetStar(stars);
        picture.HideStars(false);
    }

    public void ShowMember(Card? member, bool isSelected)
    {
        m_sample.SetActive(member == null);
        m_member.SetActive(member != null);
        m_member.Create(member);
        m_member.HideStars(false);
        m_member.SetSelectState(isSelected);
    }
}
