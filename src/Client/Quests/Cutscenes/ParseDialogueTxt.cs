/*
 * Turns the text of a script into a DialogueMode, line by line, with the Commands table giving
 * each head its allowed number of arguments and its builder. Failure has two grades: GetActionMode
 * returns null for an unknown head or a wrong count, and that line is dropped, while an exception
 * from the bracket and number helpers reaches F_GetDialogue, which then returns null for the whole
 * script. Commas part the arguments and asterisks the parts of a vector.
 */
using System.Globalization;

namespace Fernreach.Client.Quests.Cutscenes;

/// <summary>Reads a scene script: one <c>Head(argument,argument)</c> a line. A line that does not begin with a letter is a comment.</summary>
public static class ParseDialogueTxt
{
    /// <summary>
    /// The upper bound for commands that ignore their arguments. Empty brackets still split into
    /// one empty string, so CameraReset() counts as one argument, not none.
    /// </summary>
    private const int Any = int.MaxValue;

    /// <summary>
    /// The count is checked before Build is called, so a builder may index up to its least number
    /// freely; NPCCreate tests the length before it reads its optional fourth. Heads are matched
    /// with case.
    /// </summary>
    private static readonly Dictionary<string, (int Least, int Most, Func<string[], IActionMode> Build)> Commands =
        new()
        {
            ["CameraBind"] = (1, 1, a => new ActionMode_CameraBind(a[0])),
            ["CameraMove"] = (2, 2, a => new ActionMode_CameraMove(ParseVector3(a[0]), Number(a[1]))),
            ["CameraRecord"] = (0, Any, _ => new ActionMode_CameraRecord()),
            ["CameraReset"] = (0, Any, _ => new ActionMode_CameraReset()),
            ["EffectPlay"] = (3, 3, a => new ActionMode_EffectPlay(a[0], ParseVector3(a[1]), Number(a[2]))),
            ["NPCAct"] = (4, 4, a => new ActionMode_NPCAct(a[0], a[1], Number(a[2]), Flag(a[3]))),
            ["NPCCreate"] = (3, 4, a => new ActionMode_NPCCreate(
                a[0],
                ParseVector3(a[1]),
                GetDirection(a[2]),
                a.Length > 3 ? Number(a[3]) : 1
            )),
            ["NPCDestroy"] = (1, 1, a => new ActionMode_NPCDestroy(a[0])),
            ["NPCDialogue"] = (2, 2, a => new ActionMode_NPCDialogue(a[0], a[1])),
            ["NPCMove"] = (3, 3, a => new ActionMode_NPCMove(a[0], ParseVector3(a[1]), GetDirection(a[2]))),
            ["UICinema"] = (1, 1, a => new ActionMode_UICinema(Flag(a[0]))),
            ["UISet"] = (1, 1, a => new ActionMode_UISet(Flag(a[0]))),
            ["NPCVisible"] = (2, 2, a => new ActionMode_NPCVisible(Flag(a[0]), Flag(a[1]))),
            ["ExclamationMarkPlay"] = (2, 2, a => new ActionMode_NPCExclamation(a[0], Number(a[1]))),
        };

    /// <summary>An unknown or miscounted command is skipped; one that cannot be read at all rejects the whole script.</summary>
    public static DialogueMode? F_GetDialogue(string text, Callback? finishCallback)
    {
        // Catches only text of no length. Text with nothing but comments gives a mode without
        // steps, which DialogueMgr does not start.
        if (text.Length == 0)
        {
            Log.Error("The scene script has no steps.");
            return null;
        }
        try
        {
            // A line ending of two characters leaves an empty string between them, which IsAction
            // filters out. The list is filled here, inside the try; a lazy sequence would throw
            // later, outside it.
            return new(
                [.. text.Split('\n', '\r').Where(IsAction).Select(GetActionMode).OfType<IActionMode>()],
                finishCallback
            );
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            Log.Error($"The scene script cannot be read: {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// A line indented with a space therefore counts as a comment too.
    /// </summary>
    public static bool IsAction(string line) => line.Length > 0 && char.IsAsciiLetter(line[0]);

    private static IActionMode? GetActionMode(string line)
    {
        var head = ParseActionHead(line);
        // The brackets are read before the head is looked up, so a missing bracket rejects the
        // script even when the command is unknown. A comma inside spoken text adds an argument:
        // NPCDialogue(1,Yes, sir) has three and is left out.
        var arguments = ParseActionContext(line).Split(',');
        if (!Commands.TryGetValue(head, out var command))
            Log.Error($"Scene scripts have no command {head}.");
        else if (arguments.Length < command.Least || arguments.Length > command.Most)
            Log.Error($"The command {head} does not take {arguments.Length} values.");
        else
            return command.Build(arguments);
        Log.Error($"This line of a scene script is left out: {line}");
        return null;
    }

    private static string ParseActionHead(string line)
    {
        var open = line.IndexOf('(');
        if (open < 0)
            Log.Error($"This line of a scene script has no command: {line}");
        // Without a bracket the head is empty, and ParseActionContext then throws for the same
        // line.
        return line[..Math.Max(open, 0)];
    }

    private static string ParseActionContext(string text)
    {
        // Taking the first opening and the last closing bracket keeps inner pairs whole.
        // CameraMove((1*2*3),4) gives "(1*2*3),4", and ParseVector3 later strips the inner pair
        // the same way.
        var (open, close) = (text.IndexOf('('), text.LastIndexOf(')'));
        if (open < 0)
            Log.Error($"This line of a scene script lacks its opening bracket: {text}");
        if (close < 0)
            Log.Error($"This line of a scene script lacks its closing bracket: {text}");
        return close > open ? text[(open + 1)..close] : throw new FormatException(text);
    }

    /// <summary>
    /// Parts after the third are ignored; fewer than three reject the script.
    /// </summary>
    private static Vector3 ParseVector3(string argument) =>
        ParseActionContext(argument).Split('*') is [var x, var y, var z, ..]
            ? new(Number(x), Number(y), Number(z))
            : throw new FormatException(argument);

    /// <summary>0 faces south, 1 west, 2 north and 3 east.</summary>
    private static Vector3 GetDirection(string argument) =>
        int.Parse(argument, CultureInfo.InvariantCulture) is >= 0 and <= 3 and var side
            ? new(0, 90 * side - 180, 0)
            : Vector3.Zero;

    /// <summary>
    /// The invariant culture makes 1.5 read alike on every device, whatever its decimal sign.
    /// </summary>
    private static float Number(string argument) =>
        float.Parse(argument, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>
    /// Anything but the exact lower-case word, such as "True" or " true", counts as false without
    /// an error.
    /// </summary>
    private static bool Flag(string argument) => argument == "true";
}
