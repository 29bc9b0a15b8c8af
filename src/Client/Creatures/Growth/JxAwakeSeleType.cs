/*
 * Holds the creatures of one tab and, on a click, broadcasts the tab itself so that a listener can
 * read them through GetCurCardList.
 */
namespace Fernreach.Client.Creatures.Growth;

/// <summary>A tab of the awakening materials, holding the creatures of its kind.</summary>
public class JxAwakeSeleType : Component
{
    [Bound]
    public SceneObject SelectObj = null!;

    private List<Card> m_cardList = [];

    public void Init(List<Card> cards)
    {
        // Keeps the caller's list, not a copy, so DeleteCardById removes from that list too.
        m_cardList = cards;
        if (cards.Count > 0)
            SelectObj.SetActive(false);
    }

    public List<Card> GetCurCardList() => m_cardList;

    [Unused]
    public void DeleCardById(long id) => m_cardList.RemoveAll(card => card.id == id);

    public void CurItemClick() => Messenger.Broadcast(JxMacro.E_AWAKE_EAT_TYPE_SELECT, this);
}
