/*
 * Fills a fixed set of cards with a creature's moves and keeps them current. The derived panel
 * makes the cards through AddSlots, after which F_SetModel can be called for any creature. Between
 * F_OnEnable and F_OnDisable the panel listens for study replies and redraws the same card shortly
 * after a successful one.
 */
namespace Fernreach.Client.Creatures.Skills;

/// <summary>A creature's four move places: the moves in use, then those that it has yet to reach.</summary>
public class JxUISkillPanelBase(Grid grid)
{
    private const float RefreshDelay = 0.1f;

    protected readonly Grid m_Grid = grid;

    /// <summary>Filled once by the derived panel.</summary>
    protected readonly List<JxUISkillShowItem> m_AllSkillItems = [];
    protected Card m_CurrentCard = null!;

    private readonly BusListeners _listeners = new();

    /// <summary>What a card is made with before it shows one of the creature's own.</summary>
    protected static Skill FirstMove =>
        new() { skillId = JxSkillDataMgr.SharedInstance.GetAllActiveSkillInfo()[0].m_id };

    /// <summary>Leaves the cards their buttons for a description.</summary>
    protected virtual bool OffersDescriptions => false;

    public virtual void F_SetModel(Card card)
    {
        m_CurrentCard = card;
        var toCome = JxCharacterDataMgr.SharedInstance.GetLockGrowSkillList(
            JxCharacterDataMgr.SpeciesOf(card)?.m_growSkillReference ?? 0,
            card.level
        );
        // A lock level of 0 stands for a move already known. Two known and three to come make five
        // entries, of which four slots show both known ones and the first two to come.
        List<(Skill Move, int LockLevel)> moves =
        [
            .. JxCharacterDataMgr.SortSkill(card.skills).Select(move => (move, 0)),
            .. toCome.Select(row => (new Skill { skillId = row.m_skillId }, row.m_demandLevel)),
        ];
        foreach (var (index, slot) in m_AllSkillItems.Index())
        {
            slot.Object.Name = $"{index}";
            slot.F_SetVisible(index < moves.Count);
            // Without a callback the card is not for choosing, so pressing it can open the
            // description instead.
            if (index < moves.Count)
                slot.F_SetModel(moves[index].Move, moves[index].LockLevel, null);
            slot.F_SetDescButton(OffersDescriptions);
            SetSkillPanelScale(slot);
        }
        m_Grid.Arrange();
    }

    public virtual void SetSkillPanelScale(JxUISkillShowItem skillPanel) => skillPanel.Object.LocalScale = Vector3.One;

    public virtual void F_ClosePanel() { }

    public virtual void F_OnEnable() => _listeners.AddReplies(NetworkProc);

    public void F_OnDisable()
    {
        F_ClosePanel();
        _listeners.Clear();
    }

    /// <summary>
    /// Slots start hidden; F_SetModel shows as many as there are moves.
    /// </summary>
    protected void AddSlots(Func<JxUISkillShowItem> create)
    {
        for (var i = 0; i < JxLocalCharacterList.MaxMoves; i++)
        {
            var slot = create();
            slot.Object.AttachTo(m_Grid.Object).SetActive(false);
            m_AllSkillItems.Add(slot);
        }
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_STUDY_SKILL_1423 || !msg.Ok)
            return;
        // Dropping the call still waiting makes several replies within the delay end in one
        // refresh.
        m_Grid.CancelCall(Refresh);
        m_Grid.CallLater(Refresh, RefreshDelay);
    }

    private void Refresh()
    {
        // A reply can arrive before F_SetModel has set a creature.
        if (m_CurrentCard != null)
            F_SetModel(m_CurrentCard);
    }
}
