using System.Collections.Concurrent;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Dev.Sweeps;

// Whatever a press marks as under way must be free again once the server has refused it.
public static partial class ButtonSweep
{
    /// <summary>Asked again and again, whatever is pressed.</summary>
    private static readonly ProtocolId[] Polls =
    [
        E_HEART_BEAT_1000,
        E_SEND_PUSH_KEY_1003,
        E_SYNC_SERVER_TIME_1007,
        E_GetScenePlayerInfoCS_2002,
        E_MoveCS_2003,
        E_GetScenePosInfoCS_2004,
        E_GAME_TIME_2081,
        E_GET_ALL_CHAT_DATA_MSG_5010,
        E_COMLETED_GUIDE_6604,
    ];

    private const string Question = "QueryWindow_UI_Root/Confirm";

    private static void RefuseAll(Game game, GalleryEntry entry, HashSet<string> pressed, List<string> dead)
    {
        string[] window = Kinds(Begin(game, entry));
        bool isOpenedAnew = true;
        while (true)
        {
            if (!window.SequenceEqual(Kinds(game)) && !GoesBack(game, window))
                OpensAnew(game, entry);
            var next = Array.Find(game.Read(Buttons), button => IsNew(button.Kind, pressed));
            if (next.Kind == null && isOpenedAnew)
                return;
            if (next.Kind == null)
            {
                // The presses may have put some buttons out of sight.
                OpensAnew(game, entry);
                isOpenedAnew = true;
                continue;
            }
            isOpenedAnew = false;
            try
            {
                // Every other press of some only chooses.
                if (
                    AskInVain(game, next.Kind) is { Length: > 0 } asked
                    && AskInVain(game, next.Kind) is { } again
                    && asked.Except(again).ToArray() is { Length: > 0 } silent
                    && AskInVain(game, next.Kind)?.Intersect(silent).Any() == false
                )
                    dead.Add($"{next.Kind}: after a refusal it no longer asks for {string.Join(", ", silent)}");
            }
            catch (JourneyException error)
            {
                dead.Add($"{next.Kind}: {error.Message.Split('\n')[0]}");
                Begin(game, entry);
            }
        }
    }

    /// <summary>Presses a button, and confirms the question that it asks.</summary>
    /// <returns>What the server has refused; null if the button is not there.</returns>
    private static ProtocolId[]? AskInVain(Game game, string kind)
    {
        var button = Array.Find(game.Run(Calm).Read(Buttons), other => other.Kind == kind);
        if (button.Kind == null)
            return null;
        ConcurrentBag<ProtocolId> refused = [];
        game.Server.Options.Refuses = id =>
        {
            if (Polls.Contains(id))
                return false;
            refused.Add(id);
            return true;
        };
        try
        {
            game.ClickAt(new(button.X, button.Y)).Settle().Pass(AnswerSeconds);
            if (game.CanClick(Question))
                game.Click(Question).Settle().Pass(AnswerSeconds);
        }
        finally
        {
            game.Server.Options.Refuses = null;
        }
        return [.. refused.Distinct()];
    }
}
