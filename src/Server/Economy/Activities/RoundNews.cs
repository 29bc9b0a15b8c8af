using static Fernreach.Tables.Economy.ActivityType;

namespace Fernreach.Server.Economy.Activities;

public sealed class RoundNewsState() : SavedState("round-news")
{
    /// <summary>The number of the last round that the player has been told of.</summary>
    public int Told { get; set; }
}

/// <summary>The notice and the one offer that open by themselves at a seasoned player's first login of a round.</summary>
public sealed class RoundNews : Feature<RoundNewsState>
{
    private const int PlainNotice = 1;
    private const int Posters = 2;

    private static readonly ActivityType[] Offers = [E_TURN_TABLE, E_MYSTERY_PACKAGE, E_EVERT_PACKAGE, E_GiftBag_Mall];

    /// <summary>Sends the notice if it is due, and returns the pop-ups to queue behind it.</summary>
    public List<GetActivityListSC.activeAdOrder> Announce()
    {
        var calendar = Get<EventCalendar>();
        if (State.Told >= calendar.Round.Number || !calendar.Admits(Audience.Seasoned))
            return [];
        State.Told = calendar.Round.Number;
        OpenAdvertisementSC notices = new();
        notices.adtList.Add(new() { url = $"round_poster_{calendar.Round.Turn(Posters)}", desplayType = PlainNotice });
        Push(ProtocolId.E_GET_NOIICE_MSG_6507, notices);

        GatheringSwitches switches = new(new());
        Player.Raise(switches);
        var open = switches.List.actSwitchInfo.FindAll(entry =>
            entry.isOpen && Offers.Contains((ActivityType)entry.type)
        );
        return open.Count == 0 ? [] : [new() { activityId = open[calendar.Round.Turn(open.Count)].type }];
    }

    /// <summary>A journey may skip weeks, and nothing is to open over what it has come for.</summary>
    [Prepares(PreparedSave.FirstRoute)]
    private void HaveHeardItAll() => State.Told = int.MaxValue;
}
