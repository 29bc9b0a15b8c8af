namespace Fernreach.Client.Social.Mail;

/// <summary>A player and the team with which they defend. The UI system holds one; no letter fills it.</summary>
public sealed class MailboxDate1
{
    public readonly Dictionary<int, Card> m_defCards = [];
    public int m_id;
    public string m_name = "";
    public int m_level;
    public string m_iconUrl = "";
    public int m_iconFrame;
    public int m_fightingCapacity;
    public Formation? m_formation;
    public int lightid;
}
