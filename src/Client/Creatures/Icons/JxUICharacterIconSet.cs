/*
 * Draws a creature or an enemy from one item. SetData draws the whole picture and keeps a snapshot
 * of the card's changeable values in _shown. ShowChanges later compares the same card with that
 * snapshot and redraws just the parts that differ; it does nothing until SetData has supplied an
 * item. Health and lasting status are not in the snapshot, so they are refreshed through
 * UpdateHpBar and UpdateDebuffState.
 */
using static Fernreach.Client.Creatures.Icons.JxUICharacterBaseSlot;

namespace Fernreach.Client.Creatures.Icons;

/// <summary>The picture inside a creature icon: portrait, name, level, marks and health.</summary>
public class JxUICharacterIconSet : Component
{
    [Bound]
    public Sprite m_bgSprite = null!;

    [Bound]
    public Sprite m_iconSprite = null!;

    [Bound]
    public Sprite m_maskSprite = null!;

    [Bound]
    public Sprite m_isNewSprite = null!;

    [Bound]
    public Label m_lvLabel = null!;

    [Bound]
    public Grid m_starGridCS = null!;

    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Label m_imprLabel = null!;

    [Bound]
    public Sprite m_imprSprite = null!;

    [Bound]
    public Label m_statusLabel = null!;

    [Bound]
    public Sprite m_statusSprite = null!;

    [Bound]
    public Sprite m_attrTypeSprite = null!;

    [Bound]
    public Sprite m_rankIcon = null!;

    [Bound]
    public Sprite m_AdvancedFrame = null!;

    [Bound]
    public Label m_lblStar = null!;

    [Bound]
    public Label m_lblQuality = null!;

    [Bound]
    public SceneObject m_LockIconObj = null!;

    [Bound]
    public SceneObject m_HatchIconObj = null!;

    [Bound]
    public SceneObject m_rareColour = null!;

    [Bound]
    public Sprite m_sexSprite = null!;

    [Bound]
    public Slider m_hpSlider = null!;

    public JxUICharacterBaseItem? m_baseItem;
    public SlotType m_slotType;
    /// <summary>
    /// Read by SetNormalLockIcon, so a later redraw of a locked creature does not bring the lock
    /// back.
    /// </summary>
    public bool m_isHideLockSprite;

    [Unused]
    public SceneObject? m_OldStartGrid;

    /// <summary>What is shown of a creature that may change.</summary>
    private (int Species, string Name, int Level, int Improvement, int Awakening, bool InHatch) _shown;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    public void SetData(JxUICharacterBaseItem item, SlotType slotType)
    {
        (m_baseItem, m_slotType) = (item, slotType);
        var card = item.m_pbCharacter;
        // The snapshot is taken from the same card that is drawn below, so the first ShowChanges
        // finds a difference only if the card changed after this call.
        _shown = StateOf(card);
        // Stars start hidden, yet ShowCreature still writes the count, so an owner that calls
        // HideStars(false) afterwards finds it filled in.
        HideStars(true);
        // A creature's species takes precedence over enemy data. With neither, only the steps
        // after this choice draw anything.
        if (item.m_localCharacter is { } species)
            ShowCreature(card, species);
        else if (item.m_localEnemyInfo is { } enemy)
            ShowEnemy(enemy);
        // Drawing the species sets the rank icon's sprite name and not its active state, so the
        // icon stays hidden in battle after a change of species too.
        if (slotType == SlotType.E_TYPE_BATTLE)
            m_rankIcon.SetActive(false);
        m_sexSprite.SpriteName = (SexType)card.gender switch
        {
            SexType.E_MALE => "male",
            SexType.E_FEMALE => "female",
            _ => "",
        };
        // A gender that is neither male nor female got no sprite name above, which hides the mark.
        HideSex(m_sexSprite.SpriteName == "");
        SetAdvanceFrame(card.awakenLevel);
        SetQuality(card.quality);
        UpdateHpBar();
    }

    /// <summary>Shows what has become of the creature meanwhile, and leaves alone what the icon's owner has hidden or written.</summary>
    public void ShowChanges()
    {
        // Enemies, and items without species data, leave here before the snapshot is touched.
        if (m_baseItem is not { m_localCharacter: { } species, m_pbCharacter: var card })
            return;
        // The old values must be copied before _shown is overwritten, or each comparison below
        // would find the two equal.
        var old = _shown;
        _shown = StateOf(card);
        if (_shown.Species != old.Species)
        {
            ShowSpecies(species);
            m_attrTypeSprite.SpriteName = JxCharacterDataMgr.GetAttrTypeSpriteName((AttrType)species.m_type);
        }
        // The name is drawn from the whole card, so a change of species redraws it even when the
        // stored name is the same. A creature that only rises from level 9 to 10 skips this and
        // gets just a new level label.
        if ((_shown.Species, _shown.Name) != (old.Species, old.Name))
            JxCharacterDataMgr.SetNameByPetRank(card, m_nameLabel);
        if (_shown.Level != old.Level)
            SetLvLabel(card.level);
        if (_shown.Improvement != old.Improvement)
            ShowImprovement(card.strengthenLevel);
        if (_shown.Awakening != old.Awakening)
            SetAdvanceFrame(card.awakenLevel);
        if (_shown.InHatch != old.InHatch)
            SetHatchIcon(card.inHatch);
    }

    public void SetIcon(string spriteName, bool isFlash)
    {
        m_iconSprite.Atlas = JxAtlasResMgr.SharedInstance.GetCharacterPortraitAtlas(spriteName, isFlash);
        m_iconSprite.SpriteName = spriteName;
    }

    public void SetLvLabel(int lv) => m_lvLabel.Text = $"Lv.{lv}";

    public void SetStar(int count) => m_lblStar.Text = $"{count}";

    public void SetNormalLockIcon(bool isLocked) => m_LockIconObj.SetActive(isLocked && !m_isHideLockSprite);

    /// <summary>A lock that is hidden this way stays hidden whatever is shown next.</summary>
    public void HideLockSprite(bool hide)
    {
        m_isHideLockSprite = hide;
        m_LockIconObj.SetActive(!hide);
    }

    public void SetHatchIcon(bool inHatch) => m_HatchIconObj.SetActive(inHatch);

    public void SetAdvanceFrame(int awakenLevel) => m_AdvancedFrame.SpriteName = $"awaken_frame_{awakenLevel}";

    /// <summary>The frame stands for the rarity, and the quality is not shown.</summary>
    public void SetQuality(int quality) => m_lblQuality.SetActive(false);

    /// <summary>
    /// Without an item the slider keeps its value. Whether the bar is visible is a separate matter,
    /// set by ShowHpBar.
    /// </summary>
    public void UpdateHpBar()
    {
        if (m_baseItem is { } item)
            JxCharacterDataMgr.SetHpSlider(
                m_hpSlider,
                JxCharacterDataMgr.GetCurrCardHpPercent(item.m_pbCharacter, item.m_localCharacter)
            );
    }

    public void ShowHpBar(bool show) => m_hpSlider.SetActive(show);

    /// <summary>Marks a fainted creature, or its latest lasting status, on the kinds of icon that show health.</summary>
    public void UpdateDebuffState()
    {
        // Other kinds of icon leave here with the status sprite untouched, so it keeps whatever
        // state it had before the call.
        if (
            m_baseItem?.m_pbCharacter is not { } card
            || m_slotType
                is not (
                    SlotType.E_TYPE_STORAGE
                    or SlotType.E_TYPE_COLLECTED
                    or SlotType.E_TYPE_REVIEW
                    or SlotType.E_TYPE_BATTLE
                )
        )
            return;
        if (MajorStatuses.ShownFor(card) is { } status)
            JxCharacterDataMgr.SetStatusSet(m_statusSprite, (int)status);
        else
            HideStatusSprite();
    }

    [Unused]
    public void UpdateStatus()
    {
        UpdateHpBar();
        UpdateDebuffState();
    }

    /// <summary>
    /// Null and empty both hide the sprite; null is stored as an empty name.
    /// </summary>
    public void SetStatusSprite(string? name)
    {
        m_statusSprite.SetActive(!string.IsNullOrEmpty(name));
        m_statusSprite.SpriteName = name ?? "";
    }

    public void HideStatusSprite() => m_statusSprite.SetActive(false);

    public void HideTypeSprite() => m_attrTypeSprite.SetActive(false);

    public void GrayIcon(bool isGray) => m_iconSprite.Grey = isGray;

    public void HideStars(bool hide) => m_lblStar.SetActive(!hide);

    [Unused]
    public void HideAdvance(bool hide) => m_AdvancedFrame.SetActive(!hide);

    public void HideLevel(bool hide) => m_lvLabel.SetActive(!hide);

    public void HideSex(bool hide) => m_sexSprite.SetActive(!hide);

    /// <summary>
    /// The order must match the tuple of _shown. Level, improvement and awakening are all integers,
    /// so swapping two of them here would still compile and make ShowChanges redraw the wrong part.
    /// </summary>
    private static (int, string, int, int, int, bool) StateOf(Card card) =>
        (card.cardId, card.name, card.level, card.strengthenLevel, card.awakenLevel, card.inHatch);

    private void ShowCreature(Card card, JxLocalCharacterInfo species)
    {
        ShowSpecies(species);
        JxCharacterDataMgr.SetNameByPetRank(card, m_nameLabel);
        ShowImprovement(card.strengthenLevel);
        SetLvLabel(card.level);
        SetStar(card.star);
        SetNormalLockIcon(card.locked);
        SetHatchIcon(card.inHatch);
        // Hidden first because UpdateDebuffState returns early for kinds of icon that show no
        // health, and would otherwise leave the sprite as it was.
        HideStatusSprite();
        m_statusLabel.SetActive(false);
        UpdateDebuffState();
        // Species that count as improvement material do not show their type.
        ShowRole(species.m_type, !JxCharacterDataMgr.IsImprMat(species));
    }

    private void ShowEnemy(JxLocalEnemyInfo enemy)
    {
        // An enemy borrows portrait, rare colour and rank from the species it refers to. If that
        // species is not found, these parts are left as they are, while level and type still come
        // from the enemy's own data.
        if (Store.GetLocalCharacter(enemy.m_petId) is { } species)
            ShowSpecies(species);
        m_nameLabel.Text = "";
        ShowImprovement(0);
        SetLvLabel(enemy.m_lv);
        ShowRole(enemy.m_type, true);
    }

    private void ShowSpecies(JxLocalCharacterInfo species)
    {
        SetIcon(species.m_modelName, species.IsRareColour);
        m_rareColour.SetActive(species.IsRareColour);
        m_rankIcon.SpriteName = Store.GetPetRankNameByLocalInfo(species);
    }

    /// <summary>
    /// Level 3 gives the text "+3" and the sprite "improve_lv_3". Level 0 gives "+0" and disables
    /// the sprite, which keeps its last name because no sprite is asked for at level 0.
    /// </summary>
    private void ShowImprovement(int level)
    {
        m_imprLabel.Text = $"+{level}";
        m_imprSprite.Enabled = level > 0;
        if (level > 0)
            m_imprSprite.SpriteName = $"improve_lv_{level}";
    }

    /// <summary>
    /// Uses Enabled, whereas HideTypeSprite uses the active state. The two are independent, so
    /// showing the type here does not undo an owner's HideTypeSprite.
    /// </summary>
    private void ShowRole(int type, bool isShown)
    {
        m_attrTypeSprite.Enabled = isShown;
        m_attrTypeSprite.SpriteName = JxCharacterDataMgr.GetAttrTypeSpriteName((AttrType)type);
    }
}
