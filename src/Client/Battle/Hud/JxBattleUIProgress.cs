/*
 * Slides the dungeon progress panel in or out and writes its texts and bar, with the latest
 * created panel kept in a static field.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>The progress panel of the gold and experience dungeons.</summary>
public class JxBattleUIProgress : Component
{
    private static JxBattleUIProgress? m_Instance;

    [Bound]
    public Slider m_ProgressBar = null!;

    [Bound]
    public Sprite m_TitleSprite = null!;

    [Bound]
    public Label m_Progress = null!;

    [Bound]
    public Label m_Tips = null!;

    [Unused]
    public static JxBattleUIProgress? F_GetInstance() => m_Instance.OrNull();

    public void F_SetUI(bool isOpen, string tips, string strTitle, Vector3 scale)
    {
        // Open rests at x 513 and closed at x 842, with half a second between them. The texts and
        // the title picture change at once, even when closing.
        Object.TweenPosition(new(isOpen ? 513 : 842, -114, 0), 0.5f);
        (m_Tips.Text, m_TitleSprite.SpriteName, m_TitleSprite.Object.LocalScale) = (tips, strTitle, scale);
    }

    public void F_SetProgress(string content, float progress) =>
        (m_Progress.Text, m_ProgressBar.Value) = (content, progress);

    protected override void OnCreate() => m_Instance = this;
}
