/*
 * Checks that a rare colour, whose id is the plain species id plus FlashIdOffset, is treated as
 * its species by feeding, fragments, groups, comments, bans and signature moves, and is recorded
 * under the plain id among the species found. Give creates creatures on the server; Eats, Takes
 * and CommentsOn send the client's request and then look at the outcome. They do not check for a
 * refusal as such, which shows only as an unchanged state.
 */
using static Fernreach.Protocol.ProtocolId;
using static Fernreach.Tables.Creatures.JxLocalCharacterInfo;

namespace Fernreach.Server.Tests.Creatures;

public sealed class RareColourTests : IDisposable
{
    private const int Kilnail = 170100004,
        Calderax = 170100006,
        ApexCalderax = 170100201,
        Dormo = 170100012,
        Tuftle = 170100010,
        SlowAfternoon = 660,
        IronBracer = 100600001;

    private readonly TestServer _host = new();
    private readonly TestClient _client;

    public RareColourTests() => _client = _host.Join(PreparedSave.WellStocked);

    private GameTables Tables => _host.Server.Dispatcher.Tables;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_rare_colour_is_its_species_in_every_rule_and_eaten_by_no_plain_one()
    {
        // The plain one is eaten in the first check, so the second needs a new one; the rare one
        // survives both and is used again further down.
        var (plain, rare) = (Give(Kilnail), Give(Kilnail + FlashIdOffset));
        // The ban is tried on the rare colour of this species and on a rare creature that is not
        // banned, so a rule that barred all rare colours would fail too.
        var banned = Tables.Personality.m_standardArenaInfoList[0].m_prohibitPetId;
        var calderax = Species(Calderax + FlashIdOffset);
        (string Place, bool IsSo)[] places =
        [
            ("it eats its plain kin", Eats(rare, plain)),
            ("no plain one eats it", !Eats(Give(Kilnail), rare)),
            ("fragments make its kin", Species(rare.cardId).m_synthesisPropId > 0),
            ("a group takes it", Takes(Give(Dormo + FlashIdOffset))),
            ("its comments are those of its species", CommentsOn(Tuftle + FlashIdOffset, Tuftle) == 1),
            ("a banned one is banned", !IsAllowed(Give(banned + FlashIdOffset)) && IsAllowed(rare)),
            (
                "its apex form has the signature move",
                JxLocalZMoveInfo.SpeciesFor(new() { cardId = calderax.m_id, megaCardId = ApexCalderax }, calderax)
                    == ApexCalderax
            ),
        ];
        Assert.Empty(places.Where(place => !place.IsSo).Select(place => place.Place));
    }

    [Fact]
    public void A_species_is_found_once_in_all_colours_also_by_those_who_had_the_rare_one_before()
    {
        var profile = _host.Server.Edit(_client.PlayerId, player =>
        {
            // Emptied first, so that the list holds only what the two grants add: the rare one is
            // written down as Tuftle, and the plain one then adds nothing.
            player.Get<Profile>().State.SpeciesOwned = [];
            player.Get<Roster>().Grant(Tuftle + FlashIdOffset, 5);
            player.Get<Roster>().Grant(Tuftle, 5);
            return player.Get<Profile>().State.SpeciesOwned.ToList();
        });
        Assert.Equal([Tuftle], profile);

        // json() makes the text an array and not a string inside the state. Version 1 marks it as
        // old: Tuftle in both colours becomes one entry, and Dormo, listed only in the rare
        // colour, becomes the plain id.
        _host.Server.Dispatcher.Run(call =>
            call.Database.Execute(
                "UPDATE states SET version = 1, json = json_set(json, '$.SpeciesOwned', json($1)) WHERE name = 'profile'",
                $"[{Tuftle},{Tuftle + FlashIdOffset},{Dormo + FlashIdOffset}]"
            )
        );
        Assert.Equal(
            [Tuftle, Dormo],
            _host.Server.Edit(_client.PlayerId, player => player.Get<Profile>().State.SpeciesOwned.ToList())
        );
    }

    private JxLocalCharacterInfo Species(int id) => Tables.Species(id)!;

    private Card Give(int species) =>
        _host.Server.Edit(_client.PlayerId, player => player.Get<Roster>().Grant(species, 20));

    private bool Eats(Card eater, Card food)
    {
        _client.Send(
            E_CHARACTER_AWAKE_1415,
            new CardAwakenCS
            {
                type = (int)AwakeningAction.Feed,
                awakenCardId = eater.id,
                swallowCardId = { food.id },
            }
        );
        // Food that was eaten is gone from the roster; after a refusal it is still there, which
        // gives false.
        return _host.Server.Edit(_client.PlayerId, player => player.Get<Roster>().Find(food.id) == null);
    }

    private bool Takes(Card card)
    {
        _client.Send(E_FETTERS_MSG_1742, new UpdateGroupCS { groupId = SlowAfternoon, info = $"{card.id},0" });
        return _host.Server.Edit(_client.PlayerId, player => player.Get<CreatureGroups>().IsMember(card.id));
    }

    private int CommentsOn(int written, int read)
    {
        _client.Send(E_COMMENT_PET_1491, new CommentCardCS { cardId = written, carryId = IronBracer });
        return _client
            .Ask<GetCardCommentInfosSC>(E_GET_PET_COMMENT_1490, new GetCardCommentInfosCS { cardId = read })
            .infos.Count;
    }

    private bool IsAllowed(Card card) =>
        _host.Server.Edit(_client.PlayerId, player => player.Get<StandardLadder>().IsAllowed(card));
}
