/*
 * Shows name, level, health, elements and experience of the creature in one battle place.
 * ShowHpBar is the way in: it decides whether the unit belongs to this bar, and SlideIn then
 * stores it in m_owner and redraws everything. Later broadcasts about health, elements and mega
 * evolution are compared with m_owner and ignored for other units. Health and experience move in
 * routines, a frame at a time, while the experience routine also locks the screen and raises a
 * flag in Store.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>The status panel of the creature that fights for one side or, with more than two players, for one seat.</summary>
public partial class JxBattleHpBar : BattleListener
{
    /// <summary>
    /// At 3 bars a second, one full level takes a third of a second to fill.
    /// </summary>
    private const float ExpBarsPerSecond = 3;
    private static readonly Color OwnColor = Color.FromRgb(0xF4B740);

    public CampType m_campType;
    public int m_posIndex;
    public JxCharacterEntity? m_owner;

    [Bound]
    public Slider m_hpSlider = null!;

    [Bound]
    public Label m_hpLabel = null!;

    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Label m_lvLabel = null!;

    [Bound]
    public Label m_rareLabel = null!;

    [Bound]
    public Label m_elementType1Label = null!;

    [Bound]
    public Label m_elementType2Label = null!;

    [Bound]
    public Sprite m_portraitSprite = null!;

    [Bound]
    public Sprite m_rareSprite = null!;

    [Bound]
    public Sprite m_sexSprite = null!;

    [Bound]
    public Sprite m_elementType1Sprite = null!;

    [Bound]
    public Sprite m_smallType1Sprite = null!;

    [Bound]
    public Sprite m_elementType2Sprite = null!;

    [Bound]
    public Sprite m_smallType2Sprite = null!;

    /// <summary>Names the trainer, where there are more than two.</summary>
    public Label? m_masterLabel;
    public Slider? m_expSlider;
    public PositionTween? m_twPos;
    public SceneObject? m_detailBtn,
        m_AnimalTrialEnemyBall,
        m_TeamLeader;
    private PositionTween m_tweenPosition = null!;

    public void ShowHpBar(JxCharacterEntity entity, bool isShow)
    {
        // With more than two players several units share a camp, so the seat decides; otherwise
        // the camp is enough.
        if (Store.IsMultyPvp() ? m_posIndex == entity.m_playerEntity.m_posIndex : entity.m_eCamp == m_campType)
        {
            if (Store.IsTeamPve() && m_posIndex == 1)
                m_TeamLeader?.SetActive(isShow);
            // SlideIn starts this routine again, so stopping it first keeps a second copy from
            // running when a bar is shown twice, as after a mega evolution.
            StopRoutine(CheckAndUpdateAbilityLv);
            if (isShow)
                SlideIn(entity);
            else
                SlideOut();
            CheckAndUpdateDebuffText();
        }
        // These two run for every unit announced, including those that belong to another bar.
        UpdateBallStatus(entity);
        UpdateBalanceBuffItem(entity, null);
    }

    protected override void OnCreate()
    {
        m_twPos?.Enabled = false;
        m_detailBtn?.SetActive(false);
        m_detailBtn?.OnClick(() => JxCharacterInfoShortcutShowWindow.Create(m_owner!.m_cardInfo));
        m_tweenPosition = Require<PositionTween>();
        Listen<JxCharacterEntity, bool>(JxMacro.CST_BATTLE_SHOW_HP_BAR, ShowHpBar);
        Listen<long>(JxMacro.CST_UPDATE_HP, UpdateHpBar);
        Listen<int, JxRBElementType, JxCharacterEntity>(JxMacro.BATTLE_CHANGE_TYPE, ChangeFirstElement);
        Listen<JxCharacterEntity>(JxMacro.MEGA_EVO_FIN, MegaEvoFinProc);
        Listen<JxCharacterEntity, int, float>(JxMacro.CST_BATTLE_UPDATE_PET_EXP, UpdateExp);
        SetUpMarks();
        // This creates m_chatFace, which SlideOut uses without a null check, so it has to run
        // before the first bar is hidden.
        SetUpNetworkedParts();
        m_AnimalTrialEnemyBall?.SetActive(JxBattleDataMgr.CurrType != JxInstanceType.E_TYPE_MYTHICAL);
        Object.SetActive(false);
    }

    private void SlideIn(JxCharacterEntity unit)
    {
        Object.SetActive(true);
        m_tweenPosition.PlayForward();
        // The owner must be set before the ChangeFirstElement calls below, which return at once
        // for any unit but m_owner.
        m_owner = unit;
        var species = unit.m_localCharacter;
        // A mega form changes only the portrait, and falls back to the species if it has no data
        // of its own. Rarity is read from the species either way.
        var form = unit.IsMega() ? unit.m_megaCharInfo ?? species : species;
        HudParts.ShowPortrait(m_portraitSprite, form.m_modelName, form.m_isFlash > 0);
        JxCharacterDataMgr.SetPetRareLabel(species.m_rare, m_rareLabel);
        m_rareLabel.SetActive(false);
        m_rareSprite.SpriteName = JxCharacterDataMgr.GetPetBGByRare(species.m_rare);
        // A slide still running would go on drawing the previous unit's health over the new one,
        // so it is stopped and the value is set without animation.
        StopRoutine(RunHpBarSlider);
        ShowHp(unit.GetHpLeftPercent(), HudParts.HpText(unit));
        JxCharacterDataMgr.SetNameByPetRank(unit.m_cardInfo, m_nameLabel);
        m_nameLabel.Text = unit.m_characterName;
        if (m_masterLabel is { } master)
            (master.Text, master.Color) = JxBattleBottomRightBarPanel.IsOwnUnit(unit)
                ? (Localization.Get("BATTLE_YOU"), OwnColor)
                : (unit.m_mastersName, Color.White);
        m_lvLabel.Text = HudParts.LevelText(unit.GetLv());
        HudParts.ShowSex(m_sexSprite, unit);
        if (unit.m_eCamp == CampType.E_PLAYER && !Store.IsMultyPvp())
            m_expSlider?.Value = JxCharacterDataMgr.GetCurrCardExpPercent(unit.m_cardInfo);
        ChangeFirstElement(1, unit.GetElement1(), unit);
        ChangeFirstElement(2, unit.GetElement2(), unit);
        StartRoutine(CheckAndUpdateAbilityLv);
    }

    private void SlideOut()
    {
        m_chatFace.SetActive(false);
        m_tweenPosition.Delay = 0;
        m_tweenPosition.PlayReverse();
    }

    /// <summary>
    /// Showing the same unit again redraws the portrait and both elements for the new form.
    /// </summary>
    private void MegaEvoFinProc(JxCharacterEntity entity)
    {
        if (entity == m_owner)
            ShowHpBar(entity, true);
    }

    private void ChangeFirstElement(int index, JxRBElementType elementType, JxCharacterEntity entity)
    {
        if (entity != m_owner)
            return;
        // Index 1 is the first element; any other index goes to the second set of widgets.
        var (plate, symbol, label) =
            index == 1
                ? (m_elementType1Sprite, m_smallType1Sprite, m_elementType1Label)
                : (m_elementType2Sprite, m_smallType2Sprite, m_elementType2Label);
        // A negative element means there is none. Hiding the plate's parent hides the whole badge,
        // so a creature with one element shows one badge.
        plate.Object.Parent!.SetActive(elementType >= 0);
        if (elementType < 0)
            return;
        JxCharacterDataMgr.SetElementSet(plate, symbol, label, (int)elementType);
    }

    private void UpdateHpBar(long id)
    {
        // Without an owner the left side is null, which differs from every id, so the call ends
        // here.
        if (m_owner?.GetId() != id)
            return;
        // The new slide starts from what the slider shows now, so a second hit during the first
        // slide carries on from there without a jump.
        StopRoutine(RunHpBarSlider);
        StartRoutine(RunHpBarSlider(m_owner));
    }

    private IEnumerator RunHpBarSlider(JxCharacterEntity unit)
    {
        // The target is read once. Health that changes during the slide is picked up when
        // UpdateHpBar starts the routine again.
        float target = unit.GetHpLeftPercent();
        // One whole bar a second; a knock-out empties it at once.
        for (
            float shown = m_hpSlider.Value;
            target > 0 && (shown = Maths.MoveTowards(shown, target, Clock.Delta)) != target;

        )
        {
            // The running number is derived from the bar and cut to a whole: a share of 0.333 of
            // 200 gives 66/200.
            ShowHp(shown, $"{(long)(shown * unit.GetDefaultHp())}/{unit.GetDefaultHp()}");
            yield return null;
        }
        // The last step writes the unit's real figures in place of the derived ones. For a
        // knock-out it is the only step, since the loop is not entered.
        ShowHp(target, HudParts.HpText(unit));
    }

    private void ShowHp(float share, string text)
    {
        JxCharacterDataMgr.SetHpSlider(m_hpSlider, share);
        m_hpLabel.Text = text;
    }

    private void UpdateExp(JxCharacterEntity entity, int oldLv, float addLevels)
    {
        if (m_campType == CampType.E_PLAYER && m_expSlider is not null)
            StartRoutine(DoAddExpAnim(entity.m_cardInfo, oldLv, m_expSlider));
    }

    private IEnumerator DoAddExpAnim(Card card, int oldLv, Slider bar)
    {
        // Both values count in bars from the old level. Rising from level 10 to 12 with 40% of the
        // next level gives a goal of 2.4; from 0.7, the 1.7 bars between take about 0.57 seconds,
        // plus the pauses for each level.
        float shown = bar.Value,
            goal = JxCharacterDataMgr.GetCurrCardExpPercent(card) + (card.level - oldLv);
        JxLockScreenWindow.Create(10);
        Store.m_isAddingExp = true;
        // The exact comparison does end the loop, because Math.Min returns goal itself on the last
        // step.
        for (int level = oldLv; shown != goal; )
        {
            shown = Math.Min(shown + Clock.Delta * ExpBarsPerSecond, goal);
            // Only the part above whole bars is drawn, so 1.2 shows as 0.2. Exactly 1 stays a full
            // bar.
            bar.Value = shown > 1 ? shown % 1 : shown;
            // Each level passed is celebrated in turn, even if one frame passes several. From
            // level 10, shown at 2.1 allows levels 11 and 12, and card.level caps the count.
            while (level < Math.Min(oldLv + (int)shown, card.level))
                yield return CelebrateLevel(card, ++level);
            yield return null;
        }
        // The lock and the flag are released only here, after the last celebration.
        JxLockScreenWindow.Hide();
        Store.m_isAddingExp = false;
    }

    private IEnumerator CelebrateLevel(Card card, int level)
    {
        m_lvLabel.Text = HudParts.LevelText(level);
        var window = JxCharacterLevelUpWindow.Create(card);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_RB_LEVEL_UP);
        // The recovery is applied once for each level, with that level's number, while its window
        // is open.
        m_owner?.LevelUpRecover(level);
        yield return Wait.Seconds(3);
        JxUtils.DestroyGo(window);
    }
}
