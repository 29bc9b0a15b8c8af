/*
 * Checks when story scenes begin, that they end cleanly and that they are not lost or repeated.
 * The tests set the task log to a chosen point, clear the list of scenes in Guidance so that those
 * in the prepared save count as unseen, and put the player at the spot where a scene is due. A
 * known line of dialogue then serves as the sign that the right scene is playing. Task, map and
 * position must fit together, which is why the set-up comes before the player is placed.
 */
namespace Fernreach.Journeys.Quests.Cutscenes;

public sealed class SceneJourneys
{
    private const int FirstTrainerTask = 130100030;
    private const int ChampionTask = 130100320;
    private const int MeadowWay = 110700001;
    private const int Rimecrest = 110700004;
    private const int Glimmerdeep = 110700005;
    /// <summary>
    /// The start of the farewell scene's dialogue at the gate, enough to tell it from other talk.
    /// </summary>
    private const string FirstLine = "I had a speech";
    private static readonly Vector3 Square = new(24, 0, 22);

    /// <summary>In Millbrook, where the Champion is welcomed.</summary>
    private static readonly Vector3 Green = new(22, 0, 18);
    private static readonly Vector3 Gate = new(24, 0, 30);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_scene_skipped_or_watched_gives_the_world_back_and_never_plays_again(bool skip)
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<TaskLog>().SkipStoryTo(FirstTrainerTask);
            player.Get<Guidance>().State.Scenes.Clear();
        });
        game.OnFoot().PlaceAt(Gate).WaitFor(FirstLine);
        if (skip)
            game.Click("Skip");
        game.WaitFor(() => UICinema.GetUICinema == null, seconds: 60);

        // The figures created for the scene must be gone, whether it was skipped or ran to its
        // end.
        Assert.Empty(game.Read(() => ActionControl_NPCCreate.v_AllCloneEntity.Keys.ToArray()));
        // Walking eight units from the gate to the square shows that the player has control again
        // and that nothing blocks the way.
        game.WalkTo(Square);
        Assert.True(Vector3.Distance(Square, game.PlayerPosition()) < 1);

        // The scene list is not cleared this time, so the same spot must stay quiet. Three seconds
        // are allowed for a scene to start wrongly.
        game.Restart().OnFoot().PlaceAt(Gate).Pass(3);
        Assert.False(game.Read(() => DialogueMgr.Instance.IsPlaying));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_way_to_a_task_goes_on_after_the_scene_that_interrupts_it(bool skip)
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<TaskLog>().SkipStoryTo(FirstTrainerTask);
            player.Get<Guidance>().State.Scenes.Clear();
        });
        // One click on the task sets the player walking. Nothing is pressed again apart from Skip,
        // so reaching the next map shows that the interrupted walk resumed by itself.
        game.OnFoot().Click("Tasks/Grid/CityTaskItem").WaitFor(FirstLine, 30);
        if (skip)
            game.Click("Skip");
        game.WaitFor(() => JxSceneDataMgr.currentSceneId == MeadowWay, seconds: 60);
    }

    [Theory]
    [InlineData(130100258, Glimmerdeep, "Shh!")]
    [InlineData(ChampionTask, Rimecrest, "Found it!")]
    public void A_scene_comes_on_the_way_from_the_last_task(int task, int area, string line)
    {
        // Each area has its own starting point, from which the way to the task leads through the
        // place of the scene.
        var start = area == Glimmerdeep ? new Vector3(36, 0, 49) : new Vector3(33, 0, 61);
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            player.Get<TaskLog>().SkipStoryTo(task);
            player.Get<Guidance>().State.Scenes.Clear();
        });
        game.OnFoot().TravelTo(area).OnFoot().PlaceAt(start).Click("Tasks/Grid/CityTaskItem").WaitFor(line, 30);
    }

    /// <summary>The story sends nobody back, so a scene that is not played then is never seen.</summary>
    [Theory]
    [InlineData(130100256, Glimmerdeep, 29, 46, "Shh!")]
    [InlineData(130100316, Rimecrest, 34, 64.5f, "Found it!")]
    [InlineData(ChampionTask, WorldIds.FirstArea, 22, 17, "I saw them first")]
    public void A_scene_begins_with_its_task_for_whoever_is_there_already(
        int taskBefore,
        int area,
        float x,
        float z,
        string line
    )
    {
        const int Ylva = 110400929;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            player.Get<TaskLog>().SkipStoryTo(taskBefore);
            // Filling the progress up to its target makes the task ready to hand in. Handing it in
            // is what begins the next task, and with it the scene, while the player already stands
            // in place.
            player.Get<TaskLog>().MainTask!.progress = player.Get<TaskLog>().MainTask!.target;
            player.Get<Whereabouts>().MoveTo(area);
            player.Get<Guidance>().State.Scenes.Clear();
        });
        game.OnFoot().PlaceAt(new(x, 0, z)).Pass(1);
        // In Rimecrest the task is handed in by talking to the character there; in the other cases
        // the entry in the task list leads to the same thank-you window.
        if (area == Rimecrest)
            game.Click($"{Ylva}/InteractionFlagBtn").HearOut().Click("Hand in");
        else
            game.Click("Tasks/Grid/CityTaskItem");
        game.Click("Thank you").WaitFor(line, 30);
    }

    [Fact]
    public void Nobody_leaves_the_village_before_its_farewell()
    {
        const int NurseTask = 130100020;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<TaskLog>().SkipStoryTo(NurseTask);
            player.Get<Guidance>().State.Scenes.Clear();
        });
        // While the nurse's task is open, walking on from the gate gives only the notice that the
        // way is closed. Once it is handed in, the same spot must start the farewell.
        game.OnFoot().PlaceAt(Gate).Hold(Key.W, 3).WaitFor("not open");
        game.TalkTo(TalkingSteps.TownNurse).HearOut().Click("Hand in").Click("Thank you").OnFoot();
        game.PlaceAt(Gate).WaitFor(FirstLine);
    }

    [Fact]
    public void Whoever_was_led_past_a_scene_sees_it_when_they_walk_by_themselves_again()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            player.Get<TaskLog>().SkipStoryTo(ChampionTask);
            player.Get<Whereabouts>().MoveTo(Rimecrest);
            player.Get<Guidance>().State.Scenes.Clear();
        });
        // In this state the player is being led, so passing through the scene's place must not
        // start it.
        game.OnFoot().Run(() => JxMainPlayerController.SharedInstance!.SetTeamState(true, false, null));
        game.PlaceAt(new(28, 0, 65)).Pass(1).PlaceAt(new(28, 0, 69)).Pass(1);
        Assert.False(game.Read(() => DialogueMgr.IsSceneOn));
        // The player is not moved again after being released, so the scene has to begin from the
        // place already reached.
        game.Run(() => JxMainPlayerController.SharedInstance!.SetTeamState(false, false, null))
            .WaitFor("Found it!", 30);
    }

    [Fact]
    public void A_scene_that_was_missed_still_plays_while_its_task_is_the_current_one()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<TaskLog>().SkipStoryTo(FirstTrainerTask);
            player.Get<Guidance>().State.Scenes.Clear();
        });
        // Changes the progress in the client's copy of the task and not through Edit. The task is
        // still the current one, so the scene at the gate must play even though progress has been
        // made.
        game.OnFoot().Run(() => JxTaskController.GetInstance().GetMainTask()!.progress = 1);
        game.PlaceAt(Gate).WaitFor(FirstLine);
    }

    [Fact]
    public void The_place_that_a_traveller_has_left_begins_no_scene_on_the_next_map()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Get<Guidance>().State.Scenes.Clear());
        // Green belongs to Millbrook, but here its coordinates are taken up on the Rimecrest map,
        // just before the journey home.
        game.OnFoot().TravelTo(Rimecrest).OnFoot().PlaceAt(Green).Pass(1);
        game.Click("The Way Home").Click("Confirm").WaitFor(() => DialogueMgr.IsSceneOn, seconds: 60);
        // The end is awaited only after the start has been seen; alone, this condition would hold
        // before any scene had begun.
        game.WaitFor(() => !DialogueMgr.IsSceneOn, seconds: 90);
    }
}
