namespace Fernreach.Content.Tables.Hooks;

/// <summary>Chains the lines of each conversation in "chats" into story-chat rows, numbered on from its id.</summary>
public sealed class ChatRows : ITableHook
{
    /// <returns>The conversation's id, or 0 if it has no lines.</returns>
    public static int Add(TableBuild build, object source, int id, List<string> lines)
    {
        foreach (var (index, text) in lines.Index())
            build.Tables.StoryChat.Add(
                build.From(
                    source,
                    new JxLocalStoryChatInfo
                    {
                        m_StoryChatId = id + index,
                        m_ChatContent = text,
                        m_NextStoryChatId = index == lines.Count - 1 ? 0 : id + index + 1,
                    }
                )
            );
        return lines.Count == 0 ? 0 : id;
    }

    public void Derive(TableBuild build)
    {
        foreach (var chat in build.Section<Source>("chats"))
            Add(build, chat, chat.Id, chat.Lines);
    }

    private sealed class Source
    {
        public int Id { get; set; }
        public List<string> Lines { get; } = [];
    }
}
