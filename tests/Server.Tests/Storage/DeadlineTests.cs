/*
 * Tests how deadlines are settled when time has moved on, using the bells from the probes. Shared
 * bells are set through Set and write their name and date into the shared Diary, which Rung reads,
 * while a player's own bell is heard by that player's Doorbell. Moving the host's clock settles
 * nothing by itself: a restart, a request or a Tick has to follow.
 */
namespace Fernreach.Server.Tests.Storage;

public sealed class DeadlineTests : IDisposable
{
    private readonly TestServer _host = new();

    private List<string> Rung => _host.Server.Dispatcher.Run(call => call.Shared<Diary>().Lines);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void After_a_month_off_each_is_settled_once_in_order_and_at_its_own_time()
    {
        // The clock starts on 05-06. "moved" is set twice and only the later day counts, and
        // "late" on day 31 is not yet due after 30 days.
        Set(
            (new("weekly", 7), 7),
            (new("moved"), 1),
            (new("moved"), 16),
            (new("early"), 2),
            (new("late"), 31),
            (new("off"), 3)
        );
        _host.Server.Dispatcher.Run(call => call.Deadlines.Cancel(new Bell("off")));

        _host.Now += TimeSpan.FromDays(30);
        _host.Restart();
        // The second restart at the same time must not ring anything again.
        _host.Restart();

        Assert.Equal(
            ["early 05-08", "weekly 05-13", "weekly 05-20", "moved 05-22", "weekly 05-27", "weekly 06-03"],
            Rung
        );
        // The last weekly bell rang on 06-03 and now is 06-05, so the next is due on 06-10, five
        // days ahead.
        Assert.Equal(
            _host.Now.AddDays(5),
            _host.Server.Dispatcher.Run(call => call.Deadlines.DueAt(new Bell("weekly", 7)))
        );
    }

    [Fact]
    public void An_absent_players_deadline_is_settled_before_anybodys_next_request()
    {
        var absent = _host.Server.Prepare(PreparedSave.NewPlayer, "Odo", TestServer.Password);
        var present = _host.Join(PreparedSave.NewPlayer);
        _host.Server.Edit(absent, player => player.Deadlines.Set(new Bell("parcel"), _host.Now.AddSeconds(5)));

        _host.Now += TimeSpan.FromSeconds(5);
        present.Send(ProtocolId.E_HEART_BEAT_1000);

        Assert.Equal(["parcel"], _host.Server.Edit(absent, player => player.Get<Doorbell>().State.Lines));
        // A player's bell rings only for that player, so the shared diary stays empty.
        Assert.Empty(Rung);
    }

    [Fact]
    public void One_that_fails_changes_nothing_and_holds_up_no_other()
    {
        // Ring writes its line before it fails, so the missing lines of "cracked" and "refused"
        // show that their changes were undone.
        Set((new("cracked"), 1), (new("refused"), 2), (new("sound"), 3));

        _host.Now += TimeSpan.FromDays(3);
        _host.Server.Dispatcher.Tick();
        _host.Server.Dispatcher.Tick();

        // The refusal is not logged as an error, and the second Tick at the same time does not try
        // "cracked" again. The restart does, which makes two errors.
        Assert.Equal(["sound 05-09"], Rung);
        Assert.Contains("cracked", Assert.Single(_host.Errors));
        _host.Restart();
        Assert.Equal(2, _host.Errors.RemoveAll(error => error.Contains("cracked")));
    }

    [Fact]
    public void One_that_failed_is_tried_again_within_a_minute()
    {
        Set((new("jammed"), 1));
        _host.Now += TimeSpan.FromDays(2);
        BellTower.IsJammed = true;
        _host.Server.Dispatcher.Tick();
        // The flag is static and outlives this test, so it has to be put back.
        BellTower.IsJammed = false;
        _host.Errors.Clear();

        _host.Now += TimeSpan.FromMinutes(1);
        _host.Server.Dispatcher.Tick();
        // The bell rings a day late but still sees its own due date, 05-07.
        Assert.Equal(["jammed 05-07"], Rung);
    }

    private void Set(params (Bell Bell, int Days)[] bells) =>
        _host.Server.Dispatcher.Run(call =>
        {
            foreach (var (bell, days) in bells)
                call.Deadlines.Set(bell, call.Now.AddDays(days));
        });
}
