namespace Fernreach.Server.Creatures.Hatching;

/// <summary>What happens to a nest, whoever causes it and whether or not its players are there.</summary>
public sealed class Nests : Handler
{
    public RowList<Nest> All => Call.Rows<Nest>();
    public RowList<NestShare> Shares => Call.Rows<NestShare>();

    public List<NestShare> SharesIn(Nest nest) =>
        Shares.Where(share => share.NestId == nest.Id).OrderBy(share => share.Id).ToList();

    public List<NestShare> ApplicationsTo(Nest nest) =>
        nest.Phase == NestPhase.Waiting ? SharesIn(nest).FindAll(share => share.PlayerId != nest.HostId) : [];

    public void EndAt(Nest nest, DateTimeOffset end) => Call.Deadlines.Set(new NestEnds(nest.Id), nest.Ends = end);

    /// <summary>Sends a creature home with all that was paid for it.</summary>
    /// <param name="reason">Why, for a keeper who has not done it themselves.</param>
    public void TurnAway(NestShare share, string? reason = null)
    {
        var player = Call.GetPlayer(share.PlayerId);
        Shares.Remove(share);
        SendHome(share);
        player.Get<Inventory>().Grant(share.Paid);
        player.Get<SharedHatching>().SendOwn();
        if (reason != null)
            player.Get<SharedHatching>().Hear($"{reason} Your creature and what you paid are back.");
    }

    /// <param name="reason">What the applicants are told.</param>
    /// <param name="hostReason">What the host is told; null if they have closed it.</param>
    public void Close(Nest nest, string reason, string? hostReason = null)
    {
        // It goes first, or it would still be on the pages that its applicants are sent.
        All.Remove(nest);
        Call.Deadlines.Cancel(new NestEnds(nest.Id));
        foreach (var share in SharesIn(nest))
            TurnAway(share, share.PlayerId == nest.HostId ? hostReason : reason);
        Call.GetPlayer(nest.HostId).Get<SharedHatching>().SendRedDot();
    }

    public void Match(Nest nest, NestShare guest)
    {
        var losers = ApplicationsTo(nest).FindAll(other => other.Id != guest.Id);
        (nest.Phase, nest.Guest) = (NestPhase.Hatching, guest.Parent);
        foreach (var loser in losers)
            TurnAway(loser, $"{Call.GetPlayer(nest.HostId).Name} has chosen another partner.");
        foreach (var share in SharesIn(nest))
        {
            var player = Call.GetPlayer(share.PlayerId);
            share.Child = player.Get<Hatchlings>().Of(share, share.PlayerId == nest.HostId ? guest.Parent : nest.Host);
            player.Get<Roster>().Edit(share.Parent.cardLongId).hatchTimes--;
        }
        EndAt(nest, Now.AddMinutes(Call.GetPlayer(nest.HostId).Get<Heredity>().TermsOf(nest.Host.cardId).m_hatchTime));
        SharesIn(nest).ForEach(share => Call.GetPlayer(share.PlayerId).Get<SharedHatching>().SendOwn());
    }

    public void Finish(Nest nest)
    {
        Call.Deadlines.Cancel(new NestEnds(nest.Id));
        (nest.Phase, nest.Ends) = (NestPhase.Finished, Now);
        foreach (var share in SharesIn(nest))
        {
            var player = Call.GetPlayer(share.PlayerId);
            SendHome(share);
            player.Get<SharedHatching>().SendRedDot();
            // The nest has left the public list.
            player.Get<SharedHatching>().SendPage();
            player.Raise(new NestFinished(nest));
        }
    }

    [Listens]
    private void End(NestEnds due)
    {
        if (All.Find(due.NestId) is not { } nest)
            return;
        if (nest.Phase == NestPhase.Waiting)
            Close(
                nest,
                $"{Call.GetPlayer(nest.HostId).Name}'s offer ran out before an answer came.",
                "Your offer ran out before you had accepted anybody."
            );
        else
            Finish(nest);
    }

    private void SendHome(NestShare share)
    {
        var player = Call.GetPlayer(share.PlayerId);
        if (player.Get<Roster>().Find(share.Parent.cardLongId) is not { } parent)
            return;
        player.Get<Roster>().Edit(parent.id).inHatch = false;
        player.Get<Formations>().Rejoin(parent.id, share.TeamPlaces);
    }
}
