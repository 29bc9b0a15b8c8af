namespace Fernreach.Client.Modes.Arena;

/// <summary>One past arena battle: whom the player challenged, and what it did to the score.</summary>
public sealed class RecordItemView : Component
{
    [Bound]
    private Sprite m_headSprite = null!,
        m_resultSprite = null!;

    [Bound]
    private Label m_nameLabel = null!,
        m_levelLabel = null!,
        m_scoreLabel = null!,
        m_gainLabel = null!,
        m_lossLabel = null!;

    public void SetUIData(BattleRecord data)
    {
        m_headSprite.ShowPortrait(data.defenderIconUrl);
        (m_nameLabel.Text, m_levelLabel.Text, m_scoreLabel.Text) = (
            data.defenderName,
            $"Lv.{data.defenderLevel}",
            $"{data.score}"
        );
        (m_gainLabel.Text, m_lossLabel.Text) = data.isAttackerWin
            ? ($"+{data.addScore}", "")
            : ("", $"{data.addScore}");
        m_resultSprite.SpriteName = data.isAttackerWin ? "art_font_jingongchenggong" : "art_font_jingongshibai";
    }
}
