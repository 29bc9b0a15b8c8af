/*
 * Lets two players hatch eggs from one creature each. Publish opens a waiting nest with the host's
 * share in it, Apply adds an applicant's share, and Answer either matches the two or turns the
 * applicant away. Once the nest is finished, by Hurry or otherwise, Receive hands each side its
 * own child and removes that side's share. Nests and shares lie in lists common to all players,
 * while the saved state holds only a player's bought rooms and egg count. Offers and applications
 * both go through Commit, which takes the creature and the payment.
 */
namespace Fernreach.Server.Creatures.Hatching;

public sealed class SharedHatchingState() : SavedState("sharedhatching")
{
    /// <summary>
    /// Holds only rooms paid for with an item. Those that come with a VIP level are worked out
    /// afresh in Rooms.
    /// </summary>
    public List<int> BoughtRooms { get; set; } = [];
    /// <summary>
    /// CountHatched raises this before it reports it, so the ranking already includes the egg just
    /// received.
    /// </summary>
    public int Hatched { get; set; }
}

/// <summary>A player's requests about hatching with others. The client redraws only from lists, so each is followed by those it changes.</summary>
public sealed partial class SharedHatching : Feature<SharedHatchingState>
{
    private const int MostStones = 3;
    /// <summary>
    /// Counted from the moment of publishing, when Publish passes the end time to the nest.
    /// </summary>
    private static readonly TimeSpan Wait = TimeSpan.FromHours(12);

    public int LowestLevel => Tables.TypedValue(TypedConstant.BreedingLevel)!.Number;
    /// <summary>
    /// An application takes up a room just as an offer does: with three rooms, two offers and one
    /// application leave none free.
    /// </summary>
    public bool HasFreeRoom => OwnShares.Count < Rooms.Count;

    private Nests Nests => Call.Get<Nests>();
    private Roster Roster => Get<Roster>();
    /// <summary>
    /// Builds a new list on each read, so a loop over it is not disturbed when shares are removed
    /// from the common list meanwhile, as happens in Part.
    /// </summary>
    private List<NestShare> OwnShares =>
        Nests.Shares.Where(share => share.PlayerId == Player.Id).OrderBy(share => share.Id).ToList();

    /// <summary>
    /// A room without an unlock item is open while the VIP level reaches its mark; one with an item
    /// is open only once it has been bought, whatever the level. The result is never stored, so a
    /// changed level shows at once.
    /// </summary>
    private List<int> Rooms =>
        [
            .. from room in Tables.Items.m_HatchUnlockInfoList
            where
                room.m_unlockItem < 1
                    ? room.m_unlockVip <= Get<VipStanding>().Level
                    : State.BoughtRooms.Contains(room.m_roomId)
            select room.m_roomId,
        ];

    /// <summary>Why a creature cannot go into a nest; null if it can.</summary>
    public string? Objection(Card card) =>
        Roster.WhyNot(card, CreatureUse.Nest)
        ?? (
            !Get<Heredity>().CanBreed(card.cardId) ? "That species does not breed."
            : card.hatchTimes < 1 ? "That creature has no pairings left."
            : card.level < LowestLevel ? $"A creature can be paired from level {LowestLevel}."
            : null
        );

    /// <summary>Creatures without a sex pair with each other.</summary>
    public static int PartnerSexOf(int sex) =>
        (int)(
            (SexType)sex switch
            {
                SexType.E_MALE => SexType.E_FEMALE,
                SexType.E_FEMALE => SexType.E_MALE,
                var none => none,
            }
        );

    [Handles(ProtocolId.E_PET_HATCH_CREATE_1471)]
    private void Publish(CreateHatchCS request)
    {
        // Commit throws if the creature, room or stones are refused, so no nest is listed for an
        // offer that fails.
        var share = Commit(Chosen(request.cardId), request.itemIds);
        var nest = new Nest
        {
            RealmId = Player.RealmId,
            HostId = Player.Id,
            IsByBot = Player.IsBot,
            Rarity = Roster.Species(share.Parent.cardId).m_rare,
            Host = share.Parent,
        };
        Nests.All.Add(nest);
        Nests.EndAt(nest, Now + Wait);
        // This id is what ties a share to its nest, and ShareIn searches by it. It is set before
        // the share is listed, so that nobody finds a share without a nest.
        share.NestId = nest.Id;
        Nests.Shares.Add(share);
        Player.Raise(new PartnerWanted(nest));
        SendOwn();
        // A friend may be waiting for just this entry.
        foreach (int friendId in Get<Friendships>().Ids.Intersect(LastPages.Keys).Intersect(Call.OnlineIds))
            Call.GetPlayer(friendId).Get<SharedHatching>().SendPage();
    }

    [Handles(ProtocolId.E_PET_HATCH_APPLICATION_1472)]
    private void Apply(ApplyHatchCS request)
    {
        var (card, nest) = (Chosen(request.cardId), Find(request.hatchId));
        var host = Call.GetPlayer(nest.HostId);
        Require(nest.HostId != Player.Id, "That is your own entry.");
        Require(nest.Phase == NestPhase.Waiting, "That creature has found a partner.");
        // Keeps a player to one share per nest. Cancel and Receive rely on this, because ShareIn
        // returns just the first match.
        Require(ShareIn(nest) == null, "You have already applied to that entry.");
        Require(!host.Get<Blocks>().Has(Player.Id), "That player does not take your applications.");
        var share = Commit(card, request.itemIds);
        Require(share.Parent.gender == PartnerSexOf(nest.Host.gender), "Those two are not suited to each other.");
        share.NestId = nest.Id;
        Nests.Shares.Add(share);
        // Sent through the host's own instance, since the applications are the host's to see and
        // not the applicant's.
        host.Get<SharedHatching>().SendRedDot();
        host.Get<SharedHatching>().SendApplications();
        host.Raise(new NestAppliedTo(nest, share));
        SendOwn();
        SendPage();
    }

    [Handles(ProtocolId.E_PET_HATCH_ACCEPT_APPLICATION_1474)]
    private void Answer(AcceptApplyHatchCS request)
    {
        var nest = Hosted(request.hatchId);
        // Searches only among the applications to this nest, so the id of an application to
        // another entry is refused.
        var application = Nests.ApplicationsTo(nest).Find(share => share.Id == request.applyId)
            ?? throw new Refusal("That application is no longer there.");
        if (request.isAccept)
            Nests.Match(nest, application);
        else
        {
            Nests.TurnAway(application, $"{Player.Name} has declined.");
            // A declined applicant leaves the nest still waiting, so it is announced again as
            // looking for a partner.
            Player.Raise(new PartnerWanted(nest));
        }
        // The application object is still at hand here even if it was turned away, so its player
        // can be looked up after the decision.
        var applicant = Call.GetPlayer(application.PlayerId);
        if (request.isAccept)
        {
            // Describe runs on the applicant's instance, so the nest is described for that player
            // rather than for the host.
            applicant.Push(Call.Id, applicant.Get<SharedHatching>().Describe(nest));
            applicant.Get<SharedHatching>().SendPage();
            SendPage();
        }
        SendApplications();
        SendRedDot();
    }

    /// <summary>Takes back an offer, or the player's application to another's.</summary>
    [Handles(ProtocolId.E_PET_HATCH_CANCEL_1476)]
    private void Cancel(CancelHatchCardCS request)
    {
        var nest = Find(request.hatchId);
        var share = ShareIn(nest) ?? throw new Refusal("That entry is not yours.");
        // Both sides may withdraw only while the nest is waiting; after a match neither can pull a
        // parent out.
        Require(nest.Phase == NestPhase.Waiting, "The egg has been laid: it is too late to cancel.");
        // The host's withdrawal closes the whole nest. An applicant's, further down, ends only
        // that one share and leaves the offer open to others.
        if (nest.HostId == Player.Id)
        {
            Nests.Close(nest, $"{Player.Name} has withdrawn the offer.");
            SendApplications();
            return;
        }
        Nests.TurnAway(share);
        SendPage();
        var host = Call.GetPlayer(nest.HostId);
        host.Raise(new PartnerWanted(nest));
        host.Get<SharedHatching>().SendRedDot();
        host.Get<SharedHatching>().SendApplications();
        // The lists above are sent in any case, but the spoken notice goes only to a host who is
        // online.
        if (Call.OnlineIds.Contains(host.Id))
            host.Get<SharedHatching>().Hear($"{Player.Name} no longer wants to hatch an egg with you.");
    }

    /// <summary>Both sides are shown the button, and either may pay.</summary>
    [Handles(ProtocolId.E_PET_HATCH_IMMEDIATE_1478)]
    private void Hurry(CompleteHatchCardCS request)
    {
        var nest = Find(request.hatchId);
        Require(nest.Phase == NestPhase.Hatching && ShareIn(nest) != null, "No egg of yours is hatching there.");
        // The window counts whole seconds down, so the running second is not charged for.
        int seconds = (int)Math.Max((nest.Ends - Now).TotalSeconds - 1, 0);
        // With 90.4 seconds left, 89 are charged for; with half a second left or the time already
        // past, the count is 0 and not negative. The price follows the host's species, whichever
        // side pays.
        Get<Inventory>().Charge(ItemId.E_CRYSTAL, Get<Heredity>().TermsOf(nest.Host.cardId).FinishPrice(seconds));
        Nests.Finish(nest);
        // The partner did not send this request, so both sides have to be sent their nests anew.
        foreach (var share in Nests.SharesIn(nest))
            Call.GetPlayer(share.PlayerId).Get<SharedHatching>().SendOwn();
    }

    [Handles(ProtocolId.E_PET_HATCH_GET_1475)]
    private ReceiveHatchCardSC Receive(ReceiveHatchCardCS request)
    {
        var nest = Find(request.hatchId);
        var share = ShareIn(nest) ?? throw new Refusal("No egg of yours is hatching there.");
        Require(nest.Phase == NestPhase.Finished, "This egg is not ready yet.");
        // Checked before anything changes, so a player with full storage keeps the share and can
        // collect the egg later.
        Require(Get<Formations>().HasRoom, "Your storage is full.");
        // Each share carries its own child, so the two sides collect independently and in either
        // order.
        var child = Roster.Add(share.Child!, present: false);
        // Removing the share frees the player's room. The nest itself stays until the second side
        // has collected too, as Find would otherwise refuse that player.
        Nests.Shares.Remove(share);
        if (Nests.SharesIn(nest).Count == 0)
            Nests.All.Remove(nest);
        CountHatched();
        SendOwn();
        SendRedDot();
        return new() { card = child };
    }

    /// <summary>For the ranking, in which the eggs of one's own pairs count like the shared ones.</summary>
    public void CountHatched() => Get<Standings>().Record(RankingPanelEnum.Hatch, ++State.Hatched);

    [Handles(ProtocolId.E_PET_HATCH_UNLOCK_1480)]
    private void Unlock(UnLockHatchCS request)
    {
        var room = Tables.Items.m_HatchUnlockInfoList.Find(row => row.m_roomId == request.unLockId);
        // An unknown id gives null and fails the pattern. Rooms without an unlock item come by VIP
        // level and cannot be bought, and a room already open is not sold twice.
        Require(room is { m_unlockItem: > 0 } && !Rooms.Contains(room.m_roomId), "That nest is not for sale.");
        Get<Inventory>().Charge(room.m_unlockItem, room.m_unlockItemNum);
        State.BoughtRooms.Add(room.m_roomId);
        Push(ProtocolId.E_PET_HATCH_UNLOCK_IDS_1479, ListRooms());
    }

    [Handles(ProtocolId.E_PET_HATCH_ADD_TIMES_1482)]
    private void BuyPairing(AddHatchCountCS request)
    {
        var card = Roster.Edit(request.cardId);
        var terms = Get<Heredity>().TermsOf(card.cardId);
        // The limit is on pairings bought over time, not on those left: with a limit of 2, a
        // creature that has bought 2 is refused even when it has used them all.
        Require(
            !card.isHatch && Get<Heredity>().CanBreed(card.cardId) && card.addHatchTimes < terms.m_addHatchTimes,
            "That creature cannot be given another pairing."
        );
        Get<Inventory>().Charge(terms.m_addTimesItem, terms.m_addTimesItemNum);
        // The first counter is what Objection checks before a creature enters a nest; the second
        // only remembers purchases for the limit above.
        card.hatchTimes++;
        card.addHatchTimes++;
        Roster.Flush();
        Reply();
    }

    [Listens]
    private void Share(ShareRequested share)
    {
        // The event also covers other kinds of chat item, which are left to other listeners.
        if (share.Request.itemType != ChatRules.HatchRequest)
            return;
        // Only the host can advertise an entry, and only while it can still be applied to.
        var nest = Hosted(share.Request.hatchId);
        Require(nest.Phase == NestPhase.Waiting, "That creature has found a partner.");
        Get<Conversations>()
            .ShareHatch("Hatch an egg with my ", Roster.Species(nest.Host.cardId).m_name, nest.Rarity, nest.Id);
    }

    /// <summary>Neither waits for the other's answer any more. An egg that has been laid is still hatched.</summary>
    [Listens]
    private void Part(PlayerBlocked blocked)
    {
        foreach (var nest in OwnShares.ConvertAll(share => Nests.All.Find(share.NestId)))
        {
            // Skips shares whose nest is gone as well as nests past waiting, because the pattern
            // does not match null.
            if (nest is not { Phase: NestPhase.Waiting })
                continue;
            if (nest.HostId == blocked.PlayerId)
                Cancel(new() { hatchId = nest.Id });
            else if (Nests.ApplicationsTo(nest).Find(share => share.PlayerId == blocked.PlayerId) is { } application)
                Answer(new AcceptApplyHatchCS { hatchId = nest.Id, applyId = application.Id });
        }
    }

    [Listens]
    private void Answer(CreatureWanted wanted)
    {
        // The flag is set by Commit, so a creature is held from the offer or application on, not
        // just from the laying of the egg.
        if (wanted.Card.inHatch)
            wanted.Hold(CreatureDuty.Nest, "is in a nest.");
    }

    /// <summary>A creature comes back into the team that it has left, not into the next one.</summary>
    [Listens]
    private void GiveUpPlaces(TeamChosen chosen) =>
        OwnShares.ForEach(share => share.TeamPlaces.Remove((int)chosen.Type));

    /// <summary>
    /// An id of zero or below means that nothing was picked, and is refused before the roster is
    /// asked.
    /// </summary>
    private Card Chosen(long cardId) =>
        cardId > 0 ? Roster.Edit(cardId) : throw new Refusal("Choose a creature first.");

    /// <summary>Takes a room, the creature, its fee and its stones.</summary>
    private NestShare Commit(Card card, List<int> stones)
    {
        // All checks come before the first change to the creature, its team or the inventory.
        if (Objection(card) is { } objection)
            throw new Refusal(objection);
        Require(HasFreeRoom, "All your nests are in use, or kept for an application.");
        // An empty list passes, so stones are optional. A stone may be listed more than once; each
        // mention is charged as one piece.
        Require(
            stones.Count <= MostStones && stones.Select(Get<Inventory>().Row).All(Hatchlings.IsStone),
            "Those cannot go into a nest."
        );
        // The places the creature held are kept in the share. GiveUpPlaces strikes out those of a
        // team that is chosen anew in the meantime.
        var places = Get<Formations>().Withdraw(card.id);
        card.inHatch = true;
        Player.Raise(new CreatureLent(card));

        var terms = Get<Heredity>().TermsOf(card.cardId);
        List<ItemMsg> paid =
        [
            Inventory.Stack(terms.m_hatchCostItem, terms.m_hatchCostNum),
            .. stones.Select(id => Inventory.Stack(id, 1)),
        ];
        Get<Inventory>().Charge(paid);
        // The share comes back without a nest. The caller has to set NestId and add it to the
        // common list, or the creature and payment belong to no entry.
        return new()
        {
            PlayerId = Player.Id,
            Parent = Describe(card),
            TeamPlaces = places,
            Paid = paid,
        };
    }

    private Nest Find(long id) => Nests.All.Find(id) ?? throw new Refusal("That entry is no longer there.");

    private Nest Hosted(long id) =>
        Find(id) is var nest && nest.HostId == Player.Id ? nest : throw new Refusal("That entry is not yours.");

    /// <summary>
    /// Gives the host's own share or the player's application, whichever applies, and null for
    /// someone who has no part in the nest.
    /// </summary>
    private NestShare? ShareIn(Nest nest) =>
        Nests.Shares.Where(share => share.NestId == nest.Id && share.PlayerId == Player.Id).FirstOrDefault();
}
