namespace Fernreach.Harness.Newcomers;

/// <summary>
/// Plays as somebody new to the game would, by taps and keys alone: does as the tutorials say, hears everybody out,
/// looks after the team, and otherwise follows the main task. It fights no battle that it does not run into.
/// </summary>
public sealed class Newcomer(IPlayedGame game)
{
    private const float Glance = 0.5f;
    private const string TaskRow = "Tasks/Grid/CityTaskItem";

    /// <summary>The ends of the paths that are tapped on sight, the most pressing first.</summary>
    private static readonly string[] Prompts = ["Line/Tap", "Mask/Highlight", "/CloseBg"];

    /// <summary>The captions that are tapped on sight.</summary>
    private static readonly string[] Answers =
    [
        "Hand in",
        "Thank you",
        "Travel together",
        "Next",
        "Walk to nurse",
        "Travel",
        "Keep",
        "Continue",
        "Send in",
        "Confirm",
        "Got it",
        "Go",
    ];

    /// <summary>Tells each target just before it is tapped.</summary>
    public event Action<string>? Tapping;

    /// <summary>The name of the orb that is taken from the professor's table.</summary>
    public string Starter { get; set; } = "RedBall";

    /// <summary>How many seconds it plays for a condition before it gives up.</summary>
    public float Patience { get; init; } = 900;

    public int Defeats { get; private set; }

    /// <summary>0 once the story is over.</summary>
    public int MainTask => game.Read(() => JxTaskController.GetInstance().GetMainTask()?.taskId ?? 0);

    /// <summary>Whether it has a second creature, and is out of the battle that brought it.</summary>
    public bool HasCaught => game.Read(NewcomerEyes.HasCaught);

    /// <summary>Makes an account and a character on a client's first run.</summary>
    public static Newcomer SignUp(Game game)
    {
        game.QuickStart().SkipOpening().Click("Girl");
        return new(game.Fill("NameInput", "Marigold").Click("Set out").WaitForEntry());
    }

    /// <summary>Plays until the main task has been handed in.</summary>
    public Newcomer FinishTask()
    {
        int task = MainTask;
        return PlayUntil(() => MainTask != task, $"the end of task {task}");
    }

    public Newcomer PlayUntil(string target) => PlayUntil(() => game.Sees(target), $"\"{target}\" to show");

    public Newcomer PlayUntil(Func<bool> condition, string what)
    {
        for (var deadline = game.Now.AddSeconds(Patience); !condition(); game.Pass(Glance))
        {
            if (game.Now >= deadline)
                throw game.Failure($"Played {Patience} s for {what}.");
            Act();
        }
        return this;
    }

    private void Act()
    {
        var taps = game.Read(NewcomerEyes.Tappables);
        if (taps.Length == 0)
            return;
        if (Prompts.Any(TapPath) || TapPath(Starter) || Answers.Any(TapCaption) || TapPath("/ClickBg"))
            return;
        if (game.Read(JxBattleManager.IsInBattleScene))
            Fight();
        else if (taps.Any(tap => tap.Path.EndsWith(TaskRow)))
            Travel();
        else if (!TapPath("/CloseButton") && !TapPath("/BackButton"))
            Tapping?.Invoke("?");

        bool TapPath(string end) => Tap(Array.FindIndex(taps, tap => tap.Path.EndsWith(end)));

        bool TapCaption(string caption) => Tap(Array.FindIndex(taps, tap => tap.Caption == caption));

        bool Tap(int index)
        {
            if (index < 0)
                return false;
            var (path, _, x, y) = taps[index];
            Tapping?.Invoke(path);
            Defeats += path.Contains("LosePanel") ? 1 : 0;
            game.ClickAt(new(x, y));
            return true;
        }
    }

    /// <summary>Whether it could be clicked: something may have come up over it, such as the daily sign-in.</summary>
    private bool Click(string target, int index = 0)
    {
        const int MostGlances = 20;
        for (int glances = 0; !game.CanClick(target); glances++)
        {
            if (glances == MostGlances)
                return false;
            game.Pass(Glance);
        }
        Tapping?.Invoke(target);
        game.Click(target, index);
        return true;
    }

    private void Fight()
    {
        if (game.CanClick("UICharacterItemUsingListItem") && game.Read(NewcomerEyes.IsSwitchOptional))
            Click("Cancel");
        else if (game.CanClick("UICharacterItemUsingListItem"))
            Click("UICharacterItemUsingListItem", game.Read(NewcomerEyes.FirstStanding));
        else if (!game.Read(NewcomerEyes.IsAskedForCommand))
            return;
        else if (game.CanClick("1x"))
            Click("1x");
        else if (game.Read(NewcomerEyes.OrbToThrow) is >= 0 and var orb)
            Throw(orb);
        else if (game.CanClick("skillBtn00"))
            Click($"skillBtn{game.Read(NewcomerEyes.BestMove):d2}");
        else
            Click("SkillToggle");
    }

    private void Throw(int orb)
    {
        var slot = $"slot_{orb:d3}";
        Click(new[] { "ItemList/" + slot, "BallBtn", "BagToggle" }.FirstOrDefault(game.CanClick, "BagToggle"));
    }

    private void Travel()
    {
        if (!game.Read(NewcomerEyes.IsStanding))
            return;
        if (game.Read(NewcomerEyes.NeedsNurse))
            Click("RecoverButton");
        else if (game.Read(NewcomerEyes.PlaceToFeed) is > 0 and var place)
            Tend(place, "Level up", $"slot{game.Read(NewcomerEyes.Potion)}", "+5 levels");
        else if (game.Read(NewcomerEyes.PlaceToEvolve) is > 0 and var grown)
            Tend(grown, "TransferToggle", "Evolve now");
        else if (game.Read(NewcomerEyes.IsInTaskGrass))
            Array.ForEach([Key.A, Key.D], key => game.Hold(key, 0.3f));
        else
            Click(TaskRow);
    }

    /// <summary>Opens the page of a creature of the team, and taps on from there.</summary>
    private void Tend(int place, params string[] targets)
    {
        string[] steps = ["Z_SpriteButton", $"TreamIcon/Grid/{place}/UICharacterBaseSlot", .. targets];
        _ = steps.All(step => Click(step));
    }
}
