/*
 * Draws the four kings for JxFourkingsMgr and passes clicks back to it. Show fills what depends on
 * the chosen king and tier, then hands ShowAttempts to DrawFromStores for the parts that depend on
 * battles left, prices and which kings are present. The click handlers keep no state here; they
 * call the manager held by JxUISystem.
 */
namespace Fernreach.Client.Modes.Bosses;

/// <summary>The window of the four kings, which <see cref="JxFourkingsMgr"/> drives.</summary>
public sealed class JxFourkingsRun : JxUIWindow
{
    [Bound]
    private List<SceneObject> _kingRows = [];

    [Bound]
    private SceneObject _stand = null!,
        _sweepButton = null!;

    [Bound]
    private Label _name = null!,
        _description = null!,
        _attempts = null!,
        _price = null!,
        _sweepPrice = null!;

    [Bound]
    private Grid _team = null!,
        _rewards = null!;

    [Bound]
    private DifficultyTabs _tiers = null!;

    private static JxFourkingsMgr Manager => JxUISystem.Instance.m_JxFourkingsMgr;

    public void Show(JxFourkingsMgr manager)
    {
        // StageIndex counts from 1 and the list from 0, so stage 1 reads Kings[0]. A StageIndex of
        // 0 or one above the number of kings throws here.
        var chosen = manager.Kings[manager.StageIndex - 1].Row;
        (_name.Text, _description.Text) = (chosen.m_raidName, chosen.m_textDescription);
        _stand.ShowHero(chosen.m_modelName);
        // Tabs count from 1 while the tier's own values lie one lower: a tier of 0 lights tab 1,
        // and picking tab 3 chooses (FourKingsLvStyle)2. Both shifts must change together.
        _tiers.Show((int)JxFourkingsMgr.Tier + 1, manager.TierLevels);
        _tiers.Picked = tier => manager.Choose(manager.StageIndex, (FourKingsLvStyle)(tier - 1));
        _team.ShowEnemies(manager.Npc?.m_petList ?? []);
        _rewards.ShowDrop(manager.Npc?.m_dropListId ?? 0);
        this.DrawFromStores(ShowAttempts);
    }

    /// <summary>What changes with every battle and every day.</summary>
    private void ShowAttempts()
    {
        // Zip stops at the shorter list, so a row without a king is not touched. The index starts
        // at 0, hence the + 1 wherever a stage number is needed.
        foreach (var (index, (row, king)) in _kingRows.Zip(Manager.Kings).Index())
        {
            bool isOpen = JxFourkingsMgr.HoldsCourt(index + 1);
            var portrait = row.Child<Sprite>("Portrait");
            portrait.ShowPortrait(king.Row.m_modelName);
            portrait.Grey = !isOpen;
            row.Child<Label>("Name").Text = king.Row.m_raidName;
            row.Child<Label>("State").Text = Localization.Get(isOpen ? "KINGS_HERE" : "KINGS_AWAY");
            row.Child("Selected").SetActive(index + 1 == Manager.StageIndex);
        }
        _attempts.Text = $"{JxFourkingsMgr.BattlesLeft}";
        // With no battles left null is passed on purpose, which Describe turns into "-", whereas a
        // price of 0 reads as free.
        _price.Text = Describe(JxFourkingsMgr.BattlesLeft > 0 ? JxFourkingsMgr.BattlePrice : null);
        _sweepPrice.Text = Describe(JxFourkingsMgr.SweepPrice);
        _sweepButton.SetActive(JxFourkingsMgr.SweepPrice != null);
    }

    /// <param name="price">Null if it cannot be had today.</param>
    private static string Describe(int? price) =>
        price switch
        {
            null => "-",
            0 => Localization.Get("BOSS_FREE"),
            _ => Localization.Format("BOSS_CRYSTALS", price),
        };

    private static void OnClickKing(int stageIndex) => Manager.Choose(stageIndex, JxFourkingsMgr.Tier);

    private static void OnClickChallenge() => Manager.Challenge();

    private static void OnClickSweep() => Manager.Sweep();
}
