/*
 * Breaks nine trait stones into shards and makes one new stone of them, all through the popups.
 * The expected counts are worked out from the same table row that the game uses, so they follow
 * when the numbers in it change.
 */
namespace Fernreach.Journeys.Items.Stones;

public sealed class StonePopupJourneys
{
    private const int TraitShard = 100500022;
    private const int TraitStone = 100500023;

    [Fact]
    public void Stones_are_broken_for_the_shards_that_make_another()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            var inventory = player.Get<Inventory>();
            var stones = inventory.State.Counts.Keys.Where(id =>
                inventory.Row(id).Kind == ItemType.E_CHARACTERISTIC_STONE
            );
            // The stones already held are set to zero first and the nine added after them, so that
            // breaking the most possible leaves none.
            player.Own([.. stones.Select(id => (id, 0)), (TraitStone, 9), (TraitShard, 0)]);
        });
        var tables = game.Server.Dispatcher.Tables;
        var trait = tables.Property.m_RbAbilityList.Single(row => row.m_rbAbilityStoneId == TraitStone);
        var name = tables.Item(TraitStone)!.m_name;

        // The search is given the name without its last word, and the full name must then turn up.
        game.OpenTraits()
            .Click("Stones/Confirm")
            .Click("Seek")
            .Fill("SeekPanel/Name", name[..^" Stone".Length])
            .Click("SeekPanel/Confirm");
        game.WaitFor(name).Click("ConfirmBtn").WaitFor(game.Wording("ACTIVITY_TITLE_555"));
        game.Click("Item_0")
            .Click("GetSprite")
            .Click("Break")
            .Click("Counter/Most")
            .Click("DecompositionPupop/Confirm");
        game.WaitFor("You have no trait stones.").WaitFor($"{9 * trait.m_decomposeNumber}/{trait.m_SynthesisNumber}");
        game.Click("ConfirmBtn")
            .Click("QueryWindow_UI_Root/Confirm")
            .WaitUntil(() => game.TextOf("Label_Num") == "1", "the stone");

        // If a stone broke into 5 shards and a new one took 30, then 45 - 30 = 15 would be left.
        Assert.Equal(
            (1, 9 * trait.m_decomposeNumber - trait.m_SynthesisNumber),
            (game.Restart().Held(TraitStone), game.Held(TraitShard))
        );
    }
}
