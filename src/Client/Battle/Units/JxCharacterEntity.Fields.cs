namespace Fernreach.Client.Battle.Units;

/// <summary>One creature in battle.</summary>
public partial class JxCharacterEntity
{
    public Card m_cardInfo = null!;

    public JxLocalCharacterInfo m_localCharacter = null!;
}
