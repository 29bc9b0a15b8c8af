/*
 * Copies one past battle into the widgets of its row, choosing the label and the result sprite by
 * whether the player won.
 */
namespace Fernreach.Client.Modes.Arena;

/// <summary>One past arena battle: whom the player challenged, and what it did to the score.</summary>
public sealed class RecordItemView : Component
{
    private RecordItemUI Widgets => field ??= Object.Require<RecordItemUI>();

    public void SetUIData(RecordItemData data)
    {
        Widgets.m_headSprite.ShowPortrait(data.MPlayerHeadSpriteName);
        Widgets.m_nameLabel.Text = data.MName;
        Widgets.m_levelLabel.Text = $"Lv.{data.MLevel}";
        Widgets.m_scoreLabel.Text = $"{data.MScore}";
        // One of the two labels is blanked each time. A gain needs its plus sign added, while a
        // loss is already negative.
        Widgets.m_gainLabel.Text = data.MIsWin ? $"+{data.MPvpFinallScore}" : "";
        Widgets.m_lossLabel.Text = data.MIsWin ? "" : $"{data.MPvpFinallScore}";
        Widgets.m_resultSprite.SpriteName = data.MIsWin ? "art_font_jingongchenggong" : "art_font_jingongshibai";
    }
}
