/*
 * Walks two players through a team's life with client requests to a test server. The constructor
 * has Ann and Bob apply for each other's friendship and lets Ann invite Bob, so a test starts with
 * that invitation still unanswered. One test accepts it and goes on to readiness and search, the
 * other lets it grow old. xUnit creates a new instance for each test, so no team outlives its
 * test.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Modes.Pairs;

public sealed class PairingTests : IDisposable
{
    private readonly TestServer _host = new();
    private readonly TestClient _ann,
        _bob;

    public PairingTests()
    {
        (_ann, _bob) = (_host.Join(PreparedSave.WellStocked, "Ann"), _host.Join(PreparedSave.WellStocked, "Bob"));
        _ann.Send(E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = _bob.PlayerId });
        _bob.Send(E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = _ann.PlayerId });
        _ann.Send(E_TEAM_PVP_INVITE_FRIEND_251043, new Team2PInviteCS { id = _bob.PlayerId });
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Two_search_together_only_when_both_are_ready_and_stay_together_until_they_stop()
    {
        var search = new PVPRequestMultiMatchCS { type = (int)ManySidedMatch.Pairs };
        Accept();
        Assert.Contains(
            "a partner already",
            _ann.Refused(E_TEAM_PVP_INVITE_FRIEND_251043, new Team2PInviteCS { id = _bob.PlayerId })
        );
        // Joining the team is not enough: Ann's search is refused until Bob has sent ready = true.
        Assert.Contains("not ready", _ann.Refused(E_TEAM_PVP_MATCH_251051, search));
        _bob.Ask<Team2PReadySC>(E_TEAM_PVP_PREPARE_251047, new Team2PReadyCS { ready = true });
        _ann.Send(E_TEAM_PVP_MATCH_251051, search);

        // Without ready = true this is Bob taking his readiness back, which a running search
        // forbids.
        Assert.Contains("waiting for a match", _bob.Refused(E_TEAM_PVP_PREPARE_251047, new Team2PReadyCS()));
        Assert.Contains(
            "waiting for a match",
            _ann.Refused(E_TEAM_PVP_KICK_251046, new Team2PKickOffCS { id = _bob.PlayerId })
        );
    }

    [Fact]
    public void An_invitation_leads_nowhere_once_the_captain_has_gone()
    {
        // The id is read before the clock moves, so Bob answers with one that was valid a moment
        // ago.
        int teamId = Invitation();
        _host.Now += TimeSpan.FromMinutes(5);
        Assert.Contains(
            "no longer stands",
            _bob.Refused(E_TEAM_RECEIVE_INVITE_251021, new TeamAcceptInvitedCS { id = teamId })
        );
    }

    private int Invitation() => _bob.Ask<TeamInvitedListSC>(E_TEAM_BE_INVITE_LIST_251020).info[0].id;

    private void Accept() => _bob.Send(E_TEAM_RECEIVE_INVITE_251021, new TeamAcceptInvitedCS { id = Invitation() });
}
