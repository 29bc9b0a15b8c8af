/*
 * Takes the stone from JxUIDataMgr's m_GetWindItem when it starts, so that must be set before the
 * window is made. Confirm just closes it, while GoBreak closes it and opens the breakdown popup.
 */
namespace Fernreach.Client.Items.Chests;

/// <summary>Shows the trait stone that a study has yielded, and offers to break it down.</summary>
public class jxGetItemWindRun : Component
{
    private const float IconScale = 0.9f;

    [Bound]
    public SceneObject m_iconParent = null!;

    [Bound]
    public Label m_traitLabel = null!;

    public void Confirm() => Object.Destroy();

    public void GoBreak()
    {
        Object.Destroy();
        JxUIDataMgr.Instance.m_PropertyFen = true;
        JxUISystem.Instance.ShowPopUpWindow(JxGlobalConst.UI_NAEM_PROPERTYBREAK, JxUISystem.Instance.parentTran);
    }

    protected override void OnStart()
    {
        var stone = JxUIDataMgr.Instance.m_GetWindItem;
        JxRegnRun.Create(m_iconParent, stone).Object.LocalScale = new(IconScale);
        // If no ability row names this stone, the label keeps the text it had.
        if (
            JxUIDataMgr.Instance.m_JxPropertyInfo.m_RbAbilityList.Find(row => row.m_rbAbilityStoneId == stone.itemId) is
            { } trait
        )
            m_traitLabel.Text = $"{Localization.Get("ACTIVITY_TITLE_561")} {trait.m_rbAbilityName}";
    }
}
