/*
 * Checks the refusals around a party of two and its dungeon run, from applying and getting ready
 * to fighting and leaving. Ann leads and Bob is her mate; Gather forms the party and SetOut takes
 * it into the dungeon, and a test then tries what that stage forbids. Refusals are told apart by a
 * fragment of their text, so changing the server's wording can break these tests.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Modes.Dungeons;

// What neither of the two may do to the other, nor to the run.
public sealed partial class DungeonTests
{
    [Fact]
    public void A_party_takes_on_nobody_who_does_not_wish_to_come_or_may_not()
    {
        var cat = _host.Join(PreparedSave.WellStocked, "Cat");
        _ann.Send(E_TEAM_CREATE_251013, Terms());
        var apply = new TeamApplyCS { id = _ann.Received<TeamInfoSC>(E_TEAM_INFO_251012).info!.id };
        Assert.Contains("Find a partner", _ann.Refused(E_DUP_ENTER_251035));
        Assert.Contains(
            "only friends who are online",
            _ann.Refused(E_TEAM_INVITE_SOME_ONE_251018, new TeamInviteCS { id = _bob.PlayerId })
        );

        // Cat is told only that applications are closed, not that she is blocked.
        _ann.Block(cat);
        Assert.Contains("not taking applications", cat.Refused(E_TEAM_APPLY_JOIN_251024, apply));

        _bob.Ask<TeamApplySC>(E_TEAM_APPLY_JOIN_251024, apply);
        // Bob belongs to no party yet, so this withdraws his application, and Ann's consent then
        // finds nothing to accept.
        _bob.Send(E_TEAM_DISSOLVE_251023, new TeamOverCS());
        Assert.Contains(
            "no longer waiting",
            _ann.Refused(E_TEAM_APPLY_AGREEN_251016, new AgreeApplyCS { id = _bob.PlayerId })
        );
    }

    [Fact]
    public void The_mate_comes_along_only_when_ready_and_free()
    {
        Gather();
        Assert.Contains(
            "always ready",
            _ann.Refused(E_TEAM_MEMBER_READY_251058, new TeamMateReadyCS { confirm = true })
        );
        // The leader cannot be removed by the message meant for the mate, not even by herself.
        Assert.Contains(
            "not in your party",
            _ann.Refused(E_TEAM_KICK_OFF_251022, new TeamKickOffCS { id = _ann.PlayerId })
        );
        // Being ready is not enough: the search started afterwards makes Bob busy. Once it is
        // cancelled his earlier word still holds, and Ann enters without asking him again.
        _bob.Send(E_TEAM_MEMBER_READY_251058, new TeamMateReadyCS { confirm = true });
        SearchMatch(_bob);
        Assert.Contains("Bob is busy", _ann.Refused(E_DUP_ENTER_251035));
        _bob.Send(E_REAL_PVP_CANCEL_MATCH_1903);

        _ann.Ask<DoubleZoneEnterSC>(E_DUP_ENTER_251035);
        Assert.Contains("in the dungeon already", _ann.Refused(E_DUP_ENTER_251035));
        Assert.Contains(
            "Leave the dungeon",
            _ann.Refused(E_TEAM_KICK_OFF_251022, new TeamKickOffCS { id = _bob.PlayerId })
        );
        Assert.Contains(
            "Leave the dungeon",
            _ann.Refused(
                E_TEAM_DUP_CHANGE_COMFIRM_251060,
                new TeamMasterChangeCS { checkPointId = DungeonRules.AreaId, diff = 1 }
            )
        );

        // This leaves the dungeon but not the party, which is why Bob still may not travel on his
        // own.
        _ann.Send(E_DUP_IMMEDIATE_251066);
        Assert.Contains("Only the party's leader", _bob.Refused(E_EnterSceneCS_2005, Go(MeadowWay)));
        var tower = Go(TowerRules.AreaId);
        (tower.x, tower.z) = (5, 5);
        Assert.Contains("Leave your party", _ann.Refused(E_EnterSceneCS_2005, tower));
        SearchMatch(_bob);
        Assert.Contains("Bob is busy", _ann.Refused(E_EnterSceneCS_2005, Go(MeadowWay)));
    }

    [Fact]
    public void A_fight_is_neither_won_before_it_begins_nor_left_before_both_have_ended_it()
    {
        Gather();
        SetOut();
        // The fight is opened but nobody has reported ready, so neither commands nor a result are
        // accepted yet.
        _ann.Ask<DoubleZoneChallengeSC>(E_DUP_BATTLE_251036, new DoubleZoneChallengeCS { id = WestWarden });
        Assert.Contains("no command", _bob.Refused(E_DUP_BATTLE_251037, Command(2, "early")));
        Assert.Contains(
            "has not begun",
            _ann.Refused(E_DUP_BATTLE_FINISH_251038, new DoubleZoneChallengeFinishCS { id = WestWarden, win = true })
        );
        Assert.Contains("already", _ann.Refused(E_DUP_BATTLE_251036, new DoubleZoneChallengeCS { id = EastWarden }));
        Assert.Contains("Finish the fight", _ann.Refused(E_DUP_IMMEDIATE_251066));

        _ann.Send(E_DUP_BATTLE_REDEAY_251053);
        _bob.Send(E_DUP_BATTLE_REDEAY_251053);
        Assert.True(Report(_ann, WestWarden).win);
        // Ann's result is in and Bob's is not; leaving now would cut his fight short.
        Assert.Contains("still finishing", _ann.Refused(E_DUP_IMMEDIATE_251066));
        Assert.True(Report(_bob, WestWarden).win);

        // Bob falls silent, for a moment and then for good.
        var next = new DoubleZoneChallengeCS { id = EastWarden };
        // Fifteen seconds of silence already hold up a new fight. After another minute an early
        // end cannot be proposed to Bob either.
        _host.Now += TimeSpan.FromSeconds(15);
        Assert.Contains("lost contact", _ann.Refused(E_DUP_BATTLE_251036, next));
        _host.Now += TimeSpan.FromMinutes(1);
        _ann.Send(E_GetScenePosInfoCS_2004);
        Assert.Contains("lost contact", _ann.Refused(E_DUP_FINISH_TIP_ENTER_251054));
    }

    /// <summary>
    /// With nobody else searching, the client stays in the queue and so counts as busy until it
    /// cancels.
    /// </summary>
    private void SearchMatch(TestClient client) =>
        client.Send(E_REAL_PVP_MATCH_1901, new PVPRequestMatchCS { type = (int)LadderMatch.Ranked });
}
