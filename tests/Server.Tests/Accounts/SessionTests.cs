/*
 * Runs accounts, logins and sessions against a test server through TestClient, which sends
 * requests as a player's client would. Ask expects a reply of the given type, Refused expects a
 * refusal and returns its text, and Received looks up a message that has already arrived.
 * Server.Edit changes a player directly, without a request. Restart replaces the running server,
 * so whatever a test still finds afterwards was kept outside its memory.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Accounts;

public sealed class SessionTests : IDisposable
{
    /// <summary>
    /// The test framework builds a new instance of this class for each test, so no test sees
    /// another's accounts.
    /// </summary>
    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_new_account_creates_a_player_who_is_there_at_the_next_login()
    {
        var client = new TestClient(_host);
        client.Send(E_REGISTER_ACCOUNT_10007, new RegisterCS { account = "odo", password = "flour" });
        // Registering already brings the login reply, without a separate login request.
        Assert.Equal("odo", client.Received<LoginWSC>(E_LOGIN_LOGIN_SERVER_10002).accountName);
        Assert.Contains(
            "wrong",
            client.Refused(E_LOGIN_LOGIN_SERVER_10002, new LoginWCS { account = "odo", password = "bran" })
        );
        // The state is 1 while the account has no player and 0 once it has one, as the login after
        // the restart shows.
        Assert.Equal(1, client.LogIn("odo", "flour").userState);
        // Three creations fail, for markup in the name, an unknown gender and a model that is not
        // a hero's. The last request shows that the name itself is free and valid.
        client.Refused(E_CREATE_PLAYER_1002, new CreatePlayerCS { name = "[ff0000]Odo", modelName = HeroModels.Male });
        client.Refused(
            E_CREATE_PLAYER_1002,
            new CreatePlayerCS
            {
                name = "Odo",
                gender = 7,
                modelName = HeroModels.Male,
            }
        );
        client.Refused(E_CREATE_PLAYER_1002, new CreatePlayerCS { name = "Odo", modelName = "rbg_hero_stargazer" });
        client.Ask<PlayerSC>(E_CREATE_PLAYER_1002, new CreatePlayerCS { name = "Odo", modelName = HeroModels.Male });

        _host.Restart();
        Assert.Equal(0, client.LogIn("odo", "flour").userState);
        // The player's data comes with the login; nothing has asked for it.
        Assert.Equal("Odo", client.Received<PlayerSC>(E_CREATE_PLAYER_1002).name);
        Assert.Equal(E_READ_PLAYER_ALL_DATA_1005, client.Send(E_READ_PLAYER_ALL_DATA_1005)[0].Id);
    }

    [Fact]
    public void A_session_outlives_a_restart_but_not_a_second_login()
    {
        var first = _host.Join(PreparedSave.NewPlayer);
        _host.Restart();
        // The client has not logged in again, so its old session must still be accepted.
        Assert.Contains(first.Send(E_HEART_BEAT_1000), frame => frame is { Id: E_HEART_BEAT_1000, Code: 0 });

        new TestClient(_host).LogIn("Tamsin", TestServer.Password);
        // The expiry notice is the only frame, so the heartbeat itself gets no answer.
        Assert.Equal(E_SESSION_EXPIRED_101, Assert.Single(first.Send(E_HEART_BEAT_1000)).Id);
    }

    [Fact]
    public void Players_may_change_the_capitals_of_their_own_name_but_pay_for_no_name_that_they_have()
    {
        var client = _host.Join(PreparedSave.NewPlayer, "Rowan");
        // The new name differs from the old one only in capitals, so a search for taken names must
        // not stop at the player's own.
        client.Send(E_CONFIRM_RENAME_MSG_6002, new ResetNameCS { resetName = "ROWAN" });
        Assert.Equal("ROWAN", client.Received<ResetNameSC>(E_CONFIRM_RENAME_MSG_6002).resetName);
        Assert.Contains("already", client.Refused(E_CONFIRM_RENAME_MSG_6002, new ResetNameCS { resetName = "ROWAN" }));
    }

    [Fact]
    public void A_refusal_undoes_changes_and_pushes_while_a_success_reaches_the_outbox()
    {
        var client = _host.Join(PreparedSave.NewPlayer);
        // Rename comes last on purpose: the gender is set and the message is pushed by the time an
        // empty name is refused, so there is something to undo.
        void Change(Player player, int gender)
        {
            player.Get<Profile>().State.Gender = gender;
            player.Push(E_SERVER_SHUT_DOWN_9201, new ServerStopSC { count_down = gender });
            player.Get<Profile>().Rename(gender == 0 ? "Wren" : "");
        }

        _host.Server.Edit(client.PlayerId, player => Change(player, 0));
        Assert.Throws<Refusal>(() => _host.Server.Edit(client.PlayerId, player => Change(player, 1)));

        // Both edits pushed the same id, so a single frame means that the refused edit's push was
        // dropped.
        Assert.Single(client.Send(E_HEART_BEAT_1000), frame => frame.Id == E_SERVER_SHUT_DOWN_9201);
        Assert.Equal(
            ("Wren", 0),
            _host.Server.Edit(client.PlayerId, player => (player.Name, player.Get<Profile>().State.Gender))
        );
    }

    [Fact]
    public void Before_the_server_closes_all_are_warned_and_nobody_else_comes_in()
    {
        // Nobody has joined yet, and the call returns false.
        Assert.False(_host.Server.AnnounceClosing(15));
        _host.Restart();
        var client = _host.Join(PreparedSave.NewPlayer);

        Assert.True(_host.Server.AnnounceClosing(15));

        client.Send(E_HEART_BEAT_1000);
        Assert.Equal(15, client.Received<ServerStopSC>(E_SERVER_SHUT_DOWN_9201).count_down);
        var newcomer = new TestClient(_host);
        // The account login still works and hands out a code. Only entering the game server with
        // that code is refused.
        var login = newcomer.Ask<LoginWSC>(
            E_LOGIN_LOGIN_SERVER_10002,
            new LoginWCS { account = "Tamsin", password = TestServer.Password }
        );
        Assert.Contains(
            "about to close",
            newcomer.Refused(E_LOGIN_GAME_SERVER_1001, new LoginCS { account = login.code, srvId = 1 })
        );
    }

    [Fact]
    public void Two_servers_cannot_share_a_folder()
    {
        // The first server is still running on the same options and holds the folder.
        var error = Assert.Throws<IOException>(() => StandInServer.Start(_host.Server.Options));
        Assert.Contains("in use", error.Message);
    }

    [Fact]
    public void An_unknown_id_gets_an_error_reply_and_a_log_line_but_many_do_not_fill_the_log()
    {
        var client = _host.Join(PreparedSave.NewPlayer);
        client.Refused((ProtocolId)424242);
        client.Refused((ProtocolId)424242);
        // Two requests with the same id leave one line.
        Assert.Contains("424242", Assert.Single(_host.Errors));
        for (var id = 500_000; id < 500_300; id++)
            client.Refused((ProtocolId)id);
        // The 300 further ids would make 301 lines with the first one, but the log stops at 200.
        Assert.Equal(200, _host.Errors.Count);
        _host.Errors.Clear();
    }
}
