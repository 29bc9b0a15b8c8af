/*
 * Fills the signature move's tab from the move and its owner: the numbers go through HudParts, the
 * description is joined with the names of the extra effects, and the button receives the same
 * move.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>The command bar's tab that describes and offers the creature's signature move.</summary>
public class JxBattleZSkillPanel : Component
{
    [Bound]
    public JxBattleSkillBtn ZSkillBtn = null!;

    [Bound]
    public Label LbType = null!;

    [Bound]
    public Label LbPower = null!;

    [Bound]
    public Label LbHitRate = null!;

    [Bound]
    public Label LbDesc = null!;

    public void Init(JxSkillInfo zSkillInfo, JxCharacterEntity ownEntity)
    {
        // Ids of 0 are skipped, and so are ids without buff info or a name, so extras holds only
        // names that can be printed.
        var extras = ownEntity
            .m_cardInfo.zSkillBuffIds.Where(id => id != 0)
            .Select(id => JxSkillDataMgr.SharedInstance.GetBuffInfo(id)?.m_name)
            .OfType<string>()
            .ToList();
        LbPower.Text = HudParts.PowerText(zSkillInfo.m_skillPower);
        LbHitRate.Text = HudParts.AccuracyText(zSkillInfo.m_hitRate);
        LbType.Text = JxLocalization.Get($"RB_MOVE_SKILL_MODE{zSkillInfo.m_classType}");
        // The text of the local Z move wins, and the active skill table is the fallback. The
        // effects are appended only when there are some, joined as "A; B".
        LbDesc.Text =
            (
                zSkillInfo.m_curLocalZMoveInfo?.m_skillDesc
                ?? JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(zSkillInfo.m_id)?.m_desc
            ) + (extras.Count > 0 ? $"{JxLocalization.Get("ZSKILL_DES_TIPS")} {string.Join("; ", extras)})" : "");
        ZSkillBtn.SetZSkillBtn(zSkillInfo);
    }
}
