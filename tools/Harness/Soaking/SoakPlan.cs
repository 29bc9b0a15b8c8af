/*
 * Builds SoakTrial values from the game tables: teams of cards, scripts for both sides and flags,
 * without playing any of them. Everything gives short scripted trials, RandomBattle and RandomDuel
 * give free battles from a seed, and Sweep gives auto-played ones by species and level. All cards
 * start in Creature, and Scripted, Caught and RandomDuel then adjust them. Random choices are
 * seeded by a trial's name, seed or level, so they can be repeated, whereas card ids come from a
 * counter shared by the whole plan.
 */
using static Fernreach.Tables.Moves.SkillId;

namespace Fernreach.Harness.Soaking;

/// <summary>Makes the trials of a soak run from the content.</summary>
public sealed class SoakPlan(GameTables tables)
{
    private const int Level = 50;
    /// <summary>
    /// Sweep visits the levels 5, 10, 15 and so on, up to and including 60.
    /// </summary>
    private const int SweepStep = 5,
        SweepTop = 60;
    private const int LastingPp = 999;
    /// <summary>
    /// Goes into the same field as Stamina, in place of it, for creatures made by Caught.
    /// </summary>
    private const float LastingHp = 100;
    private const int HeldItemPlace = 1;
    private const int FirstCardId = 900000001;

    /// <summary>Multiplies HP in scripted trials, so that creatures last until their turn.</summary>
    private const float Stamina = 3;

    /// <summary>What must come first for a move to work.</summary>
    private static readonly Dictionary<SkillId, SkillId> Preludes = new()
    {
        [DreamEater] = Spore,
        [Nightmare] = Spore,
        [Snore] = Rest,
        [SleepTalk] = Rest,
        [SpitUp] = Stockpile,
        [Swallow] = Stockpile,
        [VenomDrench] = Toxic,
        [LastResort] = Tackle,
    };

    /// <summary>Between them these set off nearly every characteristic and held item.</summary>
    private static readonly SkillId[][] Provocations =
    [
        [RainDance, SunnyDay, Sandstorm, Hail, ElectricTerrain, GrassyTerrain],
        [Toxic, WillOWisp, ThunderWave, SleepPowder, ConfuseRay, Growl, Leer],
        [FirePunch, Crunch, BulletSeed, TakeDown, MetalClaw, DrainPunch, Tackle],
        [WaterPulse, Thunderbolt, Earthquake, HyperVoice, ShadowBall, IceBeam, Moonblast],
    ];

    /// <summary>Scripts of the player and the foe for rules that need a switch, or one move after another.</summary>
    private static readonly (SkillId[] Script, SkillId[] FoeScript)[] Sequences =
    [
        ([Spikes, ToxicSpikes, StealthRock, Whirlwind, Spikes], [Harden, StickyWeb, Tailwind, Harden, Whirlwind]),
        ([Substitute, AquaRing, Wish, BatonPass, Substitute], [Harden, Harden, Harden, Harden, Tackle]),
        ([Transform, Tackle, Tackle, Tackle], [Tackle, Tackle, Whirlwind, Tackle]),
        ([LeechSeed, Wrap, VoltSwitch, U_turn], [Harden, Harden, Pursuit, Pursuit]),
        ([Harden, Rest, SleepTalk, SleepTalk], [Tackle, Tackle, Nightmare, Wake_UpSlap]),
        ([FutureSight, Memento, Tackle, Tackle], [LeechSeed, Harden, Harden, Harden]),
        ([DestinyBond, DestinyBond, Grudge, Grudge], [Explosion, Explosion, Explosion, Explosion]),
        ([MagicCoat, MagicCoat, Fly, Fly], [PartingShot, Toxic, Harden, Gravity]),
        ([Toxic, HyperBeam, Harden, Harden], [GigaImpact, Harden, Whirlwind, BatonPass]),
    ];

    /// <summary>The player's commands, and the foe's moves, for turns in which a side does something other than move.</summary>
    private static readonly (int[] Commands, SkillId[] FoeScript)[] Exchanges =
    [
        ([(int)Toxic, (int)HyperBeam, SoakHand.Medicine, (int)Tackle], [Harden, HyperBeam, Harden, Harden]),
        ([(int)Toxic, SoakHand.Switch, SoakHand.Switch, SoakHand.Medicine], [HyperBeam, Harden, Whirlwind, Rollout]),
        ([(int)Toxic, (int)BatonPass, (int)U_turn, SoakHand.Switch], [Harden, Harden, Harden, Pursuit]),
    ];

    /// <summary>
    /// Mega forms are left out because they are reached from another species; RandomDuel looks them
    /// up by itself.
    /// </summary>
    private readonly List<JxLocalCharacterInfo> _species = tables.Pets.m_characterList.FindAll(row => !row.IsMega);

    /// <summary>The fallbacks are used when nothing else can be, and the escape move is a button of the move bar.</summary>
    private readonly int[] _moves =
    [
        .. tables
            .Skills.m_activeSkillList.Select(move => move.m_id)
            .Where(id => (SkillId)id is not (Struggle or NoPropertySkill or Teleport)),
    ];
    private readonly int[] _items =
    [
        .. tables
            .Items.m_itemList.Where(item =>
                item is { m_isPiece: false, Kind: ItemType.E_BATTLE_EQUIPMENT or ItemType.E_FRUIT }
            )
            .Select(item => item.m_id),
    ];

    /// <summary>
    /// Goes up with each creature made, so no two cards of a plan share an id, and building the
    /// same trial twice gives different ids.
    /// </summary>
    private int _nextCardId = FirstCardId;

    /// <summary>A short battle for each move, characteristic and held item.</summary>
    public IEnumerable<SoakTrial> Everything() =>
        [
            .. _moves.Select(MoveTrial),
            .. tables.Property.m_RbAbilityList.Select(row =>
                Provoke($"characteristic {(Characteristic)row.m_rbAbilityId}", row.m_rbAbilityId, 0)
            ),
            .. _items.Select(item => Provoke($"item {tables.Item(item)!.m_name}", 0, item)),
            .. Sequences.Select(pair =>
                Scripted($"sequence {string.Join(' ', pair.Script)}", Ids(pair.Script), Ids(pair.FoeScript))
            ),
            .. Exchanges.Select(pair =>
                Scripted($"exchange {string.Join(' ', pair.Commands)}", pair.Commands, Ids(pair.FoeScript)) with
                {
                    IsByHand = true,
                }
            ),
            Scripted("no move left", [(int)Tackle, 0, 0], [0, 0, 0]),
        ];

    /// <summary>Teams of three with any moves, characteristics and items.</summary>
    public SoakTrial RandomBattle(int seed)
    {
        // One generator serves all six creatures in turn, so a change in the number or order of
        // draws gives every seed another battle.
        var random = new Random(seed);
        var characteristics = tables.Property.m_RbAbilityList.Select(row => row.m_rbAbilityId).ToArray();
        // Empty scripts leave both sides free. The flags follow from the seed: 6 is by hand and
        // wild, 4 only by hand, 3 only wild, 5 neither.
        return new($"battle {seed}", [Any(), Any(), Any()], [Any(), Any(), Any()], [], [])
        {
            IsByHand = seed % 2 == 0,
            IsWild = seed % 3 == 0,
        };

        // GetItems may return the same move twice and Creature drops repeats, so a creature can
        // have fewer than MaxMoves.
        Card Any() =>
            Creature(
                random,
                random.GetItems(_moves, JxLocalCharacterList.MaxMoves),
                Pick(random, characteristics),
                Pick(random, _items)
            );
    }

    /// <summary>
    /// Every species on auto-play, with the moves that it has when caught at each level, against each pair of elements.
    /// </summary>
    public IEnumerable<SoakTrial> Sweep()
    {
        // Several rows can bear one name; the first of them stands for the species.
        foreach (var species in _species.DistinctBy(species => species.m_name))
        {
            List<int> known = [];
            for (int level = SweepStep; level <= SweepTop; level += SweepStep)
            {
                var moves = tables.Pets.LatestMoves(species, level);
                // A level that brings no new moves would only repeat the trial before it. As the
                // list starts empty, levels at which a species has no moves are skipped as well.
                if (moves.SequenceEqual(known))
                    continue;
                known = moves;
                // The foes are built anew for each trial, so no card is shared between battles.
                yield return new(
                    $"sweep {species.m_name} {level}",
                    [Caught(species, level)],
                    [.. OneOfEachPair()],
                    [],
                    []
                );
            }
        }
    }

    /// <summary>A random battle in which the leading creatures may have a mega form.</summary>
    public SoakTrial RandomDuel(int seed)
    {
        // The second generator leaves the draws of RandomBattle as they are. Random takes the
        // absolute value of a negative seed, so ~5, which is -6, draws like 6 and not like 5.
        var (trial, random) = (RandomBattle(seed), new Random(~seed));
        var forms = tables.Pets.m_characterList.FindAll(row => row.IsMega);
        // The filter runs lazily: the draw for the foe's lead comes after the player's lead has
        // picked its form, if it got one. Each has a chance of one in three.
        foreach (var lead in new[] { trial.Team[0], trial.Foes[0] }.Where(_ => random.Next(3) == 0))
        {
            // The card must be of the species that the form belongs to, so its cardId is replaced;
            // moves and item stay as drawn.
            var form = Pick(random, forms);
            (lead.cardId, lead.megaCardId) = (form.m_prePetId, form.m_id);
            lead.megaInfo.Add(new() { megaCardId = lead.megaCardId });
        }
        // The cards were changed in place, so the trial already holds the new leads.
        return trial;
    }

    /// <summary>As caught, but with HP and PP that last, so that only a foolish choice of moves can go on for ever.</summary>
    private Card Caught(JxLocalCharacterInfo species, int level)
    {
        // The species that Creature draws is overwritten below; what is wanted from it here is the
        // list of moves.
        var card = Creature(new(level), [.. tables.Pets.LatestMoves(species, level)], 0, 0);
        (card.cardId, card.level, card.hpMaxAdd) = (species.m_id, level, LastingHp);
        // Takes the first characteristic listed for the species, or 0 if there is none.
        card.characteristicId = tables.Pets.CharacteristicsOf(species).FirstOrDefault()?.m_characteristicId ?? 0;
        card.skills.ForEach(move => move.pp = LastingPp);
        return card;
    }

    /// <summary>
    /// The order of elements counts, so A with B and B with A give two foes. They are at level 1
    /// and lose the lasting HP again, so that one creature can get through them all.
    /// </summary>
    private IEnumerable<Card> OneOfEachPair() =>
        _species
            .DistinctBy(species => (species.m_elementType1, species.m_elementType2))
            .Select(species =>
            {
                var card = Caught(species, 1);
                card.hpMaxAdd = 1;
                return card;
            });

    /// <summary>
    /// Scripts are plain numbers because they can also hold the commands of SoakHand, and 0.
    /// </summary>
    private static int[] Ids(SkillId[] moves) => Array.ConvertAll(moves, move => (int)move);

    private static T Pick<T>(Random random, IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    /// <summary>
    /// DreamEater, for instance, gives the script Spore, DreamEater, DreamEater, DreamEater; a move
    /// without a prelude is simply repeated four times. The foe uses the move in its third turn. As
    /// the Subject, it makes the trial fail if it is never seen in use.
    /// </summary>
    private SoakTrial MoveTrial(int move)
    {
        int first = (int)Preludes.GetValueOrDefault((SkillId)move, (SkillId)move);
        return Scripted(
            $"move {(SkillId)move}",
            [first, move, move, move],
            [(int)Harden, (int)Tackle, move, (int)Ember]
        ) with
        {
            Subject = move,
            // Auto-play would not choose a move that is bound to fail.
            IsByHand = true,
        };
    }

    /// <summary>
    /// Both sides carry the characteristic or item, so it is tried in attack and in defence.
    /// </summary>
    private SoakTrial Provoke(string name, int characteristic, int item)
    {
        var random = new Random(SoakTrial.SeedOf(name));
        return Scripted(name, Script(), Script(), characteristic, item);

        // One move from each row of Provocations, in their order, makes a script of four turns.
        // The two calls go on with the same generator, so the sides get scripts of their own.
        int[] Script() => [.. Provocations.Select(choices => (int)Pick(random, choices))];
    }

    /// <summary>
    /// The script serves twice: as the moves that each creature knows, and as the order of turns.
    /// Both creatures of a side know all of it, so a replacement can carry on. An entry of 0
    /// matches no move when the referee hands out PP, which is how "no move left" empties a side.
    /// Renaming a trial changes its seed, and with it the species.
    /// </summary>
    private SoakTrial Scripted(string name, int[] script, int[] foeScript, int characteristic = 0, int item = 0)
    {
        var random = new Random(SoakTrial.SeedOf(name));
        return new(name, [Hardy(script), Hardy(script)], [Hardy(foeScript), Hardy(foeScript)], script, foeScript);

        Card Hardy(int[] moves)
        {
            var card = Creature(random, moves, characteristic, item);
            card.hpMaxAdd = Stamina;
            return card;
        }
    }

    /// <summary>
    /// Makes a card of a random species at the common level; callers overwrite what they need
    /// otherwise. A characteristic or item of 0 means that none is given.
    /// </summary>
    private Card Creature(Random random, int[] moves, int characteristic, int item)
    {
        var species = Pick(random, _species);
        // Gender is drawn as 1 or 2 and multiplied by 0 for a species without one. The draw is
        // made in either case, so later draws do not shift.
        var card = new Card
        {
            id = _nextCardId++,
            cardId = species.m_id,
            level = Level,
            star = 1,
            quality = 1,
            personalityId = 1,
            gender = random.Next(1, 3) * (species.m_isNullSex ? 0 : 1),
            characteristicId = characteristic,
            zSkillGrade = 1,
        };
        // Repeats in a script become one skill, and OfType drops entries for which the table
        // returns null, such as commands that are no moves.
        foreach (var move in moves.Distinct().Select(tables.Move).OfType<JxLocalActiveSkillInfo>())
            card.skills.Add(
                new()
                {
                    skillId = move.m_id,
                    level = 1,
                    pp = move.m_ppVal,
                    @using = true,
                }
            );
        if (item > 0)
            card.equipments.Add(new() { pos = HeldItemPlace, itemId = item });
        return card;
    }
}
