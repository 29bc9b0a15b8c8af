namespace Fernreach.Client.Social.Chat;

/// <summary>The list of the guild channel.</summary>
public sealed class JxChatprivateGrid : JxChatGrid;
