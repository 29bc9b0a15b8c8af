/*
 * Moves the mark of the following creature from card to card in the roster and tells clients of
 * it. The player's choice, the first creature obtained, the loss of the follower and a change of
 * the E_TYPE_PVE team all end in Change, which sets mark and form and informs the neighbours.
 * Change only returns the message for the player's own client: the handler gives it back as the
 * reply, while listeners must push it.
 */
namespace Fernreach.Server.World.Scenes;

public sealed class FollowerState() : SavedState("follower")
{
    public bool IsMega { get; set; }
}

/// <summary>The one creature that walks behind the player.</summary>
public sealed class Follower : Feature<FollowerState>
{
    /// <summary>Null while the player walks alone.</summary>
    public Card? Current => Get<Roster>().All.FirstOrDefault(card => card.following);

    public int SpeciesId =>
        Current is not { } card ? 0
        : State.IsMega ? card.megaCardId
        : card.cardId;

    [Handles(ProtocolId.E_PET_FOLLOW_2008)]
    private ChangeFollowingPetSC Choose(ChangeFollowingPetCS request)
    {
        var chosen = Get<Formations>().Members().Find(card => card.id == request.cardId);
        Require(chosen != null || request.cardId == 0, "Only a member of your team can follow you.");
        // A null card passes this check, so a request with card 0 and isMega set is accepted;
        // Change then stores false.
        Require(!request.isMega || chosen is not { megaCardId: 0 }, "That creature has no apex form yet.");
        var change = Change(chosen, request.isMega);
        if (chosen != null)
            Player.Raise(new FollowerChosen(chosen));
        return change;
    }

    [Listens]
    private void BringFirstCreature(CreatureObtained obtained)
    {
        // Counts on the new card being in the roster already when the event is raised.
        if (Get<Roster>().All.Count == 1)
            Push(ProtocolId.E_PET_FOLLOW_2008, Change(obtained.Card, isMega: false));
    }

    [Listens]
    private void LoseFollower(CreatureRemoved removed)
    {
        if (removed.Card.following)
            Push(ProtocolId.E_PET_FOLLOW_2008, Change(null, isMega: false));
    }

    /// <summary>The creature window's switch works only for members, so one who left could never be sent back.</summary>
    [Listens]
    private void StayBehind(TeamChanged changed)
    {
        if (changed.Type == TeamType.E_TYPE_PVE && Current is { } card && !Get<Formations>().Members().Contains(card))
            Push(ProtocolId.E_PET_FOLLOW_2008, Change(null, isMega: false));
    }

    [Listens]
    private void Show(PlayerShown shown) => shown.Info.followingPetId = SpeciesId;

    private ChangeFollowingPetSC Change(Card? chosen, bool isMega)
    {
        // The old mark goes first, so that choosing the same card again leaves it marked.
        if (Current is { } last)
            Get<Roster>().Edit(last.id).following = false;
        if (chosen != null)
            Get<Roster>().Edit(chosen.id).following = true;
        // Must be settled before the message is built, because SpeciesId reads both the mark and
        // this flag.
        State.IsMega = isMega && chosen != null;
        var change = new ChangeFollowingPetSC
        {
            playerId = Player.Id,
            followingPetId = SpeciesId,
            isMega = State.IsMega,
        };
        Get<Whereabouts>().PushToScene(ProtocolId.E_PET_FOLLOW_2008, change);
        return change;
    }
}
