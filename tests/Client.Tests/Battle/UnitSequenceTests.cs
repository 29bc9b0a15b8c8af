/*
 * Checks sequences that take game time or several calls: entering, fainting, a failed catch, a
 * substitute doll, mega evolution and flinching, and also how a unit is named and what PP it
 * starts with. A test triggers a change on a unit, steps the game loop to just before the expected
 * end, then steps past it, so the paired assertions bound the duration from both sides. Some
 * effects must show at once and others only after the animation, so the place of an assertion
 * between steps matters.
 */
using static Fernreach.Client.Battle.Units.JxEntityBattleState;

namespace Fernreach.Client.Tests.Battle;

public class UnitSequenceTests : BattleTest
{
    [Theory]
    [InlineData("Ylva", "Tester", "Ylva's Tester uses Ember!")]
    [InlineData("", "Tester", "The wild Tester uses Ember!")]
    [InlineData("Ylva", "Other", "Tester uses Ember!")]
    public void A_text_says_whose_creature_it_means_while_both_sides_have_one_of_that_name(
        string owner,
        string heroName,
        string text
    )
    {
        // Installed texts replace the bare keys that other tests find in Tips. The owner or the
        // word for a wild creature is put in only while both names match; the text's first letter
        // is then raised, so "the wild" becomes "The wild".
        Localization.Install(
            "Names",
            new Dictionary<string, string>
            {
                ["BATTLE_DLG_003"] = "{0} uses {1}!",
                ["BATTLE_NAME_OWNED"] = "{0}'s {1}",
                ["BATTLE_NAME_WILD"] = "the wild {0}",
            }
        );
        (Foe.m_mastersName, Hero.m_cardInfo.name) = (owner, heroName);
        Foe.Tip("BATTLE_DLG_003", "Ember");
        Hero.Tip("BATTLE_DLG_003", "Ember");
        Assert.Equal([text, $"{heroName} uses Ember!"], Tips);
    }

    [Fact]
    public void An_entry_takes_its_time_and_uses_up_a_healing_wish()
    {
        var next = Recruit(CampType.E_PLAYER, card => card.hp = 5);
        // The wish is stored on the player entity, not on the unit, so the newcomer can collect
        // it: HP goes from 5 to full and the mark is gone afterwards.
        next.m_playerEntity.SetNeedToHealingWish(true, true);
        next.DoAppear();
        // The entry must still be running at 1.7 seconds and be over by 2.1.
        GameLoop.StepFor(1.7f);
        Assert.Equal(E_APPEAR, next.GetBattleState());
        GameLoop.StepFor(0.4f);
        Assert.Equal(
            (E_PREPARE_TO_ATTACK, FullHp, false),
            (next.GetBattleState(), next.GetCurrHp(), next.m_playerEntity.IsNeedToDoHealingWish())
        );
    }

    [Fact]
    public void A_fainted_unit_frees_those_it_trapped_and_leaves_the_scene()
    {
        Hero.Receive(BuffType.PartiallyTrapped, Foe);
        Strike(Hero, Foe, 999);
        // Read before any game time passes: the trap goes with the death itself, whereas the line
        // and the removal from the scene are checked after 8.5 seconds.
        Assert.Empty(Hero.m_buffList);
        GameLoop.StepFor(8.5f);
        Assert.Contains("BATTLE_DLG_005", Tips);
        Assert.False(Foe.Object.IsActive);
    }

    [Fact]
    public void A_creature_that_breaks_free_goes_on_and_the_players_turn_is_spent()
    {
        int skips = 0;
        Messenger.AddListener(JxMacro.BATTLE_PLAYER_SKIP_THIS_TURN, () => skips++);
        Foe.ChangeToBeCatchedState(new() { catchRs = false }, default);
        // At 8 seconds the creature is still being caught and no turn is lost; by 10.5 it is ready
        // again and exactly one skip was sent. The fault about the missing trainer is expected.
        GameLoop.StepFor(8);
        Assert.Equal((E_BE_CATCHING, 0), (Foe.GetBattleState(), skips));
        Assert.Contains("no trainer", Assert.Single(TakeFaults()).Message);
        GameLoop.StepFor(2.5f);
        Assert.Equal((E_PREPARE_TO_ATTACK, 1), (Foe.GetBattleState(), skips));
    }

    [Theory]
    [InlineData(SkillId.Quash)]
    [InlineData(SkillId.AfterYou)]
    public void An_action_is_over_even_when_it_found_nobody_to_reorder(SkillId move)
    {
        Store.m_characterPriorityQ = [Hero.m_playerEntity];
        Store.m_isUseAfterYouCount = 1;
        Hero.SetCurrUseSkillInfo(Move(move));
        // With no targets there is nobody to move in the queue. Leaving the action must still take
        // Hero out of it, or the queue would go on holding a unit that has already acted.
        Hero.SetTargetList([]);
        Hero.ActiveSkillStateExit();
        Assert.True(Store.IsCharacterQueueEmpty());
    }

    [Fact]
    public void The_doll_stands_in_except_while_the_unit_acts_and_goes_when_broken()
    {
        Hero.Receive(BuffType.Substitute, Hero);
        Hero.CreateNewAvatar(JxCharacterEntity.DollModel, 0, isMega: false);
        // The locals hold on to both avatars, so the doll can still be checked after the unit has
        // lost its substitute.
        var (own, doll) = (Hero.m_RealAvatar, Hero.m_SubstituteAvatar!);
        Assert.Equal((false, true), (own.IsActive, doll.IsActive));
        Hero.HideSubstituteAvatar();
        Assert.Equal((true, false), (own.IsActive, doll.IsActive));
        // The doll is shown again before the reset. Otherwise the real avatar would be active
        // already, and the last check couldn't tell whether the reset brings it back.
        Hero.ShowSubstituteAvatar();
        Hero.CheckAndResetSubstitute();
        Assert.Equal((true, true, false), (own.IsActive, doll.IsDoomed, Hero.IsHaveSubstitute()));
    }

    [Fact]
    public void An_opponent_mega_evolves_from_its_turn_on_and_keeps_its_hp()
    {
        var form = JxCharacterDataMgr.SharedInstance.GetLocalCharacter("rb_monster_calderax_mega")!;
        var unit = SendOut(Recruit(CampType.E_ENEMY, card =>
            {
                // The card names the form and also carries a megaInfo entry with the same id.
                card.megaCardId = form.m_id;
                card.megaInfo.Add(
                    new()
                    {
                        megaCardId = form.m_id,
                        megaLevel = 1,
                        megaExp = 2,
                    }
                );
            }));
        Assert.False(unit.NpcsCanBeMega());
        // The unit and its card stay the same; moving the shared turn counter to 3 is what makes
        // evolution possible.
        JxBattleDataMgr.m_staTurnCount = 3;
        Assert.True(unit.NpcsCanBeMega());

        // Taken before the change, because afterwards the unit has another model and this one must
        // be inactive.
        var oldModel = unit.m_avatar;
        unit.DoMegaEvo();
        // Element and stats change as soon as DoMegaEvo returns, with HP kept at 160. IsMega
        // follows later: it is still false after 5.5 seconds.
        Assert.Equal((form.m_elementType1, FullHp), ((int)unit.m_element1, unit.GetCurrHp()));
        Assert.True(unit.GetCurrMagicalDamage() > 100);
        GameLoop.StepFor(5.5f);
        Assert.False(unit.IsMega());
        GameLoop.StepFor(1);
        Assert.Equal((form.m_name, false, false), (unit.m_characterName, oldModel.IsActive, unit.NpcsCanBeMega()));
        Assert.True(unit.AnimationIsPlaying("idle"));
    }

    [Fact]
    public void A_second_hit_starts_the_flinch_again()
    {
        Foe.CreateNewAvatar("rb_monster_kilnail", 0, isMega: true);
        // The times are fractions of the clip's real length, so the test holds for a clip of
        // another length. The model is created first to provide that clip.
        float flinch = Foe.m_animation!["hurt"]!.Length;
        Strike(Hero, Foe, 1);
        GameLoop.StepFor(flinch * 0.7f);
        Strike(Hero, Foe, 1);
        GameLoop.StepFor(flinch * 0.7f);
        // 1.4 lengths have passed since the first hit but only 0.7 since the second, so Foe is
        // still flinching only if the second hit restarted the clip. One more length makes 1.7 and
        // ends it.
        Assert.Equal(E_BE_HITTED, Foe.GetBattleState());
        GameLoop.StepFor(flinch);
        Assert.True(Foe.IsIdle());
    }

    [Theory]
    [InlineData(CampType.E_PLAYER, true)]
    [InlineData(CampType.E_ENEMY, false)]
    public void Only_the_players_creatures_bring_their_spent_pp(CampType camp, bool isSpent)
    {
        var unit = Recruit(camp, card =>
        {
            card.skills.Add(
                new()
                {
                    skillId = (int)SkillId.Ember,
                    pp = 1,
                    @using = true,
                }
            );
            card.skills.Add(new() { skillId = (int)SkillId.Tackle });
        });
        // Tackle isn't marked as in use, so only Ember may be taken over from the card. A player's
        // creature keeps the card's 1 PP, an enemy starts with the maximum.
        var move = Assert.Single(unit.m_activeSkillInfoList);
        Assert.Equal(isSpent ? 1 : move.m_maxPPVal, move.m_currPPVal);
    }
}
