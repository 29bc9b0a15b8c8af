/*
 * Builds what a player sees of shared hatching: the public pages, their own nests, the
 * applications to them, their rooms and the red dot. The handlers answer requests, and the Send
 * methods push the same replies unasked when Nests changes something. Shares tell which nests
 * concern the player, and Describe turns a nest into the card that this particular viewer should
 * see. The page last asked for is remembered in memory, so that SendPage can renew it.
 */
namespace Fernreach.Server.Creatures.Hatching;

// What a player is told about the nests.
public sealed partial class SharedHatching
{
    public const int PageSize = 12;

    /// <summary>The page that each player last looked at.</summary>
    private System.Collections.Concurrent.ConcurrentDictionary<int, GetHatchInfoCS> LastPages =>
        Call.InMemory<System.Collections.Concurrent.ConcurrentDictionary<int, GetHatchInfoCS>>();

    /// <summary>Those that the player hosts or has been accepted into.</summary>
    private List<Nest> OwnNests =>
        [
            .. OwnShares
                .Select(share => Find(share.NestId))
                .Where(nest => nest.HostId == Player.Id || nest.Phase != NestPhase.Waiting),
        ];

    /// <summary>
    /// Applications count only for nests that the player hosts: OwnNests holds no waiting nest of
    /// another host, and ApplicationsTo is empty once a nest has left the waiting phase.
    /// </summary>
    [AtLogin(LoginPhase.Progress)]
    public void SendRedDot() =>
        Push(
            ProtocolId.E_PET_HATCH_REDDOT_1481,
            new HatchRedPointSC
            {
                redPoint = ListApplications().applyList.Count > 0,
                isSuccess = OwnNests.Exists(nest => nest.Phase == NestPhase.Finished),
            }
        );

    [Handles(ProtocolId.E_PET_HATCH_1470)]
    private GetHatchInfoSC Browse(GetHatchInfoCS request)
    {
        // Comes before the page is built, so that entries newly published by bots are already on
        // it.
        Call.Get<BotNesters>().Restock(Player.RealmId);
        LastPages[Player.Id] = request;
        return Page(request);
    }

    [Handles(ProtocolId.E_PET_HATCH_GET_HATCHINFO_1483)]
    private GetMyHatchInfoSC ListOwn()
    {
        // One for each room in use, which includes those that are kept for an application.
        var list = new GetMyHatchInfoSC();
        // Goes by shares and not by OwnNests, which leaves out nests where the player's
        // application is still open.
        list.myHatchCards.AddRange(OwnShares.Select(share => Describe(Find(share.NestId))));
        return list;
    }

    [Handles(ProtocolId.E_PET_HATCH_APPLICATION_LIST_1473)]
    private GetHatchApplyListSC ListApplications()
    {
        var list = new GetHatchApplyListSC();
        list.applyList.AddRange(
            from share in OwnNests.SelectMany(Nests.ApplicationsTo)
            select new HatchApply
            {
                applyId = share.Id,
                hatchId = share.NestId,
                attr = share.Parent,
            }
        );
        return list;
    }

    [Handles(ProtocolId.E_PET_HATCH_UNLOCK_IDS_1479)]
    private GetHatchUnlockSC ListRooms()
    {
        var list = new GetHatchUnlockSC();
        list.unLockIds.AddRange(Rooms);
        return list;
    }

    [Handles(ProtocolId.E_PET_HATCH_SHOW_1484)]
    private OpenHatchShowSC Show(OpenHatchShowCS request)
    {
        var nest = Find(request.hatchId);
        Require(nest.Phase != NestPhase.Finished, "That egg has hatched.");
        return new() { hatch = Describe(nest) };
    }

    /// <summary>
    /// Tells somebody that their wait has come to nothing, and takes "Applied" off the page. Whoever is away finds a letter.
    /// </summary>
    public void Hear(string news)
    {
        // The share must be gone before this is called, as in Nests.TurnAway, or the page sent at
        // the end would still show the application.
        if (Player.IsBot)
            return;
        if (!Call.OnlineIds.Contains(Player.Id))
        {
            Get<Mailbox>().Send("News of a nest", news);
            return;
        }
        // Sent under the id of the application request, as an error, though the player has asked
        // for nothing at this moment.
        Player.PushError(ProtocolId.E_PET_HATCH_APPLICATION_1472, news);
        SendPage();
    }

    public void SendOwn() => Push(ProtocolId.E_PET_HATCH_GET_HATCHINFO_1483, ListOwn());

    private void SendApplications() => Push(ProtocolId.E_PET_HATCH_APPLICATION_LIST_1473, ListApplications());

    /// <summary>
    /// A player who has not browsed yet gets an empty request, which means every rarity and, after
    /// clamping, the first page.
    /// </summary>
    public void SendPage() => Push(ProtocolId.E_PET_HATCH_1470, Page(LastPages.GetValueOrDefault(Player.Id) ?? new()));

    /// <summary>People's entries come before the bots', and the newest first.</summary>
    private GetHatchInfoSC Page(GetHatchInfoCS request)
    {
        var nests = Nests.All.Where(nest => nest.RealmId == Player.RealmId && nest.Phase != NestPhase.Finished);
        if (request.petRank != 0)
            nests = nests.Where(nest => nest.Rarity == request.petRank);
        // Rounds up, with at least one page: 25 nests give (25 + 11) / 12 = 3, and none give 1.
        // The number asked for is then clamped, so 0 or a page that has since vanished leads to
        // the nearest one.
        var page = new HatchPageInfo { pageTotalNum = Math.Max(1, (nests.Count() + PageSize - 1) / PageSize) };
        page.pageNum = Math.Clamp(request.pageNum, 1, page.pageTotalNum);
        page.hatchCards.AddRange(
            nests
                .OrderBy(nest => nest.IsByBot)
                .OrderByDescending(nest => nest.Id)
                .Skip((page.pageNum - 1) * PageSize)
                .Take(PageSize)
                .ToList()
                .Select(Describe)
        );
        return new() { pageInfo = { page }, petRank = request.petRank };
    }

    private HatchCard Describe(Nest nest)
    {
        // Stays null for the host, whose own share is no application. For others it decides
        // between Applied and Application while the nest waits, and lets applicants see their own
        // creature in the partner's place.
        var application = nest.HostId == Player.Id ? null : ShareIn(nest);
        return new()
        {
            hatchId = nest.Id,
            state = (int)(
                nest.Phase == NestPhase.Finished ? HatchState.HatchFinsh
                : nest.Phase == NestPhase.Hatching ? HatchState.Hatching
                : nest.HostId == Player.Id ? HatchState.WaitForMatch
                : application != null ? HatchState.Applied
                : HatchState.Application
            ),
            time = (int)Math.Max(Math.Ceiling((nest.Ends - Now).TotalSeconds), 0),
            fAttr = nest.Host,
            mAttr = nest.Guest ?? application?.Parent,
        };
    }

    /// <summary>
    /// Records the creature as it stands now, so a nest goes on showing this level, star and
    /// quality if the card changes later. Hatchlings reads the species, nature and talents from
    /// here, and cardLongId leads back to the card itself.
    /// </summary>
    private HatchAttribute Describe(Card card)
    {
        var parent = new HatchAttribute
        {
            cardId = card.cardId,
            cardLongId = card.id,
            playerName = Player.Name,
            gender = card.gender,
            level = card.level,
            personalityId = card.personalityId,
            star = card.star,
            quality = card.quality,
            awakenLevel = card.awakenLevel,
        };
        parent.ability.AddRange(card.individualAbility);
        return parent;
    }
}
