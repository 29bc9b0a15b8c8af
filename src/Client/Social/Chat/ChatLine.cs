namespace Fernreach.Client.Social.Chat;

/// <summary>A chat message as labels show it. What other players wrote is never read as markup.</summary>
/// <param name="SharedName">The name of the item or creature that the message shares, which follows the text.</param>
public readonly record struct ChatLine(string Text, string SharedName = "", string SharedColor = "")
{
    public const int SharedItem = 1,
        SharedCreature = 2;

    public string Markup => Escape(Text) + (SharedName == "" ? "" : $"[u][{SharedColor}]{Escape(SharedName)}[-][/u]");

    public static ChatLine Of(ChatMsg msg)
    {
        if (msg.msgType is not (SharedItem or SharedCreature))
            return new(msg.chatStr ?? "");
        if (msg.chatStr?.Split('+') is not [var prefix, var name, var grade, ..])
            return new("");
        return (msg.msgType, grade) switch
        {
            (SharedCreature, "1") => new(prefix, name, "FF00E6FF"),
            (SharedItem, "1") or (SharedCreature, "2") => new(prefix, name, "FC8C07EE"),
            (SharedItem, "2") or (SharedCreature, "3") => new(prefix, name, "FF0000FF"),
            _ => new(""),
        };
    }

    /// <summary>Turns square brackets, which open and close tags, into round ones.</summary>
    public static string Escape(string? text) => (text ?? "").Replace('[', '(').Replace(']', ')');
}
