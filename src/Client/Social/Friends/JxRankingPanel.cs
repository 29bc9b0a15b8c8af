/*
 * Holds one public number and has no logic of its own.
 */
namespace Fernreach.Client.Social.Friends;

/// <summary>The rankings.</summary>
public class JxRankingPanel : Component
{
    public int m_DefultType;
}
