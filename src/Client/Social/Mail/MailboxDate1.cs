namespace Fernreach.Client.Social.Mail;

/// <summary>A player and the team with which they defend. The UI system holds one; no letter fills it.</summary>
public sealed class MailboxDate1
{
    public readonly Dictionary<int, Card> m_defCards = [];

    [Unused]
    public int m_id;
    public string m_name = "";

    [Unused]
    public int m_level;
    public string m_iconUrl = "";

    [Unused]
    public int m_iconFrame;

    [Unused]
    public int m_fightingCapacity;

    [Unused]
    public Formation? m_formation;

    [Unused]
    public int lightid;
}
