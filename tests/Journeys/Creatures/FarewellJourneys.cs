/*
 * Drives the game through the ways of losing a creature (release, feeding, exchange, and breeding
 * for its colour) and checks the warning shown before it goes. Test data is written into a
 * prepared save by the setup lambda of Game.Start, and ids captured there let later steps find the
 * same creature again. Screens are then worked by clicks, and results are read from the scene or
 * from the server's copy of the player. CardOf, Ticked and Press translate between on-screen cells
 * and card ids, so that the tests do not depend on where a creature happens to stand in a list.
 */
using static Fernreach.Harness.BreedingSteps;
using static Fernreach.Journeys.Battle.TeamArranging;
using static Fernreach.Tables.Creatures.JxLocalCharacterInfo;

namespace Fernreach.Journeys.Creatures;

/// <summary>Creatures that the player would miss are named before they go, and no rule picks them.</summary>
public sealed class FarewellJourneys
{
    [Fact]
    public void A_looked_at_creature_stands_first_among_those_to_release_and_is_named()
    {
        // Filled in by the setup lambda and only meaningful once Game.Start has returned; until
        // then it is 0, which is also what CardOf gives for an empty cell.
        long trained = 0;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            // Nineteen lower creatures, levels 1 to 19, give the list enough cells that standing
            // first in the release window is no accident.
            for (int level = 1; level < 20; level++)
                player.Recruit(Puddlit, level);
            var card = player.Recruit(Kilnail, 45);
            (trained, card.exp) = (card.id, 7);
        });
        game.Run(JxCharacterWindow.CreateForComputer);
        // The position is looked up rather than fixed, because the creature is clicked by its
        // place in the list while the test knows only its id.
        int place = game.Read(() => Scene.FindAll<JxUIChooseCardItem>().FindIndex(cell => CardOf(cell) == trained));
        game.Click($"List/{place}").Click("Release").WaitFor("Let them go");
        Assert.Equal([trained], game.Read(Ticked));
        Assert.Equal(trained, game.Read(() => Scene.FindAll<JxOneDecomposePet>()[0].GetItemSerId()));
        // The single point of experience set-up that matters here is exp = 7. Cancelling must
        // leave the creature on the server, which the next line checks there and not on the
        // screen.
        game.Click("Let them go").WaitFor("Trained or named: Kilnail (level 45).").Click("Cancel").Pass(1);
        Assert.NotNull(game.Server.Edit(game.PlayerId, player => player.Get<Roster>().Find(trained)));
    }

    [Fact]
    public void A_creature_that_has_had_effort_new_talents_or_a_meal_of_kin_is_missed_even_if_it_has_never_fought()
    {
        // Three Kilnails carry one trace of care each: effort of 40 at level 5, a talent reset at
        // level 6, 100 awakening experience at level 7. The Puddlit has none and must be missing
        // from the warning. Cutting the team down to its first member keeps the recruits out of
        // it.
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Recruit(Puddlit, 5);
            player.Recruit(Kilnail, 5).hardAbility[0].value = 40;
            player.Recruit(Kilnail, 6).individualAbilityResetTimes = 1;
            player.Recruit(Kilnail, 7).awakenExp = 100;
            player.Get<Formations>().Set(TeamType.E_TYPE_PVE, [player.Get<Formations>().Members()[0].id]);
        });
        game.Run(JxCharacterWindow.CreateForComputer).Click("List/0").Click("Release");
        game.Click("Tick by rarity").Click("Rarity/List/All").Pass(0.5f).Click("Let them go");
        // The expected order, 7 then 5 then 6, is not the order of recruiting, so a change in how
        // the warning sorts its names breaks this line.
        game.WaitFor("Trained or named: Kilnail (level 7), Kilnail (level 5), Kilnail (level 6).").Click("Cancel");
    }

    [Fact]
    public void Whoever_releases_a_creature_reads_that_its_runes_come_back()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Recruit(Puddlit, 5);
            player.WearRunes(1, [RuneSteps.RuneId(suit: 1, slot: 1)], creature: 1);
            player.Get<Formations>().Set(TeamType.E_TYPE_PVE, [player.Get<Formations>().Members()[0].id]);
        });
        game.Run(JxCharacterWindow.CreateForComputer).Click("List/0").Click("Release").Click("Let them go");
        game.WaitFor("You get back what they hold and wear.").Click("Release").Pass(1);
        // One rune was worn before the release, so exactly one unworn rune afterwards shows that
        // it was neither lost nor doubled.
        Assert.Equal(1, game.Server.Edit(game.PlayerId, player => player.Get<RuneBag>().State.Unworn.Count));
    }

    [Fact]
    public void Bonds_that_end_with_a_release_are_named()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // Any bond with a level above 0 for the creatures now owned will do. First throws if the
        // save has no such bond, so the test cannot pass for want of one.
        string bond = game.Read(() =>
        {
            var (store, table) = (JxCharacterDataMgr.SharedInstance, JxUIDataMgr.Instance.m_JxPropertyInfo);
            var owned = store.Table.ByForm(store.GetPbCharacterList());
            return table.m_PetBookFettersList.First(row => table.BondLevelOf(row, owned) > 0).m_fettersName;
        });
        // Giving up the whole list must end the bond, while giving up nothing must yield no
        // warning at all.
        Assert.Contains(
            bond,
            game.Read(() => Farewells.Warnings(JxCharacterDataMgr.SharedInstance.GetPbCharacterList()).Last())
        );
        Assert.Empty(game.Read(() => Farewells.Warnings([])));
    }

    [Fact]
    public void No_creature_looks_ticked_that_is_not()
    {
        using var game = Game.Start(PreparedSave.WellStocked).Run(JxCharacterWindow.CreateForComputer);
        Assert.Equal(1, Marks(game.Click("List/5")));
        // Going off to the crystal window and back rebuilds the view of the list; the mark from
        // the earlier click must not survive that, since Release then finds nothing ticked.
        game.Click("CurrencyBar/Crystal/AddBtn").WaitForGone("List/5").Press(Key.Escape).WaitFor("List/5");
        Assert.Equal(0, Marks(game.Pass(0.5f)));
        game.Click("Release").WaitFor("Tick the creatures to release");

        static int Marks(Game game) =>
            game.Read(() => Scene.FindAll<JxUIChooseCardItem>().Count(cell => cell.m_checkSprite.IsActive));
    }

    [Fact]
    public void A_rare_colour_is_ticked_by_hand_only_and_named_before_it_goes()
    {
        // Adding FlashIdOffset to a species id gives its rare colour. The mother is plain, while
        // the father (level 4) and the eater (level 1) are rare.
        const int Thatchog = 170100011,
            Plumpud = 170100303;
        const string Named = "A rare colour is among them: Thatchog (level 4).";
        long eater = 0,
            rare = 0;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            player.EmptyStorage();
            player.Parent(Thatchog, Female, talent: 9).level = 3;
            var father = player.Parent(Thatchog + FlashIdOffset, Male, talent: 9);
            (rare, father.level) = (father.id, 4);
            eater = player.Parent(Thatchog + FlashIdOffset, Female, talent: 9).With(card => card.level = 1).id;
        });

        game.Run(JxCharacterWindow.CreateForComputer).Click("List/0").Click("Release");
        game.Click("Tick by rarity").Click("Rarity/List/All").Pass(0.5f);
        // Ticking all rarities leaves one tick. The warning that follows the father's own tick
        // names level 4 alone, so the rule did not pick the rare eater either.
        Assert.Single(game.Read(Ticked));
        game.Run(() => Press<JxOneDecomposePet>(rare)).Click("Let them go").WaitFor(Named).Click("Cancel");

        game.Restart()
            .Run(() =>
                JxCharacterWindow.Create(
                    enCharacterWindowsType.UpgradeStar,
                    JxCharacterDataMgr.SharedInstance.GetPbCard(eater)!
                )
            );
        // Select all stops at 300 without the rare father; pressing him by hand adds 300 more, and
        // only then does the warning appear.
        game.Click("AwakeToggle").Click("Feed").Click("Select all").WaitFor("300/200");
        game.Run(() => Press<JxChooseSlot>(rare)).WaitFor("600/200").Click("Confirm").WaitFor(Named).Click("Cancel");

        long morsel = 0;
        game.Edit(player => morsel = player.Get<Roster>().Grant(Plumpud, 1).id);
        game.Restart().Click("Potency").Click("Exchange");
        // The ordinary morsel goes in beside the rare one so that both warnings have to show in
        // the same dialogue.
        game.Run(() => Press<JxPetExchangeAddSlot>(rare)).Run(() => Press<JxPetExchangeAddSlot>(morsel));
        game.Click("Hand in").WaitFor(Named).WaitFor("Morsels bring Move Notes").Click("Cancel");

        game.Restart().Click("Breeding").ChooseParents().Click("HatchBtn");
        game.WaitFor("Thatchog has a rare colour, and the young will not have it");
    }

    private static long CardOf(JxUIChooseCardItem cell) => cell.m_characterBaseItem?.id ?? 0;

    /// <summary>
    /// Follows the order of the slots in the scene, so comparing it with a list checks order as
    /// well as content.
    /// </summary>
    private static List<long> Ticked() =>
        [.. Scene.FindAll<JxOneDecomposePet>().Where(pet => pet.SelectMark.IsActive).Select(pet => pet.GetItemSerId())];

    /// <summary>
    /// Clicks the slot holding the given card wherever it stands. First throws when no slot of that
    /// type holds it, so a missing creature fails the test here.
    /// </summary>
    private static void Press<TSlot>(long id)
        where TSlot : JxUICharacterBaseSlot =>
        Scene.FindAll<TSlot>().First(slot => slot.GetItemSerId() == id).Object.SendClick();
}
