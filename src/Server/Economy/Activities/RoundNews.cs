using static Fernreach.Tables.Economy.ActivityType;

namespace Fernreach.Server.Economy.Activities;

public sealed class RoundNewsState() : SavedState("round-news")
{
    /// <summary>The number of the last round that the player has been told of, and the day on which that was.</summary>
    public int Told { get; set; }
    public DateOnly ToldOn { get; set; }

    /// <summary>The number of the last round whose offer has opened.</summary>
    public int Offered { get; set; }
}

/// <summary>
/// What opens by itself for a seasoned player: a notice at the first login of a round, and one offer at the first login on a later
/// day. The sign-in window comes before either, and three windows in a row would keep a returning player from the game.
/// </summary>
public sealed class RoundNews : Feature<RoundNewsState>
{
    private const int PlainNotice = 1;

    /// <summary>In place of a round's number: the player hears of none.</summary>
    private const int Silenced = int.MaxValue;
    private const int Posters = 2;

    /// <summary>Each with the function that its button on the main screen waits for.</summary>
    private static readonly Dictionary<ActivityType, SystemType> Offers = new()
    {
        [E_TURN_TABLE] = GameSystem.Wheel.Type(),
        [E_MYSTERY_PACKAGE] = GameSystem.Wheel.Type(),
        [E_EVERT_PACKAGE] = default,
        [E_GiftBag_Mall] = GameSystem.Bundles.Type(),
    };

    /// <summary>Sends the notice if it is due, or else returns the offer that is.</summary>
    public List<GetActivityListSC.activeAdOrder> Announce()
    {
        var calendar = Get<EventCalendar>();
        if (!calendar.Admits(Audience.Seasoned))
            return [];
        if (IsNews(State.Told))
        {
            (State.Told, State.ToldOn) = (calendar.Round.Number, calendar.Today);
            OpenAdvertisementSC notices = new();
            notices.adtList.Add(
                new() { url = $"round_poster_{calendar.Round.Turn(Posters)}", desplayType = PlainNotice }
            );
            Push(ProtocolId.E_GET_NOIICE_MSG_6507, notices);
            return [];
        }
        if (!IsNews(State.Offered) || State.ToldOn == calendar.Today)
            return [];
        State.Offered = calendar.Round.Number;

        GatheringSwitches switches = new(new());
        Player.Raise(switches);
        var open = switches.List.actSwitchInfo.FindAll(entry =>
            entry.isOpen && Offers.TryGetValue((ActivityType)entry.type, out var button) && Get<Levels>().IsOpen(button)
        );
        return open.Count == 0 ? [] : [new() { activityId = open[calendar.Round.Turn(open.Count)].type }];
    }

    /// <summary>Whether the last round told of is not the present one. It can be a later one, if the clock was ahead.</summary>
    private bool IsNews(int last) => last != Get<EventCalendar>().Round.Number && last != Silenced;

    /// <summary>A journey may skip weeks, and nothing is to open over what it has come for.</summary>
    [Prepares(PreparedSave.FirstRoute)]
    private void HaveHeardItAll() => State.Told = State.Offered = Silenced;
}
