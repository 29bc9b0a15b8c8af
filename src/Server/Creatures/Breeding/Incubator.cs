/*
 * Runs an egg from laying to opening. Breed checks the pair, settles the child's talents and
 * nature, uses up the parents and stores the egg with a deadline. Tend finds an egg by id and
 * names it, settles its sex, hurries it or opens it, and then sends the list back. When the
 * deadline falls due, and at login, the client is told which eggs are ready. The child lives only
 * inside the egg until Open hands it to the roster.
 */
namespace Fernreach.Server.Creatures.Breeding;

/// <summary>Turns two of the player's own creatures into an egg, and keeps the eggs until they are opened.</summary>
public sealed class Incubator : Feature<IncubatorState>
{
    private Roster Roster => Get<Roster>();
    private Heredity Heredity => Get<Heredity>();

    [Handles(ProtocolId.E_HATCH_INCUBATE_252091)]
    public StartIncubateSC Breed(StartIncubateCS request)
    {
        // Having no main task passes as well; only a current task up to and including the opening
        // one refuses.
        Require(
            Get<TaskLog>().MainTask is not { taskId: <= BreedingIds.OpeningTask },
            "Breeding is not open to you yet."
        );
        Require(request.maleId != request.femaleId, "An egg needs two parents.");
        var (father, mother) = (Roster.Owned(request.maleId), Roster.Owned(request.femaleId));
        Require(AreSuited(father, mother), "Those two cannot breed with each other.");
        Require(State.Eggs.Count < Get<Capacities>().Of(UpperLimitType.Hatch), "Your incubator is full.");

        // The charms are read first: a parent that is used up hands back what it holds.
        Card? Holder(int charm) =>
            new[] { mother, father }.FirstOrDefault(parent => parent.equipments.Exists(held => held.itemId == charm));
        // Charms are numbered in the order of the stats: stat 1 goes with FirstCharm and stat 3
        // with FirstCharm + 2. A holder passes on its own talent unchanged, and the mother is
        // asked first, so hers counts if both hold the same charm. Without a holder the talent is
        // inherited from the two.
        var child = Heredity.Conceive(Heredity.YoungOf(mother.cardId, father.cardId).m_id, stat =>
            Holder(BreedingIds.FirstCharm + (int)stat - 1) is { } holder
                ? StatModel.ValueOf(holder.individualAbility, stat)
                : Heredity.Inherit(father, mother, stat)
        );
        // Without the charm the child keeps the nature it was rolled with.
        child.personalityId = (Holder(BreedingIds.NatureCharm) ?? child).personalityId;
        Roster.Consume(father.id, CreatureUse.Breeding);
        Roster.Consume(mother.id, CreatureUse.Breeding);

        var egg = new LaidEgg
        {
            Id = ++State.LastId,
            Child = child,
            ReadyAt = Now.AddMinutes(Heredity.TermsOf(child.cardId).m_hatchTime),
        };
        State.Eggs.Add(egg);
        Player.Deadlines.Set(new EggReady(egg.Id), egg.ReadyAt);
        return new() { egg = Describe(egg) };
    }

    [Handles(ProtocolId.E_HATCH_GET_SLOT_DATA_252090)]
    private IncubateInfoSC List() => Describe(State.Eggs);

    /// <summary>
    /// Open takes the egg out of the state, yet the answer still leads with it, because the egg
    /// found at the start is put in front of the others.
    /// </summary>
    [Handles(ProtocolId.E_HATCH_EGG_HANDLE_252092)]
    private void Tend(IncubatorActionCS request)
    {
        var egg = State.Eggs.Find(egg => egg.Id == request.eggId) ?? throw new Refusal("That egg is no longer there.");
        switch (request.type)
        {
            case ActionType.SELECT_SEX:
                ChooseSex(egg, request.sex);
                break;
            case ActionType.CHANGE_NAME:
                egg.Child.name = CreatureCare.CheckedName(request.name);
                break;
            case ActionType.GET_HATCH:
                Hurry(egg);
                break;
            case ActionType.OPEN_EGG:
                Open(egg);
                break;
            default:
                throw new Refusal("That cannot be done with an egg.");
        }
        // The window takes any list after its first as the outcome of its last action, so this is the only push of one.
        Push(ProtocolId.E_HATCH_GET_SLOT_DATA_252090, Describe(State.Eggs.Where(other => other != egg).Prepend(egg)));
    }

    [Listens]
    private void Announce(EggReady _) => SendRedDot();

    /// <summary>
    /// Lists the eggs that are ready, not just the one whose deadline has passed, and sends nothing
    /// when there are none.
    /// </summary>
    [AtLogin(LoginPhase.Progress)]
    private void SendRedDot()
    {
        var dot = new IncubatorRedPointSC();
        dot.cardIds.AddRange(State.Eggs.Where(egg => egg.ReadyAt <= Now).Select(egg => egg.Id));
        if (dot.cardIds.Count > 0)
            Push(ProtocolId.E_HATCH_EGG_RED_POINT_252093, dot);
    }

    private bool AreSuited(Card father, Card mother)
    {
        // Has to come first: it rules out species without a breeding row, which the lines below
        // take for granted.
        if (!Heredity.CanBreed(father.cardId) || !Heredity.CanBreed(mother.cardId))
            return false;
        var (his, hers) = (Heredity.BreedingOf(father.cardId)!, Heredity.BreedingOf(mother.cardId)!);
        // With a wildcard on one side, only the partner's row decides; otherwise the two must
        // share an egg group.
        bool areKin =
            father.cardId == BreedingIds.Wildcard ? hers.m_isPlasm == 1
            : mother.cardId == BreedingIds.Wildcard ? his.m_isPlasm == 1
            : his.SharesEggGroup(hers);
        // Only a female father or a male mother is turned away, so a creature of neither sex can
        // take either side.
        return areKin && father.gender != (int)SexType.E_FEMALE && mother.gender != (int)SexType.E_MALE;
    }

    private void ChooseSex(LaidEgg egg, int sex)
    {
        // A child of gender 0 has no sex to choose, and a choice can be made only once. Both
        // checks come before the charge.
        Require(egg.Child.gender != 0 && !egg.IsSexChosen, "This egg's sex is settled.");
        Require((SexType)sex is SexType.E_MALE or SexType.E_FEMALE, "Choose male or female.");
        Get<Inventory>().Charge(ItemId.E_CRYSTAL, Tables.TypedValue(TypedConstant.EggGenderPrice)!.Number);
        (egg.Child.gender, egg.IsSexChosen) = (sex, true);
    }

    private void Hurry(LaidEgg egg)
    {
        // Whole minutes are charged: 2 minutes 50 seconds cost 2 minutes, and an egg that is
        // already ready costs 0.
        long minutes = (long)Math.Max((egg.ReadyAt - Now).TotalMinutes, 0);
        Get<Inventory>()
            .Charge(ItemId.E_GOLD, minutes * Tables.TypedValue(TypedConstant.QuickHatchGoldPerMinute)!.Number);
        egg.ReadyAt = Now;
        // Deadlines are records and equal by value, so a new one with the same id names the one
        // set in Breed.
        Player.Deadlines.Cancel(new EggReady(egg.Id));
    }

    private void Open(LaidEgg egg)
    {
        Require(egg.ReadyAt <= Now, "This egg is not ready yet.");
        Require(Get<Formations>().HasRoom, "Your storage is full.");
        State.Eggs.Remove(egg);
        Roster.Add(egg.Child);
        Get<SharedHatching>().CountHatched();
    }

    private IncubateInfoSC Describe(IEnumerable<LaidEgg> eggs)
    {
        var list = new IncubateInfoSC();
        list.eggs.AddRange(eggs.Select(Describe));
        return list;
    }

    /// <summary>
    /// Seconds are rounded up, so 0.4 shows as 1 and 0 appears only once Open would accept the egg.
    /// The sex is sent as 0 until the player has chosen it.
    /// </summary>
    private Egg Describe(LaidEgg egg)
    {
        var species = Roster.Species(egg.Child.cardId);
        return new()
        {
            id = egg.Id,
            remainTime = (long)Math.Max(Math.Ceiling((egg.ReadyAt - Now).TotalSeconds), 0),
            gender = egg.IsSexChosen ? egg.Child.gender : 0,
            selectGender = egg.Child.gender != 0,
            name = egg.Child.name == "" ? $"{species.m_name} egg" : egg.Child.name,
            quality = species.m_rare,
        };
    }
}
