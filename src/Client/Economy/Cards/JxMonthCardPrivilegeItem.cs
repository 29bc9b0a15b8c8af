/*
 * Shows one perk as an icon and a text, and a press opens the same text in a tips window.
 */
namespace Fernreach.Client.Economy.Cards;

/// <summary>A perk of a month card.</summary>
public class JxMonthCardPrivilegeItem : Component
{
    [Bound]
    public Sprite IconSprite = null!;

    [Bound]
    public Label mDesc = null!;

    public static void Create(SceneObject parent, JxLocalMonthCardInfo.MonthCard row) =>
        ResourceMgr.CreateUiPrefab<JxMonthCardPrivilegeItem>("MonthCardPrivilegeItem", parent).Init(row);

    /// <summary>
    /// The table may write a line break as a backslash and an n; Replace turns that pair into a
    /// real one.
    /// </summary>
    public void Init(JxLocalMonthCardInfo.MonthCard row) =>
        (IconSprite.SpriteName, mDesc.Text) = (row.m_functionIcon, row.m_functionIntroduction.Replace("\\n", "\n"));

    private void OnClick() =>
        JxQuestTipsWindow.ShowQuestTipsWindow(Localization.Get("ARENA_TITLE_6"), mDesc.Text ?? "");
}
