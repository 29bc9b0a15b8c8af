namespace Fernreach.Client.Quests.Story;

/// <summary>One line of a story talk. <paramref name="m_poatrautPos"/> is the speaker's side: 1 left, 2 right.</summary>
public sealed record JxLocalStoryInfo(
    int m_id,
    string m_name,
    string m_portraitName,
    int m_poatrautPos,
    string m_content,
    int m_nextId,
    bool m_isMask,
    float m_offsetX
);

/// <summary>The lines of the story talks, read on first use.</summary>
public sealed class JxStoryDataMgr(List<JxLocalStoryInfo> m_localStoryList)
{
    private static JxStoryDataMgr? m_self;

    public static JxStoryDataMgr SharedInatance => m_self ??= new(LoadStorySetData());

    /// <summary>The talk that begins with this id. Lines that share an id are all said, each followed by its sequel.</summary>
    public List<JxLocalStoryInfo> GetStoryInfo(int firstId)
    {
        var talk = new List<JxLocalStoryInfo>();
        Gather(firstId);
        return talk;

        void Gather(int id)
        {
            foreach (var line in m_localStoryList.Where(line => line.m_id == id && !talk.Contains(line)))
            {
                talk.Add(line);
                if (line.m_nextId != 0)
                    Gather(line.m_nextId);
            }
        }
    }

    private static List<JxLocalStoryInfo> LoadStorySetData() =>
        [
            .. XmlRow
                .ReadTable("storyChat")
                .Select(row => new JxLocalStoryInfo(
                    row.Int("storyChatId"),
                    row.Text("storyChatName"),
                    row.Text("storyCharacterRes"),
                    row.Int("characterDirection"),
                    row.Text("chatContent"),
                    row.Int("nextStoryChatId"),
                    row.Bool("isMask"),
                    row.Float("offsetX")
                )),
        ];
}
