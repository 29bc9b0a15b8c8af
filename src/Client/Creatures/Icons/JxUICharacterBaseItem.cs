/*
 * Keeps together the card behind an icon and the local species or enemy row that belongs to it.
 * F_CreateBaseItem looks up the species for a card, while JxUICharacterBaseSlot fills in the enemy
 * form itself and leaves the species null. Getters take individual values from the card and shared
 * ones from the rows, with 0 where no row is set.
 */
namespace Fernreach.Client.Creatures.Icons;

/// <summary>What a creature icon shows: a creature with its species, or an enemy.</summary>
public class JxUICharacterBaseItem
{
    /// <summary>Made up when the icon shows a species or an enemy.</summary>
    public Card m_pbCharacter = new();
    public JxLocalCharacterInfo? m_localCharacter;
    public JxLocalEnemyInfo? m_localEnemyInfo;

    /// <summary>The kind of the icon that last showed this.</summary>
    public JxUICharacterBaseSlot.SlotType m_eSlotType;

    /// <summary>
    /// Holds the given card itself, which lets JxUICharacterBaseSlot.ShowChanges recognise it when
    /// an update for that card is broadcast.
    /// </summary>
    public static JxUICharacterBaseItem F_CreateBaseItem(Card card) =>
        new() { m_pbCharacter = card, m_localCharacter = JxCharacterDataMgr.SpeciesOf(card) };

    public long GetSerId() => m_pbCharacter.id;

    [Unused]
    public long GetItemSerId() => GetSerId();

    public int GetCardId() => m_pbCharacter.cardId;

    public int GetLv() => m_pbCharacter.level;

    public int GetStarLv() => m_pbCharacter.star;

    [Unused]
    public int GetImproveLv() => m_pbCharacter.strengthenLevel;

    [Unused]
    public int GetImproveCurrExp() => m_pbCharacter.strengthenExp;

    /// <summary>
    /// The species comes first, then the enemy; with neither, the result is 0.
    /// </summary>
    public int GetQuality() => m_localCharacter?.m_quality ?? m_localEnemyInfo?.m_quality ?? 0;

    [Unused]
    public int GetAttrType() => m_localCharacter?.m_type ?? 0;

    public int GetRare() => m_localCharacter?.m_rare ?? 0;

    [Unused]
    public int GetStarCond() => m_localCharacter?.m_starCond ?? 0;

    [Unused]
    public int GetStarUpgradeId() => m_localCharacter?.m_starUpgradeId ?? 0;

    [Unused]
    public Card GetCardInfo() => m_pbCharacter;

    [Unused]
    public JxLocalCharacterInfo? GetLocalCharacter() => m_localCharacter;

    [Unused]
    public void DoEvolve(int evoCardId)
    {
        // Changes the held card, so its other holders see the new id too. It must precede the
        // lookup, which works from the card.
        m_pbCharacter.cardId = evoCardId;
        m_localCharacter = JxCharacterDataMgr.SpeciesOf(m_pbCharacter);
    }

    [Unused]
    public void UpdatePbCharacter(Card card) => m_pbCharacter = card;
}
