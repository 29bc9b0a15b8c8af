/*
 * Checks the draft mode, in which a player builds a team from lent creatures, by walking a run
 * through its protocol messages. Message 251125 opens a run, 251126 lists the offers, 251128
 * picks, 251129 settles moves and 251130 seeks a match; 251132 gives the run up and 251131 then
 * pays the reward. The order of calls matters, since many checks expect a refusal for a step taken
 * too early or twice. The constructor joins one well-stocked player to a new server for each test.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Modes.Balance;

public sealed class DraftTests : IDisposable
{
    private readonly TestServer _host = new();
    private readonly TestClient _ann;

    public DraftTests() => _ann = _host.Join(PreparedSave.WellStocked, "Ann");

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Every_species_that_is_lent_comes_with_four_moves_that_work_for_it() =>
        _host.Server.Edit(_ann.PlayerId, player =>
        {
            var lender = player.Get<LentCreatures>();
            TypedConstant[] pools = [TypedConstant.DraftPool, TypedConstant.LeaguePool, TypedConstant.LeagueGuests];
            // Goes through the species of all three pools and lends each in turn, so a single
            // species with a missing or unsuitable move fails the test.
            Assert.All(pools.SelectMany(lender.SpeciesIn), id =>
            {
                var moves = lender.Lend(id).skills;
                Assert.Equal(4, moves.Count);
                Assert.DoesNotContain(moves, move => MoveFamilies.NeedsAnOpening((SkillId)move.skillId));
            });
        });

    [Fact]
    public void Picks_go_in_order_and_moves_are_checked_and_set_once()
    {
        // Asked before the run is opened, as the refusal depends on there being none yet.
        Assert.Contains("not in a run", _ann.Refused(E_JDLS_PVP_251126));
        _ann.Send(E_JDLS_PVP_251125);
        Assert.Contains("already", _ann.Refused(E_JDLS_PVP_251125));
        var offers = _ann.Ask<GetRandomCardListInfoSC>(E_JDLS_PVP_251126).randomCard;
        // Eighteen different species are offered. That is three for each of the six places.
        Assert.Equal(18, offers.DistinctBy(card => card.cardId).Count());

        // The first pick chooses among offers 0 to 2: index 3 is refused and index 2 is taken. The
        // refusal leaves the pick open for the next request.
        Assert.Contains("not on offer", _ann.Refused(E_JDLS_PVP_251128, new SelectCardCS { cardIndex = 3 }));
        var pick = _ann.Ask<SelectCardSC>(E_JDLS_PVP_251128, new SelectCardCS { cardIndex = 2 }).card.Single();
        Assert.Equal(offers[2].id, pick.id);
        // An empty request names group 0, whose pick has just been made. The same holds for the
        // refresh after it.
        Assert.Contains("not the pick", _ann.Refused(E_JDLS_PVP_251128, new SelectCardCS()));
        Assert.Contains("not the pick", _ann.Refused(E_JDLS_PVP_251127, new RefreshRandomCardListInfoCS()));
        // offers[0] was passed over in favour of offers[2], so it is not among the player's
        // creatures.
        Assert.Contains(
            "not the creatures",
            _ann.Refused(
                E_JDLS_PVP_251130,
                new BalanceBattleRequestMatchCS { fights = { new() { cardId = offers[0].id } } }
            )
        );
        // With no creatures named, the request gets past the check above and fails because only
        // one of six picks is made.
        Assert.Contains("all six", _ann.Refused(E_JDLS_PVP_251130, new BalanceBattleRequestMatchCS()));

        // Four moves are sent, so their number cannot be the reason for the refusal.
        Assert.Contains(
            "cannot learn",
            _ann.Refused(E_JDLS_PVP_251129, new SelectCardSkillCS { skills = "99991,99992,99993,99994" })
        );
        // Nobody can take them back, so a creature is not left with too few for the whole run.
        Assert.Contains(
            "four moves",
            _ann.Refused(E_JDLS_PVP_251129, new SelectCardSkillCS { skills = $"{pick.skills[0].skillId}" })
        );
        // The creature's own four moves, joined by commas, are a choice that must be accepted.
        // Sending the same text again is refused, so even an unchanged choice is final.
        var moves = new SelectCardSkillCS { skills = string.Join(',', pick.skills.Select(move => move.skillId)) };
        Assert.True(_ann.Ask<SelectCardSkillSC>(E_JDLS_PVP_251129, moves).card[0].select);
        Assert.Contains("settled", _ann.Refused(E_JDLS_PVP_251129, moves));
    }

    [Fact]
    public void A_run_is_not_given_up_while_a_match_of_it_is_sought()
    {
        _ann.Send(E_JDLS_PVP_251125);
        // Each place takes its first offer, as cardIndex stays 0. All the picks are needed before
        // a match can be sought.
        for (int pick = 0; pick < FormationText.Places; pick++)
            _ann.Ask<SelectCardSC>(E_JDLS_PVP_251128, new SelectCardCS { groupId = pick });
        _ann.Send(E_JDLS_PVP_251130, new BalanceBattleRequestMatchCS());
        Assert.Contains("Finish your match", _ann.Refused(E_JDLS_PVP_251132));
    }

    [Fact]
    public void Each_of_the_three_entries_of_a_day_pays_once()
    {
        // The clock stands still, so all three entries fall on one day. The reward is refused
        // while the run is open, paid once after it is given up, and refused again. The fourth
        // entry is turned away.
        for (int entry = 0; entry < 3; entry++)
        {
            _ann.Send(E_JDLS_PVP_251125);
            Assert.Contains("no reward", _ann.Refused(E_JDLS_PVP_251131));
            _ann.Send(E_JDLS_PVP_251132);
            Assert.NotEmpty(_ann.Ask<GetBalanceBattleRewardSC>(E_JDLS_PVP_251131).reward);
            Assert.Contains("no reward", _ann.Refused(E_JDLS_PVP_251131));
        }
        Assert.Contains("No entries", _ann.Refused(E_JDLS_PVP_251125));
    }
}
