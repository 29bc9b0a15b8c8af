/*
 * Plays a duel between two clients through a DuelRelay on the loopback address. Each test starts
 * the relay first, joins a second client to the first and hands both the same match, whose teams
 * come from TeamOf. Enter then connects each client under its battle index as a token and gives
 * both the same random seed, since each computes the fight for itself. From there AwaitLink polls
 * until the relay or the screens show what the test waits for, with Answer making the moves in the
 * full duel.
 */
using static Fernreach.Journeys.Battle.TeamArranging;

namespace Fernreach.Journeys.Battle;

public sealed class DuelJourneys
{
    /// <summary>
    /// True from the moment the skill panel is shown until it is hidden or Answer has acted on it,
    /// so one question gets one move.
    /// </summary>
    private static bool s_isAsked;

    [Fact]
    public void Two_clients_replay_the_same_duel_through_faints_and_replacements()
    {
        using var relay = new DuelRelay();
        using var first = Game.Start(PreparedSave.FirstRoute);
        var second = first.Join(PreparedSave.FirstRoute, "Rival");
        // The battle indexes 1 and 2 must agree with the tokens given to Enter below, because the
        // relay orders its links by token.
        var match = new PVPGetBattleSC { teams = { TeamOf(first, 1, Kilnail), TeamOf(second, 2, Puddlit) } };
        Game[] both = [Enter(first, match, relay.Port, "1"), Enter(second, match, relay.Port, "2")];

        // The condition does work as well as test: each poll lets both clients answer, until the
        // relay has heard a result from both.
        AwaitLink(first, () =>
        {
            Array.ForEach(both, Answer);
            return relay.Results is not null;
        });

        // Sorted because either side may win; what matters is that one client reports 1 and the
        // other 2.
        Assert.Equal([1, 2], relay.Results!.Order());
        // Element 0 is the command of battle index 1, so the first client must have sent in a
        // replacement at least once.
        Assert.Contains(relay.Rounds, round => round[0].type == (int)JxBattleActionType.CHANGE_RB);
        // What one client holds of its own side must be what the other holds of its target, in hit
        // points and in order, for every round.
        Assert.All(relay.Rounds, round =>
        {
            Assert.Equal(round[0].selfState.Select(unit => unit.hp), round[1].targetState.Select(unit => unit.hp));
            Assert.Equal(round[0].targetState.Select(unit => unit.hp), round[1].selfState.Select(unit => unit.hp));
        });
        // Both generators began at 11 in Enter, so a client that had drawn differently along the
        // way would be likely to show here.
        Assert.Equal(first.Read(() => JxGameUtils.F_GetRandomSeed()), second.Read(() => JxGameUtils.F_GetRandomSeed()));
    }

    [Fact]
    public void An_emote_appears_at_its_senders_bar_on_both_screens_and_the_next_has_to_wait()
    {
        using var relay = new DuelRelay();
        using var first = Game.Start(PreparedSave.FirstRoute);
        var second = first.Join(PreparedSave.FirstRoute, "Rival");
        var match = new PVPGetBattleSC { teams = { TeamOf(first, 1, Kilnail), TeamOf(second, 2, Puddlit) } };
        Game[] both = [Enter(first, match, relay.Port, "1"), Enter(second, match, relay.Port, "2")];
        AwaitLink(first, () => both.All(game => game.Sees("What will")));

        // The relay answers only when it has a command from each client, so both must send an
        // emote before either sees one.
        first.Click("BaseFaceBtn").Click("Hello");
        second.Click("BaseFaceBtn").Click("Thanks");

        // Paused, so that the wait between two emotes does not run out while the answer is on its way.
        Array.ForEach(both, game => game.Run(() => Clock.TimeScale = 0));
        AwaitLink(first, () => both.All(game => game.Sees("good match") && game.Sees("for the match")));

        // The first client's "Hello" reads "good match": at the player's own bar on its screen, at
        // the enemy's bar on the other.
        Assert.Contains("good match", first.TextOf("PlayerHpBar/chat"));
        Assert.Contains("good match", second.TextOf("EnemyHpBar/chat"));
        second.Click("BaseFaceBtn").Click("Oops").WaitFor("Wait a moment");
    }

    /// <summary>The link does not hold the clock, so its threads are given time.</summary>
    private static void AwaitLink(Game game, Func<bool> isDone) =>
        game.WaitUntil(
            () =>
            {
                Thread.Yield();
                return isDone();
            },
            "the fight server",
            seconds: 900
        );

    private static PVPTeam TeamOf(Game game, int battleIndex, int lead)
    {
        var duellist = new PVPPlayer
        {
            playerId = game.PlayerId,
            battleIndex = battleIndex,
            name = game.Name,
            modelName = "rbg_hero_rowan",
        };
        // Two creatures, so that a lead that faints has one to replace it.
        game.Edit(player =>
            duellist.defCards.AddRange([
                player.Recruit(lead, 20, SkillId.Ember),
                player.Recruit(Frondeer, 20, SkillId.Ember),
            ])
        );
        return new() { players = { duellist } };
    }

    private static Game Enter(Game game, PVPGetBattleSC match, int port, string token) =>
        game.Run(() =>
        {
            // The listeners are in place before GoBattle, or the first showing of the skill panel
            // could go unheard.
            Messenger.AddListener(JxMacro.CST_BATTLE_SHOW_SKILL_PANEL, () => s_isAsked = true);
            Messenger.AddListener(JxMacro.CST_BATTLE_HIDE_SKILL_PANEL, () => s_isAsked = false);
            TcpLcMgr.LuanchTcpLC("127.0.0.1", port, token);
            JxGameUtils.CreateGameRandom(11);
            JxInstanceItem.GoBattle(match, isPrivatePvp: true, isFairBattle: false);
        });

    /// <summary>Uses the first move when asked for one, and lets the time for any other question run out.</summary>
    private static void Answer(Game game) =>
        game.Run(() =>
        {
            if (JxBattleEntityManager.GetInstance()?.m_changeRBQueryFlag == true)
                Messenger.Broadcast(JxMacro.RTP_OP_TIME_OUT);
            // With no fighter to command the flag stays set, and a later poll tries again.
            if (!s_isAsked || JxBattleEntityManager.GetCurrPlayerEntity() is not { } hero)
                return;
            // Cleared before the broadcast, so that a panel shown in the course of it raises the
            // flag anew instead of having it wiped.
            s_isAsked = false;
            hero.SetBattleActionInfo(JxBattleActionType.USE_SKILL, hero.m_activeSkillInfoList[0]);
            Messenger.Broadcast(JxMacro.CST_BATTLE_DO_MANUAL_SKILL, hero);
        });
}
