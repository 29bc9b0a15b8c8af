using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Fernreach.Server.Creatures;

public sealed class RosterState() : SavedState("roster"), IJsonOnDeserialized
{
    public List<Card> Cards { get; set; } = [];

    /// <summary>Each creature's full health when it was last worked out, by instance id.</summary>
    public Dictionary<long, int> FullHealth { get; set; } = [];

    /// <summary>Creatures of species that have left the tables. They come back if their species does.</summary>
    public List<Card> SetAside { get; set; } = [];

    protected internal override int Version => 2;

    /// <summary>Each level has come to take at least seven times the experience.</summary>
    protected internal override void Upgrade(JsonObject saved, int version)
    {
        const int Growth = 7;
        foreach (var list in (JsonNode?[])[saved[nameof(Cards)], saved[nameof(SetAside)]])
        foreach (var card in list?.AsArray().OfType<JsonObject>() ?? [])
            if (card["exp"]?.GetValue<int>() is { } exp)
                card["exp"] = exp * Growth;
    }

    /// <summary>A place without a creature is damage as well, and would otherwise be met only where the creature is used.</summary>
    void IJsonOnDeserialized.OnDeserialized()
    {
        if (Cards == null || SetAside == null || Cards.Contains(null!) || SetAside.Contains(null!))
            throw new JsonException();
    }
}

/// <summary>Instance ids have nine digits, so they fit 32 bits and none contains another.</summary>
public sealed class CreatureIds() : SavedState("creatureids")
{
    public long Last { get; set; } = 100_000_000;
}

/// <summary>
/// The creatures that a player owns. Other features change one through <see cref="Edit"/>; its whole record is then
/// pushed with the reply.
/// </summary>
public sealed partial class Roster : Feature<RosterState>
{
    private readonly List<Card> _changed = [];
    private readonly List<Card> _presented = [];

    public IReadOnlyList<Card> All => State.Cards;

    /// <summary>0 without creatures. Every tick asks for it, and must not have a thousand creatures read and compared.</summary>
    public int HighestLevel => LookAtState().Cards.Max(card => (int?)card.level) ?? 0;

    public Card? Find(long id) => State.Cards.Find(card => card.id == id);

    /// <summary>For reading. Refuses the request unless the player owns the creature.</summary>
    public Card Owned(long id) => Find(id) ?? throw new Refusal("That creature is no longer with you.");

    /// <summary>As <see cref="Owned"/>, for a creature that is about to change.</summary>
    public Card Edit(long id)
    {
        var card = Owned(id);
        if (!_changed.Contains(card))
            _changed.Add(card);
        return card;
    }

    /// <summary>Works every creature's bonuses out afresh, after a change that strengthens them all.</summary>
    public void EditAll()
    {
        State.Cards.ForEach(card => Edit(card.id));
        Player.Raise(new AllStrengthened());
    }

    public JxLocalCharacterInfo Species(int speciesId) =>
        Tables.Species(speciesId) ?? throw new Refusal("There is no such creature.");

    /// <inheritdoc cref="Add"/>
    public Card Grant(int speciesId, int level, bool present = true) => Add(Roll(speciesId, level), present);

    /// <summary>Gives the player a creature in full health. A record without an id gets one.</summary>
    /// <param name="present">Has the open reward window show it. Off where the reply itself shows the creature.</param>
    public Card Add(Card card, bool present = true)
    {
        if (card.id == 0)
            card.id = ++Call.Shared<CreatureIds>().Last;
        State.Cards.Add(card);
        if (present)
            _presented.Add(card);
        Heal(card);
        Player.Raise(new CreatureObtained(card));
        return card;
    }

    /// <summary>Why a creature is not free for a use; null if it is. The client answers the same by <c>CreatureDuties.WhyNot</c>.</summary>
    public string? WhyNot(Card card, CreatureUse use)
    {
        var wanted = new CreatureWanted(card, use);
        Player.Raise(wanted);
        return wanted.Reason is { } reason
            ? $"{(card.name != "" ? card.name : Species(card.cardId).m_name)} {reason}"
            : null;
    }

    /// <summary>As <see cref="Owned"/>, and refuses a creature that is not free for the use.</summary>
    public Card Free(long id, CreatureUse use)
    {
        var card = Owned(id);
        return WhyNot(card, use) is { } reason ? throw new Refusal(reason) : card;
    }

    /// <summary>Removes a creature that is used up or given away.</summary>
    public Card Consume(long id, CreatureUse use)
    {
        var card = Free(id, use);
        Player.Raise(new CreatureClaimed(card));
        Remove(card);
        return card;
    }

    /// <summary>No message tells of this: the client removes the creature itself when its request succeeds.</summary>
    public void Remove(Card card)
    {
        State.Cards.Remove(card);
        State.FullHealth.Remove(card.id);
        _changed.Remove(card);
        _presented.Remove(card);
        Player.Raise(new CreatureRemoved(card));
    }

    /// <summary>Levels a creature up to the player's level. It learns the moves that it unlocks while it has room.</summary>
    /// <returns>How much of the experience it had room for.</returns>
    public int AddExp(Card card, int exp)
    {
        var oldLevel = Edit(card.id).level;
        int gained = Tables.Pets.AddExp(card, exp, Get<Profile>().State.Level);
        if (card.level == oldLevel)
            return gained;
        List<int> unlocked =
        [
            .. Tables.Pets.MovesUnlocked(Species(card.cardId), oldLevel, card.level).Select(row => row.m_skillId),
        ];
        GrowInto(card, unlocked);
        card.skillRedPoint |= !unlocked.TrueForAll(id => card.skills.Exists(move => move.skillId == id));
        Reckon(card);
        Player.Raise(new CreatureLevelled(card, oldLevel));
        return gained;
    }

    /// <summary>A creature's maximum HP, with all that has changed about it so far.</summary>
    public int FullHealth(Card card) => Reckon(Edit(card.id));

    /// <summary>Restores health and moves and lifts every status.</summary>
    public void Heal(Card card)
    {
        card.hp = FullHealth(card);
        card.buff.Clear();
        foreach (var move in card.skills)
            move.pp = Tables.Move(move.skillId)?.m_ppVal ?? move.pp;
    }

    public override void Flush()
    {
        _changed.ForEach(card => Reckon(card));
        Send([.. _changed.Except(_presented)], isNew: false);
        Send(_presented, isNew: true);
        _changed.Clear();
        _presented.Clear();
    }

    /// <summary>
    /// A creature whose bar is full has only waited for its keeper. The point that it then begins with tells it from one that nobody has trained.
    /// </summary>
    [Listens]
    private void RiseWithKeeper(PlayerLevelled _)
    {
        List<long> waiting =
        [
            .. LookAtState()
                .Cards.Where(card => Tables.Pets.ExpToLeave(card.level) is > 0 and var need && card.exp >= need)
                .Select(card => card.id),
        ];
        waiting.ForEach(id => AddExp(Owned(id), 1));
    }

    [AtLogin(LoginPhase.Creatures)]
    private void SendAll()
    {
        EditAll();
        Flush();
    }

    private void Send(List<Card> cards, bool isNew)
    {
        if (cards.Count == 0)
            return;
        var message = new GetCardsSC { isAdd = isNew };
        message.cards.AddRange(cards);
        Push(ProtocolId.E_GET_CHARACTER_LIST_1401, message);
    }

    /// <summary>Brings a creature's bonuses up to date. What its maximum HP gains, its health gains too, unless it has fainted.</summary>
    /// <returns>The maximum HP.</returns>
    private int Reckon(Card card)
    {
        var bonuses = new GatheringBonuses(card);
        Player.Raise(bonuses);
        bonuses.WriteToCard();
        var full = Tables.StatsOf(card).m_hp;
        var gain = Math.Max(full - State.FullHealth.GetValueOrDefault(card.id, full), 0);
        card.hp = card.hp > 0 ? Math.Min(card.hp + gain, full) : 0;
        return State.FullHealth[card.id] = full;
    }
}
