/*
 * Fishes at level 8, where a creature on the hook leads to a battle, and checks the refusals at
 * level 7 and without vigour. The successful test leaves its battle open over a restart and ends
 * it with a catch.
 */
namespace Fernreach.Journeys.Creatures.Catching;

public sealed class AnglingJourneys
{
    [Fact]
    public void What_takes_the_hook_is_fought_and_caught_and_a_battle_left_open_waits_for_a_restart()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.JustReached(8));
        var (creatures, vigour) = (game.CreatureCount(), Vigour(game));
        game.Fish();
        Assert.True(game.Read(() => JxBattleDataMgr.Battle is { m_isCanCatch: true, m_currGrassId: 0 }));
        // Fishing must cost at least 2 vigour and not take it below zero: from 10, a rest of 0 to
        // 8 passes.
        Assert.InRange(Vigour(game), 0, vigour - 2);

        game.Restart().Click("Confirm").AtCommand().CatchWithSureOrb().Click("Keep").LeaveBattle().OnFoot();
        Assert.Equal(creatures + 1, game.CreatureCount());
    }

    [Fact]
    public void Whoever_is_too_young_for_a_rod_is_told_so()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.JustReached(7));
        game.TalkTo(TalkingSteps.Angler).HearOut().WaitFor("Fishing opens at level 8");
    }

    [Fact]
    public void Without_vigour_no_rod_is_lent()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Get<Inventory>().UseUp((int)ItemId.E_TIRED, 200)
        );
        game.TalkTo(TalkingSteps.Angler).HearOut().WaitFor("You have no vigour left");
    }

    private static int Vigour(Game game) => game.Read(() => JxPlayer.sharedInstance.GetTired());
}
