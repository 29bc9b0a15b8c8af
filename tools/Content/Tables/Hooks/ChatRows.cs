namespace Fernreach.Content.Tables.Hooks;

/// <summary>Chains the lines of each conversation in "chats" into story-chat rows, numbered on from its id.</summary>
public sealed class ChatRows : ITableHook
{
    public void Derive(TableBuild build)
    {
        foreach (var chat in build.Section<Source>("chats"))
        foreach (var (index, text) in chat.Lines.Index())
        {
            var id = chat.Id + index;
            var next = index == chat.Lines.Count - 1 ? 0 : id + 1;
            build.Tables.StoryChat.Add(
                build.From(
                    chat,
                    new JxLocalStoryChatInfo
                    {
                        m_StoryChatId = id,
                        m_ChatContent = text,
                        m_NextStoryChatId = next,
                    }
                )
            );
        }
    }

    private sealed class Source
    {
        public int Id { get; set; }
        public List<string> Lines { get; } = [];
    }
}
