/*
 * Shows a creature's icon and, if asked, the experience it gained with an animated bar. Both
 * factory methods end in Show, which works out the gain from the old and new card, writes the
 * label and starts Fill. Fill runs the new bar through each level gained and then up to the
 * present share, while the old bar marks the starting point until the first level is passed. At
 * its end it hides the lock screen that the result screens put up.
 */
namespace Fernreach.Client.Battle.Results;

/// <summary>A creature's icon with an experience bar that fills, and starts over for each level gained.</summary>
public class JxUICharacterBattleResultSlot : JxUICharacterBaseSlot
{
    private const float m_timeInterval = 0.007f;
    private const float m_timeSpeed = 0.03f;

    /// <summary>The frames a second for which the speed is meant. Slower ones take longer steps, as the player waits for the bar.</summary>
    private const float FrameRate = 60;

    [Bound]
    public Slider m_oldExpSlider = null!;

    [Bound]
    public Slider m_newExpSlider = null!;

    [Bound]
    public SceneObject m_expGroup = null!;

    [Bound]
    public SceneObject m_effect = null!;

    [Bound]
    public Label m_expLb = null!;

    private static readonly Color Nothing = Color.FromRgb(0x48566A);

    /// <summary>
    /// At 60 frames a second or more a step is 0.03; at 30 the frame takes twice as long, so the
    /// step is 0.06.
    /// </summary>
    private static float Step => m_timeSpeed * Math.Max(1, Clock.UnscaledDelta * FrameRate);

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    /// <summary>
    /// Passing 0 as the experience makes the label show the gain worked out from the two cards.
    /// </summary>
    public static JxUICharacterBattleResultSlot CreateBattleResultSlot(
        SceneObject parent,
        Card info,
        Card? oldInfo,
        bool isShowExp
    ) => OneCreateBattleResultSlot(parent, info, 0, oldInfo, isShowExp);

    public static JxUICharacterBattleResultSlot OneCreateBattleResultSlot(
        SceneObject parent,
        Card info,
        int exp,
        Card? oldInfo,
        bool isShowExp
    )
    {
        var slot = ResourceMgr.CreateUiPrefab<JxUICharacterBattleResultSlot>("UICharacterBattleResultItem", parent);
        slot.Show(info, oldInfo, isShowExp, exp);
        return slot;
    }

    /// <summary>
    /// At a level that needs no experience the share is 0, not 1.
    /// </summary>
    public static float ExpShare(Card card) => ResultScreen.Share(card.exp, Store.GetCurrLvNeedExp(card.level));

    public void Show(Card info, Card? oldInfo, bool isShowExp, int exp)
    {
        // Without an old card there is no gain to work out, so the bar stays still even if exp is
        // given.
        oldInfo ??= info;
        Create(info);
        HideNameLabel(true);
        m_expGroup.SetActive(isShowExp);
        if (!isShowExp)
            return;
        int levels = Math.Max(info.level - oldInfo.level, 0);
        // Adds what each passed level needed, then the difference in experience. From level 5 with
        // 80 to level 7 with 30, where levels 5 and 6 need 100 and 120, this is 100 + 120 + 30 -
        // 80 = 170.
        int gained = Enumerable.Range(oldInfo.level, levels).Sum(Store.GetCurrLvNeedExp) + info.exp - oldInfo.exp;
        m_expLb.Text = exp != 0 ? $"{exp}" : $"+{Math.Max(gained, 0)}";
        // A creature that gained nothing leaves the eye to those that did.
        if (exp == 0 && gained <= 0)
            m_expLb.Color = Nothing;
        m_oldExpSlider.Value = ExpShare(oldInfo);
        StartRoutine(Fill(ExpShare(oldInfo), levels, ExpShare(info)));
    }

    private IEnumerator Fill(float share, int levels, float target)
    {
        yield return Wait.Seconds(1);
        yield return null;
        if (levels > 0 || share < target)
            JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_BATTLE_EXP_COUNT);
        // The first round starts from the old share, later ones from 0.
        for (; levels > 0; levels--)
        {
            while (share < 1)
            {
                m_newExpSlider.Value = share += Step;
                yield return Wait.Seconds(m_timeInterval);
            }
            // The old share belongs to a level now passed, so its bar would mislead from here on.
            m_oldExpSlider.SetActive(false);
            m_newExpSlider.Value = share = 0;
            // Switched off first, so that it comes on afresh even if it is still on from the level
            // before.
            m_effect.SetActive(false);
            m_effect.SetActive(true);
            yield return null;
        }
        while (share < target)
        {
            m_newExpSlider.Value = share += Step;
            yield return Wait.Seconds(m_timeInterval);
            yield return null;
        }
        // The last step may overshoot, so the exact share is set here.
        m_newExpSlider.Value = target;
        // Reached even when nothing was gained, but not by a slot that shows no experience, as
        // Show returns before starting this routine.
        JxLockScreenWindow.Hide();
    }
}
