/*
 * Checks how the tasks that meet at one person are boiled down to a single mark, and where the
 * story's mark stays once a favour has been accepted. The first test needs no walking: it feeds
 * made-up task lists through the choice of a task, then its interaction type, then the sprite's
 * name. The second plays the situation in the world and looks at the mini map and at the plate
 * over the person's head.
 */
namespace Fernreach.Journeys.Quests.Tasks;

/// <summary>The marks over people's heads, and the one on the mini map.</summary>
public sealed class MarkJourneys
{
    private const int Saltmere = 110600003,
        Wattle = 110400926;

    private const int BeatWattle = 130100283,
        VisitMoss = 130100090,
        FindLetter = 130100117,
        ChooseStarter = 130100010,
        LostTelescope = 130600021,
        GullsForSprat = 130600022,
        BeatSkerry = 130600101;

    [Fact]
    public void The_mark_over_a_head_tells_what_there_is_to_do_there()
    {
        // Progress is measured against the target of 1 that MarkFor sets, so a running task at 1
        // is done and one at 0 is not: GullsForSprat goes from "main_unfinish" to "side_finish".
        // VisitMoss is "main_finish" even at 0, since going there is the task.
        const TaskState Offered = TaskState.TASK_STATE_NOTRECEIVE,
            Running = TaskState.TASK_STATE_RUN,
            Over = TaskState.TASK_STATE_COMPLETE;
        (string Mark, (int Id, TaskState State, int Progress)[] Tasks)[] cases =
        [
            ("", []),
            ("", [(GullsForSprat, Over, 1)]),
            ("side_receive", [(GullsForSprat, Offered, 0)]),
            ("main_unfinish", [(GullsForSprat, Running, 0)]),
            ("side_finish", [(GullsForSprat, Running, 1)]),
            ("main_unfinish", [(BeatSkerry, Running, 0)]),
            ("main_unfinish", [(BeatWattle, Running, 0)]),
            ("main_finish", [(BeatWattle, Running, 1)]),
            ("main_unfinish", [(ChooseStarter, Running, 0)]),
            ("main_finish", [(VisitMoss, Running, 0)]),
            ("main_unfinish", [(FindLetter, Running, 0)]),
            // Of several tasks the story's is first if it can go on here, then what is ready, then what is on offer.
            ("main_finish", [(GullsForSprat, Running, 1), (VisitMoss, Running, 0)]),
            ("side_finish", [(GullsForSprat, Running, 1), (LostTelescope, Offered, 0)]),
            ("side_receive", [(GullsForSprat, Running, 0), (LostTelescope, Offered, 0)]),
            ("main_unfinish", [(BeatWattle, Running, 0), (GullsForSprat, Running, 0)]),
        ];
        using var game = Game.Start(PreparedSave.FirstRoute);
        // The tasks stand on both sides of the comparison just so that a failure prints which case
        // it was; they are the same array and cannot differ.
        foreach (var (mark, tasks) in cases)
            Assert.Equal((mark, tasks), (MarkFor(tasks), tasks));

        string MarkFor((int Id, TaskState State, int Progress)[] tasks) =>
            game.Read(() =>
            {
                // The kind of task is looked up in the game's tables, so the cases need to give no
                // more than id, state and progress. An empty list goes the same way and must end
                // in an empty sprite name.
                var task = JxSceneNpcInfo.GetMapShowTaskData([
                    .. tasks.Select(task => new TaskData
                    {
                        id = task.Id,
                        taskId = task.Id,
                        type = JxTaskModelManager.GetInstance().Get(task.Id)!.questType,
                        State = task.State,
                        progress = task.Progress,
                        target = 1,
                    }),
                ]);
                return JxShowNameController.GetInteractionSpriteName(JxShowNameController.GetInteractionType(task));
            });
    }

    [Fact]
    public void An_accepted_favour_leaves_the_storys_mark_with_whom_the_story_leads_to()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Levels>().RaiseTo(26);
            var log = player.Get<TaskLog>();
            log.SkipStoryTo(BeatWattle);
            // Single insists that the log holds the telescope's task exactly once after the skip,
            // and stops the preparation otherwise.
            log.Finish(log.State.Tasks.Single(task => task.taskId == LostTelescope));
        });
        game.OnFoot().TravelTo(Saltmere).OnFoot();
        // Accepting the favour is the step under test: the mini map must go on pointing to Wattle,
        // whom the main task leads to, and not turn to the favour just taken.
        game.Run(() => JxTaskController.GetInstance().SendAcquireTaskMessage(GullsForSprat, null, true)).Pass(1);
        Assert.Equal(Wattle, game.Read(() => JxMiniMapMgr.Instance!.GetInChildren<JxTaskMapItem>()!.GetNpcId()));
        // From outside the area in which he offers a talk by himself.
        game.Run(() =>
                JxMainPlayerController.SharedInstance!.Object.Position =
                    JxSceneMgr.Instance!.GetSceneNpcInfo(Wattle)!.GetBasePosition() - 3 * Vector3.Right
            )
            .WaitFor(() => JxSceneMgr.Instance!.GetNpcController(Wattle) != null)
            .Run(() => JxSceneMgr.Instance!.GetNpcController(Wattle)!.VisitNpc())
            .InTalk()
            .Pass(1);
        // An active mark can still be invisible if the camera leaves out the layer of its plate,
        // so both are checked while the talk is on.
        Assert.True(
            game.Read(() =>
            {
                var plate = JxSceneMgr.Instance!.GetNpcController(Wattle)!.GetNameController!;
                return plate.m_intercationFlagBtn.Object.IsActive && Camera.Main!.Sees(plate.Object.Layer);
            }),
            "he has no mark while he speaks"
        );
    }
}
