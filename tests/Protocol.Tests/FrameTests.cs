/*
 * Pins down the byte layout of requests, replies and fight frames, and the rule for which key
 * scrambles which body. Expected bytes are written out by hand where possible, and round trips
 * check that the reading side agrees with the writing side. The shared key is the two letters AB,
 * so scrambled bytes can be checked by XOR with 41 and 42.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Protocol.Tests;

public class FrameTests
{
    private static readonly BodyScrambler Key = BodyScrambler.WithKey("AB");

    /// <summary>
    /// A frame holds the session id's length and text, the id in four bytes, then the body. For
    /// 1005 (03 ED) the body 08 00 becomes 49 42; the login, 1001 (03 E9), is exempt and stays 08
    /// 00.
    /// </summary>
    [Theory]
    [InlineData(E_READ_PLAYER_ALL_DATA_1005, "02 73 31 00 00 03 ED 49 42")]
    [InlineData(E_LOGIN_GAME_SERVER_1001, "02 73 31 00 00 03 E9 08 00")]
    public void A_request_is_scrambled_unless_its_id_is_exempt(ProtocolId id, string frame) =>
        Assert.Equal(frame, Hex.Of(new RequestFrame("s1", id, [0x08, 0x00]).Encode(Key)));

    [Fact]
    public void A_session_key_is_its_id_mixed_with_the_repeating_mask()
    {
        const string sessionId = "0123456789";
        var mask = SharedSettings.ScrambleMask;
        // Applying the key to zero bytes exposes it. Ten characters against a mask of six make the
        // wrap visible: position 7 uses mask 1, and position 10 starts over with character 0 and
        // mask 0.
        var expected = Enumerable.Range(0, 12).Select(i => (byte)(sessionId[i % 10] ^ mask[i % 10 % 6]));
        Assert.Equal(expected, BodyScrambler.ForSession(sessionId).Applied(new byte[12]));
    }

    [Theory]
    [InlineData("a-session")]
    [InlineData(RequestFrame.PlaceholderSessionId)]
    public void The_server_reads_what_the_client_packs(string sessionId)
    {
        var packed = new RequestFrame(sessionId, E_HEART_BEAT_1000, [1, 2, 3]).Encode(
            RequestFrame.ScramblerOf(sessionId)
        );
        var read = RequestFrame.Decode(packed)!;
        Assert.Equal((sessionId, E_HEART_BEAT_1000, "01 02 03"), (read.SessionId, read.Id, Hex.Of(read.Body)));
        // Cutting four bytes removes the three of the body and the last of the id, so no whole
        // header remains and the result is null.
        Assert.Null(RequestFrame.Decode(packed.AsSpan(..^4)));
    }

    [Fact]
    public void Frames_after_a_login_use_the_new_key()
    {
        var time = ReplyFrame.Of(E_SYNC_SERVER_TIME_1007, new SyncServerTimeSC { serverSyncTimestamp = 5 });
        var login = ReplyFrame.Of(E_LOGIN_GAME_SERVER_1001, new LoginSC { sessionId = "fresh" });
        // The login itself travels unscrambled, and the frame after it already uses the key of the
        // session it announces. Decoding has to make the same switch midway.
        var reply = HttpReply.Encode([time, login, time], Key);

        Assert.Equal(
            [
                .. time.Encode(Key),
                .. login.Encode(BodyScrambler.None),
                .. time.Encode(BodyScrambler.ForSession("fresh")),
            ],
            reply
        );
        Assert.Equal([time.Body, login.Body, time.Body], HttpReply.Decode(reply, Key).Select(frame => frame.Body));
    }

    /// <summary>
    /// The length counts code, id and body, so 7 means a body of two: 49 47 reads as 08 05. A
    /// length of 4 leaves minus one. A frame that stops right after its header is dropped silently,
    /// but a body that has begun and is too short fails the whole reply.
    /// </summary>
    [Theory]
    [InlineData("", "1000:1:")]
    [InlineData("00 00 00 07 00 00 00 03 EF 49 47", "1000:1: 1007:0:08 05")]
    [InlineData("00 00 00 07 00 00 00 03 EF", "1000:1:")]
    [InlineData("00 00 00 07", "ParseCmd Not enough header's data")]
    [InlineData("00 00 00 04 00 00 00 03 EF", "ParseCmd body's length < 0")]
    [InlineData("80 00 00 00 00 00 00 03 EF 01", "ParseCmd body's length < 0")]
    [InlineData("7F FF FF FF 00 00 00 03 EF 01", "ParseCmd Not enough body's data")]
    public void A_reply_splits_into_frames_or_fails_whole(string afterFirstFrame, string outcome)
    {
        var reply = Hex.Parse("00 00 00 05 01 00 00 03 E8" + afterFirstFrame);
        string Split() =>
            string.Join(
                ' ',
                HttpReply.Decode(reply, Key).Select(frame => $"{(int)frame.Id}:{frame.Code}:{Hex.Of(frame.Body)}")
            );
        Assert.Equal(
            outcome,
            outcome.StartsWith("ParseCmd") ? Assert.Throws<InvalidDataException>(Split).Message : Split()
        );
    }

    [Fact]
    public async Task The_fight_link_scrambles_every_id_and_bounds_lengths()
    {
        var cancel = TestContext.Current.CancellationToken;
        var request = FightFrames.EncodeRequest(E_REAL_PVP_LOGIN_SERVER_10001, [0x08, 0x00], Key);
        // Here the length counts the id and body, 4 plus 2, and even the login id is scrambled.
        Assert.Equal("00 00 00 06 00 00 27 11 49 42", Hex.Of(request));
        var (id, body) = await FightFrames.ReadRequestAsync(new MemoryStream(request), Key, cancel);
        Assert.Equal((E_REAL_PVP_LOGIN_SERVER_10001, "08 00"), (id, Hex.Of(body)));

        Task Read(string bytes) => FightFrames.ReadReplyAsync(new MemoryStream(Hex.Parse(bytes)), Key, cancel);
        await Assert.ThrowsAsync<InvalidDataException>(() => Read("7F FF FF FF 00 00 00 27 11"));
        // Length 7 promises two body bytes after code and id, but one arrives, so the stream ends
        // early. The oversized length above is refused as invalid data instead.
        await Assert.ThrowsAsync<EndOfStreamException>(() => Read("00 00 00 07 00 00 00 27 11 49"));
    }
}
