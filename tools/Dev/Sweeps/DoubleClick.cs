using System.Text.RegularExpressions;

namespace Fernreach.Dev.Sweeps;

/// <summary>
/// What the second half of a double click does that one click leaves undone: a request that changes something on the server, a window that
/// opens or closes, or a message in place of the one that the first half has led to.
/// </summary>
public static partial class DoubleClick
{
    /// <summary>In seconds, from one click to the other.</summary>
    private const float BetweenHalves = 0.1f;

    /// <summary>How long what a click has led to may take.</summary>
    private const float AnswerSeconds = 0.6f;

    /// <summary>Sent again and again, whatever is pressed.</summary>
    private static readonly ProtocolId[] Restless = [ProtocolId.E_COMLETED_GUIDE_6604, ProtocolId.E_SEND_PUSH_KEY_1003];

    /// <summary>Clicks once.</summary>
    /// <returns>Whether the second half of a double click would count now.</returns>
    public static bool TakesSecondHalf(Game game, Vector2 pixel) =>
        game.ClickAt(pixel).Pass(BetweenHalves).Read(() => Pointer.HitAt(pixel) is { Responds: true })
        && !game.Read(() => Pointer.Ignores(pixel));

    /// <param name="isDouble">Without it there is only the first half, and the same time passes.</param>
    /// <returns>What happens from the time of the second half on.</returns>
    public static string[] Play(Game game, Vector2 pixel, bool isDouble)
    {
        int begun = game.LogLines.Length;
        bool counts = TakesSecondHalf(game, pixel);
        int told = game.LogLines.Length,
            answered = LastAnswer(game);
        if (isDouble && counts)
            game.ClickAt(pixel);
        else
            game.Step(2);
        game.Settle().Pass(AnswerSeconds).Settle();
        string[] lines = game.LogLines;
        return
        [
            .. AnswersSince(game, answered),
            .. lines[told..].Select(line => WindowEvent().Match(line).Value).Where(line => line.Length > 0),
            .. LastMessage(lines[told..]).Except(LastMessage(lines[begun..told])),
        ];
    }

    /// <summary>The message that the player is left with, if any, without its numbers: a count may well go on.</summary>
    public static IEnumerable<string> LastMessage(string[] lines) =>
        lines
            .Select(line => Message().Match(line).Value)
            .Where(line => line.Length > 0)
            .TakeLast(1)
            .Select(line => Digits().Replace(line, ""));

    /// <summary>The requests of some steps that have changed something on the server.</summary>
    public static string[] Changes(Game game, Action steps)
    {
        int before = LastAnswer(game);
        steps();
        return [.. AnswersSince(game, before)];
    }

    private static int LastAnswer(Game game) =>
        game.Server.Dispatcher.Run(call => call.Database.Number("SELECT ifnull(max(rowid), 0) FROM answers") ?? 0);

    /// <summary>The server keeps the answers to requests that have changed something.</summary>
    private static List<string> AnswersSince(Game game, int last) =>
        game.Server.Dispatcher.Run(call =>
            call.Database.Query(
                    "SELECT message FROM answers WHERE rowid > $1 ORDER BY rowid",
                    row => (ProtocolId)row.GetInt32(0),
                    last
                )
                .FindAll(id => !Restless.Contains(id))
                .ConvertAll(id => $"{id}")
        );

    [GeneratedRegex(@"(Opened|Closed) [^.]*")]
    private static partial Regex WindowEvent();

    [GeneratedRegex("The player reads: .*")]
    private static partial Regex Message();

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();
}
