namespace Fernreach.Server.Modes.Dungeons;

// A party that has set out goes everywhere as one, until a member leaves it or loses contact.
public sealed partial class Parties
{
    /// <summary>The mate who walks behind this player.</summary>
    private Player? FollowingMate => Own is { HasSetOut: true } party && party.CaptainId == Player.Id ? Partner : null;

    /// <summary>The client forgets its party with every map. A captain who went ahead hears that the mate has come.</summary>
    [Listens]
    private void Remind(MapBuilt _)
    {
        Show();
        if (Own is { HasSetOut: true, Run: null } party && party.MateId == Player.Id)
            Partner!.Get<Parties>().Show();
    }

    [Listens]
    private void ShowMate(PlayerShown shown)
    {
        if (FollowingMate is { } mate)
            shown.Info.teammates.Add(mate.Get<Presence>().Describe());
    }

    [Listens]
    private void HideStrangers(NeighboursFound found)
    {
        if (Get<DungeonPrizes>().State.IsAtResult)
            found.Spots.Clear();
        else if (found.AreaId == DungeonRules.AreaId)
            found.Spots.RemoveAll(spot => spot.PlayerId != Partner?.Id);
    }

    [Listens]
    private void KeepTogether(AreaRequested wish)
    {
        var (party, isDungeon) = (Own, wish.Area.m_id == DungeonRules.AreaId);
        Require(isDungeon || party?.Run == null, "Leave the dungeon first.");
        if (isDungeon && party?.Run == null)
            wish.Delay = Get<DungeonRuns>().MeetAtGate();
        if (isDungeon || party is not { HasSetOut: true })
            return;
        Require(party.CaptainId == Player.Id, "Only the party's leader can choose where to go.");
        Require(wish.Area.m_areaType != (int)AreaType.SceneType_Champion, "Leave your party first.");
        var mate = Partner!;
        mate.Get<Whereabouts>().RequireEntry(wish.Area, mate.Name);
        Require(!mate.Get<Matchmaking>().IsBusy, $"{mate.Name} is busy.");
        Get<DungeonRuns>().LeaveGate();
    }

    /// <summary>Into the dungeon each client goes by itself, and so it leaves the result of a run.</summary>
    [Listens]
    private void BringMate(SceneSent sent)
    {
        var here = Get<Whereabouts>().State;
        if (FollowingMate?.Get<Whereabouts>() is not { } mate || mate.AreaId == sent.AreaId)
            return;
        mate.MoveTo(sent.AreaId, here.X, here.Z);
        // The captain may not have given back the surfing creature yet.
        mate.State.IsSurfing = Tables.Area(sent.AreaId)!.m_isWaterPos;
        if (!FollowingMate.Get<DungeonPrizes>().State.IsAtResult)
            mate.SendScene();
    }

    /// <summary>A client that starts afresh has no party window, no application and no fight.</summary>
    [AtLogin(LoginPhase.Progress)]
    private void Resume()
    {
        WithdrawApplications();
        Get<DungeonRuns>().LeaveGate();
        if (Own is { HasSetOut: false } gathering)
            Quit(gathering);
        if (Own?.Run != null)
            Get<DungeonRuns>().Resume();
        else if (Get<Whereabouts>().AreaId == DungeonRules.AreaId)
            Get<Whereabouts>().MoveTo(WorldIds.FirstArea);
    }

    /// <summary>On a run the absent partner is waited for; elsewhere they have left.</summary>
    [Listens]
    private void WatchPartner(TimePassed _)
    {
        if (Own is not { MateId: not 0 } party)
            return;
        var partner = Partner!;
        if (party.Run != null)
            Get<DungeonRuns>().WatchPartner(partner);
        else if (Call.HasGone(partner.Id))
        {
            // With no mark: it is their own doing, of which they read when they are back.
            partner.Push(ProtocolId.E_TEAM_DISSOLVE_251023, new TeamOverCS());
            partner.Get<Parties>().Quit(party);
        }
    }

    /// <summary>Brings the two out of the dungeon, or shows the bystanders that they no longer walk together.</summary>
    private void Part(Party party)
    {
        if (party.Run != null)
        {
            party.HasSetOut = false;
            Get<DungeonRuns>().End(party);
        }
        else if (party is { HasSetOut: true, MateId: not 0 })
        {
            var parting = new TeamChangeFollowSC { id = party.CaptainId, playerId = { party.MateId } };
            foreach (var other in Get<Whereabouts>().Neighbours().Where(spot => spot.PlayerId != Partner?.Id))
                Call.GetPlayer(other.PlayerId).Push(ProtocolId.E_TEMA_CHANGE_STATE_251031, parting);
        }
    }
}
