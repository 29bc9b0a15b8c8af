/*
 * Collects the fury of one pair of creatures and shows it as a bar. Show comes first, as it
 * supplies the pair and their skill. UpdateFury then turns a kind of attack into an amount and
 * hands it to SetCurrFury, which adds it up, fills the bar and marks both creatures ready once it
 * is full. ClearFury empties the gauge, and after a death isDead makes UpdateFury and HideEffects
 * do nothing.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>The fury of a pair of creatures. When it is full, both are ready for their combination skill.</summary>
public class JxBattleCombineGroupItem : BattleListener
{
    private static readonly Color Fainted = new(0.313f, 0.313f, 0.313f);

    /// <summary>
    /// The values index the gains array in UpdateFury, so both must keep the same order. E_MAX only
    /// marks the end.
    /// </summary>
    public enum AddFuryType
    {
        E_NORMAL,
        E_SUPER,
        E_KILL,
        E_MAX,
    }

    [Bound]
    public Sprite m_portraitTex1 = null!;

    [Bound]
    public Sprite m_portraitTex2 = null!;

    [Bound]
    public Sprite m_spBarSprite = null!;

    [Bound]
    public Label m_fetterNameLabel = null!;

    [Bound]
    public SceneObject m_spFullEff = null!;

    [Bound]
    public SceneObject m_itemRoot = null!;
    /// <summary>
    /// An empty pair without a skill, so that messages arriving before Show match nobody.
    /// </summary>
    private Info m_info = new(0, null, []);
    private bool isHide,
        isDead;

    private sealed record Info(
        int m_groupId,
        JxLocalCombineSkillInfo? m_groupSkillInfo,
        List<JxCharacterEntity> m_characterList
    )
    {
        public float m_currFury;

        public void ResetCSkillFury() => m_currFury = 0;
    }

    private bool IsFull => m_spBarSprite.FillAmount >= 1;

    /// <summary>
    /// Needs at least two units: the first supplies the skill and the first portrait, the second
    /// the other portrait.
    /// </summary>
    public void Show(int groupId, List<JxCharacterEntity> units, bool isShow)
    {
        m_info = new(groupId, JxSkillDataMgr.SharedInstance.GetCombineSkillInfo(units[0].m_cardInfo.cardId), units);
        HudParts.ShowPortrait(m_portraitTex1, units[0].ModleName);
        HudParts.ShowPortrait(m_portraitTex2, units[1].ModleName);
        m_fetterNameLabel.Text = m_info.m_groupSkillInfo?.m_name ?? "";
        m_itemRoot.SetActive(isShow);
    }

    public void UpdateFury(long unitId, AddFuryType type)
    {
        if (isDead || m_info.m_groupSkillInfo is not { } skill)
            return;
        float[] gains = [skill.m_normalAtkAddFury, skill.m_superSkillAddFury, skill.m_killAddFury];
        if (type is < 0 or >= AddFuryType.E_MAX)
            Log.Error($"Unknown kind of fury: {type}");
        else
            SetCurrFury(unitId, gains[(int)type]);
    }

    /// <summary>
    /// Adds to the sum, despite its name. If the skill needs 100, two gains of 60 make 120 and the
    /// bar stops at 1, though the sum itself is not clamped.
    /// </summary>
    public void SetCurrFury(long unitId, float amount)
    {
        if (m_info.m_groupSkillInfo is not { } skill || !m_info.m_characterList.Exists(unit => unit.GetId() == unitId))
            return;
        m_info.m_currFury += amount;
        m_spBarSprite.FillAmount = Maths.Clamp01(m_info.m_currFury / skill.m_combineValueNeed);
        if (!IsFull)
            return;
        m_info.m_characterList.ForEach(unit => unit.m_isCombineSkillReady = true);
        // While the interface is hidden the pair still becomes ready; HideEffects brings the
        // effect up later, because IsFull still holds.
        m_spFullEff.SetActive(!isHide);
    }

    public void ClearFury(JxCharacterEntity unit)
    {
        if (!m_info.m_characterList.Contains(unit))
            return;
        m_info.ResetCSkillFury();
        m_spBarSprite.FillAmount = 0;
        m_spFullEff.SetActive(false);
    }

    protected override void OnCreate()
    {
        Listen<long, AddFuryType>(JxMacro.CST_UPDATE_COMBINE_SKILL_FURY, UpdateFury);
        Listen<long, float>(JxMacro.CST_SET_CURR_COMBINE_SKILL_FURY, SetCurrFury);
        Listen<JxCharacterEntity>(JxMacro.CST_COMBINATION_SKILL_ADD_ENTITY, ClearFury);
        Listen<JxCharacterEntity>(JxMacro.CST_I_AM_DEAD, CharacterDead);
        Listen<bool, bool>(JxMacro.CST_HIDE_BATTLE_UI, HideEffects);
        Listen<bool, bool>(JxMacro.CST_HIDE_BATTLE_UI_AND_MAP, HideEffects);
    }

    private void CharacterDead(JxCharacterEntity unit)
    {
        if (!m_info.m_characterList.Contains(unit))
            return;
        (unit == m_info.m_characterList[0] ? m_portraitTex1 : m_portraitTex2).Color = Fainted;
        m_spFullEff.SetActive(false);
        isDead = true;
        // The partner loses its readiness along with the dead creature, and the broadcast tells
        // listeners to refresh its effect.
        unit.m_fetterEntity?.m_isCombineSkillReady = false;
        Messenger.Broadcast(JxMacro.CST_ATB_ITEM_UPDATE_EFF_STATE, unit.m_fetterEntity);
    }

    /// <summary>
    /// hideDrops is not read; it is here because both messages carry two values.
    /// </summary>
    private void HideEffects(bool hide, bool hideDrops)
    {
        if (isDead)
            return;
        isHide = hide;
        m_spFullEff.SetActive(IsFull && !hide);
    }
}
