/*
 * Checks how statuses act over whole battle turns: what they take or give, when they run out, what
 * they announce and which actions they block. A test places a status with Receive or plays a move
 * with Use, lets PassTurns carry the battle on, then reads HP, buff lists or the collected Tips.
 * Hero, Foe and these helpers come from MoveTest, and xUnit builds a new instance of the class for
 * every case. Several tests also step the game loop before they read Tips or a delayed hit.
 */
using static Fernreach.Tables.Moves.Characteristic;

namespace Fernreach.Client.Tests.Battle;

public class StatusTests : MoveTest
{
    // Both units have 100 of 160 HP.
    [Theory]
    [InlineData(BuffType.Burn, NONE, 80, 100)]
    [InlineData(BuffType.Burn, Heatproof, 90, 100)]
    [InlineData(BuffType.Burn, MagicGuard, 100, 100)]
    [InlineData(BuffType.Poison, NONE, 80, 100)]
    [InlineData(BuffType.Poison, PoisonHeal, 120, 100)]
    [InlineData(BuffType.PartiallyTrapped, NONE, 80, 100)]
    [InlineData(BuffType.Curse, NONE, 60, 100)]
    [InlineData(BuffType.BadDreams, NONE, 100, 100)]
    [InlineData(BuffType.LeechSeed, NONE, 80, 120)]
    [InlineData(BuffType.LeechSeed, MagicGuard, 100, 100)]
    [InlineData(BuffType.Ingrain, NONE, 110, 100)]
    public void A_status_acts_at_the_end_of_the_turn(BuffType status, Characteristic own, int ownerHp, int creatorHp)
    {
        // Starting below the maximum leaves room for gains as well as losses. The shares are of
        // the full 160: Burn takes an eighth (20), Heatproof halves that to 10, Curse takes a
        // quarter (40) and Ingrain gives a sixteenth (10).
        SetHp(Hero, 100);
        SetHp(Foe, 100);
        Foe.SetDefaultCharacteristicId(own);
        // Hero is passed as the creator, so LeechSeed can pay it the 20 HP that Foe loses;
        // MagicGuard stops the loss and the gain with it. BadDreams takes nothing because Foe is
        // awake.
        Foe.Receive(status, Hero);
        PassTurns();
        Assert.Equal((ownerHp, creatorHp), (Foe.GetCurrHp(), Hero.GetCurrHp()));
    }

    [Fact]
    public void Toxic_poison_grows_until_its_owner_faints_and_nobody_is_then_said_to_be_cured()
    {
        Use(Hero, SkillId.Toxic);
        List<long> losses = [];
        for (var turn = 0; turn < 6; turn++)
        {
            PassTurns();
            losses.Add(Lost(Foe));
        }
        // The losses are running totals. The steps grow by 10 a turn (10, 20, 30, 40, 50); the
        // sixth would be 60, but only 10 HP are left, so the total stops at 160.
        Assert.Equal([10, 30, 60, 100, 150, 160], losses);
        Assert.Equal(JxEntityBattleState.E_DEAD, Foe.GetBattleState());
        Assert.DoesNotContain("BATTLE_DLG_BUFFER_12", Tips);
    }

    [Theory]
    [InlineData(BuffType.Burn, "BATTLE_DLG_10010", "BATTLE_DLG_BUFFER_04")]
    [InlineData(BuffType.Paralysis, "BATTLE_DLG_10001")]
    public void A_status_is_announced_once_and_before_its_first_harm(BuffType status, params string[] lines)
    {
        Foe.Receive(status, Hero);
        PassTurns();
        GameLoop.StepFor(1);
        // The whole list is compared in order, so a repeated announcement, or harm reported ahead
        // of it, fails the case. Paralysis adds no harm line.
        Assert.Equal(lines, Tips);
    }

    [Fact]
    public void A_status_lasts_its_turns_and_a_restart_does_not_rewind_them()
    {
        List<BuffType> cleared = [];
        Messenger.AddListener<JxCharacterEntity, BuffType>(JxMacro.CST_BATTLE_CLEAR_SPE_EXC_DEBUFF, (_, type) =>
            cleared.Add(type)
        );
        Foe.Receive(BuffType.Taunt, Hero, turns: 3);
        PassTurns(2);
        // Two of the three turns are gone when Taunt arrives again. Had it started afresh, it
        // would outlast the next turn; instead the first count runs on and ends there, with a
        // single clearing message.
        Foe.Receive(BuffType.Taunt, Hero, turns: 3);
        Assert.Empty(cleared);
        PassTurns();
        Assert.Equal([BuffType.Taunt], cleared);
        Assert.Empty(Foe.m_buffList);
    }

    [Theory]
    [InlineData(Characteristic.NONE, "BATTLE_DLG_10004")]
    [InlineData(Characteristic.Contrary, "BATTLE_DLG_10015")]
    public void A_lowered_stage_is_announced_as_the_unit_takes_it(Characteristic trait, string tip)
    {
        Foe.SetDefaultCharacteristicId(trait);
        Foe.Receive(BuffType.DecreasePhysicalAtkLv, Hero, -1);
        GameLoop.StepFor(0.7f);
        Assert.Equal(tip, Tips[^1]);
    }

    [Theory]
    [InlineData(BuffType.DecreasePhysicalAtkLv, -2, "BATTLE_STAGE_LIMIT_1001")]
    [InlineData(BuffType.IncreaseSpeedLv, 2, "BATTLE_STAGE_LIMIT_2005")]
    public void A_stage_at_its_limit_is_not_said_to_move(BuffType status, int stages, string tip)
    {
        // At two stages a use, three uses reach 6, and the limit line must still be absent then.
        // The fourth use can't move the stage and brings the line.
        for (var use = 0; use < 4; use++)
        {
            Assert.DoesNotContain(tip, Tips);
            Foe.Receive(status, Hero, stages);
            GameLoop.StepFor(0.7f);
        }
        Assert.Equal(tip, Tips[^1]);
    }

    [Theory]
    [InlineData(BuffType.PerishSong, 4, 0, false)]
    [InlineData(BuffType.Wish, 2, 130, false)]
    [InlineData(BuffType.Yawn, 2, 50, true)]
    public void Some_statuses_act_when_they_run_out(BuffType status, int turns, int hp, bool isAsleep)
    {
        SetHp(Foe, 50);
        Foe.Receive(status, Hero, turns: turns);
        // Stopping one turn short proves that nothing happens early. On the last turn PerishSong
        // takes all HP, Wish adds 80 (half of 160) to the 50, and Yawn turns into Sleep.
        PassTurns(turns - 1);
        Assert.Equal((50, false), (Foe.GetCurrHp(), Foe.Has(BuffType.Sleep)));
        PassTurns();
        Assert.Equal((hp, isAsleep), (Foe.GetCurrHp(), Foe.Has(BuffType.Sleep)));
    }

    [Theory]
    [InlineData(BuffType.Sleep, SkillId.Tackle, "BATTLE_TIP_0010")]
    [InlineData(BuffType.Sleep, SkillId.Snore, null)]
    [InlineData(BuffType.Freeze, SkillId.Tackle, "BATTLE_TIP_0011")]
    [InlineData(BuffType.Freeze, SkillId.FlameWheel, null)]
    [InlineData(BuffType.Flinch, SkillId.Tackle, "BATTLE_TIP_018")]
    [InlineData(BuffType.HealBlock, SkillId.Absorb, "BATTLE_TIP_009")]
    public void A_status_can_cost_the_action_but_not_its_pp(BuffType status, SkillId id, string? reason)
    {
        Hero.Receive(status, Foe);
        var move = Use(Hero, id);
        // A null reason means that the move goes through: Foe is hurt, one PP is spent and the
        // ordinary line of use appears. With a reason, there is neither damage nor cost.
        Assert.Equal((reason == null, reason == null ? 1 : 0), (Lost(Foe) > 0, Spent(move)));
        Assert.Contains(reason ?? "BATTLE_DLG_003", Tips);
    }

    [Fact]
    public void A_rampage_is_paid_for_once_and_ends_in_confusion()
    {
        // The large HP pool keeps Foe standing through three hits, so the rampage can't end early
        // for lack of a target. ContinuousSkill comes from the first use, which is why the loop
        // tests it afterwards.
        Foe.SetDefaultHp(5000);
        do
        {
            Use(Hero, SkillId.Thrash);
            PassTurns();
        } while (Hero.Has(BuffType.ContinuousSkill));
        Assert.InRange(Foe.InjuryList.Count, 2, 3);
        Assert.Equal((1, true), (Spent(Teach(Hero, SkillId.Thrash)), Hero.Has(BuffType.Confused)));
    }

    [Fact]
    public void A_foretold_hit_lands_two_turns_later()
    {
        var move = Use(Hero, SkillId.FutureSight);
        PassTurns(2);
        Assert.Equal(0, Lost(Foe));
        PassTurns();
        GameLoop.StepFor(1.5f);
        Assert.Equal((1, 1), (Foe.InjuryList.Count, Spent(move)));
        // The pending hit is kept on Hero's player entity rather than on the unit, so that list
        // has to be empty once the hit has landed.
        Assert.Empty(Hero.m_playerEntity.m_buffList);
    }
}
