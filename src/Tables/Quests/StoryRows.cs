/*
 * Stores the lines of conversations and the rows of the older quest table as protobuf-net
 * messages. The lines form a chain: a conversation starts at the line that names it and runs along
 * m_NextStoryChatId until that is 0 or the line's own id. A number left out of the data reads as
 * 0, so a line without a successor ends its conversation. The quest rows hold plain values and
 * ids, and nothing in them checks that an id leads to a row.
 */
namespace Fernreach.Tables.Quests;

/// <summary>A line of a conversation, which is named by its first line.</summary>
[ProtoContract]
public sealed partial class JxLocalStoryChatInfo : Extensible
{
    /// <summary>
    /// The first line's id is also the conversation's, so changing it breaks whatever starts there
    /// as well as the links from other lines.
    /// </summary>
    [ProtoMember(1)]
    public int m_StoryChatId { get; set; }

    [ProtoMember(2)]
    public int m_StoryChatType { get; set; }

    /// <summary>
    /// The initializer has to match DefaultValue: protobuf-net leaves out a value equal to that
    /// default, and reading then keeps what the initializer set.
    /// </summary>
    [ProtoMember(3), DefaultValue("")]
    public string m_StoryChatName { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_StoryCharacterRes { get; set; } = "";

    [ProtoMember(5)]
    public int m_CharacterDirection { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string m_ChatContent { get; set; } = "";

    /// <summary>0, or the line's own id, ends the conversation.</summary>
    [ProtoMember(7)]
    public int m_NextStoryChatId { get; set; }

    [ProtoMember(8)]
    public bool m_IsMask { get; set; }

    [ProtoMember(9)]
    public float m_OffsetX { get; set; }

    [ProtoMember(10), DefaultValue("")]
    public string m_Tips { get; set; } = "";
}

/// <summary>A row of the older quest table.</summary>
[ProtoContract]
public sealed partial class JxLocalQusetInfo : Extensible
{
    [ProtoMember(1)]
    public int m_QuestId { get; set; }

    [ProtoMember(2)]
    public int m_PreQuestId { get; set; }

    [ProtoMember(3)]
    public int m_NextQuestId { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string m_QuestName { get; set; } = "";

    [ProtoMember(5)]
    public int m_QuestNeedLv { get; set; }

    [ProtoMember(6)]
    public int m_QuestType { get; set; }

    [ProtoMember(7)]
    public int m_QuestAchivementPoint { get; set; }

    [ProtoMember(8)]
    public int m_QuestQuality { get; set; }

    [ProtoMember(9), DefaultValue("")]
    public string m_QuestDescription { get; set; } = "";

    [ProtoMember(10), DefaultValue("")]
    public string m_ConditionType { get; set; } = "";

    [ProtoMember(11)]
    public int m_ConditionArgs { get; set; }

    [ProtoMember(12)]
    public int m_ConditionArgsNum { get; set; }

    [ProtoMember(13)]
    public int m_QuestDrop { get; set; }

    [ProtoMember(14)]
    public int m_StartNpcId { get; set; }

    [ProtoMember(15)]
    public int m_StartNpcChatId { get; set; }

    [ProtoMember(16)]
    public int m_EndNpcId { get; set; }

    [ProtoMember(17)]
    public int m_EndNpcChatId { get; set; }

    [ProtoMember(18)]
    public int m_ProgressNpcId { get; set; }

    [ProtoMember(19)]
    public int m_ProgressNpcChat { get; set; }

    [ProtoMember(20), DefaultValue("")]
    public string m_QuestTarget { get; set; } = "";
}
