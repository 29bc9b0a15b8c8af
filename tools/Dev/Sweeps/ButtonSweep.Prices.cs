namespace Fernreach.Dev.Sweeps;

// What costs crystals is asked about or carries its price, and the keys that go on and submit pay for nothing.
public static partial class ButtonSweep
{
    /// <summary>Popups that only ask whether to buy something, and for how much.</summary>
    private static readonly string[] Offers =
    [
        "BuyGoldWindow_UI",
        "HatchComputerPanel/SexPanel/",
        "JxPetHatchImmediateWindow/",
    ];

    /// <summary>After how many choices a button is pressed again.</summary>
    private const int MostChoices = 24;

    /// <summary>Presses the keys that go on and submit, in the window and in each of its fields.</summary>
    private static void PayByKeys(Game game, GalleryEntry entry, List<string> paid)
    {
        int fields = Begin(game, entry).Read(Fields).Length;
        Press(Key.Space);
        Press(Key.Enter);
        for (int field = 0; field < fields; field++)
            // The first of something may be free.
            foreach (string text in new[] { "Wren", "Robin" })
            {
                PlaysOn(game, entry);
                if (game.Read(Fields).ElementAtOrDefault(field) is not { Length: 2 } place)
                    continue;
                game.ClickAt(new(place[0], place[1]));
                if (game.Read(() => TextInput.Current == null))
                    continue;
                game.Run(() => TextInput.Current!.Text = "").Type(text);
                Press(Key.Enter);
            }

        void Press(Key key)
        {
            int crystals = game.Crystals();
            game.Press(key).Settle().Pass(AnswerSeconds);
            if (game.Crystals() < crystals)
                paid.Add($"{key} pays {crystals - game.Crystals()} crystals");
        }
    }

    /// <summary>Opens the window again for the same player, who goes on with what is left.</summary>
    private static void PlaysOn(Game game, GalleryEntry entry)
    {
        try
        {
            Await(entry.Play(Leave(game)));
        }
        catch (Exception)
        {
            Begin(game, entry);
        }
    }

    /// <summary>
    /// What a button takes may hang on what is chosen, so it is pressed again after each choice, as are those that only then show.
    /// </summary>
    private static void PayForOthers(Game game, GalleryEntry entry, List<string> dealing, List<string> paid)
    {
        var choices = Own(Begin(game, entry));
        string[] first = [.. choices.Select(choice => choice.Kind)];
        HashSet<string> told = [];
        foreach (var (kind, place) in choices.Where(choice => !dealing.Contains(choice.Kind)).Take(MostChoices))
        {
            if (!Click(kind, place))
            {
                PlaysOn(game, entry);
                Click(kind, place);
            }
            // An arrow leads on to another one each time.
            for (int steps = 0; steps < (kind.Contains("Arrow") ? MostRows : 1); steps++)
            {
                if (steps > 0)
                    Click(kind, place);
                foreach (
                    string deal in Own(game).Select(other => other.Kind).Except(first).Take(MostRows).Union(dealing)
                )
                {
                    List<string> unnamed = [];
                    Pay(game, deal, () => Click(deal), unnamed);
                    paid.AddRange(unnamed.Where(_ => told.Add(deal)));
                    if (game.CanClick(Question))
                        game.Press(Key.Escape).Settle();
                }
            }
        }

        bool Click(string kind, int place = 0)
        {
            var found = game.Run(Calm).Read(Clickables).Where(other => other.Kind == kind).ElementAtOrDefault(place);
            if (found.Kind != null)
                game.ClickAt(new(found.X, found.Y)).Settle().Pass(AnswerSeconds);
            return found.Kind != null;
        }

        static (string Kind, int Place)[] Own(Game game) =>
            [
                .. game.Read(Clickables)
                    .Select(other => other.Kind)
                    .Where(kind => !Shared.Any(kind.StartsWith))
                    .GroupBy(kind => kind)
                    .SelectMany(same => same.Select((kind, place) => (kind, place))),
            ];
    }

    private static void Pay(Game game, string kind, Action press, List<string> paid)
    {
        string[] named = game.Read(() => Named(kind));
        int crystals = game.Crystals();
        press();
        // Whoever has signed out has none.
        bool isPlaying = game.Read(() => JxPlayer.sharedInstance.GetId() != 0);
        if (isPlaying && crystals - game.Crystals() is > 0 and var price && !named.Contains($"{price}"))
            paid.Add($"{kind}: takes {price} crystals that nothing has named");
    }

    /// <summary>Whether some steps change something on the server, or would if the player could pay.</summary>
    private static bool Deals(Game game, Action steps)
    {
        int told = game.LogLines.Length;
        return DoubleClick.Changes(game, steps).Length > 0
            || game.LogLines[told..].Any(line => line.Contains("The server refuses"));
    }

    private static float[][] Fields() =>
        [
            .. ScreenQuery
                .Tappables()
                .Where(found => found.Box.Get<TextInput>() != null)
                .Select(found => new[] { found.Point.X, found.Point.Y }),
        ];

    /// <summary>The numbers that a button carries, and those of the question that it belongs to. It runs inside the client.</summary>
    private static string[] Named(string kind) =>
        [
            .. ScreenQuery
                .Tappables()
                .Where(found => KindOf(found.Box.Object) == kind)
                .Select(found => found.Box.Object)
                .Select(button =>
                    button.GetInParents<IQuestion>() is Component question ? question.Object
                    : Offers.Any(kind.Contains) ? button.Root
                    : button
                )
                .SelectMany(part => part.GetAllInChildren<Label>())
                .Where(label => label.IsActiveAndEnabled)
                .SelectMany(label => Digits().Matches(label.PlainText.Replace(",", "")).Select(number => number.Value)),
        ];
}
