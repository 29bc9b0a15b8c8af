namespace Fernreach.Harness.Newcomers;

/// <summary>
/// Plays as somebody new to the game would, by taps and keys alone: does as the tutorials say, hears everybody out,
/// looks after the team, and otherwise follows the main task. It fights no battle that it does not run into.
/// </summary>
public sealed class Newcomer(IPlayedGame game)
{
    private const float Glance = 0.5f;
    private const string TaskRow = "Tasks/Grid/CityTaskItem",
        TeamMember = "UICharacterBattleItem";

    /// <summary>The ends of the paths that are tapped on sight, the most pressing first.</summary>
    private static readonly string[] Prompts =
    [
        "Line/Tap",
        "Mask/Highlight",
        "/CloseBg",
        "DramaWindow_UI Root/Cover",
        "Dialog/Arrow",
        "JxPetSelectInfoWindow/Select",
    ];

    /// <summary>The captions that are tapped on sight.</summary>
    private static readonly string[] Answers =
    [
        "Hand in",
        "Thank you",
        "Next",
        "Walk to nurse",
        "Travel",
        "Keep",
        "Continue",
        "Send in",
        "Use this name",
        "Back to battle",
        "Throw",
        "Got it",
        "Go",
    ];

    /// <summary>The answers to somebody who asks a favour.</summary>
    private const string Accept = "Accept",
        Decline = "Later";

    /// <summary>For how many seconds it tries a favour, such as one whose creature does not show itself.</summary>
    private const float FavourPatience = 300;

    /// <summary>How many turns it stands by a switch: the opponent gets a free blow at each.</summary>
    private const int TurnsBetween = 3;

    /// <summary>How many tonics it gives in one battle.</summary>
    private const int MostTonics = 4;

    /// <summary>In the battle's bag the slots of anything but orbs are numbered from here.</summary>
    private const int FirstItemSlot = 4;

    private readonly List<int> _givenUp = [];
    private int _favour;
    private DateTimeOffset _favourBegan;
    private int _turn,
        _lastLook,
        _lastSwitch = -TurnsBetween,
        _tonics;
    private bool _holdsTonic;

    /// <summary>Tells each target just before it is tapped.</summary>
    public event Action<string>? Tapping;

    /// <summary>The name of the orb that is taken from the professor's table.</summary>
    public string Starter { get; set; } = "RedBall";

    /// <summary>Whether it also does favours, as soon as the tracker lists them. After the story there is nothing else.</summary>
    public bool DoesFavours
    {
        get => field || MainTask == 0;
        set;
    }

    /// <summary>
    /// Whether it sends in whoever the command bar marks as the best answer, instead of fighting on to the last, and gives a tonic
    /// to a hurt fighter who is worth it.
    /// </summary>
    public bool SwitchesFighters { get; set; }

    /// <summary>Whether it always takes the strongest move, whatever its element, and sends in whoever is next.</summary>
    public bool IsCareless { get; set; }

    /// <summary>How many seconds it plays for a condition before it gives up.</summary>
    public float Patience { get; init; } = 1500;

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
        if (Prompts.Any(TapPath) || TapPath(Starter) || Answers.Any(TapCaption))
            return;
        // A species with several next forms asks once more.
        if (Tap(Array.FindIndex(taps, tap => tap.Caption == "Evolve" && tap.Path.Contains("QueryWindow"))))
            return;
        if (TapCaption(DoesFavours ? Accept : Decline))
            return;
        // Somebody who has several favours to ask lists them, and waits.
        if (TapPath(DoesFavours ? "TaskListPanel/Tasks/Grid/Row" : "TaskListPanel/CloseButton") || TapPath("/ClickBg"))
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
        if (_holdsTonic && game.CanClick("UICharacterItemUsingListItem"))
            _holdsTonic = !Click("UICharacterItemUsingListItem", game.Read(NewcomerEyes.RowOfFighter));
        else if (game.CanClick("UICharacterItemUsingListItem") && game.Read(NewcomerEyes.IsSwitchOptional))
            Click("Cancel");
        else if (game.CanClick("UICharacterItemUsingListItem"))
            Click(
                "UICharacterItemUsingListItem",
                IsCareless ? game.Read(NewcomerEyes.NextToSend) : game.Read(NewcomerEyes.BestToSend)
            );
        else if (!game.Read(NewcomerEyes.IsAskedForCommand))
            return;
        else if (IsNewBattle())
            (_lastLook, _lastSwitch, _tonics) = (0, -TurnsBetween, 0);
        else if (game.CanClick("1x"))
            Click("1x");
        else if (OrbToThrow() is >= 0 and var orb)
            Throw(orb);
        else if (SwitchesFighters && (GivesTonic() || LooksForBetterFighter()))
            return;
        else if (game.CanClick("skillBtn00"))
            Click(
                $"skillBtn{(IsCareless ? game.Read(NewcomerEyes.StrongestMove) : game.Read(NewcomerEyes.BestMove)):d2}"
            );
        else
            Click("SkillToggle");
    }

    /// <summary>
    /// Turns to the team unless the fighter is a good answer to the opponent, and sends in whoever is a much better one. Not in the
    /// turns after a switch.
    /// </summary>
    /// <returns>Whether it has tapped something.</returns>
    private bool LooksForBetterFighter()
    {
        if (game.CanClick(TeamMember))
        {
            int place = _lastLook == _turn ? game.Read(NewcomerEyes.BetterFighter) : -1;
            if (place < 0)
                return false;
            _lastSwitch = _turn;
            return Click(TeamMember, place);
        }
        if (_turn == _lastLook || _turn < _lastSwitch + TurnsBetween || game.Read(NewcomerEyes.IsWellMatched))
            return false;
        _lastLook = _turn;
        return Click("PetBtn");
    }

    private bool IsNewBattle()
    {
        int last = _turn;
        _turn = game.Read(() => JxBattleDataMgr.m_staTurnCount);
        return _turn < last;
    }

    /// <returns>Whether it has tapped something.</returns>
    private bool GivesTonic()
    {
        if (_tonics == MostTonics || game.Read(NewcomerEyes.TonicToGive) is not (>= 0 and var tonic))
            return false;
        _tonics++;
        return Click("BagToggle")
            && Click("HpPpBtn")
            && Click($"ItemList/slot_{FirstItemSlot + tonic:d3}")
            && (_holdsTonic = true);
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
            Tend(place, "Level up", $"slot{game.Read(NewcomerEyes.Potion)}", "LevelUpButtonFive");
        else if (game.Read(NewcomerEyes.PlaceToEvolve) is > 0 and var grown)
            Tend(grown, "TransferToggle", "Evolve now");
        else
            Follow(ChooseTask());
    }

    private void Follow(int task)
    {
        if (game.Read(() => NewcomerEyes.IsInGrassOf(task)))
        {
            // All four ways: there may be a tree or a wall on two of them.
            foreach (var key in (Key[])[Key.A, Key.D, Key.W, Key.S])
                game.Hold(key, 0.3f);
        }
        else
            Click(TaskRow, Math.Max(0, game.Read(() => NewcomerEyes.RowOf(task))));
    }

    private int OrbToThrow()
    {
        int task = ChooseTask();
        return game.Read(() => NewcomerEyes.OrbToThrow(task));
    }

    /// <summary>The table id of a favour, or else of the main task.</summary>
    private int ChooseTask()
    {
        if (!DoesFavours)
            return MainTask;
        int[] givenUp = [.. _givenUp];
        int favour = game.Read(() => NewcomerEyes.Favour(givenUp));
        if (favour != _favour)
            (_favour, _favourBegan) = (favour, game.Now);
        else if (favour != 0 && game.Now > _favourBegan.AddSeconds(FavourPatience))
            _givenUp.Add(favour);
        return favour != 0 ? favour : MainTask;
    }

    /// <summary>Opens the page of a creature of the team, and taps on from there.</summary>
    private void Tend(int place, params string[] targets)
    {
        string[] steps = ["Z_SpriteButton", $"TreamIcon/Grid/{place}/UICharacterBaseSlot", .. targets];
        _ = steps.All(step => Click(step));
    }
}
