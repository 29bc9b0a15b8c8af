/*
 * Exercises the creature store: merging server lists, adding experience and improvement, walking
 * evolution chains, and sorting and naming. The records handed to SetPbCharacterList stay in the
 * store and are changed in place, so tests can keep a reference and look at it afterwards. Where
 * shipped numbers would get in the way, a test overwrites the loaded tables first.
 */
namespace Fernreach.Client.Tests.Creatures;

public class StoreTests : CreatureTest
{
    [Fact]
    public void Lists_merge_into_the_held_records_and_only_later_ones_announce_newcomers()
    {
        Record<Card>(JxMacro.CST_CHARACTER_INFO_IS_UPDATED, card => $"updated {card.id}");
        Record(JxMacro.CST_CHARACTER_NEW_COMING, "new");
        var held = Creature(1);
        held.locked = true;
        held.buff.Add(new());

        Store.SetPbCharacterList([held, Creature(2)]);
        // The first list was stored in silence. This one updates record 1 and brings in 3, which
        // gives one event of each sort. The incoming card leaves the lock alone but empties the
        // buff list.
        Store.SetPbCharacterList([Creature(3), Creature(1, Furnasc, 16)]);
        // Creature 9 is not held, so this adds nothing.
        Store.UpdateCardByFetter([Creature(9)]);

        Assert.Equal(["updated 1", "new"], Heard);
        Assert.Equal((Furnasc, 16, true, 0), (held.cardId, held.level, held.locked, held.buff.Count));
        Assert.Equal([1, 2, 3], Store.GetPbCharacterList().Select(card => card.id));
    }

    [Fact]
    public void A_held_record_keeps_its_lists_when_it_is_updated_with_itself()
    {
        var held = Creature(1);
        held.skills.Add(new());

        // Record and update are the same object here. Emptying the target list before copying
        // would lose the skill.
        Store.SetPbCharacterList([held, held]);

        Assert.Single(held.skills);
    }

    /// <summary>
    /// Each level needs 10 and the card starts with 5. From 28, a gain of 7 makes 12, which is
    /// level 29 with 2 left. From 29, a gain of 30 stops at the player's level 30 with a full 10. A
    /// card already above that level gains nothing.
    /// </summary>
    [Theory]
    [InlineData(29, 4, 29, 9)]
    [InlineData(28, 7, 29, 2)]
    [InlineData(29, 30, 30, 10)]
    [InlineData(31, 30, 31, 5)]
    public void Experience_stops_with_a_full_bar_at_the_players_level(int level, int gained, int endLevel, int endExp)
    {
        Store.m_lvExpInfoList.ForEach(row => row.m_needExp = 10);
        var card = new Card { level = level, exp = 5 };

        Store.Table.AddExp(card, gained, playerLevel: 30);

        Assert.Equal((endLevel, endExp), (card.level, card.exp));
    }

    [Theory]
    [InlineData(0, 25, 1, 20, 1f)]
    [InlineData(4, 999, 5, 0, 1f)]
    [InlineData(5, 10, 5, 0, 0f)]
    public void Improvement_is_previewed_as_it_will_turn_out(int level, int gained, int endLevel, int rest, float bars)
    {
        var ladder = Store.GetLocalCharacter(Kilnail)!.m_improvementCond;
        // Placed in front, so that it is found before the shipped row with the same id.
        Store.m_characterImproveCondList.Insert(
            0,
            new() { m_conditionId = ladder, m_needExpList = { 10, 40, 50, 60, 80 } }
        );
        var card = new Card
        {
            cardId = Kilnail,
            strengthenLevel = level,
            strengthenExp = 5,
        };

        // The preview must come before the real improvement and leave the card's level as it was.
        // In the first row 5 + 25 = 30 pays the 10 for level 1 and leaves 20.
        var preview = Store.SimuImproveLvUp(card, gained);

        Assert.Equal((level, rest, bars), (card.strengthenLevel, preview.m_currExp, preview.m_percent));
        // The tuple is evaluated from left to right, so the level is read after ImproveLvUp has
        // raised it.
        Assert.Equal((preview, endLevel), (Store.ImproveLvUp(card, gained, true), card.strengthenLevel));
    }

    [Fact]
    public void Chains_leave_mega_forms_out_and_know_where_they_fork()
    {
        Assert.Equal([Kilnail, Furnasc, Calderax], Store.F_GetAllPetModeNameList(Furnasc));
        Assert.Equal([MegaCalderax], Store.GetMegaIdList(Kilnail));
        Assert.Equal(
            (true, false, false),
            (Store.IsNormalEvoTop(Calderax), Store.IsNormalEvoTop(Furnasc), Store.IsExistMega(Tuftle))
        );
        Assert.Equal([Frondeer, Frondeer + 1, Frondeer + 2], Store.GetPetModeEvolutionList(Frondeer + 1));
        Assert.Equal([Tuftle, Tuftle + 1], Store.GetPetModeNameList(Tuftle + 1));

        // The branch id selects one path through the fork, so the siblings Gourdle + 1 and + 3 are
        // missing from the chain. F_GetBranchList then finds all three at the fork itself and none
        // further along.
        var chain = Store.F_GetAllPetModeNameListByBranchId(Gourdle + 2);
        var (fork, branches) = Store.F_GetBranchList(Gourdle, chain);

        Assert.Equal([Gourdle, Gourdle + 2], chain);
        Assert.Equal([Gourdle, Gourdle + 1, Gourdle + 2, Gourdle + 3], [fork, .. branches]);
        Assert.Empty(Store.F_GetBranchList(Gourdle + 2, chain).Value);
    }

    /// <summary>
    /// In the first row the level 9 card leads, followed by card 1 with its 2 stars. Card 4 has
    /// fewer stars than card 2 but is pulled forward to join its own kind.
    /// </summary>
    [Theory]
    [InlineData(0, false, "3 1 4 2")]
    [InlineData(3, false, "2 4 1 3")]
    [InlineData(0, true, "1 4 2 3")]
    [InlineData(4, true, "1 2 3 4")]
    public void Lists_are_sorted_and_then_gathered_by_kind(int sortType, bool isTwoTab, string expected)
    {
        List<Card> cards = [Creature(1, Kilnail), Creature(2, Frondeer), Creature(3, Tuftle, 9), Creature(4, Kilnail)];
        (cards[0].star, cards[1].star) = (2, 1);

        Assert.Equal(
            expected,
            string.Join(
                ' ',
                JxCharacterDataMgr.SortCardListBySortType(sortType, cards, isTwoTab).Select(card => card.id)
            )
        );
    }

    /// <summary>
    /// Quality 11 shows no step and 14 shows 3. An empty name is replaced by that of the colour,
    /// and 25 appears as a whole.
    /// </summary>
    [Theory]
    [InlineData("Ember", 11, "Ember")]
    [InlineData("Ember", 14, "Ember+3")]
    [InlineData("", 9, "Superb+2")]
    [InlineData("Ember", 25, "Ember+25")]
    public void A_name_shows_its_steps_above_the_colour(string name, int quality, string expected)
    {
        var label = new SceneObject("Name").Add<Label>();

        JxCharacterDataMgr.SetNameByQuality(name, quality, label);

        Assert.Equal(expected, label.Text);
    }
}
