/*
 * Records who entered whose invitation code and pays both sides. Enter checks a code, stores an
 * EnteredCode row and grants the gift; the owner's tiers are then worked out from those rows and
 * the invited players' present levels. Only the claims are saved, so progress has no counter to
 * keep in step. The owner's red dot is worked out anew and pushed when a code is entered, an
 * invited player gains a level or a reward is claimed.
 */
namespace Fernreach.Server.Social.Invitations;

/// <summary>A player has entered another's code.</summary>
[IndexedBy(nameof(InviterId))]
[IndexedBy(nameof(InviteeId))]
public sealed class EnteredCode() : SavedRow("entered-codes")
{
    public int InviterId { get; set; }
    /// <summary>
    /// At most one row per invitee, as Enter refuses a second code; TellInviter relies on this when
    /// it takes the first row.
    /// </summary>
    public int InviteeId { get; set; }
}

public sealed class InvitingState() : SavedState("inviting")
{
    /// <summary>
    /// Holds tier ids such as 411. Changing the id of an existing tier would let those who have
    /// claimed it claim it again.
    /// </summary>
    public HashSet<int> ClaimedTiers { get; set; } = [];
}

/// <summary>Invitation codes: a gift for entering one, once, and rewards in tiers for the code's owner.</summary>
public sealed class Inviting : Feature<InvitingState>
{
    private const int EntryDrop = 300100410;

    /// <summary>
    /// Tiers are judged separately, and one invited player can count towards several: a single one
    /// at level 20 fulfils both 411 and 412.
    /// </summary>
    private static readonly Tier[] Tiers =
    [
        new(Id: 411, Invitees: 1, Level: 1, DropId: 300100411),
        new(Id: 412, Invitees: 1, Level: 20, DropId: 300100412),
        new(Id: 413, Invitees: 3, Level: 1, DropId: 300100413),
        new(Id: 414, Invitees: 5, Level: 10, DropId: 300100414),
    ];

    public bool HasEntered => Codes.Where(code => code.InviteeId == Player.Id).Any();

    private RowList<EnteredCode> Codes => Call.Rows<EnteredCode>();

    /// <summary>
    /// Reads the profiles afresh on each use, so the levels are those of this moment.
    /// </summary>
    private List<PlayerInfo> Invitees =>
        Codes
            .Where(code => code.InviterId == Player.Id)
            .ToList()
            .ConvertAll(code => Call.GetPlayer(code.InviteeId).Get<PublicProfile>().Brief());

    [Handles(ProtocolId.E_INVITE_REWARD_252083)]
    private InputCodeRewardSC ShowGift()
    {
        var reply = new InputCodeRewardSC();
        // Roll only works out the items to show; Enter is what grants them.
        reply.items.AddRange(Get<Inventory>().Roll(EntryDrop));
        return reply;
    }

    [Handles(ProtocolId.E_INVITE_REWARD_252080)]
    private InCodeSC Enter(InCodeCS request)
    {
        Require(!HasEntered, "You have entered a code already.");
        // OwnerOf turns text that cannot be a code into 0 instead of failing, so the null check
        // below is what answers the player.
        var inviter = Call.FindPlayer(InvitationCode.OwnerOf(request.code));
        Require(inviter != null, "No player has that code. Gift codes are entered in the settings.");
        Require(inviter != Player, "That is your own code.");
        // Two players cannot enter each other's codes. This is why BotCodes keeps a bot from
        // entering the code of a player who was sent its own.
        Require(!Invitees.Exists(invitee => invitee.id == inviter.Id), "You invited that player yourself.");
        // Stored before the calls below, since the inviter's red dot counts this row and
        // HasEntered, which decides whether the button shows, looks for it.
        Codes.Add(new() { InviterId = inviter.Id, InviteeId = Player.Id });
        inviter.Get<Inviting>().SendRedDot();
        Get<Switches>().Refresh();
        var reply = new InCodeSC { isBound = true };
        reply.items.AddRange(Get<Inventory>().GrantDrop(EntryDrop));
        return reply;
    }

    [Handles(ProtocolId.E_INVITE_REWARD_252079)]
    private InvCodeSC ShowPage()
    {
        var page = new InvCodeSC { myId = InvitationCode.Of(Player.Id), isBound = HasEntered };
        page.info1.AddRange(
            Invitees.Select(player => new Invs
            {
                name = player.name,
                lv = player.lv,
                vip = player.vipLv,
                icon = player.iconUrl,
            })
        );
        page.info2.AddRange(Tiers.Select(Describe));
        return page;
    }

    [Handles(ProtocolId.E_INVITE_REWARD_252081)]
    private GetInvRewardSC Claim(GetInvRewardCS request)
    {
        var tier = Array.Find(Tiers, tier => tier.Id == request.id);
        // Covers an unknown id, too few invited players and a second claim, as a claimed tier is
        // no longer Claimable.
        Require(tier != null && StateOf(tier) == InviteTierState.Claimable, "That reward is not waiting for you.");
        // Marked before the red dot and the reply are made, so that both already see the tier as
        // claimed.
        State.ClaimedTiers.Add(tier.Id);
        Get<Inventory>().GrantDrop(tier.DropId);
        SendRedDot();
        return new() { info = Describe(tier) };
    }

    /// <summary>
    /// Serves both the client's own request and SendRedDot, so the two give the same answer.
    /// </summary>
    [Handles(ProtocolId.E_INVITE_REWARD_252082)]
    private InviteRewardRedPointSC RedDot() =>
        new() { show = Tiers.Any(tier => StateOf(tier) == InviteTierState.Claimable) };

    /// <summary>Open, for the inviter's page; shown, as a button, until a code has been entered.</summary>
    [Listens]
    private void Offer(GatheringSwitches list) => list.Add(ActivityType.E_InvitationCode, isShow: !HasEntered);

    /// <summary>Some rewards wait for an invited player's level.</summary>
    [Listens]
    private void TellInviter(PlayerLevelled _)
    {
        // A player who has entered no code has no inviter to tell.
        if (Codes.Where(code => code.InviteeId == Player.Id).FirstOrDefault() is { } entered)
            Call.GetPlayer(entered.InviterId).Get<Inviting>().SendRedDot();
    }

    private void SendRedDot() => Push(ProtocolId.E_INVITE_REWARD_252082, RedDot());

    /// <summary>
    /// Claimed is tested first, or a fulfilled tier would stay claimable for ever. With invited
    /// players at levels 25, 12 and 3, tiers 411, 412 and 413 are claimable, while 414 finds only
    /// two of the five it needs at level 10.
    /// </summary>
    private InviteTierState StateOf(Tier tier) =>
        State.ClaimedTiers.Contains(tier.Id) ? InviteTierState.Claimed
        : Invitees.Count(invitee => invitee.lv >= tier.Level) >= tier.Invitees ? InviteTierState.Claimable
        : InviteTierState.NotReached;

    private InvReward Describe(Tier tier)
    {
        var reward = new InvReward { id = tier.Id, state = (int)StateOf(tier) };
        reward.items.AddRange(Get<Inventory>().Roll(tier.DropId));
        return reward;
    }

    /// <summary>A reward for so many invited players of at least that level.</summary>
    private sealed record Tier(int Id, int Invitees, int Level, int DropId);
}
