/*
 * Fills a fixed set of buttons with the offered bosses and asks for other offers on demand. Show
 * stores the list and the refresh price that Mark and the click handlers work from, so it has to
 * run before a boss is clicked. A click on a boss goes to the owner through Picked. A refresh only
 * sends the request; the buttons change when the owner calls Show again.
 */
namespace Fernreach.Client.Modes.Bosses;

/// <summary>The buttons of the bosses on offer, and the one that brings others.</summary>
public sealed class UIBtnListMgr : Component
{
    private const int LowestQuality = 2;
    private static readonly string[] Frames = ["slot_green", "slot_blue", "slot_purple", "slot_orange"];

    [Bound]
    private List<SceneObject> _buttons = [];

    [Bound]
    private Label _refreshPrice = null!;

    private List<DailyBossInfo> _bosses = [];
    private int _price;

    public Action<DailyBossInfo>? Picked { get; set; }

    public void Show(DailyBossInfoSC offers)
    {
        _bosses = offers.info;
        // Refreshes cost nothing while the count is below FreeBossRefreshes; from that count on
        // the table sets the price. A stored 0 therefore means free, both for the label and in
        // OnClickRefresh.
        _price = offers.times < ChallengeRules.FreeBossRefreshes ? 0 : BossViews.Table.RefreshPrice(offers.times);
        _refreshPrice.Text = _price == 0 ? Localization.Get("BOSS_FREE") : Localization.Format("BOSS_CRYSTALS", _price);
        foreach (var (index, button) in _buttons.Index())
        {
            // Surplus buttons are hidden, and the test is repeated below so that _bosses is not
            // read past its end.
            button.SetActive(index < _bosses.Count);
            if (index < _bosses.Count)
                Fill(button, _bosses[index]);
        }
    }

    public void Mark(DailyBossInfo selected)
    {
        foreach (var (button, boss) in _buttons.Zip(_bosses))
            button.Child("Selected").SetActive(boss == selected);
    }

    private static void Fill(SceneObject button, DailyBossInfo boss)
    {
        var row = JxLocalDataMgr.Instance.F_GetDailyBossInfo(boss.bossid);
        button.Child<Label>("Name").Text = row?.m_bossName ?? "";
        button.Child<Label>("State").Text = Localization.Get(boss.die ? "NG_BEKILL" : $"BOSS_QUALITY_{boss.quality}");
        // Quality 2 gives Frames[0], slot_green, and quality 5 gives slot_orange. Below 2 or above
        // 5 ElementAtOrDefault returns null, so slot_plain is used.
        button.Child<Sprite>("Frame").SpriteName = Frames.ElementAtOrDefault(boss.quality - LowestQuality)
            ?? "slot_plain";
        var portrait = button.Child<Sprite>("Portrait");
        portrait.ShowPortrait(row?.m_bossModel);
        portrait.Grey = boss.die;
    }

    private static void Refresh() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_DAILYBOSSREFRESH_251068);

    /// <summary>
    /// Buttons are numbered from 1: button 1 picks _bosses[0].
    /// </summary>
    private void OnClickBoss(int number) => Picked?.Invoke(_bosses[number - 1]);

    private void OnClickRefresh()
    {
        // TrueForAll also holds for an empty list, so a click before the first Show gives the
        // notice and sends nothing.
        if (_bosses.TrueForAll(boss => boss.die))
            JxPopupWindow.ShowText("BOSS_ALL_BEATEN");
        else if (_price == 0)
            Refresh();
        else if (JxUISystem.Instance.OpenRechargeDiamond(_price))
            // Midnight brings others by itself, and the first are free again.
            JxUISystem.Instance.AskForCrystals(
                "BOSS_REFRESH",
                () => _price > 0 ? _price : null,
                "REFRESH_EXPEND_CRYSTAL",
                Refresh
            );
    }
}
