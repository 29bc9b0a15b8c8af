using System.Collections.Concurrent;
using System.Text.RegularExpressions;

namespace Fernreach.Dev.Sweeps;

/// <summary>
/// Puts a player into each <see cref="Situation"/>, with something typed, chosen and scrolled, and lets each <see cref="Intrusion"/>
/// happen. The player must stay where they are, keep what they have chosen, and meet nothing that they have not asked for. Then
/// they go back to the world, and must notice what has happened meanwhile.
/// </summary>
public static partial class IntrusionSweep
{
    /// <summary>What a player hears news by without being kept from anything, and what lives by the minute.</summary>
    private static readonly string[] Quiet =
    [
        "LastChatWindow_UI_Root",
        "ComeUpResourceWindow_UI_Root",
        "ComeUpTipsWindow_UI_Root",
        "PopupWindow_UI_Root",
        "MarqueeWindow_UI_Root",
        "WaitingWindow_UI_Root",
        "LockScreenWindow_UI_Root",
        "CurrencyBar",
        TalkButton,
        World,
    ];

    /// <summary>A battle takes its buttons away while a round is played.</summary>
    private const string Battle = "BattleManager";

    /// <summary>A round of a live battle goes on, and who falls in it has to be replaced.</summary>
    private const string Replacement = "CharacterChangeWindow_UIRoot";

    /// <summary>Whoever looks for a melee finds one, sooner or later, and its players are presented.</summary>
    private const string FoundMelee = "RB2_Eff_UI_RoyalBattleBin";

    /// <summary>It stands over somebody's head, and comes and goes with every step.</summary>
    private const string TalkButton = "#";

    /// <summary>Whoever walks about there comes into reach beside the buttons, and goes behind them.</summary>
    private const string World = "Map";

    /// <summary>The ways out of whatever has no Escape, the shortest first.</summary>
    private static readonly string[] WaysOut =
    [
        "Skip",
        "BackToCity",
        "CloseBg",
        "Welcome!",
        "JxPetHatchSuccessPanel/CoverBg",
        "JxPetShow/BackButton",
        "TaskListPanel/CloseButton",
        "CharacterChangeWindow_UIRoot/Close",
        "NpcIllustration_UI_Root/Arrow",
        "JxPetSelectWindow/RedBall",
        "JxPetSelectInfoWindow/Select",
        "ClaimReward",
        "Statistics/CloseButton",
        "Leave now",
        "DupFinishWin/2",
        "Continue",
        "DupHud/Leave",
        "TowerHud/Leave",
        "QueryWindow_UI_Root/Confirm",
        "QueryWindow_UI_Root/Ok",
        "Highlight",
    ];

    /// <summary>A battle has to end first.</summary>
    private const int PatienceWithNews = 120;

    private const int LongestLine = 6;

    /// <summary>No countdown of the game is longer.</summary>
    private const float LongestCountdown = 180;

    /// <summary>Whoever waits for others does not always wait equally long.</summary>
    private const float Leeway = 5;

    /// <summary>A question of a battle may come and go in a few seconds.</summary>
    private const float SecondsBetweenLooks = 2;

    private static readonly BusListeners Ear = new();
    private static readonly HashSet<string> Answers = [];

    private const string Question = "QueryWindow_UI_Root",
        Place = "the place",
        OnTop = "within reach",
        Came = "has come",
        Went = "has gone";

    /// <summary>The player is linked to the others of a live battle. It is asked inside the client.</summary>
    internal static bool IsInMatch => TcpLcMgr.Traffic.Port != 0;

    /// <summary>What each situation's player lost or met, by the name of what had happened.</summary>
    /// <param name="events">Parts of the names of what may happen; everything if there are none.</param>
    /// <param name="clients">How many play at once.</param>
    public static IEnumerable<(string Situation, string[] Faults)> Run(
        IReadOnlyCollection<Situation> situations,
        string[] events,
        int clients = 1
    )
    {
        var intrusions = Array.FindAll(Intrusion.All, each => events.Length == 0 || events.Any(each.Name.Contains));
        var waiting = new ConcurrentQueue<Situation>(situations);
        using var done = new BlockingCollection<(string, string[])>();
        var all = Task.WhenAll(Enumerable.Range(0, clients).Select(_ => Task.Run(Play)));
        _ = all.ContinueWith(_ => done.CompleteAdding(), TaskScheduler.Default);
        foreach (var result in done.GetConsumingEnumerable())
            yield return result;
        all.GetAwaiter().GetResult();

        void Play()
        {
            using var game = new Game().Boot().AtLoginScene();
            while (waiting.TryDequeue(out var situation))
                done.Add((situation.Name, Disturb(game, situation, intrusions)));
        }
    }

    private static string[] Disturb(Game game, Situation situation, Intrusion[] intrusions)
    {
        List<string> faults = [];
        try
        {
            Disturb(game, situation, intrusions, faults);
        }
        catch (Exception error)
        {
            faults.Add($"cannot be shown: {error.Message.Split('\n')[0]}");
        }
        return [.. faults];
    }

    private static void Disturb(Game game, Situation situation, Intrusion[] intrusions, List<string> faults)
    {
        Company company;
        DateTimeOffset begun;
        TimeSpan wayThere;
        HashSet<string>? restless;
        BeginAnew();
        foreach (var intrusion in intrusions.Where(each => !each.EndsDay || !situation.IsForToday))
        {
            try
            {
                if (intrusion.Before != null)
                {
                    intrusion.Before(game, wayThere);
                    BeginAnew();
                }
                if (restless == null && (restless = Watch(game, company, intrusion.Seconds, faults)).Contains(Place))
                {
                    // It is over by itself, and whoever is back in the world may be asked things.
                    BeginAnew();
                    restless = Watch(game, company, intrusion.Seconds, faults);
                }
                // Whoever reads a passing line is free in a moment.
                for (int seconds = 0; seconds < LongestLine && game.Read(() => JxPopupWindow.IsShown); seconds++)
                    company.Wait(1);
                var before = game.Read(Look);
                bool isReached = intrusion.ReachesTheFree && game.Read(() => Attention.IsPlayerFree);
                if (!intrusion.Cause(game, company))
                    continue;
                if (intrusion.EndsSession)
                    game.Pass(intrusion.Seconds);
                else
                    company.Wait(intrusion.Seconds);
                if (isReached)
                {
                    // A passing line may have been quicker.
                    for (int seconds = 0; seconds < LongestLine && IsMissed(); seconds++)
                        company.Wait(1);
                    if (IsMissed())
                        faults.Add($"{intrusion.Name}: nothing tells of it");
                    BeginAnew();
                    continue;

                    bool IsMissed() => intrusion.Trace?.Invoke(game, company) == false;
                }
                var news = Changes(before, game.Read(Look)).Where(part => !restless.Contains(part.Path)).ToList();
                // What has rightly changed may go on changing.
                if (news.Count > 0)
                    restless = null;
                var changes = news.Where(part => part.Path != Battle)
                    .Where(part => part is not (Replacement or FoundMelee, Came))
                    .Where(part => !intrusion.Ends.Any(part.Path.Contains))
                    .ToList();
                if (intrusion.EndsSession)
                    faults.AddRange(SeeOut(game).Select(fault => $"{intrusion.Name}: {fault}"));
                if (changes.Count == 0 && !intrusion.EndsSession)
                    continue;
                if (changes.Count > 0)
                    LeaveOutWhatComesAnyway(game, situation, changes, game.Sandbox.Time.GetUtcNow() - begun);
                faults.AddRange(changes.Select(part => $"{intrusion.Name}: {part.Path} {part.Change}"));
            }
            catch (JourneyException error)
            {
                faults.Add($"{intrusion.Name}: {error.Message.Split('\n')[0]}");
            }
            if (intrusion != intrusions[^1])
                BeginAnew();
        }
        faults.AddRange(Unheard(game, situation, intrusions));

        void BeginAnew()
        {
            var time = game.Sandbox.Time;
            var start = time.GetUtcNow();
            company = Begin(game, situation);
            restless = null;
            begun = time.GetUtcNow();
            wayThere = begun - start;
        }
    }

    /// <summary>What changes by itself in a while: that says nothing later on.</summary>
    private static HashSet<string> Watch(Game game, Company company, float seconds, List<string> faults)
    {
        var earlier = game.Run(ListenForAnswers).Read(Look);
        company.Wait(seconds);
        var restless = Changes(earlier, game.Read(Look)).Select(part => part.Path).ToHashSet();
        if (!restless.Contains(Place))
            faults.AddRange(
                game.Read(() => Answers.ToArray()).Select(id => $"the player waits for {id} unasked").Except(faults)
            );
        return restless;
    }

    /// <summary>
    /// Nothing is pressed meanwhile, so there is nothing to answer, unless a walk or a spin is still under way, or a countdown of the
    /// dungeon chooses for the player. It runs inside the client.
    /// </summary>
    private static void ListenForAnswers()
    {
        Answers.Clear();
        Ear.Clear();
        if (
            JxLockScreenWindow.isLocked
            || JxMainPlayerController.SharedInstance is { isMove: true }
            || JxTeamPveMgr.Instance != null
        )
            return;
        Ear.AddReplies(msg =>
        {
            if (msg.IsAnswer)
                Answers.Add($"{msg.msgType}");
        });
    }

    /// <summary>
    /// What the same time brings with nothing else going on is no intrusion. If it leads out of the situation, as a round, a result
    /// or a room that closes does, all else may follow from that.
    /// </summary>
    private static void LeaveOutWhatComesAnyway(
        Game game,
        Situation situation,
        List<(string Path, string Change)> changes,
        TimeSpan time
    )
    {
        var company = Begin(game, situation);
        var before = game.Read(Look);
        HashSet<string> anyway = [];
        for (
            double left = Math.Min(time.TotalSeconds + Leeway, LongestCountdown);
            left > 0;
            left -= SecondsBetweenLooks
        )
        {
            company.Wait(SecondsBetweenLooks);
            anyway.UnionWith(Changes(before, game.Read(Look)).Select(part => part.Path));
        }
        if (changes.Exists(part => part.Change != Came && anyway.Contains(part.Path)))
            changes.Clear();
        changes.RemoveAll(part => anyway.Contains(part.Path));
    }

    /// <summary>Whoever is busy reads the countdown too, and finds nothing but the login window and the reason after it.</summary>
    private static IEnumerable<string> SeeOut(Game game)
    {
        if (!game.Sees("The server closes in"))
            yield return "nobody counts down";
        game.Pass(Intrusion.SecondsToClosing);
        // A battle that needs nobody else goes on, and its report waits for the server.
        if (game.Read(() => Attention.BattleIsOpen))
            yield break;
        game.WaitFor("The server has closed", 30);
        foreach (var (window, _) in game.Read(Look).Where(part => part.Look == OnTop && !IsOfLogin(part.Path)))
            yield return $"{window} lies over the login window";
    }

    private static bool IsOfLogin(string window) => window.StartsWith("QueryWindow") || window.StartsWith("Login");

    /// <summary>All of it happens at once, and then the player goes back to the world.</summary>
    private static IEnumerable<string> Unheard(Game game, Situation situation, Intrusion[] intrusions)
    {
        var company = Begin(game, situation);
        List<Intrusion> awaited = [];
        foreach (var intrusion in intrusions.Where(each => each.Trace != null && each.Cause(game, company)))
        {
            awaited.Add(intrusion);
            Listen();
        }
        for (int seconds = 0; seconds < PatienceWithNews && awaited.Count > 0; seconds++)
        {
            Listen();
            if (awaited.Count > 0 && !IsBack())
                GoOn(game);
        }
        // Whoever is still kept there cannot have heard of anything.
        if (awaited.Count > 0 && !IsBack())
            return [$"no way back to the world was found from {string.Join(", ", game.Read(WithinReach))}"];
        return awaited.Select(each => $"{each.Name}: nothing tells of it afterwards");

        // An announcement waits for whoever still has a hint to follow. A dungeon has the portrait too, but not the world's news.
        bool IsBack() =>
            game.Read(() => Attention.IsPlayerFree && !TutorialPlayer.IsPointing)
            && game.CanClick("PortraitButton")
            && !game.CanClick("DupHud/Leave");

        // A passing line stands for little more than a second.
        void Listen()
        {
            company.Wait(1);
            awaited.RemoveAll(each => each.Trace!(game, company));
        }
    }

    /// <summary>A step towards the world: out of a battle, a talk, or whatever is open.</summary>
    private static void GoOn(Game game)
    {
        if (Array.Find(WaysOut, game.CanClick) is { } way)
            game.Click(way);
        else if (game.Read(() => Attention.BattleIsOpen && IsInMatch))
            // As a lost link does.
            game.Run(() => Messenger.Broadcast(JxMacro.CST_BATTLE_CLOSE_SCENE));
        else if (game.Read(() => Attention.BattleIsOpen && Shortcuts.Tap(Shortcut.Back)))
            // What lies over a battle closes by the same key, which would otherwise ask whether to quit.
            return;
        else if (game.Read(() => Attention.BattleIsOpen))
            game.Run(() =>
                {
                    JxBattleDataMgr.SetIsAutoPlay(true);
                    if (JxTeamPveMgr.Instance is { IsChoosing: true } or { IsReplacing: true })
                        Messenger.Broadcast(JxMacro.RTP_OP_TIME_OUT);
                })
                .Pass(2);
        else if (game.Read(() => !JxTopDialog.IsInIdle()))
            game.Press(Key.Space);
        else
            game.Press(Key.Escape);
    }

    private static Company Begin(Game game, Situation situation)
    {
        game.Replay().Prepare(situation.Save).SignIn();
        var company = new Company(game);
        situation.Enter(game, company);
        game.Settle();
        Choose(game);
        company.Wait(2);
        return company;
    }

    /// <summary>Takes another tab, types and scrolls where that can be done.</summary>
    private static void Choose(Game game)
    {
        if (game.Read(OtherTab) is { X: > 0 } tab)
            game.ClickAt(tab).Settle().Pass(0.5f);
        game.Run(() =>
        {
            foreach (var input in Shown<TextInput>().Where(input => !input.IsPassword))
                input.Text = "12";
            foreach (var list in Lists())
                list.SetAmount(0.4f, 0.4f);
        });
        game.Pass(0.5f);
    }

    private static Vector2 OtherTab() =>
        ScreenQuery
            .Tappables()
            .Where(found => found.Box.Get<Toggle>() is { Value: false, Group: not 0 } && IsWatched(found.Box.Object))
            .Select(found => found.Point)
            .LastOrDefault();

    private static IEnumerable<(string Path, string Change)> Changes(
        (string Path, string Look)[] before,
        (string Path, string Look)[] after
    )
    {
        foreach (var (path, look) in before)
        {
            var now = Array.Find(after, part => part.Path == path);
            if (now.Path == null)
                yield return (path, Went);
            else if (now.Look != look)
                yield return (path, $"was {look} and is {now.Look}");
        }
        foreach (var (path, look) in after)
            if (look == OnTop && !Array.Exists(before, part => part.Path == path))
                yield return (path, Came);
    }

    /// <summary>The place, the windows that a press reaches, and what has been chosen in them. It runs inside the client.</summary>
    private static (string Path, string Look)[] Look()
    {
        List<(string Path, string Look)> parts =
        [
            (Place, $"{JxSceneDataMgr.currentSceneId}"),
            ("the battle", $"{JxBattleManager.IsInBattleScene()}"),
        ];
        if (JxBattleManager.IsInBattleScene())
            parts.Add(("the world behind the battle", $"{CameraMgr.Existing?.Camera.Enabled}"));
        parts.AddRange(
            ScreenQuery
                .Tappables()
                .Select(found => found.Box.Object)
                .Where(IsWatched)
                .Select(part => (WindowOf(part) is Question ? $"{Question} \"{Asked()}\"" : WindowOf(part), OnTop))
                .Distinct()
        );
        parts.AddRange(Shown<TextInput>().Select(input => (PathOf(input), $"\"{input.Text}\"")));
        parts.AddRange(Shown<DropDown>().Select(list => (PathOf(list) + " choice", list.Value)));
        parts.AddRange(
            Lists()
                .Select(list => (Path: PathOf(list), Offset: list.Panel.ClipOffset))
                .Select(list =>
                    (list.Path + " scrolled", $"{Maths.RoundToInt(list.Offset.X)} {Maths.RoundToInt(list.Offset.Y)}")
                )
        );
        // A row is known by what stands in it: another may come before it.
        parts.AddRange(
            Shown<Toggle>()
                .Where(toggle => toggle.Value)
                .Concat<Component>(Shown<Sprite>().Where(mark => mark is { Enabled: true, SpriteName: "selection" }))
                .Select(mark => (List: PathOf(mark).Split('/'), Row: TextsNear(mark.Object)))
                .GroupBy(mark => ListAround(mark.List), mark => mark.Row)
                .Select(marks => (marks.Key + " chosen", string.Join(" and ", marks.Distinct().Order())))
        );
        return [.. parts.DistinctBy(part => part.Path)];
    }

    /// <summary>Pages come to rest by themselves, so they are no place in a list.</summary>
    private static IEnumerable<ScrollView> Lists() =>
        Shown<ScrollView>().Where(list => list.CanMove && list.Object.GetInChildren<CenterOnChild>() == null);

    private static IEnumerable<T> Shown<T>()
        where T : Component =>
        Scene
            .FindAll<T>()
            .Where(part => part.IsActiveAndEnabled && WindowRoot.Of(part.Object) != null && IsWatched(part.Object));

    /// <summary>The first text in the row that an object marks or stands in.</summary>
    private static string TextsNear(SceneObject mark)
    {
        for (var part = mark; part != null; part = part.Parent)
            if (
                part.GetAllInChildren<Label>().Select(label => label.PlainText).FirstOrDefault(text => text != "") is
                { } text
            )
                return text;
        return "";
    }

    /// <summary>What the common dialog asks or tells: all kinds of news use it.</summary>
    private static string? Asked() =>
        JxQueryWindow
            .m_self.OrNull()
            ?.Object.GetAllInChildren<Label>()
            .Select(label => label.PlainText)
            .MaxBy(text => text.Length);

    private static string[] WithinReach() =>
        [.. ScreenQuery.Tappables().Select(found => WindowOf(found.Box.Object)).Distinct()];

    private static bool IsWatched(SceneObject part) => !Quiet.Any(WindowOf(part).StartsWith);

    /// <summary>The full-screen window or popup that an object belongs to.</summary>
    private static string WindowOf(SceneObject part)
    {
        string[] path =
        [
            .. PathOf(part).Split('/').SkipWhile(name => name is "UIWindowRoot" or "Camera" or "ChildRoot"),
        ];
        return path[0] == "JxUISystem" && path.Length > 1 ? path[1] : path[0];
    }

    /// <summary>A mark lies in its row, and a row may lie in a numbered place.</summary>
    private static string ListAround(string[] mark) =>
        string.Join('/', mark.SkipLast(2).Reverse().SkipWhile(name => int.TryParse(name, out _)).Reverse());

    private static string PathOf(Component part) => PathOf(part.Object);

    private static string PathOf(SceneObject part) =>
        Digits().Replace(part.Path.Replace("(Clone)", ""), "#").TrimStart('/');

    [GeneratedRegex(@"\d{5,}")]
    private static partial Regex Digits();
}
