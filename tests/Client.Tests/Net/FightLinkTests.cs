/*
 * Runs the battle link against a real local socket on which the test plays the server. Launch
 * starts the link and returns the server's end, Read takes one request from it, and the game loop
 * has to be stepped for the link to beat or to deliver messages. What the link broadcasts on its
 * two channels is recorded in Heard, the global channel first.
 */
using System.Net.Sockets;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Tests.Net;

public sealed class FightLinkTests : NetworkTest
{
    private static readonly string[] LinkLost = ["global 444444", "444444"];

    public FightLinkTests()
    {
        new SceneObject().Add<TcpLcMgr>();
        Record<MsgNode>(JxMacro.TCPLC_GLOBAL_NETWORK_CMD, JxMacro.TCPLC_NETWORK_CMD);
    }

    [Fact]
    public async Task The_link_logs_in_first_and_beats_until_it_is_closed()
    {
        using var server = Launch();
        var login = await Read(server);
        Assert.Equal(
            (E_REAL_PVP_LOGIN_SERVER_10001, "token"),
            (login.Id, CmdSerializer.Deserialize<PVPLoginCS>(login.Body).token)
        );

        // Just over three seconds of game time are enough for the first heartbeat to be sent.
        GameLoop.StepFor(3.1f);
        Assert.Equal(E_HEART_BEAT_1000, (await Read(server)).Id);

        TcpLcMgr.CloseNetwork();
        // Seven more seconds give a closed link time to beat or to complain. It must do neither,
        // as the empty Heard shows: closing on purpose is not a failure.
        GameLoop.StepFor(7);
        await Assert.ThrowsAnyAsync<IOException>(() => Read(server));
        Assert.Empty(Heard);
    }

    [Fact]
    public void A_burst_larger_than_the_queue_arrives_whole_in_order_three_messages_a_frame()
    {
        List<(int Index, int Frame)> received = [];
        Messenger.AddListener<MsgNode>(JxMacro.TCPLC_NETWORK_CMD, msg =>
            received.Add((msg.Read<PVPChatSC>().index, Clock.FrameCount))
        );
        using var server = Launch();
        var burst = Enumerable.Range(0, 400).ToArray();
        var bytes = burst.SelectMany(index =>
            ReplyFrame
                .Of(E_SEND_BATTLE_CHAT_TYPE_10023, new PVPChatSC { index = index })
                .Encode(BodyScrambler.FightLink)
        );
        // Pieces of four bytes cut across the messages, so the link has to put them together again
        // from several reads.
        foreach (var chunk in bytes.Chunk(4))
            server.Write(chunk);
        // The server's last words count even though it hangs up at once.
        server.Socket.Shutdown(SocketShutdown.Send);

        StepUntil(() => received.Count == burst.Length);
        Assert.Equal(burst, received.Select(message => message.Index));
        // The maximum is exactly 3: more would break the limit per frame, and less would mean that
        // the burst never filled a frame.
        Assert.Equal(3, received.CountBy(message => message.Frame).Max(frame => frame.Value));
        Assert.Equal(["global 10023", "10023"], Heard[..2]);
    }

    [Theory]
    [InlineData("refused")]
    [InlineData("dropped")]
    [InlineData("oversized")]
    [InlineData("silent")]
    public void A_failure_is_broadcast_once(string failure)
    {
        if (failure == "refused")
        {
            // The port is noted while the listener still runs. Once it has stopped, nothing
            // accepts there and the connection is refused.
            var port = Port;
            Listener.Stop();
            TcpLcMgr.LuanchTcpLC("127.0.0.1", port, "token");
        }
        using var server = failure == "refused" ? null : Launch();
        if (failure == "dropped")
            server!.Dispose();
        if (failure == "oversized")
            server!.Write([0x7F, 0xFF, 0xFF, 0xFF, 0, 0, 0, 0, 1]);
        if (failure == "silent")
            LoseGameServer();

        StepUntil(() => Heard.Count > 0, step: 0.1f);
        // The first broadcast has arrived, and the extra seconds would reveal a second one for the
        // same failure.
        GameLoop.StepFor(7);
        Assert.Equal(LinkLost, Heard);
    }

    [Fact]
    public async Task A_relaunch_closes_the_old_connection_without_ending_the_new_battle()
    {
        using var old = Launch();
        // Reading the login first empties the old connection, so the next read on it can meet
        // nothing but its end.
        await Read(old);
        using var server = Launch();
        await Assert.ThrowsAnyAsync<IOException>(() => Read(old));

        server.Write(ReplyFrame.Of(E_REAL_PVP_READY_TO_PLAY_10012).Encode(BodyScrambler.FightLink));
        StepUntil(() => Heard.Count > 0);
        // The end of the old connection must leave no trace here. A 444444 in the list would end
        // the new battle.
        Assert.Equal(["global 10012", "10012"], Heard);
    }

    /// <summary>With it silent too, an open link that says nothing carries nothing.</summary>
    private static void LoseGameServer()
    {
        new SceneObject().Add<HttpMgr>();
        HttpMgr.m_staCmdUrl = "http://127.0.0.1:1/";
        // One refused request may not be enough to count as silence, so requests are repeated,
        // each after the background work of the last is done.
        while (!HttpMgr.IsServerSilent)
        {
            HttpMgr.HttpCmdRequest(E_HEART_BEAT_1000);
            StepUntil(() => !BackgroundWork.IsBusy);
        }
    }

    private static Task<(ProtocolId Id, byte[] Body)> Read(Stream server) =>
        FightFrames
            .ReadRequestAsync(server, BodyScrambler.FightLink, TestContext.Current.CancellationToken)
            .WaitAsync(TimeSpan.FromSeconds(20));

    /// <summary>
    /// The login request is still unread in the returned stream.
    /// </summary>
    private NetworkStream Launch()
    {
        TcpLcMgr.LuanchTcpLC("127.0.0.1", Port, "token");
        return Accept();
    }
}
