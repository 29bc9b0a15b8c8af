/*
 * Holds, as a table, requests about creatures that the server must refuse, and one test that hands
 * the table to TryAll on a new server. Each entry pairs words of the expected refusal with a
 * request id and a function that brings the player to the limit and returns the request to send.
 * These functions edit the player's live state directly, so no entry has to play its way to a
 * limit. The helpers at the end grant creatures and build the requests that several entries share.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Robustness;

public sealed partial class LimitTests
{
    /// <summary>
    /// The entries count on what each species is: Tuftle can still evolve, Thatchog is in its final
    /// form and has no apex form, Calderax has one, Dumplet is a morsel, and Pipkite is neither a
    /// morsel nor Tuftle's kin. Swapping one for another may bring up a different refusal.
    /// </summary>
    private const int Tuftle = 170100010,
        Thatchog = 170100011,
        Pipkite = 170100014,
        Calderax = 170100006,
        ApexCalderax = 170100201,
        Dumplet = 170100301;
    private const int TallGrass = 110810001,
        OpenGrass = 110810002;
    private const int Scorching = 400310001;

    /// <summary>
    /// Several entries share a request id, as the five for E_CHARACTER_AWAKE_1415 do. Each must
    /// therefore clear the other hurdles of that request, so that the named reason is the one it
    /// meets.
    /// </summary>
    private static readonly (string Reason, ProtocolId Id, Func<Player, object?> Exhaust)[] CreatureLimits =
    [
        ("sex is settled", E_HATCH_EGG_HANDLE_252092, player => ChooseSex(player, SexType.E_FEMALE, isChosen: true)),
        ("male or female", E_HATCH_EGG_HANDLE_252092, player => ChooseSex(player, 0, isChosen: false)),
        ("run off", E_APPEAR_PET_2007, player =>
        {
            // The player is moved first, so that the refusal concerns the creature, whose id is
            // far out of range, and not the place.
            player.Get<Whereabouts>().MoveTo(MeadowWay);
            return new EnemyAppearedCS { grassId = OpenGrass, grassCardId = Many * Many };
        }),
        ("no longer here", E_INSCENSE_ONECATCH_1464, player =>
        {
            // The draw comes first because the next line needs an entry in Drawn. Marking it as
            // caught leaves the request with an id that was good a moment ago.
            var id = Draw(player);
            player.Get<Lure>().State.Drawn[0].state = (int)WildState.Caught;
            return new IncenseCatchAllCS { enemyPids = { id } };
        }),
        ("nothing in this patch", E_CATCHGRASSCARD_2020, player =>
        {
            player.Get<GrassCreatures>().Here.Clear();
            return new CatchGrassCardCS { grassId = OpenGrass };
        }),
        ("Nothing can be seen", E_REFRESHGRASSCARD_2019, _ => new RefreshGrassCardCS { grassId = TallGrass }),
        ("can take no more effort", E_EFFORT_VALUE_ADD_1451, player =>
        {
            var card = New(player, Tuftle);
            // Counts on six abilities and a total that divides by six: the shares then add up to
            // exactly the total, and the one point asked for below goes over it. A remainder would
            // leave room for that point.
            card.hardAbility.ForEach(effort => effort.value = JxEffortValue.CST_TOTAL_MAX_VALUE / 6);
            return new AddBaseStatCS
            {
                cardId = card.id,
                add =
                {
                    new AddBaseStat { abilityType = card.hardAbility[0].type, value = 1 },
                },
            };
        }),
        ("final form", E_CHARACTER_EVOLUTION_1409, player => new CardEvolutionCS { cardId = New(player, Thatchog).id }),
        ("reach level", E_CHARACTER_EVOLUTION_1409, player => new CardEvolutionCS { cardId = New(player, Tuftle).id }),
        ("cannot grow into that", E_SELECTION_EVO_1417, player => new CardBranchSelectCS
        {
            cardId = (int)New(player, Tuftle).id,
            selectBranchCardId = Calderax,
        }),
        ("reach level 5", E_CHARACTER_UPGRADE_QUALITY_1404, player => new CardUpQualityCS
        {
            cardId = New(player, Tuftle).id,
        }),
        ("no apex form", E_MEGA_EVO_3003, player => new UnLockMegaCS { cardId = New(player, Thatchog).id }),
        ("already unlocked", E_MEGA_EVO_3003, player => new UnLockMegaCS { cardId = Apex(player, level: 0).id }),
        ("highest level", E_MEGA_EVO_3002, player => Feed(Apex(player, level: Many))),
        ("Unlock its apex form", E_MEGA_EVO_3002, player => Feed(New(player, Calderax))),
        ("reach awakening 1", E_CHARACTER_UPGRADE_STAR_1405, player => new CardUpStarCS
        {
            cardId = New(player, Tuftle, card => card.star = 3).id,
        }),
        ("awakens no further", E_CHARACTER_AWAKE_1415, player =>
            Awaken(New(player, Tuftle, card => card.awakenLevel = 1))
        ),
        ("Fill its awakening bar", E_CHARACTER_AWAKE_1415, player => Awaken(New(player, Tuftle))),
        ("needs 2 stars", E_CHARACTER_AWAKE_1415, player =>
            Awaken(
                New(player, Thatchog, card => (card.awakenLevel, card.awakenExp, card.level) = (1, Many * Many, Many))
            )
        ),
        ("awakening bar is full", E_CHARACTER_AWAKE_1415, player =>
            Awaken(New(player, Tuftle, card => card.awakenExp = Many * Many), New(player, Tuftle))
        ),
        ("own kin", E_CHARACTER_AWAKE_1415, player => Awaken(New(player, Tuftle), New(player, Pipkite))),
        ("fully improved", E_CHARACTER_IMPROVE_1403, player =>
            Improve(New(player, Tuftle, card => card.strengthenLevel = Many), New(player, Dumplet))
        ),
        ("Only morsels", E_CHARACTER_IMPROVE_1403, player => Improve(New(player, Tuftle), New(player, Pipkite))),
        ("other creatures as material", E_CHARACTER_IMPROVE_1403, player =>
        {
            // The morsel is both the creature to improve and its food. Being a morsel, it cannot
            // be turned down for the wrong kind of material.
            var morsel = New(player, Dumplet);
            return Improve(morsel, morsel);
        }),
        ("at its highest level", E_HandBook_LevelUp_260005, player =>
        {
            player.Get<HandbookCollections>().State.Levels[1] = Many;
            return new PetCollectUpCS { id = 1 };
        }),
        ("Find more", E_HandBook_LevelUp_260005, player =>
        {
            // With no species owned, the step up from level 5 lacks its finds. Level 5 also keeps
            // clear of the highest level, which the entry above tests.
            player.Get<Profile>().State.SpeciesOwned.Clear();
            player.Get<HandbookCollections>().State.Levels[1] = 5;
            return new PetCollectUpCS { id = 1 };
        }),
        ("already knows", E_STUDY_SKILL_1423, player =>
        {
            // Needs the species to know at least one skill at level 1, or the index below fails.
            var card = New(player, Tuftle);
            return new CardStudySkillCS { cardId = card.id, studySkillId = card.skills[0].skillId };
        }),
        ("Choose a perk", E_Z_SKILL_UPGRADE_22014, player => new ZSkillUpgradeCS
        {
            petId = New(player, Tuftle, card => card.zSkillGrade = 2).id,
        }),
        ("already has that perk", E_Z_SKILL_CHOOSEBUFF_22015, player =>
        {
            // Grade 3 matches the grade in the request, so the perk already held is what stands in
            // the way.
            var card = New(player, Tuftle, card => card.zSkillGrade = 3);
            card.zSkillBuffIds.Add(Scorching);
            return new ZSkillChooseBuffCS
            {
                petId = card.id,
                skillGrade = 3,
                buffId = Scorching,
            };
        }),
        ("at its highest level", E_PROMOTE_DATA_22003, player =>
        {
            player.Get<Potency>().State.Grades[1001] = Many;
            return new TalentsCS { skillId = 1001 };
        }),
        ("nest is not for sale", E_PET_HATCH_UNLOCK_1480, player =>
        {
            // The room is recorded as bought before it is asked for, so this refusal covers a nest
            // the player already has.
            player.Get<SharedHatching>().State.BoughtRooms.Add(2);
            return new UnLockHatchCS { unLockId = 2 };
        }),
        ("another pairing", E_PET_HATCH_ADD_TIMES_1482, player => new AddHatchCountCS
        {
            cardId = New(player, Tuftle, card => card.addHatchTimes = Many).id,
        }),
        ("cannot go into a nest", E_PET_HATCH_CREATE_1471, player => new CreateHatchCS
        {
            cardId = New(player, Tuftle, card => card.level = Many).id,
            itemIds = { Tonic },
        }),
        ("storage is full", E_DOWN_FORMATION_1503, player =>
        {
            // The limit is set to exactly what is stored: with 7 in storage it becomes 7, and the
            // team member sent down would be the eighth.
            player.Get<Capacities>().State.Raised[UpperLimitType.Computer] = player.Get<Formations>().StoredCount;
            return new EasyShuttleOfExitFormationCS { petId = player.Get<Formations>().Members()[^1].id };
        }),
        ("None of your creatures can fight", E_APPEAR_PET_2007, player =>
        {
            // Only the team is made to faint, which is enough to stop an encounter.
            player.Get<Formations>().Members().ForEach(card => card.hp = 0);
            return new EnemyAppearedCS { grassId = OpenGrass };
        }),
        ("not open to you yet", E_HandBook_LevelUp_260005, player =>
        {
            // This is the player's own level, not a creature's, and the request names entry 6,
            // where the other entries for this id use 1.
            player.Get<Profile>().State.Level = 1;
            return new PetCollectUpCS { id = 6 };
        }),
    ];

    [Fact]
    public void Creatures_grow_to_their_limits_and_no_further()
    {
        using var host = new TestServer();
        TryAll(host, CreatureLimits);
    }

    /// <summary>
    /// Grants a level 1 creature, then applies the change to the card already in the roster. That
    /// lets an entry set values out of step with each other, such as three stars at level 1.
    /// </summary>
    private static Card New(Player player, int speciesId, Action<Card>? change = null)
    {
        var card = player.Get<Roster>().Grant(speciesId, level: 1);
        change?.Invoke(card);
        return card;
    }

    /// <summary>
    /// Sets the current apex form and its record together. Level 0 stands for a form unlocked but
    /// not yet raised, and Many for one past its highest level.
    /// </summary>
    private static Card Apex(Player player, int level) => New(player, Calderax, card =>
        {
            card.megaCardId = ApexCalderax;
            card.megaInfo.Add(new() { megaCardId = ApexCalderax, megaLevel = level });
        });

    /// <summary>
    /// Names the apex form whatever the card holds. Given a plain Calderax, it therefore asks to
    /// raise a form that was never unlocked.
    /// </summary>
    private static UseItemAddMegaExpCS Feed(Card card) =>
        new()
        {
            cardId = card.id,
            megaCardId = ApexCalderax,
            num = 1,
        };

    /// <summary>
    /// The food decides the kind of request: without it the creature is to awaken, with it the
    /// creature is to be fed and the food's id joins the list.
    /// </summary>
    private static CardAwakenCS Awaken(Card card, Card? food = null)
    {
        CardAwakenCS request = new()
        {
            type = (int)(food == null ? AwakeningAction.Awaken : AwakeningAction.Feed),
            awakenCardId = card.id,
        };
        if (food != null)
            request.swallowCardId.Add(food.id);
        return request;
    }

    private static CardStrengthenCS Improve(Card card, Card food) =>
        new() { cardId = card.id, usingCardIds = { food.id } };

    /// <summary>
    /// Lays an egg straight into the incubator and asks for its sex. An egg already decided tests
    /// the settled case, while an undecided one with sex 0 tests a value that is neither male nor
    /// female.
    /// </summary>
    private static IncubatorActionCS ChooseSex(Player player, SexType sex, bool isChosen)
    {
        var state = player.Get<Incubator>().State;
        // LastId is raised before it is used, so the egg takes a new id and the counter stays
        // level with it: from 4, the egg becomes 5 and LastId is 5.
        LaidEgg egg = new()
        {
            Id = ++state.LastId,
            Child = player.Get<Roster>().Roll(Tuftle, 1),
            IsSexChosen = isChosen,
        };
        state.Eggs.Add(egg);
        return new()
        {
            type = ActionType.SELECT_SEX,
            eggId = egg.Id,
            sex = (int)sex,
        };
    }
}
