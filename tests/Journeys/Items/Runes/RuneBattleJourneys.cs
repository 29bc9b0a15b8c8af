/*
 * Measures what runes and held items do to damage by fighting the same battle five times, once
 * without equipment and four times with one thing added. Damage starts a fresh game with a fixed
 * attacker, lets the caller equip it, and returns the health that one move takes from the foe. The
 * test divides by the result of the bare run, so what the battles have in common cancels out and
 * the effect of the equipment is left.
 */
using static Fernreach.Harness.RuneSteps;

namespace Fernreach.Journeys.Items.Runes;

public sealed class RuneBattleJourneys
{
    private const int Level = 100;
    private const int Calderax = 171900005;
    private const int SparringBand = 100600102;
    private const int MasterworkSparringBand = 100630102;

    [Fact]
    public void Runes_and_grades_change_the_damage_as_their_texts_say()
    {
        var plain = Damage(_ => { }, out var attack);
        // At level 10 the Fang adds 30 Attack, and the Eye 9% to the power of moves.
        var fang = Damage(player => player.WearRunes(10, [RuneId(1, 2, 5)]), out _);
        var eye = Damage(player => player.WearRunes(10, [RuneId(1, 4, 5)]), out _);
        var band = Damage(player => player.HoldItem(SparringBand), out _);
        var masterwork = Damage(player => player.HoldItem(MasterworkSparringBand), out _);

        // A flat bonus must first be turned into a ratio: with 300 Attack, 30 more should give 330
        // / 300 = 1.1 times the damage, give or take 0.03.
        Assert.Equal((attack + 30) / attack, fang / plain, 0.03);
        Assert.Equal(1.09, eye / plain, 0.02);
        Assert.Equal(1.2, band / plain, 0.02);
        Assert.Equal(1.32, masterwork / plain, 0.02);
    }

    /// <summary>What one Brawl move of a given creature, which always acts first, takes from a sturdy opponent.</summary>
    private static double Damage(Action<Player> equip, out double attack)
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            var roster = player.Get<Roster>();
            var card = roster.Edit(roster.All[0].id);
            (card.level, card.personalityId, card.characteristicId) = (Level, 0, 0);
            card.individualAbility.ForEach(talent => talent.value = Roster.MaxIndividualValue);
            // The move learned next is then the only one, which matters because UseMove is not
            // told which to use.
            card.skills.Clear();
            roster.Learn(card, [(int)SkillId.BrickBreak]);
            equip(player);
            roster.Heal(card);
        });
        attack = game.Server.Dispatcher.Tables.StatsOf(game.Team()[0]).m_physicalDmg;
        var before = FoeHealth(game.FightWild(Calderax));
        return before - FoeHealth(game.UseMove());
    }

    /// <summary>
    /// The foe is told apart by its level alone, so a foe of level 100, or a second unit of another
    /// level, would make Single throw.
    /// </summary>
    private static long FoeHealth(Game game) =>
        game.Read(() =>
            JxBattleDataMgr.SharedInstance.GetFightingEntityList().Single(unit => unit.m_lv != Level).GetCurrHp()
        );
}
