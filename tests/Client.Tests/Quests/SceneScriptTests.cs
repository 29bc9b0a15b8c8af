/*
 * Checks how scene scripts become lists of actions and how story lines are chained into a talk.
 * Faults logged on the way are collected and read with TakeFaults.
 */
namespace Fernreach.Client.Tests.Quests;

public sealed class SceneScriptTests : EngineTest
{
    /// <summary>
    /// The script mixes all three line endings. Of 1*0*2*9 the fourth number is dropped, and the
    /// direction 3 becomes (0, 90, 0). The lower-case npcmove and the dialogue with a comma in its
    /// text yield no step, and NPCCreate gets defaults for what it lacks.
    /// </summary>
    [Fact]
    public void Commands_become_steps_and_doubtful_lines_are_passed_over()
    {
        const string script =
            "UICinema(True) a remark\r\n  UISet(true)\n# NPCDestroy(1)\rNPCMove(Self,(1*0*2*9),3)\nnpcmove(Self,(1*0*2),3)\n"
            + "NPCDialogue(Self,Well, well)\nNPCCreate(7,(0*0*0),5)\nNPCAct(Self, wave,1.5,true)\nCameraReset(a,b)";

        Assert.Equal<IActionMode>(
            [
                new ActionMode_UICinema(false),
                new ActionMode_NPCMove("Self", new(1, 0, 2), new(0, 90, 0)),
                new ActionMode_NPCCreate("7", Vector3.Zero, Vector3.Zero, 1),
                new ActionMode_NPCAct("Self", " wave", 1.5f, true),
                new ActionMode_CameraReset(),
            ],
            ParseDialogueTxt.F_GetDialogue(script, null)!.v_Action
        );
        Assert.Equal(2, TakeFaults().Count(fault => fault.Message.Contains("is left out")));
    }

    [Theory]
    [InlineData("Unknown")]
    [InlineData("UISet)true(")]
    [InlineData("CameraMove((1*2),1)")]
    [InlineData("CameraMove((1*2*3),soon)")]
    [InlineData("NPCMove(Self,(1*2*3),99999999999)")]
    public void A_line_that_cannot_be_read_rejects_the_script(string line)
    {
        Assert.Null(ParseDialogueTxt.F_GetDialogue($"UICinema(true)\n{line}", null));
        Assert.NotEmpty(TakeFaults());
    }

    /// <summary>
    /// The talk goes from "a" to 2, from "b" back to 1, where "c" is still unsaid, and ends at 404,
    /// which has no line.
    /// </summary>
    [Fact]
    public void A_talk_follows_its_lines_and_stops_at_one_already_said()
    {
        static JxLocalStoryInfo Line(int id, string text, int next) => new(id, "", "", 1, text, next, false, 0);
        var talks = new JxStoryDataMgr([Line(2, "b", 1), Line(1, "a", 2), Line(1, "c", 404)]);

        Assert.Equal(["a", "b", "c"], talks.GetStoryInfo(1).Select(line => line.m_content));
        Assert.Empty(talks.GetStoryInfo(404));
    }
}
