/*
 * Show draws one player into the bound parts and can be called again for the next, as ShowTeam
 * clears each place before filling it. The player is kept so that a later tap on a creature can
 * pass on its owner's name.
 */
namespace Fernreach.Client.Social.Profiles;

/// <summary>What the two show windows have in common: portrait, name, levels, power and team.</summary>
public sealed class ProfileSheet : Component
{
    /// <summary>
    /// Public because JxPlayerInfoShowWindow moves the hit boxes of these places. Their order
    /// decides which of the player's defCards stands where.
    /// </summary>
    [Bound]
    public List<SceneObject> m_Obj = [];

    [Bound]
    private Sprite iconSprite = null!;

    [Bound]
    private Label nameLabel = null!,
        levelLabel = null!,
        vipLabel = null!,
        powerLabel = null!;

    private ChallengeTarget m_PlayerInfo = new();

    public void Show(ChallengeTarget player)
    {
        m_PlayerInfo = player;
        iconSprite.ShowPortrait(PlayerViews.SummaryOf(player));
        vipLabel.ShowVip(player.vipLevel);
        (nameLabel.Text, levelLabel.Text) = (player.name, $"{player.level}");
        powerLabel.Text = Amounts.Grouped(player.fightingCapacity);
        PlayerViews.ShowTeam(m_Obj, player.defCards, OnClickPetBtn);
    }

    private void OnClickPetBtn(Card card) => JxUIDataMgr.Instance.ShowElf(card, m_PlayerInfo.name);
}
