/*
 * Provides the common parts of the win pages, which subclasses open with OpenWinPanel. That call
 * shows the panels, writes the experience gained and notes the player's level and share, from
 * which the account bar later counts. DoWinResultAnim then runs the full sequence: the account
 * bar, the loot, the items one by one, the buttons and last the check for newly unlocked moves. A
 * page can also use RevealRewards and ShowTeam alone. ShowAccount and ShowLoot are hooks that do
 * nothing unless a subclass overrides them. The old cards that NotedBefore reads last until
 * OnDestroy clears them.
 */
namespace Fernreach.Client.Battle.Results;

/// <summary>What the screens after a won battle share: the experience gained, the team, and the rewards one by one.</summary>
public abstract class ResultScreen : Component
{
    private const float AccountLevelsPerSecond = 2;

    private static readonly Color PerkOn = Color.FromRgb(0x2F8A40);
    private static readonly Color PerkOff = Color.FromRgb(0x66758A);

    [Bound]
    public SceneObject m_winPanel = null!;

    [Bound]
    public SceneObject m_winStarPanel = null!;

    [Bound]
    public SceneObject m_playerDataPanel = null!;

    [Bound]
    public SceneObject m_normalInstanceBtns = null!;

    [Bound]
    public SceneObject m_backToCityBtn = null!;

    [Bound]
    public SceneObject m_fieldSuccAddExpNode = null!;

    [Bound]
    public Grid m_CardGridObj = null!;

    [Bound]
    public Grid m_rewardItemsGrid = null!;

    [Bound]
    public Label m_fieldMonthExpLabel = null!;

    [Bound]
    public Label m_succFieldMonthLabel = null!;

    [Bound]
    public Label m_fieldTopAddExpLabel = null!;

    [Bound]
    public Label m_fieldBottomAddExpLabel = null!;

    [Bound]
    public Label m_fieldCurrExpLabel = null!;

    [Bound]
    public Sprite m_fieldSlider = null!;

    [Bound]
    private SceneObject _fullNote = null!;

    /// <summary>
    /// Noted in OpenWinPanel; CountAccountLevels compares it with the level the player has by then,
    /// so it must be set before that routine runs.
    /// </summary>
    protected int m_lastPlayerLv;
    private float m_lastPlayerExpPercent;

    protected static JxPlayer Player => JxPlayer.sharedInstance;

    /// <summary>
    /// In the dungeon the player's own cards come from its list of players, which must contain the
    /// player; elsewhere the PVE team is used.
    /// </summary>
    protected static List<Card> Team =>
        IsDungeon
            ? JxBattleDataMgr.Battle.m_pvePlayerList.Find(player => player.playerId == Player.GetId())!.defCards
            : JxTeamsData.SharedInstance.GetPveTeamCardList();

    protected static int NeededExp => JxUserDataMgr.SharedInstance.GetLvNeedExp(Player.GetLv());

    protected static bool IsDungeon => JxBattleDataMgr.CurrType == JxInstanceType.E_PVE_DOUBLE;

    protected static bool IsZone => JxBattleDataMgr.CurrType is JxInstanceType.E_GOLD or JxInstanceType.E_EXP;

    /// <summary>How full a bar is; one without a limit is empty.</summary>
    public static float Share(int count, int limit) => limit > 0 ? (float)count / limit : 0;

    public void FieldWinQuestBtnListen() => Explain("BATTLE_RESULT_TIPS12", "BATTLE_RESULT_TIPS13");

    public void FieldLoseQuestBtnListen() => Explain("BATTLE_RESULT_TIPS14", "BATTLE_RESULT_TIPS15");

    public void NpcWinQuestBtnListen() => Explain("BATTLE_RESULT_TIPS14", "BATTLE_RESULT_TIPS17");

    /// <summary>
    /// Expects OpenWinPanel to have run, for the noted level and share. The list should hold what
    /// is worth showing; null is not allowed.
    /// </summary>
    public IEnumerator DoWinResultAnim(List<ItemMsg> itemList)
    {
        yield return null;
        m_backToCityBtn.SetActive(true);
        yield return Wait.Seconds(0.1f);
        // OpenWinPanel has switched this on; in the zones it is hidden again.
        m_playerDataPanel.SetActive(!IsZone);
        // The first creature whose bar has filled lifts the lock.
        JxLockScreenWindow.Create(10);
        // Waits until the count has ended, so the loot does not appear beside a moving bar.
        yield return CountAccountLevels();
        ShowLoot(itemList);
        yield return RevealRewards(itemList, JxBattleDataMgr.SharedInstance.m_currInstanceInfo?.isFirst == true);
        // The buttons come only after the last item has been revealed.
        m_normalInstanceBtns.SetActive(true);
        // The tower, the mythical battles and the dungeon are left out. Old levels are looked up
        // here, while the notes from before the battle still exist.
        if (JxBattleDataMgr.CurrType is not (JxInstanceType.E_CHAMPION or JxInstanceType.E_TYPE_MYTHICAL) && !IsDungeon)
            JxCharacterLevelUpUnlockSkill.CheckAndDoReplaceSkill([.. Team.Select(WithOldLevel)]);
    }

    protected static void ShowDailyExp(PassLevelSC result, Label count, Sprite bar) =>
        (count.Text, bar.FillAmount) = (
            $"{result.gainExpCount}/{result.gainExpLimit}",
            Share(result.gainExpCount, result.gainExpLimit)
        );

    /// <summary>
    /// A bonus of 0 or less hides the label; its text is set all the same.
    /// </summary>
    protected static void ShowBonus(Label label, int bonus)
    {
        label.SetActive(bonus > 0);
        label.Text = $"+{bonus}";
    }

    protected static void ShowPerk(Label label, MonthCardPerk perk)
    {
        bool isOn = JxMonthCardDataMgr.Instance.MonthCardFunctionIsOpen(perk);
        label.Text = Localization.Get(isOn ? "RESULT_PERK" : "RESULT_NO_PERK");
        label.Color = isOn ? PerkOn : PerkOff;
    }

    /// <summary>Fills a row with the team that fought, and its free places with empty frames.</summary>
    protected static void ShowTeam(Grid grid, List<Card> team, Func<Card, int, JxUICharacterBaseSlot> createSlot)
    {
        // Runs over the places and not the team, so the row has the same length for a small team,
        // and cards beyond the last place are not shown.
        for (int place = 0; place < FormationText.Places; place++)
        {
            var slot =
                place < team.Count ? createSlot(team[place], place) : JxUICharacterBaseSlot.Create(null, grid.Object);
            slot.Object.Name = $"slot_{place:d2}";
            slot.HideNameLabel(true);
            slot.SetLongPressable(false);
        }
        // Arranged once, when the filled and the empty slots are all in place.
        grid.Arrange();
    }

    /// <summary>
    /// What was noted of a creature as the battle began; null for one that did not fight. The notes are in the order of those who did, and
    /// the team may have changed since: a creature has come home from a nest.
    /// </summary>
    protected static Card? NotedBefore(Card card) =>
        JxTeamsData
            .SharedInstance.GetOldCardList()
            .ElementAtOrDefault(JxBattleDataMgr.Battle.m_playerCardList.FindIndex(fought => fought.id == card.id));

    /// <summary>Says why a creature gains nothing, unless it has nothing left to gain.</summary>
    protected void ExplainFullBars(List<Card> team) =>
        _fullNote.SetActive(
            team.Exists(card =>
                card.level < JxLocalCharacterList.MaxLevel && JxUICharacterBattleResultSlot.ExpShare(card) >= 1
            )
        );

    /// <summary>
    /// Call this before starting DoWinResultAnim. The level and share are noted last, and whatever
    /// the player's data gains between here and the count is what the bar shows as growth.
    /// </summary>
    protected void OpenWinPanel(PassLevelSC result)
    {
        JxUtils.ActiveGameObjects([m_CardGridObj.Object, m_winPanel, m_winStarPanel, m_playerDataPanel], true);
        JxLockScreenWindow.Create(5);
        SetFieldAddExp(result);
        (m_lastPlayerLv, m_lastPlayerExpPercent) = (Player.GetLv(), Share(Player.GetCurrExp(), NeededExp));
    }

    /// <summary>
    /// Called for each frame of the count. The share is from 0 up to but not including 1, as whole
    /// levels are in the level.
    /// </summary>
    protected virtual void ShowAccount(int level, float share) { }

    /// <summary>
    /// Called once, after the account bar has stopped and before the items are revealed.
    /// </summary>
    protected virtual void ShowLoot(List<ItemMsg> itemList) { }

    /// <summary>
    /// A subclass that overrides this must call the base method, or the perk label stays unset.
    /// </summary>
    protected override void OnCreate() => ShowPerk(m_succFieldMonthLabel, MonthCardPerk.ExpGetSpeed);

    /// <summary>
    /// NotedBefore finds nothing after this, so the notes must not be needed once the screen is
    /// gone.
    /// </summary>
    protected override void OnDestroy() => JxTeamsData.SharedInstance.ClearOldCardList();

    private static void Explain(string titleKey, string textKey) =>
        JxQuestTipsWindow.ShowQuestTipsWindow(Localization.Get(titleKey), Localization.Get(textKey));

    /// <summary>
    /// Some battles have a team of their own, and those who stayed away have learnt nothing. Others hold the team to a
    /// highest level: then only the notes from before know the real one.
    /// </summary>
    private static JxCharacterLevelUpUnlockSkill.CharacterInfo WithOldLevel(Card card)
    {
        // A creature without a unit in the battle falls back to its present level, so no move
        // counts as new.
        int fought = JxBattleDataMgr
            .SharedInstance.GetHeroesList()
            .Find(unit => unit.m_cardInfo.id == card.id)
            ?.m_oldCardInfo.level
            ?? card.level;
        // The higher level wins. A creature of level 60 held to 50 has 50 from the battle and 60
        // from the notes; with 60, the moves of levels 51 to 60 do not count as new. A missing
        // note counts as 0.
        return new(Math.Max(fought, NotedBefore(card)?.level ?? 0), card);
    }

    /// <summary>
    /// With 100 gained and a bonus of 20, the top label reads "100", the bonus "+20" and the bottom
    /// one "+120".
    /// </summary>
    private void SetFieldAddExp(PassLevelSC result)
    {
        ShowBonus(m_fieldMonthExpLabel, result.monthCardAddExp);
        m_fieldTopAddExpLabel.Text = $"{result.gainExp}";
        m_fieldBottomAddExpLabel.Text = $"+{result.gainExp + result.monthCardAddExp}";
        ShowDailyExp(result, m_fieldCurrExpLabel, m_fieldSlider);
    }

    private IEnumerator CountAccountLevels()
    {
        // Levels gained are added as whole numbers. From level 10 at 0.9 to level 11 at 0.2,
        // progress runs from 0.9 to 1.2, and the level shown changes to 11 as it reaches 1.
        float progress = m_lastPlayerExpPercent,
            target = Share(Player.GetCurrExp(), NeededExp) + (Player.GetLv() - m_lastPlayerLv);
        int level;
        while (true)
        {
            // The cap lets progress equal the target exactly, which ends the loop; without a gain
            // it ends in the first round.
            progress = Math.Min(progress + AccountLevelsPerSecond * Clock.Delta, target);
            // Counts on from the noted level, but never shows one above the highest.
            level = Math.Min(m_lastPlayerLv + (int)progress, JxCharacterDataMgr.SharedInstance.m_maxLv);
            ShowAccount(level, progress % 1);
            if (progress == target)
                break;
            yield return null;
        }
        // One window opens however many levels were gained, and only after the bar has stopped.
        if (level > m_lastPlayerLv)
            JxUserAccountUpgradeWindow.Create();
        yield return Wait.Seconds(0.1f);
    }

    /// <param name="isFirst">Marks them as the prize of a first win.</param>
    protected IEnumerator RevealRewards(List<ItemMsg> itemList, bool isFirst)
    {
        // Gold gets no slot here; a page that wants to show it does so in ShowLoot. Entries with
        // the same item are not merged.
        var slots = itemList
            .FindAll(item => item.itemId != (int)ItemId.E_GOLD)
            .ConvertAll(item => JxUIItemRewardSlot.Create(item.itemId, item.itemCount, m_rewardItemsGrid.Object));
        // Arranged while the slots are still shown; they are hidden afterwards and reappear one by
        // one.
        m_rewardItemsGrid.Arrange();
        foreach (var slot in slots)
        {
            slot.Require<JxUIItemRewardSlot>().ShowFirstTag(isFirst);
            slot.SetActive(false);
        }
        yield return null;
        // An empty list passes through without a sound, leaving just the short waits.
        if (slots.Count > 0)
            JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_BATTLE_ITEM_REWARD);
        foreach (var slot in slots)
        {
            slot.SetActive(true);
            // Each icon appears at one and a half times its size and shrinks to normal in 0.2
            // seconds. The next follows after 0.15, so the movements overlap slightly.
            slot.LocalScale = new(1.5f, 1.5f, 1);
            slot.TweenScale(Vector3.One, 0.2f, Ease.InOut);
            JxGOKillSelf.Create(
                JxEffectProperty.CreateUiEffect(slot, "Effects/UI/QZ_Eff_BattleCompleteUI_itemGet"),
                1.5f
            );
            yield return Wait.Seconds(0.15f);
        }
        yield return Wait.Seconds(0.1f);
    }
}
