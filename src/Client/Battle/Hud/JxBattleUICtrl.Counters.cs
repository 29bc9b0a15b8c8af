/*
 * Counts the loot and the seconds of a battle. Gold is added to m_currRewardGold at once and
 * CountGold lets the label catch up, while the number of items is kept only in its label's text.
 * PauseTimeCounter stops and starts the CountTime routine, and BattleFinished stops it and returns
 * the clock to normal speed.
 */
namespace Fernreach.Client.Battle.Hud;

// The loot counters and the battle's clock.
public partial class JxBattleUICtrl
{
    private const int GoldCountFrames = 30;

    [Bound]
    public SceneObject m_lootPanel = null!;

    [Bound]
    public Label m_itemAmountLabel = null!;

    [Bound]
    public Label m_goldAmountLabel = null!;

    [Bound]
    public Label m_timeLabel = null!;
    public int m_currRewardGold;
    public int m_elapsedTime;

    public void RewardItem(JxBattleDroppingItem.DroppingType type, int amount)
    {
        if (type == JxBattleDroppingItem.DroppingType.E_GOLD)
        {
            m_currRewardGold += amount;
            Sparkle("Effects/UI/QZ_Eff_UI_BattleUI_panelGold_02", "BgSprite");
            // Only one count may run; the new one goes on from the number on the label towards the
            // raised total.
            StopRoutine(CountGold);
            StartRoutine(CountGold);
            return;
        }
        m_itemAmountLabel.Text = $"{JxUtils.ParseInt(m_itemAmountLabel.Text) + 1}";
        Sparkle("Effects/UI/QZ_Eff_UI_BattleUI_panelChest_02", "ItemSet/Sprite");
    }

    public void PauseTimeCounter(bool isPause)
    {
        // Stopped before a resume too, or resuming twice would leave two routines adding seconds.
        StopRoutine(CountTime);
        if (!isPause)
            StartRoutine(CountTime);
    }

    private void Sparkle(string effect, string place)
    {
        if (!m_staIsHide)
            JxUtils.CreateGameObject(effect, m_lootPanel.Child(place))?.Destroy(3);
    }

    private IEnumerator CountGold()
    {
        int shown = JxUtils.ParseInt(m_goldAmountLabel.Text);
        // At least 1, or a gap below 30 would never close. From 0 to 100 the step is 3: 33 frames
        // reach 99, and Min holds the next at 100.
        int step = Math.Max((m_currRewardGold - shown) / GoldCountFrames, 1);
        while (shown != m_currRewardGold)
        {
            shown = Math.Min(shown + step, m_currRewardGold);
            m_goldAmountLabel.Text = $"{shown}";
            yield return null;
        }
    }

    private IEnumerator CountTime()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            m_elapsedTime++;
            m_timeLabel.Text = $"{m_elapsedTime / 60:D2}:{m_elapsedTime % 60:D2}";
        }
    }

    private void BattleFinished(bool lost)
    {
        PauseTimeCounter(true);
        // Drops the delayed speed change of RestoreSpeed as well, which could otherwise raise the
        // time scale again after the reset below.
        CancelAllCalls();
        Clock.TimeScale = 1;
    }
}
