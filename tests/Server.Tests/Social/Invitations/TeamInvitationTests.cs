/*
 * Tests that invitations to a dungeon team and to a duel pair follow the same rules, played by two
 * clients on one test server. The constructor makes Ann and Bob friends and has Ann open a team,
 * so every test starts from a standing friendship and team. Invite makes the offer from Ann's side
 * and Invitation reads it back from Bob's, so that what one player does is checked by what the
 * other is told.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Social.Invitations;

/// <summary>Parties for the dungeon and pairs for the duels invite by the same rules.</summary>
public sealed class TeamInvitationTests : IDisposable
{
    private readonly TestServer _host = new();
    private readonly TestClient _ann,
        _bob;

    public TeamInvitationTests()
    {
        (_ann, _bob) = (_host.Join(PreparedSave.WellStocked, "Ann"), _host.Join(PreparedSave.WellStocked, "Bob"));
        Befriend();
        _ann.Send(
            E_TEAM_CREATE_251013,
            new TeamCreateCS
            {
                checkPointId = DungeonRules.AreaId,
                diff = 1,
                levelLimit = 1,
            }
        );
    }

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_refusal_is_told_at_once_and_a_block_ends_what_was_offered(bool isPair)
    {
        Invite(isPair);
        _bob.Send(E_TEAM_REFUSE_INVITE_251025, new RefuseInviteCS { teamId = Invitation()!.id });
        // Ann sends a mere heartbeat and asks for no list, so the one she receives was sent to her
        // because of Bob's refusal.
        _ann.Send(E_HEART_BEAT_1000);
        Assert.False(
            isPair
                ? Assert.Single(_ann.Received<Team2PInviteListSC>(E_TEAM_PVP_SEND_INVITE_LIST_251042).infos).invite
                : Assert
                    .Single(_ann.Received<TeamInvitePlayerListSC>(E_TEAM_INVITE_PLAYER_LIST_251017).friendInfos)
                    .invite
        );

        // The block must end the offer whichever side it comes from: Bob blocks in the first
        // round, Ann in the second.
        foreach (var (blocker, blocked) in new[] { (_bob, _ann), (_ann, _bob) })
        {
            Invite(isPair);
            int teamId = Invitation()!.id;
            blocker.Block(blocked);
            Assert.Null(Invitation());
            Assert.Contains(
                "no longer stands",
                _bob.Refused(E_TEAM_RECEIVE_INVITE_251021, new TeamAcceptInvitedCS { id = teamId })
            );
            blocker.Block(blocked, isBlocked: false);
            // The next round invites again, which needs the block lifted and the friendship made
            // anew.
            Befriend();
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_block_ends_an_application(bool byApplicant)
    {
        // The first team on the list is the one Ann opened in the constructor.
        int id = _bob.Ask<TeamWaitingListSC>(E_TEAM_APPLY_LIST_251014).infos[0].info!.id;
        _bob.Ask<TeamApplySC>(E_TEAM_APPLY_JOIN_251024, new TeamApplyCS { id = id });
        Assert.Single(_ann.Ask<TeamApplyListSC>(E_TEAM_APPLYFOR_LIST_251015).players);

        (byApplicant ? _bob : _ann).Block(byApplicant ? _ann : _bob);

        Assert.Empty(_ann.Ask<TeamApplyListSC>(E_TEAM_APPLYFOR_LIST_251015).players);
        _bob.Send(E_HEART_BEAT_1000);
        // If Bob blocked Ann himself, this passes without looking at his frames. Only when Ann
        // blocks must he be told that his application was refused.
        Assert.True(byApplicant || _bob.Frames.Exists(frame => frame.Id == E_TEAM_REFUSE_APPLY_251026));
    }

    [Fact]
    public void Whoever_is_offered_as_a_guest_can_be_invited()
    {
        const int OtherRealm = 2;
        // Bob's realm is changed directly in the database. He then drops out of the team's list of
        // guests, while the pair's list still offers him.
        _host.Server.Dispatcher.Run(call =>
            call.Database.Execute("UPDATE players SET realm = $1 WHERE id = $2", OtherRealm, _bob.PlayerId)
        );
        Assert.Empty(_ann.Ask<TeamInvitePlayerListSC>(E_TEAM_INVITE_PLAYER_LIST_251017).friendInfos);
        Assert.Single(_ann.Ask<Team2PInviteListSC>(E_TEAM_PVP_SEND_INVITE_LIST_251042).infos);
        Invite(isPair: true);
        // Being listed is not enough: the invitation must also succeed, so no frame that Ann holds
        // may have a code other than 0.
        Assert.All(_ann.Frames, frame => Assert.Equal(0, frame.Code));
    }

    private void Befriend()
    {
        _ann.Send(E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = _bob.PlayerId });
        _bob.Send(E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = _ann.PlayerId });
    }

    private void Invite(bool isPair)
    {
        if (isPair)
            _ann.Send(E_TEAM_PVP_INVITE_FRIEND_251043, new Team2PInviteCS { id = _bob.PlayerId });
        else
            _ann.Ask<TeamInviteSC>(E_TEAM_INVITE_SOME_ONE_251018, new TeamInviteCS { id = _bob.PlayerId });
    }

    /// <summary>
    /// Null when Bob's list is empty, which is how the tests see that an offer has ended.
    /// </summary>
    private TeamInfo? Invitation() => _bob.Ask<TeamInvitedListSC>(E_TEAM_BE_INVITE_LIST_251020).info.FirstOrDefault();
}
