/*
 * Starts story talk, narration and a scripted scene, each by a direct call to its own window or
 * manager; the scripted scene then waits up to 30 seconds for its line.
 */
namespace Fernreach.Dev.Gallery.Tutorials;

public static class TutorialsGallery
{
    private const int HealingTalk = 500010031;

    [Shown(Seconds = 3)]
    public static void StoryTalk() => JxStoryWindow.AddTalkItem(HealingTalk, null);

    [Shown(Seconds = 3)]
    public static void Narration() => JxDramaWindow.CreateDramaWindow(null);

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void ScriptedScene(Game game) =>
        game.Run(() => DialogueMgr.Instance.StartDialogueByName("SendOff")).WaitFor("I had a speech", seconds: 30);
}
