/*
 * Checks how creatures in the grass are met, both the hidden ones and those that can be seen
 * walking about. Hidden ones are met by walking into the grass or stirring it. Visible ones are
 * met by contact, which the tests bring about by placing the player or the creature. Edit changes
 * the server's player, sometimes so that client and server disagree on purpose, and Wanderers
 * supplies the ids that tell newcomers from those already out.
 */
using static Fernreach.Journeys.World.WorldSteps;

namespace Fernreach.Journeys.Creatures.Catching;

public sealed class EncounterJourneys
{
    private const int SureOrb = 100200004;

    private static JxMainPlayerController Hero => JxMainPlayerController.SharedInstance!;

    [Fact]
    public void A_creature_is_met_in_the_grass_and_caught_and_the_player_walks_on_at_once()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Inventory>().Grant(SureOrb, 1));
        game.WalkIntoGrass().CatchWithSureOrb();
        game.Click("Keep").Click("Continue").OnFoot();
        game.Edit(player => Assert.Equal(2, player.Get<Roster>().All.Count));
        Assert.NotEqual(game.PlayerPosition(), game.Hold(Key.D, 0.2f).PlayerPosition());
    }

    [Fact]
    public void A_catch_for_which_the_team_has_no_room_is_said_to_go_into_storage()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            // Counts from 1 because the save already has one creature: were there six places, five
            // more would be granted.
            for (int members = 1; members < FormationText.Places; members++)
                player.Get<Roster>().Grant(player.Get<Roster>().All[0].cardId, 5);
            player.Get<Inventory>().Grant(SureOrb, 1);
        });
        game.FightWild().CatchWithSureOrb().Click("Keep").WaitFor("goes into storage");
    }

    [Fact]
    public void An_encounter_that_the_server_refuses_lets_the_player_walk_on()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).TravelTo(FirstRoute);
        // Moves the player on the server alone. The client still stands on the first route, so the
        // server knows no such grass where it says the player is.
        game.Edit(player => player.Get<Whereabouts>().MoveTo(Town));
        game.StirGrass().WaitFor("no such grass").WaitFor(() => Hero.CheckState(CharacterState.IDLE));
    }

    [Fact]
    public void A_fainted_team_is_warned_and_meets_nobody()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Get<Formations>().Members().ForEach(card => card.hp = 0)
        );
        game.StirGrass().WaitFor("None of your creatures can fight");
        Assert.False(game.Read(JxBattleManager.IsInBattleScene));
    }

    [Fact]
    public void Who_sets_out_for_a_creature_with_a_hurt_team_is_reminded_of_the_nurse_and_goes_at_the_next_click()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Roster>().Edit(player.Get<Formations>().Members()[0].id).hp = 1;
            player.Get<Whereabouts>().MoveTo(FirstRoute);
        });
        // The pause gives a walk that started by mistake time to show before the check that there
        // is none.
        game.OnFoot().Click("PetMeet/List/Grid/insItem0").WaitFor("Your team is hurt.").Pass(0.5f);
        Assert.False(game.Read(() => Hero.CheckState(CharacterState.PATHFINDING)));
        game.Click("PetMeet/List/Grid/insItem0").WaitFor(() => Hero.CheckState(CharacterState.PATHFINDING));
    }

    [Fact]
    public void A_visible_creature_fights_when_touched_and_others_come_out_in_time_or_after_the_last()
    {
        using var game = Game.Start(PreparedSave.WellStocked).TravelTo(FirstRoute).OnFoot();
        game.WaitFor(() => Scene.Find<GrassPetMode>() != null);
        int[] before = game.Read(Wanderers);
        // The creature may have moved on before the player gets there, so its place is read again
        // on each try, up to 50 times, until a battle begins.
        for (int tries = 0; tries < 50 && !game.Read(JxBattleManager.IsInBattleScene); tries++)
            game.PlaceAt(game.Read(() => Scene.FindAll<GrassPetMode>().Last().Object.Position + Vector3.Back * 0.5f))
                .Hold(Key.S, 0.3f);
        game.AtCommand();
        Assert.Equal(before.Length - 1, game.Read(Wanderers).Length);

        game.FightItOut().Run(JxBattleUICtrl.BackToCity).Skip(TimeSpan.FromMinutes(4));
        // Only ids that were not out at first count here: if three were out before, three new ones
        // must have come.
        game.WaitFor(() => Wanderers().Except(before).Count() == before.Length);
        game.Edit(player =>
        {
            var grass = player.Get<GrassCreatures>();
            int patch = grass.Here[0].grassId;
            // Out returns a new list, so Take can change the patch while the loop runs. The call
            // after the loop looks again, and the patch must have someone in it although the first
            // lot was taken.
            foreach (var card in Out())
                grass.Take(patch, card.id);
            Assert.NotEmpty(Out());

            List<GrassCard> Out() => grass.Here.FindAll(card => card.grassId == patch);
        });
    }

    [Fact]
    public void Creatures_that_stroll_about_give_whoever_comes_back_a_moment_until_they_walk()
    {
        using var game = Game.Start(PreparedSave.WellStocked).TravelTo(FirstRoute).OnFoot();
        game.WaitFor(() => Scene.Find<GrassPetMode>() != null);
        game.PlaceAt(game.Read(() => JxSceneMgr.Instance!.GetGrassArea(Out().v_GrassCard!.grassId)!.Position));
        // Opening and closing a window stands for coming back. Contact must have no effect then
        // until the player takes a step.
        game.Run(() => JxBackpackWindow.Create()).WaitFor("BackpackWindow").Press(Key.Escape);
        game.WaitFor(() => Attention.IsPlayerFree);
        Assert.False(IsRunInto());
        game.Hold(Key.S, 0.1f);
        Assert.True(IsRunInto());

        // This time the player stands still after the battle. The grace must hold at the first
        // check and have run out by itself at the second.
        game.AtCommand().FightItOut().LeaveBattle().OnFoot().Pass(5);
        Assert.False(IsRunInto());
        game.Pass(12);
        Assert.True(IsRunInto());

        static GrassPetMode Out() => Scene.Find<GrassPetMode>()!;

        // Moves the creature onto the player and not the other way round, because a step by the
        // player would end the grace under test. It is then set 3 units aside, so that the next
        // call makes a new contact.
        bool IsRunInto()
        {
            game.Run(() => Out().Object.Position = Hero.Object.Position).Pass(0.3f);
            game.Run(() => Out().Object.Position = Hero.Object.Position + Vector3.Right * 3).Pass(0.3f);
            return game.Read(JxBattleManager.IsInBattleScene);
        }
    }

    [Fact]
    public void A_creature_touched_without_vigour_says_so_and_fights_once_there_is_some()
    {
        using var game = Game.Start(PreparedSave.WellStocked).TravelTo(FirstRoute).OnFoot();
        game.WaitFor(() => Scene.Find<GrassPetMode>() != null);
        int vigour = game.Read(() => JxPlayer.sharedInstance.GetTired());
        // Takes away exactly what there is and gives the same amount back later: -40, then +40.
        game.Run(() => JxPlayer.sharedInstance.AddTired(-vigour));
        Touch("You have no vigour left");
        game.Run(() => JxPlayer.sharedInstance.AddTired(vigour)).Pass(3);
        Touch(null);
        game.AtCommand();

        // Touches a visible creature until the given text appears or, with null, until a battle
        // begins. The final assertion tells success from 50 tries that ran out.
        void Touch(string? answer)
        {
            for (int tries = 0; tries < 50 && !IsAnswered(); tries++)
                game.PlaceAt(
                        game.Read(() => Scene.FindAll<GrassPetMode>().First().Object.Position + Vector3.Back * 0.5f)
                    )
                    .Hold(Key.S, 0.3f);
            Assert.True(IsAnswered());

            bool IsAnswered() => answer != null ? game.Sees(answer) : game.Read(JxBattleManager.IsInBattleScene);
        }
    }

    [Fact]
    public void The_list_of_who_lives_nearby_leaves_out_those_who_sleep_at_this_hour()
    {
        using var game = Game.Start(PreparedSave.WellStocked).TravelTo(FirstRoute).OnFoot();
        int[] byDay = Away(12),
            byNight = Away(0);
        // Except looks one way only: at least one id listed at hour 12 must be missing at hour 0.
        Assert.NotEmpty(byDay.Except(byNight));

        int[] Away(int hour)
        {
            game.Edit(player => player.Get<Skies>().SetHour(hour));
            // The hour is set on the server, so the client needs time to take it over before its
            // list is read.
            game.Pass(40);
            return game.Read(() => JxSceneDataMgr.SharedInstance.SetUnCatchPetList.ToArray());
        }
    }

    private static int[] Wanderers() => [.. Scene.FindAll<GrassPetMode>().Select(pet => pet.v_GrassCard!.id)];
}
