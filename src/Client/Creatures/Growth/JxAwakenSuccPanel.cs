/*
 * Show fills two columns, one per card, with the nature's name and its stat lines, and keeps the
 * earlier card for a later request. Replace sends that card's id to the server and closes at once
 * without waiting. The reply is handled by JxCharacterAwakePanel, which opens this panel again
 * only if the nature then differs from the one before the awakening.
 */
namespace Fernreach.Client.Creatures.Growth;

/// <summary>A creature's nature before and after an awakening.</summary>
public class JxAwakenSuccPanel : Component
{
    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Label m_beforeCharacter = null!;

    [Bound]
    public Label m_afterCharacter = null!;

    [Bound]
    public Grid m_beforeNode = null!;

    [Bound]
    public Grid m_afterNode = null!;

    private Card m_beforeCard = null!;

    public void Show(Card? beforeCard, Card? afterCard)
    {
        if (beforeCard == null || afterCard == null)
            return;
        // The lock that SetAwakenSucc raises for its celebration may still be up, and the player
        // has to reach this panel.
        JxLockScreenWindow.Hide();
        Object.SetActive(true);
        m_beforeCard = beforeCard;
        m_nameLabel.Text = Localization.Format(
            "REPLACE_NATURE",
            JxCharacterDataMgr.SpeciesOf(beforeCard)?.m_name ?? ""
        );
        ShowNature(beforeCard, m_beforeCharacter, m_beforeNode);
        ShowNature(afterCard, m_afterCharacter, m_afterNode);
    }

    public void CloseListen() => Object.SetActive(false);

    private static void ShowNature(Card card, Label name, Grid rows)
    {
        name.Text = Localization.Get($"ELFPETINDEX_TYPE_{card.personalityId}");
        // Rows from an earlier showing go first, or they would stand above the new ones.
        rows.Object.DestroyChildren();
        foreach (var line in JxCharacterDataMgr.SharedInstance.GetCharacterItemList(card))
            ResourceMgr.CreateUiPrefab<JxCharacterItem>("characterItem", rows.Object).Show(line);
        rows.Arrange();
    }

    private void Replace()
    {
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_CHANGE_CHARACTER_1416,
            new CardAwakenChangeCharacterCS { cardId = m_beforeCard.id }
        );
        CloseListen();
    }
}
