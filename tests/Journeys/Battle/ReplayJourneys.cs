/*
 * Plays a whole battle several times and compares what was noted at the start of each turn. Record
 * hangs a listener on a battle that has already begun, the listener adds a line to TurnStarts, and
 * each Play returns a copy of those lines. One test varies the seed, the other the frame length
 * and the time scale.
 */
using static Fernreach.Journeys.Battle.TeamArranging;

namespace Fernreach.Journeys.Battle;

/// <summary>Networked battles rest on this: a battle is a function of its seed and its commands.</summary>
public sealed class ReplayJourneys
{
    private static readonly List<string> TurnStarts = [];

    [Fact]
    public void The_same_seed_gives_the_same_battle_and_another_seed_another()
    {
        static string[] Play(long seed)
        {
            using var game = Game.Start(PreparedSave.FirstRoute, player =>
                player.Field(
                    player.Recruit(Kilnail, 5, SkillId.Tackle, SkillId.Ember),
                    player.Recruit(Frondeer, 6, SkillId.Tackle, SkillId.Growl)
                )
            );
            return Record(game.FightTrainer(seed: seed)).FightItOut().Read(() => TurnStarts.ToArray());
        }

        string[] first = Play(7);

        Assert.True(first.Length > 3);
        Assert.Equal(first, Play(7));
        Assert.NotEqual(first, Play(8));
    }

    [Fact]
    public void Neither_the_frame_rate_nor_the_battle_speed_changes_a_battle()
    {
        static string[] Play(int framesPerSecond, float speed)
        {
            // A single creature with four different moves leaves nobody to switch in, so the
            // commands are the same in each run.
            using var game = Game.Start(PreparedSave.FirstRoute, player =>
                player.Field(
                    player.Recruit(Calderax, 26, SkillId.Sandstorm, SkillId.Toxic, SkillId.Growl, SkillId.Tackle)
                )
            );
            // At 60 frames a second the game advances about 16.7 ms a frame, at 30 about 33.3 ms.
            game.Sandbox.FrameLength = TimeSpan.FromSeconds(1.0 / framesPerSecond);
            Record(game.FightWild(Sparring.Bracklope, seed: 3)).Run(() => Clock.TimeScale = speed);
            return game.UseMove(0).UseMove(1).UseMove(2).UseMove(3).FightItOut().Read(() => TurnStarts.ToArray());
        }

        string[] plain = Play(30, 1);

        // Four moves are commanded by hand, so more than four lines show that the battle went on
        // past them.
        Assert.True(plain.Length > 4);
        Assert.Equal(plain, Play(60, 1));
        Assert.Equal(plain, Play(30, 1.5f));
        Assert.Equal(plain, Play(60, 1.5f));
    }

    /// <summary>
    /// The battle is started before this is called, so a turn that was announced earlier is not in
    /// the list.
    /// </summary>
    private static Game Record(Game game) =>
        game.Run(() => Messenger.AddListener<int>(JxMacro.CST_BATTLE_TURN_START, turn =>
            {
                // The generator's state stands beside the health because one draw too many shows
                // there at once, even while both units still have the same health.
                var health = JxBattleDataMgr.SharedInstance.GetFightingEntityList().Select(unit => unit.GetCurrHp());
                TurnStarts.Add(
                    $"turn {turn}: HP {string.Join('/', health)}, generator {JxGameUtils.F_GetRandomSeed()}"
                );
            }));
}
