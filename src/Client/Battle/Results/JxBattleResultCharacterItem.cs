/*
 * Fills one creature's row with its icon, the experience and intimacy it gained, and a bar that
 * runs from its old state to its new one. OnCreate makes the spark that rides on the bar and must
 * come before the animation, which switches it on and off. SetInfo then writes the labels and,
 * below the highest level, starts DoExpUpdateAnim, which raises the level on the icon as the bar
 * passes each whole number.
 */
namespace Fernreach.Client.Battle.Results;

/// <summary>A row that shows what one creature gained from a battle.</summary>
public class JxBattleResultCharacterItem : Component
{
    private const float LevelsPerSecond = 3;
    private const int IntimacyFull = -1;

    [Bound]
    public Slider m_expSlider = null!;

    [Bound]
    public Label m_expLabel = null!;

    [Bound]
    public Label m_intimacyLabel = null!;

    private JxUICharacterBaseSlot m_currSlot = null!;
    private SceneObject m_spark = null!;
    private int m_oldLv;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    public void SetInfo(JxCharacterEntity entity, int exp, int intimacy)
    {
        // Without an old card the new one stands in for it, so the bar starts where it ends.
        Card card = entity.m_cardInfo,
            old = entity.m_oldCardInfo ?? card;
        m_currSlot = JxUICharacterReviewSlot.CreateByCardInfo(card, true, Object).Require<JxUICharacterBaseSlot>();
        m_expLabel.Text = $"{Localization.Get("RESULT_EXP")} +{exp}";
        // A level that needs no experience is the highest: the bar is simply full and nothing
        // runs.
        if (Store.GetCurrLvNeedExp(card.level) == 0)
            (m_expLabel.Text, m_expSlider.Value) = (Localization.Get("MAX_LEVEL"), 1);
        else
        {
            m_oldLv = old.level;
            // The whole part of the target counts levels: from level 5 at 0.8 to level 7 at 0.25,
            // the bar runs from 0.8 to 2.25.
            StartRoutine(
                DoExpUpdateAnim(
                    JxUICharacterBattleResultSlot.ExpShare(old),
                    JxUICharacterBattleResultSlot.ExpShare(card) + (card.level - old.level)
                )
            );
        }
        // With 0 the label keeps the text it has.
        if (intimacy > 0)
            m_intimacyLabel.Text = $"{Localization.Get("INTIMACY_VALUE")} +{intimacy}";
        else if (intimacy == IntimacyFull)
            m_intimacyLabel.Text = Localization.Get("INTIMACY_IS_FULL");
    }

    public IEnumerator DoExpUpdateAnim(float oldValue, float newValue)
    {
        m_spark.SetActive(true);
        int passed = 0;
        for (float progress = oldValue; ; )
        {
            // Capping at the target makes the last step land exactly on it, which the equality
            // test that ends the loop relies on.
            progress = Math.Min(progress + LevelsPerSecond * Clock.Delta, newValue);
            m_expSlider.Value = progress % 1;
            // One long frame can cross several levels, so this catches up with an effect and a new
            // number for each, up to the highest level.
            for (; passed < (int)progress && m_oldLv < Store.m_maxLv; passed++)
            {
                JxGOKillSelf.Create(
                    JxEffectProperty.CreateUiEffect(Object, "Effects/UI/QZ_Eff_BattleCompleteUI_CharacterLvUp"),
                    3
                );
                m_currSlot.SetLvLabelText(++m_oldLv);
            }
            if (progress == newValue)
                break;
            yield return null;
        }
        m_spark.SetActive(false);
    }

    protected override void OnCreate()
    {
        m_expSlider.Thumb = m_spark = JxEffectProperty.CreateUiEffect(
            m_expSlider.Object,
            "Effects/UI/QZ_Eff_BattleCompleteUI_expAdd"
        );
        m_spark.SetActive(false);
    }
}
