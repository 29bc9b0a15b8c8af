/*
 * Runs the care requests that a client can send for its creatures (healing, held items, renaming
 * and evolution) against a fresh server for each case. The constructor keeps the creature list
 * that arrives at login; the tests take ids from it and use it as the state before the request.
 * They then look at the server's answer, at a list received afterwards or at the text of a
 * refusal.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Creatures;

public sealed class CareTests : IDisposable
{
    private const string TenSelectors = "\uFE0F\uFE0F\uFE0F\uFE0F\uFE0F\uFE0F\uFE0F\uFE0F\uFE0F\uFE0F";

    private readonly TestServer _host = new();
    private readonly TestClient _player;
    private readonly List<Card> _cards;

    public CareTests()
    {
        _player = _host.Join(PreparedSave.WellStocked);
        _cards = _player.Received<GetCardsSC>(E_GET_CHARACTER_LIST_1401).cards;
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Healing_reaches_the_creatures_in_storage()
    {
        // This is the client's copy from login, so setting hp to 0 on the server leaves stored.hp
        // at its old value, which healing must bring back.
        var stored = _cards[^1];
        _host.Server.Edit(_player.PlayerId, player => player.Get<Roster>().Edit(stored.id).hp = 0);
        _player.Send(E_PET_RECOVER_1422, new CardResumeCS());
        Assert.Contains(_player.Received<GetCardsSC>(E_GET_CHARACTER_LIST_1401).cards, card =>
            card.id == stored.id && card.hp == stored.hp
        );
    }

    // No row of the tables asks for either yet.
    [Fact]
    public void A_held_item_may_be_for_one_species_and_a_next_form_may_ask_for_stars()
    {
        const int Tuftle = 170100010,
            IronBracer = 100600001;
        var tables = _host.Server.Dispatcher.Tables;
        // The list names Tuftle + 1, so Tuftle itself is turned away. Both edits change the tables
        // in memory and must come before the requests.
        tables.Item(IronBracer)!.m_equipEffectInfo!.m_requirePetIdList.Add(Tuftle + 1);
        tables.Pets.EvolutionOf(tables.Species(Tuftle)!)!.m_needStar = 3;
        long id = _host.Server.Edit(_player.PlayerId, player => player.Get<Roster>().Grant(Tuftle, level: 40).id);

        Assert.Contains(
            "another species",
            _player.Refused(
                E_EQUIP_1411,
                new PutOnEquipmentCS
                {
                    cardId = id,
                    itemId = IronBracer,
                    pos = 1,
                }
            )
        );
        Assert.Contains("more stars", _player.Refused(E_CHARACTER_EVOLUTION_1409, new CardEvolutionCS { cardId = id }));
    }

    [Fact]
    public void The_name_that_a_creature_already_has_costs_nothing()
    {
        // The second name differs by a trailing space, which is dropped in the answer, and neither
        // request may lead to a backpack update.
        foreach (var name in new[] { "Pip", "Pip " })
            Assert.Equal(
                "Pip",
                _player
                    .Ask<CardChangeNameSC>(
                        E_CHARACTER_RENAME_1424,
                        new CardChangeNameCS { cardId = _cards[0].id, newName = name }
                    )
                    .name
            );
        Assert.DoesNotContain(_player.Frames, frame => frame.Id == E_UPDATE_BACKPACK_7002);
    }

    /// <summary>
    /// Neither chars nor visible signs give the limit: twelve of the first emoji are 24 UTF-16
    /// units, and six hearts with twenty selectors each are 126. An accented letter or such a heart
    /// weighs about twice as much as a plain emoji, so only six fit.
    /// </summary>
    [Theory]
    [InlineData("\U0001F343", 12)]
    [InlineData("\u2764\uFE0F", 12)]
    [InlineData("a\u0301", 6)]
    [InlineData("\u2764" + TenSelectors + TenSelectors, 6)]
    public void A_name_is_as_long_as_the_input_field_counts_it(string letter, int most)
    {
        CardChangeNameCS Name(int letters) =>
            new() { cardId = _cards[0].id, newName = string.Concat(Enumerable.Repeat(letter, letters)) };

        Assert.True(_player.Ask<CardChangeNameSC>(E_CHARACTER_RENAME_1424, Name(most)).isChange);
        _player.Refused(E_CHARACTER_RENAME_1424, Name(most + 1));
    }

    [Fact]
    public void A_species_reached_by_evolution_counts_as_owned()
    {
        var before = _player.Ask<PersonalInfoSC>(E_PLAYERINFO_251009).petBookCount;
        _player.Send(E_CHARACTER_EVOLUTION_1409, new CardEvolutionCS { cardId = _cards[0].id });
        // Evolution keeps the creature's id and changes its cardId, the species that must now
        // appear in the book.
        var evolved = _player
            .Received<GetCardsSC>(E_GET_CHARACTER_LIST_1401)
            .cards.First(card => card.id == _cards[0].id);
        Assert.Equal(before + 1, _player.Ask<PersonalInfoSC>(E_PLAYERINFO_251009).petBookCount);
        Assert.Contains($"{evolved.cardId}", _player.Ask<GetPetIllustrationsSC>(E_ELF_CENTER_1660).petIds);
    }
}
