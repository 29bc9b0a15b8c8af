/*
 * Draws one move as a clickable row, with its name and two sprites picked by its element. Create
 * makes the prefab and calls Init, which has to run before GetSkillInfo can return a move.
 */
namespace Fernreach.Client.Creatures.Guide;

/// <summary>A move in the guide's list.</summary>
public class JxSkillSearchItem : Component, IClickHandler
{
    [Bound]
    public Sprite SkillPropertyBg = null!;

    [Bound]
    public Sprite SkillPropertyIcon = null!;

    [Bound]
    public Label SkillNameLabel = null!;

    [Bound]
    public SceneObject SelectGo = null!;

    private Callback<JxSkillSearchItem>? mClickCallback;
    private JxLocalActiveSkillInfo mSkillInfo = null!;

    public static JxSkillSearchItem Create(
        JxLocalActiveSkillInfo skillInfo,
        SceneObject parent,
        Callback<JxSkillSearchItem>? callback
    )
    {
        var item = ResourceMgr.CreateUiPrefab<JxSkillSearchItem>("skillsearchitem", parent);
        item.Init(skillInfo, callback);
        return item;
    }

    public void Init(JxLocalActiveSkillInfo skillInfo, Callback<JxSkillSearchItem>? callback)
    {
        (mSkillInfo, mClickCallback, SkillNameLabel.Text) = (skillInfo, callback, skillInfo.m_name);
        SkillPropertyBg.SpriteName = $"skill_ele_type_{skillInfo.m_elementType}";
        SkillPropertyIcon.SpriteName = $"skill_ele_type_icon_{skillInfo.m_elementType}";
    }

    /// <summary>
    /// The row does not mark itself when clicked; whoever holds the rows has to switch the mark on
    /// and off.
    /// </summary>
    public void SetState(bool isSelect) => SelectGo.SetActive(isSelect);

    public JxLocalActiveSkillInfo GetSkillInfo() => mSkillInfo;

    /// <summary>
    /// Hands over the row itself, so the listener can reach both the move and SetState. Without a
    /// callback a click does nothing.
    /// </summary>
    public void OnClick() => mClickCallback?.Invoke(this);
}
