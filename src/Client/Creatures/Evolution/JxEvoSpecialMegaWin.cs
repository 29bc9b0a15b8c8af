/*
 * Shows a species' exclusive move and exclusive characteristic side by side. Create builds the
 * window and Init reads the species once, then gives one id to InitSkillUI and one to SpecialUI.
 * Each half looks up its own record and shows either its content or its tip for none, so one can
 * be empty without the other. An unknown species counts as id 0 in both.
 */
namespace Fernreach.Client.Creatures.Evolution;

/// <summary>The move and the characteristic that belong to one species alone.</summary>
public class JxEvoSpecialMegaWin : Component
{
    [Bound]
    public SceneObject SkillContect = null!;

    [Bound]
    public SceneObject SkillNoneTip = null!;

    [Bound]
    public SceneObject SpecialContent = null!;

    [Bound]
    public SceneObject SpecialNoneTip = null!;

    [Bound]
    public JxSkillItem SkillItem = null!;

    [Bound]
    public Label LbType = null!;

    [Bound]
    public Label LbPower = null!;

    [Bound]
    public Label LbHit = null!;

    [Bound]
    public Label LbSkillDesc = null!;

    [Bound]
    public Label LbSpeName = null!;

    [Bound]
    public Label LbSpeDesc = null!;

    public static void Create(int cardId) =>
        ResourceMgr.CreateUiPrefab<JxEvoSpecialMegaWin>("EvoSpecialMegaWin").Init(cardId);

    public void Init(int cardId)
    {
        var species = JxCharacterDataMgr.SharedInstance.GetLocalCharacter(cardId);
        InitSkillUI(species?.m_exclusiveSkill ?? 0);
        SpecialUI(species?.m_exclusiveAbility ?? 0);
    }

    public void InitSkillUI(int skillId)
    {
        // An id below 1 skips the lookup, and an id without a move gives null as well, so both end
        // at the tip.
        var move = skillId < 1 ? null : JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(skillId);
        SkillContect.SetActive(move != null);
        SkillNoneTip.SetActive(move == null);
        if (move == null)
            return;
        // The class number completes the text key: class 2 reads RB_MOVE_SKILL_MODE2.
        LbType.Text = Localization.Format(
            "ACTIVITY_TITLE_606",
            Localization.Get($"RB_MOVE_SKILL_MODE{move.m_classType}")
        );
        LbPower.Text = Localization.Format("ACTIVITY_TITLE_605", jxSkillInfoPanel.PowerOf(move));
        // The rate is stored as a fraction: 0.85 is shown as 85, with at most one decimal.
        LbHit.Text = Localization.Format("ACTIVITY_TITLE_607", MathF.Round(move.m_hitRate * 100, 1));
        LbSkillDesc.Text = move.m_desc;
        SkillItem.Show(move.m_id, -1, 0);
    }

    public void SpecialUI(int characteristicId)
    {
        // Id 0 is searched for like any other; without a matching row the tip appears and both
        // labels are emptied.
        var row = JxUIDataMgr.Instance.m_JxPropertyInfo.m_RbAbilityList.Find(row =>
            row.m_rbAbilityId == characteristicId
        );
        SpecialContent.SetActive(row != null);
        SpecialNoneTip.SetActive(row == null);
        (LbSpeName.Text, LbSpeDesc.Text) = (row?.m_rbAbilityName ?? "", row?.m_rbAbilityDescribe ?? "");
    }

    public void CloseBtnClick() => Object.Destroy();
}
