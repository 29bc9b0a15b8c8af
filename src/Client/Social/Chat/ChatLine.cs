using static Fernreach.Tables.Social.ChatRules;

namespace Fernreach.Client.Social.Chat;

/// <summary>A chat message as labels show it. What other players wrote is never read as markup.</summary>
/// <param name="SharedName">The name of the item, creature or egg that the message shares, which follows the text.</param>
public readonly record struct ChatLine(string Text, string SharedName = "", string SharedColor = "")
{
    /// <summary>How many emoticons a line can hold; the picker offers fewer.</summary>
    private const int FaceCount = 32;

    public string Markup => Escape(Text) + LinkMarkup;

    public string LinkMarkup => SharedName == "" ? "" : $"[u][{SharedColor}]{Escape(SharedName)}[-][/u]";

    /// <summary>The markup for a label that cannot show emoticons.</summary>
    public string Words => FaceCodes().Aggregate(Markup, (text, code) => text.Replace(code, "")).Trim();

    public static ChatLine Of(ChatMsg msg)
    {
        if (msg.msgType is not (SharedItem or SharedCreature or SharedHatch))
            return new(msg.chatStr ?? "");
        if (msg.chatStr?.Split('+') is not [var prefix, var name, var grade, ..])
            return new("");
        string? color = (msg.msgType, grade) switch
        {
            (SharedCreature or SharedHatch, "1") => "FF00E6FF",
            (SharedItem, "1") or (SharedCreature, "2") => "FC8C07FF",
            (SharedItem, "2") or (SharedCreature, "3") => "FF0000FF",
            (SharedHatch, "2") => "009900FF",
            (SharedHatch, "3") => "004BFFFF",
            (SharedHatch, "4") => "fc57faFF",
            (SharedHatch, "5") => "ffc954FF",
            (SharedHatch, "6") => "ff4040FF",
            _ => null,
        };
        return color == null ? new("") : new(prefix, name, color);
    }

    /// <summary>Turns square brackets, which open and close tags, into round ones, and control characters into blanks.</summary>
    public static string Escape(string? text) =>
        string.Concat((text ?? "").Select(letter => char.IsControl(letter) ? ' ' : letter))
            .Replace('[', '(')
            .Replace(']', ')');

    /// <summary>The codes of the first emoticons, which are also the names of their sprites.</summary>
    public static List<string> FaceCodes(int count = FaceCount) =>
        [.. Enumerable.Range(0, count).Select(number => Localization.Get($"FACE_{number}"))];
}
