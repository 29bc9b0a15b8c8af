namespace Fernreach.Client.Battle.Hud;

/// <summary>The icon of one handicap of a trainer battle.</summary>
public class JxBattleBalanceBuffItem : Component, IClickHandler
{
    /// <summary>The handicap that holds the player's creatures to the trainer's level.</summary>
    public const int LevelCap = 9999;

    [Bound]
    public Sprite m_buffIcon = null!;
    private int m_currBuffType,
        m_currBalance;

    public void Show(int buffType, int balance) =>
        (m_currBuffType, m_currBalance, m_buffIcon.SpriteName) = (buffType, balance, $"buff_{buffType}");

    public void OnClick() => JxBattleNpcBalanceBuffWindow.Create(m_currBuffType, m_currBalance);
}
