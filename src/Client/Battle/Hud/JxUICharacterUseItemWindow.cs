/*
 * Lists creatures for an item and swaps the list for a skill panel when a single move has to be
 * chosen. Create adds one row per entity. A row either uses the item and closes the window, or
 * calls ShowSkillPanel, whose move entries then do the same.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>Asks which creature, and if need be which of its moves, a medicine is for.</summary>
public class JxUICharacterUseItemWindow : BattleWindow
{
    [Bound]
    public Grid m_gridCS = null!;

    [Bound]
    public SceneObject m_closeBtn = null!;

    [Bound]
    public SceneObject m_RbCloseBtn = null!;

    [Bound]
    public SceneObject m_rbListPanel = null!;

    [Bound]
    public SceneObject m_skillPanelCloseBtn = null!;

    [Bound]
    public SceneObject m_SkillCloseBtn = null!;

    [Bound]
    public JxUICharacterUseItemSkillPanel m_skillPanelCS = null!;

    public static JxUICharacterUseItemWindow Create(List<JxCharacterEntity> entityList, JxUIItemBaseItem itemInfo)
    {
        var window = ResourceMgr.CreateUiPrefab<JxUICharacterUseItemWindow>("CharacterUseItemWindow_UIRoot");
        // Rows get no opponent, so they carry no effectiveness text, and having an item, none of
        // them is barred.
        entityList.ForEach(unit => JxUICharacterItemUsingListItem.Create(unit, itemInfo, window.m_gridCS.Object));
        window.m_gridCS.Arrange();
        return window;
    }

    public void ShowSkillPanel(JxCharacterEntity unit, JxUIItemBaseItem itemInfo)
    {
        m_rbListPanel.SetActive(false);
        // False keeps the move entries clickable, which is how the move is picked.
        m_skillPanelCS.Show(unit, itemInfo, false, null);
    }

    public void CloseSkillPanel()
    {
        m_rbListPanel.SetActive(true);
        m_skillPanelCS.SetActive(false);
    }

    public void CloseWindow() => Object.Destroy();

    protected override void OnCreate()
    {
        base.OnCreate();
        m_closeBtn.OnClick(CloseWindow);
        m_RbCloseBtn.OnClick(CloseWindow);
        // The skill panel's buttons lead back to the list; only the two above close the window.
        m_skillPanelCloseBtn.OnClick(CloseSkillPanel);
        m_SkillCloseBtn.OnClick(CloseSkillPanel);
    }
}
