/*
 * Keeps the tutorials and tutorial steps that a player has finished and the scenes that they have
 * watched, and tells the client about them. Requests add ids to the saved sets once the game
 * tables are found to hold them. Progress and SeenScenes copy the sets into replies, which serve
 * both the client's requests and the push at login.
 */
namespace Fernreach.Server.Quests.Tutorials;

public sealed class GuidanceState() : SavedState("guidance")
{
    public HashSet<int> Tutorials { get; set; } = [];
    public HashSet<int> Steps { get; set; } = [];
    public HashSet<int> Scenes { get; set; } = [];
    public bool SkipsTutorials { get; set; }
}

/// <summary>Remembers the tutorials that a player has been through and the scripted scenes that they have seen.</summary>
public sealed class Guidance : Feature<GuidanceState>
{
    private const int AllTutorials = -1;

    [Handles(ProtocolId.E_ALL_FINISHED_GUIDE_LIST_6603)]
    private GuideInfoSC Progress()
    {
        var progress = new GuideInfoSC { skipGuide = State.SkipsTutorials };
        progress.guideIds.AddRange(State.Tutorials);
        progress.setpIds.AddRange(State.Steps);
        return progress;
    }

    [Handles(ProtocolId.E_COMLETED_GUIDE_6604)]
    private void Complete(GuideCompleteCS request)
    {
        // The id -1 names no tutorial but asks to skip them. It returns before the table check, so
        // -1 does not end up among the finished tutorials.
        if (request.guideId == AllTutorials)
        {
            State.SkipsTutorials = true;
            return;
        }
        Require(Tables.Guide.m_infoList.Exists(row => row.m_id == request.guideId), "There is no such tutorial.");
        State.Tutorials.Add(request.guideId);
    }

    [Handles(ProtocolId.E_RECORD_GUIDE_STEP_6605)]
    private void Record(GuideStepCompleteCS request)
    {
        // Steps are matched by m_recordStepId here, but by m_id in Acknowledge, so the two ids are
        // not interchangeable. Zero and below are refused even where a row holds such a value.
        Require(
            request.stepId > 0 && Tables.Guide.m_stepList.Exists(row => row.m_recordStepId == request.stepId),
            "There is no such tutorial step."
        );
        State.Steps.Add(request.stepId);
    }

    /// <summary>
    /// Only checks the id and stores nothing; recorded steps come from Record.
    /// </summary>
    [Handles(ProtocolId.E_RECORD_GUIDE_STEP_6606)]
    private void Acknowledge(GuideStepLogCS request) =>
        Require(Tables.Guide.m_stepList.Exists(row => row.m_id == request.actionId), "There is no such tutorial step.");

    [Handles(ProtocolId.E_DIALOGUE_2017)]
    private UnlockSceneDialogSC Watch(UnlockSceneDialogCS request)
    {
        Require(
            Tables.Tasks.m_DialogueList.Exists(row => row.m_Id == request.sceneDialogId),
            "There is no such scene."
        );
        // Watching a scene again changes nothing in the set, and the reply still lists each scene
        // seen so far.
        State.Scenes.Add(request.sceneDialogId);
        return SeenScenes();
    }

    [AtLogin(LoginPhase.Progress)]
    private void SendProgress()
    {
        Push(ProtocolId.E_ALL_FINISHED_GUIDE_LIST_6603, Progress());
        Push(ProtocolId.E_DIALOGUE_2017, SeenScenes());
    }

    [Prepares(PreparedSave.FirstRoute)]
    private void HaveSeenEverything()
    {
        // UnionWith adds to what is there already. Steps and SkipsTutorials stay as they were.
        State.Tutorials.UnionWith(Tables.Guide.m_infoList.Select(row => row.m_id));
        State.Scenes.UnionWith(Tables.Tasks.m_DialogueList.Select(row => row.m_Id));
    }

    private UnlockSceneDialogSC SeenScenes()
    {
        var seen = new UnlockSceneDialogSC();
        seen.ids.AddRange(State.Scenes);
        return seen;
    }
}
