namespace Fernreach.Client.Battle.Hud;

/// <summary>The command bar's tab of move buttons.</summary>
public class JxBattleSkillPanel : Component
{
    [Bound]
    public Grid m_gridCS = null!;

    public void Show()
    {
        for (int index = 0; index < JxSkillDataMgr.CST_MAX_USABLE_SKILL_AMOUNT; index++)
        {
            var button = ResourceMgr.CreateUiPrefab<JxBattleSkillBtn>("BattleSkillBtnItem");
            button.Object.AttachTo(m_gridCS.Object);
            button.Object.Name = $"skillBtn{index:d2}";
            button.Show(index);
        }
        m_gridCS.Arrange();
    }

    /// <summary>In a networked duel the opponent may have changed since the buttons last heard of it.</summary>
    public void UpdateSkillsSTAB()
    {
        if (
            JxBattleDataMgr.CurrType is not (JxInstanceType.E_REAL_PVP or JxInstanceType.E_FairBattle)
            || JxBattleEntityManager.GetCurrPlayerEntity() is not { } unit
        )
            return;
        var opponent = JxBattleDataMgr.GetCurrOpponentEntityList(unit).FirstOrDefault();
        foreach (var button in m_gridCS.Object.GetAllInChildren<JxBattleSkillBtn>(true))
            button.UpdateElementInfo(opponent);
    }
}
