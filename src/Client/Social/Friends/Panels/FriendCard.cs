namespace Fernreach.Client.Social.Friends.Panels;

/// <summary>A player in one of the separate panels of <see cref="JxAddFriends"/>. A tap asks for their profile.</summary>
public abstract class FriendCard : Component
{
    [Bound]
    private Sprite m_friendIcon = null!;

    [Bound]
    private Label m_friendName = null!,
        m_friendLevel = null!,
        m_friendFightNum = null!;

    protected int m_friendId { get; private set; }

    protected void Show(int id, PlayerInfo? player)
    {
        m_friendId = id;
        m_friendIcon.ShowPortrait(player);
        (m_friendName.Text, m_friendLevel.Text) = (player?.name, $"Lv.{player?.lv}");
        m_friendFightNum.Text = Amounts.Grouped(player?.fightingCapacity ?? 0);
        Object.OnClick(() => JxPlayerInfoPopup.Ask(id));
    }
}
