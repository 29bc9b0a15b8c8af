namespace Fernreach.Client.Battle.Results;

/// <summary>The screen that ends a battle against the computer, won or lost.</summary>
public partial class JxBattleResultPvePanel : ResultScreen
{
    private const int SecondsBeforeClosing = 5;

    /// <summary>Why a fight has ended without a result stands only here, and whoever was cut off may have looked away.</summary>
    private const int SecondsForReason = 12;

    [Bound]
    public SceneObject m_lootPanel = null!;

    [Bound]
    public SceneObject m_killSuccTipText = null!;

    [Bound]
    public SceneObject m_npcSuccAddGoldNode = null!;

    [Bound]
    public SceneObject m_npcSccNoRewardLabel = null!;

    [Bound]
    public SceneObject m_bottomNpcExpNode = null!;

    [Bound]
    public Sprite m_playerPortrait = null!;

    [Bound]
    public Sprite m_npcSlider = null!;

    [Bound]
    public Sprite m_fieldDefeateSlider = null!;

    [Bound]
    public Label m_vipLabel = null!;

    [Bound]
    public Label m_playerNameLabel = null!;

    [Bound]
    public Label m_playerLvLabel = null!;

    [Bound]
    public Label m_playerCurrExpLabel = null!;

    [Bound]
    public Slider m_playerExpSlider = null!;

    [Bound]
    public Label m_npcAddGoldLabel = null!;

    [Bound]
    public Label m_npcMonthGoldLabel = null!;

    [Bound]
    public Label m_succNpcMonthLabel = null!;

    [Bound]
    public Label m_npcBottomAddExpLabel = null!;

    [Bound]
    public Label m_npcCurrExpLabel = null!;

    [Bound]
    public Label m_fieldDefeateCurrExpLabel = null!;

    [Bound]
    public SceneObject m_losePanel = null!;

    [Bound]
    public SceneObject m_loseNormalInstanceBtns = null!;

    [Bound]
    public SceneObject m_npcDefeateAddGoldNode = null!;

    [Bound]
    public SceneObject m_fieldDefeateAddExpNode = null!;

    [Bound]
    public Grid m_defeateSlotGrid = null!;

    [Bound]
    private Label _advice = null!,
        _lostTitle = null!;

    // Only the team dungeon's screen has these.
    public SceneObject? m_BossTexture;
    public SceneObject? m_ResultTips;
    public Label? m_CloseTips;

    private int _secondsLeft;

    private static bool IsStage => JxBattleDataMgr.CurrType == JxInstanceType.E_TYPE_NPC;

    /// <summary>
    /// Until they are beaten, the trainers of an area bring a smaller team after each battle that they win, unless it was
    /// given up before the first turn.
    /// </summary>
    private static bool IsNextTryEasier =>
        IsStage
        && JxBattleDataMgr.m_staTurnCount > 1
        && JxBattleDataMgr.Battle.m_npcInfo is { m_petList.Count: > 1 } npc
        && JxSceneDataMgr.SharedInstance.IsExistArea(npc.m_areaId)
        && !JxInstanceDataMgr.SharedInstance.IsPassLevel(npc.m_id);

    /// <summary>The kings grant only so many battles a day, and a lost one counts.</summary>
    private static bool IsKing => IsStage && JxBattleDataMgr.IsFourKing(JxBattleDataMgr.Battle.m_npcInfo?.m_NpcResName);

    /// <summary>The battle pays a prize, and not the experience of a wild one.</summary>
    private static bool HasPrize => IsStage || IsDungeon;

    private static bool HasOwnTeam =>
        JxBattleDataMgr.CurrType
            is JxInstanceType.E_CHAMPION
                or JxInstanceType.E_DAY_BOSS
                or JxInstanceType.E_TYPE_MYTHICAL;

    /// <summary>The rewards worth showing: no experience or intimacy, and all gold in one entry at the end.</summary>
    public static List<ItemMsg> DisplayList(List<ItemMsg> rewards)
    {
        var shown = rewards.FindAll(item =>
            (ItemId)item.itemId
                is not (ItemId.E_GOLD or ItemId.E_PLAYER_EXP or ItemId.E_CHARACTER_EXP or ItemId.E_INTIMACY)
        );
        int gold = rewards.Where(IsGold).Sum(item => item.itemCount);
        if (gold > 0)
            shown.Add(new() { itemId = (int)ItemId.E_GOLD, itemCount = gold });
        return shown;
    }

    public void ShowResult(PassLevelSC result, bool isWin, Card? cardInfo, bool isBoss)
    {
        Object.SetActive(true);
        if (m_BossTexture != null)
        {
            _secondsLeft = SecondsBeforeClosing;
            StartRoutine(CloseInterface);
            m_BossTexture.SetActive(isBoss);
        }
        m_ResultTips?.SetActive(!isBoss && result.reward.Count == 0);
        if (isWin)
            ShowWinPanel(result);
        else
            ShowLosePanel(result);
    }

    /// <summary>Nobody has lost, so the lost fight's page gives the reason in place of advice.</summary>
    public void SayBrokenOff(string reason)
    {
        (_lostTitle.Key, _advice.Text) = ("RESULT_BROKEN_OFF", reason);
        _secondsLeft = SecondsForReason;
    }

    public void BackToCity() => JxBattleUICtrl.BackToCity();

    protected override void OnCreate()
    {
        base.OnCreate();
        m_playerPortrait.SpriteName = Player.GetPortrait();
        m_vipLabel.ShowVip(Player.GetVipLv());
        ShowPerk(m_succNpcMonthLabel, MonthCardPerk.GoldGetAddition);
    }

    protected override void ShowAccount(int level, float share)
    {
        CionOrExpDataSet.SetActive(IsZone);
        m_playerCurrExpLabel.Text = $"{Player.GetCurrExp()}/{NeededExp}";
        m_playerLvLabel.Text = $"Lv.{level}";
        m_playerExpSlider.Value = share;
    }

    protected override void ShowLoot(List<ItemMsg> itemList)
    {
        m_lootPanel.SetActive(true);
        m_npcAddGoldLabel.Text = $"{itemList.Find(IsGold)?.itemCount ?? 0}";
    }

    private static bool IsGold(ItemMsg item) => item.itemId == (int)ItemId.E_GOLD;

    private static void SetGameOverShowCard(Grid grid) =>
        ShowTeam(grid, HasOwnTeam ? JxBattleDataMgr.Battle.m_playerCardList : Team, (card, _) =>
            JxUICharacterBattleResultSlot.CreateBattleResultSlot(grid.Object, card, NotedBefore(card), true)
        );

    private void ShowWinPanel(PassLevelSC result)
    {
        OpenWinPanel(result);
        var rewards = JxBattleDataMgr.SharedInstance.GetRewardList() ?? [];
        m_npcSuccAddGoldNode.SetActive(HasPrize);
        m_fieldSuccAddExpNode.SetActive(!HasPrize);
        if (HasPrize)
            ShowStagePrize(result, rewards);
        ShowChallengePrize(rewards);
        CallLater(DelaySetFieldCardSlot, 0.02f);
        m_playerNameLabel.Text = Player.GetName();
        StartRoutine(DoWinResultAnim(HasPrize ? DisplayList(rewards) : []));
    }

    private void ShowStagePrize(PassLevelSC result, List<ItemMsg> rewards)
    {
        ShowBonus(m_npcMonthGoldLabel, result.monthCardAddGold);
        bool isMeagre = rewards.Count == 0 || (rewards is [var only] && IsGold(only));
        m_npcSccNoRewardLabel.SetActive(isMeagre);
        JxUtils.ActiveGameObjects([m_killSuccTipText, m_bottomNpcExpNode], !isMeagre);
        // The dungeon gives no experience, and no pass adds to its gold.
        if (IsDungeon)
            JxUtils.ActiveGameObjects([m_bottomNpcExpNode, m_succNpcMonthLabel.Object], false);
        m_npcBottomAddExpLabel.Text = $"+{result.gainExp + result.monthCardAddExp}";
        ShowDailyExp(result, m_npcCurrExpLabel, m_npcSlider);
    }

    private void DelaySetFieldCardSlot()
    {
        SetGameOverShowCard(m_CardGridObj);
        if (!HasOwnTeam)
            ExplainFullBars(Team);
    }

    private void ShowLosePanel(PassLevelSC result)
    {
        JxUtils.ActiveGameObjects([m_losePanel, m_loseNormalInstanceBtns], true);
        if (HasOwnTeam || JxBattleDataMgr.Battle.m_isFullHpAndState)
            _advice.Key = "RESULT_ADVICE_UNHARMED";
        else if (JxBattleDataMgr.SharedInstance.GetEnemyList().Exists(foe => foe.HasBrokenFree))
            _advice.Key = "RESULT_ADVICE_CATCH";
        if (m_defeateSlotGrid.Object.Children.Count == 0)
            SetGameOverShowCard(m_defeateSlotGrid);
        m_npcDefeateAddGoldNode.SetActive(IsStage);
        if (IsNextTryEasier)
            m_npcDefeateAddGoldNode.Require<Label>().Key = "RESULT_TRY_AGAIN_EASIER";
        else if (IsKing)
            m_npcDefeateAddGoldNode.Require<Label>().Key = "RESULT_TRY_AGAIN_KING";
        // Before the server has answered, there is no count to show.
        m_fieldDefeateAddExpNode.SetActive(
            JxBattleDataMgr.CurrType == JxInstanceType.E_TYPE_NORMAL && result.gainExpLimit > 0
        );
        ShowDailyExp(result, m_fieldDefeateCurrExpLabel, m_fieldDefeateSlider);
    }

    private IEnumerator CloseInterface()
    {
        // What is said of the fight follows in the same frame.
        yield return null;
        for (; _secondsLeft > 0; _secondsLeft--)
        {
            m_CloseTips?.Text = Localization.Format("DUP_SETTLEMET_TIPS", _secondsLeft);
            yield return Wait.RealSeconds(1);
        }
        JxTeamPveMgr.Instance?.F_CloseInterface();
    }
}
