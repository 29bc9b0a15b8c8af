/*
 * Shows one blocked player and lets the row ask for the unblocking. The public fields must be
 * filled before OnStart, which copies them to the labels once; later changes do not reach the
 * screen.
 */
namespace Fernreach.Client.Social.Friends;

/// <summary>A blocked player in the settings window's list.</summary>
public sealed class JxBlackListItem : Component
{
    /// <summary>The row whose removal has been asked for.</summary>
    public static SceneObject? m_blackSeleteItem;

    public int m_playerId;
    public string m_playerName = "";
    public string m_playerPortrait = "";
    public int m_playerLv;
    public int m_indexNum;

    protected override void OnStart()
    {
        Object.Child<Label>("Level").Text = $"Lv.{m_playerLv}";
        Object.Child<Label>("Name").Text = m_playerName;
        Object.Child<Sprite>("Portrait").SpriteName = m_playerPortrait;
    }

    protected override void OnDestroy() => m_blackSeleteItem = null;

    private void RemoveBlackListListen()
    {
        // Marked before the request goes out, so that the row is known by the time a reply
        // arrives.
        m_blackSeleteItem = Object;
        FriendRequests.SetBlocked(m_playerId, m_playerName, false);
    }
}
