/*
 * Checks which team each game mode shows: the adventure team, E_TYPE_PVE, as long as the player
 * has saved none for the mode, and the saved one after that. Save and TeamOf go through the
 * client's requests, and _team keeps the adventure team as it was at login, from which the tests
 * cut slices. Other cases cover newcomers that fill the adventure team, contests that leave out
 * members barred by their rules, and the conversion of older saves. Being on a team can block a
 * creature's release, so the tests also use releases to show which teams hold it.
 */
using static Fernreach.Protocol.ProtocolId;
using static Fernreach.Tables.Creatures.TeamType;

namespace Fernreach.Server.Tests.Creatures;

/// <summary>The teams of some modes are the adventure team until the player has chosen another.</summary>
public sealed class FollowingTeamTests : IDisposable
{
    private static readonly TeamType[] Following =
    [
        E_TYPE_PVP,
        E_TYPE_REAL_PVP,
        E_TYPE_CHAMPION,
        E_TYPE_TEAM_PVE,
        E_TYPE_FAIT,
        E_TYPE_STANDARD,
        E_TYPE_TEAM_PVP,
        E_TYPE_RoYAL,
        E_TYPE_RoYAL_SD,
    ];

    private readonly TestServer _host = new();
    private readonly TestClient _client;
    private readonly List<long> _team;

    public FollowingTeamTests()
    {
        _client = _host.Join(PreparedSave.WellStocked);
        _team = TeamOf(E_TYPE_PVE);
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_look_at_every_mode_binds_nobody_and_a_chosen_team_stays()
    {
        // Opening these two modes must not store the current team for them, or the next change to
        // E_TYPE_PVE would not reach them.
        _client.Send(E_RECHARGE_ARENAS_MSG_1601);
        _client.Send(E_CHAMPION_INFO_2501);
        Save(E_TYPE_PVE, _team[1..]);
        // Modes may show fewer members than the adventure team has, so only as many are compared
        // as the mode shows. The minimum of 3 makes an empty team fail instead of matching an
        // empty slice.
        Assert.All(Following, type => Assert.Equal(_team[1..].Take(Math.Max(TeamOf(type).Count, 3)), TeamOf(type)));
        _client.Ask<CardDecomposeSC>(
            E_RECHARGE_LIGHTTEMPLE_MSG_1406,
            new CardDecomposeCS { usingCardIds = { _team[0] } }
        );

        Save(E_TYPE_PVP, _team[2..4]);
        Save(E_TYPE_PVE, _team[3..]);
        Assert.Equal([_team[2..4], _team[3..]], [TeamOf(E_TYPE_PVP), TeamOf(E_TYPE_CHAMPION)]);
        // _team[2] has left the adventure team and stays only on the chosen E_TYPE_PVP team, which
        // is enough to block its release.
        Assert.Contains(
            "is on a team",
            _client.Refused(E_RECHARGE_LIGHTTEMPLE_MSG_1406, new CardDecomposeCS { usingCardIds = { _team[2] } })
        );
    }

    [Fact]
    public void Each_creature_of_a_summons_can_be_released_on_the_spot()
    {
        // Three members leave room, so the three newcomers join by themselves. Each of them, not
        // just the last, must be releasable although it is on the team.
        Save(E_TYPE_PVE, _team[..3]);
        List<long> newcomers = [];
        _host.Server.Edit(_client.PlayerId, player =>
        {
            for (int i = 0; i < 3; i++)
                newcomers.Add(player.Get<Roster>().Grant(170100004, 5).id);
        });
        Assert.Equal([.. _team[..3], .. newcomers], TeamOf(E_TYPE_PVE));
        foreach (long id in newcomers)
            _client.Ask<CardDecomposeSC>(
                E_RECHARGE_LIGHTTEMPLE_MSG_1406,
                new CardDecomposeCS { usingCardIds = { id } }
            );
        Assert.Equal(_team[..3], TeamOf(E_TYPE_PVE));
    }

    [Fact]
    public void A_contest_starts_with_those_members_that_its_rules_admit()
    {
        int banned = _host.Server.Dispatcher.Tables.Personality.m_standardArenaInfoList[0].m_prohibitPetId;
        _host.Server.Edit(_client.PlayerId, player =>
        {
            var (roster, teams) = (player.Get<Roster>(), player.Get<Formations>());
            roster.Owned(_team[0]).level = Formations.LowestContestLevel - 1;
            teams.Set(E_TYPE_PVE, [.. _team[..4], roster.Grant(banned, 30).id]);
        });
        // Of the five members, one is a level too low and one is banned. E_TYPE_FAIT takes all 5,
        // E_TYPE_REAL_PVP drops the low one (4), and E_TYPE_STANDARD drops both (3).
        Assert.Equal(
            (5, 4, 3, 4),
            (
                TeamOf(E_TYPE_FAIT).Count,
                TeamOf(E_TYPE_REAL_PVP).Count,
                TeamOf(E_TYPE_STANDARD).Count,
                TeamOf(E_TYPE_TEAM_PVP).Count
            )
        );
        Assert.Equal(_team[1..4], TeamOf(E_TYPE_RoYAL_SD));
        // A team that merely follows leaves a barred member out silently, but a choice that names
        // one is refused.
        Formation chosen = new() { type = (int)E_TYPE_REAL_PVP, info = FormationText.Write(_team[..2]) };
        Assert.Contains(
            "level 10",
            _client.Refused(E_UPDATE_FORMATION_1502, new UpdateFormationCS { formations = { chosen } })
        );
        // An old save may hold such a team.
        _host.Server.Edit(_client.PlayerId, player => player.Get<Formations>().Set(E_TYPE_REAL_PVP, _team[..2]));
        Assert.Equal(_team[1..2], TeamOf(E_TYPE_REAL_PVP));

        // The week's hall is assigned when the player first asks for it, and the client then hears who may enter.
        Assert.Empty(TeamOf(E_TYPE_ROAD_MUSEUM_PVP));
        _client.Send(E_GET_ROAD_MUSEUM_INFO_1721);
        var told = _client.Received<GetFormationsSC>(E_GET_FORMATIONS_1501).formations;
        var admitted = _host.Server.Edit(_client.PlayerId, player =>
            player.Get<Formations>().Members().FindAll(player.Get<Halls>().IsAdmitted).ConvertAll(card => card.id)
        );
        // Guards the comparison below, which two empty lists would also pass.
        Assert.NotEmpty(admitted);
        Assert.Equal(
            admitted,
            FormationText.Members(told.Find(team => team.type == (int)E_TYPE_ROAD_MUSEUM_PVP)!.info)
        );

        // A contest holds nobody whom it leaves out: the player could not take them off.
        Save(E_TYPE_PVE, _team[1..4]);
        // _team[0] is still stored on the E_TYPE_REAL_PVP team set above and only left out there
        // for its level, so its release must succeed.
        _client.Ask<CardDecomposeSC>(
            E_RECHARGE_LIGHTTEMPLE_MSG_1406,
            new CardDecomposeCS { usingCardIds = { _team[0] } }
        );
    }

    /// <summary>The first version could not tell a copy of the adventure team from a choice.</summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void The_copies_in_an_old_save_follow_again_and_choices_stay(bool arenaFollows, bool keepsArenaTeam)
    {
        string Text(IEnumerable<long> ids) => $"[{string.Join(',', ids)}]";
        var teams =
            $$"""{"1":{{Text(_team)}},"2":{{Text(_team[..2])}},"4":{{Text(_team)}},"8":{{Text(_team[..4])}},"7":{{Text(_team[..4])}}}""";
        // Version 1 marks the state as the old form. With UsePveFormation true the arena follows
        // even though two members are stored for it; with false those two stay as a choice.
        _host.Server.Dispatcher.Run(call =>
            call.Database.Execute(
                "UPDATE states SET version = 1, json = $1 WHERE name = 'formations' AND owner = $2",
                $$"""{"Teams":{{teams}},"UsePveFormation":{{(arenaFollows ? "true" : "false")}},"Newcomer":0}""",
                _client.PlayerId
            )
        );

        // A changed adventure team tells a follower from a copy, which would still show the old
        // members.
        Save(E_TYPE_PVE, _team[3..]);

        Assert.Equal(keepsArenaTeam ? _team[..2] : _team[3..], TeamOf(E_TYPE_PVP));
        Assert.Equal([_team[3..], _team[3..]], [TeamOf(E_TYPE_CHAMPION), TeamOf(E_TYPE_TEAM_PVE)]);
        Assert.Equal(_team[..4], TeamOf(E_TYPE_TEAM_PVP));
    }

    private void Save(TeamType type, List<long> ids) =>
        _client.Send(
            E_UPDATE_FORMATION_1502,
            new UpdateFormationCS
            {
                formations =
                {
                    new() { type = (int)type, info = FormationText.Write(ids) },
                },
            }
        );

    private List<long> TeamOf(TeamType type) =>
        FormationText.Members(
            _client.Ask<GetFormationsSC>(E_GET_FORMATIONS_1501).formations.Find(team => team.type == (int)type)?.info
        );
}
