/*
 * Runs HttpMgr against a real loopback socket, with the test itself playing the server. A test
 * issues a request, takes the server's end of it with Next as an Exchange, answers through
 * Confirm, Answer or Respond, and then steps the game loop so that the reply is handled. What came
 * of it is read from Heard, Shown, Waiting and Retry, which the base class fills. The exchanges
 * can be answered late, out of order or not at all, and that is how the tests bring about
 * overtaken, lost and refused replies.
 */
using System.Text;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Tests.Net;

public sealed class HttpMgrTests : NetworkTest
{
    public HttpMgrTests()
    {
        // The base constructor has already reset the loop and started the listener, so the new
        // HttpMgr lives in the fresh scene and Port has its number.
        new SceneObject().Add<HttpMgr>();
        HttpMgr.m_staCmdUrl = $"http://127.0.0.1:{Port}/";
        // Session id and key are set from one value because Answer derives its scrambler from the
        // session id found in the request; if the two differed, the replies could not be read.
        JxProtocol.SetEncryptKey(HttpMgr.m_staSessionId = "first-session");
        Record<RspMsgCntx>(JxMacro.CST_NETWORK_CMD_GLOBAL, JxMacro.CST_NETWORK_CMD);
    }

    /// <summary>
    /// The login reply carries a new session id in its first frame and a player in its second. The
    /// listener has to get the player out of the same reply, and the next request has to carry the
    /// id "second".
    /// </summary>
    [Fact]
    public void A_login_opens_the_session_for_the_rest_of_its_reply_and_for_later_requests()
    {
        string? name = null;
        Messenger.AddListener<RspMsgCntx>(JxMacro.CST_NETWORK_CMD, msg =>
        {
            if (msg.msgType == E_CREATE_PLAYER_1002 && msg.Accept(out PlayerSC player))
                name = player.name;
        });

        HttpMgr.HttpCmdWaitingRequest(E_LOGIN_GAME_SERVER_1001, new LoginCS { account = "ticket" });
        // No frame has been stepped yet, so these flags must be set by the call itself.
        Assert.True(Waiting && HttpMgr.IsBusy && BackgroundWork.IsBusy);
        Next()
            .Answer(
                ReplyFrame.Of(E_LOGIN_GAME_SERVER_1001, new LoginSC { sessionId = "second" }),
                ReplyFrame.Of(E_CREATE_PLAYER_1002, new PlayerSC { name = "Ada" })
            );
        Settle();
        // Each frame goes out on the global channel first and on the ordinary one after it.
        Assert.Equal(["global 1001", "1001", "global 1002", "1002"], Heard);
        Assert.Equal(("Ada", false), (name, Waiting));

        HttpMgr.HttpCmdRequest(E_READ_PLAYER_ALL_DATA_1005);
        var next = Next().Frame;
        Assert.Equal(("second", "0800"), (next.SessionId, Convert.ToHexString(next.Body)));
    }

    /// <summary>
    /// The heartbeat and the sale leave under "first-session" and are held until the login has
    /// moved on to "second". An expiry and a server error that arrive for them afterwards must
    /// neither be broadcast nor shown.
    /// </summary>
    [Fact]
    public void What_an_earlier_session_asked_for_is_not_told_to_the_next_one()
    {
        HttpMgr.HttpCmdRequest(E_HEART_BEAT_1000);
        var beat = Next();
        HttpMgr.HttpCmdWaitingRequest(E_SELL_ITEM_7003);
        var sale = Next();
        HttpMgr.HttpCmdWaitingRequest(E_LOGIN_GAME_SERVER_1001, new LoginCS { account = "ticket" });
        Next().Answer(ReplyFrame.Of(E_LOGIN_GAME_SERVER_1001, new LoginSC { sessionId = "second" }));
        // Settle would not do here: it waits for HttpMgr to be idle, while two exchanges are still
        // held open.
        StepUntil(() => HttpMgr.m_staSessionId == "second");

        beat.Answer(ReplyFrame.Of(E_SESSION_EXPIRED_101));
        sale.Respond("500 Internal Server Error", []);
        Settle();
        Assert.Equal(["global 1001", "1001"], Heard);
        Assert.Empty(Shown);
    }

    /// <summary>
    /// Both errors travel in one reply. The refused login is shown as a dialog and the refused sale
    /// as a popup; Accept must return false for the sale, or "sold" would turn up in Shown as well.
    /// </summary>
    [Fact]
    public void Error_replies_are_broadcast_and_show_the_text_of_the_server()
    {
        Messenger.AddListener<RspMsgCntx>(JxMacro.CST_NETWORK_CMD, msg =>
        {
            if (msg.msgType == E_SELL_ITEM_7003 && msg.Accept())
                Shown.Add("sold");
        });
        HttpMgr.HttpCmdRequest(E_SELL_ITEM_7003);
        Next().Answer(ReplyFrame.Error(E_RELOGIN_1004, "Banned"), ReplyFrame.Error(E_SELL_ITEM_7003, "Too few"));
        Settle();
        Assert.Equal(["dialog Banned", "popup Too few"], Shown);
    }

    [Fact]
    public void Replies_come_back_one_per_frame_in_the_order_of_issue()
    {
        HttpMgr.HttpCmdRequest(E_GET_CHAPTERS_1201);
        var first = Next();
        HttpMgr.HttpCmdRequest(E_GET_BACKPACK_7001);
        Next().Confirm();
        first.Confirm();
        // With both replies in before the first step, the outcome depends on the order of issue
        // and not on which answer came over the socket sooner.
        Assert.True(BackgroundWork.WaitUntilIdle(TimeSpan.FromSeconds(20)));

        GameLoop.Step();
        Assert.Equal(["global 1201", "1201"], Heard);
        GameLoop.Step();
        Assert.Equal("7001", Heard[^1]);
    }

    /// <summary>
    /// The turn header tells the order in which the server did its work. Turns 3 and 2 arrive first
    /// and are held back; turn 1 releases them, so 1201, 7003 and 7001 are heard although the sale
    /// was issued first.
    /// </summary>
    [Fact]
    public void A_reply_waits_for_those_that_the_server_gave_before_it_unless_they_are_lost()
    {
        var (sale, chapters, backpack) = (Ask(E_SELL_ITEM_7003), Ask(E_GET_CHAPTERS_1201), Ask(E_GET_BACKPACK_7001));
        backpack.Confirm(turn: 3);
        sale.Confirm(turn: 2);
        var frames = 0;
        // The condition is tested before each step, so it comes true after exactly 200 steps.
        StepUntil(() => ++frames > 200);
        Assert.Empty(Heard);
        chapters.Confirm(turn: 1);
        Settle();
        Assert.Equal(["1201", "7003", "7001"], Heard.Where(id => !id.StartsWith("global")));

        sale = Ask(E_SELL_ITEM_7003);
        Ask(E_GET_CHAPTERS_1201).Confirm(turn: 5);
        // Turn 4 never comes, yet turn 5 must get through while the sale is still unanswered. The
        // last entry so far is 7001, so the wait cannot end early.
        StepUntil(() => Heard[^1] == "1201");
        sale.Respond("500 Internal Server Error", []);
        Settle();

        Exchange Ask(ProtocolId id)
        {
            HttpMgr.HttpCmdRequest(id);
            return Next();
        }
    }

    /// <summary>
    /// Of the 18 heartbeats 17 are sent and the last is dropped, while the waiting request still
    /// goes through. That makes 18 connections for the loop below.
    /// </summary>
    [Fact]
    public void With_17_pending_only_a_waiting_request_is_sent()
    {
        for (var i = 0; i < 18; i++)
            HttpMgr.HttpCmdRequest(E_HEART_BEAT_1000);
        HttpMgr.HttpCmdWaitingRequest(E_GET_CHAPTERS_1201);
        for (var i = 0; i < 18; i++)
            Next().Confirm();
        Settle();
        Assert.Equal((17, 1), (Heard.Count(id => id == "1000"), Heard.Count(id => id == "1201")));
    }

    /// <summary>
    /// The sale and the chapters fail, by status or by a body that is no valid reply, while the
    /// latest request succeeds. A single call of Retry has to send both failed ones again.
    /// </summary>
    [Theory]
    [InlineData("500 Broken", "")]
    [InlineData("200 OK", "cut")]
    public void A_retry_resends_the_requests_that_failed_and_not_the_latest(string status, string body)
    {
        List<Exchange> exchanges = [];
        foreach (var id in new[] { E_SELL_ITEM_7003, E_GET_CHAPTERS_1201, E_GET_BACKPACK_7001 })
        {
            HttpMgr.HttpCmdWaitingRequest(id);
            exchanges.Add(Next());
        }
        exchanges[..2].ForEach(exchange => exchange.Respond(status, Encoding.ASCII.GetBytes(body)));
        exchanges[2].Confirm();
        Settle();
        Assert.Equal(["failure", "failure"], Shown);

        Retry!();
        Assert.True(Waiting);
        // The two may connect in either order: Confirm answers with the id found in the frame, and
        // the check sorts what was heard.
        Next().Confirm();
        Next().Confirm();
        Settle();
        Assert.Equal(["1201", "7001", "7003"], Heard.Where(id => !id.StartsWith("global")).Order());
    }

    /// <summary>
    /// The sale fails and its retry is taken off the screen, then the chapters fail and are
    /// retried. Just one request may follow, and its reply also settles the sale: as done if the
    /// server includes a 7003 frame, otherwise as not accepted.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_request_whose_retry_was_pushed_off_the_screen_is_not_sent_again_and_ends_with_the_next_reply(
        bool wasDone
    )
    {
        List<(ProtocolId, bool IsAnswer, bool Ok)> heard = [];
        Messenger.AddListener<RspMsgCntx>(JxMacro.CST_NETWORK_CMD, msg =>
            heard.Add((msg.msgType, msg.IsAnswer, msg.Accept()))
        );
        HttpMgr.HttpCmdWaitingRequest(E_SELL_ITEM_7003);
        Next().Respond("500 Internal Server Error", []);
        Settle();
        // StillOffers compares with this property, so null tells HttpMgr that its offer is gone;
        // the step after it gives HttpMgr a frame to notice.
        Retry = null;
        GameLoop.Step();
        HttpMgr.HttpCmdWaitingRequest(E_GET_CHAPTERS_1201);
        Next().Respond("500 Internal Server Error", []);
        Settle();
        Assert.Empty(heard);

        Retry!();
        var late = wasDone ? new[] { ReplyFrame.Of(E_SELL_ITEM_7003) } : [];
        Next().Answer([.. late, ReplyFrame.Of(E_GET_CHAPTERS_1201)]);
        Settle();
        Assert.Equal([(E_SELL_ITEM_7003, true, wasDone), (E_GET_CHAPTERS_1201, true, true)], heard);
        Assert.Equal(["failure", "failure"], Shown);
    }

    /// <summary>
    /// One sale with a waiting player and two heartbeats without one fail. After a later heartbeat
    /// succeeds, the sale goes out again without a call of Retry and the offer is withdrawn, but
    /// the failed heartbeats are not repeated: 1000 is heard once.
    /// </summary>
    [Fact]
    public void What_the_player_waits_for_is_sent_again_by_itself_once_the_server_is_back()
    {
        ProtocolId[] failing = [E_SELL_ITEM_7003, E_HEART_BEAT_1000, E_HEART_BEAT_1000];
        foreach (var id in failing)
        {
            HttpMgr.HttpCmdRequest(id, needNetWait: id == E_SELL_ITEM_7003);
            Next().Respond("500 Internal Server Error", []);
            Settle();
        }
        Assert.NotNull(Retry);

        HttpMgr.HttpCmdRequest(E_HEART_BEAT_1000);
        Next().Confirm();
        StepUntil(() => Waiting);
        Assert.Null(Retry);
        Next().Confirm();
        Settle();
        Assert.Equal(["1000", "7003"], Heard.Where(id => !id.StartsWith("global")));
    }

    [Fact]
    public void Whoever_waits_on_a_dead_line_is_told_within_seconds_and_can_try_again()
    {
        HttpMgr.HttpCmdWaitingRequest(E_SELL_ITEM_7003);
        // The stream stays open and unanswered, so the request has to end by elapsed time and not
        // by a closed connection.
        using var lost = Next().Stream;
        HttpMgr.HttpCmdRequest(E_HEART_BEAT_1000);
        var beat = Next();
        // Fifteen seconds of game time pass here without the test waiting that long.
        for (var second = 0; second < 15; second++)
            GameLoop.Step(1);
        StepUntil(() => Retry != null);
        Assert.Equal(["gone", "failure"], Shown);

        Retry!();
        Next().Confirm();
        beat.Confirm();
        Settle();
        Assert.Contains("7003", Heard);
    }

    /// <summary>
    /// Eight silent seconds announce the outage and one answer ends it. The two older requests then
    /// break off without a reply, which must not bring a second "gone".
    /// </summary>
    [Fact]
    public void What_was_lost_on_a_dead_line_does_not_make_a_server_silent_that_answers_again()
    {
        for (var i = 0; i < 3; i++)
            HttpMgr.HttpCmdRequest(E_HEART_BEAT_1000);
        var (lost, alsoLost, last) = (Next(), Next(), Next());
        for (var second = 0; second < 8; second++)
            GameLoop.Step(1);
        last.Confirm();
        StepUntil(() => Shown.Contains("back"));
        GameLoop.Step(1);
        lost.Stream.Dispose();
        alsoLost.Stream.Dispose();
        Settle();
        Assert.Equal(["gone", "back"], Shown);
    }

    /// <summary>
    /// Four heartbeats that nobody waits for show the server's text once; the fifth, with a waiting
    /// player, shows it again as a failure with a retry. The closing log line counts 4 + 1 = 5
    /// failed requests.
    /// </summary>
    [Fact]
    public void A_server_that_cannot_do_its_work_is_told_of_once_and_so_is_its_return()
    {
        List<string> log = [];
        Action<LogEntry> note = entry => log.Add(entry.Message);
        Log.Written += note;
        for (var beat = 0; beat < 4; beat++)
            Refuse(needNetWait: false);
        Assert.Equal(["The disk is full."], Shown);
        Refuse(needNetWait: true);
        Assert.Equal(2, Shown.Count);

        Retry!();
        Next().Confirm();
        Settle();
        Log.Written -= note;
        Assert.Equal(["The disk is full.", "The disk is full.", "back"], Shown);
        Assert.Equal(
            [
                "E_HEART_BEAT_1000 has failed: The disk is full.",
                "E_HEART_BEAT_1000 has failed: The disk is full.",
                "The server answers again, after 5 failed requests.",
            ],
            log
        );

        void Refuse(bool needNetWait)
        {
            HttpMgr.HttpCmdRequest(E_HEART_BEAT_1000, needNetWait: needNetWait);
            Next().Respond("503 Service Unavailable", "The disk is full."u8.ToArray());
            Settle();
        }
    }

    /// <summary>
    /// LoggedIn makes OffersRetry false, and the stopped listener refuses connections. The
    /// heartbeat fails without a word; the waiting request with the unusable address shows
    /// "failure", but with a null retry.
    /// </summary>
    [Fact]
    public void Before_the_login_a_failure_offers_no_retry_and_one_that_nobody_waits_for_shows_nothing()
    {
        LoggedIn = false;
        Listener.Stop();
        HttpMgr.HttpCmdRequest(E_HEART_BEAT_1000);
        HttpMgr.HttpCmdRequest("not an address", E_LOGIN_LOGIN_SERVER_10002, new LoginWCS(), needNetWait: true);
        Settle();
        Assert.Equal(["failure"], Shown);
        Assert.Null(Retry);
        Assert.False(Waiting);
    }

    /// <summary>
    /// While the exit request is pending, the heartbeat is dropped, so 1009 alone is heard. The
    /// chat and auction calls have no address to go to and leave HttpMgr idle, and the last
    /// heartbeat shows that sending works again after the exit was answered.
    /// </summary>
    [Fact]
    public void Nothing_is_sent_while_the_player_leaves_the_server_or_to_an_unknown_address()
    {
        HttpMgr.HttpCmdWaitingRequest(E_CHANGE_OR_EXIT_GS_1009, new ExitCS());
        HttpMgr.HttpCmdRequest(E_HEART_BEAT_1000);
        Next().Confirm();
        Settle();
        Assert.Equal(["global 1009", "1009"], Heard);

        HttpMgr.HttpAllServeCmdRequest(E_GET_ALL_CHAT_DATA_MSG_5010, new SendWordChatCS());
        Assert.False(HttpMgr.LoginAuctionServer());
        Assert.Equal(["no auction"], Shown);
        Assert.False(HttpMgr.IsBusy);
        HttpMgr.HttpCmdRequest(E_HEART_BEAT_1000);
        Assert.True(HttpMgr.IsBusy);
    }

    /// <summary>
    /// The handler returns false when it gets no reply object, so the error for 8002 is shown as a
    /// popup. The error for 7003 has no handler here and shows nothing. A second handler for the
    /// same id is refused with an exception.
    /// </summary>
    [Fact]
    public void A_processor_shows_only_the_errors_that_a_registered_handler_leaves_alone()
    {
        var processor = new NetworlEventProcessor();
        processor.AddEvent<CompleteTaskSC>(E_COMPLETE_TASK_8002, (_, reply) => reply is not null);
        Assert.Throws<ArgumentException>(() =>
            processor.AddEvent<CompleteTaskSC>(E_COMPLETE_TASK_8002, (_, _) => true)
        );

        Assert.True(processor.Process(new(ReplyFrame.Of(E_COMPLETE_TASK_8002))));
        Assert.False(processor.Process(new(ReplyFrame.Error(E_COMPLETE_TASK_8002, "Not done"))));
        Assert.False(processor.Process(new(ReplyFrame.Error(E_SELL_ITEM_7003, "Not ours"))));
        Assert.Equal(["popup Not done"], Shown);
    }

    /// <summary>
    /// Ends when no request is outstanding; with an exchange still held it would run into the time
    /// limit of StepUntil.
    /// </summary>
    private static void Settle() => StepUntil(() => !HttpMgr.IsBusy);

    /// <summary>
    /// Takes the next connection and reads one whole request from it. The head is read byte by byte
    /// so that nothing of the body is consumed with it.
    /// </summary>
    private Exchange Next()
    {
        var stream = Accept();
        var head = "";
        // At the end of the stream ReadByte returns -1, and the checked cast then throws instead
        // of looping on.
        while (!head.EndsWith("\r\n\r\n"))
            head += (char)checked((byte)stream.ReadByte());
        // From "Content-Length: 12\r\n" the first split leaves the text that starts with 12, and
        // the second cuts it at the line end.
        var body = new byte[int.Parse(head.Split("Content-Length: ")[1].Split('\r')[0])];
        stream.ReadExactly(body);
        return new(stream, RequestFrame.Decode(body)!);
    }

    /// <summary>A request as the server sees it, held until the test answers.</summary>
    private sealed record Exchange(Stream Stream, RequestFrame Frame)
    {
        /// <summary>
        /// The turn header rides inside the status text, since Respond puts a line break after it:
        /// "200 OK", then the header with its turn. The body is one unscrambled frame with the id
        /// of the request.
        /// </summary>
        public void Confirm(int turn = 0) =>
            Respond($"200 OK\r\n{HttpReply.TurnHeader}: {turn}", ReplyFrame.Of(Frame.Id).Encode(BodyScrambler.None));

        /// <summary>
        /// Scrambles with the session the request was sent under, so a login reply still uses the
        /// old one although it brings the new.
        /// </summary>
        public void Answer(params ReplyFrame[] frames) =>
            Respond("200 OK", HttpReply.Encode(frames, RequestFrame.ScramblerOf(Frame.SessionId)));

        public void Respond(string status, byte[] body)
        {
            Stream.Write([
                .. Encoding.ASCII.GetBytes(
                    $"HTTP/1.1 {status}\r\nConnection: close\r\nContent-Length: {body.Length}\r\n\r\n"
                ),
                .. body,
            ]);
            // The stream owns its socket, so this closes the connection; an exchange can be
            // answered once.
            Stream.Dispose();
        }
    }
}
