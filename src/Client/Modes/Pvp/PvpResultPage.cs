namespace Fernreach.Client.Modes.Pvp;

/// <summary>What the result pages of the contests share: the banner, the player, the team and the grade. See the kit's "PvpResult".</summary>
public abstract class PvpResultPage : Component
{
    [Bound]
    protected Label m_scoreLabel = null!,
        m_honorLabel = null!,
        m_prizeLabel = null!,
        m_leftTipLabel = null!,
        m_rightTipLabel = null!;

    [Bound]
    private SceneObject m_winPanel = null!,
        m_losePanel = null!,
        m_dataSet = null!,
        m_farewell = null!,
        m_departure = null!,
        m_rankChangeSet = null!,
        m_rankNotChangeSet = null!;

    [Bound]
    private Label m_playerLvLabel = null!,
        m_vipLabel = null!,
        m_playerNameLabel = null!,
        m_playerCurrExpLabel = null!,
        m_rankNameLabel = null!,
        m_lvUpRankNameLabel = null!;

    [Bound]
    private Sprite m_playerPortrait = null!,
        m_ArrowSprite = null!,
        m_oldRankSprite = null!,
        m_newRankSprite = null!,
        m_noChangerRankSprite = null!;

    [Bound]
    private Slider m_playerExpSlider = null!;

    [Bound]
    private Grid m_CardGridObj = null!;

    /// <summary>Says that the battle was won because the opponent had gone.</summary>
    public void TellOfDeparture() => m_departure.SetActive(true);

    public void Goback() => JxBattleUICtrl.BackToMap();

    /// <param name="hasFigures">Whether the score and the grade are shown.</param>
    protected void Open(bool isWin, bool hasFigures = true)
    {
        Object.SetActive(true);
        (m_winPanel.IsActive, m_losePanel.IsActive) = (isWin, !isWin);
        (m_dataSet.IsActive, m_farewell.IsActive) = (hasFigures, !hasFigures);
        var player = JxPlayer.sharedInstance;
        int needed = JxUserDataMgr.SharedInstance.GetLvNeedExp(player.GetLv());
        m_playerLvLabel.Text = $"Lv.{player.GetLv()}";
        m_vipLabel.ShowVip(player.GetVipLv());
        (m_playerNameLabel.Text, m_playerPortrait.SpriteName) = (player.GetName(), player.GetPortrait());
        m_playerCurrExpLabel.Text = $"{player.GetCurrExp():N0}/{needed:N0}";
        m_playerExpSlider.Value = ResultScreen.Share(player.GetCurrExp(), needed);
        m_CardGridObj.ShowTeam(JxBattleDataMgr.Battle.m_playerCardList);
    }

    /// <summary>Shows what was earned beside the score, which is then not told again after the battle.</summary>
    protected void ShowPrize(ItemId item, int earned, string text)
    {
        m_honorLabel.Text = text;
        JxBattleDataMgr.SharedInstance.SetRewardList([new() { itemId = (int)item, itemCount = earned }]);
    }

    /// <summary>For a contest without grades.</summary>
    protected void ShowBadge(string spriteName) => m_noChangerRankSprite.SpriteName = spriteName;

    /// <summary>Shows the grade that is held, and the one before it if it has changed.</summary>
    protected void ShowGrade(int oldLv, int newLv, Func<int, string> nameOf)
    {
        (m_rankChangeSet.IsActive, m_rankNotChangeSet.IsActive) = (oldLv != newLv, oldLv == newLv);
        (m_rankNameLabel.Text, m_lvUpRankNameLabel.Text) = (nameOf(oldLv), nameOf(newLv));
        m_oldRankSprite.SpriteName = PvpViews.BadgeOf(oldLv);
        m_newRankSprite.SpriteName = m_noChangerRankSprite.SpriteName = PvpViews.BadgeOf(newLv);
        m_ArrowSprite.SpriteName = newLv < oldLv ? "Arrow_down" : "Arrow_up";
        m_leftTipLabel.Text =
            newLv < oldLv
                ? Localization.Get("BATTLE_RS_ARENA_TIP_FAIL")
                : Localization.Format("BATTLE_RS_ARENA_TIP_1", nameOf(newLv));
    }
}
