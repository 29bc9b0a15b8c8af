/*
 * Draws one slate and opens its detail popup on a click. SetData fills in the fixed facts and ends
 * with Refresh, which draws all that depends on the state. The page later calls Refresh alone, so
 * anything that changes with the state belongs there.
 */
namespace Fernreach.Client.Creatures.Machines;

/// <summary>A cell of the list of slates.</summary>
public class JxOneMachineSkillItem : Component
{
    [Bound]
    public Label m_LabelSkillName = null!;

    [Bound]
    public Label m_LabelPower = null!;

    [Bound]
    public Label m_LabelHitRate = null!;

    [Bound]
    public Sprite m_Bg = null!;

    [Bound]
    public Sprite m_SpritePropertyType = null!;

    [Bound]
    public Sprite m_SpriteSkillType = null!;

    /// <summary>Veils a slate that is open to study, but not studied.</summary>
    [Bound]
    public Sprite mask = null!;

    /// <summary>Marks a slate that can be studied right now.</summary>
    [Bound]
    public SceneObject m_Effect = null!;

    [Bound]
    public SceneObject m_studiedMark = null!;

    [Bound]
    public JxOneMachineSkillIcon m_SkillIcon = null!;

    private Callback<JxOneMachineSkillItem>? OnClickBack;

    /// <summary>
    /// Null until SetData has run, and Refresh reads it for a locked slate. It is the page's own
    /// object, so the popup opened from here sees later state changes.
    /// </summary>
    public MachineSkillInfo mInfo { get; private set; } = null!;

    public static JxOneMachineSkillItem Create(SceneObject parent, Vector3 scale, Vector3 position)
    {
        var entry = ResourceMgr.CreateUiPrefab<JxOneMachineSkillItem>("JxOneMachineSkillItem", parent);
        (entry.Object.LocalScale, entry.Object.LocalPosition) = (scale, position);
        return entry;
    }

    [Unused]
    public MachineSkillInfo.skillType getType() => mInfo.type;

    [Unused]
    public int GetSkillId() => mInfo.skillId;

    public void SetData(MachineSkillInfo info, Callback<JxOneMachineSkillItem>? callback)
    {
        (mInfo, OnClickBack, Object.Name) = (info, callback, $"{info.skillId}");
        m_LabelSkillName.Text = info.skillName;
        m_LabelPower.Text = Localization.Format("ACTIVITY_TITLE_605", jxSkillInfoPanel.Power(info.power));
        // A hit rate of 0 or less means the move has no accuracy to show, so a fixed text replaces
        // the number.
        m_LabelHitRate.Text =
            info.hitRate > 0
                ? Localization.Format("ACTIVITY_TITLE_607", jxSkillInfoPanel.Accuracy(info.hitRate, unit: ""))
                : Localization.Get("SLATE_NO_ACCURACY");
        m_SpritePropertyType.ShowElement(info.propertyType);
        m_SpriteSkillType.SpriteName = info.ClassSprite;
        m_SkillIcon.SetData(info.skillId, info.quality);
        // Comes last because Refresh needs mInfo.
        Refresh(info.state);
    }

    public void Refresh(int state)
    {
        bool isLocked = state == MachineSkillInfo.Locked;
        mask.SetActive(state is MachineSkillInfo.Unaffordable or MachineSkillInfo.Ready);
        m_studiedMark.SetActive(state == MachineSkillInfo.Studied);
        // A locked slate also gets the effect if it lies in the backpack, since the popup lets an
        // owned slate be used whatever its tier. Such a cell is grey and marked at once.
        m_Effect.SetActive(
            state == MachineSkillInfo.Ready
                || (isLocked && JxItemDataMgr.SharedInstance.IsBackpackItemExist(mInfo.skillId))
        );
        // Both values are written each time, so a cell that was locked regains its colours.
        m_Bg.Grey = m_SpritePropertyType.Grey = m_SpriteSkillType.Grey = isLocked;
        if (isLocked)
            m_SkillIcon.SetGray();
        else
            m_SkillIcon.ResetOriginAtlas();
    }

    private void OnClickSkill()
    {
        // The page passes null here, and the popup opens either way.
        OnClickBack?.Invoke(this);
        WindowPopupBase.F_Create<JxOneMachineStateInfo>(new WP_CompoundPanelData { skillInfo = mInfo });
    }
}
