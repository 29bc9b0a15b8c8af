/*
 * Writes to a player through the mailbox: one welcome, then a present for each listed story task
 * that is finished. Login sends the welcome first if it is still owed, then the presents that are
 * due; finishing a main task looks for due presents again. The saved state remembers what has gone
 * out, so both paths can run repeatedly without sending a letter twice. The two prepared saves
 * only set those marks and send nothing.
 */
namespace Fernreach.Server.Social.Mail;

public sealed class StoryLettersState() : SavedState("story-letters")
{
    public bool IsWelcomed { get; set; }

    /// <summary>The tasks whose letters have been sent.</summary>
    public HashSet<int> Sent { get; set; } = [];
}

/// <summary>The welcome letter is on its way. A feature that has something to tell a newcomer writes to them, too.</summary>
public sealed record PlayerWelcomed : GameEvent;

/// <summary>The welcome letter, and the presents that follow tasks of the story. A login sends whichever are overdue.</summary>
public sealed class StoryLetters : Feature<StoryLettersState>
{
    private const int WelcomeDrop = 300100400;
    private const int CreatureLevel = 10;

    private static readonly Present[] Presents =
    [
        new(
            AfterTask: 130100060,
            "For your field notes",
            "I hear you have got past the bridge. Splendid! I found these orbs in a drawer marked \"Socks\". "
                + "I have yet to find the socks.\n\nProfessor Alder",
            DropId: 300100401
        ),
        new(
            AfterTask: 130100130,
            "A lodger for you",
            "This Dewdle has been living in my watering can since spring, dear, and I need the can. "
                + "It likes early mornings and being told that it is brave.\n\nGranny Mabel",
            SpeciesId: 170100036
        ),
        new(
            AfterTask: 130100220,
            "Lost property",
            "By harbour law, lost property that nobody asks for goes to whoever has been most useful lately. "
                + "It was you or a gull.\n\nWarden Isla",
            DropId: 300100402
        ),
    ];

    /// <summary>
    /// Evaluated lazily, so each enumeration sees the current task log and Sent. With only
    /// 130100060 finished and Sent empty, the first present is due; once its id is in Sent, nothing
    /// is.
    /// </summary>
    private IEnumerable<Present> Due =>
        Presents.Where(present =>
            Get<TaskLog>().State.Finished.Contains(present.AfterTask) && !State.Sent.Contains(present.AfterTask)
        );

    [AtLogin(LoginPhase.Progress)]
    private void SendOverdue()
    {
        if (!State.IsWelcomed)
            Welcome();
        SendPresents();
    }

    [Listens]
    private void Follow(TaskFinished finished)
    {
        // The check covers the whole list, not just this task, so a present that was missed
        // earlier goes out here too.
        if (finished.Task.Kind == TaskKind.TASK_TYPE_MAIN)
            SendPresents();
    }

    private void Welcome()
    {
        State.IsWelcomed = true;
        Player.Raise(new PlayerWelcomed());
        var body = $"A little something for the road, {Player.Name}!";
        if (Call.Options.HasBots)
            body +=
                "\n\nKeepers whose names end in \"(bot)\" are not people. The game plays them, by the same rules, "
                + "so that you always have somebody to battle and trade with.";
        Get<Mailbox>().Send("Welcome to Fernreach", body, Get<Inventory>().Roll(WelcomeDrop));
    }

    private void SendPresents()
    {
        foreach (var present in Due)
        {
            // Adding here does not disturb the loop, which walks the fixed Presents array and only
            // consults Sent in its filter.
            State.Sent.Add(present.AfterTask);
            // A SpeciesId left at 0 encloses no creature; 170100036 encloses one rolled at level
            // 10.
            var creature = present.SpeciesId == 0 ? null : Get<Roster>().Roll(present.SpeciesId, CreatureLevel);
            Get<Mailbox>().Send(present.Title, present.Body, Get<Inventory>().Roll(present.DropId), creature);
        }
    }

    [Prepares(PreparedSave.FirstRoute)]
    private void HaveReadTheWelcome() => State.IsWelcomed = true;

    [Prepares(PreparedSave.WellStocked)]
    private void HaveClaimedThePresents() => State.Sent.UnionWith(Presents.Select(present => present.AfterTask));

    private sealed record Present(int AfterTask, string Title, string Body, int DropId = 0, int SpeciesId = 0);
}
