/*
 * Carries the input of the creature popups: each record names its prefab through the base
 * constructor and brings the creature in v_Card, which the caller must set, as it starts out null.
 * Records with further fields add choices for their own window.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>The input of a popup about one creature.</summary>
public abstract class CreaturePopupData(string template) : WindowPopupModeBase
{
    public Card v_Card = null!;

    public override string v_PrefabPath => template;
}

public class WP_AbilityData() : CreaturePopupData("AbilityWindow");

public class WP_CharacteristicData() : CreaturePopupData("CharacteristicPopup");

public class WP_IntimacyDescData() : CreaturePopupData("UIWindows/IntimacyPopup");

public class WP_ResetData() : CreaturePopupData("ResetPupop");

public class WP_SkillCommendData() : CreaturePopupData("SkillRecommendWindow");

public class WP_UpgradeData() : CreaturePopupData("Characters/Upgrade/UpgradePupop");

public class WP_ExpData() : CreaturePopupData("ExpWindow")
{
    public OnClick? v_OnClickCancel;
}

public class WP_StudySkillData() : CreaturePopupData("SkillStudyWindow")
{
    public bool v_isSkill;
    public bool v_isPetComment;
    /// <summary>
    /// True unless the caller says otherwise, unlike the two flags above.
    /// </summary>
    public bool v_isSelfSkill = true;

    /// <summary>The move to open on; the first of the list if null.</summary>
    public JxLocalActiveSkillInfo? v_move;
}

public class WP_EvolutionData() : CreaturePopupData("evolutionpupop")
{
    /// <summary>
    /// A second name for v_Card with no storage of its own, so setting either one changes both.
    /// </summary>
    public Card v_ShowCard
    {
        get => v_Card;
        set => v_Card = value;
    }
}
