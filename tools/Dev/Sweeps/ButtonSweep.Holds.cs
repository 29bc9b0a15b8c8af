namespace Fernreach.Dev.Sweeps;

// What is held, or clicked on the right, is read about: that spends, sends and decides nothing.
public static partial class ButtonSweep
{
    /// <summary>Longer than any press that tells about something needs.</summary>
    private const float HoldSeconds = 1;

    /// <summary>A card shows more texts than a deed and its price. It tells about itself, so letting go of it does nothing either.</summary>
    private const int TextsOfCard = 3;

    /// <summary>What the server notes as a page opens or stays open, and as a walk leads through water.</summary>
    private static readonly string[] Notes =
    [
        $"{ProtocolId.E_DAILYBOSSINFO_251067}",
        $"{ProtocolId.E_CHAMPION_INFO_2501}",
        $"{ProtocolId.E_PLAYER_INFO_8100}",
        $"{ProtocolId.E_ChangeSurfPet_1445}",
        $"{ProtocolId.E_TEAM_PVP_SEND_INVITE_LIST_251042}",
        $"{ProtocolId.E_GET_RING_LIST_INFO_5250}",
    ];

    /// <summary>
    /// What one holds to raise a number, a move that the press itself picks up, to put it in another place, and a wheel's button, which has
    /// as many texts as a card.
    /// </summary>
    private static readonly string[] HeldToAct =
    [
        "/Plus ",
        "/Minus ",
        "/Effort/Add ",
        "/TeamPanel/SkillInfo/Grid/",
        "/JxluckWheel/Between/GoBtn ",
    ];

    private static void HoldAll(Game game, GalleryEntry entry, HashSet<string> held, List<string> used)
    {
        string[] window = Kinds(Begin(game, entry));
        List<string> here = [];
        while (true)
        {
            if (!window.SequenceEqual(Kinds(game)) && !GoesBack(game, window))
                OpensAnew(game, entry);
            var next = Array.Find(game.Read(Clickables), button =>
                !HeldToAct.Any(button.Kind.Contains) && IsNew(button.Kind, held)
            );
            if (next.Kind == null)
                break;
            here.Add(next.Kind);
            Try("a right click", () => game.RightClickAt(new(next.X, next.Y)).Pass(HoldSeconds));
            Try("holding it", () => Hold(game, next.Kind));

            void Try(string how, Action touch)
            {
                if (Uses(game, touch).Length == 0)
                    return;
                // A battle goes on by itself, and its clock runs.
                string[] again = Uses(Begin(game, entry), touch);
                if (again.Length == 0)
                    return;
                string[] untouched = Uses(Begin(game, entry), () => game.Pass(3 * HoldSeconds));
                if (again.Except(untouched).ToArray() is { Length: > 0 } done)
                    used.Add($"{next.Kind}: {how} does {string.Join(", ", done)}");
            }
        }
        // Some windows tell the server only as they close.
        if (Uses(game, () => Leave(game)).Length > 0)
            foreach (string kind in here)
                if (SentLate(game, entry, kind).Except(SentLate(game, entry, null)).ToArray() is { Length: > 0 } late)
                    used.Add($"{kind}: holding it does {string.Join(", ", late)} once the window closes");
    }

    private static string[] SentLate(Game game, GalleryEntry entry, string? kind)
    {
        Begin(game, entry);
        return Uses(game, () => Leave(kind == null ? game : Hold(game, kind)));
    }

    private static Game Leave(Game game)
    {
        for (int i = 0; i < MostEscapes; i++)
            game.Press(Key.Escape).Settle();
        return game;
    }

    private static Game Hold(Game game, string kind)
    {
        var found = Array.Find(game.Run(Calm).Read(Clickables), other => other.Kind == kind);
        if (found.Kind == null)
            return game;
        bool isCard = game.Read(() => ScreenQuery.Tappables().Exists(tappable => IsCard(tappable.Box, kind)));
        return game.HoldAt(new(found.X, found.Y), HoldSeconds, letsGoThere: isCard).Settle().Pass(AnswerSeconds);
    }

    private static bool IsCard(HitBox box, string kind) =>
        KindOf(box.Object) == kind
        && (
            !IsButton(box)
            || box.Object.GetAllInChildren<Label>()
                .Count(label => label.IsActiveAndEnabled && !string.IsNullOrWhiteSpace(label.PlainText)) >= TextsOfCard
        );

    /// <summary>What some steps have changed on the server, or decided in a battle.</summary>
    private static string[] Uses(Game game, Action steps)
    {
        bool couldChoose = game.Read(AwaitsCommand);
        string[] changes = [.. DoubleClick.Changes(game, steps).Except(Notes)];
        return couldChoose && !game.Read(AwaitsCommand) ? [.. changes, "the turn's command"] : changes;
    }

    private static bool AwaitsCommand() => JxBattleEntityManager.GetInstance() is { m_isInSelectingSkill: true };
}
